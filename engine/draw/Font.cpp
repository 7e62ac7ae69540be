#include "engine/draw/Font.h"

#include <algorithm>
#include <cmath>
#include <filesystem>
#include <map>
#include <set>

#include <ft2build.h>
#include FT_FREETYPE_H
#include FT_OUTLINE_H
#include <raqm.h>

#include "engine/base/Files.h"
#include "engine/base/Log.h"
#include "engine/base/Utf8.h"
#include "engine/draw/FontChain.h"

namespace engine::draw
{
namespace
{

constexpr int MeasuringSize = 1000;                 // pixels per em: fine enough for exact advances
constexpr float Ems = 1.f / (64.f * MeasuringSize); // the libraries count in 64ths of a pixel

FT_Library GetFontLibrary()
{
    static const FT_Library library = [] {
        FT_Library created = nullptr;
        if (FT_Init_FreeType(&created))
            throw Error("FreeType can't be started");
        return created;
    }();
    return library;
}

// ---- Fallbacks ------------------------------------------------------------------------------------------

struct Script
{
    char32_t First, Last;
    const char* Noto;
};

// Scripts of languages that games are translated into; for the rest, every font is tried.
constexpr Script CommonScripts[] = {
    {0x0000, 0x058F, "NotoSans"},           {0x0590, 0x05FF, "NotoSansHebrew"},
    {0x0600, 0x077F, "NotoSansArabic"},     {0x08A0, 0x08FF, "NotoSansArabic"},
    {0x0900, 0x097F, "NotoSansDevanagari"}, {0x0980, 0x09FF, "NotoSansBengali"},
    {0x0B80, 0x0BFF, "NotoSansTamil"},      {0x0E00, 0x0E7F, "NotoSansThai"},
    {0x10A0, 0x10FF, "NotoSansGeorgian"},   {0x1E00, 0x20CF, "NotoSans"},
    {0x2100, 0x2BFF, "NotoSansSymbols"},    {0x2E80, 0x9FFF, "NotoSansCJK"},
    {0xAC00, 0xD7AF, "NotoSansCJK"},        {0xF900, 0xFAFF, "NotoSansCJK"},
    {0xFB1D, 0xFB4F, "NotoSansHebrew"},     {0xFB50, 0xFEFF, "NotoSansArabic"},
    {0xFF00, 0xFFEF, "NotoSansCJK"}};

// The system's Noto fonts by name, bold ones where there are any: game text is never thin.
const std::map<std::string, std::string>& NotoFiles()
{
    static const std::map<std::string, std::string> files = [] {
        std::map<std::string, std::string> byName;
        for (const char* folder : {"/usr/share/fonts/truetype/noto", "/usr/share/fonts/opentype/noto",
                                   "/usr/share/fonts/noto", "/usr/share/fonts/noto-cjk"})
        {
            std::error_code ignored;
            for (const auto& entry : std::filesystem::directory_iterator(folder, ignored))
            {
                const std::string file = entry.path().stem().string();
                const size_t dash = file.find('-');
                const std::string weight = dash == std::string::npos ? "" : file.substr(dash + 1);
                if (!file.starts_with("NotoSans") || (weight != "Bold" && weight != "Regular"))
                    continue;
                std::string& path = byName[file.substr(0, dash)];
                if (path.empty() || weight == "Bold")
                    path = entry.path().string();
            }
        }
        return byName;
    }();
    return files;
}

// Joiners, direction marks and variation selectors have no glyph of their own.
bool IsInvisible(char32_t character)
{
    return (character >= 0x200B && character <= 0x200F) || (character >= 0x202A && character <= 0x202E) ||
           (character >= 0x2060 && character <= 0x206F) || (character >= 0xFE00 && character <= 0xFE0F) ||
           character == 0xFEFF || character == 0xAD || character < 0x20;
}

} // namespace

// ---- Edges ----------------------------------------------------------------------------------------------

namespace
{

// A glyph's outline in short straight pieces.
class EdgeWalk
{
public:
    std::vector<EdgePiece> Pieces(FT_Outline& outline)
    {
        FT_Outline_Funcs steps{};
        steps.move_to = [](const FT_Vector* to, void* self) {
            static_cast<EdgeWalk*>(self)->_at = PointOf(*to);
            return 0;
        };
        steps.line_to = [](const FT_Vector* to, void* self) {
            static_cast<EdgeWalk*>(self)->LineTo(PointOf(*to));
            return 0;
        };
        steps.conic_to = [](const FT_Vector* control, const FT_Vector* to, void* self) {
            auto& walk = *static_cast<EdgeWalk*>(self);
            const glm::vec2 a = walk._at, b = PointOf(*control), c = PointOf(*to);
            walk.CurveTo([&](float t) { return glm::mix(glm::mix(a, b, t), glm::mix(b, c, t), t); });
            return 0;
        };
        steps.cubic_to = [](const FT_Vector* first, const FT_Vector* second, const FT_Vector* to,
                            void* self) {
            auto& walk = *static_cast<EdgeWalk*>(self);
            const glm::vec2 a = walk._at, b = PointOf(*first), c = PointOf(*second), d = PointOf(*to);
            walk.CurveTo([&](float t) {
                const glm::vec2 middle = glm::mix(b, c, t);
                return glm::mix(glm::mix(glm::mix(a, b, t), middle, t),
                                glm::mix(middle, glm::mix(c, d, t), t), t);
            });
            return 0;
        };
        FT_Outline_Decompose(&outline, &steps, this);
        return std::move(_pieces);
    }

private:
    static glm::vec2 PointOf(const FT_Vector& point) { return glm::vec2(point.x, point.y) / 64.f; }

    void LineTo(glm::vec2 to)
    {
        _pieces.push_back({_at, to});
        _at = to;
    }

    template <class Curve>
    void CurveTo(Curve curve)
    {
        constexpr int pieces = 4;
        for (int i = 1; i <= pieces; ++i)
            LineTo(curve(float(i) / pieces));
    }

    glm::vec2 _at{0.f};
    std::vector<EdgePiece> _pieces;
};

} // namespace

// ---- One face -------------------------------------------------------------------------------------------

class FontFace
{
public:
    static std::unique_ptr<FontFace> Open(const std::string& path)
    {
        FT_Face handle = nullptr;
        if (FT_New_Face(GetFontLibrary(), path.c_str(), 0, &handle))
            return nullptr;
        if (!FT_IS_SCALABLE(handle) || FT_Set_Pixel_Sizes(handle, 0, MeasuringSize))
        {
            FT_Done_Face(handle);
            return nullptr;
        }
        return std::unique_ptr<FontFace>(new FontFace(path, handle));
    }
    ~FontFace() { FT_Done_Face(_handle); }
    FontFace(const FontFace&) = delete;
    FontFace& operator=(const FontFace&) = delete;

    const std::string& Path() const { return _path; }
    FT_Face Handle() const { return _handle; }
    uint16_t IndexOf(char32_t character) const { return uint16_t(FT_Get_Char_Index(_handle, character)); }

    const GlyphShape& ShapeOf(uint16_t index)
    {
        const auto [entry, isNew] = _shapes.try_emplace(index);
        if (isNew && !FT_Load_Glyph(_handle, index, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP))
        {
            GlyphShape& shape = entry->second;
            shape.Advance = float(_handle->glyph->linearHoriAdvance) / 65536.f / MeasuringSize;
            FT_BBox box;
            FT_Outline_Get_CBox(&_handle->glyph->outline, &box);
            shape.Ink =
                Rect::Between(glm::vec2(box.xMin, box.yMin) * Ems, glm::vec2(box.xMax, box.yMax) * Ems);
        }
        return entry->second;
    }

    DistanceField FieldOf(uint16_t index, int em, int spread)
    {
        FT_Set_Pixel_Sizes(_handle, 0, FT_UInt(em));
        DistanceField field;
        if (!FT_Load_Glyph(_handle, index, FT_LOAD_NO_HINTING | FT_LOAD_NO_BITMAP))
        {
            // The ink's corner is moved to a whole pixel, so that the quad needs no fractions.
            FT_Outline& outline = _handle->glyph->outline;
            FT_BBox box;
            FT_Outline_Get_CBox(&outline, &box);
            FT_Outline_Translate(&outline, spread * 64 - box.xMin, spread * 64 - box.yMin);
            const glm::ivec2 size =
                glm::ivec2((box.xMax - box.xMin + 63) / 64, (box.yMax - box.yMin + 63) / 64) + 2 * spread;
            std::vector<uint8_t> coverage(size_t(size.x) * size_t(size.y));

            FT_Bitmap bitmap{};
            bitmap.rows = unsigned(size.y);
            bitmap.width = unsigned(size.x);
            bitmap.pitch = -size.x; // negative: rows run upwards
            bitmap.buffer = coverage.data();
            bitmap.num_grays = 256;
            bitmap.pixel_mode = FT_PIXEL_MODE_GRAY;
            FT_Outline_Get_Bitmap(GetFontLibrary(), &outline, &bitmap);
            field = MakeDistanceField(size, coverage, EdgeWalk().Pieces(outline), spread);
        }
        FT_Set_Pixel_Sizes(_handle, 0, MeasuringSize);
        return field;
    }

private:
    FontFace(std::string path, FT_Face handle) : _path(std::move(path)), _handle(handle) {}

    std::string _path;
    FT_Face _handle;
    std::unordered_map<uint16_t, GlyphShape> _shapes;
};

// ---- The chain ------------------------------------------------------------------------------------------

FontChain::FontChain(std::string name, const std::vector<std::string>& files) : _name(std::move(name))
{
    for (const std::string& file : files)
        if (auto face = FontFace::Open(file))
            _faces.push_back(std::move(face));
        else if (files::Exists(file))
            log::Error("[Fonts] {} can't be read; using a fallback", file);
    if (_faces.empty())
        if (const auto noto = NotoFiles().find("NotoSans"); noto != NotoFiles().end())
            if (auto face = FontFace::Open(noto->second))
                _faces.push_back(std::move(face));
    if (_faces.empty())
        return;

    const FT_Face first = _faces[0]->Handle();
    const float unit = 1.f / float(first->units_per_EM);
    _ascent = float(first->ascender) * unit;
    _descent = float(-first->descender) * unit;
    _lineHeight = float(first->height) * unit;
}

FontChain::~FontChain() = default;

GlyphId FontChain::GlyphOf(char32_t character) const
{
    if (character < _ascii.size())
    {
        std::optional<GlyphId>& glyph = _ascii[character];
        if (!glyph)
            glyph = Search(character);
        return *glyph;
    }
    const auto [entry, isNew] = _glyphs.try_emplace(character);
    if (isNew)
        entry->second = Search(character);
    return entry->second;
}

GlyphId FontChain::Search(char32_t character) const
{
    for (size_t face = 0; face < _faces.size(); ++face)
        if (const uint16_t index = _faces[face]->IndexOf(character))
            return {uint16_t(face), index};
    if (IsInvisible(character))
        return {};

    const auto tryFile = [&](const std::string& path) -> std::optional<GlyphId> {
        if (std::ranges::find(_faces, path, &FontFace::Path) != _faces.end())
            return std::nullopt;
        auto face = FontFace::Open(path);
        const uint16_t index = face ? face->IndexOf(character) : uint16_t(0);
        if (index == 0)
            return std::nullopt;
        _faces.push_back(std::move(face));
        return GlyphId{uint16_t(_faces.size() - 1), index};
    };
    const auto& noto = NotoFiles();
    for (const Script& script : CommonScripts)
        if (character >= script.First && character <= script.Last)
            if (const auto file = noto.find(script.Noto); file != noto.end())
                if (const auto glyph = tryFile(file->second))
                    return *glyph;
    for (const auto& [name, path] : noto)
        if (const auto glyph = tryFile(path))
            return *glyph;

    // Whole alphabets are missing together, so one line per block is enough.
    static std::set<char32_t> reportedBlocks;
    if (reportedBlocks.insert(character >> 8).second)
    {
        std::string text;
        utf8::Append(text, character);
        log::Warning("[Fonts] No font has \"{}\" (U+{:04X}); showing a box", text, uint32_t(character));
    }
    return {};
}

const GlyphShape& FontChain::ShapeOf(GlyphId glyph) const
{
    static const GlyphShape empty{0.5f, {}};
    return glyph.Face < _faces.size() ? _faces[glyph.Face]->ShapeOf(glyph.Index) : empty;
}

float FontChain::Kerning(char32_t left, char32_t right) const
{
    if (left == ' ' || right == ' ')
        return 0.f;
    const auto [entry, isNew] = _kerning.try_emplace(uint64_t(left) << 32 | right, 0.f);
    if (isNew)
    {
        const GlyphId first = GlyphOf(left), second = GlyphOf(right);
        if (first.Face != second.Face)
            return 0.f;
        const char32_t pair[] = {left, right};
        std::vector<ShapedGlyph> shaped;
        ShapeText({pair, 2}, true, shaped);
        if (shaped.size() == 2)
            entry->second = shaped[0].Advance - ShapeOf(first).Advance;
    }
    return entry->second;
}

void FontChain::ShapeText(std::u32string_view text, bool asOrdered, std::vector<ShapedGlyph>& glyphs,
                          bool isRightToLeft) const
{
    glyphs.clear();
    if (text.empty() || _faces.empty())
        return;

    // Keeps the given order, with a left-to-right override that the shaper obeys and doesn't draw.
    std::u32string ordered;
    if (asOrdered)
    {
        ordered = U'\u202D';
        ordered += text;
        text = ordered;
    }

    const std::unique_ptr<raqm_t, void (*)(raqm_t*)> run(raqm_create(), &raqm_destroy);
    raqm_set_text(run.get(), reinterpret_cast<const uint32_t*>(text.data()), text.size());
    raqm_set_par_direction(run.get(), asOrdered       ? RAQM_DIRECTION_LTR
                                      : isRightToLeft ? RAQM_DIRECTION_RTL
                                                      : RAQM_DIRECTION_DEFAULT);
    raqm_set_freetype_load_flags(run.get(), FT_LOAD_NO_HINTING);

    size_t previousFace = 0;
    for (size_t i = 0; i < text.size(); ++i)
    {
        if (!IsInvisible(text[i]) && text[i] != ' ') // these use the face of the character before them
            previousFace = GlyphOf(text[i]).Face;
        raqm_set_freetype_face_range(run.get(), _faces[previousFace]->Handle(), i, 1);
    }
    if (!raqm_layout(run.get()))
        return;

    size_t count = 0;
    const raqm_glyph_t* shaped = raqm_get_glyphs(run.get(), &count);
    for (size_t i = 0; i < count; ++i)
    {
        const raqm_glyph_t& glyph = shaped[i];
        if (asOrdered && glyph.cluster == 0)
            continue;
        const auto face = std::ranges::find(_faces, glyph.ftface, &FontFace::Handle);
        glyphs.push_back({{uint16_t(face - _faces.begin()), uint16_t(glyph.index)},
                          float(glyph.x_advance) * Ems,
                          glm::vec2(glyph.x_offset, glyph.y_offset) * Ems,
                          glyph.cluster - (asOrdered ? 1u : 0u)});
    }
}

DistanceField FontChain::FieldOf(GlyphId glyph) const
{
    return glyph.Face < _faces.size() ? _faces[glyph.Face]->FieldOf(glyph.Index, FieldEm, FieldSpread)
                                      : DistanceField();
}

// ---- By name --------------------------------------------------------------------------------------------

namespace
{

struct OpenFonts
{
    std::string Folder = "content/fonts";
    std::map<std::string, std::unique_ptr<FontChain>, std::less<>> ByName;
};

OpenFonts& GetFonts()
{
    static OpenFonts fonts;
    return fonts;
}

} // namespace

void Fonts::SetFolder(std::string folder)
{
    GetFonts().Folder = std::move(folder);
}

const Font& Fonts::Find(std::string_view name)
{
    OpenFonts& fonts = GetFonts();
    const auto found = fonts.ByName.find(name);
    if (found != fonts.ByName.end())
        return *found->second;

    const std::string path = fonts.Folder + "/" + std::string(name);
    if (!files::Exists(path + ".woff"))
        log::Error("[Fonts] There is no font {}.woff; using a fallback", path);
    auto chain = std::make_unique<FontChain>(std::string(name),
                                             std::vector<std::string>{path + ".woff", path + "-ext.woff"});
    return *fonts.ByName.emplace(name, std::move(chain)).first->second;
}

const Font& Fonts::Default()
{
    static const Font& font = Find("Fredoka-700");
    return font;
}

} // namespace engine::draw
