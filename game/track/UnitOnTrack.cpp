#include "game/track/UnitOnTrack.h"

#include "engine/base/Euler.h"
#include "engine/ui/Canvas.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/board/items/SlotUnitController.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

const glm::quat NoseDownToForward = FromEuler({90, 0, 180}); // units are drawn nose down

} // namespace

void UnitOnTrack::Describe(TypeBuilder<UnitOnTrack>& type)
{
    type.Base<EarningUnit>()
        .Implements<IPointerDownHandler>()
        .Field("image", &UnitOnTrack::_image)
        .Field("ground", &UnitOnTrack::_ground)
        .Field("turboTrail", &UnitOnTrack::_turboTrail)
        .Field("flyInDuration", &UnitOnTrack::_trackTweenDuration)
        .Field("flyInEase", &UnitOnTrack::_trackTweenEase);
}

bool UnitOnTrack::AllowManualSpeedBoosting()
{
    return RemoteConfigFetcher::GetValueImmediately("allow_manual_speed_boosting").Or(true);
}

void UnitOnTrack::Initialize(Spline& track, GameMode& mode, const SlotUnitController& unit,
                             float startPosition, bool isTurboTrailActive, bool isOnLoad,
                             bool tweenUnitsOnSpawn)
{
    _track = &track;
    if (_ground)
    {
        _ground->SetParent(&track.Owner(), false);
        _ground->SetAsFirstSibling();
    }
    const AUnitSkinDefinition& skin = *mode.GameModeSkin()->GetUnitSkinByLevel(unit.Level());
    ApplySkin(skin);
    if (_turboTrail)
    {
        Color color = skin.GetTurboTrailColor();
        color.A = 1;
        _turboTrail->SetColors(Gradient(color, color));
    }
    _originPosition = unit.Owner().Position();
    if (isOnLoad || !tweenUnitsOnSpawn)
        _tweenOverride = 1;
    else
        TweenToTrack(*mode.OverlayCanvas());
    EarningUnit::Initialize(mode, unit.Level(), startPosition, isTurboTrailActive, isOnLoad);
}

void UnitOnTrack::ApplySkin(const AUnitSkinDefinition& skin)
{
    if (_image)
        _image->SetSprite(skin.SpriteTop());
}

// ---- Position -------------------------------------------------------------------------------------

void UnitOnTrack::TweenToTrack(const Canvas& overlay)
{
    Owner().SetParent(&overlay.Owner()); // the board would hide it
    if (_turboTrail)
        _turboTrail->SetEnabled(false); // no stripe across the board
    _tweenOverride = 0;
    _tween = Tween::To([this] { return _tweenOverride; },
                       [this](float fraction) { _tweenOverride = fraction; }, 1.f, _trackTweenDuration);
    _tween.Ease(_trackTweenEase).Target(this).OnComplete({this, &UnitOnTrack::OnTrackReached});
}

void UnitOnTrack::OnTrackReached()
{
    Owner().SetParent(&_track->Owner());
    if (_turboTrail)
        _turboTrail->SetEnabled(true);
}

void UnitOnTrack::Simulate(float timeDelta)
{
    EarningUnit::Simulate(timeDelta);
    if (_track)
        SetPositionBySample(_track->SampleAtDistance(_track->Length() * CurrentPosition()));
}

void UnitOnTrack::SetPositionBySample(const Spline::Sample& sample)
{
    if (_tweenOverride >= 1)
        _track->Put(Owner(), sample.Location);
    else
        Owner().SetPosition(glm::mix(_originPosition, _track->Owner().TransformPoint(sample.Location),
                                     std::max(_tweenOverride, 0.f)));
    Owner().SetLocalRotation(RotationOn(sample));
    if (!_ground)
        return;
    if (_ground->Parent() == Owner().Parent())
        _ground->SetLocalPosition(Owner().LocalPosition());
    else
        _ground->SetPosition(Owner().Position());
    _ground->SetLocalRotation(Owner().LocalRotation());
}

void UnitOnTrack::OnSpawned()
{
    if (_turboTrail)
        _turboTrail->SetEnabled(true);
}

void UnitOnTrack::OnDespawned()
{
    _tween.Kill();
    if (_turboTrail)
        _turboTrail->SetEnabled(false);
    if (_ground)
        _ground->SetParent(&Owner(), false);
}

// ---- Speed ----------------------------------------------------------------------------------------

void UnitOnTrack::OnPointerDown(PointerRecord&)
{
    if (AllowManualSpeedBoosting())
        OnClicked();
}

void UnitOnTrack::OnClicked()
{
    SoundModel::Play(&SoundModel::ButtonClick);
    SetManualBoostActive(true);
}

void UnitOnTrack::SetTurboVisualsActive(bool active)
{
    if (_turboTrail)
        _turboTrail->SetEmitting(active);
}

// ---- Cars -----------------------------------------------------------------------------------------

void CarUnitOnTrack::Describe(TypeBuilder<CarUnitOnTrack>& type)
{
    type.Base<UnitOnTrack>()
        .Field("exhaust", &CarUnitOnTrack::_particleSystem)
        .Field("skidMarks", &CarUnitOnTrack::_skidMarkTrail);
}

glm::quat CarUnitOnTrack::RotationOn(const Spline::Sample& sample) const
{
    return sample.Rotation * NoseDownToForward;
}

void CarUnitOnTrack::SetTurboVisualsActive(bool active)
{
    UnitOnTrack::SetTurboVisualsActive(active);
    if (_skidMarkTrail)
        _skidMarkTrail->SetEmitting(!active);
}

void CarUnitOnTrack::OnSpawned()
{
    UnitOnTrack::OnSpawned();
    if (_particleSystem)
        _particleSystem->Play();
}

void CarUnitOnTrack::OnDespawned()
{
    if (_particleSystem)
        _particleSystem->Stop();
    UnitOnTrack::OnDespawned();
}

} // namespace game
