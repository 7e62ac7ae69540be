#include "framework/view/window/utils/OpenWindowButton.h"

#include "framework/core/AGame.h"
#include "framework/view/window/WindowManager.h"

namespace velk
{

void OpenWindowButton::Describe(TypeBuilder<OpenWindowButton>& type)
{
    type.Base<Component>()
        .Field("window", &OpenWindowButton::WindowDefinition, Field::Main)
        .Field("id", &OpenWindowButton::OrWindowID)
        .Field("context", &OpenWindowButton::FixedContext)
        .Field("condition", &OpenWindowButton::OpenCondition)
        .Field("onOpened", &OpenWindowButton::OpenCallbackEvents)
        .Field("onClosed", &OpenWindowButton::CloseCallbackEvents);
}

void OpenWindowButton::OnCreate()
{
    _button = Get<Button>();
    _button->OnClick.Add({this, &OpenWindowButton::Open});
}

void OpenWindowButton::Open()
{
    if (OpenCondition && !OpenCondition->Evaluate())
        return;
    auto windows = AGame::Service<WindowManager>();
    Ref<velk::WindowDefinition> definition =
        WindowDefinition ? WindowDefinition : windows->GetWindowDefinitionFromID(OrWindowID);
    const Any context = Context.IsNone() && FixedContext ? FixedContext->GetValue() : Context;
    windows->OpenWindowOnRoot(
        definition.Get(), context,
        {this, [this](const WindowReturnData& data) { CloseCallbackEvents.Dispatch(data); }},
        {this, [this](WindowDetail& window) { OpenCallbackEvents.Dispatch(&window); }});
}

} // namespace velk
