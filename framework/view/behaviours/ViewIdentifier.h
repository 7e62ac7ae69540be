#pragma once

#include "framework/view/behaviours/ABaseViewBehaviour.h"

namespace velk
{

// Lets code anywhere watch a view through a shared asset.
class ViewIdentifier : public Asset
{
public:
    bool IsVisible() const { return _isVisible; }
    // From the first show until the first hide.
    bool IsFirstTimeVisible() const { return _isVisible && _isFirstTime; }

    void OnShow();
    void OnHide();

    Signal<> ShowSignal;
    Signal<> HideSignal;

private:
    bool _isVisible = false;
    bool _isFirstTime = true;
};

// Reports its own visibility to its identifier.
class ViewStateNotifier : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<ViewStateNotifier>& type);
    const Ref<ViewIdentifier>& Identifier() const { return _identifier; }
    void OnShow() override;
    void OnHide() override;

private:
    Ref<ViewIdentifier> _identifier;
};

} // namespace velk
