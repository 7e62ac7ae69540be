#pragma once

#include <vector>

#include "engine/core/SceneObject.h"
#include "game/Framework.h"

namespace game
{

// As many copies of a template as are needed; surplus ones are deactivated. T is a component of the template.
template <class T>
class TemplateLayout
{
public:
    static void Describe(TypeBuilder<TemplateLayout>& type)
    {
        type.Field("template", &TemplateLayout::Template).Field("parent", &TemplateLayout::InstancesParent);
    }

    Ref<T> Template;
    Ref<SceneObject> InstancesParent;
    std::vector<Ref<T>> Instances;
    int ActiveCount = 0;

    void SetCount(int count)
    {
        while (int(Instances.size()) < count)
            Instances.push_back(Instantiate(Template->Owner(), InstancesParent.Get()).template Get<T>());
        for (int i = 0; i < int(Instances.size()); ++i)
            Instances[size_t(i)]->Owner().SetActive(i < count);
        ActiveCount = count;
    }

    template <class Action>
    void ForEachActive(Action action)
    {
        for (int i = 0; i < int(Instances.size()); ++i)
            if (Instances[size_t(i)]->Owner().IsActive())
                action(i, *Instances[size_t(i)]);
    }
};

} // namespace game
