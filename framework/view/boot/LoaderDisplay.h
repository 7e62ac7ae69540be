#pragma once

#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/view/boot/GameLoader.h"
#include "framework/view/progress/AnchoredProgressBarFill.h"

namespace velk
{

// Shows the loading progress as a bar with a spark at its edge, and as a label. It never moves backwards.
class ABaseLoaderDisplay : public Component
{
public:
    static void Describe(TypeBuilder<ABaseLoaderDisplay>& type);

    // Each of these may be null.
    Ref<AText> LoadPercentageText;
    Ref<SceneObject> LoadingBarRect;
    Ref<SceneObject> SparkRect;

    virtual void SetPercentage(float percentage);
    virtual void SetFillAmount(float amount) = 0;

    void OnStart() override;

private:
    float _currentPercentage = 0;
    Ref<GameLoader> _loader;
};

class LoaderDisplay : public ABaseLoaderDisplay
{
public:
    static void Describe(TypeBuilder<LoaderDisplay>& type);
    void SetFillAmount(float amount) override { ImageLoading->SetFillAmount(amount); }
    Ref<Image> ImageLoading; // must be a filled image
};

// For a bar with round ends.
class LoaderDisplaySliced : public ABaseLoaderDisplay
{
public:
    static void Describe(TypeBuilder<LoaderDisplaySliced>& type);
    void SetFillAmount(float amount) override { ProgressBar->SetFillAmount(amount); }
    Ref<AnchoredProgressBarFill> ProgressBar;
};

} // namespace velk
