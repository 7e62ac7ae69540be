#pragma once

#include <string>

#include "engine/core/Delegate.h"
#include "framework/core/Engine.h"

// Whether the world can be reached. Answers come in a later frame; every failure reads as "no".
namespace velk::WebHelper
{

// The first characters of a page, filled up with zeros; empty when there was no good answer.
void GetHtmlFromUriAsync(const std::string& resource, size_t length, Action<std::string> done);
// Asks for a page that everybody knows. A hotel's login page in its place doesn't count.
void CheckInternetReachabilityAsync(Action<bool> done);

} // namespace velk::WebHelper
