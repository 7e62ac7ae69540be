#include "engine/draw/Shader.h"

#include <algorithm>
#include <map>
#include <set>
#include <span>
#include <utility>

#include "engine/base/Errors.h"
#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/NumberText.h"

namespace engine::draw
{
namespace
{

// Draws like an image without a material, for code that needs a material with that look.
constexpr std::string_view PictureShader = R"(
//! shader Picture
//! color _Color 1 1 1 1
vec4 Shade() { return Sample_MainTex(Uv) * Tint * _Color; }
)";

struct Library
{
    std::map<std::string, std::shared_ptr<const Shader>, std::less<>> ByName;
    std::set<std::string, std::less<>> GlobalKeywords;
    std::string Folder, UnreadFolder;
};

Library& GetLibrary()
{
    static Library library;
    return library;
}

std::vector<std::string_view> Words(std::string_view line)
{
    std::vector<std::string_view> words;
    size_t at = 0;
    while ((at = line.find_first_not_of(" \t\r", at)) != std::string_view::npos)
    {
        const size_t end = std::min(line.find_first_of(" \t\r", at), line.size());
        words.push_back(line.substr(at, end - at));
        at = end;
    }
    return words;
}

float Number(std::string_view word)
{
    if (const auto number = ParseNumber<float>(word))
        return *number;
    throw FormatError(fmt::format("\"{}\" is not a number", word));
}

// Reads the lines that begin with "//!"; all others are code.
class ShaderReader
{
public:
    std::shared_ptr<const Shader> Read(std::string_view text)
    {
        while (!text.empty())
        {
            const size_t end = std::min(text.find('\n'), text.size());
            const std::string_view line = text.substr(0, end);
            text.remove_prefix(std::min(end + 1, text.size()));
            if (line.starts_with("//!"))
                ReadDeclaration(Words(line.substr(3)));
            else
                _code->append(line).append("\n");
        }
        if (_shader->Passes.empty())
            _shader->Passes.emplace_back();
        for (std::string& pass : _shader->Passes)
            pass.insert(0, _common);
        return _shader;
    }

private:
    void ReadDeclaration(const std::vector<std::string_view>& words)
    {
        if (words.empty())
            return;
        const std::string_view kind = words[0];
        const auto rest = std::span(words).subspan(1);
        if (kind == "pass")
            _code = &_shader->Passes.emplace_back();
        else if (kind == "vertex")
            _code = &_shader->Vertex;
        else if (kind == "screen")
            _shader->ReadsScreen = true;
        else if (rest.empty())
            throw FormatError(fmt::format("\"{}\" needs a value", kind));
        else if (kind == "shader")
            _shader->Name = rest[0];
        else if (kind == "keywords")
            _shader->Keywords.assign(rest.begin(), rest.end());
        else if (kind == "blend" && rest.size() == 2)
            _shader->Blend = {BlendFactor(int(Number(rest[0]))), BlendFactor(int(Number(rest[1])))};
        else
            ReadProperty(kind, rest);
    }

    void ReadProperty(std::string_view kind, std::span<const std::string_view> words)
    {
        static const std::map<std::string_view, PropertyKind> kinds{{"int", PropertyKind::Int},
                                                                    {"float", PropertyKind::Float},
                                                                    {"color", PropertyKind::Color},
                                                                    {"vector", PropertyKind::Vector},
                                                                    {"texture", PropertyKind::Texture}};
        const auto found = kinds.find(kind);
        if (found == kinds.end() || words.size() > 5)
            throw FormatError(fmt::format("\"{}\" is not a declaration", kind));
        ShaderProperty property{std::string(words[0]), PropertyIdOf(words[0]), found->second, {}};
        for (size_t i = 1; i < words.size(); ++i)
            property.Default[int(i) - 1] = Number(words[i]);
        _shader->Properties.push_back(std::move(property));
    }

    std::shared_ptr<Shader> _shader = std::make_shared<Shader>();
    std::string _common; // code before the first pass is part of every pass
    std::string* _code = &_common;
};

} // namespace

std::shared_ptr<const Shader> Shaders::Add(std::string_view text, std::string_view file)
{
    // Everything before the first shader is part of every shader in the file.
    constexpr std::string_view start = "//! shader";
    const size_t first = std::min(text.find(start), text.size());
    const std::string common(text.substr(0, first));
    std::shared_ptr<const Shader> last;
    for (size_t at = first; at < text.size();)
    {
        const size_t end = std::min(text.find(start, at + start.size()), text.size());
        try
        {
            last = ShaderReader().Read(common + std::string(text.substr(at, end - at)));
            GetLibrary().ByName[last->Name] = last;
        }
        catch (const FormatError& error)
        {
            log::Error("[Shaders] {}: {}; ignoring the shader", file, error.what());
            last = nullptr;
        }
        at = end;
    }
    return last;
}

namespace
{

void ReadFolder()
{
    const std::string folder = std::exchange(GetLibrary().UnreadFolder, {});
    if (folder.empty())
        return;
    for (const std::string& name : files::List(folder))
        if (name.ends_with(".glsl"))
            if (const auto text = files::Read(folder + "/" + name))
                Shaders::Add(*text, name);
}

} // namespace

void Shaders::SetFolder(std::string folder)
{
    Library& library = GetLibrary();
    if (folder == library.Folder)
        return;
    library.Folder = library.UnreadFolder = std::move(folder);
}

std::shared_ptr<const Shader> Shaders::Find(std::string_view name)
{
    static const auto picture = Add(PictureShader, "Picture");
    const auto& shaders = GetLibrary().ByName;
    auto found = shaders.find(name);
    if (found == shaders.end())
    {
        ReadFolder();
        found = shaders.find(name);
    }
    return found == shaders.end() ? nullptr : found->second;
}

std::vector<std::string> Shaders::Names()
{
    ReadFolder();
    std::vector<std::string> names;
    for (const auto& [name, shader] : GetLibrary().ByName)
        names.push_back(name);
    return names;
}

void Shaders::SetGlobalKeyword(std::string_view keyword, bool on)
{
    auto& keywords = GetLibrary().GlobalKeywords;
    if (on)
        keywords.emplace(keyword);
    else if (const auto found = keywords.find(keyword); found != keywords.end())
        keywords.erase(found);
}

bool Shaders::IsGlobalKeyword(std::string_view keyword)
{
    return GetLibrary().GlobalKeywords.contains(keyword);
}

} // namespace engine::draw
