#include "framework/core/text/JsonUtils.h"

#include "engine/base/Json.h"

namespace velk::JsonUtils
{

std::string PrettifyJsonString(std::string_view json)
{
    const auto result = ParseJson(json);
    return result.Error ? std::string(json) : result.Root.Write(JsonStyle::Indented);
}

} // namespace velk::JsonUtils
