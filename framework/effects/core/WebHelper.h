#pragma once

#include <string>

#include "engine/core/Delegate.h"
#include "framework/core/Engine.h"

// Tells whether the internet can be reached. Answers come in a later frame; every failure counts as "no".
namespace velk::WebHelper
{

// The first characters of a page, padded with zeros; empty if there was no good answer.
void GetHtmlFromUriAsync(const std::string& resource, size_t length, Action<std::string> done);
// Requests a well-known page. A hotel's login page in its place doesn't count.
void CheckInternetReachabilityAsync(Action<bool> done);

} // namespace velk::WebHelper
