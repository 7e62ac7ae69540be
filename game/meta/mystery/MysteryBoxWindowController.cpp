#include "game/meta/mystery/MysteryBoxWindowController.h"

#include "engine/ui/Text.h"
#include "game/meta/mystery/MysteryBoxManager.h"
#include "game/model/save/SaveData.h"
#include "game/shell/mode/GameMode.h"
#include "game/skins/SoundModel.h"

namespace game
{
namespace
{

constexpr double PuzzleAnimDuration = 3.66; // seconds
constexpr double OpeningDuration = 1.25;

MysteryBoxManager& Boxes()
{
    return *AGame::Service<MysteryBoxManager>();
}

} // namespace

void MysteryBoxWindowController::Describe(TypeBuilder<MysteryBoxWindowController>& type)
{
    using Self = MysteryBoxWindowController;
    type.Base<FeatureWindowController>()
        .Operation("FirstTimeOpen", &Self::FirstTimeOpen)
        .Operation("PlayKeySound", &Self::PlayKeySound)
        .Field("claimOverlay", &Self::_claimOverlay)
        .Field("smallBoxes", &Self::_intermediateBoxesParent)
        .Field("claim", &Self::_claimButton)
        .Field("animator", &Self::_mysteryBoxAnimator)
        .Field("count", &Self::_puzzleCountDisplay)
        .Field("glow", &Self::_glowIcon)
        .Field("boxes", &Self::_mysteryBoxKeysButtonsControllers);
}

// Listens even while the window is closed: a watched video may be reported late.
void MysteryBoxWindowController::OnCreate()
{
    FeatureWindowController::OnCreate();
    for (const Ref<MysteryBoxKeyButtonController>& box : _mysteryBoxKeysButtonsControllers)
        box->VideoButton().SignalVideoWatched.Add({this, &MysteryBoxWindowController::OnVideoCompleted});
}

void MysteryBoxWindowController::OnShow()
{
    FeatureWindowController::OnShow();
    Listen(_claimButton->OnClick, &MysteryBoxWindowController::ClaimMysteryBox);
}

void MysteryBoxWindowController::PrepareToOpenWindow(const Any& context)
{
    FeatureWindowController::PrepareToOpenWindow(context);
    _mysteryBoxAnimator->SetTrigger("SkipAnimation");
    UpdateShownPuzzlePieceCount();
    UpdateWindow();
}

void MysteryBoxWindowController::OnWindowClosed(bool onPreload)
{
    FeatureWindowController::OnWindowClosed(onPreload);
    _showRoutine.Stop();
    _hold.reset();
}

void MysteryBoxWindowController::PlayKeySound()
{
    SoundModel::Play(&SoundModel::KeyTurn);
}

void MysteryBoxWindowController::UpdateShownPuzzlePieceCount()
{
    const int keys = SaveData::AppData()->CurrentAmountOfMysteryBoxKeys;
    _puzzleCountDisplay->SetText(std::to_string(keys) + "/" +
                                 std::to_string(Boxes().GetRequiredAmountOfKeys()));
    _mysteryBoxAnimator->SetInt("PuzzleCount", keys);
}

void MysteryBoxWindowController::UpdateWindow()
{
    const bool isClaimable = Boxes().HasAllKeys();
    _claimOverlay->SetActive(isClaimable);
    _glowIcon->SetActive(isClaimable);
    _mysteryBoxAnimator->SetBool("Claimable", isClaimable);
    _intermediateBoxesParent->SetActive(!isClaimable && !_hold);

    Boxes().PrepareNextReward();
    const int next = Boxes().SubBoxToOpenNext();
    for (int i = 0; i < int(_mysteryBoxKeysButtonsControllers.size()); ++i)
        _mysteryBoxKeysButtonsControllers[size_t(i)]->UpdateButton(
            SaveData::AppData()->LatestRecordedMysteryRewards.Get()[size_t(i)],
            i < next    ? MysteryBoxButtonState::Collected
            : i == next ? MysteryBoxButtonState::Available
                        : MysteryBoxButtonState::Locked);
}

// ---- The small boxes --------------------------------------------------------------------------------

// Waits during a mode change, when a reward can't be given.
void MysteryBoxWindowController::OnVideoCompleted()
{
    GameMode::DoWhenLoaded({this, [this] {
                                const size_t box = size_t(Boxes().SubBoxToOpenNext());
                                if (_mysteryBoxKeysButtonsControllers[box]->VideoButton().WasRewardFree())
                                    FirstTimeOpen();
                                else
                                    OnBoxOpened(true);
                            }});
}

void MysteryBoxWindowController::OnBoxOpened(std::optional<bool> watchedVideo)
{
    const int opened = Boxes().SubBoxToOpenNext();
    const MysteryBoxRecordsEntry reward = Boxes().ClaimVideoBoxReward(watchedVideo);
    if (opened < MysteryBoxManager::NumSubBoxes - 1)
    {
        UpdateWindow();
        return;
    }
    _mysteryBoxKeysButtonsControllers.back()->UpdateButton(reward, MysteryBoxButtonState::Collected);
    _showRoutine = Start(ShowNewKey());
}

Routine MysteryBoxWindowController::ShowNewKey()
{
    co_await NextFrame(); // the reward's pop-up begins
    co_await While(&NotificationQueueManager::DisplayingNotification);
    UpdateShownPuzzlePieceCount();
    co_await Seconds(PuzzleAnimDuration);
    UpdateWindow();
}

// ---- The big box ------------------------------------------------------------------------------------

void MysteryBoxWindowController::ClaimMysteryBox()
{
    if (!Boxes().CanClaimMysteryBox())
        return;
    _hold.emplace(*this);
    _showRoutine = Start(ShowOpening());
    Boxes().ClaimMysteryBox();
    _mysteryBoxAnimator->SetTrigger("Open");
    SoundModel::Play(&SoundModel::BoxUnlock);
    UpdateShownPuzzlePieceCount();
    UpdateWindow();
}

Routine MysteryBoxWindowController::ShowOpening()
{
    co_await Seconds(OpeningDuration);
    _hold.reset();
    co_await NextFrame();
    co_await While(&NotificationQueueManager::DisplayingNotification);
    _mysteryBoxAnimator->SetTrigger("Reset");
    UpdateWindow();
}

} // namespace game
