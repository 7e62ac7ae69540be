#pragma once

#include <optional>

#include "engine/motion/Curve.h"
#include "game/board/freeplacement/KDTree.h"
#include "game/board/slots/SlotManager.h"

namespace game
{

class ZooAnimalWalk;

// A board without a grid: slots can be anywhere in an enclosure. New ones look for free space, and those that
// overlap push each other apart.
class ZooSlotManager : public SlotManager
{
public:
    static void Describe(TypeBuilder<ZooSlotManager>& type);

    // All positions are local to the slots' parent, which holds nothing but slots.
    Rect GetClampRect() const; // the enclosure
    glm::vec2 ClampDragPosition(glm::vec2 screen) const;
    KDTreeCell& GetCellByPoint(glm::vec2 point) { return _tree.GetCellByPoint(point); }
    // A place with enough room, near `preferred` or anywhere.
    glm::vec2 GetRandomizedSlotPositionInLocalSpace(std::optional<glm::vec2> preferred = {});
    ABaseSlotController* TakeFirstFreeSlot() override;

    game::KDTree& KDTree() { return _tree; }

    void OnFixedStep() override;
    void OnLateFrame() override;

    Ref<SceneObject> DragClampAreaOverride;

protected:
    Routine InitializationRoutine() override;
    void ResetState() override;

private:
    struct Repulsion
    {
        Ref<SceneObject> Slot;
        engine::Rect Rect;
        glm::vec2 RepulsionForce{0.f};
        bool CanBeRepulsed = false;
        bool CanRepulseOthers = false;
    };

    Repulsion RepulsionOf(const ABaseSlotController& slot) const;
    std::optional<glm::vec2> TryGetRepulsionForce(const Rect& rect1, const Rect& rect2, float seconds) const;
    void RebuildTree();
    void RescalePositions();
    void SortByHeight();

    game::KDTree _tree;
    Rect _treeArea;                                  // the enclosure that the tree was built for
    float _forceStrength = 5;                        // canvas units a second
    Curve _repulsionCurve = Curve::Line(0, 1, 1, 0); // by the share of a slot that is covered
    std::vector<Repulsion> _repulsions;              // of this step
};

} // namespace game
