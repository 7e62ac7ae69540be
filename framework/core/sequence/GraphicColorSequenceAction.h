#pragma once

#include "engine/base/Color.h"
#include "framework/core/sequence/ASequenceAction.h"

namespace engine
{
class Graphic;
}

namespace velk
{

// Tints a graphic over time, starting from the colour it has when the action starts.
class GraphicColorSequenceAction : public ASequenceAction
{
public:
    GraphicColorSequenceAction(Graphic& graphic, Color targetColor, float duration, bool disableOnComplete);

    void Update(float parentDeltaTime) override;
    void Play() override;

protected:
    void SetAsComplete() override;

private:
    Ref<Graphic> _graphic;
    Color _targetColor, _startingColor;
    float _duration;
    bool _disableOnComplete;
    float _progress = 0; // 0 to 1
};

} // namespace velk
