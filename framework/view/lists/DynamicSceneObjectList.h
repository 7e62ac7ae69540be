#pragma once

#include "engine/core/Scene.h"
#include "framework/core/Engine.h"

namespace velk
{

// A list of items with component T. Each is created from a template when its index is first requested, and
// items are switched on and off by count.
template <class T>
class DynamicSceneObjectList : public Tracked
{
public:
    DynamicSceneObjectList() = default;
    DynamicSceneObjectList(SceneObject* itemTemplate, SceneObject* parent)
        : Template(itemTemplate), ParentTransform(parent)
    {
    }
    DynamicSceneObjectList(T* itemTemplate, SceneObject* parent)
        : ComponentTemplate(itemTemplate), ParentTransform(parent)
    {
    }

    Ref<SceneObject> Template;
    Ref<T> ComponentTemplate; // instead of `Template`
    Ref<SceneObject> ParentTransform;

    int Count() const { return int(Controllers.size()); }
    const std::vector<Ref<T>>& Items() const { return Controllers; }

    // Creates missing items. Returns null for a negative index.
    T* GetObjectAt(int index)
    {
        if (index < 0)
            return nullptr;
        while (index >= Count())
            InstantiateNewObject();
        return Controllers[size_t(index)];
    }
    T* operator[](int index) { return GetObjectAt(index); }

    void ActivateFirstXItems(int count, bool createMissingItems)
    {
        for (int i = 0; i < (createMissingItems ? count : std::min(count, Count())); ++i)
            GetObjectAt(i)->Owner().SetActive(true);
    }
    void ActivateAll() { ActivateFirstXItems(Count(), false); }
    void DeactivateAll() { DeactivateRest(0); }
    void DeactivateRest(int fromIndex)
    {
        CallOnRest(fromIndex, [](T& item) { item.Owner().SetActive(false); });
    }
    template <class Do>
    void CallOnRest(int fromIndex, Do action)
    {
        for (int i = std::max(0, fromIndex); i < Count(); ++i)
            if (T* item = Controllers[size_t(i)])
                action(*item);
    }

    // Forgets its items without destroying them.
    virtual void Dispose()
    {
        Controllers.clear();
        Template = nullptr;
        ParentTransform = nullptr;
    }

    virtual T& InstantiateNewObject()
    {
        const SceneObject& original = ComponentTemplate ? ComponentTemplate->Owner() : *Template;
        T* item = Instantiate(original, ParentTransform).template Get<T>();
        if (!item)
            throw Error("The item template " + original.Name() + " has no " + Type::Of<T>().Name());
        Controllers.push_back(item);
        return *item;
    }

protected:
    std::vector<Ref<T>> Controllers; // in order of creation
};

// Reports clicks on itself.
class IClickableComponent
{
public:
    virtual ~IClickableComponent() = default;
    virtual Event<IClickableComponent&, const Any&>& OnClicked() = 0;
};

class IClickAndHoldComponent
{
public:
    virtual ~IClickAndHoldComponent() = default;
    virtual Event<IClickAndHoldComponent&, const Any&>& OnHold() = 0;
};

// A list whose items are buttons: reports which one was clicked or held.
template <class T>
class DynamicButtonList : public DynamicSceneObjectList<T>
{
public:
    using DynamicSceneObjectList<T>::DynamicSceneObjectList;

    Signal<int, Any> OnButtonClickedIndex, OnButtonHoldIndex;
    Signal<T&, Any> OnButtonClicked, OnButtonHold;

    T& InstantiateNewObject() override
    {
        T& item = DynamicSceneObjectList<T>::InstantiateNewObject();
        item.OnClicked() += {this, &DynamicButtonList::ReportClick};
        if (auto* holdable = dynamic_cast<IClickAndHoldComponent*>(&item))
            holdable->OnHold() += {this, &DynamicButtonList::ReportHold};
        return item;
    }

    void Dispose() override
    {
        for (const Ref<T>& item : this->Controllers)
        {
            if (!item)
                continue;
            item->OnClicked() -= {this, &DynamicButtonList::ReportClick};
            if (auto* holdable = dynamic_cast<IClickAndHoldComponent*>(item.Get()))
                holdable->OnHold() -= {this, &DynamicButtonList::ReportHold};
        }
        OnButtonClickedIndex.RemoveAllListeners();
        OnButtonHoldIndex.RemoveAllListeners();
        OnButtonClicked.RemoveAllListeners();
        OnButtonHold.RemoveAllListeners();
        DynamicSceneObjectList<T>::Dispose();
    }

private:
    void ReportClick(IClickableComponent& sender, const Any& arguments)
    {
        Report(dynamic_cast<T&>(sender), arguments, OnButtonClicked, OnButtonClickedIndex,
               "Clicked button not found");
    }
    void ReportHold(IClickAndHoldComponent& sender, const Any& arguments)
    {
        Report(dynamic_cast<T&>(sender), arguments, OnButtonHold, OnButtonHoldIndex, "Held button not found");
    }
    void Report(T& item, const Any& arguments, Signal<T&, Any>& byItem, Signal<int, Any>& byIndex,
                const char* notFoundMessage)
    {
        byItem.Dispatch(item, arguments);
        if (!byIndex.HasListeners())
            return;
        auto found = std::ranges::find(this->Controllers, &item, &Ref<T>::Get);
        if (found == this->Controllers.end())
            throw Error(notFoundMessage);
        byIndex.Dispatch(int(found - this->Controllers.begin()), arguments);
    }
};

} // namespace velk
