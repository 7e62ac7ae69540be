#include "engine/motion/NumberKind.h"

#include "engine/motion/TweenValue.h"

namespace engine
{
namespace
{

template <class T>
constexpr NumberKind KindOf()
{
    using Numbers = detail::TweenNumbers<T>;
    return {Numbers::Size, [](const Any& value, double* numbers) { Numbers::Split(value.Get<T>(), numbers); },
            [](Any& value, const double* numbers) {
                if (T* held = value.TryGet<T>())
                    *held = Numbers::Join(numbers);
                else
                    value = Any(Numbers::Join(numbers));
            }};
}

} // namespace

const NumberKind* NumberKind::Find(std::type_index type)
{
    static const std::pair<std::type_index, NumberKind> kinds[] = {
        {typeid(float), KindOf<float>()},
        {typeid(double), KindOf<double>()},
        {typeid(int), KindOf<int>()},
        {typeid(glm::vec2), KindOf<glm::vec2>()},
        {typeid(glm::vec3), KindOf<glm::vec3>()},
        {typeid(glm::vec4), KindOf<glm::vec4>()},
        {typeid(Color), KindOf<Color>()},
        {typeid(Rect), KindOf<Rect>()},
    };
    for (const auto& [id, kind] : kinds)
        if (id == type)
            return &kind;
    return nullptr;
}

} // namespace engine
