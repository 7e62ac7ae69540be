#pragma once

#include <vector>

#include "engine/core/Assets.h"
#include "framework/core/Engine.h"

namespace velk
{

enum class LogicGate
{
    AND,
    OR,
    XOR, // exactly one
    NAND,
    NOR,
    XNOR,
    TRUE,
    FALSE
};

// The data that a state may depend on; derived types hold it.
struct LogicParams
{
    virtual ~LogicParams() = default;
    static const LogicParams Empty;
};

class ILogicState
{
public:
    virtual ~ILogicState() = default;
    virtual bool GetState(const LogicParams& logicParams = LogicParams::Empty) const = 0;
};

namespace LogicGates
{

// Inputs are evaluated in order, and only as far as needed. Without inputs AND, OR and XOR are false.
using Inputs = std::vector<Ref<ILogicState>>;
bool GetState(LogicGate gate, const Inputs& inputs, const LogicParams& logicParams = LogicParams::Empty);
bool AND(const Inputs& inputs, const LogicParams& logicParams = LogicParams::Empty);
bool OR(const Inputs& inputs, const LogicParams& logicParams = LogicParams::Empty);
bool XOR(const Inputs& inputs, const LogicParams& logicParams = LogicParams::Empty);

} // namespace LogicGates

class BaseLogicNode : public Asset, public ILogicState
{
public:
    static void Describe(TypeBuilder<BaseLogicNode>& type) { type.Base<Asset>().Implements<ILogicState>(); }
};

class GateLogicNode : public BaseLogicNode
{
public:
    static void Describe(TypeBuilder<GateLogicNode>& type);

    LogicGate Gate = LogicGate::AND;
    LogicGates::Inputs Inputs;

    bool GetState(const LogicParams& logicParams = LogicParams::Empty) const override
    {
        return LogicGates::GetState(Gate, Inputs, logicParams);
    }
};

// Refers to another node.
class SingleLogicNode : public BaseLogicNode
{
public:
    static void Describe(TypeBuilder<SingleLogicNode>& type);

    Ref<BaseLogicNode> Logic;

    bool GetState(const LogicParams& logicParams = LogicParams::Empty) const override
    {
        return Logic->GetState(logicParams);
    }
};

} // namespace velk
