#pragma once

#include <string>

namespace engine
{

// A column of buttons for developers, on top of everything else. A button is shown as long as it is requested
// in every frame:
//
//     if (DebugPanel::Button("next step"))
//         NextStep();
class DebugPanel
{
public:
    // Returns true once after each click.
    static bool Button(const std::string& label);
};

} // namespace engine
