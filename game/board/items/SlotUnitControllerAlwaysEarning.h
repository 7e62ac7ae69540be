#pragma once

#include "framework/data/currency/CurrencyAmount.h"
#include "game/board/items/SlotUnitController.h"

namespace game
{

class EarningUnit;
class FinishLine;

// A unit in a mode without a road: it earns in its slot and shows its progress.
class SlotUnitControllerAlwaysEarning : public SlotUnitController
{
public:
    static void Describe(TypeBuilder<SlotUnitControllerAlwaysEarning>& type);

    bool IsCurrentlyClickable() const override { return false; }
    bool ProcessClick() override { return false; }
    void OnAnySlotDragEnd() override;
    void OnFrame() override;
    void OnDespawned() override;
    void TweenFrom(glm::vec3 worldPosition, float seconds) override;
    int CompleteAllTweens() override;

protected:
    void OnInitialize(bool isOnLoad) override;
    void ApplySkin(AUnitSkinDefinition& skin) override;
    void ChangeEarning(bool earning, bool isOnLoad) override;
    void SetEarningVisual(bool) override {} // never pale

    virtual void OnFinishReached(CurrencyAmount earnings);
    virtual Color GetEarningFillColor() const { return _earningFillColor; }
    virtual Color GetEarningFillHighlightColor() const { return _earningFillHighlightColor; }

private:
    void LinkEarningUnit(EarningUnit* unit);
    void UpdateSpeed();
    void UpdateProgress();

    Ref<EarningUnit> _linkedEarningUnit;
    Listening _listeningToEarningUnit;
    Ref<Animator> _speedAnimator; // may be null, like all members here
    std::vector<Ref<Image>> _earningProgressFill;
    Ref<CanvasGroup> _earningProgressBar;
    Ref<SceneObject> _earningFillHighlightGlow;
    Ref<FinishLine> _earningDisplay;
    float _earningFillMin = 0, _earningFillMax = 1; // a ring may start and end at other values
    float _earningFillHighlightThreshold = 0.75f;   // nearly there
    Color _earningFillColor = Color(), _earningFillHighlightColor = Color(0, 1, 0);
};

} // namespace game
