#pragma once

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Image.h"
#include "engine/ui/Pointer.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

// Shows on the first free slot how soon the next free crate falls there. Each tap makes it a little sooner.
class NextBoxDisplay : public AAutoGameModeBehaviour, public IPointerDownHandler
{
public:
    static void Describe(TypeBuilder<NextBoxDisplay>& type);

    void OnFrame() override;
    void OnPointerDown(PointerRecord& pointer) override;

private:
    Ref<Image> _fill;
    Ref<CanvasGroup> _canvasGroup;
};

} // namespace game
