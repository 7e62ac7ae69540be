#pragma once

#include "engine/core/Component.h"
#include "engine/services/IAdNetwork.h"
#include "framework/core/Engine.h"

namespace velk
{

// Reports to analytics what each ad earned and which ads were clicked. App-open ads aren't counted.
class ApplovinMaxAdvertisementTracking : public Component
{
public:
    void OnCreate() override;

private:
    void OnRevenuePaid(const std::string& unit, const AdRecord& ad);
    void OnClicked(const std::string& unit, const AdRecord& ad);
};

} // namespace velk
