#include "game/economy_ui/currency/ParticleCurrencyFlyInController.h"

#include <cmath>

#include <glm/gtc/constants.hpp>

#include "engine/core/RunStatic.h"
#include "engine/motion/ObjectTweens.h"
#include "engine/ui/Camera.h"
#include "engine/ui/Canvas.h"
#include "framework/core/random/RandomHelper.h"
#include "framework/data/currency/Currency.h"
#include "framework/view/window/WindowManager.h"
#include "game/economy_ui/currency/CurrencyOverlay.h"
#include "game/economy_ui/currency/MainCurrencyDisplay.h"
#include "game/shell/boot/MergerGame.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

constexpr float OrbitFactor = 0.02f; // scales the radii to world units
constexpr float OrbitGrowDuration = 2;
constexpr float OrbitOvershoot = 5;
constexpr float SwarmFlightDuration = 3;
constexpr glm::vec2 LandingPitches{0.9f, 1.6f}; // of the first and the last coin

RunStatic<Signal<ParticleCurrencyFlyInController&>> Finished;

// The main screen and the windows have different cameras.
glm::vec3 ToWindowSpace(const SceneObject& object)
{
    const Canvas* canvas = object.GetInParents<Canvas>(true);
    const Camera* camera = canvas ? canvas->WorldCamera() : nullptr;
    return camera ? MergerGame::WindowMgr()->TransformWorldPositionToWindowSpace(object.Position(), *camera)
                  : object.Position();
}

} // namespace

void ParticleCurrencyFlyInController::Describe(TypeBuilder<ParticleCurrencyFlyInController>& type)
{
    using Self = ParticleCurrencyFlyInController;
    type.Base<OrbitSystem>()
        .Implements<ISpawnable>()
        .Field("particles", &Self::_currencyParticles)
        .Field("swayAmplitude", &Self::_swayAmplitude)
        .Field("swaySpeed", &Self::_swaySpeed)
        .Field("firstDelay", &Self::_firstDelay)
        .Field("delayBetweenParticles", &Self::_delayBetweenParticles)
        .Field("flightDuration", &Self::_particleFlightDuration)
        .Field("finalScale", &Self::_finalScale);
}

Signal<ParticleCurrencyFlyInController&>& ParticleCurrencyFlyInController::SignalFinished()
{
    return *Finished;
}

float ParticleCurrencyFlyInController::SinSim::CurrentValue() const
{
    return Amplitude * std::sin(CurrentPhase);
}

void ParticleCurrencyFlyInController::Launch(const CurrencyAmount& amount)
{
    _remainingAmount = amount;
    _amountPerParticle = std::ceil(amount.Value / double(_currencyParticles.size()));
    Ref<CurrencyDefinition> definition = Currency::Instance()->GetCurrencyDefinition(amount.ID);
    if (!definition || !UpdateFlyTarget())
        return Finished->Dispatch(*this);

    std::vector<Ref<SceneObject>> particles;
    for (const Ref<Image>& image : _currencyParticles)
    {
        image->SetSprite(definition->GetSprite(SpriteSize::Normal));
        particles.push_back(&image->Owner());
    }
    Initialize(std::move(particles));

    IRandom& random = RandomHelper::GlobalRng();
    _swayControllers.resize(BranchCount);
    for (SinSim& sway : _swayControllers)
        sway = {random.NextFloat(_swayAmplitude.x, _swayAmplitude.y),
                random.NextFloat(_swaySpeed.x, _swaySpeed.y), random.NextFloat(0, glm::two_pi<float>())};
    _particleRotators.resize(Particles.size());
    for (int& rotator : _particleRotators)
        rotator = random.NextInt(0, BranchCount);
    _progressPerParticle.assign(Particles.size(), 0.f);
    Animate();
    OnFrame();
}

// Updates the target in each frame, because its item may still be sliding into the bar.
void ParticleCurrencyFlyInController::OnFrame()
{
    if (Particles.empty())
        return;
    UpdateFlyTarget();
    OrbitSystem::OnFrame();
}

bool ParticleCurrencyFlyInController::UpdateFlyTarget()
{
    const CurrencyOverlay* bar = CurrencyOverlay::Current();
    if (CurrencyOverlayItem* item = bar ? bar->GetCurrencyOverlayItemByCurrencyID(GetCurrencyID()) : nullptr)
    {
        _targetPos = item->IconPosition();
        return true;
    }
    Ref<MainCurrencyDisplay> main = MainCurrencyDisplay::ActiveInstance();
    if (!main || main->CurrencyDisplay->CurrentCurrencyID() != GetCurrencyID())
        return false;
    const Image* icon = main->CurrencyDisplay->CurrencyImage();
    _targetPos = ToWindowSpace(icon ? icon->Owner() : main->CurrencyDisplay->Owner());
    return true;
}

void ParticleCurrencyFlyInController::Animate()
{
    Factor = 0;
    _animation.Kill();
    _animation = Tween::Sequence().Target(this);
    _animation.Insert(0, Tween::To([this] { return Factor; }, [this](float value) { Factor = value; },
                                   OrbitFactor, OrbitGrowDuration)
                             .Ease(Ease::OutBack, OrbitOvershoot));
    _animation.Insert(0, TweenMove(Owner(), _targetPos, SwarmFlightDuration).Ease(Ease::InCubic));
    for (size_t i = 0; i < Particles.size(); ++i)
    {
        SceneObject& particle = *Particles[i];
        particle.SetActive(true);
        particle.SetLocalScale(glm::vec3(1));
        const float delay = _firstDelay + float(i) * _delayBetweenParticles;
        _animation.Insert(delay, Tween::To([this, i] { return _progressPerParticle[i]; },
                                           [this, i](float value) { _progressPerParticle[i] = value; }, 1.f,
                                           _particleFlightDuration)
                                     .Ease(Ease::InCubic)
                                     .OnComplete({this, [this, i] { Land(i); }}));
        _animation.Insert(delay,
                          TweenScale(particle, _finalScale, _particleFlightDuration).Ease(Ease::InCubic));
    }
    _animation.OnComplete({this, [this] { Finished->Dispatch(*this); }});
}

void ParticleCurrencyFlyInController::Land(size_t particle)
{
    Deliver(std::min(_amountPerParticle, _remainingAmount.Value));
    Particles[particle]->SetActive(false);
    const float fraction = float(particle) / float(Particles.size());
    SoundModel::Play(&SoundModel::CoinSplash, std::lerp(LandingPitches.x, LandingPitches.y, fraction));
}

void ParticleCurrencyFlyInController::Deliver(double amount)
{
    if (amount <= 0)
        return;
    _remainingAmount.Value -= amount;
    if (Ref<Currency> wallet = Currency::Instance())
        wallet->AddCurrencyDisplayValue(GetCurrencyID(), amount);
}

void ParticleCurrencyFlyInController::UpdateBranches(float deltaTime)
{
    OrbitSystem::UpdateBranches(deltaTime);
    for (SinSim& sway : _swayControllers)
        sway.CurrentPhase = std::fmod(sway.CurrentPhase + sway.Speed * deltaTime, glm::two_pi<float>());
}

void ParticleCurrencyFlyInController::UpdateParticlePosition(size_t particle, glm::vec3 orbitPosition)
{
    const float progress = std::clamp(_progressPerParticle[particle], 0.f, 1.f);
    SceneObject& object = *Particles[particle];
    object.SetPosition(glm::mix(Owner().Position() + orbitPosition, _targetPos, progress));
    const float angle = glm::radians(_swayControllers[_particleRotators[particle]].CurrentValue());
    object.SetLocalRotation(glm::angleAxis(angle, glm::vec3(0, 0, 1)));
}

void ParticleCurrencyFlyInController::OnDespawned()
{
    _animation.Kill();
    Particles.clear();
    for (const Ref<Image>& image : _currencyParticles)
        image->Owner().SetActive(false);
}

} // namespace game
