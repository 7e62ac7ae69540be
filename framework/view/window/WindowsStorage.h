#pragma once

#include <vector>

#include "framework/view/window/WindowDetail.h"

namespace velk
{

// Every loaded window, open or kept, in load order.
class WindowsStorage
{
public:
    void AddWindowDetail(WindowDetail& detail);
    void RemoveWindowDetail(const WindowDetail& detail);
    // The first window with that definition, or null.
    Ref<WindowDetail> GetWindowDetail(const WindowDefinition& definition) const;
    Ref<WindowDetail> GetWindowDetail(const WindowDefinition& definition, WindowState state) const;
    // A copy: closing a window changes the storage.
    std::vector<Ref<WindowDetail>> All() const { return _details; }
    void Clear() { _details.clear(); }

private:
    std::vector<Ref<WindowDetail>> _details;
};

// Unused records, ready for the next windows.
class WindowDetailPool
{
public:
    void InitWindowDetailsPool(int size);
    Ref<WindowDetail> GetWindowDetailFromPool();
    void AddWindowDetailToPool(WindowDetail& detail);
    void Clear() { _spare.clear(); }

private:
    std::vector<Ref<WindowDetail>> _spare;
};

} // namespace velk
