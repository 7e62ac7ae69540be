#include "game/economy_ui/windows/WorldMapWindowController.h"

#include "engine/motion/ObjectTweens.h"
#include "engine/ui/Graphic.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

// States of a pin's animator
constexpr int Locked = 0, Current = 1, Done = 2;

} // namespace

void WorldMapWindowController::Describe(TypeBuilder<WorldMapWindowController>& type)
{
    using Self = WorldMapWindowController;
    type.Base<WindowControllerExtendedOf<WorldMapWindowContext>>()
        .Field("pins", &Self::_worldMapPins)
        .Field("map", &Self::_mapObject)
        .Field("holdDuration", &Self::_holdDuration)
        .Field("revealDuration", &Self::_revealDuration)
        .Field("moveDuration", &Self::_moveDuration)
        .Field("zoomOut", &Self::_zoomOutOfMap);
}

void WorldMapWindowController::PrepareToOpenWindow(const WorldMapWindowContext& context)
{
    for (int pin = 0; pin <= LastPin(); ++pin)
        SetPinState(pin,
                    pin < context.InitialBackgroundIndex    ? Done
                    : pin == context.InitialBackgroundIndex ? Current
                                                            : Locked,
                    false);
    _mapObject->SetPivot(GetPinPosition(context.InitialBackgroundIndex));
    _mapObject->SetLocalScale(1);
    Center();
}

void WorldMapWindowController::OnWindowOpened()
{
    WindowControllerExtendedOf<WorldMapWindowContext>::OnWindowOpened();
    const int target = Context.TargetBackgroundIndex;
    const float zoomDuration = _moveDuration / 2;
    const float arrivalTime = _holdDuration + _moveDuration;
    Tween sequence = Tween::Sequence();
    sequence
        .InsertCallback(_holdDuration, {this,
                                        [this, target] {
                                            SetPinState(target - 1, Done, true);
                                            SoundModel::Play(&SoundModel::TurboEffect);
                                        }})
        .Insert(_holdDuration, TweenPivot(*_mapObject, GetPinPosition(target), _moveDuration)
                                   .Ease(Ease::InOutCubic)
                                   .OnUpdate({this, &WorldMapWindowController::Center}))
        .Insert(_holdDuration, TweenScale(*_mapObject, _zoomOutOfMap, zoomDuration).Ease(Ease::InOutCubic))
        .Insert(_holdDuration + zoomDuration, TweenScale(*_mapObject, 1, zoomDuration).Ease(Ease::InOutCubic))
        .InsertCallback(arrivalTime, {this,
                                      [this, target] {
                                          SetPinState(target, Current, true);
                                          SoundModel::Play(&SoundModel::FeatureUnlocked);
                                      }})
        .InsertCallback(arrivalTime + _revealDuration + _holdDuration, {this, [this] { CloseWindow(); }})
        .Target(this);
}

// The map may have fewer pins than the theme has worlds.
void WorldMapWindowController::SetPinState(int pin, int state, bool animate)
{
    if (pin < 0 || pin > LastPin())
        return;
    Animator& animator = *_worldMapPins[size_t(pin)];
    animator.SetInt("State", state);
    if (animate)
        animator.SetTrigger("Animate");
}

glm::vec2 WorldMapWindowController::GetPinPosition(int pin) const
{
    const glm::vec2 size = _mapObject->Size();
    const SceneObject& object = _worldMapPins[size_t(std::clamp(pin, 0, LastPin()))]->Owner();
    return (glm::vec2(object.AnchoredPosition()) + size / 2.f) / size;
}

void WorldMapWindowController::Center()
{
    _mapObject->SetLocalPosition(glm::vec3(0));
    for (Graphic* picture : _mapObject->GetAll<Graphic>())
        picture->MarkVerticesDirty(); // it is drawn around the pivot
}

} // namespace game
