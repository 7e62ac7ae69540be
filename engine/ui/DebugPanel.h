#pragma once

#include <string>

namespace engine
{

// A column of buttons for developers, over everything else. A button is there for as long as somebody asks
// for it in every frame:
//
//     if (DebugPanel::Button("next step"))
//         NextStep();
class DebugPanel
{
public:
    // True once after each click.
    static bool Button(const std::string& label);
};

} // namespace engine
