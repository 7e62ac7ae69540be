#pragma once

#include "engine/core/Component.h"
#include "framework/core/AGame.h"
#include "framework/core/sequence/Sequence.h"

namespace velk
{

// The service that runs the game's timed steps:
//     AGame::Service<ISequencer>()->Append(Make<LevelUpAction>(), "pop_ups");
class ISequencer : public ISequenceContainer
{
public:
    virtual bool IsPlaying() const = 0; // true also while actions wait; immediate actions don't count
    virtual bool IsPaused() const = 0;
    virtual bool IsCompleted() const = 0;
    virtual float TimeScale() const = 0;
    virtual void SetTimeScale(float scale) = 0;

    // The action runs alongside everything else.
    virtual void AddSingleImmediate(Ref<ASequenceAction> action) = 0;
    virtual void RemoveSingleImmediate(const ASequenceAction& action) = 0;

    virtual void Pause(bool pause) = 0;
    virtual void Dispose() = 0;
};

class Sequencer : public Tracked, public ISequencer, public IUpdateHandler
{
public:
    ~Sequencer() override;

    using ISequenceContainer::Append;
    using ISequenceContainer::Prepend;
    void Append(Ref<ASequenceAction> action, const std::string& track = {}) override;
    void Append(const ActionList& actions, const std::string& track = {}) override;
    void Prepend(Ref<ASequenceAction> action, const std::string& track = {},
                 bool afterPlayingAction = true) override;
    void Prepend(const ActionList& actions, const std::string& track = {},
                 bool afterPlayingAction = true) override;
    Ref<Sequence> GetTrackSequence(const std::string& track) const override;
    Ref<ASequenceAction> FindAction(const ActionTest& test, bool recursive) const override;

    bool IsPlaying() const override { return MainSequence->IsPlaying() || MainSequence->HasActions(); }
    bool IsPaused() const override { return MainSequence->IsPaused(); }
    bool IsCompleted() const override { return MainSequence->IsCompleted(); }
    float TimeScale() const override { return MainSequence->LocalTimeScale(); }
    // Also scales the time of immediate actions, but not the speed of the tweens they play.
    void SetTimeScale(float scale) override { MainSequence->SetLocalTimeScale(scale); }

    void AddSingleImmediate(Ref<ASequenceAction> action) override
    {
        _immediateActions.push_back(std::move(action));
    }
    void RemoveSingleImmediate(const ASequenceAction& action) override;

    void Pause(bool pause) override;
    void Pause();
    void Play();
    void Dispose() override { MainSequence->Dispose(); }
    void Update() override;

    const Ref<Sequence> MainSequence = Make<Sequence>();

private:
    // Goes from last to first; callbacks may add and remove actions.
    template <class Call>
    void ForEachImmediate(Call call);

    ActionList _immediateActions;
    ListWalks _walks;
};

// Registers a sequencer if the game has none, then destroys itself.
class RegisterISequencer : public Component
{
public:
    void OnStart() override;
};

// `co_await WaitForSequenceEnd("pop_ups");` A track that doesn't exist has ended. Without a track it
// waits for the whole sequencer.
Wait WaitForSequenceEnd(const std::string& track = {});

} // namespace velk
