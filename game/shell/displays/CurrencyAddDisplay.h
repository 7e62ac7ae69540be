#pragma once

#include "engine/core/SpawnPool.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "game/Framework.h"

namespace game
{

// An amount that rises from where it was earned. Its template's animation ends with `Despawn`.
class CurrencyAddDisplay : public CurrencyDisplayMultiSprite
{
public:
    static void Describe(TypeBuilder<CurrencyAddDisplay>& type);

    static CurrencyAddDisplay& Spawn(const CurrencyAmount& amount, SceneObject& parent,
                                     glm::vec3 localPosition);
    void Despawn();

    // A pooled unit that is removed while its pay is rising would bring the amount along when it is reused.
    void OnDisable() override { Despawn(); }

protected:
    void UpdateGraphic(CurrencyID currency) override;
};

} // namespace game
