#include "engine/ui/Term.h"

#include <fmt/format.h>

#include "engine/base/Json.h"
#include "engine/content/ContentFiles.h"
#include "engine/ui/Localize.h"

namespace engine
{

// A wrong name is kept and shown as it is, so that players and testers see where the text is missing.
bool ValueIo<Term>::Read(const Json& json, Term& term, ReadContext& context)
{
    if (!ValueIo<std::string>::Read(json, term, context))
        return false;
    if (context.Form == DataForm::Content && !term.empty() && !Localization::HasTerm(term))
        context.ReportError(json, fmt::format("there is no text \"{}\"{}", std::string(term),
                                              DidYouMean(term, Localization::Terms())));
    return true;
}

} // namespace engine
