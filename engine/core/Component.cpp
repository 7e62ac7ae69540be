#include "engine/core/Component.h"

#include "engine/core/Hooks.h"
#include "engine/core/RoutineHost.h"

namespace engine
{

void Component::Describe(TypeBuilder<Component>& type)
{
    type.Base<Object>().Property("enabled", &Component::IsEnabled, &Component::SetEnabled);
}

void Component::SetEnabled(bool enabled)
{
    if (enabled == _enabled || IsGone())
        return;
    _enabled = enabled;
    Hooks::EnabledChanged(*this);
}

bool Component::IsActiveAndEnabled() const
{
    return _enabled && _owner && _owner->IsActive();
}

RoutineHandle Component::Start(Routine routine)
{
    return RoutineHost::Start(*this, std::move(routine));
}

void Component::StopAllRoutines()
{
    RoutineHost::StopAll(*this);
}

const std::string& Component::ObjectName() const
{
    static const std::string destroyed = "(destroyed)";
    return _owner ? _owner->Name() : destroyed;
}

} // namespace engine
