#include "framework/core/sequence/GraphicColorSequenceAction.h"

#include <algorithm>

#include "engine/ui/Graphic.h"

namespace velk
{

GraphicColorSequenceAction::GraphicColorSequenceAction(Graphic& graphic, Color targetColor, float duration,
                                                       bool disableOnComplete)
    : _graphic(&graphic), _targetColor(targetColor), _duration(duration),
      _disableOnComplete(disableOnComplete)
{
}

void GraphicColorSequenceAction::Play()
{
    ASequenceAction::Play();
    if (_graphic)
        _startingColor = _graphic->GetColor();
}

void GraphicColorSequenceAction::Update(float parentDeltaTime)
{
    const float deltaTime = GetLocalDeltaTime(parentDeltaTime);
    if (ConsumeDelay(deltaTime))
        return;
    if (IsIdle())
        Play();
    _progress = _duration > 0 ? std::min(_progress + deltaTime / _duration, 1.f) : 1.f;
    if (!_graphic || _progress >= 1)
        SetAsComplete();
    else
        _graphic->SetColor(Color::Lerp(_startingColor, _targetColor, _progress));
}

void GraphicColorSequenceAction::SetAsComplete()
{
    if (_graphic)
    {
        _graphic->SetColor(_targetColor);
        if (_disableOnComplete)
            _graphic->SetEnabled(false);
    }
    ASequenceAction::SetAsComplete();
}

} // namespace velk
