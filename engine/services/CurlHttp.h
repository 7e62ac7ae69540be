#pragma once

#include <atomic>
#include <condition_variable>
#include <deque>
#include <memory>
#include <mutex>
#include <thread>
#include <unordered_map>

#include "engine/services/IHttp.h"

namespace engine
{

// The real network. One thread fetches one page after the other; it handles nothing but texts.
class CurlHttp : public IHttp
{
public:
    ~CurlHttp() override;
    Handle Get(const std::string& address, size_t maxBytes, double timeoutSeconds,
               Action<HttpResponse> done) override;
    void Cancel(Handle handle) override;

private:
    struct Request
    {
        Handle Id;
        std::string Address;
        size_t MaxBytes;
        double TimeoutSeconds;
    };
    // Main thread only. Shared with responses on their way, which may arrive after this object is destroyed.
    using Waiting = std::unordered_map<Handle, Action<HttpResponse>>;

    void Work();
    HttpResponse Fetch(const Request& request);

    std::shared_ptr<Waiting> _waiting = std::make_shared<Waiting>();
    Handle _last = 0;
    std::thread _thread;
    std::mutex _lock;
    std::condition_variable _changed;
    std::deque<Request> _requests;
    std::atomic<Handle> _current{0};
    std::atomic<bool> _isStopping{false};
};

} // namespace engine
