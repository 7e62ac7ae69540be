#pragma once

#include "engine/core/Component.h"

// Things to try scenes out with.
namespace devtools
{

// Another size and another blue each time.
class InitCube : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<InitCube>& type) { type.Base<engine::Component>(); }
    void OnStart() override;
};

// As large as its parent allows, in its own proportions.
class ScaleToFit : public engine::Component
{
public:
    static void Describe(engine::TypeBuilder<ScaleToFit>& type) { type.Base<engine::Component>(); }
    void OnFrame() override;
};

// These two only hold a place in older scenes.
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
