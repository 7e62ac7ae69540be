#pragma once

#include "engine/ui/Text.h"
#include "game/Framework.h"

namespace game
{

// Credits the authors of the music of all themes.
class MusicAttributionsDisplay : public Component
{
public:
    static void Describe(TypeBuilder<MusicAttributionsDisplay>& type);
    void OnStart() override;

private:
    Ref<AText> _text;
};

} // namespace game
