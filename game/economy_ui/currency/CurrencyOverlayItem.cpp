#include "game/economy_ui/currency/CurrencyOverlayItem.h"

#include "engine/motion/UiTweens.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/core/scene/TweenShortcutExtensions.h"
#include "framework/data/currency/Currency.h"
#include "game/model/pools/Pools.h"

namespace game
{
namespace
{

constexpr Color ShortageColor{1, 0.36f, 0.36f};
constexpr float ToRedDuration = 0.3f; // seconds
constexpr float FromRedDuration = 2;
constexpr glm::vec3 ShortagePunch{20, 0, 0}; // canvas units
constexpr float ShortagePunchDuration = 1.5f;
constexpr float HaloDuration = 1;

} // namespace

void CurrencyOverlayItem::Describe(TypeBuilder<CurrencyOverlayItem>& type)
{
    type.Base<Component>()
        .Field("controller", &CurrencyOverlayItem::CurrencyController)
        .Field("halo", &CurrencyOverlayItem::_haloTemplate)
        .Field("halos", &CurrencyOverlayItem::_halosParent)
        .Field("animator", &CurrencyOverlayItem::_animator)
        .Field("particles", &CurrencyOverlayItem::_particles)
        .Field("particlesPerGain", &CurrencyOverlayItem::_particleNumPerEmission)
        .Operation("AnimateNotEnoughCurrency", &CurrencyOverlayItem::AnimateNotEnoughCurrency);
}

void CurrencyOverlayItem::OnEnable()
{
    Component::OnEnable();
    if (Ref<Currency> wallet = Currency::Instance())
        Listen(wallet->SignalOnCurrencyDisplayValueChange, &CurrencyOverlayItem::OnDisplayValueChanged);
}

void CurrencyOverlayItem::OnDisable()
{
    while (!_spawnedCoinHalos.empty())
        ReturnHalo(*_spawnedCoinHalos.back());
    Component::OnDisable();
}

void CurrencyOverlayItem::OnDisplayValueChanged(CurrencyID currency, double, double difference)
{
    if (currency != WalletID() || difference == 0 || !_animator)
        return;
    _animator->SetTrigger(difference > 0 ? "Flash" : "Spent");
    if (difference > 0 && _particles)
        _particles->Emit(_particleNumPerEmission);
    if (difference > 0 && _haloTemplate && Pools::Instance())
        SpawnHalo();
}

void CurrencyOverlayItem::Bump()
{
    if (_animator)
        _animator->SetTrigger("Flash");
}

void CurrencyOverlayItem::SpawnHalo()
{
    SceneObject& halo = Pools::CoinHalos().Spawn(*_haloTemplate, _halosParent);
    halo.SetPosition(_halosParent->Position());
    _spawnedCoinHalos.push_back(&halo);
    const Action<> returnHalo{this, [this, &halo] { ReturnHalo(halo); }};
    Tween::Sequence().Interval(HaloDuration).Target(&halo).OnComplete(returnHalo);
}

void CurrencyOverlayItem::ReturnHalo(SceneObject& halo)
{
    std::erase(_spawnedCoinHalos, &halo);
    Tween::KillOf(&halo);
    if (Pools::Instance())
        Pools::CoinHalos().Despawn(halo);
}

glm::vec3 CurrencyOverlayItem::IconPosition() const
{
    const Image* icon = CurrencyController->CurrencyImage();
    const SceneObject& object = icon ? icon->Owner() : Owner();
    return object.TransformPoint(glm::vec3(object.GetRect().Lerp(glm::vec2(0.5f)), 0));
}

void CurrencyOverlayItem::AnimateNotEnoughCurrency()
{
    _shortageAnimation.Kill(true);
    _shortageAnimation = Tween::Sequence().Target(this);
    float fadeBackStart = ToRedDuration; // first the icon, then the number
    for (Graphic* graphic : {static_cast<Graphic*>(CurrencyController->CurrencyImage()),
                             static_cast<Graphic*>(CurrencyController->TextField())})
    {
        if (!graphic)
            continue;
        _shortageAnimation.Insert(0, TweenColor(*graphic, ShortageColor, ToRedDuration));
        _shortageAnimation.Insert(fadeBackStart, TweenColor(*graphic, graphic->GetColor(), FromRedDuration));
        _shortageAnimation.Insert(
            0, BlendablePunchLocalPosition(graphic->Owner(), ShortagePunch, ShortagePunchDuration));
        fadeBackStart += FromRedDuration;
    }
}

} // namespace game
