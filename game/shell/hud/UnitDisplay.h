#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "game/shell/mode/AAutoGameModeBehaviour.h"

namespace game
{

// The picture and level of a unit. Subclasses say which; they are asked again after each discovery.
class AUnitDisplay : public AAutoGameModeBehaviour
{
public:
    static void Describe(TypeBuilder<AUnitDisplay>& type);

protected:
    void OnGameModeLinked() override;
    void OnGameModeWillUnlink() override;
    virtual void Refresh() = 0;
    void DisplayUnit(int level);

private:
    Ref<Image> _unitImage;
    Ref<AText> _levelNumber;
    Ref<Image> _levelTag; // in the colour of the level; may be none
    std::string _levelPrefix = "Lv.";
};

class LastDiscoveredUnitDisplay : public AUnitDisplay
{
public:
    static void Describe(TypeBuilder<LastDiscoveredUnitDisplay>& type) { type.Base<AUnitDisplay>(); }

protected:
    void Refresh() override;
};

// One so many levels above the last discovered; past the last level it stays as it was.
class OffsetUnitDisplay : public AUnitDisplay
{
public:
    static void Describe(TypeBuilder<OffsetUnitDisplay>& type);

protected:
    void Refresh() override;

private:
    int _levelOffset = 1;
};

} // namespace game
