#include <algorithm>
#include <atomic>
#include <chrono>
#include <cstdlib>
#include <set>
#include <thread>

#include <gmock/gmock.h>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/TemporaryFolder.h"
#include "engine/sound/AudioDevice.h"
#include "engine/sound/Mixer.h"
#include "engine/sound/Playlist.h"

// The sanitizer can't see the locks inside OpenAL, which isn't built with it, and reports races.
extern "C" const char* __tsan_default_suppressions()
{
    return "race:libopenal";
}

namespace engine::sound
{
namespace
{

using ::testing::HasSubstr;

std::shared_ptr<const Clip> Tone(float seconds)
{
    auto clip = std::make_shared<Clip>();
    clip->Samples.assign(size_t(seconds * float(clip->Rate)), 1000);
    return clip;
}

TEST(Playlist, PlaysEachPieceOnceARoundAndNoneTwiceInARow)
{
    Playlist playlist(7);
    playlist.Restart(3);
    size_t last = 99;
    for (int round = 0; round < 50; ++round)
    {
        std::set<size_t> heard;
        for (int i = 0; i < 3; ++i)
        {
            const size_t piece = playlist.Next();
            EXPECT_NE(piece, last);
            heard.insert(last = piece);
        }
        EXPECT_EQ(heard.size(), 3u);
    }
}

TEST(Playlist, AnyPieceMayComeFirst)
{
    std::set<size_t> heard;
    for (unsigned seed = 0; seed < 50; ++seed)
    {
        Playlist playlist(seed);
        playlist.Restart(3);
        heard.insert(playlist.Next());
    }
    EXPECT_EQ(heard.size(), 3u);
}

TEST(Clips, AWavIsReadAndBrokenFilesAreReported)
{
    const TemporaryFolder folder;
    const std::string good = folder.Path() + "/Coin.wav";
    const std::string header(
        "RIFF\0\0\0\0WAVEfmt \x10\0\0\0\1\0\2\0\x44\xac\0\0\x10\xb1\2\0\4\0\x10\0data\x08\0\0\0", 44);
    files::Write(good, header + std::string("\1\0\2\0\3\0\xff\xff", 8));
    const auto clip = LoadClip(good);
    ASSERT_TRUE(clip);
    EXPECT_EQ(clip->Name, "Coin");
    EXPECT_EQ(clip->Rate, 44100);
    EXPECT_EQ(clip->Samples, (std::vector<int16_t>{1, 2, 3, -1}));

    log::TakeLines();
    files::Write(good, header.substr(0, 40));
    EXPECT_FALSE(LoadClip(good));
    EXPECT_FALSE(LoadClip(folder.Path() + "/Nowhere.ogg"));
    EXPECT_FALSE(LoadClip(folder.Path())); // can't be read, as on a broken disk
    const auto lines = log::TakeLines();
    ASSERT_EQ(lines.size(), 3u);
    EXPECT_THAT(lines[0].Text, HasSubstr("Coin.wav is neither"));
    EXPECT_THAT(lines[1].Text, HasSubstr("Nowhere.ogg is missing"));
    EXPECT_THAT(lines[2].Text, HasSubstr("Cannot read"));
}

// The library's null device plays without sound, in real time.
TEST(AudioDevice, TakesCallsFromManyThreadsWhileMusicChanges)
{
    setenv("ALSOFT_DRIVERS", "null", 1);
    log::TakeLines();
    const auto device = OpenAudioDevice(1);
    EXPECT_TRUE(log::TakeLines().empty());
    std::atomic<int> songs = 0;
    const auto song = [&songs] {
        ++songs;
        return Tone(0.52f); // over as soon as the next one may fade in
    };
    device->PlayMusic({song, song, nullptr, [] { return nullptr; }});
    std::vector<std::thread> threads;
    for (int i = 0; i < 4; ++i)
        threads.emplace_back([&] {
            for (int sound = 0; sound < 40; ++sound)
            {
                device->PlayOnce(Tone(0.01f), 0.5f, 1.2f);
                device->PlayOnce(nullptr);
                device->MuteMusic(sound % 2 == 0);
                device->MuteEffects(sound % 2 == 1);
                std::this_thread::sleep_for(std::chrono::milliseconds(2));
            }
        });
    for (std::thread& thread : threads)
        thread.join();
    EXPECT_FALSE(device->IsMusicMuted());
    EXPECT_TRUE(device->AreEffectsMuted());
    device->SetSuspended(true);
    device->SetSuspended(false);
    EXPECT_GE(songs, 1);
    device->PlayMusic({});
    device->SetSuspended(true); // it can still be closed
}

std::vector<float> Hear(IRenderingDevice& device, size_t samples)
{
    std::vector<float> stereo(2 * samples), left;
    for (size_t at = 0; at < stereo.size(); at += 1000) // fades go on between two pieces
        device.Render(std::span(stereo).subspan(at, std::min<size_t>(1000, stereo.size() - at)));
    for (size_t i = 0; i < samples; ++i)
        left.push_back(stereo[2 * i]);
    return left;
}

TEST(AudioDevice, AClipJustStartedIsNotStartedAgain)
{
    const auto device = OpenRenderingDevice(1);
    const auto clip = Tone(0.5f);
    EXPECT_EQ(device->PlayOnce(clip), 1.f);
    EXPECT_EQ(device->PlayOnce(clip, 1.f, 0.5f), 0.f) << "whatever its pitch";
    EXPECT_EQ(device->PlayOnce(Tone(0.5f)), 1.f) << "another clip may start";
    Hear(*device, IRenderingDevice::Rate * 25 / 1000);
    EXPECT_EQ(device->PlayOnce(clip), 0.f);
    Hear(*device, IRenderingDevice::Rate * 10 / 1000);
    EXPECT_GT(device->PlayOnce(clip), 0.f);
}

// A song whose samples tell where it is.
std::shared_ptr<const Clip> Ramp(size_t length)
{
    auto clip = std::make_shared<Clip>();
    for (size_t i = 0; i < length; ++i)
        clip->Samples.push_back(int16_t(i));
    return clip;
}

TEST(AudioDevice, ASingleSongLoopsWithoutAGap)
{
    constexpr size_t Length = 30000, FadedIn = 25000;
    const auto device = OpenRenderingDevice(1);
    int reads = 0;
    device->PlayMusic({[&reads] {
        ++reads;
        return Ramp(Length);
    }});
    const std::vector<float> heard = Hear(*device, FadedIn + 3 * Length);
    EXPECT_EQ(reads, 1);
    const float step = heard[FadedIn + 1] - heard[FadedIn];
    EXPECT_GT(step, 0.f);
    for (size_t i = FadedIn; i < heard.size(); ++i)
        ASSERT_NEAR(heard[i], step * float(i % Length), 1e-3f) << "sample " << i;
}

TEST(AudioDevice, NewMusicCanContinueAtTheSamePosition)
{
    constexpr size_t Length = 30000, Change = 40000, Faded = 70000;
    struct Case
    {
        size_t Length;
        bool KeepsPosition;
        size_t Start;
    };
    for (const Case& next : {Case{Length, false, 0}, {Length, true, Change}, {Length - 5000, true, 0}})
    {
        const auto device = OpenRenderingDevice(1);
        device->PlayMusic({std::bind(Ramp, Length)});
        Hear(*device, Change);
        device->PlayMusic({std::bind(Ramp, next.Length)}, next.KeepsPosition);
        const std::vector<float> heard = Hear(*device, Faded);
        const float step = heard[Faded - 1] - heard[Faded - 2];
        EXPECT_NEAR(heard[Faded - 1], step * float((next.Start + Faded - 1) % next.Length), 1e-3f);
    }
}

TEST(AudioDevice, SongsOfEqualLengthAlternateInSync)
{
    constexpr size_t Length = 32000;
    const auto device = OpenRenderingDevice(1);
    int reads = 0;
    const auto song = [&reads] {
        ++reads;
        return Ramp(Length);
    };
    device->PlayMusic({song, song});
    const std::vector<float> heard = Hear(*device, 4 * Length);
    EXPECT_EQ(reads, 5);
    const float step = heard[2 * Length - 1] / float(Length - 1);
    EXPECT_GT(step, 0.f);
    for (size_t i = Length; i < heard.size(); ++i)
        ASSERT_NEAR(heard[i], step * float(i % Length), 1e-3f) << "sample " << i;
}

TEST(Mixer, ASongRepeatsUntilTheNextOneIsLoaded)
{
    constexpr size_t Length = 30000;
    const auto mixer = Mixer::ForRendering();
    mixer->StartSong(*Ramp(Length), false, false);
    mixer->FadeMusic(MusicCrossFade, false);
    std::vector<float> stereo(2 * (Length + 5000));
    mixer->Render(stereo);
    EXPECT_GT(stereo.back(), 0.f);
    EXPECT_NEAR(stereo.back(), stereo[2 * 5000 - 1], 1e-3f);
}

TEST(AudioDevice, MusicRequestedWhileLoadingReplacesTheSongBeingLoaded)
{
    setenv("ALSOFT_DRIVERS", "null", 1);
    const auto device = OpenAudioDevice(1);
    std::atomic<bool> isReadingWanted = false;
    const auto wanted = [&] {
        isReadingWanted = true;
        return Tone(0.1f);
    };
    const auto outdated = [&] {
        device->PlayMusic({wanted});
        return Tone(60.f);
    };
    device->PlayMusic({outdated});
    for (int waits = 0; !isReadingWanted && waits < 1000; ++waits)
        std::this_thread::sleep_for(std::chrono::milliseconds(10));
    EXPECT_TRUE(isReadingWanted);
}

} // namespace
} // namespace engine::sound
