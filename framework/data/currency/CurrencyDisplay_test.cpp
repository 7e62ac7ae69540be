#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "framework/data/currency/Currency.h"
#include "framework/data/currency/CurrencyDisplay.h"

using namespace velk;

namespace
{

struct Wallet : Currency
{
    std::string GetDataStorageSaveName() const override { return "curr"; }
};

template <class T, class Value>
void Set(T& object, const char* field, Value value)
{
    ASSERT_TRUE(Type::Of<T>().FindField(field)->Set(static_cast<Tracked*>(&object), Any(std::move(value))));
}

struct CurrencyDisplayTest : TestWorld
{
    CurrencyDisplayTest()
    {
        auto definitions = Make<CurrencyDefinitions>();
        definitions->List = {Make<CurrencyDefinition>(), Make<CurrencyDefinition>()};
        definitions->List[0]->ID = CurrencyID::Coins;
        definitions->List[0]->ConvertCurrency = true;
        definitions->List[1]->ID = CurrencyID::Diamonds;
        auto skin = Make<CurrencySkin>();
        skin->TextColor = Color(1, 0, 0);
        skin->BackgroundColor = Color(0, 0, 1);
        definitions->List[1]->OverrideSkin(skin);

        auto& wallet = SceneObject::New("Wallet").Add<Wallet>();
        Set(wallet, "Definitions", definitions);
        wallet.SetMainInstance();

        Set(Display, "TextField", Ref<AText>(&Label));
        Set(Display, "CurrencyImage", Ref(&Icon));
    }

    CurrencyDisplay& Display = SceneObject::New("Display").Add<CurrencyDisplay>();
    Text& Label = SceneObject::New("Label").Add<Text>();
    Image& Icon = SceneObject::New("Icon").Add<Image>();
};

} // namespace

TEST_F(CurrencyDisplayTest, FormatsAmountsByCurrency)
{
    struct Case
    {
        CurrencyID Currency;
        double Amount;
        const char* Text;
        bool HasIcon;
    };
    for (const Case& c : std::vector<Case>{
             {CurrencyID::Coins, 2'500'000, "2,500K", true},
             {CurrencyID::Diamonds, 2'500'000, "2,500,000", true},
             {CurrencyID::Undefined, 0, "????", false},
             {CurrencyID::Undefined, 5, "5", false},
             {CurrencyID::XP, 7, "7", false}, // the wallet doesn't know it
         })
    {
        Display.SetCurrency(c.Currency, c.Amount);
        EXPECT_EQ(Label.GetText(), c.Text);
        EXPECT_EQ(Icon.Owner().IsActive(), c.HasIcon) << c.Text;
    }
    Display.SetCurrency(5);
    EXPECT_EQ(Label.GetText(), "5");
}

TEST_F(CurrencyDisplayTest, ColoursAndPrefixFollowItsSettings)
{
    Set(Display, "UseTextAdditions", true);
    Set(Display, "Prefix", std::string("x"));
    Set(Display, "UpdateTextColor", true);
    Display.SetCurrency(CurrencyID::Diamonds, 3);
    EXPECT_EQ(Label.GetText(), "x3");
    EXPECT_EQ(Label.GetColor(), Color(1, 0, 0));
    Set(Display, "SwapColors", true);
    Display.SetCurrency(CurrencyID::Diamonds, 3);
    EXPECT_EQ(Label.GetColor(), Color(0, 0, 1));
    Display.SetCurrency(CurrencyID::Diamonds, 3, Color(0, 1, 0));
    EXPECT_EQ(Label.GetColor(), Color(0, 1, 0));
}
