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

// Stands for a feature among others that are ordered.
class IFeatureProvider
{
public:
    virtual ~IFeatureProvider() = default;
    virtual const std::string& GetFeatureId() const = 0;
    virtual SceneObject& GetObjectTransform() = 0;
};

// Beside an unlock widget: hears that its feature opened during play.
class INotifyOnFeatureUnlock
{
public:
    virtual ~INotifyOnFeatureUnlock() = default;
    virtual void OnFeatureUnlocked() = 0;
};

} // namespace game
