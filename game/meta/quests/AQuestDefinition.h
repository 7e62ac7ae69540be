#pragma once

#include "engine/ui/Sprite.h"
#include "game/meta/quests/CurrencyReward.h"
#include "game/model/terms/GameModeTermSelector.h"
#include "game/shell/boot/MergerGame.h"

namespace game
{

// One kind of quest: what counts, when it is offered, what it pays. The same asset serves every quest of
// its kind; there is never more than one at a time.
class AQuestDefinition : public Asset
{
public:
    static void Describe(TypeBuilder<AQuestDefinition>& type);

    GameModeTermSelector TitleTerm, DescTerm; // the second one with PARAM1, the required count
    Ref<Sprite> Icon;
    int RequiredCount = 3;
    quests::CurrencyReward CompletionReward;
    bool AllowMultiplyReward = true; // for a video
    bool TakesVideos = false;        // it is done with videos or diamonds

    Signal<> IncrementSignal; // once for each counted action

    // Actions are counted between these two calls.
    void Initialize();
    void Terminate();

    virtual bool IsViable() const = 0;               // makes sense to offer it now
    virtual bool IsValid() const { return true; }    // may exist at all
    virtual bool HasLapsed() const { return false; } // it can't or shouldn't be finished any more
    virtual bool HasRedirect() const = 0;            // the player can be taken to where it is done
    virtual void Redirect() {}                       // takes the player there
    virtual bool HasWatchAdButton() const { return false; }
    virtual bool SuppressQuestCompletedPopUp() const { return false; }
    virtual void OnActivated() {} // a new quest of this kind has begun

protected:
    virtual void InitializeInternal() = 0;
    virtual void TerminateInternal() = 0;

private:
    bool _isInitialized = false;
};

// Counts every event of type T. Override `OnEventTriggered` to choose among them.
template <class T>
class AEventBasedQuestDefinition : public AQuestDefinition
{
public:
    static void Describe(TypeBuilder<AEventBasedQuestDefinition>& type)
    {
        type.template Base<AQuestDefinition>();
    }

protected:
    void InitializeInternal() override
    {
        MergerGame::EventAggregator()->Register<T>({this, &AEventBasedQuestDefinition::OnEventTriggered});
    }

    void TerminateInternal() override
    {
        if (Ref<velk::EventAggregator> events = MergerGame::EventAggregator())
            events->Unregister<T>({this, &AEventBasedQuestDefinition::OnEventTriggered});
    }
    virtual void OnEventTriggered(T&) { IncrementSignal.Dispatch(); }
};

// Belongs to a part of the game that this version doesn't have: never offered, and cancelled if a save
// contains one.
class APrestigeRelatedQuestDefinition : public AQuestDefinition
{
public:
    static void Describe(TypeBuilder<APrestigeRelatedQuestDefinition>& type)
    {
        type.Base<AQuestDefinition>();
    }
    bool IsViable() const override { return false; }
    bool IsValid() const override { return false; }
    bool HasRedirect() const override { return false; }

protected:
    void InitializeInternal() override {}
    void TerminateInternal() override {}
};

// The same for quests about the town, though they would lead there.
class ATownRelatedQuestDefinition : public AQuestDefinition
{
public:
    bool IsViable() const override { return false; }
    bool IsValid() const override { return false; }
    bool HasWatchAdButton() const override { return false; }
    bool HasRedirect() const override { return true; }
};

} // namespace game
