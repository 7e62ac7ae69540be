#pragma once

#include "engine/core/Component.h"

namespace engine
{

// Fades and blocks everything below its object. Each setting counts together with those of the groups
// above it, and acts at once. An alpha of 0 still blocks pointers, but is neither rebuilt nor drawn.
class CanvasGroup : public Component
{
public:
    static void Describe(TypeBuilder<CanvasGroup>& type);

    float Alpha() const { return _alpha; }
    void SetAlpha(float alpha);
    // Off: the controls below stop clicking but stay in the way.
    bool IsInteractable() const { return _interactable; }
    void SetInteractable(bool interactable) { _interactable = interactable; }
    // Off: pointers pass through everything below.
    bool BlocksRaycasts() const { return _blocksRaycasts; }
    void SetBlocksRaycasts(bool blocks) { _blocksRaycasts = blocks; }
    bool IgnoresParentGroups() const { return _ignoreParents; }
    void SetIgnoresParentGroups(bool ignore);

    // Rare: nearly always what lies below a faded group is gone as a whole.
    static bool SomeIgnoreParents() { return _numIgnoringParents > 0; }

    // What all groups on and above the object say together.
    static float AlphaOf(const SceneObject& object);
    static bool AllowsInteraction(const SceneObject& object);
    static bool AllowsRaycasts(const SceneObject& object);

    void OnEnable() override;
    void OnDisable() override;

private:
    inline static int _numIgnoringParents = 0; // enabled ones

    float _alpha = 1.f;
    bool _interactable = true;
    bool _blocksRaycasts = true;
    bool _ignoreParents = false;
};

} // namespace engine
