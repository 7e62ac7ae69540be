#include <thread>

#include <gmock/gmock.h>
#include <gtest/gtest.h>

#include "engine/base/Log.h"

namespace engine
{

TEST(LogTest, KeepsWarningsAndErrorsUntilTheyAreTaken)
{
    log::TakeLines();

    log::Info("unit {} bought", 3);
    log::Warning("slot {} is odd", 7);
    log::Error("store is gone");

    const auto lines = log::TakeLines();
    ASSERT_EQ(lines.size(), 2u);
    EXPECT_EQ(lines[0].Text, "slot 7 is odd");
    EXPECT_EQ(lines[1].Level, LogLevel::Error);
    EXPECT_TRUE(log::TakeLines().empty());
}

TEST(LogTest, ThreadsWriteWithoutLosingLines)
{
    log::TakeLines();
    log::SetPrinting(false);

    std::vector<std::thread> writers;
    for (int i = 0; i < 4; ++i)
        writers.emplace_back([] {
            for (int line = 0; line < 500; ++line)
                log::Warning("{}", line);
        });
    for (auto& writer : writers)
        writer.join();
    log::SetPrinting(true);

    EXPECT_EQ(log::TakeLines().size(), 2000u);
}

} // namespace engine
