#include "engine/world/WorldText.h"

#include "engine/ui/Canvas.h"

namespace engine
{

void WorldText::Fill(MeshBuffer& mesh)
{
    PlainText::Fill(mesh);
    for (draw::Vertex& vertex : mesh.Vertices)
        vertex.Position /= Canvas::UnitsPerWorldUnit;
}

} // namespace engine
