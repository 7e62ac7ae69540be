#include "game/economy_ui/currency/LapCoins.h"

#include "engine/motion/ObjectTweens.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "framework/core/scene/TweenShortcutExtensions.h"
#include "framework/view/window/WindowManager.h"
#include "game/board/items/SlotUnitController.h"
#include "game/board/slots/SlotManager.h"
#include "game/economy_ui/currency/CurrencyOverlay.h"
#include "game/shell/boot/MergerGame.h"
#include "game/shell/mode/GameMode.h"
#include "game/track/AEarningArea.h"
#include "game/track/EarningUnit.h"

namespace game
{
namespace
{

constexpr float CoinFlightDuration = 0.6f; // seconds
constexpr float DelayBetweenCoins = 0.08f;
constexpr float ArcHeight = 4; // world units: around the earnings board, whose number must stay readable
constexpr float CoinScale = 0.7f;

bool IsBestOnTrack(int level)
{
    return std::ranges::none_of(GameMode::Current()->SlotManager()->Slots(),
                                [level](const Ref<ABaseSlotController>& slot) {
                                    const auto* other = slot->ContentAs<SlotUnitController>();
                                    return other && other->IsEarning() && other->Level() > level;
                                });
}

} // namespace

void LapCoins::Describe(TypeBuilder<LapCoins>& type)
{
    type.Base<Component>()
        .Field("coin", &LapCoins::_coin)
        .Field("pool", &LapCoins::_pool)
        .Field("coinsPerLap", &LapCoins::_coinsPerLap);
}

void LapCoins::OnEnable()
{
    Listen(EarningUnit::OnFinishReachedByAnyUnit(), &LapCoins::OnLap);
}

void LapCoins::OnLap(EarningUnit& unit, EarningLap lap)
{
    const Ref<WindowManager> windows = MergerGame::WindowMgr();
    const Canvas* canvas = Canvas::Of(unit.Owner());
    const CurrencyOverlay* bar = CurrencyOverlay::Current();
    CurrencyOverlayItem* item =
        bar ? bar->GetCurrencyOverlayItemByCurrencyID(GameMode::Current()->PrimaryCurrency()) : nullptr;
    if (!item || !canvas || !canvas->WorldCamera() || !windows->OpenedWindows().empty() ||
        !IsBestOnTrack(lap.Level))
        return;
    const glm::vec3 start =
        windows->TransformWorldPositionToWindowSpace(unit.Owner().Position(), *canvas->WorldCamera());
    for (int i = 0; i < _coinsPerLap; ++i)
        Send(start, bar->FlyInsParent(), *item, float(i) * DelayBetweenCoins);
}

void LapCoins::Send(glm::vec3 start, SceneObject& parent, CurrencyOverlayItem& target, float delay)
{
    Image* icon = target.CurrencyController->CurrencyImage();
    if (!icon)
        return;
    SceneObject& coin = _pool->Spawn(*_coin, &parent);
    coin.Get<Image>()->SetSprite(icon->GetSprite());
    coin.SetPosition(start);
    coin.SetLocalScale(glm::vec3(CoinScale));
    Tween::Sequence()
        .Interval(delay)
        .Append(MoveParabola(coin, icon->Owner(), {}, {0, 0, 1}, ArcHeight, CoinFlightDuration))
        .Target(&coin)
        .OnComplete({this, [this, &coin, target = Ref(&target)] {
                         _pool->Despawn(coin);
                         if (target)
                             target->Bump();
                     }});
}

} // namespace game
