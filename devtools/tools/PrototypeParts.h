#pragma once

#include "engine/core/Component.h"

// Components for trying out scenes.
namespace devtools
{

// Starts with a random size and a random blue.
class InitCube : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<InitCube>& type) { type.Base<engine::Component>(); }
    void OnStart() override;
};

// Scales its object to fit into the parent, in its own proportions.
class ScaleToFit : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<ScaleToFit>& type) { type.Base<engine::Component>(); }
    void OnFrame() override;
};

// These two do nothing; older scenes still name them.
class BugReportButton : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<BugReportButton>& type) { type.Base<engine::Component>(); }
};

class DrawNormals : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<DrawNormals>& type) { type.Base<engine::Component>(); }
};

} // namespace devtools
