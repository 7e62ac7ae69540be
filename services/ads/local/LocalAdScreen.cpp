#include "services/ads/local/LocalAdScreen.h"

#include <cmath>

#include "engine/core/Time.h"
#include "engine/ui/Localize.h"

namespace velk
{

void LocalAdScreen::Describe(TypeBuilder<LocalAdScreen>& type)
{
    type.Base<Component>()
        .Field("close", &LocalAdScreen::_close)
        .Field("action", &LocalAdScreen::_action)
        .Field("countdown", &LocalAdScreen::_countdown);
}

void LocalAdScreen::OnCreate()
{
    Component::OnCreate();
    _close->OnClick.Add({this, &LocalAdScreen::Close});
    _action->OnClick.Add({this, [this] { OnClicked.Dispatch(); }});
}

void LocalAdScreen::Play(float duration, bool isRewarded)
{
    _secondsLeft = duration;
    _isRewarded = isRewarded;
    _isPlaying = true;
    ShowState();
}

void LocalAdScreen::OnFrame()
{
    if (!_isPlaying || IsWatched())
        return;
    _secondsLeft -= Time::UnscaledDeltaTime();
    ShowState();
    if (IsWatched())
        OnWatched.Dispatch();
}

void LocalAdScreen::ShowState()
{
    _close->Owner().SetActive(CanClose());
    _countdown->Owner().Parent()->SetActive(_isRewarded || !IsWatched());
    const char* term = IsWatched() ? "ad_reward_granted" : _isRewarded ? "ad_reward_in" : "ad_close_in";
    const auto seconds = [this](const std::string&) {
        return std::optional(std::to_string(int(std::ceil(_secondsLeft))));
    };
    _countdown->SetText(
        Localization::Substitute(Localization::Translate(term), Localization::Lookup(seconds)));
}

void LocalAdScreen::Close()
{
    if (CanClose() && std::exchange(_isPlaying, false))
        OnClosed.Dispatch(IsWatched());
}

} // namespace velk
