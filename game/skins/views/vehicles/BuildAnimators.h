#pragma once

#include "engine/motion/Animator.h"
#include "game/Framework.h"

namespace game
{

// The animators of a vehicle that is built in front of the player: its own and those of its children. Parts
// arrive in any order, so each has its own animator, which knows the name of its step. Elsewhere they are
// disabled, and the vehicle looks complete, like its template.
class BuildAnimators
{
public:
    explicit BuildAnimators(const SceneObject& vehicle);

    void Start();                          // shows the vehicle without its parts
    void SetBool(const std::string& name); // every animator that knows the name
    void Finish();                         // completes the vehicle at once and disables the animators

private:
    std::vector<Animator*> _animators;
};

} // namespace game
