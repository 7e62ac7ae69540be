#pragma once

#include "engine/core/Component.h"
#include "game/Framework.h"

namespace game
{

// Active only while a rewarded video is ready.
class ShowOnlyWhenRewardedAdAvailable : public Component
{
public:
    void OnCreate() override;

private:
    void Show(bool isAvailable) { Owner().SetActive(isAvailable); }
};

} // namespace game
