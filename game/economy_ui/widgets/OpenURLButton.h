#pragma once

#include "engine/ui/Button.h"
#include "game/Framework.h"

namespace game
{

class OpenURLButton : public Component
{
public:
    static void Describe(TypeBuilder<OpenURLButton>& type);
    const std::string& GetURL() const { return _androidURL; }
    void OnEnable() override;

private:
    void Open();
    Ref<Button> _button; // if null, the one on the same object
    std::string _androidURL, _iosURL;
};

} // namespace game
