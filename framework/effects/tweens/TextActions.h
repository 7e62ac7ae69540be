#pragma once

#include "engine/motion/UiTweens.h"
#include "engine/ui/Text.h"
#include "framework/effects/tweens/GraphicActions.h"

// Tween actions for texts with a style ("SdfText") and plain ones.
namespace velk
{

// Types the new text over the existing one.
template <class T>
struct ATypeTextTweenAction : ATweenToAction<T, std::string>
{
    static void Describe(TypeBuilder<ATypeTextTweenAction>& type)
    {
        type.template Base<ATweenToAction<T, std::string>>()
            .Field("rich", &ATypeTextTweenAction::RichTextEnabled)
            .Field("scramble", &ATypeTextTweenAction::ScrambleMode)
            .Field("scrambleChars", &ATypeTextTweenAction::ScrambleChars);
    }
    bool RichTextEnabled = true; // tags are never shown
    engine::ScrambleMode ScrambleMode = engine::ScrambleMode::None;
    std::string ScrambleChars;

    Tween GetTween(T& text) const override
    {
        return TweenText(text, this->EndValue, this->Duration, RichTextEnabled, ScrambleMode, ScrambleChars);
    }
};

struct TextTextTweenAction : ATypeTextTweenAction<PlainText>
{
};
struct TextColorTweenAction : AColorTweenAction<PlainText>
{
};
struct TextFadeTweenAction : AFadeTweenAction<PlainText>
{
};
struct TextBlendableColorTweenAction : ABlendableColorTweenAction<PlainText>
{
};

struct SdfTextTextTweenAction : ATypeTextTweenAction<Text>
{
};
struct SdfTextColorTweenAction : AColorTweenAction<Text>
{
};
struct SdfTextFadeTweenAction : AFadeTweenAction<Text>
{
};

struct SdfTextFaceColorTweenAction : ATweenCallAction<Text, const Color&, TweenFaceColor>
{
};
struct SdfTextFaceFadeTweenAction : ATweenCallAction<Text, float, TweenFaceFade>
{
};
struct SdfTextOutlineColorTweenAction : ATweenCallAction<Text, const Color&, TweenOutlineColor>
{
};
struct SdfTextGlowColorTweenAction : ATweenCallAction<Text, const Color&, TweenGlowColor>
{
};

struct SdfTextFontSizeTweenAction : ATweenToAction<Text>
{
    Tween GetTween(Text& text) const override { return TweenFontSize(text, EndValue, Duration); }
};

struct SdfTextScaleTweenAction : ATweenToAction<Text>
{
    Tween GetTween(Text& text) const override { return TweenScale(text.Owner(), EndValue, Duration); }
};

struct SdfTextMaxVisibleCharactersTweenAction : ATweenToAction<Text, int>
{
    Tween GetTween(Text& text) const override { return TweenVisibleCharacters(text, EndValue, Duration); }
};

} // namespace velk
