#pragma once

#include "engine/core/Component.h"
#include "engine/services/IAdNetwork.h"
#include "framework/core/Engine.h"

namespace velk
{

// Tells analytics what each ad earned, and which ones were clicked. Ads at the app's opening don't count.
class ApplovinMaxAdvertisementTracking : public Component
{
public:
    void OnCreate() override;

private:
    void OnRevenuePaid(const std::string& unit, const AdRecord& ad);
    void OnClicked(const std::string& unit, const AdRecord& ad);
};

} // namespace velk
