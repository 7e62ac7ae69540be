#include "game/skins/views/SharkView.h"

#include "game/shell/mode/GameMode.h"
#include "game/skins/units/AnimalSkins.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{

void SharkView::Describe(TypeBuilder<SharkView>& type)
{
    type.Base<AUnitView>()
        .Field("body", &SharkView::Body)
        .Field("bodyUp", &SharkView::BodyLayerUp)
        .Field("tail", &SharkView::Tail)
        .Field("eyelids", &SharkView::Eyelids)
        .Field("fin", &SharkView::Fin)
        .Field("accessory", &SharkView::HeadAccessory)
        .Field("speed", &SharkView::SpeedSource)
        .Field("animator", &SharkView::Animator)
        .Field("trails", &SharkView::TurboTrails);
}

void SharkView::ApplySkin(const AUnitSkinDefinition& skin, Sprite*)
{
    auto* shark = dynamic_cast<const SharkSkinDefinition*>(&skin);
    if (!shark)
        return;
    ApplyJointed(Body, shark->BodySprite);
    ApplyJointed(Tail, shark->TailSprite);
    Apply(Eyelids, shark->EyelidsSprite);
    ApplyJointed(Fin, shark->FinSprite);
    ApplyJointed(HeadAccessory, shark->HeadAccessorySprite);
    ApplyJointed(BodyLayerUp, shark->BodySpriteLayerUp);
    for (ParticleSystem* trail : TurboTrails)
        if (trail)
            trail->SetStartColor(shark->TrailGradient);
}

void SharkView::SkipAllAnimations()
{
    AUnitView::SkipAllAnimations();
    if (Eyelids)
        Eyelids->Owner().SetActive(false);
}

void SharkView::OnSpawned()
{
    UpdateSpeed();
    Ref<GameMode> mode = GameMode::Current();
    _earningArea = mode ? mode->EarningArea() : nullptr;
    if (_earningArea)
        _earningArea->OnEarningsPerSecondChanged.Add({this, &SharkView::UpdateSpeed});
}

void SharkView::OnDespawned()
{
    if (_earningArea)
        _earningArea->OnEarningsPerSecondChanged.Remove({this, &SharkView::UpdateSpeed});
    _earningArea = nullptr;
}

void SharkView::UpdateSpeed()
{
    if (Animator && SpeedSource)
        Animator->SetFloat("Speed", SpeedSource->Value());
}

} // namespace game
