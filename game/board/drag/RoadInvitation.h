#pragma once

#include "engine/core/Component.h"
#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Pointer.h"
#include "game/Framework.h"

namespace game
{

class ABaseSlotController;

// Shows a group while a unit is dragged that the road has room for, or hides one that would be in the way.
class RoadInvitation : public Component
{
public:
    static void Describe(TypeBuilder<RoadInvitation>& type);

    void OnEnable() override;

private:
    void Show(ABaseSlotController& dragged, PointerRecord& pointer);
    void Hide();
    float Alpha(bool invites) const { return invites != _isInverted; }

    Ref<CanvasGroup> _group;
    bool _isInverted = false; // hidden during the invitation instead
};

} // namespace game
