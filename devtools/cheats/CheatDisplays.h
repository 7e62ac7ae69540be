#pragma once

#include "devtools/cheats/CheatsBaseToggle.h"
#include "devtools/cheats/NumberFields.h"
#include "devtools/cheats/Spinner.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

// The rows of a panel: one class for each kind of value or command.
namespace devtools
{

using engine::Ref;

class CheatDisplayBase : public CheatsBaseToggle
{
public:
    static void Describe(engine::TypeBuilder<CheatDisplayBase>& type);
    Ref<engine::AText> Title;
    Ref<engine::Image> BackgroundImage;
};

class CheatsMethodDisplay : public CheatDisplayBase
{
public:
    static void Describe(engine::TypeBuilder<CheatsMethodDisplay>& type);
    Ref<engine::Button> Button;
    Ref<engine::SceneObject> ExpandingViewIndicator;
};

class CheatsSelectItemDisplay : public CheatDisplayBase
{
public:
    static void Describe(engine::TypeBuilder<CheatsSelectItemDisplay>& type);
    Ref<engine::Button> Button;
};

class CheatsSubCategoryDisplay : public CheatDisplayBase
{
public:
    static void Describe(engine::TypeBuilder<CheatsSubCategoryDisplay>& type);
    Ref<engine::Button> Button;
};

class CheatsValueDisplay : public CheatDisplayBase
{
public:
    static void Describe(engine::TypeBuilder<CheatsValueDisplay>& type);
    Ref<engine::Image> UpdateProgressImage;
    int DisplayUsagePriority = 0;
};

class CheatsBoolDisplay : public CheatsValueDisplay
{
public:
    static void Describe(engine::TypeBuilder<CheatsBoolDisplay>& type);
    Ref<engine::Toggle> Toggle;
};

class CheatsEnumDisplay : public CheatsValueDisplay
{
public:
    static void Describe(engine::TypeBuilder<CheatsEnumDisplay>& type);
    std::vector<Ref<engine::SceneObject>> DisableOnReadOnly;
    Ref<engine::AText> Value;
    Ref<devtools::Spinner> Spinner;
    Ref<engine::Button> UpButton, DownButton;
    Ref<engine::LayoutElement> ContentLayoutElement;
};

class CheatsNumberDisplay : public CheatsValueDisplay
{
public:
    static void Describe(engine::TypeBuilder<CheatsNumberDisplay>& type);
    std::vector<Ref<engine::SceneObject>> DisableOnReadOnly;
    Ref<NumberSpinnerInputField> NumberSpinner;
    Ref<IncrementNumberButton> UpNumberButton, DownNumberButton;
};

class CheatsReadOnlyDisplay : public CheatsValueDisplay
{
public:
    static void Describe(engine::TypeBuilder<CheatsReadOnlyDisplay>& type);
    Ref<engine::AText> ValueText;
};

class CheatsStringDisplay : public CheatsValueDisplay
{
public:
    static void Describe(engine::TypeBuilder<CheatsStringDisplay>& type);
    Ref<engine::InputField> InputField;
};

} // namespace devtools
