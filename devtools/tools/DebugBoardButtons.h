#pragma once

#include "devtools/tools/ADebugButton.h"

// What these change is saved with the player's next purchase, not by them.
namespace devtools
{

class DebugAddSlot : public ADebugButton
{
protected:
    void OnClick() override;
};

// Four slots stay.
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

// Discovers the next unit, by a merge on the first two slots. What stood there is gone.
class DebugSkipToNextLvl : public ADebugButton
{
public:
    static void Describe(TypeBuilder<DebugSkipToNextLvl>& type);

    int MinLvl = 0; // discovers at least this one

protected:
    void OnClick() override;
};

} // namespace devtools
