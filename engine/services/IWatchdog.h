#pragma once

#include <string>

namespace engine
{

// Notices when the main thread stops answering.
class IWatchdog
{
public:
    virtual ~IWatchdog() = default;

    virtual void Create() = 0; // call once, before the first `Start`
    virtual void Start() = 0;
    virtual void Stop() = 0;
    // Empty unless a report is waiting. Called once a frame, which also proves that the frame runs.
    virtual std::string GetReport() = 0;
    virtual void ReportSent() = 0;
    // Keeps the main thread busy until there is a report.
    virtual void StallMainThreadForTest() = 0;
};

} // namespace engine
