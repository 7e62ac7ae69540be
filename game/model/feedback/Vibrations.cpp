#include "game/model/feedback/Vibrations.h"

#include "engine/services/Device.h"
#include "engine/services/IVibrator.h"
#include "game/model/save/SaveData.h"

namespace game
{

bool Vibrations::VibrationsEnabled()
{
    Ref<AppDataSO> appData = SaveData::AppData();
    return appData && appData->VibrationsEnabled;
}

void Vibrations::SetVibrationsEnabled(bool enabled)
{
    SaveData::AppData()->VibrationsEnabled = enabled;
}

void Vibrations::Vibrate(int milliseconds)
{
    if (VibrationsEnabled())
        Device<IVibrator>().Vibrate(milliseconds);
}

} // namespace game
