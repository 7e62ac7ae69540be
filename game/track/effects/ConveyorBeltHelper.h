#pragma once

#include "engine/core/SceneObject.h"
#include "engine/ui/CanvasGroup.h"
#include "game/Framework.h"

namespace game
{

// Moves markers along the current mode's track like those of a conveyor belt, faster during double speed.
class ConveyorBeltHelper : public Component
{
public:
    static void Describe(TypeBuilder<ConveyorBeltHelper>& type);

    void OnCreate() override { _group = Get<CanvasGroup>(); }
    void OnLateFrame() override; // late, so that markers that fade in are in place from the first frame

    std::vector<Ref<SceneObject>> Arrows; // drawn pointing down
    float TimeParam = 0;                  // fraction of the way to the next marker's position

private:
    Ref<CanvasGroup> _group; // may be null
};

} // namespace game
