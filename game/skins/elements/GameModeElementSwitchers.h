#pragma once

#include "engine/motion/ParticleSystem.h"
#include "engine/ui/Localize.h"
#include "framework/effects/material/DynamicMaterial.h"
#include "game/model/terms/GameModeTermSelector.h"
#include "game/skins/elements/AGameModeElementSwitcher.h"
#include "game/skins/elements/GameModeElements.h"
#include "game/skins/views/UnitMaterialComponent.h"

namespace game
{

// ---- Colours --------------------------------------------------------------------------------------------

// T is what gets the theme's colour.
template <class T>
class AGameModeColorSwitcher : public AGameModeElementSwitcher
{
public:
    static void Describe(TypeBuilder<AGameModeColorSwitcher>& type)
    {
        type.template Base<AGameModeElementSwitcher>()
            .Field("id", &AGameModeColorSwitcher::ColorID, Field::Main)
            .Field("target", &AGameModeColorSwitcher::_target);
    }

    Ref<GameModeColorID> ColorID;

    void SwitchByGameMode(const AGameModeSkin& skin) override
    {
        const Color* color = FindColor(skin, ColorID);
        if (color && Target(_target))
            SetColor(*_target, *color);
    }

protected:
    virtual void SetColor(T& target, const Color& color) = 0;

private:
    static const Color* FindColor(const AGameModeSkin& skin, const GameModeColorID* id);

    Ref<T> _target;
};

class GameModeColorSwitcher : public AGameModeColorSwitcher<Graphic>
{
protected:
    void SetColor(Graphic& target, const Color& color) override { target.SetColor(color); }
};

class GameModeParticleColorSwitcher : public AGameModeColorSwitcher<ParticleSystem>
{
protected:
    void SetColor(ParticleSystem& target, const Color& color) override { target.SetStartColor(color); }
};

// Keeps the trail's fading.
class GameModeParticleTrailColorSwitcher : public AGameModeColorSwitcher<ParticleSystem>
{
protected:
    void SetColor(ParticleSystem& target, const Color& color) override;
};

class GameModeUnitMaterialColorSwitcher : public AGameModeColorSwitcher<UnitMaterialComponent>
{
protected:
    void SetColor(UnitMaterialComponent& target, const Color& color) override
    {
        target.UnitMaterial.Color = color;
    }
};

class GameModeDynamicMaterialColorSwitcher : public AGameModeColorSwitcher<DynamicMaterial>
{
protected:
    void SetColor(DynamicMaterial& target, const Color& color) override { target.SetColor(color); }
};

// ---- Positions and texts --------------------------------------------------------------------------------

class GameModeRectTransformSwitcher : public AGameModeElementSwitcher
{
public:
    static void Describe(TypeBuilder<GameModeRectTransformSwitcher>& type);
    Ref<GameModeRectTransformID> RectTransformID;
    void SwitchByGameMode(const AGameModeSkin& skin) override;
};

class GameModeLocalizeTermSwitcher : public AGameModeElementSwitcher
{
public:
    static void Describe(TypeBuilder<GameModeLocalizeTermSwitcher>& type);
    GameModeTermSelector TermID;
    void SwitchByGameMode(const AGameModeSkin& skin) override;

private:
    Ref<Localize> _targetLocalize;
};

} // namespace game
