#pragma once

#include "engine/base/Color.h"
#include "engine/core/Component.h"
#include "game/Framework.h"

namespace engine
{
class Sprite;
}

namespace game
{

// Tells players who were away how far what they earned meanwhile has brought them on the leaderboards. Stands
// beside the offline earnings.
class RankAfterAbsence : public Component
{
public:
    static void Describe(TypeBuilder<RankAfterAbsence>& type);
    void OnCreate() override;

private:
    void OnOfflineEarningsClaimed(double amount);

    Ref<Sprite> _icon;
    Color _titleColor; // for those among the best
};

} // namespace game
