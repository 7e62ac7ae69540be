#pragma once

#include "engine/ui/Graphic.h"
#include "engine/ui/Pointer.h"
#include "framework/core/Engine.h"

namespace velk
{

// A clickable rectangle that draws nothing: a hot area laid over artwork.
class RectButton : public Graphic, public IPointerClickHandler
{
public:
    static void Describe(TypeBuilder<RectButton>& type);

    Signal<> OnClick;

    void OnPointerClick(PointerRecord& pointer) override;
    void Press(); // does nothing while inactive
    void Fill(MeshBuffer&) override {}
};

} // namespace velk
