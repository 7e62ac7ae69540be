#include "game/board/bonus/ABonusManager.h"

#include "engine/base/EnumNames.h"
#include "engine/base/Log.h"
#include "framework/core/random/RandomHelper.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/boxes/UnitBoxManager.h"
#include "game/model/save/SaveData.h"
#include "game/shell/boot/MergerGame.h"
#include "game/track/ABaseEarningArea.h"

namespace game
{
namespace
{

struct WeightedBoostBoxTypes
{
    BonusType Type = BonusType::Undefined;
    int Chance = 0;
    float Weight() const { return float(Chance); }
};

} // namespace

void BonusTypeWithWeight::Describe(TypeBuilder<BonusTypeWithWeight>& type)
{
    type.Field("_BonusType", &BonusTypeWithWeight::BonusType).Field("_Weight", &BonusTypeWithWeight::Weight);
}

void ABonusManager::Describe(TypeBuilder<ABonusManager>& type)
{
    type.Base<AGameModeBehaviour>().Field("defaultTypes", &ABonusManager::_defaultTypes);
}

void ABonusManager::OnCreate()
{
    AGameModeBehaviour::OnCreate();
    RemoteConfigFetcher::GetValue("boost_box_bonus_types_with_weight",
                                  {this, [this](const RemoteConfigValue& value) {
                                       std::vector<BonusTypeWithWeight> remote;
                                       AddTypes(value.TryGetTypedValue(remote) ? remote : _defaultTypes);
                                   }});
}

// Kinds that the player already knows keep their weight, since claims have changed it.
void ABonusManager::AddTypes(const std::vector<BonusTypeWithWeight>& types)
{
    AppDataSO& app = *SaveData::AppData();
    for (const BonusTypeWithWeight& entry : types)
    {
        BonusType type{};
        if (!EnumFromName(entry.BonusType, type))
        {
            log::Error("[ABonusManager] AddTypes() - there is no bonus \"{}\"; ignoring the rest of the list",
                       entry.BonusType);
            return;
        }
        if (!app.BoostBoxAccumulatedPityByBonusType->contains(type))
            app.BoostBoxAccumulatedPityByBonusType.Edit(
                [type](auto& pities) { pities[type] = std::nullopt; });
        if (!app.BoostBoxWeightByBonusTypes->contains(type))
            app.BoostBoxWeightByBonusTypes.Edit([&](auto& weights) { weights[type] = entry.Weight; });
    }
}

BonusType ABonusManager::ChooseCargoType()
{
    const AppDataSO& app = *SaveData::AppData();
    const auto& pities = app.BoostBoxAccumulatedPityByBonusType.Get();
    for (const auto& [type, pity] : pities)
        if (!pity)
            return type;
    std::vector<WeightedBoostBoxTypes> candidates;
    for (const auto& [type, weight] : app.BoostBoxWeightByBonusTypes.Get())
        candidates.push_back({type, weight + (pities.contains(type) ? pities.at(type).value_or(0) : 0)});
    return RandomHelper::RandomWeightedItem(candidates).Type;
}

void ABonusManager::ShowBonusWindow(BonusType cargoType, Action<const BonusWindowResult&> resultCallback)
{
    Ref<WindowDefinition> window = GetBonusWindowDefinition();
    WindowManager& windows = *MergerGame::WindowMgr();
    if (!window || windows.GetOpenedWindow(window->ID))
        return;
    const BonusWindowContext context{cargoType == BonusType::Undefined ? ChooseCargoType() : cargoType};
    auto onAnswered = [this, resultCallback](const WindowReturnData& answer) {
        BonusWindowResult result;
        if (!answer.TryCastResult(result))
            return;
        if (result.ClaimedReward)
            Grant(result.CargoType);
        resultCallback(result);
    };
    if (const Ref<WindowDetail> opened = windows.OpenWindowOnRoot(window.Get(), context))
        opened->CallOnClosing({this, onAnswered});
}

void ABonusManager::Grant(BonusType cargoType)
{
    if (!GameMode)
        return;
    if (cargoType == BonusType::GoldenBox)
        GameMode->UnitBoxManager()->RequestGoldenBoxDelivery(NumGoldenBoxes, true);
    else if (cargoType == BonusType::EarningsMultiplier)
        GameMode->EarningArea()->EarningsMultiplier()->AddTimeOrStart(EarningsMultiplierSeconds);
    else
        throw ArgumentOutOfRange("cargoType", std::string(EnumName(cargoType)));
}

} // namespace game
