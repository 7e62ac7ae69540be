#include "engine/draw/DistanceField.h"

#include <algorithm>
#include <cmath>

namespace engine::draw
{
namespace
{

constexpr float Far = 1e10f;

// Squared distances along one line: the lower hull of the parabolas that stand on each pixel.
class LineTransform
{
public:
    explicit LineTransform(int longest)
        : _values(size_t(longest)), _places(size_t(longest)), _borders(size_t(longest) + 1)
    {
    }

    void Run(float* line, int length, int stride)
    {
        for (int i = 0; i < length; ++i)
            _values[size_t(i)] = line[i * stride];
        int hull = 0;
        _places[0] = 0;
        _borders[0] = -Far;
        _borders[1] = Far;
        for (int i = 1; i < length; ++i)
        {
            float border = Crossing(i, _places[size_t(hull)]);
            while (border <= _borders[size_t(hull)])
                border = Crossing(i, _places[size_t(--hull)]);
            ++hull;
            _places[size_t(hull)] = i;
            _borders[size_t(hull)] = border;
            _borders[size_t(hull) + 1] = Far;
        }
        for (int i = 0, at = 0; i < length; ++i)
        {
            while (_borders[size_t(at) + 1] < float(i))
                ++at;
            const int place = _places[size_t(at)];
            line[i * stride] = float((i - place) * (i - place)) + _values[size_t(place)];
        }
    }

private:
    float Crossing(int a, int b) const
    {
        return (_values[size_t(a)] - _values[size_t(b)] + float(a * a - b * b)) / float(2 * (a - b));
    }

    std::vector<float> _values;
    std::vector<int> _places;
    std::vector<float> _borders;
};

void Spread(std::vector<float>& grid, glm::ivec2 size)
{
    LineTransform transform(std::max(size.x, size.y));
    for (int x = 0; x < size.x; ++x)
        transform.Run(grid.data() + x, size.y, size.x);
    for (int y = 0; y < size.y; ++y)
        transform.Run(grid.data() + y * size.x, size.x, 1);
}

} // namespace

DistanceField MakeDistanceField(glm::ivec2 size, const std::vector<uint8_t>& coverage, float spread)
{
    // Half covered pixels lie on the edge; how much more or less tells the distance within the pixel.
    std::vector<float> outside(coverage.size()), inside(coverage.size());
    for (size_t i = 0; i < coverage.size(); ++i)
    {
        const float covered = float(coverage[i]) / 255.f;
        const float distance = 0.5f - covered;
        outside[i] = covered >= 1.f   ? 0.f
                     : covered <= 0.f ? Far
                                      : std::max(0.f, distance) * std::max(0.f, distance);
        inside[i] = covered >= 1.f   ? Far
                    : covered <= 0.f ? 0.f
                                     : std::max(0.f, -distance) * std::max(0.f, -distance);
    }
    Spread(outside, size);
    Spread(inside, size);

    DistanceField field{size, std::vector<uint8_t>(coverage.size())};
    for (size_t i = 0; i < coverage.size(); ++i)
    {
        const float distance = std::sqrt(outside[i]) - std::sqrt(inside[i]);
        field.Values[i] = uint8_t(std::clamp(128.f - distance / spread * 127.f, 0.f, 255.f));
    }
    return field;
}

} // namespace engine::draw
