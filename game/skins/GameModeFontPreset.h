#pragma once

#include "engine/ui/Text.h"
#include "game/Framework.h"

namespace game
{

// The fonts of one theme: a typeface, and a style for each kind of text.
class GameModeFontPreset : public Asset
{
public:
    static void Describe(TypeBuilder<GameModeFontPreset>& type);

    Ref<Font> MainFontAsset;
    Ref<FontStyle> FontMaterialPlain, FontMaterialOutline, FontMaterialUnderlay, FontMaterialGlow;
};

} // namespace game
