#include "engine/draw/GlyphPages.h"

#include <algorithm>
#include <cmath>
#include <unordered_map>
#include <utility>

#include "engine/draw/Graphics.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/SharedPages.h"

namespace engine::draw
{
namespace
{

// Keeps glyphs from sharing a pixel on the smaller levels.
constexpr int Alignment = 1 << (SharedPages::Levels - 1);

struct Glyph
{
    const FontChain* Font = nullptr;
    GlyphId Id;
    glm::ivec2 Position{0}; // reference pixels on the page
    glm::ivec2 Size{0};
    GlyphCell Cell;
    bool HasInk = false;
    bool IsSent = false;
};

struct GlyphState
{
    std::unordered_map<uint64_t, Glyph> Glyphs;
    std::vector<uint64_t> Waiting;
    int Page = -1;
    glm::ivec2 Next{0}; // shelves from the bottom up
    int ShelfHeight = 0;
};

GlyphState& GetGlyphState()
{
    static GlyphState state;
    return state;
}

uint64_t KeyOf(const FontChain& font, GlyphId glyph)
{
    // Fonts are never destroyed, and their addresses are further apart than a chain has faces.
    return reinterpret_cast<uintptr_t>(&font) << 20 ^ uint64_t(glyph.Face) << 16 ^ glyph.Index;
}

int NewPage()
{
    const auto sendAgain = [](uint8_t page) {
        for (auto& [key, sent] : GetGlyphState().Glyphs)
            if (sent.HasInk && sent.Cell.Page == page && std::exchange(sent.IsSent, false))
                GetGlyphState().Waiting.push_back(key);
    };
    return GetSharedPages().Add(sendAgain);
}

void FindRoom(Glyph& glyph)
{
    GlyphState& state = GetGlyphState();
    if (state.Next.x + glyph.Size.x > SharedPages::Size)
    {
        state.Next = {0, state.Next.y + state.ShelfHeight};
        state.ShelfHeight = 0;
    }
    if (state.Page < 0 || state.Next.y + glyph.Size.y > SharedPages::Size)
    {
        state.Page = NewPage();
        state.Next = glm::ivec2(0);
        state.ShelfHeight = 0;
    }
    glyph.Position = state.Next;
    glyph.Cell.Page = uint8_t(state.Page);
    state.Next.x += glyph.Size.x;
    state.ShelfHeight = std::max(state.ShelfHeight, glyph.Size.y);
}

int Aligned(int size)
{
    return (size + Alignment - 1) / Alignment * Alignment;
}

std::vector<uint8_t> HalfOf(const std::vector<uint8_t>& field, glm::ivec2 size)
{
    const glm::ivec2 half = size / 2;
    std::vector<uint8_t> smaller(size_t(half.x) * size_t(half.y));
    for (int y = 0; y < half.y; ++y)
        for (int x = 0; x < half.x; ++x)
        {
            const uint8_t* from = &field[size_t(y * 2 * size.x + x * 2)];
            smaller[size_t(y * half.x + x)] =
                uint8_t((from[0] + from[1] + from[size.x] + from[size.x + 1] + 2) / 4);
        }
    return smaller;
}

void Send(Glyph& glyph)
{
    const DistanceField field = glyph.Font->FieldOf(glyph.Id);
    glm::ivec2 size = glyph.Size;
    std::vector<uint8_t> values(size_t(size.x) * size_t(size.y));
    for (int y = 0; y < std::min(size.y, field.Size.y); ++y)
        std::copy_n(&field.Values[size_t(y * field.Size.x)], std::min(size.x, field.Size.x),
                    &values[size_t(y * size.x)]);

    const int skipped = GetSharedPages().SkippedLevels();
    std::vector<uint8_t> pixels;
    for (int level = 0; level < skipped + GetSharedPages().KeptLevels(); ++level)
    {
        if (level > 0)
        {
            values = HalfOf(values, size);
            size /= 2;
        }
        if (level < skipped)
            continue;
        // The same value in all channels: the standard shader scales colour and distance alike.
        pixels.resize(values.size() * 4);
        for (size_t i = 0; i < values.size(); ++i)
            std::fill_n(&pixels[i * 4], 4, values[i]);
        Graphics::Renderer().UpdateTexture(GetSharedPages().Texture(),
                                           {glyph.Cell.Page, level - skipped, glyph.Position >> level, size},
                                           pixels);
    }
    glyph.IsSent = true;
}

} // namespace

const GlyphCell* GlyphPages::CellOf(const FontChain& font, GlyphId id)
{
    const uint64_t key = KeyOf(font, id);
    const auto [entry, isNew] = GetGlyphState().Glyphs.try_emplace(key);
    Glyph& glyph = entry->second;
    if (isNew)
    {
        const Rect& ink = font.ShapeOf(id).Ink;
        glyph.Font = &font;
        glyph.Id = id;
        glyph.HasInk = ink.Size.x > 0.f && ink.Size.y > 0.f;
        if (glyph.HasInk)
        {
            const float reach = float(FieldSpread) / FieldEm;
            glyph.Cell.Field = {ink.Min - reach, ink.Size + 2.f * reach};
            const glm::vec2 pixels = glyph.Cell.Field.Size * float(FieldEm);
            // One more pixel, because rounding to the pixel grid may enlarge the outline.
            glyph.Size = {Aligned(int(std::ceil(pixels.x)) + 1), Aligned(int(std::ceil(pixels.y)) + 1)};
            FindRoom(glyph);
            glyph.Cell.Area = {glm::vec2(glyph.Position) / float(SharedPages::Size),
                               pixels / float(SharedPages::Size)};
            GetGlyphState().Waiting.push_back(key);
        }
    }
    return glyph.HasInk ? &glyph.Cell : nullptr;
}

void GlyphPages::ReallocateNewestPage()
{
    GlyphState& state = GetGlyphState();
    const int oldPage = state.Page;
    if (oldPage < 0 || GetSharedPages().HasRoomFor(uint8_t(oldPage)))
        return;
    GetSharedPages().Remove(uint8_t(oldPage));
    state.Page = NewPage();
    for (auto& [key, glyph] : state.Glyphs)
        if (glyph.HasInk && glyph.Cell.Page == oldPage)
            glyph.Cell.Page = uint8_t(state.Page);
}

void GlyphPages::Upload()
{
    GlyphState& state = GetGlyphState();
    for (const uint64_t key : state.Waiting)
        if (Glyph& glyph = state.Glyphs.at(key); !glyph.IsSent)
            Send(glyph);
    state.Waiting.clear();
}

void GlyphPages::Forget()
{
    GetGlyphState() = {};
}

} // namespace engine::draw
