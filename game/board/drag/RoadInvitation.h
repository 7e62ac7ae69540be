#pragma once

#include "engine/core/Component.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Pointer.h"
#include "game/Framework.h"

namespace game
{

class ABaseSlotController;

// Shows itself while a unit is dragged that the road has room for.
class RoadInvitation : public Component
{
public:
    static void Describe(TypeBuilder<RoadInvitation>& type);

    void OnEnable() override;

private:
    void Show(ABaseSlotController& dragged, PointerRecord& pointer);
    void Hide();

    Ref<CanvasGroup> _group;
};

} // namespace game
