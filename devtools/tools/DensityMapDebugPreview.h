#pragma once

#include "devtools/Game.h"
#include "engine/motion/Gradient.h"
#include "engine/ui/Image.h"
#include "game/board/freeplacement/ZooSlotManager.h"

namespace devtools
{

// Paints how crowded a board without a grid is, cell by cell: new units go where it is pale. Belongs on a
// canvas of the board's camera. Does nothing on other boards, and looks for a board each time it is enabled.
class DensityMapDebugPreview : public Component
{
public:
    static void Describe(TypeBuilder<DensityMapDebugPreview>& type);

    void OnEnable() override;
    void OnFrame() override;

private:
    void Initialize();
    void AlignWithBoard();
    static void Place(Image& image, const KDTreeCell& cell);

    Ref<Image> _cellTemplate; // with a text as its child
    Gradient _densityGradient{Color(1, 0, 0, 0), Color(1, 0, 0, 1)};

    Ref<ZooSlotManager> _board;     // null if there is none, or no longer
    std::vector<Ref<Image>> _cells; // column by column
};

} // namespace devtools
