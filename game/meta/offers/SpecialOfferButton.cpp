#include "game/meta/offers/SpecialOfferButton.h"

#include "game/skins/SoundModel.h"

namespace game
{

void SpecialOfferButton::OnClicked()
{
    SoundModel::Play(&SoundModel::ButtonClick);
    ASpecialOfferEntry::OnClicked();
}

} // namespace game
