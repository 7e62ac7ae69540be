#include "devtools/buildserver/TeamCityServiceMessages.h"

#include <iostream>
#include <string>

namespace devtools
{
namespace
{

std::string Escaped(std::string_view value)
{
    std::string escaped;
    for (const char character : value)
        switch (character)
        {
        case '|':
        case '\'':
        case '[':
        case ']':
            escaped += {'|', character};
            break;
        case '\n': // a message must stay on one line
            escaped += "|n";
            break;
        case '\r':
            escaped += "|r";
            break;
        default:
            escaped += character;
        }
    return escaped;
}

// " name='value'"
std::string Attribute(std::string_view name, std::string_view value)
{
    return " " + std::string(name) + "='" + Escaped(value) + "'";
}

void Write(std::string_view message, const std::string& attributes)
{
    std::cout << "##teamcity[" << message << attributes << "]" << std::endl;
}

void WriteProgress(std::string_view message, std::string_view text)
{
    Write(message, " '" + Escaped(text) + "'");
}

std::string_view StatusOf(ServiceMessageLogType type)
{
    switch (type)
    {
    case ServiceMessageLogType::Warning:
        return "WARNING";
    case ServiceMessageLogType::Failure:
        return "FAILURE";
    default:
        return "NORMAL";
    }
}

std::string_view PrefixOf(ParameterType type)
{
    switch (type)
    {
    case ParameterType::EnvironmentVariable:
        return "env.";
    case ParameterType::SystemProperty:
        return "system.";
    default:
        return "";
    }
}

} // namespace

void TeamCityServiceMessages::MessageLog(std::string_view text, ServiceMessageLogType messageType)
{
    Write("message", Attribute("text", text) + Attribute("status", StatusOf(messageType)));
}

void TeamCityServiceMessages::MessageException(const std::exception& exception, std::string_view stackTrace)
{
    Write("message", Attribute("text", exception.what()) + Attribute("errorDetails", stackTrace) +
                         Attribute("status", "ERROR"));
}

void TeamCityServiceMessages::MessageProgressSingle(std::string_view message)
{
    WriteProgress("progressMessage", message);
}

void TeamCityServiceMessages::BeginMessageProgress(std::string_view message)
{
    WriteProgress("progressStart", message);
}

void TeamCityServiceMessages::EndMessageProgress(std::string_view message)
{
    WriteProgress("progressFinish", message);
}

void TeamCityServiceMessages::BeginMessageBlock(std::string_view name, std::string_view description)
{
    Write("blockOpened",
          Attribute("name", name) + (description.empty() ? "" : Attribute("description", description)));
}

void TeamCityServiceMessages::EndMessageBlock(std::string_view name)
{
    Write("blockClosed", Attribute("name", name));
}

void TeamCityServiceMessages::MessageBuildStop(std::string_view comment, bool reAddToQueue)
{
    Write("buildStop",
          Attribute("comment", comment) + Attribute("readdToQueue", reAddToQueue ? "true" : "false"));
}

void TeamCityServiceMessages::MessageBuildProblem(std::string_view description, std::string_view identity)
{
    Write("buildProblem", Attribute("description", description) +
                              (identity.empty() ? "" : " identity='" + std::string(identity) + "'"));
}

void TeamCityServiceMessages::MessageSetParameter(std::string_view name, std::string_view value,
                                                  ParameterType parameterType)
{
    Write("setParameter", Attribute("name", std::string(PrefixOf(parameterType)) + std::string(name)) +
                              Attribute("value", value));
}

} // namespace devtools
