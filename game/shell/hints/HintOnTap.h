#pragma once

#include "engine/ui/Pointer.h"
#include "game/Framework.h"
#include "game/model/terms/GameModeTermSelector.h"

namespace game
{

// For things that aren't buttons but get tapped anyway: they move and say what they are.
class HintOnTap : public Component, public IPointerDownHandler, public IPointerClickHandler
{
public:
    static void Describe(TypeBuilder<HintOnTap>& type);

    void OnPointerDown(PointerRecord&) override {} // otherwise the list around it would take the tap
    void OnPointerClick(PointerRecord& pointer) override;

private:
    GameModeTermSelector _term;
    Ref<SceneObject> _moving;
    Ref<SceneObject> _requiredVisible; // taps only count while it is active; null: while `_moving` is
    Ref<SceneObject> _parameters;      // provides the values of the text's placeholders; may be null
    bool _isRefusal = false;           // shakes its head instead of hopping
};

} // namespace game
