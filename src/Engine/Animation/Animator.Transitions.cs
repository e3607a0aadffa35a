/*
 * Moves an animator from state to state until no way out is open. TakeTransitions repeats TakeOne,
 * which tries the controller's transitions in list order and then the set triggers that no
 * transition asks for. IsOpen and Holds judge the conditions by the current state, its time, the
 * triggers and the values.
 */
namespace Pelmora.Engine;

partial class Animator
{
    /// <summary>So many states may follow each other in one frame; more is a circle.</summary>
    const int MostSteps = 16;

    void TakeTransitions()
    {
        for (int step = 0; step < MostSteps; step++)
        {
            // Lowered before the search, so that whatever a listener sets later in this step
            // raises it again.
            mayLeave = false;
            if (!TakeOne() || !hasBegun)
                return;
            isNew = false;
            // Zero seconds are enough to raise events at the clip's start; false means that a
            // listener has already moved on.
            if (!stage!.Advance(0, 1, this))
                return;
        }
        Log.Warning($"{this} never comes to rest at \"{state?.name}\"");
        mayLeave = false;
    }

    bool TakeOne()
    {
        foreach (AnimatorTransition transition in controller!.transitions)
        {
            if (!IsOpen(transition) || FindState(transition.to) is not { } next)
                continue;
            // Only the way that is taken uses up its triggers; a closed one leaves them set.
            foreach (AnimatorCondition condition in transition.conditions)
                triggers.Remove(condition.parameter);
            Enter(next, transition.duration, 0);
            return true;
        }
        foreach (string trigger in triggers)
            if (!IsAskedFor(trigger) && FindState(trigger) is { } next)
            {
                // Changing the list inside its own loop works only because the method returns
                // before the next item.
                triggers.Remove(trigger);
                Enter(next, 0, 0);
                return true;
            }
        return false;
    }

    bool IsOpen(AnimatorTransition transition)
    {
        bool fromAny = transition.from.Length == 0, hasTrigger = false;
        if (!fromAny && transition.from != state!.name || transition.exitTime >= 0 && stage!.NormalizedTime < transition.exitTime)
            return false;
        foreach (AnimatorCondition condition in transition.conditions)
        {
            bool isTrigger = Has(condition.parameter, ParameterKind.Trigger);
            if (!(isTrigger ? triggers.Contains(condition.parameter) : Holds(condition)))
                return false;
            hasTrigger |= isTrigger;
        }
        // Otherwise a sourceless way to "run" on speed > 1 would begin "run" anew at each step.
        return hasTrigger || !fromAny || transition.to != state!.name;
    }

    bool Holds(AnimatorCondition condition)
    {
        float value = values.GetValueOrDefault(condition.parameter);
        return condition.mode switch
        {
            ConditionMode.If => value != 0,
            ConditionMode.IfNot => value == 0,
            ConditionMode.Greater => value > condition.value,
            ConditionMode.Less => value < condition.value,
            ConditionMode.Equals => value == condition.value,
            _ => value != condition.value,
        };
    }

    bool IsAskedFor(string trigger)
    {
        foreach (AnimatorTransition transition in controller!.transitions)
            foreach (AnimatorCondition condition in transition.conditions)
                if (condition.parameter == trigger)
                    return true;
        return false;
    }
}
