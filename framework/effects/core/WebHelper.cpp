#include "framework/effects/core/WebHelper.h"

#include "engine/services/Device.h"
#include "engine/services/IHttp.h"

namespace velk
{
namespace
{
constexpr const char* ProbePage = "https://example.com/";
constexpr const char* ProbeMarker = "Example Domain"; // within its first characters
constexpr size_t ProbeLength = 80;
constexpr size_t MaxPageSize = 1 << 20; // bytes
constexpr double Timeout = 10;          // seconds
} // namespace

void WebHelper::GetHtmlFromUriAsync(const std::string& resource, size_t length, Action<std::string> done)
{
    Device<IHttp>().Get(resource, MaxPageSize, Timeout, [length, done](const HttpResponse& response) {
        const bool isValid = response.IsOk() && response.Status != 299;
        std::string page = isValid ? response.Body : std::string();
        if (isValid)
            page.resize(length);
        done(std::move(page));
    });
}

void WebHelper::CheckInternetReachabilityAsync(Action<bool> done)
{
    GetHtmlFromUriAsync(ProbePage, ProbeLength, [done](const std::string& page) {
        done(page.find(ProbeMarker) != std::string::npos);
    });
}

} // namespace velk
