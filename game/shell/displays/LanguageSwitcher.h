#pragma once

#include "engine/core/Component.h"
#include "game/Framework.h"

namespace game
{

// For testers: switches between some languages.
class LanguageSwitcher : public Component
{
public:
    static void Describe(TypeBuilder<LanguageSwitcher>& type);

    std::vector<std::string> Languages{"English (United States)", "Czech"};
    void SwitchLanguage();
};

} // namespace game
