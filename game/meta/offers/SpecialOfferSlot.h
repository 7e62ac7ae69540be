#pragma once

#include "engine/ui/CanvasGroup.h"
#include "game/board/slots/SlotManager.h"
#include "game/meta/offers/ASpecialOfferEntry.h"

namespace game
{

// Shows the running offer on the board. It lies over the bin, which appears while something is dragged.
class SpecialOfferSlot : public ASpecialOfferEntry, public ISpecialSlot
{
public:
    static void Describe(TypeBuilder<SpecialOfferSlot>& type);

    SceneObject& SlotObject() override { return Owner(); }
    int Priority() const override { return 100; }
    bool IsAfterPadding() const override { return true; }
    bool SharesLastCell() const override { return true; }
    void SetVisible(bool visible) override;
    Tween FadeVisible(bool visible) override;

    void OnCreate() override;

protected:
    void SetPresent(bool present, bool animate) override;
    SpecialOfferSource Source() const override { return SpecialOfferSource::InSlot; }

private:
    void SetActive(bool registered, bool animatePositions);

    Ref<CanvasGroup> _canvasGroup;
    Ref<AText> _percentageText; // may be null
    Ref<SlotManager> _board;    // the board it is on now, or null
};

} // namespace game
