#pragma once

#include <unordered_map>

#include "engine/services/IHttp.h"

namespace engine
{

// Answers from files. Section "http": { "answers": { "https://example.com/offers": "offers.json" } }. The
// files are in the content folder's `http/` or among the pictures that are drawn for the web. Any other
// address can't be reached.
class LocalHttp : public IHttp
{
public:
    Handle Get(const std::string& address, size_t maxBytes, double timeoutSeconds,
               Action<HttpResponse> done) override;
    void Cancel(Handle handle) override { _waiting.erase(handle); }

private:
    std::unordered_map<Handle, Action<HttpResponse>> _waiting;
    Handle _last = 0;
};

} // namespace engine
