#pragma once

#include "engine/core/Signal.h"
#include "engine/ui/Pointer.h"

namespace engine
{

// Base of everything the player operates. It has no look of its own for "not interactable": each game shows
// that in its own way.
class AControl : public Component
{
public:
    static void Describe(TypeBuilder<AControl>& type);

    // This control's own setting; canvas groups above can still disable it.
    bool IsInteractable() const { return _interactable; }
    virtual void SetInteractable(bool interactable) { _interactable = interactable; }
    // True if it is live and interactable, and no canvas group above forbids it.
    bool CanBeUsed() const;

private:
    bool _interactable = true;
};

} // namespace engine
