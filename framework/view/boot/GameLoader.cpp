#include "framework/view/boot/GameLoader.h"

#include <cmath>

#include "engine/base/Log.h"
#include "engine/core/Runtime.h"
#include "engine/motion/UiTweens.h"
#include "engine/services/Device.h"
#include "engine/services/IAppHost.h"
#include "framework/core/helpers/MathHelper.h"

namespace velk
{
namespace
{

constexpr float PictureFadeDuration = 0.3f; // seconds

constexpr int NeverSleep = -1;
constexpr double SlowLoadingWarningDelay = 10; // seconds before the log names what is holding up the start

// Logs once what the start is still waiting for.
class SlowLoadingWarning
{
public:
    void Check(const std::string& pendingSources)
    {
        if (_hasWarned || pendingSources.empty() ||
            Time::UnscaledNow() - _startTime < SlowLoadingWarningDelay)
            return;
        _hasWarned = true;
        log::Warning("[GameLoader] still waiting for{}", pendingSources);
    }

private:
    double _startTime = Time::UnscaledNow();
    bool _hasWarned = false;
};

// A destroyed source counts as finished, so that it doesn't hold up the start.
float ProgressOf(const Ref<IHasLoadingRoutine>& source)
{
    return source ? MathHelper::Saturate(source->GetLoadingProgress()) : 1;
}

} // namespace

void GameLoader::Describe(TypeBuilder<GameLoader>& type)
{
    type.Base<Component>()
        .Field("list", &GameLoader::SceneLoadListObject)
        .Field("scenes", &GameLoader::LegacySceneLoadList)
        .Field("initializeWeight", &GameLoader::InitializePercentageWeight)
        .Field("loadPriority", &GameLoader::LoadThreadPriority)
        .Field("runInBackground", &GameLoader::ApplicationRunInBackground)
        .Field("unloadSelf", &GameLoader::UnloadSelf)
        .Field("picture", &GameLoader::LoadingPicture);
}

const std::vector<SceneSetup>& GameLoader::SceneSetups() const
{
    return SceneLoadListObject ? SceneLoadListObject->ScenesToLoad : LegacySceneLoadList;
}

void GameLoader::OnStart()
{
    Device<IAppHost>().SetRunInBackground(true);
    Device<IAppHost>().SetSleepTimeout(NeverSleep);
    Start(StartGame());
}

Routine GameLoader::StartGame()
{
    const std::vector<SceneSetup> setups = SceneSetups();
    _currentPercentage = 0;
    _totalWeight = InitializePercentageWeight;
    for (const SceneSetup& setup : setups)
        if (setup.ShouldLoad())
            _totalWeight += setup.LoadPercentageWeight;

    for (const SceneSetup& setup : setups)
        if (setup.ShouldLoad())
            co_await LoadScene(setup);
    co_await Initialize();
    Device<IAppHost>().SetRunInBackground(ApplicationRunInBackground);
    co_await OpenFirstScreen();
    if (LoadingPicture)
    {
        TweenFade(*LoadingPicture, 0, PictureFadeDuration).Unscaled();
        co_await RealSeconds(PictureFadeDuration);
    }
    if (UnloadSelf)
        Scenes::Unload(*Owner().GetScene());
}

Routine GameLoader::LoadScene(SceneSetup setup)
{
    const float start = _currentPercentage;
    const float share = ShareOf(setup.LoadPercentageWeight);
    const float loadingShare = setup.RunLoadingRoutines ? share / 2 : share;

    co_await NextFrame();
    const Ref<SceneOperation> operation = Scenes::Load(setup.SceneName, LoadThreadPriority);
    for (; !operation->IsDone(); co_await NextFrame())
        Report(start + operation->Progress() * loadingShare);
    const Ref<Scene> scene = operation->GetScene();
    if (scene && setup.RunLoadingRoutines)
        co_await RunLoadingRoutines(scene, start + loadingShare, start + share);
    Report(start + share);
    co_await NextFrame();
    if (!scene)
        co_return; // already logged

    if (setup.SetActiveOnLoad)
        Scenes::SetActive(*scene);
    if (!setup.UnloadAfterActivation)
        co_return;
    const Ref<SceneOperation> unload = Scenes::Unload(*scene);
    if (setup.WaitForUnloadToComplete)
        co_await unload;
}

Routine GameLoader::RunLoadingRoutines(Ref<Scene> scene, float from, float to)
{
    std::vector<Ref<IHasLoadingRoutine>> sources;
    const std::vector<SceneObject*> roots = scene->Roots(); // a copy, since a source may move its object away
    for (SceneObject* root : roots)
        if (auto* source = root->Get<IHasLoadingRoutine>())
        {
            sources.push_back(source);
            Start(source->LoadingRoutine());
        }

    SlowLoadingWarning warning;
    for (float sum = 0; sum < float(sources.size()); co_await NextFrame())
    {
        sum = 0;
        std::string pendingSources;
        for (const Ref<IHasLoadingRoutine>& source : sources)
        {
            const float progress = ProgressOf(source);
            sum += progress;
            if (progress < 1 && !source->IsAskingPlayer())
                pendingSources += " " + dynamic_cast<Component&>(*source).GetType().Name();
        }
        Report(std::lerp(from, to, sum / float(sources.size())));
        warning.Check(pendingSources);
    }
}

Routine GameLoader::InitializeGame()
{
    InitializationProgress = 1;
    co_return;
}

Routine GameLoader::Initialize()
{
    const float start = _currentPercentage;
    InitializationProgress = 0;
    Start(InitializeGame());
    SlowLoadingWarning warning;
    do
    {
        Report(start + InitializationProgress * ShareOf(InitializePercentageWeight));
        warning.Check(" " + GetType().Name() + "::InitializeGame()");
        co_await NextFrame();
    } while (InitializationProgress < 1);
    Report(start + ShareOf(InitializePercentageWeight));
}

void GameLoader::Report(float progress)
{
    if (MathHelper::Approximately(progress, _currentPercentage))
        return;
    _currentPercentage = progress;
    SignalOnProgressChanged.Dispatch(progress);
}

} // namespace velk
