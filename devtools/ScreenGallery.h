#pragma once

#include "engine/ui/Text.h"
#include "framework/view/boot/GameLoader.h"
#include "framework/view/window/WindowDefinition.h"

namespace devtools
{

// Starts the gallery of screens and windows: `./play --scene ScreenGallery`.
class ScreenGalleryLoader : public velk::GameLoader
{
public:
    static void Describe(engine::TypeBuilder<ScreenGalleryLoader>& type);

    std::string FirstScreen;

    engine::Routine OpenFirstScreen() override;
};

// Shows what a window answered.
class AnswerLabel : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<AnswerLabel>& type);
    void Show(velk::WindowReturnData answer);
};

} // namespace devtools
