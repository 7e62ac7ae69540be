#include "game/meta/offers/SpecialOfferButton.h"

#include "game/shell/sound/SoundModel.h"

namespace game
{

void SpecialOfferButton::OnClicked()
{
    SoundModel::Play(&SoundModel::ButtonClick);
    ASpecialOfferEntry::OnClicked();
}

} // namespace game
