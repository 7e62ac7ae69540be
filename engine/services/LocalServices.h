#pragma once

#include <fstream>
#include <map>
#include <string>
#include <vector>

#include "engine/base/Json.h"
#include "engine/services/IAnalyticsSink.h"
#include "engine/services/IAppHost.h"
#include "engine/services/IAttribution.h"
#include "engine/services/IDeviceId.h"
#include "engine/services/IGamingCore.h"
#include "engine/services/ILinks.h"
#include "engine/services/INetwork.h"
#include "engine/services/IPackageQuery.h"
#include "engine/services/IPush.h"
#include "engine/services/IScreenInfo.h"
#include "engine/services/IShare.h"
#include "engine/services/IVibrator.h"

// The small stand-ins. Each remembers what it was asked for, so that tests and the driver can check it:
//
//     auto& vibrator = dynamic_cast<LocalVibrator&>(Device<IVibrator>());
namespace engine
{

class LocalAppHost : public IAppHost
{
public:
    void Quit() override;
    void MoveToBack() override;
    void SetTargetFps(int framesPerSecond) override { TargetFps = framesPerSecond; }
    int GetTargetFps() const override { return TargetFps; }
    void SetVsync(bool on) override { Vsync = on; }
    void SetRunInBackground(bool on) override;
    void SetSleepTimeout(int seconds) override { SleepTimeout = seconds; }

    int TargetFps = 60;
    bool Vsync = true;
    int SleepTimeout = 0;
};

// Section "screen": { "size": [1080, 2400], "dpi": 480, "cutout": [left, bottom, right, top] }
class LocalScreenInfo : public IScreenInfo
{
public:
    glm::vec2 Size() const override;
    float Dpi() const override;
    Rect SafeArea() const override;
};

class LocalVibrator : public IVibrator
{
public:
    void Vibrate(int milliseconds) override;

    int Count = 0;
    int LastMilliseconds = 0;
};

// The player leaves for the section's "seconds", then comes back.
class LocalLinks : public ILinks
{
public:
    std::vector<std::string> Opened;

protected:
    void OpenAllowed(const std::string& address) override;
};

// Section "packages": { "com.example.game": true }. What the player has installed since is remembered.
class LocalPackageQuery : public IPackageQuery
{
public:
    static void Install(const std::string& packageId);
    Installed Query(const std::string& packageId) override;
};

class LocalShare : public IShare
{
public:
    struct Message
    {
        std::string Text, Subject, MimeType;
    };
    void Share(const std::string& text, const std::string& subject, const std::string& mimeType) override;

    std::vector<Message> Shared;
};

// Section "network": { "reachable": false }
class LocalNetwork : public INetwork
{
public:
    bool IsReachable() override;
};

class LocalDeviceId : public IDeviceId
{
public:
    std::string Id() override;
};

// Writes one line of JSON for each call to `analytics.jsonl` in the data folder. Every run starts a new file.
class LocalAnalyticsSink : public IAnalyticsSink
{
public:
    void Event(const std::string& name, const AnalyticsParameters& parameters) override;
    void Property(const std::string& key, const std::string& text) override;
    void Screen(const std::string& name, const std::string& screenClass) override;

private:
    void Write(const Json& line);

    std::ofstream _file;
};

class LocalAttribution : public IAttribution
{
public:
    void Event(const std::string& name, const std::map<std::string, std::string>& values) override;
    void DisableAdIds() override { UsesAdIds = false; }

    std::vector<std::string> Events;
    bool UsesAdIds = true;
};

class LocalPush : public IPush
{
};

class LocalGamingCore : public IGamingCore
{
public:
    void Start(const std::map<std::string, bool>& options, Action<bool> done) override;

    std::map<std::string, bool> Options;
};

} // namespace engine
