#pragma once

#include "engine/ui/Camera.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/units/AUnitSkinDefinition.h"

namespace game
{

// Renders the pictures of a unit that is assembled from parts, by placing it in front of a separate camera. A
// development tool: the game ships with finished pictures.
class UnitSpritePrerenderer : public Component
{
public:
    static void Describe(TypeBuilder<UnitSpritePrerenderer>& type);

    Ref<Camera> RenderCamera;
    int ImageSizeInSlot = 512, ImageSizeOnTrack = 180;       // pixels
    Ref<SceneObject> InstanceParentBuild, InstanceParentTop; // in front of the camera

    bool IsValid() const { return RenderCamera != nullptr; }
    // Gives the skin new pictures: for the slot, and for the track if the unit looks different there.
    Routine RenderUnitRoutine(Ref<AUnitSkinDefinition> skin, Ref<AGameModeSkin> modeSkin);

private:
    Routine RenderInternal(Ref<AUnitSkinDefinition> skin, Sprite* roofNumber, Ref<SceneObject> original,
                           Ref<SceneObject> parent, int size, Ref<Sprite>& picture);
};

} // namespace game
