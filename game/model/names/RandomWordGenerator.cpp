#include "game/model/names/RandomWordGenerator.h"

#include <cmath>
#include <numeric>

#include <fmt/format.h>

#include "engine/base/Unicode.h"
#include "engine/base/Utf8.h"
#include "framework/core/AGame.h"
#include "framework/core/random/RandomStateScope.h"
#include "services/IDromUserIDProvider.h"

namespace game
{
namespace
{

constexpr int MaxRedraws = 5;

float RandomFraction()
{
    return random::Range(0.f, 1.f);
}

std::string PlayerID()
{
    const Ref<IDromUserIDProvider> provider = AGame::Service<IDromUserIDProvider>();
    return provider ? provider->GetDromUserID() : std::string();
}

std::u32string Characters(std::string_view text)
{
    std::u32string characters;
    for (size_t offset = 0; offset < text.size();)
        characters += utf8::Next(text, offset);
    return characters;
}

std::string WithFirstLower(const std::string& text)
{
    if (text.empty())
        return text;
    size_t offset = 0;
    std::string lowered;
    utf8::Append(lowered, unicode::ToLower(utf8::Next(text, offset)));
    return lowered + text.substr(offset);
}

std::string DescribePart(const WordGeneratorTokenUnit& unit, const std::string& text, const char* fallback)
{
    const std::string& shown = text.empty() ? fallback : text;
    return unit.ChanceToBeUsed < 1 ? "(" + shown + ")" : shown;
}

} // namespace

// ---- Sets -------------------------------------------------------------------------------------------

void RandomWordGenerationSet::Describe(TypeBuilder<RandomWordGenerationSet>& type)
{
    type.Base<Asset>()
        .Field("identifier", &RandomWordGenerationSet::TokenIdentifier)
        .Field("example", &RandomWordGenerationSet::Example);
}

void WordGeneratorTokenUnit::Describe(TypeBuilder<WordGeneratorTokenUnit>& type)
{
    type.Field("chance", &WordGeneratorTokenUnit::ChanceToBeUsed)
        .Field("set", &WordGeneratorTokenUnit::RandomGenerationSets);
}

void SyllableSet::Describe(TypeBuilder<SyllableSet>& type)
{
    type.Base<RandomWordGenerationSet>()
        .Field("syllables", &SyllableSet::_syllables)
        .Field("minimizeRepetition", &SyllableSet::_minimizeRepetition);
}

std::string SyllableSet::GetRandomWordPart()
{
    if (_syllables.empty())
        return {};
    if (!_minimizeRepetition)
        return _syllables[size_t(random::Range(0, int(_syllables.size())))];
    if (_runtimeSyllables.empty())
    {
        // Seeded only by the player: the names are the same every day, whichever is drawn first.
        const RandomStateScope scope(StableHash(PlayerID()));
        _runtimeSyllables = _syllables;
        for (size_t i = _runtimeSyllables.size() - 1; i > 0; --i)
            std::swap(_runtimeSyllables[i], _runtimeSyllables[size_t(random::Range(0, int(i) + 1))]);
    }
    const std::string& syllable = _runtimeSyllables[_currentIndex];
    _currentIndex = (_currentIndex + 1) % _runtimeSyllables.size();
    return syllable;
}

void RandomNumberSet::Describe(TypeBuilder<RandomNumberSet>& type)
{
    type.Base<RandomWordGenerationSet>()
        .Field("minDigits", &RandomNumberSet::_minDigits)
        .Field("fromTo", &RandomNumberSet::_fromTo);
}

std::string RandomNumberSet::GetRandomWordPart()
{
    return fmt::format("{:0{}}", std::lround(random::Range(_fromTo.x, _fromTo.y)), std::max(1, _minDigits));
}

void MultiGenerationSet::Describe(TypeBuilder<MultiGenerationSet>& type)
{
    type.Base<RandomWordGenerationSet>().Field("subsets", &MultiGenerationSet::_subsets);
}

std::string MultiGenerationSet::GetRandomWordPart()
{
    std::vector<float> chances;
    for (const WordGeneratorTokenUnit& subset : _subsets)
        chances.push_back(subset.RandomGenerationSets ? subset.ChanceToBeUsed : 0);
    if (std::accumulate(chances.begin(), chances.end(), 0.f) <= 0)
        return {};
    return _subsets[size_t(BaseRandomWordGenerator::RandomWeighted(chances))]
        .RandomGenerationSets->GetRandomWordPart();
}

void MultiGenerationSet::ResetState()
{
    for (const WordGeneratorTokenUnit& subset : _subsets)
        if (subset.RandomGenerationSets)
            subset.RandomGenerationSets->ResetState();
}

// ---- Rules ------------------------------------------------------------------------------------------

void WordGeneratorRule::Describe(TypeBuilder<WordGeneratorRule>& type)
{
    using Self = WordGeneratorRule;
    type.Field("chance", &Self::ChanceToUseThisRule)
        .Field("symbolChance", &Self::ChanceToPutSymbolsBetweenParts)
        .Field("symbols", &Self::SpecialSymbols)
        .Field("parts", &Self::WordGeneratorTokenUnits)
        .Field("allowCaseOverride", &Self::AllowCaseOverride)
        .Field("preventTouchingSameLetter", &Self::PreventTokensTouchingWithSameLetter)
        .Field("preventSimilar", &Self::PreventSimilarTokens)
        .Field("disableFor", &Self::DisableFor);
}

std::string WordGeneratorRule::GenerateRandomOutput() const
{
    std::string text;
    std::vector<std::string> placed;
    for (const WordGeneratorTokenUnit& unit : WordGeneratorTokenUnits)
    {
        if (RandomFraction() >= unit.ChanceToBeUsed || !unit.RandomGenerationSets)
            continue;
        std::string part = unit.RandomGenerationSets->GetRandomWordPart();
        for (int i = 0; i < MaxRedraws && !IsSatisfactory(part, placed); ++i)
            part = unit.RandomGenerationSets->GetRandomWordPart();

        if (!placed.empty() && RandomFraction() < ChanceToPutSymbolsBetweenParts && !part.empty() &&
            !SpecialSymbols.empty())
        {
            size_t offset = 0;
            const char32_t first = utf8::Next(part, offset);
            if (unicode::IsDigit(first) || (unicode::IsLetter(first) && unicode::ToLower(first) != first))
                text += SpecialSymbols[size_t(random::Range(0, int(SpecialSymbols.size())))];
        }
        text += part;
        placed.push_back(std::move(part));
    }
    return text;
}

bool WordGeneratorRule::IsSatisfactory(const std::string& token,
                                       const std::vector<std::string>& previousTokens) const
{
    const std::string lowered = unicode::ToLower(token);
    const std::string_view trimmed = unicode::Trim(lowered);
    if (PreventSimilarTokens)
        for (const std::string& previous : previousTokens)
        {
            const std::string loweredPrevious = unicode::ToLower(previous);
            const std::string_view other = unicode::Trim(loweredPrevious);
            if (other.find(trimmed) != std::string_view::npos ||
                trimmed.find(other) != std::string_view::npos)
                return false;
        }
    if (!PreventTokensTouchingWithSameLetter || previousTokens.empty())
        return true;
    const std::u32string last = Characters(unicode::ToLower(previousTokens.back()));
    const std::u32string next = Characters(trimmed);
    if (last.empty() || next.empty())
        return true;
    return last.back() != next.front() &&
           (last.size() < 2 || next.size() < 2 || last.substr(last.size() - 2) != next.substr(0, 2));
}

void WordGeneratorRule::ResetState() const
{
    for (const WordGeneratorTokenUnit& unit : WordGeneratorTokenUnits)
        if (unit.RandomGenerationSets)
            unit.RandomGenerationSets->ResetState();
}

std::string WordGeneratorRule::GetExample() const
{
    std::string example;
    for (const WordGeneratorTokenUnit& unit : WordGeneratorTokenUnits)
        if (unit.RandomGenerationSets)
            example += DescribePart(unit, unit.RandomGenerationSets->Example, "Undefined");
    return example;
}

std::string WordGeneratorRule::GetInspectorTitle() const
{
    std::string title;
    for (const WordGeneratorTokenUnit& unit : WordGeneratorTokenUnits)
        if (unit.RandomGenerationSets)
            title += (title.empty() ? "" : " + ") +
                     DescribePart(unit, unit.RandomGenerationSets->TokenIdentifier, "UnnamedRule");
    return title + " = " + GetExample();
}

// ---- Names ------------------------------------------------------------------------------------------

void BaseRandomWordGenerator::Describe(TypeBuilder<BaseRandomWordGenerator>& type)
{
    using Self = BaseRandomWordGenerator;
    type.Base<Asset>()
        .Field("allUpper", &Self::_chanceThresholdForAllUpper)
        .Field("allLower", &Self::_chanceThresholdForAllLower)
        .Field("firstLower", &Self::_chanceThresholdForFirstLower)
        .Field("rules", &Self::GeneratorRules);
}

std::optional<std::string>
BaseRandomWordGenerator::GenerateRandomLeaderboardName(int version, int generationIndex,
                                                       BotProgressionBehaviourType botType) const
{
    const auto seed = uint32_t(version) + uint32_t(generationIndex) + uint32_t(StableHash(PlayerID()));
    const RandomStateScope scope{int32_t(seed)};

    std::vector<const WordGeneratorRule*> candidates;
    std::vector<float> chances;
    for (const WordGeneratorRule& rule : GeneratorRules)
        if (std::ranges::find(rule.DisableFor, botType) == rule.DisableFor.end())
        {
            candidates.push_back(&rule);
            chances.push_back(rule.ChanceToUseThisRule);
        }
    if (candidates.empty())
        return {};

    const WordGeneratorRule& rule = *candidates[size_t(RandomWeighted(chances))];
    std::string name = rule.GenerateRandomOutput();
    const float letterCase = RandomFraction();
    if (!rule.AllowCaseOverride)
        return name;
    if (letterCase < _chanceThresholdForAllUpper)
        return unicode::ToUpper(name);
    if (letterCase < _chanceThresholdForAllLower)
        return unicode::ToLower(name);
    return letterCase < _chanceThresholdForFirstLower ? WithFirstLower(name) : name;
}

int BaseRandomWordGenerator::RandomWeighted(const std::vector<float>& weights)
{
    const float drawn = std::accumulate(weights.begin(), weights.end(), 0.f) * RandomFraction();
    float sum = 0;
    for (size_t i = 0; i < weights.size(); ++i)
        if (drawn < (sum += weights[i]))
            return int(i);
    return int(weights.size()) - 1;
}

void BaseRandomWordGenerator::ResetState() const
{
    for (const WordGeneratorRule& rule : GeneratorRules)
        rule.ResetState();
}

std::string BaseRandomWordGenerator::ListChances() const
{
    std::vector<const WordGeneratorRule*> sorted;
    float total = 0;
    for (const WordGeneratorRule& rule : GeneratorRules)
    {
        sorted.push_back(&rule);
        total += rule.ChanceToUseThisRule;
    }
    std::ranges::stable_sort(sorted, std::greater{}, &WordGeneratorRule::ChanceToUseThisRule);
    std::string lines;
    for (size_t i = 0; i < sorted.size(); ++i)
        lines += fmt::format("{}{}: {}x {}", i == 0 ? "" : "\n", i + 1,
                             int(sorted[i]->ChanceToUseThisRule / total * 1000), sorted[i]->GetExample());
    return lines;
}

} // namespace game
