#pragma once

#include <cstdint>
#include <string>

#include "engine/core/Delegate.h"

namespace engine
{

struct HttpResponse
{
    int Status = 0; // 0: no response
    std::string Body;
    std::string Error;

    bool IsOk() const { return Status >= 200 && Status < 300 && Error.empty(); }
};

// Fetches pages. Only http and https.
class IHttp
{
public:
    using Handle = uint64_t;

    virtual ~IHttp() = default;

    // A longer body than `maxBytes` is an error.
    virtual Handle Get(const std::string& address, size_t maxBytes, double timeoutSeconds,
                       Action<HttpResponse> done) = 0;
    // The callback won't be called. Harmless if the request has already ended.
    virtual void Cancel(Handle handle) = 0;
};

} // namespace engine
