#include "engine/services/LocalHttp.h"

#include "engine/base/Files.h"
#include "engine/core/Runtime.h"
#include "engine/services/LocalAnswers.h"

namespace engine
{
namespace
{

constexpr const char* DrawnPictures = "out/assets/pictures/web"; // made by the build, like all art

HttpResponse AnswerFromFile(const std::string& address, size_t maxBytes)
{
    const std::string name = LocalSettings::Of("http")["answers"][address].Or(std::string());
    if (name.empty())
        return {0, "", "can't reach " + address};
    auto text = files::Read(files::Inside(Runtime::ContentFolder() + "/http", name));
    if (!text)
        text = files::Read(files::Inside(DrawnPictures, name));
    if (!text)
        return {404, "", ""};
    if (text->size() > maxBytes)
        return {200, "", "the response is too long"};
    return {200, std::move(*text), ""};
}

} // namespace

IHttp::Handle LocalHttp::Get(const std::string& address, size_t maxBytes, double timeoutSeconds,
                             Action<HttpResponse> done)
{
    const Handle handle = ++_last;
    _waiting[handle] = std::move(done);
    const auto answer = [this, handle](const HttpResponse& content) {
        if (auto waiting = _waiting.extract(handle))
            waiting.mapped()(content);
    };
    if (LocalSettings::Of("http")["delay"].Or(0.0) > timeoutSeconds)
        CallLater(timeoutSeconds, [answer] { answer({0, "", "the request timed out"}); });
    else
        AnswerLater("http", [answer, address, maxBytes](bool ok) {
            answer(ok ? AnswerFromFile(address, maxBytes) : HttpResponse{0, "", "the connection was lost"});
        });
    return handle;
}

} // namespace engine
