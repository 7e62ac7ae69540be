#include "services/store/LocalStore.h"

#include "engine/base/Log.h"
#include "engine/core/Runtime.h"
#include "engine/core/Scene.h"
#include "engine/services/LocalAnswers.h"
#include "engine/ui/Pointer.h"
#include "engine/ui/Presentation.h"
#include "services/store/LocalStorePage.h"

namespace velk
{
namespace
{

constexpr double ViewerDelay = 1; // seconds that a viewer spends on a page

} // namespace

LocalStore::LocalStore()
{
    Runtime::OnStep(FrameStep::Inbox, [this] { RunPage(); });
}

void LocalStore::OpenAllowed(const std::string& address)
{
    if (!address.starts_with("market://"))
        return LocalLinks::OpenAllowed(address);
    Opened.push_back(address);
    log::Info("[Store] {}", address);
    if (_page)
        return _page->Show(address);

    SceneObject& object = Instantiate(*FindTemplate("StorePage"));
    object.SetName("StorePage");
    object.KeepAcrossSceneLoads();
    object.SetActive(true);
    _page = object.Get<LocalStorePage>();
    _page->OnInstalled.Add([this] { Install(); });
    _page->OnBack.Add([this] { Close(); });
    _page->Show(address);
    _hasPauseBegun = false;
    Runtime::SetPaused(true);

    const std::string viewer = LocalSettings::Of("store")["viewer"].Or(std::string());
    if (viewer.empty())
        return;
    CallLater(ViewerDelay, [this, viewer] {
        if (viewer == "install" && _page)
            Install();
        Close();
    });
}

// The game's own frames are paused meanwhile. The game may resume even though the page wasn't left, because
// the player switched apps.
void LocalStore::RunPage()
{
    if (!_page)
        return;
    if (Runtime::IsPaused())
    {
        _hasPauseBegun = true;
        Presentation::RunWhilePaused();
        if (_page && Input::ConsumeKey(Input::BackKey))
            Close();
    }
    else if (_hasPauseBegun)
        Close();
}

void LocalStore::Install()
{
    LocalPackageQuery::Install(_page->PackageId());
}

void LocalStore::Close()
{
    if (const Ref<LocalStorePage> page = std::exchange(_page, nullptr))
        Destroy(&page->Owner());
    Runtime::SetPaused(false);
}

} // namespace velk
