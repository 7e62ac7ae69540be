#pragma once

#include <string>

#include "engine/core/Values.h"

namespace engine
{

// The name of a text in content/texts. Fields of this type accept only names that exist: anything else in
// content is reported with its file and line.
class Term : public std::string
{
public:
    Term() = default;
    Term(std::string name) : std::string(std::move(name)) {}
    Term(const char* name) : std::string(name) {}
};

template <>
struct ValueIo<Term>
{
    static bool Read(const Json& json, Term& term, ReadContext& context);
    static void Write(const Term& term, JsonWriter& writer, WriteContext& context)
    {
        ValueIo<std::string>::Write(term, writer, context);
    }
    static void Copy(const Term& from, Term& to, CopyContext&) { to = from; }
    static std::string Name() { return "the name of a text"; }
};

// Describes a text field that holds such a name.
template <class T, class Owner>
TypeBuilder<T>& TermField(TypeBuilder<T>& type, const char* name, std::string Owner::*member, int options = 0)
{
    return type.Property(
        name, [member](const T& object) { return Term(object.*member); },
        [member](T& object, Term term) { object.*member = std::move(term); }, options);
}

} // namespace engine
