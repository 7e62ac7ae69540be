#include "game/board/freeplacement/ZooSlotManager.h"

#include <glm/geometric.hpp>

#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "framework/core/random/RandomHelper.h"
#include "game/board/drag/SlotDragEvents.h"
#include "game/board/freeplacement/ZooAnimalWalk.h"
#include "game/board/freeplacement/ZooKDTreeExtensions.h"
#include "game/model/tutorials/ITutorialsManager.h"
#include "game/model/values/UnitRelativeSizeHelper.h"

namespace game
{
namespace
{

constexpr int TreeDepth = 6; // 8 x 8 cells
constexpr float MinForce = 0.0001f;

glm::vec2 RandomDirection()
{
    IRandom& random = RandomHelper::GlobalRng();
    const glm::vec2 offset{random.NextFloat(-1, 1), random.NextFloat(-1, 1)};
    return offset == glm::vec2(0) ? glm::vec2(1, 0) : glm::normalize(offset);
}

} // namespace

void ZooSlotManager::Describe(TypeBuilder<ZooSlotManager>& type)
{
    type.Base<SlotManager>()
        .Field("enclosure", &ZooSlotManager::DragClampAreaOverride)
        .Field("forceStrength", &ZooSlotManager::_forceStrength)
        .Field("repulsion", &ZooSlotManager::_repulsionCurve);
}

Routine ZooSlotManager::InitializationRoutine()
{
    RebuildTree();
    co_await SlotManager::InitializationRoutine();
}

void ZooSlotManager::RebuildTree()
{
    _treeArea = GetClampRect();
    _tree.Construct(_treeArea, TreeDepth);
}

void ZooSlotManager::ResetState()
{
    SlotManager::ResetState();
    UnitRelativeSizeHelper::Instance().SetGlobalMultiplier(1); // other themes use these relative sizes too
}

// ---- Positions ------------------------------------------------------------------------------------

Rect ZooSlotManager::GetClampRect() const
{
    const auto corners = DragClampAreaOverride->WorldCorners();
    return Rect::Between(SlotParent()->InverseTransformPoint(corners[0]),
                         SlotParent()->InverseTransformPoint(corners[2]));
}

glm::vec2 ZooSlotManager::ClampDragPosition(glm::vec2 screen) const
{
    const Rect area = ScreenRectOf(*DragClampAreaOverride, Canvas::Of(Owner())->WorldCamera());
    return glm::clamp(screen, area.Min, area.Max());
}

glm::vec2 ZooSlotManager::GetRandomizedSlotPositionInLocalSpace(std::optional<glm::vec2> preferred)
{
    if (_tree.IsPopulationDirty())
        _tree.UpdatePopulationDensities();
    return ZooKDTreeExtensions::GetRandomPositionInsideRect(
        ZooKDTreeExtensions::FindFreeSpace(_tree, preferred).Bounds);
}

ABaseSlotController* ZooSlotManager::TakeFirstFreeSlot()
{
    ABaseSlotController* slot = SlotManager::TakeFirstFreeSlot();
    if (slot)
        slot->Owner().SetLocalPosition({GetRandomizedSlotPositionInLocalSpace(), 0});
    return slot;
}

// ---- Keeping apart --------------------------------------------------------------------------------

void ZooSlotManager::OnFixedStep()
{
    if (IsAnyTutorialActive())
        return;
    _repulsions.clear();
    for (const Ref<ABaseSlotController>& slot : Slots())
        _repulsions.push_back(RepulsionOf(*slot));

    for (size_t i = 0; i < _repulsions.size(); ++i)
        for (size_t j = i + 1; j < _repulsions.size(); ++j)
        {
            Repulsion &first = _repulsions[i], &second = _repulsions[j];
            const bool movesFirst = first.CanBeRepulsed && second.CanRepulseOthers;
            const bool movesSecond = second.CanBeRepulsed && first.CanRepulseOthers;
            if (!movesFirst && !movesSecond)
                continue;
            const auto force = TryGetRepulsionForce(first.Rect, second.Rect, Time::FixedDeltaTime());
            if (!force)
                continue;
            if (movesFirst)
                first.RepulsionForce += *force;
            if (movesSecond)
                second.RepulsionForce -= *force;
        }

    for (const Repulsion& repulsed : _repulsions)
        if (repulsed.RepulsionForce != glm::vec2(0))
        {
            const glm::vec2 position = glm::vec2(repulsed.Slot->LocalPosition()) + repulsed.RepulsionForce;
            repulsed.Slot->SetLocalPosition({glm::clamp(position, _treeArea.Min, _treeArea.Max()), 0});
        }
}

// A walking animal passes between the others: it neither pushes nor is pushed until it has arrived. One that
// a hand points at doesn't push others.
ZooSlotManager::Repulsion ZooSlotManager::RepulsionOf(const ABaseSlotController& slot) const
{
    Repulsion repulsion;
    repulsion.Slot = &slot.Owner();
    const auto* walk = slot.Get<ZooAnimalWalk>();
    repulsion.CanBeRepulsed =
        slot.Content() && SlotDragEvents::CurrentlyDraggedSlot() != &slot && !(walk && walk->IsWalking());
    if (!repulsion.CanBeRepulsed)
        return repulsion;
    const glm::vec2 size = slot.Owner().SizeDelta(); // its full size, since the anchors coincide
    repulsion.Rect = {glm::vec2(slot.Owner().LocalPosition()) - size / 2.f, size};
    repulsion.CanRepulseOthers = !(walk && walk->IsTargetedByHand());
    return repulsion;
}

std::optional<glm::vec2> ZooSlotManager::TryGetRepulsionForce(const Rect& rect1, const Rect& rect2,
                                                              float seconds) const
{
    const Rect overlap = rect1.Intersection(rect2);
    if (overlap.Width() <= 0 || overlap.Height() <= 0)
        return {};
    const float push = _repulsionCurve.Evaluate(glm::length(overlap.Size) / glm::length(rect1.Size));
    if (push <= MinForce)
        return {};
    const glm::vec2 offset = rect1.Center() - rect2.Center();
    const glm::vec2 direction = offset == glm::vec2(0) ? RandomDirection() : glm::normalize(offset);
    return direction * push * _forceStrength * seconds;
}

// ---- Each frame -----------------------------------------------------------------------------------

void ZooSlotManager::OnLateFrame()
{
    SlotManager::OnLateFrame();
    if (Slots().empty())
        return;
    if (glm::distance(DragClampAreaOverride->Size(), _treeArea.Size) > 1)
        RescalePositions();
    SortByHeight();
}

// The window was resized: each slot keeps its relative position.
void ZooSlotManager::RescalePositions()
{
    const Rect oldArea = _treeArea;
    std::vector<ZooAnimalWalk*> walks;
    for (const Ref<ABaseSlotController>& slot : Slots())
        if (auto* walk = slot->Get<ZooAnimalWalk>())
        {
            walk->ClearLocation();
            walks.push_back(walk);
        }
    RebuildTree();
    for (const Ref<ABaseSlotController>& slot : Slots())
    {
        const glm::vec2 fraction = (glm::vec2(slot->Owner().LocalPosition()) - oldArea.Min) / oldArea.Size;
        slot->Owner().SetLocalPosition({_treeArea.Lerp(glm::clamp(fraction, 0.f, 1.f)), 0});
    }
    for (ZooAnimalWalk* walk : walks)
        walk->UpdateLocation();
    auto& sizes = UnitRelativeSizeHelper::Instance();
    sizes.SetGlobalMultiplier(sizes.GlobalMultiplier()); // notifies the fences
}

// Animals that stand lower are nearer. Reordering redraws everything, so a correct order isn't touched.
void ZooSlotManager::SortByHeight()
{
    const auto height = [](const SceneObject* slot) { return slot->LocalPosition().y; };
    if (std::ranges::is_sorted(SlotParent()->Children(), std::greater(), height))
        return;
    std::vector<SceneObject*> slots = SlotParent()->Children();
    std::ranges::stable_sort(slots, std::greater(), height);
    for (size_t i = 0; i < slots.size(); ++i)
        slots[i]->SetSiblingIndex(int(i));
}

} // namespace game
