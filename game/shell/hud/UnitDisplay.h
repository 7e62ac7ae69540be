#pragma once

#include <optional>

#include "engine/ui/Image.h"
#include "engine/ui/Localize.h"
#include "engine/ui/Text.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

std::string UnitLevelText(int level); // "Lv. 7", in the player's language

// Shows the picture and number of one unit level of the current mode. Texts next to it can show its name as
// PARAM1.
class UnitDisplay : public AAutoGameModeBehaviour, public ILocalizationParameters
{
public:
    static void Describe(TypeBuilder<UnitDisplay>& type);

    Ref<Image> UnitImage;
    Ref<AText> LevelNumber;
    Ref<Image> LevelTag; // behind the number, in the colour of the level; may be null
    std::string LevelPrefix = "Lv.";

    void DisplayUnit(int level);
    std::optional<std::string> GetParameterValue(const std::string& name) override;

private:
    std::string _unitName;
};

// Shows the unit that the player discovered last.
class LastDiscoveredUnitDisplay : public UnitDisplay
{
public:
    static void Describe(TypeBuilder<LastDiscoveredUnitDisplay>& type) { type.Base<UnitDisplay>(); }

protected:
    void OnGameModeLinked() override;
    virtual void Refresh();
};

// Shows the unit `LevelOffset` levels above the last discovered one, as long as the mode has one.
class OffsetUnitDisplay : public LastDiscoveredUnitDisplay
{
public:
    static void Describe(TypeBuilder<OffsetUnitDisplay>& type);

    int LevelOffset = 1;

protected:
    void Refresh() override;
};

// Once the last unit is discovered, replaces everything about the next one with "All found!".
class LastUnitLayout : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<LastUnitLayout>& type);

protected:
    void OnGameModeLinked() override;

private:
    void Refresh();

    std::vector<Ref<SceneObject>> _shownBeforeLastUnit, _shownAtLastUnit;
};

} // namespace game
