#pragma once

#include "engine/ui/Button.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"
#include "game/Framework.h"

namespace game
{

// For buttons of features that aren't available yet: shows an explanation when pressed.
class ShowHintMessageOnClick : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<ShowHintMessageOnClick>& type);

    void OnShow() override;

private:
    void ShowMessage();

    std::string _termToShow;
    Ref<Button> _button;
};

} // namespace game
