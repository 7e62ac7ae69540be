#include "services/store/LocalStorePage.h"

#include "engine/services/Device.h"
#include "engine/services/IHttp.h"
#include "engine/services/IPackageQuery.h"
#include "engine/services/LocalAnswers.h"
#include "engine/ui/Localize.h"
#include "engine/ui/PngPicture.h"
#include "engine/ui/Texture.h"

namespace velk
{
namespace
{

constexpr size_t MaxIconSize = 1 << 20; // bytes
constexpr double Timeout = 10;          // seconds

// "market://details?id=com.example.game&referrer=..."
std::string PackageIn(const std::string& link)
{
    const size_t start = link.find("id=");
    return start == link.npos ? std::string() : link.substr(start + 3, link.find('&', start) - start - 3);
}

} // namespace

void LocalStorePage::Describe(TypeBuilder<LocalStorePage>& type)
{
    type.Base<Component>()
        .Field("icon", &LocalStorePage::_icon)
        .Field("name", &LocalStorePage::_name)
        .Field("line", &LocalStorePage::_tagline)
        .Field("link", &LocalStorePage::_link)
        .Field("action", &LocalStorePage::_action)
        .Field("actionText", &LocalStorePage::_actionText)
        .Field("back", &LocalStorePage::_back);
}

void LocalStorePage::OnCreate()
{
    Component::OnCreate();
    _action->OnClick.Add({this, &LocalStorePage::OnAction});
    _back->OnClick.Add({this, [this] { OnBack.Dispatch(); }});
}

void LocalStorePage::Show(const std::string& link)
{
    _packageId = PackageIn(link);
    const Json& page = LocalSettings::Of("store")["pages"][_packageId];
    _name->SetText(page["name"].Or(_packageId));
    _tagline->SetText(Localization::Translate(page["line"].Or(std::string())));
    _link->SetText(link);
    ShowIcon(page["icon"].Or(std::string()));
    ShowState();
}

void LocalStorePage::ShowIcon(const std::string& address)
{
    if (address.empty())
        return;
    Device<IHttp>().Get(address, MaxIconSize, Timeout,
                        {this, [this](const HttpResponse& response) {
                             if (const auto picture = PngPicture::Read(response.Body))
                                 _icon->SetSprite(
                                     Make<Sprite>(Texture::FromPixels(picture->Size, picture->Pixels)));
                         }});
}

void LocalStorePage::ShowState()
{
    const bool isInstalled = Device<IPackageQuery>().Query(_packageId) == Installed::Yes;
    _actionText->SetText(Localization::Translate(isInstalled ? "store_open" : "store_install"));
}

// A real store would open a game that is already installed; here that goes back to the game.
void LocalStorePage::OnAction()
{
    if (Device<IPackageQuery>().Query(_packageId) == Installed::Yes)
        return OnBack.Dispatch();
    OnInstalled.Dispatch();
    ShowState();
}

} // namespace velk
