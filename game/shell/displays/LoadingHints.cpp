#include "game/shell/displays/LoadingHints.h"

#include "engine/core/Time.h"
#include "framework/core/random/RandomHelper.h"

namespace game
{

void LoadingHintDefinitions::Describe(TypeBuilder<LoadingHintDefinitions>& type)
{
    type.Base<Asset>().Field("hints", &LoadingHintDefinitions::Hints);
}

void LoadingHintDisplay::Describe(TypeBuilder<LoadingHintDisplay>& type)
{
    type.Base<Component>()
        .Field("text", &LoadingHintDisplay::_text)
        .Field("interval", &LoadingHintDisplay::_interval);
}

void LoadingHintDisplay::OnStart()
{
    Component::OnStart();
    ShowRandomHint();
}

void LoadingHintDisplay::OnFrame()
{
    if (Time::UnscaledNow() >= _nextSwitchTime)
        ShowRandomHint();
}

void LoadingHintDisplay::ShowRandomHint()
{
    _nextSwitchTime = Time::UnscaledNow() + _interval;
    Ref<LoadingHintDefinitions> definitions = LoadingHintDefinitions::Instance();
    if (_text && definitions && !definitions->Hints.empty())
        _text->SetTerm(RandomHelper::RandomItem(definitions->Hints).Term());
}

} // namespace game
