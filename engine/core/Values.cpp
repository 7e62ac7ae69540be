#include "engine/core/Values.h"

#include <charconv>

#include <fmt/format.h>

#include "engine/base/Json.h"
#include "engine/base/JsonWriter.h"
#include "engine/core/SceneObject.h"

namespace engine
{
namespace
{

// The member in which a record names its class.
const char* ClassKey(DataForm form)
{
    return form == DataForm::Content ? "type" : "$type";
}

// For messages: the first few characters of the value.
std::string Excerpt(const Json& json)
{
    constexpr size_t MaxLength = 40;
    std::string text = json.Write();
    if (text.size() <= MaxLength)
        return text;
    text.resize(MaxLength);
    while (!text.empty() && (text.back() & 0x80)) // not in the middle of a character
        text.pop_back();
    return text + "...";
}

void ReportNotUnderstood(const ValueType& expected, const Json& json, ReadContext& context)
{
    context.ReportError(json, fmt::format("expected {}, found {}", expected.Name(), Excerpt(json)));
}

bool IsReadBy(const Field& field, DataForm form)
{
    return !(field.Options & (form == DataForm::Content ? Field::SaveOnly : Field::ContentOnly));
}

// At the end of the scope, restores where the reading was, also after an exception.
class FieldScope
{
public:
    explicit FieldScope(ReadContext& context)
        : _context(context), _class(context.InClass), _field(context.InField), _options(context.Options)
    {
    }

    ~FieldScope()
    {
        _context.InClass = _class;
        _context.InField = _field;
        _context.Options = _options;
    }

private:
    ReadContext& _context;
    const Type* _class;
    const Field* _field;
    uint8_t _options;
};

// Members mostly come in the order of the fields, so the search begins after the last one found.
const Field* FindFrom(const std::vector<const Field*>& fields, size_t& start, const std::string& name)
{
    for (size_t step = 0; step < fields.size(); ++step)
    {
        const size_t index = start + step < fields.size() ? start + step : start + step - fields.size();
        if (fields[index]->Name == name)
        {
            start = index + 1 == fields.size() ? 0 : index + 1;
            return fields[index];
        }
    }
    return nullptr;
}

// A record or list that the end of a cut-off file left incomplete is dropped, while objects that existed
// before keep what was read into them.
void ReportIfTruncated(const Json& json, ReadContext& context)
{
    if (json.IsTruncated())
        context.ReportError(json, "the file ends here");
}

void SetMissingToDefault(const Json& json, void* object, const std::vector<const Field*>& fields)
{
    for (const Field* field : fields)
        if (field->Options & Field::LeaveOutDefault && !json.Find(field->Name))
            field->SetDefault(object);
}

JsonConverter* ConverterFor(const std::vector<Ref<JsonConverter>>* converters, const Type& declared)
{
    if (converters)
        for (const Ref<JsonConverter>& converter : *converters)
            if (converter->CanConvert(declared))
                return converter;
    return nullptr;
}

} // namespace

// ---- Contexts -----------------------------------------------------------------------------------

bool ReadContext::FindReference(const Json&, const Type&, Ref<Tracked>&)
{
    return false;
}

const Operation* ReadContext::FindOperation(std::string_view, Ref<Tracked>&)
{
    return nullptr;
}

bool ReadContext::FindColor(std::string_view, Color&)
{
    return false;
}

void ReadContext::ReportError(const Json& at, const std::string& message)
{
    throw FormatError(fmt::format("line {}: {}", at.Line(), message));
}

void ReadContext::UnknownMember(const Json&, const std::string&, const Type&) {}

void ReadContext::UnknownType(const Json& record, const std::string& name)
{
    ReportError(record, fmt::format("there is no class \"{}\"", name));
}

std::string WriteContext::NameOf(Tracked&, const Type&)
{
    return {};
}

// ---- Fields of an object ------------------------------------------------------------------------

void ReadFields(const Json& json, void* object, const Type& type, ReadContext& context)
{
    const auto& fields = type.Fields();
    FieldScope scope(context);
    context.IsListElement = false;
    size_t next = 0;
    for (const JsonMember& member : json.Members())
    {
        const Field* field = FindFrom(fields, next, member.Name);
        if (!field || !IsReadBy(*field, context.Form))
        {
            if (member.Name != ClassKey(context.Form))
                context.UnknownMember(member.Value, member.Name, type);
            continue;
        }
        context.InClass = &type;
        context.InField = field;
        context.Options = field->Options;
        if (!field->Read(member.Value, object, context))
            ReportNotUnderstood(*field->Kind, member.Value, context);
    }
    ReportIfTruncated(json, context);
    if (context.Form == DataForm::Save)
        SetMissingToDefault(json, object, fields);
    type.AfterRead(object);
}

void WriteFields(const void* object, const Type& type, JsonWriter& writer, WriteContext& context)
{
    type.BeforeWrite(object);
    const uint8_t outerOptions = context.Options;
    for (const Field* field : type.Fields())
    {
        if (!IsReadBy(*field, context.Form) ||
            (field->Options & Field::LeaveOutDefault && field->HoldsDefault(object)))
            continue;
        writer.Key(field->Name);
        context.Options = field->Options;
        field->Write(object, writer, context);
    }
    context.Options = outerOptions;
}

void CopyFields(const void* from, void* to, const Type& type, CopyContext& context)
{
    for (const Field* field : type.Fields())
        field->Copy(from, to, context);
}

bool EqualFields(const void* a, const void* b, const Type& type)
{
    for (const Field* field : type.Fields())
        if (!field->EqualIn(a, b))
            return false;
    return true;
}

namespace detail
{

// ---- Records ------------------------------------------------------------------------------------

bool ReadRecord(const Json& json, void* record, const Type& type, ReadContext& context)
{
    if (json.IsObject())
    {
        ReadFields(json, record, type, context);
        return true;
    }
    if (context.Form != DataForm::Content)
        return false;
    for (const Field* field : type.Fields())
        if (field->Options & Field::Main)
            return field->Read(json, record, context);
    return false;
}

void WriteRecord(const void* record, const Type& type, JsonWriter& writer, WriteContext& context)
{
    writer.BeginObject();
    WriteFields(record, type, writer, context);
    writer.EndObject();
}

// ---- References ---------------------------------------------------------------------------------

namespace
{

// Thrown out of a half-read list element; the list is then read on without it.
struct DroppedElement
{
    const Json* Element;
};

// The class that a record names, else the declared one. Null if unknown, which has then been reported.
const Type* ClassOfRecord(const Json& json, const Type& declared, ReadContext& context)
{
    const Json* name = context.Form == DataForm::Plain ? nullptr : json.Find(ClassKey(context.Form));
    if (!name || !name->IsText())
        return &declared;
    const auto& types = TypeRegistry::Instance();
    const bool isSave = context.Form == DataForm::Save;
    const Type* type = isSave ? types.FindForJson(name->AsText()) : types.Find(name->AsText());
    if (!type && name->AsText() == declared.Name())
        return &declared;
    const bool isListElement = std::exchange(context.IsListElement, false);
    if (!type)
        context.UnknownType(json, name->AsText());
    if (!type && isListElement)
        throw DroppedElement{&json};
    return type;
}

} // namespace

bool ReadReference(const Json& json, Ref<Tracked>& value, const Type& declared, ReadContext& context)
{
    if (JsonConverter* converter = ConverterFor(context.Converters, declared))
    {
        value = converter->Read(json, declared, value);
        return true;
    }
    if (json.IsNull())
    {
        value = nullptr;
        return true;
    }
    const bool isTree = json.IsObject() && declared.Is(Type::Of<SceneObject>()); // not a record: has children
    if (json.IsText() || isTree)
        return context.FindReference(json, declared, value);
    if (!json.IsObject())
        return false;

    const Type* type = ClassOfRecord(json, declared, context);
    if (!type)
        return true;
    if (value && type->IsInstance(*value))
    {
        ReadFields(json, value.Get(), Type::Of(*value), context);
        return true;
    }
    if (type->IsAbstract())
    {
        context.ReportError(json, fmt::format("\"{}\" must name the class of this {}", ClassKey(context.Form),
                                              declared.Name()));
        return true;
    }
    Ref<Tracked> made = Make(*type);
    ReadFields(json, made.Get(), *type, context);
    value = made;
    return true;
}

void WriteReference(Tracked* value, const Type& declared, JsonWriter& writer, WriteContext& context)
{
    if (JsonConverter* converter = ConverterFor(context.Converters, declared))
        return converter->Write(value, declared, writer);
    const bool isPlain = context.Form == DataForm::Plain;
    if (!value || (isPlain && dynamic_cast<Object*>(value)))
        return writer.Value(nullptr);
    if (dynamic_cast<Object*>(value))
    {
        const std::string name = context.NameOf(*value, declared);
        return name.empty() ? writer.Value(nullptr) : writer.Value(name);
    }

    const Type& type = isPlain ? declared : Type::Of(*value);
    writer.BeginObject();
    if (&type != &declared || context.Options & Field::ForceType)
    {
        writer.Key(ClassKey(context.Form));
        if (context.Form == DataForm::Content)
            writer.Value(type.Name());
        else if (!type.JsonName().empty())
            writer.Value(type.JsonName());
        else
            writer.Value(type.Module().empty() ? type.FullName() : type.FullName() + ", " + type.Module());
    }
    WriteFields(value, type, writer, context);
    writer.EndObject();
}

Ref<Tracked> CopyReference(Tracked* value, const Type& declared, CopyContext& context)
{
    if (!value)
        return nullptr;
    if (Tracked* twin = context.TwinOf(value))
        return twin;
    // An undescribed subclass isn't known well enough to be copied.
    const Type& type = declared.Id() == typeid(*value) ? declared : Type::Of(*value);
    const bool isRecord = type.Id() == typeid(*value) && !type.IsAbstract() && !type.Fields().empty();
    if (dynamic_cast<Object*>(value) || !isRecord)
        return value;

    for (const auto& [original, copy] : context.Records)
        if (original == value)
            return copy;
    Ref<Tracked> copy = Make(type);
    context.Records.emplace_back(value, copy);
    CopyFields(value, copy.Get(), type, context);
    return copy;
}

void ReportWrongClass(const Json& json, const Tracked& found, const Type& declared, ReadContext& context)
{
    context.ReportError(
        json, fmt::format("{} is a {}, not a {}", Excerpt(json), Type::Of(found).Name(), declared.Name()));
}

// ---- Enums, lists and maps ----------------------------------------------------------------------

bool ReadEnum(const Json& json, int64_t& value, std::span<const NamedValue> names)
{
    if (!json.IsText())
        return json.TryGet(value);
    if (ValueOfName(names, json.AsText(), value))
        return true;
    int64_t number = 0; // a value without a name is written as its number
    if (!ParseNumberKey(json.AsText(), number))
        return false;
    value = number;
    return true;
}

void WriteEnum(int64_t value, std::span<const NamedValue> names, JsonWriter& writer,
               const WriteContext& context)
{
    if (context.Options & Field::NameNotNumber || context.Form == DataForm::Content)
        writer.Value(NameOfValue(names, value));
    else
        writer.Value(value);
}

namespace
{

void ReadNewElement(const Json& json, void* list, const ListAccess& access, const ValueType& kind,
                    ReadContext& context)
{
    void* element = access.Append(list);
    try
    {
        if (!kind.Read(json, element, context))
        {
            ReportNotUnderstood(kind, json, context);
            access.RemoveLast(list);
        }
    }
    catch (...)
    {
        access.RemoveLast(list);
        throw;
    }
}

} // namespace

bool ReadList(const Json& json, void* list, const ListAccess& access, ReadContext& context)
{
    if (json.IsNull())
    {
        access.Clear(list);
        return true;
    }
    // A list may have been written as { "$type": ..., "$values": [...] }.
    const Json& array = json.IsObject() ? json["$values"] : json;
    const ValueType& kind = access.Element();
    const bool isSingleValue = !array.IsArray() && context.Form == DataForm::Content;
    if (!array.IsArray() && !isSingleValue)
        return false;

    const bool isFixed = !access.Append;
    if (isFixed || context.Form != DataForm::Save || context.Options & Field::ReplaceList)
    {
        ReportIfTruncated(array, context);
        access.Clear(list);
    }
    const std::span<const Json> items = isSingleValue ? std::span(&json, 1) : array.Items();
    const uint8_t options = context.Options;
    for (size_t i = 0; i < items.size(); ++i)
    {
        context.Options = options;
        context.IsListElement = true;
        if (!isFixed)
        {
            try
            {
                ReadNewElement(items[i], list, access, kind, context);
            }
            catch (const DroppedElement& dropped)
            {
                if (dropped.Element != &items[i])
                    throw;
            }
        }
        else if (i < access.Size(list) && !kind.Read(items[i], access.At(list, i), context))
            ReportNotUnderstood(kind, items[i], context);
    }
    context.Options = options;
    context.IsListElement = false;
    ReportIfTruncated(array, context);
    return true;
}

void WriteList(const void* list, const ListAccess& access, JsonWriter& writer, WriteContext& context)
{
    const ValueType& kind = access.Element();
    const uint8_t options = context.Options;
    writer.BeginArray();
    for (size_t i = 0, size = access.Size(list); i < size; ++i)
    {
        context.Options = options;
        kind.Write(access.At(const_cast<void*>(list), i), writer, context);
    }
    writer.EndArray();
}

void CopyList(const void* from, void* to, const ListAccess& access, CopyContext& context)
{
    const ValueType& kind = access.Element();
    access.Clear(to);
    for (size_t i = 0, size = access.Size(from); i < size; ++i)
        kind.Copy(access.At(const_cast<void*>(from), i), access.Append ? access.Append(to) : access.At(to, i),
                  context);
}

bool EqualLists(const void* a, const void* b, const ListAccess& access)
{
    const size_t size = access.Size(a);
    if (size != access.Size(b))
        return false;
    const ValueType& kind = access.Element();
    for (size_t i = 0; i < size; ++i)
        if (!kind.Equal(access.At(const_cast<void*>(a), i), access.At(const_cast<void*>(b), i)))
            return false;
    return true;
}

bool ReadMap(const Json& json, void* map, EntryReader readEntry, ReadContext& context)
{
    if (!json.IsObject())
        return json.IsNull();
    const uint8_t options = context.Options;
    context.IsListElement = false;
    for (const JsonMember& member : json.Members())
    {
        if (member.Name.starts_with("$type"))
            continue;
        context.Options = options;
        if (!readEntry(map, member.Name, member.Value, context))
            context.ReportError(member.Value, fmt::format("can't read the entry \"{}\": {}", member.Name,
                                                          Excerpt(member.Value)));
    }
    ReportIfTruncated(json, context);
    return true;
}

void BeginMap(JsonWriter& writer)
{
    writer.BeginObject();
}

void WriteKey(JsonWriter& writer, const std::string& key)
{
    writer.Key(key);
}

void EndMap(JsonWriter& writer)
{
    writer.EndObject();
}

bool IsNull(const Json& json)
{
    return json.IsNull();
}

void WriteNull(JsonWriter& writer)
{
    writer.Value(nullptr);
}

bool ParseNumberKey(const std::string& text, int64_t& key)
{
    const char* end = text.data() + text.size();
    return std::from_chars(text.data(), end, key).ptr == end && !text.empty();
}

double NumberIn(const Any& argument)
{
    if (const int* value = argument.TryGet<int>())
        return *value;
    if (const float* value = argument.TryGet<float>())
        return double(*value);
    if (const double* value = argument.TryGet<double>())
        return *value;
    if (const int64_t* value = argument.TryGet<int64_t>())
        return double(*value);
    throw InvalidCast("Specified cast is not valid");
}

// ---- Plain members ------------------------------------------------------------------------------

bool MemberField::Read(const Json& json, void* object, ReadContext& context) const
{
    return Kind->Read(json, In(object), context);
}

void MemberField::Write(const void* object, JsonWriter& writer, WriteContext& context) const
{
    Kind->Write(In(object), writer, context);
}

void MemberField::Copy(const void* from, void* to, CopyContext& context) const
{
    Kind->Copy(In(from), In(to), context);
}

bool MemberField::EqualIn(const void* a, const void* b) const
{
    return Kind->Equal(In(a), In(b));
}

bool MemberField::HoldsDefault(const void* object) const
{
    return Kind->Default() && Kind->Equal(In(object), Kind->Default());
}

void MemberField::SetDefault(void* object) const
{
    struct NoTwins : CopyContext
    {
        Tracked* TwinOf(Tracked*) const override { return nullptr; }
    } context;
    if (Kind->Default())
        Kind->Copy(Kind->Default(), In(object), context);
}

Any MemberField::Get(const void* object) const
{
    return Kind->ToAny(In(object));
}

bool MemberField::Set(void* object, const Any& value) const
{
    return Kind->FromAny(In(object), value);
}

} // namespace detail
} // namespace engine
