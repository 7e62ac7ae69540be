#include "game/economy_ui/windows/NewUnitDiscoveredWindowController.h"

#include "framework/core/scene/ImageExtensionMethods.h"
#include "framework/core/scene/SceneObjectExtensions.h"
#include "framework/data/remote/RemoteConfigFetcher.h"
#include "game/model/economy/Economy.h"
#include "game/model/pools/Pools.h"
#include "game/skins/AGameModeSkin.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

bool CanSkipBuilding()
{
    return RemoteConfigFetcher::GetValueImmediately("allow_skip_merge_anim").Or(true);
}

} // namespace

void NewUnitDiscoveredWindowController::Describe(TypeBuilder<NewUnitDiscoveredWindowController>& type)
{
    using Self = NewUnitDiscoveredWindowController;
    type.Base<WindowControllerExtended>()
        .Field("build", &Self::_buildAnimTemplateSwitcher)
        .Field("title", &Self::_titleLocalize)
        .Field("titleTerm", &Self::_titleTerm)
        .Field("close", &Self::_closeButton)
        .Field("celebration", &Self::_celebration)
        .Field("closeHint", &Self::_closeHint)
        .Field("closeHintTarget", &Self::_closeHintTarget)
        .Field("closeHintDelay", &Self::_closeHintDelay)
        .Field("themed", &Self::_themedParts);
}

NewUnitDiscoveredContext NewUnitDiscoveredWindowController::ContextOfCurrentMode()
{
    GameMode& mode = *GameMode::Current();
    return {mode.Economy().CurrentLastUnitLevelDiscovered(), mode.GameModeSkin(), &mode.Economy()};
}

void NewUnitDiscoveredWindowController::PrepareToOpenWindow(const Any& context)
{
    WindowControllerExtended::PrepareToOpenWindow(context);
    SetClosable(CanSkipBuilding());
    if (_titleLocalize)
        _titleLocalize->SetTerm(_titleTerm.Term());
    const auto* typed = context.TryGet<NewUnitDiscoveredContext>();
    _context = typed ? *typed : ContextOfCurrentMode();
    _celebration->SetActive(false);
    ShowUnits();
    SoundModel::Play(&SoundModel::MergeEffectInWindow);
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
    _buildAnim =
        _buildAnimTemplateSwitcher->SetCurrentInstance<BuildAnimTemplate>(skin.UnitBuildAnimTemplate);

    Sprite* previousSprite = skin.GetUnitSkinByLevel(std::max(level - 1, 1))->SpriteFront();
    _buildAnim->OldUnit1->SetSprite(previousSprite);
    _buildAnim->OldUnit2->SetSprite(previousSprite);
    const bool hasNext = level < GameMode::Current()->Definition()->GetMaxUnitLevel();
    _buildAnim->NextUnit->Owner().Parent()->SetActive(hasNext);
    if (_buildAnim->AllFound)
        _buildAnim->AllFound->SetActive(!hasNext);
    if (hasNext)
        _buildAnim->NextUnit->SetSprite(skin.GetUnitSkinByLevel(level + 1)->SpriteFront());

    skin.ReskinNewUnitDiscoveredWindow(unit, _themedParts);
    SceneObject& built =
        Pools::BuildTemplates().Spawn(*skin.GetUnitBuildAnimTemplate(&unit), _buildAnim->BuildWrapper);
    built.SetLocalPosition({0, 0, 0});
    SetLayer(built, _buildAnim->BuildWrapper->Layer(), true); // the board has another camera
    _unitView = built.Get<AUnitView>();
    _unitView->ApplySkin(unit, skin.GetRoofNumber(unit));
    _buildAnim->BuildAnimController->InitializeForUnit(unit, *_unitView, _unitView->Get<Animator>());
    if (_buildAnim->MergeAnim)
        _buildAnim->MergeAnim->SetTrigger("Reset"); // done here, as a closing window would still play it
    _buildAnim->BuildAnimController->SignalOnComplete.Add(
        {this, &NewUnitDiscoveredWindowController::OnBuilt});

    if (_buildAnim->UnitName)
        _buildAnim->UnitName->SetText(Localization::Translate(unit.DisplayName));
    if (_buildAnim->UnitNameImage)
        SetSprite(*_buildAnim->UnitNameImage, unit.NameSprite());
    if (_buildAnim->EarningsPerSecond)
        _buildAnim->EarningsPerSecond->SetCurrency(
            _context.Economy->PrimaryCurrency,
            _context.Economy->GetMainEconomyDefinition().GetUnitDefinition(level).EarningsPerSec());
}

void NewUnitDiscoveredWindowController::OnShow()
{
    WindowControllerExtended::OnShow();
    Listen(_closeButton->OnClick, &NewUnitDiscoveredWindowController::OnCloseClicked);
}

void NewUnitDiscoveredWindowController::OnBuilt()
{
    if (_buildAnim->MergeAnim)
        _buildAnim->MergeAnim->SetTrigger("Complete");
    SoundModel::Play(&SoundModel::SuccessCelebration);
    SetClosable(true);
    _celebration->SetActive(true);
    constexpr int LastLevelWithHint = 4; // three times are enough, and players of an event have seen them
    if (_closeHint && _context.NewUnitLevel <= LastLevelWithHint && GameMode::Current()->IsMainGameMode())
        _closeHint->ShowTapGuide(HandTarget::OnButton(*_closeHintTarget), -1, {}, false, _closeHintDelay);
}

void NewUnitDiscoveredWindowController::OnWindowClosed(bool onPreload)
{
    WindowControllerExtended::OnWindowClosed(onPreload);
    if (_closeHint)
        _closeHint->CancelRunningSequence();
    if (_unitView && Pools::Instance())
        Pools::BuildTemplates().Despawn(_unitView->Owner());
    _unitView = nullptr;
    if (_context.GameModeSkin)
        _context.GameModeSkin->UnReskinNewUnitDiscoveredWindow(_themedParts);
    if (_buildAnim)
    {
        _buildAnim->BuildAnimController->SignalOnComplete.Remove(
            {this, &NewUnitDiscoveredWindowController::OnBuilt});
        _buildAnim->BuildAnimController->Owner().SetActive(false);
    }
    _context = {};
}

} // namespace game
