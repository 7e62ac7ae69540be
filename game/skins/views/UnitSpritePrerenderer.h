#pragma once

#include "engine/ui/Camera.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{

// Makes the pictures of a unit that is put together from parts: it is stood before a camera of its own. A
// tool; the game comes with its pictures.
class UnitSpritePrerenderer : public Component
{
public:
    static void Describe(TypeBuilder<UnitSpritePrerenderer>& type);

    Ref<Camera> RenderCamera;
    int ImageSizeInSlot = 512, ImageSizeOnTrack = 180;       // pixels
    Ref<SceneObject> InstanceParentBuild, InstanceParentTop; // before the camera

    bool IsValid() const { return RenderCamera != nullptr; }
    // Gives the skin new pictures: in the slot, and on the track where it looks different there.
    Routine RenderUnitRoutine(Ref<AUnitSkinDefinition> skin, Ref<AGameModeSkin> modeSkin);

private:
    Routine RenderInternal(Ref<AUnitSkinDefinition> skin, Sprite* roofNumber, Ref<SceneObject> original,
                           Ref<SceneObject> parent, int size, Ref<Sprite>& picture);
};

} // namespace game
