#pragma once

#include "engine/ui/Image.h"
#include "framework/view/localization/LocalizationUniversalTranslation.h"

namespace velk
{

// One line of a card. To show a term, the text needs a `Localize` next to it; to fill in the term's
// parameters, it also needs a parameter provider there.
struct NotificationLine
{
    static void Describe(TypeBuilder<NotificationLine>& type);

    void Enable() const { Text->Owner().SetActive(true); }
    void Disable() const { Text->Owner().SetActive(false); }
    void SetText(const std::string& text) const;
    void SetTerm(const std::string& term, const LocalizeParams& params = {}) const;

    Ref<AText> Text;
};

// A card that notifications fill in.
class InGameNotificationView : public Component
{
public:
    static void Describe(TypeBuilder<InGameNotificationView>& type);

    void ShowTitled(const Color& titleColor, const Ref<Sprite>& icon) const;
    void ShowInfo(const Ref<Sprite>& icon) const;

    void OnCreate() override;

    NotificationLine Title, Description, Info;
    Ref<Image> Icon, IconBkg; // the card's animation fades them in
    Ref<SceneObject> IconTransform;

private:
    void SetIcon(const Ref<Sprite>& icon) const;
};

} // namespace velk
