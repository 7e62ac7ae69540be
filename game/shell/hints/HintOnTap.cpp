#include "game/shell/hints/HintOnTap.h"

#include "engine/ui/Localize.h"
#include "framework/core/scene/TweenShortcutExtensions.h"
#include "game/shell/hints/HintMessagesManager.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

constexpr float Hop = 16; // canvas units, like the next
constexpr float HeadShake = 12;
constexpr float AnswerDuration = 0.35f; // seconds
constexpr int HeadShakes = 6;

} // namespace

void HintOnTap::Describe(TypeBuilder<HintOnTap>& type)
{
    type.Base<Component>()
        .Implements<IPointerDownHandler, IPointerClickHandler>()
        .Field("term", &HintOnTap::_term, Field::Main)
        .Field("moving", &HintOnTap::_moving)
        .Field("while", &HintOnTap::_requiredVisible)
        .Field("parameters", &HintOnTap::_parameters)
        .Field("refuses", &HintOnTap::_isRefusal);
}

void HintOnTap::OnPointerClick(PointerRecord&)
{
    if (!(_requiredVisible ? _requiredVisible : _moving)->IsActive())
        return;
    Tween::CompleteOf(_moving.Get());
    const std::string text = Localization::Translate(_term.Term(), true, _parameters.Get());
    if (_isRefusal)
    {
        BlendablePunchLocalPosition(*_moving, {HeadShake, 0, 0}, AnswerDuration, HeadShakes);
        return HintMessagesManager::Refuse(Owner(), text);
    }
    SoundModel::Play(&SoundModel::ButtonClick);
    BlendablePunchLocalPosition(*_moving, {0, Hop, 0}, AnswerDuration, 1, 0);
    HintMessagesManager::Confirm(Owner(), text);
}

} // namespace game
