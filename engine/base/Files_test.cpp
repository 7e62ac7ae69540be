#include <algorithm>
#include <csignal>
#include <cstdlib>
#include <filesystem>

#include <gmock/gmock.h>
#include <sys/wait.h>
#include <unistd.h>

#include "engine/base/Crypto.h"
#include "engine/base/Deflate.h"
#include "engine/base/Files.h"
#include "engine/base/Guid.h"
#include "engine/base/Log.h"
#include "engine/base/Preferences.h"
#include "engine/base/TemporaryFolder.h"

namespace engine
{
namespace
{

using testing::ElementsAre;
using testing::HasSubstr;

std::string FromHex(std::string_view digits)
{
    std::string bytes;
    for (size_t i = 0; i < digits.size(); i += 2)
        bytes += static_cast<char>(std::stoi(std::string(digits.substr(i, 2)), nullptr, 16));
    return bytes;
}

TEST(FilesTest, ReadsBackWhatWasWritten)
{
    const TemporaryFolder folder;
    const std::string binary("\0\xff\n", 3);

    files::Write(folder / "new/deep/save.dat", "old and longer");
    files::Write(folder / "new/deep/save.dat", binary);
    files::Copy(folder / "new/deep/save.dat", folder / "new/deep/copy.dat");

    EXPECT_EQ(files::Read(folder / "new/deep/copy.dat"), binary);
    EXPECT_THAT(files::List(folder / "new/deep"), ElementsAre("copy.dat", "save.dat"));
    EXPECT_TRUE(files::Delete(folder / "new/deep/copy.dat"));
    EXPECT_FALSE(files::Delete(folder / "new/deep/copy.dat"));
    EXPECT_EQ(files::Read(folder / "new/deep/copy.dat"), std::nullopt);
    EXPECT_TRUE(files::List(folder / "missing").empty());
    EXPECT_THROW(files::Read(folder / "new"), FileError);
    EXPECT_THROW(files::Write(folder / "new", "a folder has this name"), FileError);
    EXPECT_THROW(files::Copy(folder / "missing", folder / "x"), FileError);
}

TEST(FilesTest, NamesCannotEscapeTheirFolder)
{
    EXPECT_EQ(files::Inside("/saves", "old/a..b.dat"), "/saves/old/a..b.dat");
    for (const std::string name : {"", "..", "../x", "a/../../x", "/etc/passwd"})
        EXPECT_THROW(files::Inside("/saves", name), ArgumentError) << name;
    EXPECT_THROW(files::Inside("/saves", std::string_view("a\0b", 3)), ArgumentError);
}

TEST(FilesTest, DataFolderFollowsTheEnvironmentUnlessSet)
{
    const TemporaryFolder folder;
    const std::string before = std::getenv("XDG_DATA_HOME") ? std::getenv("XDG_DATA_HOME") : "";

    setenv("XDG_DATA_HOME", folder.Path().c_str(), 1);
    files::SetDataFolder(""); // another test may have chosen one
    const auto defaultFolder = files::DataFolder();
    files::SetDataFolder(folder / "chosen");
    const auto chosen = files::DataFolder();
    files::SetDataFolder("");
    before.empty() ? unsetenv("XDG_DATA_HOME") : setenv("XDG_DATA_HOME", before.c_str(), 1);

    EXPECT_EQ(defaultFolder, folder / "merger");
    EXPECT_EQ(chosen, folder / "chosen");
    EXPECT_TRUE(std::filesystem::is_directory(defaultFolder) && std::filesystem::is_directory(chosen));
}

// Each save is one letter repeated, with a length that depends on the letter.
std::string SaveNumber(int number)
{
    return std::string(20'000 + static_cast<size_t>(number % 26) * 1000,
                       static_cast<char>('a' + number % 26));
}

TEST(FilesTest, KillingAWriterNeverLeavesAPartialFile)
{
    constexpr int Kills = 200;
    const TemporaryFolder folder;
    const auto path = folder / "save.dat";
    files::Write(path, SaveNumber(0));
    for (int kill = 0; kill < Kills; ++kill)
    {
        const pid_t writer = fork();
        if (writer == 0)
        {
            for (int number = kill;; ++number)
                files::Write(path, SaveNumber(number));
        }
        usleep(static_cast<useconds_t>(500 + kill * 37 % 2500));
        ::kill(writer, SIGKILL);
        waitpid(writer, nullptr, 0);

        const auto content = files::Read(path);
        ASSERT_TRUE(content && !content->empty());
        ASSERT_EQ(*content, SaveNumber(content->front() - 'a'));
    }
}

TEST(PreferencesTest, KeepsSavedValuesAndLogsADamagedFileOnce)
{
    const TemporaryFolder folder;
    const auto path = folder / "preferences.json";
    Preferences preferences(path);
    preferences.SetInt("TargetFPS", 60);
    preferences.SetText("User", "ä\"b");
    preferences.SetInt("Old", 1);
    preferences.Remove("Old");
    preferences.Save();
    preferences.SetInt("TargetFPS", 30);

    const Preferences again(path);
    EXPECT_EQ(again.Int("TargetFPS"), 60);
    EXPECT_EQ(again.Text("User"), "ä\"b");
    EXPECT_FALSE(again.Has("Old"));
    EXPECT_EQ(again.Int("User", 5), 5);

    log::TakeLines();
    files::Write(path, R"({"TargetFPS":60,"User":"x)");
    const Preferences damaged(path);
    EXPECT_EQ(damaged.Int("TargetFPS"), 60);
    EXPECT_FALSE(damaged.Has("User"));
    const auto lines = log::TakeLines();
    ASSERT_EQ(lines.size(), 1u);
    EXPECT_THAT(lines[0].Text, HasSubstr("is damaged, line 1, column 26"));
}

TEST(PreferencesTest, AFileThatCannotBeOpenedIsLeftAlone)
{
    const TemporaryFolder folder;
    const auto path = folder / "preferences.json";
    std::filesystem::create_symlink(path, path); // can't be opened, yet could be replaced
    log::TakeLines();
    Preferences preferences(path);
    preferences.SetInt("TargetFPS", 30);
    preferences.Save();
    EXPECT_EQ(preferences.Int("TargetFPS"), 30);
    EXPECT_TRUE(std::filesystem::is_symlink(path));
    EXPECT_EQ(log::TakeLines().size(), 1u);
}

TEST(CryptoTest, CiphersMatchPublishedExamples)
{
    // NIST SP 800-38A F.2.1, first block; the second half is the padding.
    const auto key = FromHex("2b7e151628aed2a6abf7158809cf4f3c");
    const auto vector = FromHex("000102030405060708090a0b0c0d0e0f");
    const auto plain = FromHex("6bc1bee22e409f96e93d7e117393172a");
    const auto cipher = crypto::EncryptAes(plain, key, vector);
    EXPECT_EQ(cipher.substr(0, 16), FromHex("7649abac8119b246cee98e9b12e9197d"));
    EXPECT_EQ(crypto::DecryptAes(cipher, key, vector), plain);
    EXPECT_EQ(crypto::DecryptAes(cipher.substr(0, 20), key, vector), std::nullopt);
    EXPECT_EQ(crypto::DecryptAes("", key, vector), std::nullopt);

    // RFC 6070
    EXPECT_EQ(crypto::DeriveKey("password", "salt", 2, 20),
              FromHex("ea6c014dc72d6f8ccd1ed92ace1d41f0d8de8957"));
}

TEST(CryptoTest, Base64IsReadStrictly)
{
    const std::pair<const char*, const char*> examples[] = {
        {"", ""}, {"f", "Zg=="}, {"fo", "Zm8="}, {"foo", "Zm9v"}, {"\xfb\xff\xfe?", "+//+Pw=="}};
    for (const auto& [bytes, text] : examples)
    {
        EXPECT_EQ(crypto::ToBase64(bytes), text);
        EXPECT_EQ(crypto::FromBase64(text), bytes);
    }
    for (const char* wrong :
         {"Zg", "Zg=", "Zh==", "Zm9=", "Zm9v\n", "Z===", "====", "Zg==Zg==", "{\"a\":12}"})
        EXPECT_EQ(crypto::FromBase64(wrong), std::nullopt) << wrong;
}

TEST(DeflateTest, CompressesTextAndRejectsOversizedOutput)
{
    const std::string text(100'000, 'x');
    const auto small = Deflate(text);

    EXPECT_LT(small.size(), 1000u);
    EXPECT_EQ(Inflate(small, text.size()), text);
    EXPECT_EQ(Inflate(small, text.size() - 1), std::nullopt);
    EXPECT_EQ(Inflate(small.substr(0, 50), text.size()), std::nullopt);
    EXPECT_EQ(Inflate("nonsense", 100), std::nullopt);
    EXPECT_EQ(Inflate(Deflate(""), 0), "");
}

TEST(GuidTest, NewIdsAreUnique)
{
    const auto text = Guid::New().ToText();
    EXPECT_THAT(text,
                testing::MatchesRegex("[0-9a-f]{8}-[0-9a-f]{4}-4[0-9a-f]{3}-[89ab][0-9a-f]{3}-[0-9a-f]{12}"));
    EXPECT_NE(Guid::New(), Guid::New());
}

} // namespace
} // namespace engine
