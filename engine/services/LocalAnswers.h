#pragma once

#include <functional>
#include <string_view>

#include "engine/base/Json.h"

namespace engine
{

// How the local stand-ins behave: `services.json` in the content folder, a section per service.
//
//     { "http": { "delay": 0.2, "failNext": 1 } }       // seconds; how many of the next answers fail
class LocalSettings
{
public:
    static const Json& Of(std::string_view service);
    // For this run only. Used by the driver and tests.
    static void Set(std::string_view service, std::string_view name, Json value);
};

// Calls it in a later frame, even while the app is suspended, at least `seconds` from now.
void CallLater(double seconds, std::function<void()> call);

// Gives the answer of a stand-in. Its section says when, and whether it succeeds.
void AnswerLater(std::string_view service, std::function<void(bool ok)> answer);

} // namespace engine
