#include "framework/data/DataTypes.h"

#include "framework/data/conditions/CompoundCondition.h"
#include "framework/data/conditions/ConditionEnablers.h"
#include "framework/data/conditions/RemoteConfigConditions.h"
#include "framework/data/currency/CurrencyDefinition.h"
#include "framework/data/currency/CurrencyDisplay.h"
#include "framework/data/logic/LogicGates.h"
#include "framework/data/observables/Observable.h"
#include "framework/data/regeneration/RegeneratingCurrenciesHelper.h"
#include "framework/data/remote/RemoteConfigGlobalData.h"
#include "framework/data/rewards/ConditionalReward.h"
#include "framework/data/rewards/RewardDisplay.h"
#include "framework/data/storage/JsonDataStorageUtils.h"
#include "framework/data/timers/LocalTimerManager.h"
#include "framework/data/timers/SimpleTimerView.h"
#include "framework/data/timers/TimerDebugPanel.h"
#include "framework/data/timers/TimerDisplay.h"
#include "framework/data/timers/TimerManager.h"
#include "framework/data/values/SerializableTime.h"
#include "framework/data/variables/VariableDisplay.h"

namespace velk
{

void RegisterDataTypes(TypeRegistry& types)
{
    types.Module("framework.data")
        .Add<OBool, OFloat, ODouble, UDateTime, UTimeSpan>()
        .Add<SavingOptions, RemoteConfigGlobalData>()
        .Add<CompoundCondition, SharedCondition, SharedConditionSO, RemoteConfigBoolCondition,
             RemoteConfigCondition, RemoteConfigIntCondition, RemoteConfigStringCondition,
             ConstRemoteConfigDateTimeCondition>()
        .Add<ConditionalDisabler, AwakeConditionEnabler, OnShowConditionEnabler>()
        .Add<LocalTimerManager, TimerManager, RegeneratingCurrenciesHelper, TimerController,
             TimerControllerInWindow, TimerDisplay, TimerDisplayInWindow, SimpleTimerView, TimerDebugPanel>()
        .Add<CurrencySkin, CurrencyDefinitions, CurrencyMultiReward>()
        .Add<CurrencyDisplay, CurrencyDisplayMultiSprite, CurrencyAdditionDisplay, CurrencyIconDisplay>()
        .Add<RewardDisplay, RewardAmountDisplay, RewardGlowDisplay, RewardGlowDisplayDisableLocallyPreset>()
        .Add<RewardIconTemplate>()
        .Add<GateLogicNode, SingleLogicNode>()
        .Add<BoolVariable, IntVariable, FloatVariable, DoubleVariable, FloatRangeVariable, StringVariable,
             Vector2Variable, Vector3Variable, TemplateReference, VariableDisplay>();
}

} // namespace velk
