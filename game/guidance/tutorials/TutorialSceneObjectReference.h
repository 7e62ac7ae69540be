#pragma once

#include "engine/core/Scene.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

// Steps are stored in content, but what they point at is in scenes that come and go. A reference finds its
// object when asked.
class ATutorialSceneObjectReference : public Asset
{
public:
    static void Describe(TypeBuilder<ATutorialSceneObjectReference>& type) { type.Base<Asset>(); }

    // Null when nothing fits now.
    virtual SceneObject* GetValue() = 0;
};

// Filled in by the scene that the object belongs to.
class TutorialSceneObjectReference : public ATutorialSceneObjectReference
{
public:
    void SetValue(SceneObject* object) { _storedReference = object; }
    SceneObject* GetValue() override { return _storedReference; }

private:
    Ref<SceneObject> _storedReference;
};

// The first active T in the loaded scenes.
template <class T>
class ATutorialSceneObjectReferenceByType : public ATutorialSceneObjectReference
{
public:
    SceneObject* GetValue() override
    {
        if (!_storedReference)
            if (T* found = Scenes::FindComponent<T>())
                _storedReference = &found->Owner();
        return _storedReference;
    }

private:
    Ref<SceneObject> _storedReference;
};

struct TutorialReferencedObject
{
    static void Describe(TypeBuilder<TutorialReferencedObject>& type);
    Ref<TutorialSceneObjectReference> ReferenceID;
    Ref<SceneObject> Value;
};

// Tells references which objects of its scene they mean.
class ATutorialReferencesAssigner : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<ATutorialReferencesAssigner>& type);
    void AssignReferences() const;

private:
    std::vector<TutorialReferencedObject> _referencedObjects;
};

class TutorialAwakeReferencesAssigner : public ATutorialReferencesAssigner
{
public:
    void OnCreate() override;
};

} // namespace game
