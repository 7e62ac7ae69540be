#pragma once

#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "engine/core/Component.h"
#include "engine/core/Signal.h"

namespace engine
{

class AText;

// Texts by term and language, from content/texts. The chosen language is kept in the preferences.
class Localization
{
public:
    // "English", "Czech"... in the order of content.
    static std::vector<std::string> Languages();
    static std::string CurrentLanguage();
    // An unknown language is logged and changes nothing.
    static void SetCurrentLanguage(const std::string& language);
    static bool IsRightToLeft();
    static Signal<>& OnLanguageChanged();

    static bool HasTerm(std::string_view term);
    static std::vector<std::string> Terms();
    // In the current language, else in the first one; an unknown term is returned as it is.
    static std::string Translate(std::string_view term, bool applyParameters = false,
                                 const SceneObject* parametersFrom = nullptr);
    static std::string TranslateTo(std::string_view language, std::string_view term);

    // Replaces each "{[NAME]}" with the value that the look-up returns; unknown names stay. A value that is a
    // term itself is translated if `localizeValues` is set.
    using Lookup = Func<std::optional<std::string>, const std::string&>;
    static std::string Substitute(std::string text, const Lookup& lookup, bool localizeValues = true);
    // Asks the parameter sources on the object.
    static std::string Substitute(std::string text, const SceneObject* parametersFrom);

    // For tests and content: adds or replaces.
    static void AddText(const std::string& language, const std::string& term, std::string text);
};

// Provides the values of placeholders; implemented by components next to a `Localize`.
class ILocalizationParameters
{
public:
    virtual ~ILocalizationParameters() = default;
    virtual std::optional<std::string> GetParameterValue(const std::string& name) = 0;
};

// Values set by name.
class LocalizationParameters : public Component, public ILocalizationParameters
{
public:
    static void Describe(TypeBuilder<LocalizationParameters>& type);

    void SetParameterValue(const std::string& name, std::string value, bool localizeNow = true);
    std::optional<std::string> GetParameterValue(const std::string& name) override;

private:
    std::vector<std::pair<std::string, std::string>> _values;
};

// Keeps the text next to it in the player's language.
class Localize : public Component
{
public:
    static void Describe(TypeBuilder<Localize>& type);

    const std::string& Term() const { return _term; }
    void SetTerm(std::string term); // also updates the text
    const std::string& Suffix() const { return _suffix; }
    void SetSuffix(std::string suffix);
    // Looks everything up again now.
    void OnLocalize();

    void OnEnable() override;
    void OnDisable() override;

private:
    std::string _term, _prefix, _suffix;
};

} // namespace engine
