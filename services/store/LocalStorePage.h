#pragma once

#include "engine/ui/Button.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/core/Engine.h"

namespace velk
{

// A simple store page for one game: get the game, or go back.
class LocalStorePage : public Component
{
public:
    static void Describe(TypeBuilder<LocalStorePage>& type);

    void Show(const std::string& link);
    const std::string& PackageId() const { return _packageId; }

    Signal<> OnInstalled, OnBack;

    void OnCreate() override;

private:
    void ShowIcon(const std::string& address);
    void ShowState();
    void OnAction();

    Ref<Image> _icon;
    Ref<AText> _name, _tagline, _link, _actionText;
    Ref<Button> _action, _back;
    std::string _packageId;
};

} // namespace velk
