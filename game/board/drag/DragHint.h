#pragma once

#include "engine/core/SceneObject.h"
#include "game/Framework.h"

namespace game
{

// While a unit is dragged: what the road does with it, or that the road has no room.
class DragHint : public Component
{
public:
    static void Describe(TypeBuilder<DragHint>& type);

    void OnEnable() override;

private:
    void Refresh();

    Ref<SceneObject> _room, _full;
};

} // namespace game
