#include "engine/services/LocalWatchdog.h"

#include "engine/core/Runtime.h"
#include "engine/services/LocalAnswers.h"

namespace engine
{

void LocalWatchdog::Create()
{
    _timeout = std::chrono::duration<double>(LocalSettings::Of("watchdog")["seconds"].Or(5.0));
}

void LocalWatchdog::Start()
{
    if (_thread.joinable())
        return;
    _isStopping = false;
    _thread = std::thread([this] { Watch(); });
}

void LocalWatchdog::Stop()
{
    if (!_thread.joinable())
        return;
    {
        std::lock_guard lock(_lock);
        _isStopping = true;
    }
    _changed.notify_all();
    _thread.join();
}

void LocalWatchdog::Watch()
{
    std::unique_lock lock(_lock);
    while (!_isStopping)
    {
        const uint64_t before = _heartbeats;
        _changed.wait_for(lock, _timeout, [&] { return _isStopping; });
        // The first heartbeat starts the watch: a game that is still loading isn't watched yet.
        if (!_isStopping && before != 0 && before == _heartbeats && _report.empty())
            _report = "The main thread did not answer in time";
    }
}

std::string LocalWatchdog::GetReport()
{
    std::lock_guard lock(_lock);
    ++_heartbeats;
    return _report;
}

void LocalWatchdog::ReportSent()
{
    std::lock_guard lock(_lock);
    _report.clear();
}

void LocalWatchdog::StallMainThreadForTest()
{
    GetReport();
    std::this_thread::sleep_for(_timeout * 2.5);
}

} // namespace engine
