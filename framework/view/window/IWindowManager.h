#pragma once

#include "framework/view/window/WindowDetail.h"

namespace velk
{

class BaseWindowController;

enum class WindowEventType
{
    Opening = 0,
    Open = 1,
    Closing = 2,
    Closed = 3,
    AllClosed = 4 // comes without a `WindowDetail`
};

// Opens and closes windows. A window is identified by its definition or its id.
class IWindowManager
{
public:
    virtual ~IWindowManager() = default;

    virtual Signal<WindowEventType, WindowDetail*>& OnWindowEventSignal() = 0;
    virtual Ref<WindowDetail> GetOpenedWindow(int uniqueID) const = 0;
    virtual bool TurnOffBlurredBackgrounds() const = 0;
    virtual void SetTurnOffBlurredBackgrounds(bool off) = 0;

    // Returns whether a close was started. An empty result keeps an earlier one.
    virtual bool CloseWindow(const std::string& id, Any result = {}) = 0;
    virtual bool CloseWindow(const WindowDefinition& definition, Any result = {}) = 0;
    virtual bool CloseWindow(WindowDetail& detail, Any result = {}) = 0;
    // Closes without animation, child windows first.
    virtual bool CloseWindowImmediately(const std::string& id) = 0;
    virtual bool CloseWindowImmediately(const WindowDefinition& definition) = 0;
    virtual bool CloseWindowImmediately(WindowDetail& detail) = 0;

    virtual Ref<WindowDefinition> GetWindowDefinitionFromID(const std::string& id) const = 0;

    // Returns the window's record, or null if nothing opened.
    virtual Ref<WindowDetail> OpenWindowOnRoot(WindowDefinition* definition, Any context = {},
                                               WindowClosedCallback onClosed = {},
                                               WindowDetail::Callback onOpened = {}) = 0;
    virtual Ref<WindowDetail> OpenWindowOnRoot(const std::string& id, Any context = {},
                                               WindowClosedCallback onClosed = {},
                                               WindowDetail::Callback onOpened = {}) = 0;
    // Opens the window as a child of another one, or on the root if that one isn't open.
    virtual Ref<WindowDetail> OpenWindow(WindowDefinition* definition, WindowDetail* parent, Any context = {},
                                         WindowClosedCallback onClosed = {},
                                         WindowDetail::Callback onOpened = {}) = 0;
    virtual Ref<WindowDetail> OpenWindow(const std::string& id, WindowDetail* parent, Any context = {},
                                         WindowClosedCallback onClosed = {},
                                         WindowDetail::Callback onOpened = {}) = 0;
    virtual Ref<WindowDetail> OpenWindow(WindowDefinition* definition, BaseWindowController* parent,
                                         Any context = {}, WindowClosedCallback onClosed = {},
                                         WindowDetail::Callback onOpened = {}) = 0;
    virtual Ref<WindowDetail> OpenWindow(const std::string& id, BaseWindowController* parent,
                                         Any context = {}, WindowClosedCallback onClosed = {},
                                         WindowDetail::Callback onOpened = {}) = 0;
};

} // namespace velk
