#pragma once

#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

// Holds an object for the elements below it, each of which shows one part of that object.
template <class T>
class ALinkedDisplayRoot : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<ALinkedDisplayRoot>& type) { type.template Base<AViewBehaviour>(); }

    Ref<T> LinkedData;
    Signal<T*> SignalOnDataLinked;

    void LinkData(T* data)
    {
        UnlinkData();
        LinkedData = data;
        if (!data)
            return;
        OnDataLinked();
        SignalOnDataLinked.Dispatch(data);
    }

    void UnlinkData()
    {
        if (LinkedData)
            OnDataWillUnlink();
        LinkedData = nullptr;
    }

protected:
    virtual void OnDataLinked() {}
    virtual void OnDataWillUnlink() {}
};

template <class T, class RootType>
class ALinkedDisplayElement : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<ALinkedDisplayElement>& type)
    {
        type.template Base<AViewBehaviour>().Field("root", &ALinkedDisplayElement::Root);
    }

    Ref<RootType> Root;

    void OnShow() override
    {
        AViewBehaviour::OnShow();
        if (!Root)
            return;
        Listen(Root->SignalOnDataLinked, &ALinkedDisplayElement::Apply);
        if (Root->LinkedData)
            Apply(Root->LinkedData);
    }

protected:
    virtual void Apply(T* /*data*/) {}
};

} // namespace game
