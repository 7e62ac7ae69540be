#include "game/meta/offers/SpecialOfferSlot.h"

#include <fmt/format.h>

#include "framework/core/scene/CanvasGroupExtensions.h"
#include "game/meta/offers/SpecialOffersManager.h"
#include "game/shell/mode/GameMode.h"

namespace game
{
namespace
{

constexpr float FadeDuration = 0.5f; // seconds

} // namespace

void SpecialOfferSlot::Describe(TypeBuilder<SpecialOfferSlot>& type)
{
    type.Base<ASpecialOfferEntry>()
        .Implements<ISpecialSlot>()
        .Field("canvasGroup", &SpecialOfferSlot::_canvasGroup)
        .Field("percentage", &SpecialOfferSlot::_percentageText);
}

void SpecialOfferSlot::OnCreate()
{
    ASpecialOfferEntry::OnCreate();
    SetVisible(false);
}

void SpecialOfferSlot::SetVisible(bool visible)
{
    velk::SetVisible(*_canvasGroup, visible);
}

Tween SpecialOfferSlot::FadeVisible(bool visible)
{
    return DOVisible(*_canvasGroup, visible, FadeDuration, Ease::InOutCubic);
}

void SpecialOfferSlot::SetPresent(bool present, bool animate)
{
    SetActive(present, animate);
    const Ref<SpecialOfferRewardPack> offer =
        present ? SpecialOffersManager::Instance()->GetActiveOffer() : nullptr;
    if (offer && _percentageText)
        _percentageText->SetText(fmt::format("-{}%", offer->PercentDiscount));
}

void SpecialOfferSlot::SetActive(bool registered, bool animatePositions)
{
    // The boards of other themes are kept, each with an offer's place of its own.
    const Ref<SlotManager> own = GetInParents<SlotManager>(true);
    const Ref<SlotManager> board = registered && own == GameMode::Current()->SlotManager() ? own : nullptr;
    if (board == _board)
        return;
    if (const Ref<SlotManager> previous = std::exchange(_board, board))
        previous->UnregisterSpecialSlot(*this);
    if (board)
        board->RegisterSpecialSlot(*this, animatePositions);
}

} // namespace game
