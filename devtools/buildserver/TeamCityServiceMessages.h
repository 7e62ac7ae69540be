#pragma once

#include <exception>
#include <string_view>

namespace devtools
{

enum class ServiceMessageLogType
{
    Normal = 0,
    Warning = 1,
    Failure = 2
};

enum class ParameterType
{
    ConfigurationParameter = 0,
    EnvironmentVariable = 1,
    SystemProperty = 2
};

// Reports the progress of a build to the TeamCity server that runs it, with one line on standard output for
// each message.
class TeamCityServiceMessages
{
public:
    static void MessageLog(std::string_view text, ServiceMessageLogType messageType);
    static void MessageException(const std::exception& exception, std::string_view stackTrace = {});

    static void MessageProgressSingle(std::string_view message);
    static void BeginMessageProgress(std::string_view message);
    static void EndMessageProgress(std::string_view message);

    static void BeginMessageBlock(std::string_view name, std::string_view description = {});
    static void EndMessageBlock(std::string_view name);

    static void MessageBuildStop(std::string_view comment, bool reAddToQueue);
    // The identity tells problems apart. It isn't escaped, so it must be a plain word.
    static void MessageBuildProblem(std::string_view description, std::string_view identity = {});
    static void MessageSetParameter(std::string_view name, std::string_view value,
                                    ParameterType parameterType);
};

} // namespace devtools
