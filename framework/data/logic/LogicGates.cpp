#include "framework/data/logic/LogicGates.h"

#include <algorithm>

namespace velk
{

const LogicParams LogicParams::Empty;

bool LogicGates::GetState(LogicGate gate, const Inputs& inputs, const LogicParams& logicParams)
{
    switch (gate)
    {
    case LogicGate::AND:
        return AND(inputs, logicParams);
    case LogicGate::OR:
        return OR(inputs, logicParams);
    case LogicGate::XOR:
        return XOR(inputs, logicParams);
    case LogicGate::NAND:
        return !AND(inputs, logicParams);
    case LogicGate::NOR:
        return !OR(inputs, logicParams);
    case LogicGate::XNOR:
        return !XOR(inputs, logicParams);
    case LogicGate::TRUE:
        return true;
    case LogicGate::FALSE:
        return false;
    }
    throw ArgumentOutOfRange("gate", std::to_string(int(gate)));
}

bool LogicGates::AND(const Inputs& inputs, const LogicParams& logicParams)
{
    return !inputs.empty() &&
           std::ranges::all_of(inputs, [&](const auto& input) { return input->GetState(logicParams); });
}

bool LogicGates::OR(const Inputs& inputs, const LogicParams& logicParams)
{
    return std::ranges::any_of(inputs, [&](const auto& input) { return input->GetState(logicParams); });
}

bool LogicGates::XOR(const Inputs& inputs, const LogicParams& logicParams)
{
    bool isOneTrue = false;
    for (const auto& input : inputs)
    {
        bool state = input->GetState(logicParams);
        if (state && isOneTrue)
            return false;
        isOneTrue |= state;
    }
    return isOneTrue;
}

void GateLogicNode::Describe(TypeBuilder<GateLogicNode>& type)
{
    type.Base<BaseLogicNode>().Field("Gate", &GateLogicNode::Gate).Field("Inputs", &GateLogicNode::Inputs);
}

void SingleLogicNode::Describe(TypeBuilder<SingleLogicNode>& type)
{
    type.Base<BaseLogicNode>().Field("Logic", &SingleLogicNode::Logic);
}

} // namespace velk
