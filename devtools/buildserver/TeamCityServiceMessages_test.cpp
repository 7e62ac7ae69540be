#include <stdexcept>
#include <string>

#include <gtest/gtest.h>

#include "devtools/buildserver/TeamCityServiceMessages.h"

namespace devtools
{
namespace
{

TEST(TeamCityServiceMessages, EachIsPrintedAsOneEscapedLine)
{
    using Messages = TeamCityServiceMessages;
    const std::pair<void (*)(), const char*> cases[] = {
        {[] { Messages::MessageLog("It's |done| [3/4]\r\nnext", ServiceMessageLogType::Warning); },
         "message text='It|'s ||done|| |[3/4|]|r|nnext' status='WARNING'"},
        {[] { Messages::MessageException(std::runtime_error("lost"), "at Shop"); },
         "message text='lost' errorDetails='at Shop' status='ERROR'"},
        {[] { Messages::BeginMessageProgress("art"); }, "progressStart 'art'"},
        {[] { Messages::BeginMessageBlock("tests"); }, "blockOpened name='tests'"},
        {[] { Messages::BeginMessageBlock("tests", "of one room"); },
         "blockOpened name='tests' description='of one room'"},
        {[] { Messages::MessageBuildStop("full disk", true); },
         "buildStop comment='full disk' readdToQueue='true'"},
        {[] { Messages::MessageBuildProblem("no [art]", "art"); },
         "buildProblem description='no |[art|]' identity='art'"},
        {[] { Messages::MessageSetParameter("size", "12", ParameterType::EnvironmentVariable); },
         "setParameter name='env.size' value='12'"},
    };
    for (const auto& [send, line] : cases)
    {
        testing::internal::CaptureStdout();
        send();
        EXPECT_EQ(testing::internal::GetCapturedStdout(), "##teamcity[" + std::string(line) + "]\n");
    }
}

} // namespace
} // namespace devtools
