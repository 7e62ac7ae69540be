#pragma once

#include "engine/ui/Pointer.h"
#include "game/Framework.h"

namespace game
{

// For what is no button and yet gets tapped: it moves and says what it is.
class HintOnTap : public Component, public IPointerDownHandler, public IPointerClickHandler
{
public:
    static void Describe(TypeBuilder<HintOnTap>& type);

    void OnPointerDown(PointerRecord&) override {} // else the list round it would take the tap
    void OnPointerClick(PointerRecord& pointer) override;

private:
    std::string _term;
    Ref<SceneObject> _moving;
    Ref<SceneObject> _while;      // without it in sight there is nothing to say; none: without what moves
    Ref<SceneObject> _parameters; // knows the values of the text's placeholders; may be none
    bool _refuses = false;        // shakes its head instead of hopping
};

} // namespace game
