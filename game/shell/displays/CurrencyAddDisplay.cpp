#include "game/shell/displays/CurrencyAddDisplay.h"

#include "engine/ui/Text.h"
#include "game/model/pools/Pools.h"

namespace game
{

void CurrencyAddDisplay::Describe(TypeBuilder<CurrencyAddDisplay>& type)
{
    type.Base<CurrencyDisplayMultiSprite>().Operation("Despawn", &CurrencyAddDisplay::Despawn);
}

CurrencyAddDisplay& CurrencyAddDisplay::Spawn(const CurrencyAmount& amount, SceneObject& parent,
                                              glm::vec3 localPosition)
{
    SpawnPool& pool = Pools::CurrencyAddDisplays();
    SceneObject& object = pool.Spawn(*pool.Templates().front(), &parent);
    object.SetLocalPosition(localPosition);
    auto& display = *object.Get<CurrencyAddDisplay>();
    display.SetCurrency(amount);
    display.TextField()->SetAlpha(1);
    return display;
}

// The text takes the currency's strong colour.
void CurrencyAddDisplay::UpdateGraphic(CurrencyID currency)
{
    CurrencyDisplayMultiSprite::UpdateGraphic(currency);
    if (Ref<CurrencyDefinition> definition = Definition(currency))
        UpdateColors(*definition, definition->BackgroundColor());
}

void CurrencyAddDisplay::Despawn()
{
    if (Pools::Instance())
        Pools::CurrencyAddDisplays().Despawn(Owner());
}

} // namespace game
