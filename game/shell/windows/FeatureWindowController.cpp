#include "game/shell/windows/FeatureWindowController.h"

#include "game/model/save/SaveData.h"

namespace game
{

void FeatureWindowController::Describe(TypeBuilder<FeatureWindowController>& type)
{
    type.Base<WindowControllerExtended>().Field("feature", &FeatureWindowController::FeatureID);
}

void FeatureWindowController::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    if (!FeatureID.empty())
        SaveData::AppData()->RecordFeatureVisit(FeatureID);
}

} // namespace game
