#include "devtools/tools/DebugOffersWindow.h"

#include "engine/base/NumberText.h"
#include "game/meta/offers/SpecialOffersManager.h"
#include "game/model/save/SaveData.h"

namespace devtools
{
namespace
{

void Write(AText& text, const std::string& value, bool isPositive)
{
    text.SetText(value);
    text.SetColor(isPositive ? Color() : Color(0.5f, 0.5f, 0.5f));
}

} // namespace

void DebugOfferInfo::Describe(TypeBuilder<DebugOfferInfo>& type)
{
    type.Base<Component>()
        .Field("offerID", &DebugOfferInfo::_offerID)
        .Field("boughtCount", &DebugOfferInfo::_boughtCount)
        .Field("expiredCount", &DebugOfferInfo::_expiredCount)
        .Field("successRate", &DebugOfferInfo::_successRate)
        .Field("weight", &DebugOfferInfo::_weight);
}

void DebugOfferInfo::Show(const std::string& id, int bought, int expired, float successRate, float weight)
{
    _offerID->SetText(id);
    Write(*_boughtCount, std::to_string(bought), bought > 0);
    Write(*_expiredCount, std::to_string(expired), expired > 0);
    _successRate->SetText(FormatNumber(successRate, "0.00"));
    Write(*_weight, FormatNumber(weight, "0.00"), weight > 0);
}

void DebugOffersWindow::OnEnable()
{
    const Ref<SpecialOffersManager> manager = SpecialOffersManager::Instance();
    const Ref<AppDataSO> player = SaveData::AppData();
    if (!manager || !player)
        return;
    const std::vector<float> rates = manager->GetOfferSuccessRates();
    const std::vector<float> weights = manager->GetOfferWeights();
    const size_t count = std::min({OfferInfos.size(), rates.size(), weights.size()});
    for (size_t i = 0; i < count; ++i)
    {
        const std::string& id = manager->SpecialOffers()[i]->ID;
        OfferInfos[i]->Show(id, player->GetNumTimesSpecialOfferBought(id), manager->GetTimesOfferExpired(id),
                            rates[i], weights[i]);
    }
}

} // namespace devtools
