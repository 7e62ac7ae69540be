#include "game/guidance/tutorials/TutorialSceneObjectReference.h"

namespace game
{

void TutorialReferencedObject::Describe(TypeBuilder<TutorialReferencedObject>& type)
{
    type.Field("reference", &TutorialReferencedObject::ReferenceID)
        .Field("object", &TutorialReferencedObject::Value);
}

void ATutorialReferencesAssigner::Describe(TypeBuilder<ATutorialReferencesAssigner>& type)
{
    type.Base<AViewBehaviour>().Field("references", &ATutorialReferencesAssigner::_referencedObjects);
}

void ATutorialReferencesAssigner::AssignReferences() const
{
    for (const TutorialReferencedObject& pair : _referencedObjects)
        if (pair.ReferenceID)
            pair.ReferenceID->SetValue(pair.Value);
}

void TutorialAwakeReferencesAssigner::OnCreate()
{
    ATutorialReferencesAssigner::OnCreate();
    AssignReferences();
}

} // namespace game
