#pragma once

#include <chrono>
#include <condition_variable>
#include <mutex>
#include <thread>

#include "engine/services/IWatchdog.h"

namespace engine
{

// A thread that expects `GetReport` to be called every few seconds: section "watchdog", "seconds".
class LocalWatchdog : public IWatchdog
{
public:
    ~LocalWatchdog() override { Stop(); }
    void Create() override;
    void Start() override;
    void Stop() override;
    std::string GetReport() override;
    void ReportSent() override;
    void StallMainThreadForTest() override;

private:
    void Watch();

    std::chrono::duration<double> _timeout{5};
    std::thread _thread;
    std::mutex _lock;
    std::condition_variable _changed;
    uint64_t _heartbeats = 0;
    bool _isStopping = false;
    std::string _report;
};

} // namespace engine
