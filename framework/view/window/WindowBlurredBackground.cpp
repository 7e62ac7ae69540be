#include "framework/view/window/WindowBlurredBackground.h"

#include <ranges>

#include "engine/ui/CanvasGroup.h"
#include "engine/ui/Capture.h"
#include "engine/ui/Screen.h"
#include "framework/view/window/BaseWindowController.h"

namespace velk
{
namespace
{

// Seconds between pictures while the window's edge is dragged: one for each step would fill the memory.
constexpr double MinRefreshInterval = 0.3;

} // namespace

void WindowBlurredBackground::Describe(TypeBuilder<WindowBlurredBackground>& type)
{
    type.Base<AWindowBlurredBackground>()
        .Field("blurMaterial", &WindowBlurredBackground::BlurMaterial, Field::Main)
        .Field("blur", &WindowBlurredBackground::Blur)
        .Field("updateEachFrame", &WindowBlurredBackground::UpdateEachFrame)
        .Operation("CreateBackground", &WindowBlurredBackground::CreateBackground)
        .Operation("ReleaseBackground", &WindowBlurredBackground::ReleaseBackground);
}

void WindowBlurredBackground::OnEnable()
{
    AWindowBlurredBackground::OnEnable();
    _rawImage = Get<RawImage>();
    if (_rawImage)
        _rawImage->SetEnabled(_renderTexture != nullptr);
}

void WindowBlurredBackground::OnDisable()
{
    AWindowBlurredBackground::OnDisable();
    if (_rawImage)
        _rawImage->SetEnabled(false);
}

void WindowBlurredBackground::CreateBackground()
{
    if (!BlurMaterial)
        return;
    const Ref<Texture> previous = std::exchange(_renderTexture, nullptr);
    if (_rawImage)
        _rawImage->SetEnabled(false); // it must not appear in its own picture
    _renderTexture = CachedRenderTextures::CreateBackground(BlurMaterial, Blur);
    _captureTime = Time::UnscaledNow();
    if (previous)
        CachedRenderTextures::ReleaseBackground(previous);
    if (_rawImage)
    {
        _rawImage->SetTexture(_renderTexture);
        _rawImage->SetEnabled(IsEnabled());
    }
    // Stays registered while another window hides this one, because the picture will be shown again.
    Capture::OnPicturesLost().Add({this, &WindowBlurredBackground::Refresh});
}

void WindowBlurredBackground::ReleaseBackground()
{
    if (!_renderTexture)
        return;
    Capture::OnPicturesLost().Remove({this, &WindowBlurredBackground::Refresh});
    if (_rawImage)
    {
        _rawImage->SetTexture(nullptr);
        _rawImage->SetEnabled(false);
    }
    CachedRenderTextures::ReleaseBackground(std::exchange(_renderTexture, nullptr));
}

void WindowBlurredBackground::OnFrame()
{
    const bool isStretched = _renderTexture && _renderTexture->Size() != glm::ivec2(Screen::Size());
    if (UpdateEachFrame || (isStretched && Time::UnscaledNow() > _captureTime + MinRefreshInterval))
        Refresh();
}

// Draws the picture again without its window and those above, which hadn't opened at the time.
void WindowBlurredBackground::Refresh()
{
    if (!_renderTexture)
        return;
    std::vector<std::pair<CanvasGroup*, float>> faded;
    if (const auto* window = GetInParents<BaseWindowController>(true); window && window->Owner().Parent())
        for (SceneObject* other :
             window->Owner().Parent()->Children() | std::views::drop(window->Owner().SiblingIndex()))
            if (auto* group = other->Get<CanvasGroup>())
            {
                faded.emplace_back(group, group->Alpha());
                group->SetAlpha(0);
            }
    CreateBackground();
    for (const auto& [group, alpha] : faded)
        group->SetAlpha(alpha);
}

void WindowBlurredBackground::OnDestroy()
{
    AWindowBlurredBackground::OnDestroy();
    ReleaseBackground();
    BlurMaterial = nullptr;
}

} // namespace velk
