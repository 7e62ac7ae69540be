#include "framework/view/window/WindowsStorage.h"

namespace velk
{

void WindowsStorage::AddWindowDetail(WindowDetail& detail)
{
    auto isSame = [&](const Ref<WindowDetail>& stored) { return stored->UniqueID() == detail.UniqueID(); };
    if (std::ranges::none_of(_details, isSame))
        _details.push_back(&detail);
}

void WindowsStorage::RemoveWindowDetail(const WindowDetail& detail)
{
    std::erase_if(_details, [&](const Ref<WindowDetail>& stored) { return stored.Get() == &detail; });
}

Ref<WindowDetail> WindowsStorage::GetWindowDetail(const WindowDefinition& definition) const
{
    for (const Ref<WindowDetail>& detail : _details)
        if (detail->WindowDefinition().Get() == &definition)
            return detail;
    return nullptr;
}

Ref<WindowDetail> WindowsStorage::GetWindowDetail(const WindowDefinition& definition, WindowState state) const
{
    for (const Ref<WindowDetail>& detail : _details)
        if (detail->WindowDefinition().Get() == &definition && detail->State() == state)
            return detail;
    return nullptr;
}

void WindowDetailPool::InitWindowDetailsPool(int size)
{
    _spare.clear();
    for (int i = 0; i < size; ++i)
        _spare.push_back(Make<WindowDetail>());
}

Ref<WindowDetail> WindowDetailPool::GetWindowDetailFromPool()
{
    if (_spare.empty())
        return Make<WindowDetail>();
    Ref<WindowDetail> detail = _spare.back();
    _spare.pop_back();
    return detail;
}

void WindowDetailPool::AddWindowDetailToPool(WindowDetail& detail)
{
    detail.Recycle();
    _spare.push_back(&detail);
}

} // namespace velk
