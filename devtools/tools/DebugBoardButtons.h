#pragma once

#include "devtools/tools/ADebugButton.h"

// These buttons don't save what they change; the player's next purchase does.
namespace devtools
{

class DebugAddSlot : public ADebugButton
{
protected:
    void OnClick() override;
};

// Always leaves at least four slots.
class DebugRemoveSlot : public ADebugButton
{
protected:
    void OnClick() override;
};

class DebugLoseAllCoinsButton : public ADebugButton
{
protected:
    void OnClick() override;
};

// Discovers the next unit by a merge on the first two slots, whose content is lost.
class DebugSkipToNextLvl : public ADebugButton
{
public:
    static void Describe(TypeBuilder<DebugSkipToNextLvl>& type);

    int MinLvl = 0; // discovers at least this one

protected:
    void OnClick() override;
};

} // namespace devtools
