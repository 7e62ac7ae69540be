#include "game/meta/offers/SpecialOfferUnitDisplays.h"

#include <fmt/format.h>

#include "framework/core/scene/SceneObjectExtensions.h"
#include "game/model/pools/Pools.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/views/AUnitView.h"

namespace game
{

void ASpecialOfferUnitDisplay::Describe(TypeBuilder<ASpecialOfferUnitDisplay>& type)
{
    type.Base<ParentViewBehaviour>().Field("discount", &ASpecialOfferUnitDisplay::_discountPercentageDisplay);
}

void ASpecialOfferUnitDisplay::Display(GameMode&, const AUnitSkinDefinition&, int percentage)
{
    if (_discountPercentageDisplay)
        _discountPercentageDisplay->SetText(fmt::format("-{}%", percentage));
}

void SpecialOfferUnitDisplay_FrontSprite::Describe(TypeBuilder<SpecialOfferUnitDisplay_FrontSprite>& type)
{
    type.Base<ASpecialOfferUnitDisplay>().Field("image", &SpecialOfferUnitDisplay_FrontSprite::_unitImage);
}

void SpecialOfferUnitDisplay_FrontSprite::Display(GameMode& mode, const AUnitSkinDefinition& unit,
                                                  int percentage)
{
    _unitImage->SetSprite(unit.SpriteFront());
    ASpecialOfferUnitDisplay::Display(mode, unit, percentage);
}

void SpecialOfferUnitDisplay_UnitViewTemplate::Describe(
    TypeBuilder<SpecialOfferUnitDisplay_UnitViewTemplate>& type)
{
    using Self = SpecialOfferUnitDisplay_UnitViewTemplate;
    type.Base<ASpecialOfferUnitDisplay>()
        .Field("parent", &Self::_templateSpawnParent)
        .Field("placeholder", &Self::_placeholder);
}

void SpecialOfferUnitDisplay_UnitViewTemplate::Display(GameMode& mode, const AUnitSkinDefinition& unit,
                                                       int percentage)
{
    ASpecialOfferUnitDisplay::Display(mode, unit, percentage);
    if (_placeholder)
        _placeholder->SetActive(false);
    if (_currentInstance)
        Pools::BuildTemplates().Despawn(*_currentInstance);
    const Ref<AGameModeSkin> skin = mode.GameModeSkin();
    const SceneObject* original = skin->GetUnitTemplateInSlot(&unit);
    _currentInstance =
        original ? &Pools::BuildTemplates().Spawn(*original, _templateSpawnParent.Get()) : nullptr;
    if (!_currentInstance)
        return;
    SetLayer(*_currentInstance, _templateSpawnParent->Layer(), true); // the board has another camera
    _currentInstance->SetLocalPosition({0, 0, 0});
    _currentInstance->SetLocalScale(1);
    if (auto* view = _currentInstance->Get<AUnitView>())
    {
        view->ApplySkin(unit, skin->GetRoofNumber(unit));
        view->SkipAllAnimations(); // it may have been built in the window for new units
    }
}

} // namespace game
