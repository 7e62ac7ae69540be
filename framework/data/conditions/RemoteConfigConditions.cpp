#include "framework/data/conditions/RemoteConfigConditions.h"

#include "engine/base/Log.h"
#include "engine/core/RunStatic.h"
#include "engine/core/Time.h"

namespace velk
{
namespace
{

// Remote conditions may refer to each other, in the worst case in a circle.
constexpr int MaxConditionDepth = 16;
RunStatic<int> Depth;

struct DepthGuard
{
    DepthGuard() { ++*Depth; }
    ~DepthGuard() { --*Depth; }
};

} // namespace

void RemoteConfigBoolCondition::Describe(TypeBuilder<RemoteConfigBoolCondition>& type)
{
    type.Base<ABoolCondition>().JsonName("RemoteConfigBoolCondition");
    DescribeSource(type);
    type.Field("defaultValue", &RemoteConfigBoolCondition::_defaultValue);
}

bool RemoteConfigBoolCondition::GetValue() const
{
    RemoteConfigValue part;
    TryGetPart(part);
    return part.Or(_defaultValue);
}

void RemoteConfigCondition::Describe(TypeBuilder<RemoteConfigCondition>& type)
{
    type.Base<ABoolCondition>().JsonName("RemoteConfigCondition");
    DescribeSource(type);
    type.Field("defaultValue", &RemoteConfigCondition::_defaultValue);
}

bool RemoteConfigCondition::GetValue() const
{
    RemoteConfigValue part;
    Ref<ICondition> condition;
    if (!TryGetPart(part) || !part.TryGetTypedValue(condition) || !condition)
        return _defaultValue;
    DepthGuard depthGuard;
    try
    {
        if (*Depth <= MaxConditionDepth)
            return condition->Evaluate();
        log::Error("[RemoteConfigCondition] GetValue() - \"{}\" refers to itself; using its default",
                   _remoteId);
    }
    catch (const std::exception& error)
    {
        log::Error("[RemoteConfigCondition] GetValue() - \"{}\": {}; using its default", _remoteId,
                   error.what());
    }
    return _defaultValue;
}

void RemoteConfigIntCondition::Describe(TypeBuilder<RemoteConfigIntCondition>& type)
{
    type.Base<AIntCondition>().JsonName("RemoteConfigIntCondition");
    DescribeSource(type);
    type.Field("defaultValue", &RemoteConfigIntCondition::_defaultValue);
}

bool RemoteConfigIntCondition::TryGetValue(int& value) const
{
    RemoteConfigValue part;
    TryGetPart(part);
    value = part.Or(_defaultValue);
    return !_remoteId.empty();
}

void RemoteConfigStringCondition::Describe(TypeBuilder<RemoteConfigStringCondition>& type)
{
    type.Base<AStringCondition>();
    DescribeSource(type, Field::ContentOnly);
    type.Field("defaultValue", &RemoteConfigStringCondition::_defaultValue, Field::ContentOnly);
}

std::string RemoteConfigStringCondition::GetValue() const
{
    if (_remoteId.empty())
        return {};
    RemoteConfigValue part;
    return TryGetPart(part) ? part.StringValue() : _defaultValue;
}

void ARemoteConfigDateTimeCondition::Describe(TypeBuilder<ARemoteConfigDateTimeCondition>& type)
{
    type.Base<AComparingCondition<UDateTime>>();
    DescribeSource(type);
    type.Field("defaultRemoteValue", &ARemoteConfigDateTimeCondition::_defaultRemoteValue);
}

bool ARemoteConfigDateTimeCondition::TryGetValue(UDateTime& value) const
{
    RemoteConfigValue part;
    TryGetPart(part);
    value = part.Or(_defaultRemoteValue.Value);
    return !_remoteId.empty();
}

void ConstRemoteConfigDateTimeCondition::Describe(TypeBuilder<ConstRemoteConfigDateTimeCondition>& type)
{
    type.Base<ARemoteConfigDateTimeCondition>()
        .JsonName("ConstRemoteConfigDateTimeCondition")
        .Field("useCurrentTime", &ConstRemoteConfigDateTimeCondition::_useCurrentTime)
        .Field("activationValue", &ConstRemoteConfigDateTimeCondition::_activationValue);
}

UDateTime ConstRemoteConfigDateTimeCondition::ActivationValue() const
{
    return _useCurrentTime ? UDateTime(Time::LocalNow()) : _activationValue;
}

} // namespace velk
