#include "game/shell/unlocks/FeatureOrder.h"

#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/boot/MergerGame.h"

namespace game
{

void FeaturePlaceholder::Describe(TypeBuilder<FeaturePlaceholder>& type)
{
    type.Base<Component>().Implements<IFeatureProvider>().Field("feature", &FeaturePlaceholder::_featureID,
                                                                Field::Main);
}

// ---- The order --------------------------------------------------------------------------------------

void OrderFeaturesByUnlockLevel::Describe(TypeBuilder<OrderFeaturesByUnlockLevel>& type)
{
    using Self = OrderFeaturesByUnlockLevel;
    type.Base<AViewBehaviour>()
        .Field("features", &Self::_featuresToReorder)
        .Field("first", &Self::_featuresToKeepFirst)
        .Field("last", &Self::_featuresToKeepLast)
        .Field("layout", &Self::_layoutGroup)
        .Field("order", &Self::_orderType);
}

void OrderFeaturesByUnlockLevel::OnStart()
{
    AViewBehaviour::OnStart();
    Reorder();
    if (_layoutGroup)
        MergerGame::Instance()->DoOnEndOfFrame({this, [this] { _layoutGroup->SetEnabled(false); }});
}

int OrderFeaturesByUnlockLevel::GetUnlockLevel(const IFeatureProvider& feature) const
{
    const Ref<FeatureUnlockLevels> levels = FeatureUnlockLevels::Instance();
    return _orderType == OrderType::UnitLevel && levels ? levels->GetUnlockLevel(feature.GetFeatureId()) : -1;
}

OrderFeaturesByUnlockLevel::FeaturesWithLevels OrderFeaturesByUnlockLevel::CollectFeatures()
{
    FeaturesWithLevels features;
    if (_featuresToReorder.empty())
        _featuresToReorder.assign(Owner().Children().begin(), Owner().Children().end());
    for (const Ref<SceneObject>& object : _featuresToReorder)
    {
        auto* feature = object->Get<IFeatureProvider>();
        if (!feature)
            break;
        if (const int level = GetUnlockLevel(*feature); level > 0)
            features.emplace_back(feature, level);
    }
    std::ranges::stable_sort(features, {}, &FeaturesWithLevels::value_type::second);
    return features;
}

void OrderFeaturesByUnlockLevel::Reorder()
{
    const FeaturesWithLevels sorted = CollectFeatures();
    int index = 0;
    const auto arrange = [&index](const std::vector<Ref<SceneObject>>& objects) {
        for (const Ref<SceneObject>& object : objects)
        {
            auto* feature = object->Get<IFeatureProvider>();
            if (!feature)
                return false;
            feature->GetObjectTransform().SetSiblingIndex(index++);
        }
        return true;
    };
    if (!arrange(_featuresToKeepFirst))
        return;
    for (const auto& [feature, level] : sorted)
        feature->GetObjectTransform().SetSiblingIndex(index++);
    arrange(_featuresToKeepLast);
}

// ---- Hints ------------------------------------------------------------------------------------------

void UnlockHintDisplay::Describe(TypeBuilder<UnlockHintDisplay>& type)
{
    using Self = UnlockHintDisplay;
    type.Base<Component>()
        .Field("feature", &Self::_featureID)
        .Field("term", &Self::_unlocksAtLvlTerm)
        .Field("localize", &Self::_localize)
        .Field("parameters", &Self::_localizeParams);
}

void UnlockHintDisplay::OnEnable()
{
    Component::OnEnable();
    Listen(MergerGame::Events<EventNewUnitLevelDiscovered>(), &UnlockHintDisplay::Refresh);
    Refresh();
}

void UnlockHintDisplay::Refresh()
{
    const Ref<FeatureUnlockLevels> levels = FeatureUnlockLevels::Instance();
    _localizeParams->SetParameterValue("PARAM1",
                                       std::to_string(levels ? levels->GetUnlockLevel(_featureID) : 0));
    _unlocksAtLvlTerm.ApplyTo(_localize->Get<AText>(), _localize);
}

void ToggleByCondition::Describe(TypeBuilder<ToggleByCondition>& type)
{
    type.Base<AViewBehaviour>()
        .Field("toggle", &ToggleByCondition::_toggle)
        .Field("condition", &ToggleByCondition::_condition);
}

void ToggleByCondition::OnShow()
{
    AViewBehaviour::OnShow();
    if (_toggle && _condition)
        _toggle->SetState(_condition->Evaluate());
}

} // namespace game
