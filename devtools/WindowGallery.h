#pragma once

#include <string>
#include <vector>

#include "engine/core/Component.h"

namespace engine
{
class AText;
}

namespace devtools
{

// Shows windows one after the other, without the game that fills them. They are created below its object.
class WindowGallery : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<WindowGallery>& type);

    std::vector<std::string> Windows; // names of their templates

    void Next();
    void Previous();

    // Puts a number in place of parameters that haven't been set.
    static void FillParameters(engine::AText& label);

    void OnStart() override;
    void OnLateFrame() override;

private:
    void Show(int index);

    int _shownIndex = 0;
    engine::Ref<engine::SceneObject> _window;
};

} // namespace devtools
