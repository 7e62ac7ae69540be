#pragma once

#include "framework/data/conditions/Condition.h"
#include "framework/data/remote/RemoteConfigValueUpdater.h"
#include "framework/data/values/SerializableTime.h"

// Conditions on remote values. They use their default value until the fetch has ended, and if the remote
// value is missing or can't be read.
namespace velk
{

class RemoteConfigBoolCondition : public ABoolCondition, public RemoteConfigSource
{
public:
    static void Describe(TypeBuilder<RemoteConfigBoolCondition>& type);

protected:
    bool GetValue() const override;

private:
    bool _defaultValue = false;
};

// The remote value is a whole condition.
class RemoteConfigCondition : public ABoolCondition, public RemoteConfigSource
{
public:
    static void Describe(TypeBuilder<RemoteConfigCondition>& type);

protected:
    bool GetValue() const override;

private:
    bool _defaultValue = false;
};

class RemoteConfigIntCondition : public AIntCondition, public RemoteConfigSource
{
public:
    static void Describe(TypeBuilder<RemoteConfigIntCondition>& type);

protected:
    bool TryGetValue(int& value) const override;

private:
    int _defaultValue = 0;
};

class RemoteConfigStringCondition : public AStringCondition, public RemoteConfigSource
{
public:
    static void Describe(TypeBuilder<RemoteConfigStringCondition>& type);

protected:
    std::string GetValue() const override;

private:
    std::string _defaultValue;
};

// Dates are compared as written, whatever their time zones.
class ARemoteConfigDateTimeCondition : public AComparingCondition<UDateTime>, public RemoteConfigSource
{
public:
    static void Describe(TypeBuilder<ARemoteConfigDateTimeCondition>& type);

protected:
    bool TryGetValue(UDateTime& value) const override;

private:
    UDateTime _defaultRemoteValue;
};

class ConstRemoteConfigDateTimeCondition : public ARemoteConfigDateTimeCondition
{
public:
    static void Describe(TypeBuilder<ConstRemoteConfigDateTimeCondition>& type);

protected:
    UDateTime ActivationValue() const override;

private:
    bool _useCurrentTime = false; // of the device, local
    UDateTime _activationValue;
};

} // namespace velk
