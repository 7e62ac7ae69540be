#pragma once

#include "devtools/Game.h"
#include "engine/ui/Text.h"

namespace devtools
{

// One special offer: how often it was taken, how often its time ran out, and its chance to be the next one.
class DebugOfferInfo : public Component
{
public:
    static void Describe(TypeBuilder<DebugOfferInfo>& type);

    void Show(const std::string& id, int bought, int expired, float successRate, float weight);

private:
    Ref<AText> _offerID, _boughtCount, _expiredCount, _successRate, _weight;
};

// Lists as many offers as it has rows.
class DebugOffersWindow : public Component
{
public:
    static void Describe(TypeBuilder<DebugOffersWindow>& type)
    {
        type.Base<Component>().Field("offerInfos", &DebugOffersWindow::OfferInfos, Field::Main);
    }

    std::vector<Ref<DebugOfferInfo>> OfferInfos;

    void OnEnable() override;
};

} // namespace devtools
