#pragma once

#include <vector>

#include "engine/core/Component.h"

namespace engine
{

// The components whose frame hooks run, in the order in which they were first enabled. Each hook has a list,
// with only the components whose class overrides it. Internal to the engine.
class FrameLists
{
public:
    static FrameLists& Instance();

    void Add(Component& component);    // when it is enabled
    void Remove(Component& component); // when it is disabled

    // Repeats until no component is waiting, as a start hook may create others.
    void RunStarts();
    void RunFixedSteps() { Run(_fixedSteps); }
    void RunFrames() { Run(_frames); }
    void RunLateFrames() { Run(_lateFrames); }

    // Called before memory is freed.
    void ForgetDestroyed();

private:
    struct Entry
    {
        uint32_t Order;
        Component* Target; // null if disabled since
    };
    using Entries = std::vector<Entry>;

    struct List
    {
        void (Component::*Hook)();
        const char* HookName;
        Entries Current;    // in order
        Entries Added = {}; // merged into `Current` before the next pass
        bool HasGaps = false;
    };

    static void Add(List& list, Component& component);
    static void Remove(List& list, const Component& component);
    static void Run(List& list);
    static void Update(List& list);

    List _fixedSteps{&Component::OnFixedStep, "OnFixedStep", {}};
    List _frames{&Component::OnFrame, "OnFrame", {}};
    List _lateFrames{&Component::OnLateFrame, "OnLateFrame", {}};
    std::vector<Component*> _starts;
    uint32_t _enabledSoFar = 0;
};

} // namespace engine
