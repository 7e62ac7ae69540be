#include "game/board/themes/SharkView.h"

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
    if (const Ref<GameMode> mode = GameMode::Current(); mode && mode->EarningArea())
        _listeningWhileSpawned.Add(mode->EarningArea()->OnEarningsPerSecondChanged, this,
                                   &SharkView::UpdateSpeed);
}

void SharkView::OnDespawned()
{
    _listeningWhileSpawned.Clear();
}

void SharkView::UpdateSpeed()
{
    if (Animator && SpeedSource)
        Animator->SetFloat("Speed", SpeedSource->Value());
}

} // namespace game
