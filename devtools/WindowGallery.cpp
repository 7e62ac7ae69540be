#include "devtools/WindowGallery.h"

#include "engine/core/Scene.h"
#include "engine/ui/Localize.h"
#include "engine/ui/Text.h"
#include "framework/view/window/BaseWindowController.h"

namespace devtools
{

using namespace engine;

void WindowGallery::Describe(TypeBuilder<WindowGallery>& type)
{
    type.Base<Component>()
        .Field("windows", &WindowGallery::Windows, Field::Main)
        .Operation("Next", &WindowGallery::Next)
        .Operation("Previous", &WindowGallery::Previous);
}

void WindowGallery::OnStart()
{
    Show(0);
}

void WindowGallery::OnLateFrame()
{
    for (AText* label : Owner().GetAllInChildren<AText>())
        FillParameters(*label);
}

void WindowGallery::FillParameters(AText& label)
{
    const auto sampleNumber = [](const std::string&) -> std::optional<std::string> { return "12"; };
    label.SetText(Localization::Substitute(label.GetText(), Localization::Lookup(sampleNumber), false));
}

void WindowGallery::Next()
{
    Show(_shownIndex + 1);
}

void WindowGallery::Previous()
{
    Show(_shownIndex - 1);
}

void WindowGallery::Show(int index)
{
    if (Windows.empty())
        return;
    if (_window)
        DestroyImmediate(_window);
    const int count = int(Windows.size());
    _shownIndex = (index + count) % count;
    const SceneObject* original = FindTemplate(Windows[size_t(_shownIndex)]);
    if (!original)
        return;
    _window = &Instantiate(*original, &Owner());
    _window->SetActive(true);
    auto& controller = _window->GetOrAdd<velk::BaseWindowController>();
    if (controller.BlurredBackground)
    {
        auto& group = _window->GetOrAdd<CanvasGroup>();
        group.SetAlpha(0); // keeps the window out of the picture behind it
        controller.BlurredBackground->CreateBackground();
        group.SetAlpha(1);
    }
    if (controller.AnimationController)
        controller.AnimationController->StartOpenAnimation();
}

} // namespace devtools
