#pragma once

#include "framework/view/behaviours/ABaseViewBehaviour.h"

namespace velk
{

// A view bound to one data object, with child elements that each show one aspect of it. T must be nullable
// and comparable, like a `Ref`.
template <class T>
class AModularDisplay : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<AModularDisplay>& type) { type.template Base<AViewBehaviour>(); }

    const T& LinkedData() const { return _linkedData; }

    // Null unlinks the current data. Linking the same data again does nothing.
    void LinkData(T data)
    {
        if (data == _linkedData)
            return;
        if (_linkedData)
        {
            OnDataWillUnlink(_linkedData);
            SignalDataWillUnlink.Dispatch(_linkedData);
        }
        _linkedData = std::move(data);
        OnDataLinked(_linkedData);
        SignalLinkedDataChanged.Dispatch(_linkedData);
    }

    virtual void OnDataWillUnlink(const T&) {}
    virtual void OnDataLinked(const T&) {}

    Signal<T> SignalLinkedDataChanged;
    Signal<T> SignalDataWillUnlink;

private:
    T _linkedData{};
};

// Follows the nearest display of its data type while it is shown.
template <class T>
class AModularDisplayElement : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<AModularDisplayElement>& type)
    {
        type.template Base<AViewBehaviour>().Field("display",
                                                   &AModularDisplayElement::ParentModularDisplayField);
    }

    AModularDisplay<T>* ParentModularDisplay() const
    {
        return dynamic_cast<AModularDisplay<T>*>(ParentModularDisplayField.Get());
    }

    void OnShow() override
    {
        AViewBehaviour::OnShow();
        if (!ParentModularDisplayField)
            ParentModularDisplayField = this->template GetInParents<AModularDisplay<T>>(true);
        auto* display = ParentModularDisplay();
        if (!display)
            return;
        display->SignalLinkedDataChanged.Add({this, &AModularDisplayElement::OnLinkedDataChanged});
        OnLinkedDataChanged(display->LinkedData());
    }

    void OnHide() override
    {
        if (auto* display = ParentModularDisplay())
            display->SignalLinkedDataChanged.Remove({this, &AModularDisplayElement::OnLinkedDataChanged});
        AViewBehaviour::OnHide();
    }

    virtual void OnLinkedDataChanged(const T& data) = 0;

    Ref<AViewBehaviour> ParentModularDisplayField; // given by content, or found when first shown
};

} // namespace velk
