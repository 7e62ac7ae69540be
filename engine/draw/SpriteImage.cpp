#include "engine/draw/SpriteImage.h"

#include <algorithm>
#include <fstream>
#include <map>
#include <optional>
#include <set>
#include <span>

#include <lz4.h>

#include "engine/base/Files.h"
#include "engine/base/Json.h"
#include "engine/base/Log.h"
#include "engine/draw/AtlasFiles.h"
#include "engine/draw/Graphics.h"
#include "engine/draw/Renderer.h"
#include "engine/draw/SharedPages.h"

namespace engine::draw
{
namespace
{

constexpr int MaxPageSide = 8192;

struct AtlasPage
{
    std::string File;
    glm::ivec2 Size{0};
    std::vector<int> PackedLevels; // bytes of each in the file
    bool HasOwnTexture = false;    // a texture of its own, whatever its size

    std::optional<TextureView> View; // empty until first used
    int UsedIn = 0;                  // the last placement in which it was asked for

    bool IsShared() const { return !HasOwnTexture && Size == glm::ivec2(SharedPages::Size); }
};

struct Atlas
{
    std::string Folder;
    bool IsRead = false;
    std::vector<AtlasPage> Pages;
    std::map<std::string, SpriteImage, std::less<>> Images;
    std::set<std::string, std::less<>> Reported;
    int RendererVersion = 1, PlacementVersion = 1;
    // The buffer in which pages are unpacked, one after the other. Allocating one for each would take longer.
    std::vector<uint8_t> UnpackBuffer;
};

Atlas& GetAtlas()
{
    static Atlas atlas;
    return atlas;
}

// ---- The list of pictures -------------------------------------------------------------------------------

template <class Vector>
bool Read(const Json& json, Vector& value)
{
    if (json.Size() != size_t(Vector::length()))
        return false;
    for (int i = 0; i < Vector::length(); ++i)
        if (!json[i].TryGet(value[i]))
            return false;
    return true;
}

bool ReadPage(const Json& json, AtlasPage& page)
{
    page.File = json["file"].Or(std::string());
    page.HasOwnTexture = json["alone"].Or(false);
    for (const Json& level : json["levels"].Items())
        page.PackedLevels.push_back(level.Or(0));
    return Read(json["size"], page.Size) && page.Size.x > 0 && page.Size.y > 0 &&
           page.Size.x <= MaxPageSide && page.Size.y <= MaxPageSide && !page.PackedLevels.empty();
}

bool ReadImage(const Json& json, const std::vector<AtlasPage>& pages, SpriteImage& image)
{
    glm::vec4 area;
    image.Page = json["page"].Or(-1);
    if (image.Page < 0 || size_t(image.Page) >= pages.size() || !Read(json["area"], area))
        return false;
    const glm::vec2 page(pages[size_t(image.Page)].Size);
    const glm::vec2 stored(area.z, area.w);
    image.Area = {glm::vec2(area) / page, stored / page};
    image.Size = stored;
    Read(json["size"], image.Size);
    glm::vec2 trim(0.f);
    Read(json["trim"], trim);
    image.Trimmed = {trim, stored};
    Read(json["border"], image.Border);
    Read(json["pivot"], image.Pivot);
    const std::span<const Json> corners = json["outline"].Items();
    for (size_t i = 0; i + 1 < corners.size(); i += 2)
        image.Outline.emplace_back(corners[i].Or(0.f), corners[i + 1].Or(0.f));
    return true;
}

void ReadList(Atlas& atlas)
{
    atlas.IsRead = true;
    if (atlas.Folder.empty())
        return;
    const std::string path = atlas.Folder + "/sprites.json";
    const auto text = files::Read(path);
    if (!text)
        return log::Error("[SpriteImages] {} is missing; every picture shows a placeholder", path);
    const JsonParseResult parsed = ParseJson(*text);
    if (parsed.Error)
        log::Error("[SpriteImages] {}: {}; later pictures show a placeholder", path, parsed.Error->Text());

    for (const Json& json : parsed.Root["pages"].Items())
        if (!ReadPage(json, atlas.Pages.emplace_back()))
            log::Error("[SpriteImages] {}: page {} is broken", path, atlas.Pages.size() - 1);
    for (const JsonMember& member : parsed.Root["sprites"].Members())
    {
        SpriteImage image;
        image.Name = member.Name;
        if (ReadImage(member.Value, atlas.Pages, image))
            atlas.Images.emplace(member.Name, std::move(image));
        else
            log::Error("[SpriteImages] {}: picture \"{}\" is broken; showing a placeholder", path,
                       member.Name);
    }
}

Atlas& ReadAtlas()
{
    Atlas& atlas = GetAtlas();
    if (!atlas.IsRead)
        ReadList(atlas);
    return atlas;
}

// ---- Pixels ---------------------------------------------------------------------------------------------

glm::ivec2 SizeAt(const AtlasPage& page, int level)
{
    return glm::max(page.Size >> level, glm::ivec2(1));
}

// Loud colours, so that a missing picture is noticed at once.
std::vector<uint8_t> Placeholder(glm::ivec2 size)
{
    std::vector<uint8_t> pixels;
    pixels.reserve(size_t(size.x) * size_t(size.y) * 4);
    for (int y = 0; y < size.y; ++y)
        for (int x = 0; x < size.x; ++x)
        {
            const bool isPink = (x / 8 + y / 8) % 2 == 0;
            pixels.insert(pixels.end(), {uint8_t(isPink ? 255 : 40), 0, uint8_t(isPink ? 200 : 40), 255});
        }
    return pixels;
}

size_t BytesAt(const AtlasPage& page, int level)
{
    const glm::ivec2 size = SizeAt(page, level);
    return size_t(size.x) * size_t(size.y) * 4;
}

// Reads the level at the file's current position. Returns false if it is broken.
bool ReadLevel(std::ifstream& file, const AtlasPage& page, int level, std::span<uint8_t> pixels)
{
    const auto bytes = level < int(page.PackedLevels.size()) ? page.PackedLevels[size_t(level)] : 0;
    if (bytes <= 0 || size_t(bytes) > pixels.size() / 4 * 5 + 64)
        return false;
    std::vector<char> packed(static_cast<size_t>(bytes));
    if (!file.read(packed.data(), bytes))
        return false;
    const int count =
        LZ4_decompress_safe(packed.data(), reinterpret_cast<char*>(pixels.data()), bytes, int(pixels.size()));
    return count == int(pixels.size());
}

// A page with a single level can't skip it.
int SkippedLevels(const AtlasPage& page)
{
    return std::min(GetSharedPages().SkippedLevels(), std::max(int(page.PackedLevels.size()) - 1, 0));
}

void SendPage(const AtlasPage& page, TextureId texture, uint8_t layer, int levels)
{
    const int skipped = SkippedLevels(page);
    std::ifstream file(GetAtlas().Folder + "/" + page.File, std::ios::binary);
    bool isBroken = false;
    for (int level = 0; level < skipped; ++level)
        file.seekg(page.PackedLevels[size_t(level)], std::ios::cur);
    std::vector<uint8_t>& buffer = GetAtlas().UnpackBuffer;
    buffer.resize(std::max(buffer.size(), BytesAt(page, skipped))); // the first level is the largest
    for (int level = skipped; level < skipped + levels; ++level)
    {
        const glm::ivec2 size = SizeAt(page, level);
        const std::span pixels(buffer.data(), BytesAt(page, level));
        if (!ReadLevel(file, page, level, pixels))
        {
            isBroken = true;
            std::ranges::copy(Placeholder(size), pixels.begin());
        }
        Graphics::Renderer().UpdateTexture(texture, {layer, level - skipped, glm::ivec2(0), size}, pixels);
    }
    if (isBroken)
        log::Error("[SpriteImages] {} is missing or broken; its pictures show a placeholder", page.File);
}

int LevelsOf(const AtlasPage& page)
{
    return std::clamp(int(page.PackedLevels.size()) - SkippedLevels(page), 1, GetSharedPages().KeptLevels());
}

TextureSpec SpecOf(const AtlasPage& page)
{
    return {.Size = SizeAt(page, SkippedLevels(page)), .Levels = LevelsOf(page)};
}

TextureView PlaceholderView()
{
    static TextureId texture = TextureId::None;
    static int rendererVersion = 0;
    if (rendererVersion != GetAtlas().RendererVersion)
    {
        rendererVersion = GetAtlas().RendererVersion;
        const glm::ivec2 size(64);
        texture = Graphics::Renderer().CreateTexture({.Size = size, .Smooth = false});
        Graphics::Renderer().UpdateTexture(texture, {.Size = size}, Placeholder(size));
    }
    return {texture};
}

} // namespace

// ---- Files ----------------------------------------------------------------------------------------------

void AtlasFiles::SetFolder(std::string folder)
{
    Atlas& atlas = GetAtlas();
    if (folder == atlas.Folder)
        return;
    const int rendererVersion = atlas.RendererVersion, placementVersion = atlas.PlacementVersion;
    atlas = {};
    atlas.Folder = std::move(folder);
    atlas.RendererVersion = rendererVersion + 1;
    atlas.PlacementVersion = placementVersion + 1;
}

TextureView AtlasFiles::Use(int index)
{
    AtlasPage& page = GetAtlas().Pages[size_t(index)];
    page.UsedIn = GetAtlas().PlacementVersion;
    if (page.View)
        return *page.View;
    if (page.IsShared())
    {
        const auto send = [index](uint8_t layer) {
            SendPage(GetAtlas().Pages[size_t(index)], GetSharedPages().Texture(), layer,
                     GetSharedPages().KeptLevels());
        };
        const uint8_t layer = GetSharedPages().Add(send);
        page.View = TextureView{GetSharedPages().Texture(), layer};
    }
    else
    {
        const auto send = [index](TextureId texture) {
            const AtlasPage& sentPage = GetAtlas().Pages[size_t(index)];
            SendPage(sentPage, texture, 0, LevelsOf(sentPage));
        };
        page.View = TextureView{Graphics::Renderer().CreateTexture(SpecOf(page), send)};
    }
    return *page.View;
}

void AtlasFiles::Reload()
{
    for (AtlasPage& page : GetAtlas().Pages)
        if (page.View && !page.IsShared())
            Graphics::Renderer().ResetTexture(page.View->Texture, SpecOf(page));
}

void AtlasFiles::Forget()
{
    ++GetAtlas().RendererVersion;
    ++GetAtlas().PlacementVersion;
    for (AtlasPage& page : GetAtlas().Pages)
        page.View.reset();
}

void AtlasFiles::MakeRoom()
{
    std::vector<AtlasPage*> pages;
    for (AtlasPage& page : GetAtlas().Pages)
        if (page.View && page.IsShared())
            pages.push_back(&page);
    std::ranges::stable_sort(pages, {}, &AtlasPage::UsedIn);
    const int placement = GetAtlas().PlacementVersion++;
    int missing = GetSharedPages().MissingPlaces();
    for (AtlasPage* page : pages)
        if (!GetSharedPages().HasRoomFor(page->View->Page) || (page->UsedIn < placement && missing-- > 0))
        {
            GetSharedPages().Remove(page->View->Page);
            page->View.reset();
        }
}

int AtlasFiles::RendererVersion()
{
    return GetAtlas().RendererVersion;
}

int AtlasFiles::PlacementVersion()
{
    return GetAtlas().PlacementVersion;
}

// ---- Pictures -------------------------------------------------------------------------------------------

std::vector<uint8_t> SpriteImage::ReadPixels() const
{
    if (Page < 0)
        return {};
    const AtlasPage& page = GetAtlas().Pages[size_t(Page)];
    std::ifstream file(GetAtlas().Folder + "/" + page.File, std::ios::binary);
    std::vector<uint8_t> pagePixels(BytesAt(page, 0));
    if (!ReadLevel(file, page, 0, pagePixels))
        return {};
    const glm::ivec2 corner(glm::round(Area.Min * glm::vec2(page.Size))), size(Trimmed.Size);
    std::vector<uint8_t> pixels;
    for (int y = corner.y; y < corner.y + size.y; ++y)
    {
        const auto row = pagePixels.begin() + (ptrdiff_t(y) * page.Size.x + corner.x) * 4;
        pixels.insert(pixels.end(), row, row + size.x * 4);
    }
    return pixels;
}

const TextureView& SpriteImage::View() const
{
    if (_placementVersion != AtlasFiles::PlacementVersion())
    {
        _placementVersion = AtlasFiles::PlacementVersion();
        _view = Page < 0 ? PlaceholderView() : AtlasFiles::Use(Page);
        _view.Area = Area;
    }
    return _view;
}

const SpriteImage* SpriteImages::Find(std::string_view name)
{
    const Atlas& atlas = ReadAtlas();
    const auto found = atlas.Images.find(name);
    return found == atlas.Images.end() ? nullptr : &found->second;
}

const SpriteImage& SpriteImages::Require(std::string_view name)
{
    if (const SpriteImage* image = Find(name))
        return *image;
    if (!name.empty() && GetAtlas().Reported.emplace(name).second)
        log::Error("[SpriteImages] Require() - there is no picture \"{}\"; showing a placeholder", name);

    static const SpriteImage missing = [] {
        SpriteImage image;
        image.Size = {64.f, 64.f};
        image.Trimmed = {{0.f, 0.f}, image.Size};
        image.Area = {0.f, 0.f, 1.f, 1.f};
        return image;
    }();
    return missing;
}

std::vector<std::string> SpriteImages::Names()
{
    std::vector<std::string> names;
    for (const auto& [name, image] : ReadAtlas().Images)
        names.push_back(name);
    return names;
}

} // namespace engine::draw
