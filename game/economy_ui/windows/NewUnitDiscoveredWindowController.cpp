#include "game/economy_ui/windows/NewUnitDiscoveredWindowController.h"

#include "engine/motion/ObjectTweens.h"
#include "engine/ui/Localise.h"
#include "framework/data/currency/LargeCurrencyFormatter.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/shell/economy/Economy.h"
#include "game/shell/sound/SoundModel.h"
#include "game/track/skins/AGameModeSkin.h"
#include "game/track/skins/units/AUnitSkinDefinition.h"

namespace game
{
namespace
{

constexpr double ShortenedFrom = 1'000'000;
constexpr float MeetingPart = 0.35f;        // of the wait: the old units drive together
constexpr float AppearanceDuration = 0.45f; // seconds

bool MaySkipBuilding()
{
    return RemoteConfigFetcher::GetValueImmediately("allow_skip_merge_anim").Or(true);
}

} // namespace

void NewUnitDiscoveredWindowController::Describe(TypeBuilder<NewUnitDiscoveredWindowController>& type)
{
    using Self = NewUnitDiscoveredWindowController;
    type.Base<WindowControllerExtended>()
        .Field("close", &Self::_closeButton)
        .Field("oldUnit1", &Self::_oldUnit1)
        .Field("oldUnit2", &Self::_oldUnit2)
        .Field("newUnit", &Self::_newUnit)
        .Field("nextUnit", &Self::_nextUnit)
        .Field("next", &Self::_nextUnitRoot)
        .Field("name", &Self::_unitName)
        .Field("earnings", &Self::_earningsPerSecond)
        .Field("celebration", &Self::_celebration)
        .Field("wait", &Self::_waitDuration);
}

NewUnitContext NewUnitDiscoveredWindowController::ContextOfCurrentMode()
{
    GameMode& mode = *GameMode::Current();
    return {mode.Economy().CurrentLastUnitLevelDiscovered(), mode.GameModeSkin(), &mode.Economy()};
}

void NewUnitDiscoveredWindowController::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    const auto* typed = context.TryGet<NewUnitContext>();
    _context = typed ? *typed : ContextOfCurrentMode();
    SetClosable(MaySkipBuilding());
    ShowUnits();
}

void NewUnitDiscoveredWindowController::SetClosable(bool closable)
{
    _closeButton->Owner().SetActive(closable);
    CloseWindowOnBackPress = closable;
}

void NewUnitDiscoveredWindowController::ShowUnits()
{
    const AGameModeSkin& skin = *_context.GameModeSkin;
    const int level = _context.NewUnitLevel;
    const AUnitSkinDefinition& unit = *skin.GetUnitSkinByLevel(level);
    Sprite* old = skin.GetUnitSkinByLevel(std::max(level - 1, 1))->SpriteFront();
    _oldUnit1->SetSprite(old);
    _oldUnit2->SetSprite(old);
    _newUnit->SetSprite(unit.SpriteLarge());
    _unitName->SetText(Localisation::Translate(unit.DisplayName));
    _earningsPerSecond->SetText(
        LargeCurrencyFormatter::Convert(_context.Economy->GetUnitEarnings(level), ShortenedFrom) + "/s");

    const bool hasNext = level < GameMode::Current()->Definition()->GetMaxUnitLevel();
    _nextUnitRoot->SetActive(hasNext);
    if (hasNext)
        _nextUnit->SetSprite(skin.GetUnitSkinByLevel(level + 1)->SpriteFront());
}

void NewUnitDiscoveredWindowController::OnShow()
{
    WindowControllerExtended::OnShow();
    _closeButton->OnClick.Add({this, &NewUnitDiscoveredWindowController::OnCloseClicked});
    PlayBuilding();
}

void NewUnitDiscoveredWindowController::OnHide()
{
    _closeButton->OnClick.Remove({this, &NewUnitDiscoveredWindowController::OnCloseClicked});
    _building.Kill(true);
    WindowControllerExtended::OnHide();
}

void NewUnitDiscoveredWindowController::OnWindowClosed(bool onPreload)
{
    WindowControllerExtended::OnWindowClosed(onPreload);
    _context = {};
}

void NewUnitDiscoveredWindowController::PlayBuilding()
{
    SoundModel::Play(&SoundModel::MergeEffectInWindow);
    if (_celebration)
        _celebration->SetActive(false);
    SceneObject& built = _newUnit->Owner();
    built.SetLocalScale(0);
    const float meeting = _waitDuration * MeetingPart;
    _building = Tween::Sequence();
    for (const Ref<Image>& old : {_oldUnit1, _oldUnit2})
    {
        SceneObject& car = old->Owner();
        const glm::vec3 start = car.AnchoredPosition();
        car.SetActive(true);
        _building.Insert(0, TweenAnchoredPosition(car, built.AnchoredPosition(), meeting).Ease(Ease::InBack));
        _building.InsertCallback(meeting, {this, [&car, start]
                                           {
                                               car.SetActive(false);
                                               car.SetAnchoredPosition(start); // for the next time
                                           }});
    }
    _building.Insert(meeting, TweenScale(built, 1, AppearanceDuration).Ease(Ease::OutBack));
    _building.InsertCallback(_waitDuration, {this, &NewUnitDiscoveredWindowController::OnBuilt});
    _building.Target(this);
}

void NewUnitDiscoveredWindowController::OnBuilt()
{
    SoundModel::Play(&SoundModel::SuccessCelebration);
    SetClosable(true);
    if (_celebration)
        _celebration->SetActive(true);
}

} // namespace game
