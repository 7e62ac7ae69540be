#pragma once

#include "engine/ui/Layout.h"
#include "framework/view/localization/LocalizableString.h"
#include "framework/view/toggles/AToggleableBehaviour.h"
#include "game/shell/unlocks/HideUntilUnitDiscovered.h"

namespace game
{

// Keeps a feature's place in the order while its button isn't there.
class FeaturePlaceholder : public Component, public IFeatureProvider
{
public:
    static void Describe(TypeBuilder<FeaturePlaceholder>& type);
    const std::string& GetFeatureId() const override { return _featureID; }
    SceneObject& GetObjectTransform() override { return Owner(); }

private:
    std::string _featureID;
};

// Sorts the buttons of a bar by the levels that open them, once.
class OrderFeaturesByUnlockLevel : public AViewBehaviour
{
public:
    enum class OrderType
    {
        UnitLevel = 0,
        Stage = 1 // no order is defined
    };

    static void Describe(TypeBuilder<OrderFeaturesByUnlockLevel>& type);
    void OnStart() override;

private:
    using FeaturesWithLevels = std::vector<std::pair<IFeatureProvider*, int>>;

    int GetUnlockLevel(const IFeatureProvider& feature) const;
    FeaturesWithLevels CollectFeatures(); // in the order in which they are unlocked
    void Reorder();

    // If the first list is empty, it reorders its own children.
    std::vector<Ref<SceneObject>> _featuresToReorder, _featuresToKeepFirst, _featuresToKeepLast;
    Ref<Component> _layoutGroup; // disabled afterwards; may be null
    OrderType _orderType = OrderType::UnitLevel;
};

// Shows the level that unlocks a feature.
class UnlockHintDisplay : public Component
{
public:
    static void Describe(TypeBuilder<UnlockHintDisplay>& type);
    void OnEnable() override;

private:
    void Refresh();

    std::string _featureID;
    LocalizableString _unlocksAtLvlTerm;
    Ref<engine::Localize> _localize;
    Ref<LocalizationParameters> _localizeParams; // PARAM1: the level
};

// Sets a toggle to whether a condition holds, each time it is shown.
class ToggleByCondition : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<ToggleByCondition>& type);
    void OnShow() override;

private:
    Ref<AToggleableBehaviour> _toggle;
    Ref<ICondition> _condition;
};

} // namespace game
