#include "devtools/tools/DensityMapDebugPreview.h"

#include <fmt/format.h>

#include "engine/core/Scene.h"
#include "engine/ui/Text.h"

namespace devtools
{

void DensityMapDebugPreview::Describe(TypeBuilder<DensityMapDebugPreview>& type)
{
    type.Base<Component>()
        .Field("cellTemplate", &DensityMapDebugPreview::_cellTemplate, Field::Main)
        .Field("densityGradient", &DensityMapDebugPreview::_densityGradient);
}

void DensityMapDebugPreview::OnEnable()
{
    GameMode::DoWhenLoaded({this, &DensityMapDebugPreview::Initialize});
}

void DensityMapDebugPreview::Initialize()
{
    if (_board)
        return;
    for (const Ref<Image>& cell : _cells)
        Destroy(&cell->Owner());
    _cells.clear();
    _board = dynamic_cast<ZooSlotManager*>(GameMode::Current()->SlotManager().Get());
    if (!_board)
        return;
    for (const auto& column : _board->KDTree().Cells())
        for (const KDTreeCell* cell : column)
        {
            SceneObject& object = Instantiate(_cellTemplate->Owner(), &Owner());
            object.SetActive(true);
            object.SetPivot({0, 0});
            object.GetInChildren<AText>()->SetText(fmt::format("[{};{}]", cell->X, cell->Y));
            _cells.push_back(object.Get<Image>());
        }
}

void DensityMapDebugPreview::OnFrame()
{
    if (!_board)
        return;
    KDTree& tree = _board->KDTree();
    if (tree.IsPopulationDirty())
        tree.UpdatePopulationDensities();
    AlignWithBoard();
    size_t index = 0;
    for (const auto& column : tree.Cells())
        for (const KDTreeCell* cell : column)
        {
            Image& image = *_cells[index++];
            Place(image, *cell); // the enclosure may have changed its size
            image.SetColor(_densityGradient.Evaluate(cell->CachedPopulationDensity()));
        }
}

// Cells have the coordinates of the slots' parent.
void DensityMapDebugPreview::AlignWithBoard()
{
    const SceneObject& slots = *_board->SlotParent();
    Owner().SetPosition(slots.Position());
    Owner().SetLocalScale(slots.LossyScale() / Owner().Parent()->LossyScale());
}

void DensityMapDebugPreview::Place(Image& image, const KDTreeCell& cell)
{
    image.Owner().SetAnchoredPosition(cell.Bounds.Min);
    image.Owner().SetSizeDelta(cell.Bounds.Size);
}

} // namespace devtools
