#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "framework/data/storage/SavedDefinition.h"

using namespace velk;

namespace
{

struct Pool : SavedDefinition
{
    static void Describe(TypeBuilder<Pool>& type) { type.Base<SavedDefinition>(); }
};
struct PoolTranslator : ADefinitionsTranslator<Pool>
{
    static void Describe(TypeBuilder<PoolTranslator>& type) { type.Base<ADefinitionsTranslator<Pool>>(); }
    using ADefinitionsTranslator::_definitions;
};
struct Quest
{
    static void Describe(TypeBuilder<Quest>& type)
    {
        type.Field("Pool", &Quest::Reward).Field("Done", &Quest::Done);
    }
    Ref<Pool> Reward;
    bool Done = false;
};

struct SavedDefinitionTest : TestWorld
{
    Ref<PoolTranslator> Translator = Make<PoolTranslator>();
};

} // namespace

TEST_F(SavedDefinitionTest, SavesIdsAndKeepsThoseOfRemovedDefinitions)
{
    GlobalData::RegisterData(Translator.Get());
    auto gold = Make<Pool>();
    gold->Invalidate("gold");
    Translator->_definitions = {gold};

    std::string saved = JsonDataStorageUtils::Serialize(Quest{gold, true});
    EXPECT_EQ(saved, R"({"Pool":"gold","Done":true})");
    EXPECT_EQ(JsonDataStorageUtils::Deserialize<Quest>(saved).Reward, gold);

    Translator->_definitions.clear();
    Quest quest = JsonDataStorageUtils::Deserialize<Quest>(saved);
    ASSERT_TRUE(quest.Reward);
    EXPECT_FALSE(quest.Reward->IsValid());
    EXPECT_TRUE(quest.Done);
    EXPECT_EQ(JsonDataStorageUtils::Serialize(quest), saved);
    EXPECT_EQ(JsonDataStorageUtils::Deserialize<Quest>(saved).Reward, quest.Reward);
    EXPECT_EQ(TakeErrors().size(), 1u); // once for each id

    EXPECT_EQ(JsonDataStorageUtils::Serialize(Quest{Make<Pool>()}), R"({"Pool":null,"Done":false})");
    EXPECT_EQ(TakeErrors().size(), 1u);

    GlobalData::UnregisterData<PoolTranslator>();
    EXPECT_EQ(JsonDataStorageUtils::Serialize(quest), R"({"Pool":null,"Done":true})");
}

TEST_F(SavedDefinitionTest, SavesAssetsByTheirNameInTheGivenDictionary)
{
    auto gold = Make<Pool>();
    auto dictionary = Make<AssetDictionary>();
    dictionary->AddEntry("g", *gold);
    dictionary->AddEntry("other", *gold); // it already has an id
    EXPECT_THROW(dictionary->AddEntry("g", *Make<Pool>()), ArgumentError);

    Quest quest{gold};
    std::string saved = JsonDataStorageUtils::Serialize(quest, false, dictionary);
    EXPECT_EQ(saved, R"({"Pool":"g","Done":false})");
    EXPECT_EQ(JsonDataStorageUtils::Deserialize<Quest>(saved, dictionary).Reward, gold);
    EXPECT_FALSE(JsonDataStorageUtils::Deserialize<Quest>(saved).Reward);
    EXPECT_TRUE(dictionary->RemoveEntry(*gold));
    EXPECT_FALSE(dictionary->RemoveEntry("g"));
}
