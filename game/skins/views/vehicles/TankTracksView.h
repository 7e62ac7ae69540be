#pragma once

#include "game/model/values/ReferencedFloat.h"
#include "game/skins/units/TankSkins.h"
#include "game/skins/views/vehicles/TankAttachments.h"

namespace game
{

// The tracks on one side of a row, with the fender above them and whatever is attached to it.
class TankTracksView : public AColorableView
{
public:
    static void Describe(TypeBuilder<TankTracksView>& type);

    // The pictures may be null.
    Ref<Image> BeltOrWheels, Fender, FenderPaint;
    Ref<SceneObject> AttachmentParent;
    bool IsRightSide = false;
    Ref<AReferencedFloat> TanksSpeed;
    float SpinInterval = 100; // pixels that the ground moves while one picture is shown

    // Without a skin there are no tracks here.
    void ApplySkin(TankState& state, const TankTracksSkin* skin, const TankSkinDefinition& tank,
                   PaintAnim* parentPaint);

    void OnFrame() override;

private:
    bool HasAttachment(const TankTracksSkin& skin) const;
    void RemoveAttachment(TankState& state);
    void ShowTracks(const TankTracksSkin* skin, const UnitMaterial& fenderMaterial);

    Ref<TankAttachmentView> _attachment;
    Ref<Sprite> _spinSprites[2]; // shown alternately while the tracks turn
    int _spinFrame = 0;
    bool _isSpinning = false;
};

} // namespace game
