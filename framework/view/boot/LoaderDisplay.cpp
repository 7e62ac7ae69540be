#include "framework/view/boot/LoaderDisplay.h"

#include "framework/core/helpers/MathHelper.h"

namespace velk
{
namespace
{

constexpr float RoundingError = 0.001f; // the shares add up to just under 1, and players want to see 100%

} // namespace

void ABaseLoaderDisplay::Describe(TypeBuilder<ABaseLoaderDisplay>& type)
{
    type.Base<Component>()
        .Field("label", &ABaseLoaderDisplay::LoadPercentageText)
        .Field("bar", &ABaseLoaderDisplay::LoadingBarRect)
        .Field("spark", &ABaseLoaderDisplay::SparkRect);
}

void ABaseLoaderDisplay::OnStart()
{
    SetPercentage(0);
    _loader = Scenes::FindComponent<GameLoader>();
    if (_loader)
        _loader->SignalOnProgressChanged.Add({this, &ABaseLoaderDisplay::SetPercentage});
}

void ABaseLoaderDisplay::SetPercentage(float percentage)
{
    if (percentage < _currentPercentage)
        return;
    _currentPercentage = percentage;
    if (LoadPercentageText)
        LoadPercentageText->SetText(
            std::to_string(int(MathHelper::Saturate(percentage) * 100 + RoundingError)) + "%");
    SetFillAmount(percentage);
    if (!LoadingBarRect || !SparkRect)
        return;
    const float filled = MathHelper::Saturate(percentage);
    const float end = LoadingBarRect->MirrorsChildren() ? 1 - filled : filled;
    glm::vec3 spark = SparkRect->LocalPosition();
    spark.x = LoadingBarRect->GetRect().Lerp(glm::vec2(end)).x;
    SparkRect->SetLocalPosition(spark);
}

void LoaderDisplay::Describe(TypeBuilder<LoaderDisplay>& type)
{
    type.Base<ABaseLoaderDisplay>().Field("fill", &LoaderDisplay::ImageLoading);
}

void LoaderDisplaySliced::Describe(TypeBuilder<LoaderDisplaySliced>& type)
{
    type.Base<ABaseLoaderDisplay>().Field("fill", &LoaderDisplaySliced::ProgressBar);
}

} // namespace velk
