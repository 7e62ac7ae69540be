#include <gmock/gmock.h>

#include "engine/core/TestWorld.h"
#include "engine/services/Device.h"
#include "engine/services/IHttp.h"
#include "framework/effects/core/SceneExtensions.h"
#include "framework/effects/core/ValueExtensions.h"
#include "framework/effects/core/WebHelper.h"

namespace velk
{
namespace
{

using CoreExtensions = TestWorld;

TEST_F(CoreExtensions, SetPivotKeepsTheVisiblePosition)
{
    SceneObject& panel = SceneObject::New("Panel", nullptr, true);
    SceneObject& element = SceneObject::New("Element", &panel, true);
    element.SetSize({200, 100});
    const auto corners = element.WorldCorners();
    SetPivot(element, {0, 1});
    for (size_t i = 0; i < corners.size(); ++i)
        EXPECT_LT(glm::distance(element.WorldCorners()[i], corners[i]), 1e-3f);
}

TEST(ValueExtensions, ExtractsNumbersAndMergesMaps)
{
    EXPECT_EQ(ExtractNumber("level 12 of 30"), 12);
    EXPECT_EQ(ExtractNumber("none"), 0);
    EXPECT_EQ(ExtractNumber("99999999999"), 0);
    EXPECT_EQ(ExtractDecimalNumber("3.5"), 3);
    const std::map<int, char> more{{2, 'x'}, {3, 'c'}};
    std::map<int, char> kept{{1, 'a'}, {2, 'b'}}, replaced = kept;
    Merge(kept, more, false);
    Merge(replaced, more, true);
    EXPECT_EQ(kept, (std::map<int, char>{{1, 'a'}, {2, 'b'}, {3, 'c'}}));
    EXPECT_EQ(replaced, (std::map<int, char>{{1, 'a'}, {2, 'x'}, {3, 'c'}}));
}

struct Link : Tracked
{
    static void Describe(TypeBuilder<Link>& type)
    {
        type.Field("number", &Link::Number).Field("next", &Link::Next);
    }
    int Number = 0;
    Ref<Link> Next;
};

TEST_F(CoreExtensions, ADeepCloneSharesNothing)
{
    const Ref<Link> first = Make<Link>();
    first->Next = Make<Link>();
    first->Next->Number = 7;
    const Ref<Link> copy = DeepClone(first);
    first->Next->Number = 8;
    ASSERT_TRUE(copy && copy->Next);
    EXPECT_EQ(copy->Next->Number, 7);
}

class OnePage : public IHttp
{
public:
    HttpResponse Response;
    Handle Get(const std::string&, size_t, double, Action<HttpResponse> done) override
    {
        done(Response);
        return 1;
    }
    void Cancel(Handle) override {}
};

TEST_F(CoreExtensions, ReachabilityRequiresTheExpectedPage)
{
    auto http = std::make_shared<OnePage>();
    UseDevice<IHttp>(http);
    const std::string page = "<!doctype html><html><head><title>Example Domain</title>";
    const std::pair<HttpResponse, bool> cases[] = {{{200, page, ""}, true},
                                                   {{299, page, ""}, false},
                                                   {{204, "", ""}, false},
                                                   {{200, "Welcome to our hotel", ""}, false},
                                                   {{200, std::string(80, ' ') + page, ""}, false},
                                                   {{0, "", "no network"}, false}};
    for (const auto& [response, expected] : cases)
    {
        http->Response = response;
        std::optional<bool> reachable;
        WebHelper::CheckInternetReachabilityAsync([&](bool isReachable) { reachable = isReachable; });
        EXPECT_EQ(reachable, expected) << response.Status << response.Body;
    }
}

} // namespace
} // namespace velk
