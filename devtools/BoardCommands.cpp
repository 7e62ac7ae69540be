#include "devtools/Driver.h"
#include "devtools/Game.h"
#include "engine/base/NumberText.h"
#include "game/board/boxes/ABaseBoxController.h"
#include "game/board/items/SlotUnitController.h"
#include "game/board/slots/SlotContentManager.h"
#include "game/model/unlocks/FeatureUnlockLevels.h"
#include "game/shell/mode/GameModeDefinition.h"
#include "game/track/AEarningArea.h"

// The state of the board and the track, and commands that change it.
namespace devtools
{
namespace
{

Json DescribeSlot(const ABaseSlotController& slot)
{
    BaseSlotItemController* item = slot.Content();
    if (!item)
        return {};
    Json answer = Json::Object();
    // "Unit", "UnitBox" and so on, after the record's class.
    std::string type = Type::Of(*item->AData()).Name();
    answer.Set("type", type.substr(0, type.size() - 2));
    if (auto* levelled = dynamic_cast<IHasUnitLevel*>(item))
        answer.Set("level", levelled->GetUnitLevel());
    if (auto* box = dynamic_cast<ABoxController*>(item))
        answer.Set("quality", box->GetBoxQuality());
    auto* unit = dynamic_cast<SlotUnitController*>(item);
    answer.Set("track", unit && unit->IsEarning());
    return answer;
}

// Takes a number, or the name of a feature for the level that opens it.
int ParseUnitLevel(const std::string& word)
{
    const int unlockLevel = FeatureUnlockLevels::Instance()->GetUnlockLevel(word);
    return unlockLevel > 0 ? unlockLevel : int(CommandWords(word).Number("LEVEL"));
}

} // namespace

void AddBoardCommands(Driver& driver)
{
    driver.AddState("slots", [] {
        Json slots = Json::Array();
        if (Ref<GameMode> mode = PlayedMode())
            for (const Ref<ABaseSlotController>& slot : mode->SlotManager()->Slots())
                slots.Add(DescribeSlot(*slot));
        return slots;
    });
    driver.AddState("track", [] {
        Json track = Json::Object();
        if (Ref<GameMode> mode = PlayedMode())
        {
            const ABaseEarningArea& area = *mode->EarningArea();
            track.Set("count", area.GetNumberOfUnitsOnRoad());
            track.Set("capacity", area.Capacity());
            track.Set("perSecond", area.GetEarningsPerSec(true));
        }
        return track;
    });
    driver.AddTarget("slot", [](const std::string& which) -> SceneObject* {
        Ref<GameMode> mode = PlayedMode();
        const auto index = ParseNumber<int>(which);
        if (!mode || !index || *index < 0 || *index >= int(mode->SlotManager()->Slots().size()))
            return nullptr;
        return &mode->SlotManager()->Slots()[size_t(*index)]->Owner();
    });
    driver.AddTarget("track", [](const std::string&) -> SceneObject* {
        Ref<GameMode> mode = PlayedMode();
        auto* area = mode ? dynamic_cast<AEarningArea*>(mode->EarningArea().Get()) : nullptr;
        return area ? area->FirstInteractableZone() : nullptr;
    });
    driver.AddTarget("bin", [](const std::string&) -> SceneObject* { return Scenes::FindObject("Bin"); });
    driver.AddCommand("unit", "unit LEVEL|FEATURE", [](CommandWords& words, Json& answer) {
        const std::string wanted = words.Word("LEVEL or FEATURE");
        words.End();
        GameMode& mode = RequirePlayedMode();
        const int level = ParseUnitLevel(wanted);
        if (level < 1 || level > mode.Definition()->GetMaxUnitLevel())
            throw ArgumentError("there is no unit of level " + std::to_string(level));
        if (!mode.SlotContentManager()->AddUnit(level, {}))
            throw Error("there is no free slot");
        answer.Set("level", level);
    });
    driver.AddCommand("turbo", "turbo SECONDS", [](CommandWords& words, Json& answer) {
        const double seconds = words.Number("SECONDS");
        words.End();
        SpeedMultiplier& speed = *RequirePlayedMode().EarningArea()->DoubleSpeed();
        speed.AddTimeOrStart(seconds);
        answer.Set("factor", speed.MultiplierValue());
    });
}

} // namespace devtools
