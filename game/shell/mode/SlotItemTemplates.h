#pragma once

#include <unordered_map>

#include "engine/core/Object.h"
#include "engine/core/SceneObject.h"
#include "game/Framework.h"

namespace game
{

// Stands on the template of every kind of slot item.
class ISlotItemTemplate
{
public:
    virtual ~ISlotItemTemplate() = default;
    virtual const Type& GetDataType() const = 0; // the record it is made for: `UnitSO`, `UnitBoxSO`...
};

// The templates of what can stand in a slot, by the class of their saved record.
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
    // Takes the place of an earlier one for the same record. None is ignored.
    void RegisterTemplate(SceneObject* itemTemplate);

private:
    using Templates = std::unordered_map<const Type*, Ref<SceneObject>>;
    Templates& TemplatesDict();

    std::vector<Ref<SceneObject>> _templates;
    std::optional<Templates> _templatesDict;
};

} // namespace game
