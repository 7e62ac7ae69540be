#include "game/meta/bonus/BoxWindowController.h"

#include "game/model/save/SlotItemSO.h"

namespace game
{

void BoxWindowController::Describe(TypeBuilder<BoxWindowController>& type)
{
    type.Base<ABonusWindowController<EventBoostBoxResult>>().Field("boxes", &BoxWindowController::_boxViews);
}

void BoxWindowController::PrepareToOpenWindow(const Any& context)
{
    ABonusWindowController::PrepareToOpenWindow(context);
    const auto* boxes = context.TryGet<BoxWindowContext>();
    for (const Ref<UnitBoxView>& view : _boxViews)
        view->SetQuality(boxes ? boxes->BoxQuality : int(BoxQuality::BoostBox));
}

} // namespace game
