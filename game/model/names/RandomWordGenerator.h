#pragma once

#include <optional>

#include <glm/vec2.hpp>

#include "engine/core/Object.h"
#include "game/Framework.h"

// Generates names that look as if players had made them up: bots have them, and a player may take one.
namespace game
{

// How a leaderboard bot behaves.
enum class BotProgressionBehaviourType
{
    NOOB = 1,
    NORMAL = 2,
    OVERTAKER = 3,
    NEMESIS = 4,
    TOP = 5
};

// A source for the parts of names.
class RandomWordGenerationSet : public Asset
{
public:
    static void Describe(TypeBuilder<RandomWordGenerationSet>& type);

    std::string TokenIdentifier, Example; // for summaries

    virtual std::string GetRandomWordPart() = 0;
    virtual void ResetState() {} // sets that go through a list start again
};

struct WordGeneratorTokenUnit
{
    static void Describe(TypeBuilder<WordGeneratorTokenUnit>& type);

    float ChanceToBeUsed = 0.5f;
    Ref<RandomWordGenerationSet> RandomGenerationSets; // may be null
};

class SyllableSet : public RandomWordGenerationSet
{
public:
    static void Describe(TypeBuilder<SyllableSet>& type);

    std::string GetRandomWordPart() override;
    void ResetState() override { _currentIndex = 0; }

private:
    std::vector<std::string> _syllables;
    std::vector<std::string> _runtimeSyllables; // shuffled once per run
    bool _minimizeRepetition = false;
    size_t _currentIndex = 0;
};

class RandomNumberSet : public RandomWordGenerationSet
{
public:
    static void Describe(TypeBuilder<RandomNumberSet>& type);
    std::string GetRandomWordPart() override;

private:
    int _minDigits = 1;
    glm::vec2 _fromTo{0, 10000};
};

class MultiGenerationSet : public RandomWordGenerationSet
{
public:
    static void Describe(TypeBuilder<MultiGenerationSet>& type);
    std::string GetRandomWordPart() override;
    void ResetState() override;

private:
    std::vector<WordGeneratorTokenUnit> _subsets;
};

// One way of building a name.
struct WordGeneratorRule
{
    static void Describe(TypeBuilder<WordGeneratorRule>& type);

    float ChanceToUseThisRule = 0.5f;
    float ChanceToPutSymbolsBetweenParts = 0;
    std::vector<std::string> SpecialSymbols;
    std::vector<WordGeneratorTokenUnit> WordGeneratorTokenUnits;
    bool AllowCaseOverride = true;
    bool PreventTokensTouchingWithSameLetter = false;
    bool PreventSimilarTokens = false;
    std::vector<BotProgressionBehaviourType> DisableFor;

    std::string GenerateRandomOutput() const;
    bool IsSatisfactory(const std::string& token, const std::vector<std::string>& previousTokens) const;
    void ResetState() const;

    // For designers.
    std::string GetInspectorTitle() const;
    std::string GetExample() const;
};

class BaseRandomWordGenerator : public Asset
{
public:
    static void Describe(TypeBuilder<BaseRandomWordGenerator>& type);

    // Always gives the same name for the same arguments and player; empty if no rule may be used. Other
    // random draws aren't affected.
    std::optional<std::string> GenerateRandomLeaderboardName(int version, int generationIndex,
                                                             BotProgressionBehaviourType botType) const;
    static int RandomWeighted(const std::vector<float>& weights);
    void ResetState() const;
    std::string ListChances() const; // for designers

    std::vector<WordGeneratorRule> GeneratorRules;

private:
    float _chanceThresholdForAllUpper = 0.3f;
    float _chanceThresholdForAllLower = 0.6f;
    float _chanceThresholdForFirstLower = 0.65f;
};

} // namespace game
