#include "engine/content/ContentCheck.h"

#include "engine/base/Log.h"
#include "engine/content/ContentReading.h"
#include "engine/content/ObjectBuilder.h"
#include "engine/content/SceneFiles.h"
#include "engine/core/Assets.h"

namespace engine
{
namespace
{

void CheckScene(const ContentFile& file)
{
    const Json scene = ReadSceneFile(file);
    SceneObject& root = SceneTree::NewTemplate(file.Name, false);
    ObjectBuilder(scene, root).Build(std::numeric_limits<int>::max());
}

void CheckData(const ContentFile& file)
{
    const Type* type = TypeRegistry::Instance().Find(file.Class);
    if (type)
        Assets::Load(*type, file.Name);
    else
        ContentFiles::Report(file, NoClassNamed(file.Class));
}

} // namespace

std::vector<std::string> CheckContent()
{
    log::TakeLines();
    for (const ContentFile& file : ContentFiles::All())
    {
        if (file.Kind == ContentKind::Scene)
            CheckScene(file);
        else if (file.Kind == ContentKind::Template)
            FindTemplate(file.Name);
        else if (file.Kind == ContentKind::Data)
            CheckData(file);
        else
            ContentFiles::Read(file);
    }
    std::vector<std::string> mistakes;
    for (LogLine& line : log::TakeLines())
        mistakes.push_back(std::move(line.Text));
    return mistakes;
}

} // namespace engine
