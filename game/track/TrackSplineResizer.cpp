#include "game/track/TrackSplineResizer.h"

namespace game
{

void TrackSplineResizer::Describe(TypeBuilder<TrackSplineResizer>& type)
{
    type.Base<Component>()
        .Field("spline", &TrackSplineResizer::TrackSpline, Field::Main)
        .Field("earningArea", &TrackSplineResizer::EarningAreaTransform)
        .Field("referenceHeight", &TrackSplineResizer::EarningAreaReferenceHeight)
        .Field("referenceBottom", &TrackSplineResizer::ReferenceBottom)
        .Field("referenceTop", &TrackSplineResizer::ReferenceTop)
        .Field("halfWidth", &TrackSplineResizer::HalfWidth)
        .Field("finishLineHeight", &TrackSplineResizer::FinishLineHeight)
        .Field("hasHorizontalStraightStretch", &TrackSplineResizer::HasHorizontalStraightStretch)
        .Field("cornerRadiusHorizontal", &TrackSplineResizer::CornerRadiusHorizontal)
        .Field("cornerRadiusVertical", &TrackSplineResizer::CornerRadiusVertical)
        .Field("cornerTangentHorizontal", &TrackSplineResizer::CornerTangentHorizontal)
        .Field("cornerTangentVertical", &TrackSplineResizer::CornerTangentVertical);
}

void TrackSplineResizer::OnLateFrame()
{
    if (EarningAreaTransform->Size().y != _fittedHeight)
        Resize();
}

void TrackSplineResizer::Resize()
{
    _fittedHeight = EarningAreaTransform->Size().y;
    const float growth = (_fittedHeight - EarningAreaReferenceHeight) / 2;
    const float bottom = ReferenceBottom - growth, top = ReferenceTop + growth;
    const float right = HalfWidth, left = -HalfWidth;
    const float corner = HasHorizontalStraightStretch ? CornerRadiusHorizontal : HalfWidth;
    const float lowerBend = bottom + CornerRadiusVertical, upperBend = top - CornerRadiusVertical;
    const float tangentX = CornerTangentHorizontal, tangentY = CornerTangentVertical;

    const auto node = [](float x, float y, float handleX, float handleY) {
        return Spline::Node{{x, y, 0}, {handleX, handleY, 0}};
    };
    const Spline::Node finishLine = node(right, FinishLineHeight, right, FinishLineHeight);

    std::vector<Spline::Node> nodes{finishLine, node(right, lowerBend, right, lowerBend - tangentY),
                                    node(right - corner, bottom, right - corner - tangentX, bottom)};
    if (HasHorizontalStraightStretch)
        nodes.push_back(node(left + corner, bottom, left + corner - tangentX, bottom));
    nodes.push_back(node(left, lowerBend, left, lowerBend + tangentY));
    nodes.push_back(node(left, upperBend, left, upperBend + tangentY));
    nodes.push_back(node(left + corner, top, left + corner + tangentX, top));
    if (HasHorizontalStraightStretch)
        nodes.push_back(node(right - corner, top, right - corner + tangentX, top));
    nodes.push_back(node(right, upperBend, right, upperBend - tangentY));
    nodes.push_back(finishLine);
    TrackSpline->SetNodes(std::move(nodes));
}

} // namespace game
