#include "engine/ui/DebugPanel.h"

#include "engine/core/RunStatic.h"
#include "engine/ui/Button.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"

namespace engine
{
namespace
{

constexpr glm::vec2 ButtonSize(420.f, 72.f);
constexpr float ButtonStep = 80.f;

// Keeps the buttons of the last frame; those not requested again are hidden.
class DebugColumn : public Component
{
public:
    bool ShowButton(const std::string& label)
    {
        if (_shownCount == Owner().ChildCount())
            AddButton();
        SceneObject& button = Owner().Child(_shownCount++);
        button.GetInChildren<Text>(true)->SetText(label);
        button.SetActive(true);
        if (_clicked != label)
            return false;
        _clicked.clear();
        return true;
    }

    void OnLateFrame() override
    {
        for (int i = _shownCount; i < Owner().ChildCount(); ++i)
            Owner().Child(i).SetActive(false);
        _shownCount = 0;
    }

private:
    void AddButton()
    {
        const auto index = float(Owner().ChildCount());
        SceneObject& button = SceneObject::New("Button", &Owner(), true);
        button.SetAnchors({0.f, 1.f}, {0.f, 1.f});
        button.SetPivot({0.f, 1.f});
        button.SetAnchoredPosition(glm::vec2(8.f, -8.f - ButtonStep * index));
        button.SetSizeDelta(ButtonSize);
        button.Add<Image>().SetColor({0.f, 0.f, 0.f, 0.6f});
        SceneObject& label = SceneObject::New("Label", &button, true);
        label.SetAnchors({0.f, 0.f}, {1.f, 1.f});
        label.SetSizeDelta({-16.f, -8.f});
        auto& text = label.Add<Text>();
        text.SetAutoSize(true);
        text.SetAutoSizeRange(16.f, 36.f);
        text.SetRichText(false);
        button.Add<engine::Button>().OnClick.Add(
            {this, [this, shown = Ref<Text>(&text)] { _clicked = shown->GetText(); }});
    }

    int _shownCount = 0;
    std::string _clicked;
};

RunStatic<Ref<DebugColumn>> TheColumn;

DebugColumn& Column()
{
    if (*TheColumn)
        return **TheColumn;
    SceneObject& canvas = SceneObject::New("DebugPanel", nullptr, true);
    canvas.KeepAcrossSceneLoads();
    canvas.Add<Canvas>().SetMode(CanvasMode::Overlay);
    canvas.Add<GraphicRaycaster>();
    TheColumn = &canvas.Add<DebugColumn>();
    return **TheColumn;
}

} // namespace

bool DebugPanel::Button(const std::string& label)
{
    return Column().ShowButton(label);
}

} // namespace engine
