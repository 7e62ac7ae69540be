#pragma once

#include "engine/core/Signal.h"
#include "engine/ui/Pointer.h"

namespace engine
{

// Base of everything that a player operates. Has no look of its own for "not interactable": games show
// that as they like.
class AControl : public Component
{
public:
    static void Describe(TypeBuilder<AControl>& type);

    // Its own switch.
    bool IsInteractable() const { return _interactable; }
    virtual void SetInteractable(bool interactable) { _interactable = interactable; }
    // Live, its own switch on, and no canvas group above says otherwise.
    bool CanBeUsed() const;

private:
    bool _interactable = true;
};

} // namespace engine
