#include "engine/core/Type.h"

#include <algorithm>
#include <array>
#include <cctype>

#include <cxxabi.h>

#include "engine/base/Errors.h"

namespace engine
{
namespace
{

// All descriptions. They stay until the program ends.
struct Descriptions
{
    std::unordered_map<std::type_index, Type*> ByClass;

    // The descriptions of objects seen so far, by the address of their class's type_info.
    struct Seen
    {
        const std::type_info* Class = nullptr;
        const Type* Description = nullptr;
    };
    std::array<Seen, 512> Cache;
};

Descriptions& GetDescriptions()
{
    static Descriptions& descriptions = *new Descriptions;
    return descriptions;
}

int Depth(const Type* type)
{
    int depth = 0;
    for (; type; type = type->Base())
        ++depth;
    return depth;
}

std::string Demangled(std::type_index id)
{
    int status = 0;
    char* text = abi::__cxa_demangle(id.name(), nullptr, nullptr, &status);
    std::string name = text ? text : id.name();
    std::free(text);
    return name;
}

bool IsPartOfName(char c)
{
    return std::isalnum(static_cast<unsigned char>(c)) || c == '_';
}

// "game::board::Slot" gives "Slot", also inside the brackets of a template.
std::string WithoutNamespaces(const std::string& name)
{
    std::string text;
    for (size_t i = 0; i < name.size(); ++i)
    {
        if (name[i] != ':')
        {
            text += name[i];
            continue;
        }
        ++i;                     // the second colon
        if (text.ends_with(')')) // (anonymous namespace)
            text.erase(text.rfind('('));
        while (!text.empty() && IsPartOfName(text.back()))
            text.pop_back();
    }
    return text;
}

// "velk::timer::LocalTimer" gives "Velk.Timer".
std::string NamespaceOf(const std::string& name)
{
    std::string text;
    std::string_view rest(name);
    rest = rest.substr(0, rest.find('<'));
    for (size_t end = rest.find("::"); end != rest.npos; end = rest.find("::"))
    {
        std::string part(rest.substr(0, end));
        rest.remove_prefix(end + 2);
        if (part.starts_with('('))
            continue;
        part[0] = char(std::toupper(static_cast<unsigned char>(part[0])));
        text += (text.empty() ? "" : ".") + part;
    }
    return text;
}

} // namespace

std::string detail::ShortNameOf(std::type_index id)
{
    return WithoutNamespaces(Demangled(id));
}

// ---- Type ---------------------------------------------------------------------------------------

Type::Type(const Traits& traits)
    : HasFrame(traits.HasFrame), HasLateFrame(traits.HasLateFrame), HasFixedStep(traits.HasFixedStep),
      _id(traits.Id), _name(detail::ShortNameOf(traits.Id)), _namespace(NamespaceOf(Demangled(traits.Id))),
      _make(traits.Make), _isInstance(traits.IsInstance), _isTracked(traits.IsTracked)
{
}

const Type& Type::Register(const Traits& traits)
{
    auto* type = new Type(traits);
    GetDescriptions().ByClass.emplace(traits.Id, type);
    traits.Describe(*type);
    GetDescriptions().Cache = {}; // an object may have been taken for one of its bases
    return *type;
}

const Type& Type::Of(const Tracked& object)
{
    const std::type_info* id = &typeid(object);
    auto& cache = GetDescriptions().Cache;
    auto& seen = cache[(reinterpret_cast<uintptr_t>(id) >> 4) % cache.size()];
    if (seen.Class != id)
    {
        const Type* description = Find(*id);
        seen = {id, description ? description : &NearestTo(object)};
    }
    return *seen.Description;
}

// For a class without a description: that of its nearest base.
const Type& Type::NearestTo(const Tracked& object)
{
    const Type* nearest = nullptr;
    for (const auto& [id, type] : GetDescriptions().ByClass)
        if (type->_isTracked && type->IsInstance(object) && Depth(type) > Depth(nearest))
            nearest = type;
    return nearest ? *nearest : Of<Tracked>();
}

const Type* Type::Find(std::type_index id)
{
    auto& types = GetDescriptions().ByClass;
    auto found = types.find(id);
    return found == types.end() ? nullptr : found->second;
}

std::string Type::FullName() const
{
    return _namespace.empty() ? _name : _namespace + "." + _name;
}

bool Type::Is(const Type& other) const
{
    for (const Type* type = this; type; type = type->_base)
    {
        if (type == &other)
            return true;
        for (const Type* interface : type->_interfaces)
            if (interface->Is(other))
                return true;
    }
    return false;
}

const std::vector<const Field*>& Type::Fields() const
{
    if (!_fieldsCollected)
        CollectFields();
    return _allFields;
}

void Type::AddField(std::unique_ptr<Field> field, const char* name, const ValueType& kind, int options)
{
    field->Name = name;
    field->Kind = &kind;
    field->Options = uint8_t(options);
    _ownFields.push_back(std::move(field));
}

void Type::AddMember(ptrdiff_t offset, const char* name, const ValueType& kind, int options)
{
    AddField(std::make_unique<detail::MemberField>(offset), name, kind, options);
}

void Type::AddInterface(const Type& type)
{
    _interfaces.push_back(&type);
}

void Type::CollectFields() const
{
    if (_base)
        _allFields = _base->Fields();
    for (const auto& field : _ownFields)
    {
        // A class may replace the description of an inherited field.
        auto inherited = std::ranges::find(_allFields, field->Name, &Field::Name);
        if (inherited != _allFields.end())
            *inherited = field.get();
        else
            _allFields.push_back(field.get());
    }
    _fieldsCollected = true;
}

const Field* Type::FindField(std::string_view name) const
{
    const auto& fields = Fields();
    auto found = std::ranges::find(fields, name, &Field::Name);
    return found == fields.end() ? nullptr : *found;
}

const Operation* Type::FindOperation(std::string_view name) const
{
    for (const Type* type = this; type; type = type->_base)
    {
        auto found = std::ranges::find(type->_ownOperations, name, &Operation::Name);
        if (found != type->_ownOperations.end())
            return &*found;
        for (const Type* interface : type->_interfaces)
            if (const Operation* operation = interface->FindOperation(name))
                return operation;
    }
    return nullptr;
}

Tracked* Type::New() const
{
    if (!_make)
        throw ArgumentError("Can't make an object of the abstract class " + FullName());
    return _make();
}

void Type::BeforeWrite(const void* object) const
{
    if (_base)
        _base->BeforeWrite(object);
    if (_beforeWrite)
        _beforeWrite(const_cast<void*>(object));
}

void Type::AfterRead(void* object) const
{
    if (_base)
        _base->AfterRead(object);
    if (_afterRead)
        _afterRead(object);
}

Ref<Tracked> Make(const Type& type)
{
    Tracked* object = type.New();
    object->GetControlBlock()->Counted = true;
    return object;
}

// ---- TypeRegistry -------------------------------------------------------------------------------

TypeRegistry& TypeRegistry::Instance()
{
    static TypeRegistry& registry = *new TypeRegistry;
    return registry;
}

TypeRegistry& TypeRegistry::Module(std::string name)
{
    _module = std::move(name);
    return *this;
}

void TypeRegistry::AddType(Type& type)
{
    if (std::ranges::find(_types, &type) != _types.end())
        return;
    type._module = _module;
    _types.push_back(&type);
    // The second of two classes with the same name is only found by its full name.
    _byName.emplace(type.Name(), &type);
    _byName.emplace(type.FullName(), &type);
    if (!type.JsonName().empty())
        _byJsonName[type.JsonName()] = &type;
}

const Type* TypeRegistry::Find(std::string_view name) const
{
    auto found = _byName.find(std::string(name.substr(0, name.find(','))));
    return found == _byName.end() ? nullptr : found->second;
}

const Type* TypeRegistry::FindForJson(std::string_view name) const
{
    name = name.substr(0, name.find(','));
    auto found = _byJsonName.find(std::string(name));
    return found == _byJsonName.end() ? Find(name) : found->second;
}

std::vector<const Type*> TypeRegistry::SubtypesOf(const Type& base) const
{
    std::vector<const Type*> subtypes;
    std::ranges::copy_if(_types, std::back_inserter(subtypes),
                         [&](const Type* type) { return !type->IsAbstract() && type->Is(base); });
    return subtypes;
}

} // namespace engine
