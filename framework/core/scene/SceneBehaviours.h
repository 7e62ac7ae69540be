#pragma once

#include <string>

#include "engine/base/Color.h"
#include "engine/core/Assets.h"
#include "engine/core/Component.h"
#include "engine/core/WiredCall.h"
#include "engine/motion/AnimatorController.h"
#include "framework/core/Engine.h"

namespace engine
{
class Sprite;
}

// Small components and assets that scenes use as they are.
namespace velk
{

// Deactivates its object on some platforms. The game counts as an Android release.
class PlatformObjectDisabler : public Component
{
public:
    static void Describe(TypeBuilder<PlatformObjectDisabler>& type);
    void OnStart() override { OnEnabled(); }
    void OnEnabled();

private:
    bool _disableInIos = false;
    bool _disableInAndroid = false;
    bool _disableInRelease = false;
};

// Sets an animator parameter to a random number whenever the state machine is entered, so that each run shows
// another variant.
class RandomAnimationBehaviour : public AStateBehaviour
{
public:
    static void Describe(TypeBuilder<RandomAnimationBehaviour>& type);
    void OnMachineEnter(Animator& animator) override;
    void OnMachineExit(Animator&) override { _onStateExitEvent(); }

private:
    std::string _parameterName;
    int _animationsCount = 3;
    Action<> _onStateExitEvent;
};

// Keeps its object at another object's position.
class SyncObjectPosition : public Component
{
public:
    static void Describe(TypeBuilder<SyncObjectPosition>& type);
    void OnLateFrame() override;
    void SyncNow();

private:
    Ref<SceneObject> _targetTransform;
};

class NativeShare
{
public:
    // Hands the text to the device's share sheet.
    static void ShareText(const std::string& text, const std::string& subject, bool asJson);
};

// One colour, or one sprite, for everything that shares a style.
class ColorStylePreset : public Asset
{
public:
    static void Describe(TypeBuilder<ColorStylePreset>& type);
    engine::Color Color;
};

class SpriteStylePreset : public Asset
{
public:
    static void Describe(TypeBuilder<SpriteStylePreset>& type);
    Ref<engine::Sprite> Sprite;
};

void AddToSummary(std::string& summary, const WiredCall& call);
// The calls that content wired to an event: " Shop: Open,  no target: Close".
template <class E>
std::string GetSummary(const E& event)
{
    std::string summary;
    event.ForEach([&](const auto& listener) {
        if (const auto* call = listener.template Function<WiredCall>())
            AddToSummary(summary, *call);
    });
    return summary;
}

} // namespace velk
