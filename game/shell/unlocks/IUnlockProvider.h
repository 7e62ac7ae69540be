#pragma once

#include <string>

#include "engine/core/SceneObject.h"
#include "game/Framework.h"

namespace game
{

class IUnlockProvider
{
public:
    virtual ~IUnlockProvider() = default;
    virtual bool IsReadyToUnlock() const = 0;
};

// Represents a feature in a list to be sorted.
class IFeatureProvider
{
public:
    virtual ~IFeatureProvider() = default;
    virtual const std::string& GetFeatureId() const = 0;
    virtual SceneObject& GetObjectTransform() = 0;
};

// On the same object as an unlock widget: is told when its feature is unlocked during play.
class INotifyOnFeatureUnlock
{
public:
    virtual ~INotifyOnFeatureUnlock() = default;
    virtual void OnFeatureUnlocked() = 0;
};

} // namespace game
