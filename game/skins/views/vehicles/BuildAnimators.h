#pragma once

#include "engine/motion/Animator.h"
#include "game/Framework.h"

namespace game
{

// The animators of a vehicle that is built before the player's eyes: its own, and those of its children.
// Parts arrive in any order, so each has an animator of its own, which knows the name of its step. Elsewhere
// they sleep, and the vehicle looks complete, as its template does.
class BuildAnimators
{
public:
    explicit BuildAnimators(const SceneObject& vehicle);

    void Start();                          // bare, all parts away
    void SetBool(const std::string& name); // every animator that knows the name
    void Finish();                         // complete at once, and asleep

private:
    std::vector<Animator*> _animators;
};

} // namespace game
