#pragma once

#include <glm/vec2.hpp>

#include "engine/base/Color.h"
#include "engine/core/Component.h"
#include "engine/core/Signal.h"
#include "framework/core/Engine.h"

namespace velk
{

// A progress bar with a target value and the value that it currently shows.
class AProgressBarController : public Component
{
public:
    static void Describe(TypeBuilder<AProgressBarController>& type);

    bool Constrain = true; // clamp values to `Range`
    glm::vec2 Range{0, 1};
    Event<AProgressBarController&> OnChangeEvent;

    float Progress() const { return _progress; }
    void SetProgress(float progress);
    virtual float DisplayedProgress() const = 0;
    virtual void SetDisplayedProgress(float progress) = 0;
    virtual void SetFillColor(Color color) = 0;

protected:
    float Constrained(float progress) const;
    void StoreProgress(float progress) { _progress = Constrained(progress); }
    virtual void ProgressChanged() { OnChangeEvent(*this); }

private:
    float _progress = 1;
};

} // namespace velk
