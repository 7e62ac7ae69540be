// Packs pictures into the pages of one atlas. content/art/README.md describes what comes out.
//
//     pack LIST FOLDER ATLAS
//
// LIST has a line for each picture: name, file made by draw.py, and facts as KEY=VALUE, separated by tabs.
// Writes ATLAS_0.pixels and so on, and ATLAS.index: the lines of `pages`, a blank line, those of `sprites`.
#include <algorithm>
#include <array>
#include <climits>
#include <cmath>
#include <cstdint>
#include <cstdio>
#include <fstream>
#include <iterator>
#include <map>
#include <numeric>
#include <sstream>
#include <stdexcept>
#include <string>
#include <tuple>
#include <utility>
#include <vector>

#include <lz4.h>
#include <lz4hc.h>

namespace
{

constexpr int PageSize = 1024;
constexpr int PageLevels = 4;
constexpr int PictureLevels = 3; // of a picture with a page of its own
constexpr int Rim = 4;           // pixels of edge colour around each picture; areas start at multiples of it
constexpr int SolidAlpha = 100;  // what counts as part of the shape
constexpr float OutlineError = 2.f;
constexpr int PackingLevel = 5; // LZ4's usual 9 takes twice as long and saves 2 %

using Pixel = std::array<uint8_t, 4>;

struct Point
{
    int X = 0, Y = 0;
};

// Rows run from the top down, as in the pictures that are read; writing flips them.
struct Image
{
    int Width = 0, Height = 0;
    std::vector<Pixel> Pixels;

    Image(int width, int height) : Width(width), Height(height), Pixels(size_t(width) * height) {}
    Pixel& At(int x, int y) { return Pixels[size_t(y) * Width + x]; }
    const Pixel& At(int x, int y) const { return Pixels[size_t(y) * Width + x]; }
    bool IsSolid(int x, int y) const
    {
        return x >= 0 && y >= 0 && x < Width && y < Height && At(x, y)[3] >= SolidAlpha;
    }
};

struct Sprite
{
    std::string Name;
    std::string Border, Pivot;
    bool IsOutlined = false, IsAlone = false;
    int Width = 0, Height = 0; // of the whole picture
    Point Trim;
    Image Trimmed{0, 0};
    std::vector<Point> Outline;
    int Page = 0;
    Point Position;
};

Image ReadPicture(const std::string& file)
{
    std::ifstream in(file, std::ios::binary);
    int32_t size[2]{};
    in.read(reinterpret_cast<char*>(size), sizeof size);
    const std::vector<char> packed{std::istreambuf_iterator<char>(in), {}};
    Image image(size[0], size[1]);
    const int length = int(image.Pixels.size() * sizeof(Pixel));
    if (length == 0 || LZ4_decompress_safe(packed.data(), reinterpret_cast<char*>(image.Pixels.data()),
                                           int(packed.size()), length) != length)
    {
        std::remove(file.c_str());
        throw std::runtime_error(file + " was damaged; the next build redraws it");
    }
    for (auto& pixel : image.Pixels)
        std::swap(pixel[0], pixel[2]); // drawn as blue, green, red
    return image;
}

// Cuts off transparent edges, except for one pixel that keeps the edge of a rotated picture smooth.
void TrimInto(Sprite& sprite, Image whole)
{
    sprite.Width = whole.Width;
    sprite.Height = whole.Height;
    int left = whole.Width, top = whole.Height, right = 0, bottom = 0;
    for (int y = 0; y < whole.Height; ++y)
        for (int x = 0; x < whole.Width; ++x)
            if (whole.At(x, y)[3] != 0)
            {
                left = std::min(left, x);
                right = std::max(right, x + 1);
                top = std::min(top, y);
                bottom = std::max(bottom, y + 1);
            }
    if (right == 0)
        throw std::runtime_error(sprite.Name + " is empty");
    if (!sprite.Border.empty() || sprite.IsAlone)
    {
        sprite.Trimmed = std::move(whole);
        return;
    }
    left = std::max(left - 1, 0);
    top = std::max(top - 1, 0);
    right = std::min(right + 1, whole.Width);
    bottom = std::min(bottom + 1, whole.Height);

    sprite.Trim = {left, top};
    sprite.Trimmed = Image(right - left, bottom - top);
    for (int y = top; y < bottom; ++y)
        std::copy(&whole.At(left, y), &whole.At(left, y) + (right - left), &sprite.Trimmed.At(0, y - top));
}

float DistanceToLine(Point p, Point a, Point b)
{
    const float dx = float(b.X - a.X), dy = float(b.Y - a.Y);
    const float length = std::hypot(dx, dy);
    if (length == 0.f)
        return std::hypot(float(p.X - a.X), float(p.Y - a.Y));
    return std::abs(dx * float(a.Y - p.Y) - dy * float(a.X - p.X)) / length;
}

// Keeps the corners without which the line would stray too far.
void Simplify(const std::vector<Point>& points, size_t first, size_t last, std::vector<Point>& kept)
{
    float worst = 0.f;
    size_t corner = first;
    for (size_t i = first + 1; i < last; ++i)
        if (const float distance = DistanceToLine(points[i], points[first], points[last]); distance > worst)
        {
            worst = distance;
            corner = i;
        }
    if (worst <= OutlineError)
        return;
    Simplify(points, first, corner, kept);
    kept.push_back(points[corner]);
    Simplify(points, corner, last, kept);
}

// Walks round one solid area with the solid pixels on the right, along the pixels' edges.
std::vector<Point> WalkRound(const Image& image, Point start)
{
    static constexpr Point Steps[] = {{1, 0}, {0, 1}, {-1, 0}, {0, -1}}; // right, down, left, up
    static constexpr Point AheadRight[] = {{0, 0}, {-1, 0}, {-1, -1}, {0, -1}};
    static constexpr Point AheadLeft[] = {{0, -1}, {0, 0}, {-1, 0}, {-1, -1}};
    std::vector<Point> walk;
    Point position = start;
    int heading = 0;
    do
    {
        walk.push_back(position);
        position = {position.X + Steps[heading].X, position.Y + Steps[heading].Y};
        if (image.IsSolid(position.X + AheadLeft[heading].X, position.Y + AheadLeft[heading].Y))
            heading = (heading + 3) % 4;
        else if (!image.IsSolid(position.X + AheadRight[heading].X, position.Y + AheadRight[heading].Y))
            heading = (heading + 1) % 4;
    } while (position.X != start.X || position.Y != start.Y);
    return walk;
}

// The shape of the largest solid area. Loose sparks and shadows next to it don't count.
std::vector<Point> TraceOutline(const Image& image)
{
    std::vector<Point> longest;
    std::vector<bool> seen(size_t(image.Width + 1) * (image.Height + 1));
    for (int y = 0; y < image.Height; ++y)
        for (int x = 0; x < image.Width; ++x)
        {
            const bool isUpperEdge = image.IsSolid(x, y) && !image.IsSolid(x, y - 1);
            if (!isUpperEdge || seen[size_t(y) * (image.Width + 1) + x])
                continue;
            auto walk = WalkRound(image, {x, y});
            for (const auto& point : walk)
                seen[size_t(point.Y) * (image.Width + 1) + point.X] = true;
            if (walk.size() > longest.size())
                longest = std::move(walk);
        }
    if (longest.size() < 4)
        return {};

    // From the left end to the right end and back: both are corners for certain.
    const auto byX = [](Point a, Point b) { return a.X < b.X; };
    std::rotate(longest.begin(), std::min_element(longest.begin(), longest.end(), byX), longest.end());
    const size_t rightmost = size_t(std::max_element(longest.begin(), longest.end(), byX) - longest.begin());
    longest.push_back(longest.front());
    std::vector<Point> corners{longest.front()};
    Simplify(longest, 0, rightmost, corners);
    corners.push_back(longest[rightmost]);
    Simplify(longest, rightmost, longest.size() - 1, corners);
    std::reverse(corners.begin(), corners.end()); // clockwise with y down is counter-clockwise with y up
    return corners;
}

// The edge of the occupied part of a page, as steps from left to right.
class Skyline
{
public:
    // Finds the smallest y, or with `sparesRoom` what wastes the least room. Returns false if the page is
    // full.
    bool Place(int width, int height, bool sparesRoom, Point& position)
    {
        std::pair best{INT_MAX, INT_MAX};
        for (int x = 0; x + width <= PageSize; x += Rim)
        {
            const auto begin = &_heights[x / Rim], end = &_heights[(x + width) / Rim];
            const int y = *std::max_element(begin, end);
            const int wasted = sparesRoom ? int(end - begin) * y - std::accumulate(begin, end, 0) : 0;
            if (y + height <= PageSize && std::pair{wasted, y} < best)
            {
                best = {wasted, y};
                position = {x, y};
            }
        }
        if (best.first == INT_MAX)
            return false;
        std::fill(&_heights[position.X / Rim], &_heights[(position.X + width) / Rim], position.Y + height);
        return true;
    }

private:
    std::array<int, PageSize / Rim + 1> _heights{};
};

int WithRim(int length)
{
    return (length + 3 * Rim - 1) / Rim * Rim;
}

using Measure = int (*)(const Image&);

// Places the largest sprites first, each with its rim. Returns the number of pages.
int PlaceInOrderOf(Measure measure, bool sparesRoom, std::vector<Sprite>& sprites)
{
    std::vector<Sprite*> order;
    for (auto& sprite : sprites)
        if (!sprite.IsAlone)
            order.push_back(&sprite);
    std::stable_sort(order.begin(), order.end(),
                     [&](auto a, auto b) { return measure(a->Trimmed) > measure(b->Trimmed); });
    std::vector<Skyline> pages;
    for (auto* sprite : order)
    {
        const int width = WithRim(sprite->Trimmed.Width), height = WithRim(sprite->Trimmed.Height);
        if (width > PageSize || height > PageSize)
            throw std::runtime_error(sprite->Name + " is too large for a page; draw it alone");
        size_t page = 0;
        while (page == pages.size() || !pages[page].Place(width, height, sparesRoom, sprite->Position))
            if (page == pages.size())
                pages.emplace_back();
            else
                ++page;
        sprite->Page = int(page);
        sprite->Position.X += Rim;
        sprite->Position.Y += Rim;
    }
    return int(pages.size());
}

// Tries every order: the one that fills the pages best differs from atlas to atlas, and each page takes 5 MB
// of a phone's memory.
int PlaceAll(std::vector<Sprite>& sprites)
{
    constexpr Measure Measures[] = {
        [](const Image& image) { return image.Height; },
        [](const Image& image) { return image.Width; },
        [](const Image& image) { return std::max(image.Width, image.Height); },
        [](const Image& image) { return image.Width * image.Height; },
        [](const Image& image) { return image.Width + image.Height; },
    };
    std::tuple best{INT_MAX, Measures[0], false};
    for (const bool sparesRoom : {false, true})
        for (const Measure measure : Measures)
            if (const int pages = PlaceInOrderOf(measure, sparesRoom, sprites); pages < std::get<int>(best))
                best = {pages, measure, sparesRoom};
    return PlaceInOrderOf(std::get<Measure>(best), std::get<bool>(best), sprites);
}

void Draw(Image& page, const Sprite& sprite)
{
    const auto& trimmed = sprite.Trimmed;
    for (int y = -Rim; y < trimmed.Height + Rim; ++y)
        for (int x = -Rim; x < trimmed.Width + Rim; ++x)
            page.At(sprite.Position.X + x, sprite.Position.Y + y) =
                trimmed.At(std::clamp(x, 0, trimmed.Width - 1), std::clamp(y, 0, trimmed.Height - 1));
}

Image Half(const Image& image)
{
    Image half(std::max(image.Width / 2, 1), std::max(image.Height / 2, 1));
    for (int y = 0; y < half.Height; ++y)
        for (int x = 0; x < half.Width; ++x)
            for (int c = 0; c < 4; ++c)
                half.At(x, y)[c] =
                    uint8_t((image.At(2 * x, 2 * y)[c] + image.At(2 * x + 1, 2 * y)[c] +
                             image.At(2 * x, 2 * y + 1)[c] + image.At(2 * x + 1, 2 * y + 1)[c] + 2) /
                            4);
    return half;
}

void FlipVertically(Image& image)
{
    for (int y = 0; y < image.Height / 2; ++y)
        std::swap_ranges(&image.At(0, y), &image.At(0, y) + image.Width, &image.At(0, image.Height - 1 - y));
}

// Returns the length of each level in the file.
std::vector<int> WritePixels(const std::string& file, Image image, int levels)
{
    FlipVertically(image);
    std::vector<int> lengths;
    std::ofstream out(file, std::ios::binary);
    for (int level = 0; level < levels; ++level)
    {
        if (level > 0)
            image = Half(image);
        const int size = int(image.Pixels.size() * sizeof(Pixel));
        std::vector<char> packed(size_t(LZ4_compressBound(size)));
        lengths.push_back(LZ4_compress_HC(reinterpret_cast<const char*>(image.Pixels.data()), packed.data(),
                                          size, int(packed.size()), PackingLevel));
        out.write(packed.data(), lengths.back());
    }
    out.close();
    if (!out)
        throw std::runtime_error("can't write " + file);
    return lengths;
}

std::vector<float> ParseNumbers(const std::string& text)
{
    std::vector<float> numbers;
    std::istringstream in(text);
    for (float number; in >> number;)
        numbers.push_back(number);
    return numbers;
}

// The sprite's line in the index, with y up.
std::string Describe(const Sprite& sprite, int pageHeight)
{
    std::ostringstream out;
    const auto& trimmed = sprite.Trimmed;
    out << '"' << sprite.Name << "\": {\"page\": " << sprite.Page << ", \"area\": [" << sprite.Position.X
        << ", " << pageHeight - sprite.Position.Y - trimmed.Height << ", " << trimmed.Width << ", "
        << trimmed.Height << ']';
    if (trimmed.Width != sprite.Width || trimmed.Height != sprite.Height)
        out << ", \"size\": [" << sprite.Width << ", " << sprite.Height << "], \"trim\": [" << sprite.Trim.X
            << ", " << sprite.Height - sprite.Trim.Y - trimmed.Height << ']';
    if (const auto border = ParseNumbers(sprite.Border); border.size() == 4)
        out << ", \"border\": [" << border[0] << ", " << border[3] << ", " << border[2] << ", " << border[1]
            << ']';
    if (const auto pivot = ParseNumbers(sprite.Pivot); pivot.size() == 2)
        out << ", \"pivot\": [" << pivot[0] / float(sprite.Width) << ", "
            << 1.f - pivot[1] / float(sprite.Height) << ']';
    for (size_t i = 0; i < sprite.Outline.size(); ++i)
        out << (i == 0 ? ", \"outline\": [" : ", ") << sprite.Outline[i].X << ", "
            << sprite.Height - sprite.Outline[i].Y;
    out << (sprite.Outline.empty() ? "}" : "]}");
    return out.str();
}

std::vector<Sprite> ReadList(const std::string& file)
{
    std::vector<Sprite> sprites;
    std::ifstream list(file);
    for (std::string line; std::getline(list, line);)
    {
        std::istringstream fields(line);
        std::string picture, fact;
        auto& sprite = sprites.emplace_back();
        std::getline(fields, sprite.Name, '\t');
        std::getline(fields, picture, '\t');
        while (std::getline(fields, fact, '\t'))
        {
            const auto value = fact.substr(fact.find('=') + 1);
            if (fact.starts_with("border="))
                sprite.Border = value;
            else if (fact.starts_with("pivot="))
                sprite.Pivot = value;
            else if (fact.starts_with("outline="))
                sprite.IsOutlined = true;
            else if (fact.starts_with("alone="))
                sprite.IsAlone = true;
            else
                throw std::runtime_error(sprite.Name + ": unknown fact " + fact);
        }
        auto whole = ReadPicture(picture);
        if (sprite.IsOutlined)
            sprite.Outline = TraceOutline(whole);
        TrimInto(sprite, std::move(whole));
    }
    return sprites;
}

void Pack(const std::string& list, const std::string& folder, const std::string& atlas)
{
    auto sprites = ReadList(list);
    const int sharedPages = PlaceAll(sprites);

    std::ostringstream pages;
    const auto finish = [&](const std::string& name, const Image& image, int levels) {
        pages << "{\"file\": \"" << name << ".pixels\", \"size\": [" << image.Width << ", " << image.Height
              << ']';
        const char* separator = ", \"levels\": [";
        for (const int length : WritePixels(folder + '/' + name + ".pixels", image, levels))
        {
            pages << separator << length;
            separator = ", ";
        }
        pages << "]}\n";
    };
    for (int number = 0; number < sharedPages; ++number)
    {
        Image page(PageSize, PageSize);
        for (const auto& sprite : sprites)
            if (!sprite.IsAlone && sprite.Page == number)
                Draw(page, sprite);
        finish(atlas + '_' + std::to_string(number), page, PageLevels);
    }
    int nextPage = sharedPages;
    for (auto& sprite : sprites)
        if (sprite.IsAlone)
        {
            sprite.Page = nextPage++;
            finish(sprite.Name, sprite.Trimmed, PictureLevels);
        }

    std::ofstream out(folder + '/' + atlas + ".index");
    out << pages.str() << '\n';
    for (const auto& sprite : sprites)
        out << Describe(sprite, sprite.IsAlone ? sprite.Trimmed.Height : PageSize) << '\n';
    out.close();
    if (!out)
        throw std::runtime_error("can't write the list of " + atlas);
}

} // namespace

int main(int argc, char** argv)
{
    if (argc != 4)
    {
        std::fputs("pack LIST FOLDER ATLAS\n", stderr);
        return 2;
    }
    try
    {
        Pack(argv[1], argv[2], argv[3]);
        return 0;
    }
    catch (const std::exception& error)
    {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
