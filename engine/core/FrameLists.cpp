#include "engine/core/FrameLists.h"

#include <algorithm>

#include "engine/core/HookErrors.h"
#include "engine/core/RunStatic.h"
#include "engine/core/Signal.h"

namespace engine
{
namespace
{

RunStatic<FrameLists> TheFrameLists;

} // namespace

FrameLists& FrameLists::Instance()
{
    return *TheFrameLists;
}

void FrameLists::Add(Component& component)
{
    if (component._frameOrder == 0)
        component._frameOrder = ++_enabledSoFar;
    if (!component._started)
        _starts.push_back(&component);

    const Type& type = *component._type;
    if (type.HasFixedStep)
        Add(_fixedSteps, component);
    if (type.HasFrame)
        Add(_frames, component);
    if (type.HasLateFrame)
        Add(_lateFrames, component);
}

void FrameLists::Remove(Component& component)
{
    const Type& type = *component._type;
    if (type.HasFixedStep)
        Remove(_fixedSteps, component);
    if (type.HasFrame)
        Remove(_frames, component);
    if (type.HasLateFrame)
        Remove(_lateFrames, component);
}

void FrameLists::RunStarts()
{
    for (size_t i = 0; i < _starts.size(); ++i)
    {
        Component& component = *_starts[i];
        if (!component._live || component._started)
            continue;
        component._started = true;
        try
        {
            component.OnStart();
        }
        catch (...)
        {
            detail::LogHookError(component, component._type->Name() + "::OnStart", std::current_exception());
        }
    }
    _starts.clear();
}

void FrameLists::ForgetDestroyed()
{
    if (!_starts.empty())
        std::erase_if(_starts, [](const Component* component) { return component->IsGone(); });
}

void FrameLists::Add(List& list, Component& component)
{
    list.Added.push_back({component._frameOrder, &component});
}

void FrameLists::Remove(List& list, const Component& component)
{
    const auto entry = std::ranges::lower_bound(list.Current, component._frameOrder, {}, &Entry::Order);
    if (entry != list.Current.end() && entry->Target == &component)
    {
        entry->Target = nullptr;
        list.HasGaps = true;
        return;
    }
    // It was enabled after the last pass. Any order will do here: `Added` is sorted before the next pass.
    const auto added = std::ranges::find(list.Added.rbegin(), list.Added.rend(), &component, &Entry::Target);
    if (added == list.Added.rend())
        return;
    *added = list.Added.back();
    list.Added.pop_back();
}

// Between passes: drops the components that were removed and inserts the added ones in order.
void FrameLists::Update(List& list)
{
    if (std::exchange(list.HasGaps, false))
        std::erase_if(list.Current, [](const Entry& entry) { return !entry.Target; });
    if (list.Added.empty())
        return;

    std::ranges::sort(list.Added, {}, &Entry::Order);
    // Merged from the back, in place.
    auto& all = list.Current;
    size_t old = all.size(), added = list.Added.size(), write = old + added;
    all.resize(write);
    while (added > 0)
    {
        const bool takeOld = old > 0 && all[old - 1].Order > list.Added[added - 1].Order;
        all[--write] = takeOld ? all[--old] : list.Added[--added];
    }
    list.Added.clear();
}

void FrameLists::Run(List& list)
{
    Update(list);
    // The list doesn't grow during the pass: components enabled now join the next one.
    const auto hook = list.Hook;
    for (size_t i = 0, count = list.Current.size(); i < count; ++i)
    {
        Component* component = list.Current[i].Target;
        if (!component)
            continue;
        try
        {
            (component->*hook)();
        }
        catch (...)
        {
            detail::LogHookError(*component, component->_type->Name() + "::" + list.HookName,
                                 std::current_exception());
        }
    }
}

} // namespace engine
