#pragma once

#include <unordered_map>

#include "engine/core/Object.h"
#include "engine/core/SceneObject.h"
#include "game/Framework.h"

namespace game
{

// Sits on the template of every kind of slot item.
class ISlotItemTemplate
{
public:
    virtual ~ISlotItemTemplate() = default;
    virtual const Type& GetDataType() const = 0; // the record it is made for: `UnitSO`, `UnitBoxSO`...
};

// The templates of everything that a slot can hold, by the class of the saved record.
class SlotItemTemplates : public Asset
{
public:
    static void Describe(TypeBuilder<SlotItemTemplates>& type);

    SceneObject* GetTemplate(const Type& dataType); // null when there is none
    template <class Record>
    SceneObject* GetTemplate()
    {
        return GetTemplate(Type::Of<Record>());
    }

    // Replaces an earlier template for the same record. Null is ignored.
    void RegisterTemplate(SceneObject* itemTemplate);

private:
    using Templates = std::unordered_map<const Type*, Ref<SceneObject>>;
    Templates& TemplatesDict();

    std::vector<Ref<SceneObject>> _templates;
    std::optional<Templates> _templatesDict;
};

} // namespace game
