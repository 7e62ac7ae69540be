#include "game/skins/views/vehicles/TankTracksView.h"

#include "engine/core/Time.h"
#include "game/skins/views/AUnitView.h"

namespace game
{

void TankTracksView::Describe(TypeBuilder<TankTracksView>& type)
{
    type.Base<AColorableView>()
        .Field("belt", &TankTracksView::BeltOrWheels)
        .Field("fender", &TankTracksView::Fender)
        .Field("fenderPaint", &TankTracksView::FenderPaint)
        .Field("attachments", &TankTracksView::AttachmentParent)
        .Field("isRightSide", &TankTracksView::IsRightSide)
        .Field("speed", &TankTracksView::TanksSpeed)
        .Field("spinInterval", &TankTracksView::SpinInterval);
}

void TankTracksView::ApplySkin(TankState& state, const TankTracksSkin* skin, const TankSkinDefinition& tank,
                               PaintAnim* parentPaint)
{
    RemoveAttachment(state);
    ShowTracks(skin, skin && skin->UseFenderMaterial ? skin->FenderMaterial : tank.ChassisMaterial);
    if (skin && AttachmentParent && HasAttachment(*skin))
    {
        AUnitView::SetTemplateInstance(_attachment, skin->AttachmentTemplate, *AttachmentParent);
        _attachment->ApplySkin(skin->AttachmentSkin, tank.ChassisMaterial, parentPaint);
        if (auto* weapon = dynamic_cast<AWeaponAttachmentView*>(_attachment.Get()))
            weapon->RegisterListeners(&state);
    }
    _isSpinning = state.IsFiring();
}

bool TankTracksView::HasAttachment(const TankTracksSkin& skin) const
{
    if (!skin.AttachmentTemplate)
        return false;
    switch (skin.AttachmentSide)
    {
    case TankAttachmentSides::BothSides:
        return true;
    case TankAttachmentSides::LeftSideOnly:
        return !IsRightSide;
    case TankAttachmentSides::RightSideOnly:
        return IsRightSide;
    }
    return false;
}

void TankTracksView::RemoveAttachment(TankState& state)
{
    if (!_attachment)
        return;
    if (auto* weapon = dynamic_cast<AWeaponAttachmentView*>(_attachment.Get()))
        weapon->UnregisterListeners(&state);
    AUnitView::SetTemplateInstance(_attachment, nullptr, *AttachmentParent);
}

void TankTracksView::ShowTracks(const TankTracksSkin* skin, const UnitMaterial& fenderMaterial)
{
    const TankTracksDefinition* tracks = skin ? skin->Tracks.Get() : nullptr;
    _spinSprites[0] = _spinSprites[1] = nullptr;
    if (tracks && tracks->AnimRollingSprite)
    {
        const bool hasOwnPictures = IsRightSide && tracks->OtherSideSprite;
        _spinSprites[0] = tracks->GetSprite(IsRightSide);
        _spinSprites[1] = hasOwnPictures ? tracks->AnimRollingSpriteOtherSide : tracks->AnimRollingSprite;
    }
    _spinFrame = 0;
    Apply(BeltOrWheels, tracks ? tracks->GetSprite(IsRightSide) : nullptr);

    Sprite* fender = tracks && skin->Fender ? skin->Fender->GetSprite(IsRightSide) : nullptr;
    Apply(Fender, fender);
    Apply(FenderPaint, fender, fenderMaterial);
}

void TankTracksView::OnFrame()
{
    if (!_isSpinning || !_spinSprites[1] || !BeltOrWheels || !TanksSpeed || SpinInterval == 0)
        return;
    const int frame = int(Time::Now() * double(TanksSpeed->Value()) / double(SpinInterval)) % 2;
    if (std::exchange(_spinFrame, frame) != frame)
        BeltOrWheels->SetSprite(_spinSprites[frame]);
}

} // namespace game
