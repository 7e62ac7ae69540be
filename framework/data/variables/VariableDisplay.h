#pragma once

#include "engine/ui/Text.h"
#include "framework/data/variables/Variable.h"
#include "framework/view/behaviours/ABaseViewBehaviour.h"

namespace velk
{

// Shows a variable in a text and updates it at every change.
class VariableDisplay : public AViewBehaviour
{
public:
    static void Describe(TypeBuilder<VariableDisplay>& type);

    void OnEnable() override;
    void OnDisable() override;

private:
    void UpdateText();

    Ref<AText> _textField; // if null, the one on this object
    bool _useTextAdditions = false;
    std::string _prefix, _suffix;
    Ref<AVariable> _propertyToDisplay;
    std::string _formatString;
};

} // namespace velk
