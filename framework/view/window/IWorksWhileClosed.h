#pragma once

namespace velk
{

// Marks the controller of a window that still has something to do after it has closed, such as giving a late
// reward. Its window is kept even if the device has run low on memory.
class IWorksWhileClosed
{
public:
    virtual ~IWorksWhileClosed() = default;
};

} // namespace velk
