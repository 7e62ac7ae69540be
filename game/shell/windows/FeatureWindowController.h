#pragma once

#include "game/shell/windows/WindowControllerExtended.h"

namespace game
{

// Records that the player visited a feature.
class FeatureWindowController : public WindowControllerExtended
{
public:
    static void Describe(TypeBuilder<FeatureWindowController>& type);

    std::string FeatureID;

    void PrepareToOpenWindow(const Any& context) override;
};

} // namespace game
