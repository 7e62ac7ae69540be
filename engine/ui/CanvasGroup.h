#pragma once

#include "engine/core/Component.h"

namespace engine
{

// Fades and blocks everything below its object. Each setting is combined with those of the groups above it
// and takes effect at once. With an alpha of 0 everything below still blocks pointers, but is neither rebuilt
// nor drawn.
class CanvasGroup : public Component
{
public:
    static void Describe(TypeBuilder<CanvasGroup>& type);

    float Alpha() const { return _alpha; }
    void SetAlpha(float alpha);
    // If false, the controls below can't be clicked but still block pointers.
    bool IsInteractable() const { return _interactable; }
    void SetInteractable(bool interactable) { _interactable = interactable; }
    // If false, pointers pass through everything below.
    bool BlocksRaycasts() const { return _blocksRaycasts; }
    void SetBlocksRaycasts(bool blocks) { _blocksRaycasts = blocks; }
    bool IgnoresParentGroups() const { return _ignoreParents; }
    void SetIgnoresParentGroups(bool ignore);

    // Rarely true. If false, a group with an alpha of 0 hides everything below it.
    static bool AnyIgnoresParents() { return _numIgnoringParents > 0; }

    // The combined settings of all groups on the object and above it.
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
