#include "engine/services/CurlHttp.h"

#include <curl/curl.h>

#include "engine/core/Runtime.h"

namespace engine
{
namespace
{

constexpr long MaxRedirects = 5;
constexpr const char* AllowedProtocols = "http,https";

struct Body
{
    std::string Text;
    size_t MaxBytes;
    bool IsTooLong = false;
};

size_t Receive(char* data, size_t size, size_t count, void* target)
{
    auto& body = *static_cast<Body*>(target);
    body.IsTooLong = body.Text.size() + size * count > body.MaxBytes;
    if (body.IsTooLong)
        return 0; // ends the transfer
    body.Text.append(data, size * count);
    return size * count;
}

} // namespace

CurlHttp::~CurlHttp()
{
    _waiting->clear();
    if (!_thread.joinable())
        return;
    _isStopping = true;
    {
        std::lock_guard lock(_lock);
        _requests.clear();
    }
    _changed.notify_all();
    _thread.join();
}

IHttp::Handle CurlHttp::Get(const std::string& address, size_t maxBytes, double timeoutSeconds,
                            Action<HttpResponse> done)
{
    if (!_thread.joinable())
        _thread = std::thread([this] { Work(); });
    const Handle handle = ++_last;
    _waiting->emplace(handle, std::move(done));
    {
        std::lock_guard lock(_lock);
        _requests.push_back({handle, address, maxBytes, timeoutSeconds});
    }
    _changed.notify_all();
    return handle;
}

void CurlHttp::Cancel(Handle handle)
{
    if (_waiting->erase(handle) == 0)
        return;
    std::lock_guard lock(_lock);
    std::erase_if(_requests, [&](const Request& request) { return request.Id == handle; });
    Handle current = handle;
    _current.compare_exchange_strong(current, 0); // ends the transfer under way
}

void CurlHttp::Work()
{
    std::unique_lock lock(_lock);
    while (true)
    {
        _changed.wait(lock, [&] { return _isStopping || !_requests.empty(); });
        if (_isStopping)
            return;
        const Request request = std::move(_requests.front());
        _requests.pop_front();
        _current = request.Id;
        lock.unlock();
        HttpResponse response = Fetch(request);
        Runtime::Post([waiting = _waiting, id = request.Id, response = std::move(response)] {
            if (auto done = waiting->extract(id))
                done.mapped()(response);
        });
        lock.lock();
    }
}

HttpResponse CurlHttp::Fetch(const Request& request)
{
    std::unique_ptr<CURL, decltype(&curl_easy_cleanup)> curl(curl_easy_init(), curl_easy_cleanup);
    if (!curl)
        return {0, "", "no web client"};

    Body body{"", request.MaxBytes};
    auto set = [&](CURLoption option, auto value) { curl_easy_setopt(curl.get(), option, value); };
    set(CURLOPT_URL, request.Address.c_str());
    set(CURLOPT_PROTOCOLS_STR, AllowedProtocols);
    set(CURLOPT_REDIR_PROTOCOLS_STR, AllowedProtocols);
    set(CURLOPT_FOLLOWLOCATION, 1L);
    set(CURLOPT_MAXREDIRS, MaxRedirects);
    set(CURLOPT_TIMEOUT_MS, long(request.TimeoutSeconds * 1000));
    set(CURLOPT_NOSIGNAL, 1L);
#if LIBCURL_VERSION_NUM >= 0x075700
    set(CURLOPT_QUICK_EXIT, 1L); // a name server that never answers must not delay quitting
#endif
    set(CURLOPT_WRITEFUNCTION, &Receive);
    set(CURLOPT_WRITEDATA, &body);

    struct Watch
    {
        CurlHttp* Client;
        Handle Id;
    } watch{this, request.Id};
    auto progress = [](void* target, curl_off_t, curl_off_t, curl_off_t, curl_off_t) -> int {
        auto& watched = *static_cast<Watch*>(target);
        return watched.Client->_isStopping ||
               watched.Client->_current != watched.Id; // true ends the transfer
    };
    set(CURLOPT_NOPROGRESS, 0L);
    set(CURLOPT_XFERINFODATA, &watch);
    set(CURLOPT_XFERINFOFUNCTION, static_cast<curl_xferinfo_callback>(progress));

    const CURLcode result = curl_easy_perform(curl.get());
    HttpResponse response;
    long status = 0;
    curl_easy_getinfo(curl.get(), CURLINFO_RESPONSE_CODE, &status);
    response.Status = int(status);
    if (body.IsTooLong)
        response.Error = "the response is too long";
    else if (result != CURLE_OK)
        response.Error = curl_easy_strerror(result);
    else
        response.Body = std::move(body.Text);
    return response;
}

} // namespace engine
