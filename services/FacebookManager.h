#pragma once

#include "framework/core/AServiceManager.h"

namespace velk
{

enum class FacebookState
{
    Uninitialized,
    Initializing,
    Initialized,
    LoggingIn,
    LoggedIn
};

// The log-in service, switched off: the player is never logged in, and no request is granted.
class FacebookManager : public AServiceManager<FacebookManager>
{
public:
    static void Describe(TypeBuilder<FacebookManager>& type)
    {
        type.Base<AServiceManager<FacebookManager>>()
            .Field("requiredPermissions", &FacebookManager::RequiredPermissions)
            .Field("autoLogin", &FacebookManager::AutoLogin);
    }

    std::vector<std::string> RequiredPermissions;
    bool AutoLogin = false;

    static inline Signal<> OnStateChangeSignal;
    Signal<> OnFacebookLoginFailedSignal;
    Signal<> OnFacebookLoginSuccededSignal;

    bool IsLoggedIn() const { return false; }
    FacebookState State() const { return FacebookState::Uninitialized; }
    std::vector<std::string> CurrentPermissions() const { return {}; }
    std::string AccessTokenString() const { return {}; }
    bool HasPermission(const std::string&) const { return false; }
    bool HasPermissions(const std::vector<std::string>& permissions) const { return permissions.empty(); }
    bool RequestPermissions(const std::vector<std::string>&) { return false; }
    void LogIn() {}
    bool LogOut() { return false; }
};

} // namespace velk
