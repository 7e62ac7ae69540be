#include <thread>

#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/core/AGame.h"
#include "framework/core/AServiceManager.h"
#include "framework/core/Singleton.h"

using namespace velk;
using testing::ElementsAre;
using testing::IsEmpty;

namespace
{

class IAds
{
public:
    virtual ~IAds() = default;
};

std::vector<std::string> GameCalls;

struct Handler : Tracked, IAds, IUpdateHandler, IApplicationPauseHandler, IApplicationQuitHandler
{
    explicit Handler(std::string name = "") : Name(std::move(name)) {}
    void Update() override
    {
        GameCalls.push_back(Name);
        DuringUpdate();
    }
    void OnApplicationPause(bool paused) override
    {
        GameCalls.push_back(Name + (paused ? " pauses" : " resumes"));
    }
    void OnApplicationQuit() override { GameCalls.push_back(Name + " quits"); }
    std::string Name;
    Action<> DuringUpdate;
};

struct HandlerA : Handler
{
    using Handler::Handler;
};
struct HandlerB : Handler
{
    using Handler::Handler;
};

struct GameTest : TestWorld
{
    GameTest() { GameCalls.clear(); }
    std::vector<std::string> CallsOfFrame()
    {
        GameCalls.clear();
        Frame();
        return GameCalls;
    }
};

} // namespace

TEST_F(GameTest, IsCreatedOnDemandAndSurvivesSceneChanges)
{
    EXPECT_FALSE(AGame::HasInstance());
    Ref<AGame> game = AGame::Instance();
    EXPECT_EQ(game->ObjectName(), "[Game]");
    Scenes::Unload(Scenes::Active());
    Run(std::chrono::seconds(1));
    EXPECT_EQ(AGame::Instance(), game);

    DestroyImmediate(&game->Owner());
    EXPECT_FALSE(AGame::Instance()); // the app is quitting
    AGame::RegisterService(Make<Handler>().Get());
    EXPECT_FALSE(AGame::Service<Handler>());
}

TEST_F(GameTest, AServiceIsFoundAndCalledWhileItIsRegistered)
{
    auto a = Make<HandlerA>("A"), other = Make<HandlerA>("other");
    AGame::RegisterService<IAds>(a.Get());
    AGame::RegisterService(a.Get());
    EXPECT_EQ(AGame::Service<HandlerA>(), a);
    EXPECT_TRUE(AGame::IsServiceRegisteredWith<IAds>(a));
    EXPECT_THAT(CallsOfFrame(), ElementsAre("A", "A")); // once for each registration

    EXPECT_FALSE(AGame::UnregisterService(other.Get()));
    EXPECT_TRUE(AGame::UnregisterService(a.Get()));
    EXPECT_THAT(CallsOfFrame(), ElementsAre("A"));
    EXPECT_TRUE(AGame::UnregisterService<IAds>());
    EXPECT_THAT(CallsOfFrame(), IsEmpty());
    EXPECT_THROW(AGame::Service<IAds>()->~IAds(), NullReference);
    EXPECT_THROW(AGame::RegisterService<IAds>(nullptr), Error);
}

TEST_F(GameTest, HandlersMayBeAddedAndRemovedDuringUpdates)
{
    auto a = Make<HandlerA>("A");
    auto b = Make<HandlerB>("B");
    auto late = Make<Handler>("late");
    AGame::RegisterService(a.Get());
    AGame::RegisterService(b.Get());
    a->DuringUpdate = [&] {
        AGame::UnregisterService(a.Get());
        AGame::RegisterService<Handler>(late.Get());
        throw Error("broken handler");
    };
    EXPECT_THAT(CallsOfFrame(), ElementsAre("A", "B", "late"));
    EXPECT_EQ(TakeErrors().size(), 1u);
}

TEST_F(GameTest, PromisesOfAServiceAreSharedAndResolvedOnce)
{
    int resolved = 0;
    auto promise = AGame::WhenService<IAds>();
    EXPECT_EQ(AGame::WhenService<IAds>(), promise);
    promise->Then([&](IAds*) { ++resolved; });
    auto ads = Make<Handler>();
    AGame::RegisterService<IAds>(ads.Get());
    EXPECT_EQ(resolved, 1);
    AGame::WhenService<IAds>()->Then([&](IAds*) { ++resolved; });
    EXPECT_EQ(resolved, 2);
}

TEST_F(GameTest, AFailingPromiseListenerDoesNotStopTheOthers)
{
    bool isResolved = false;
    AGame::WhenService<IAds>()->Then([](IAds*) { throw Error("one bad listener"); });
    AGame::WhenService<IAds>()->Then([&](IAds*) { isResolved = true; });
    auto ads = Make<Handler>();
    AGame::RegisterService<IAds>(ads.Get());
    EXPECT_TRUE(isResolved);
    EXPECT_EQ(TakeErrors().size(), 1u);
}

TEST_F(GameTest, CallbacksFromOtherThreadsRunOnceInOrderDespiteErrors)
{
    AGame::Instance();
    std::vector<int> order;
    std::thread([&] {
        for (int i = 0; i < 4; ++i)
            AGame::CallOnMainThread([&order, i] {
                order.push_back(i);
                if (i == 1)
                    throw Error("broken callback");
                if (i == 2)
                    AGame::CallOnMainThread([&order] { order.push_back(99); });
            });
    }).join();
    Frame();
    EXPECT_THAT(order, ElementsAre(0, 1, 2, 3));
    Frame();
    EXPECT_THAT(order, ElementsAre(0, 1, 2, 3, 99));
    EXPECT_EQ(TakeErrors().size(), 1u);
}

TEST_F(GameTest, PauseAndQuitReachAllHandlers)
{
    auto a = Make<HandlerA>("A");
    AGame::RegisterService(a.Get());
    Frame();
    GameCalls.clear();
    Runtime::SetPaused(true);
    Runtime::SetPaused(false);
    EXPECT_THAT(GameCalls, ElementsAre("A pauses", "A resumes"));
    GameCalls.clear();
    Runtime::Quit();
    EXPECT_THAT(GameCalls, testing::Contains("A quits"));
}

// ---- End of frame -------------------------------------------------------------------------------

TEST_F(GameTest, EndOfFrameCallbacksRunOncePerLinkedObject)
{
    auto linked = Make<Handler>();
    int calls = 0;
    Action<> count = [&] { ++calls; };
    AGame::AddEOFCallback(count);
    AGame::AddEOFCallback(count);
    AGame::AddEOFCallback(count, linked);
    AGame::AddEOFCallback([&] { AGame::AddEOFCallback([&] { calls += 10; }); });
    EXPECT_EQ(calls, 0);
    Frame();
    EXPECT_EQ(calls, 12);

    AGame::AddEOFCallback(count);
    EXPECT_TRUE(AGame::RemoveEOFCallback(count));
    EXPECT_FALSE(AGame::ContainsEOFCallback(count));
    Frame();
    EXPECT_EQ(calls, 12);
}

TEST_F(GameTest, CallbacksQueuedAgainAfterRunningWaitForTheNextFrame)
{
    int value = 0;
    std::vector<int> shown;
    Action<> refresh = [&] { shown.push_back(value); };
    AGame::AddEOFCallback(refresh);
    AGame::AddEOFCallback([&] {
        value = 1;
        AGame::AddEOFCallback(refresh);
    });
    Frame();
    EXPECT_THAT(shown, ElementsAre(0));
    Frame();
    Frame();
    EXPECT_THAT(shown, ElementsAre(0, 1));
}

TEST_F(GameTest, ASignalQueuedForTheEndOfTheFrameIsDispatchedOnce)
{
    Signal<> changed;
    int dispatches = 0;
    changed.Add([&] { ++dispatches; });
    AGame::AddEOFSignal(changed, nullptr);
    AGame::AddEOFSignal(changed, nullptr);
    EXPECT_TRUE(AGame::ContainsEOFSignal(changed));
    Frame();
    Frame();
    EXPECT_EQ(dispatches, 1);
}

TEST_F(GameTest, EndOfFrameHandlersRetryAfterErrorsAndCanEnableOthers)
{
    struct Store : AEndOfFrameHandler
    {
        void OnEndOfFrame() override
        {
            ++Saves;
            if (Saves == 1)
                throw Error("disk full");
            SetEndOfFrameCallbackEnabled(false);
            if (Next)
                Next->Mark();
        }
        void Mark() { SetEndOfFrameCallbackEnabled(true); }
        int Saves = 0;
        Ref<Store> Next;
    };
    auto first = Make<Store>(), second = Make<Store>();
    AGame::RegisterService(first.Get());
    Ref<AGame> game = AGame::Instance();
    game->RegisterEndOfFrameHandler(*second);
    Frame(); // both fail
    EXPECT_EQ(TakeErrors().size(), 2u);
    Frame();
    EXPECT_EQ(first->Saves + second->Saves, 4);
    Frame();
    EXPECT_EQ(first->Saves + second->Saves, 4);

    first->Next = second;
    first->Mark();
    Frame();
    EXPECT_EQ(first->Saves, 3);
    EXPECT_EQ(second->Saves, 3); // marked during the pass, written in it
}

// ---- Service components -------------------------------------------------------------------------

namespace
{

struct AdsManager : AServiceManager<IAds>, IAds
{
};
struct HintManager : Singleton<HintManager>
{
};

} // namespace

TEST_F(GameTest, AServiceManagerMovesUnderTheGameObjectAndStaysRegistered)
{
    auto& manager = SceneObject::New("Ads").Add<AdsManager>();
    EXPECT_EQ(manager.Owner().Parent(), &AGame::Instance()->Owner());
    Scenes::Unload(Scenes::Active());
    Run(std::chrono::seconds(1));
    EXPECT_EQ(AGame::Service<IAds>(), static_cast<IAds*>(&manager));

    auto& newer = SceneObject::New("Ads").Add<AdsManager>();
    DestroyImmediate(&manager);
    EXPECT_EQ(AGame::Service<IAds>(), static_cast<IAds*>(&newer)); // the older one leaves it alone
    DestroyImmediate(&newer);
    EXPECT_FALSE(AGame::Service<IAds>());
}

TEST_F(GameTest, ASingletonIsFoundOrCreatedAndTheNewestWins)
{
    EXPECT_FALSE(HintManager::Instance());
    Ref<HintManager> first = HintManager::GetInstance();
    EXPECT_EQ(first->ObjectName(), "(singleton) HintManager");

    first->DestroyTemporarily();
    Frame();
    EXPECT_TRUE(HintManager::GetInstance());

    auto& newest = SceneObject::New("Hints").Add<HintManager>();
    EXPECT_EQ(newest.ObjectName(), "(singleton) Hints");
    Frame();
    EXPECT_EQ(HintManager::Instance(), &newest);
    EXPECT_FALSE(HintManager::GetInstance()); // destroying the older one counts as quitting
}

TEST_F(GameTest, ARoutineCanWaitForAService)
{
    struct Waiting : Component
    {
        Routine Wait()
        {
            co_await WaitForService<IAds>();
            GameCalls.push_back("found");
        }
    };
    auto& waiting = SceneObject::New("Waiting").Add<Waiting>();
    waiting.Start(waiting.Wait());
    EXPECT_THAT(CallsOfFrame(), IsEmpty());
    SceneObject::New("Ads").Add<AdsManager>();
    EXPECT_THAT(CallsOfFrame(), ElementsAre("found"));
}
