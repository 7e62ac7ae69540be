#include "game/skins/elements/GameModeElementSwitchers.h"

#include "game/skins/AGameModeSkin.h"

namespace game
{

template <class T>
const Color* AGameModeColorSwitcher<T>::FindColor(const AGameModeSkin& skin, const GameModeColorID* id)
{
    return id ? skin.GameModeColors.Find(id) : nullptr;
}

template class AGameModeColorSwitcher<Graphic>;
template class AGameModeColorSwitcher<ParticleSystem>;
template class AGameModeColorSwitcher<UnitMaterialComponent>;
template class AGameModeColorSwitcher<DynamicMaterial>;

void GameModeParticleTrailColorSwitcher::SetColor(ParticleSystem& target, const Color& color)
{
    Gradient gradient;
    for (const Gradient::ColorKey& key : target.TrailColor().ColorKeys())
        gradient.Add(Gradient::ColorKey{key.Time, color});
    for (const Gradient::AlphaKey& key : target.TrailColor().AlphaKeys())
        gradient.Add(key);
    target.SetTrailColor(std::move(gradient));
}

void GameModeRectTransformSwitcher::Describe(TypeBuilder<GameModeRectTransformSwitcher>& type)
{
    type.Base<AGameModeElementSwitcher>().Field("id", &GameModeRectTransformSwitcher::RectTransformID,
                                                Field::Main);
}

void GameModeRectTransformSwitcher::SwitchByGameMode(const AGameModeSkin& skin)
{
    const RectTransformSnapshot* rectTransform =
        RectTransformID ? skin.GameModeRectTransforms.Find(RectTransformID) : nullptr;
    if (rectTransform && IsEnabled() && Owner().IsRectangle())
        rectTransform->ApplyTo(Owner());
}

void GameModeLocalizeTermSwitcher::Describe(TypeBuilder<GameModeLocalizeTermSwitcher>& type)
{
    type.Base<AGameModeElementSwitcher>()
        .Field("term", &GameModeLocalizeTermSwitcher::TermID, Field::Main)
        .Field("target", &GameModeLocalizeTermSwitcher::_targetLocalize);
}

void GameModeLocalizeTermSwitcher::SwitchByGameMode(const AGameModeSkin&)
{
    if (const std::string term = TermID.Term(); !term.empty() && Target(_targetLocalize))
        _targetLocalize->SetTerm(term);
}

} // namespace game
