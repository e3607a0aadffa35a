namespace Keltro.Popup;

using System.Numerics;
using Keltro.Effect;
using Pelmora.Engine;
using SlotGame.CustomYield;
using CompleteType = Keltro.Effect.Effect.CompleteType;

/// <summary>The form in which all effects that fly rewards are called.</summary>
public delegate ItemGainEffect? EffectSystemDelegate(
    int count, Vector2 start, Vector2 end, Transform? scaleTarget,
    Action<ItemGainEffect>? onBegin, Action<CompleteType>? onComplete, Action? onFirstArrived, Action? onArrived);

/// <summary>How one reward gets to where it is counted.</summary>
/// <param name="OnFirstArrived">Books the reward.</param>
sealed record RewardFlight(EffectSystemDelegate Effect, long Count, Vector2 End, Action? OnFirstArrived)
{
    /// <summary>The pieces end at its size.</summary>
    public Transform? ScaleTarget { get; init; }

    public Action? OnArrived { get; init; }

    /// <summary>Lets the pieces fly; the result waits for the last of them.</summary>
    public WaitForComplete InvokeEffect(Vector2 start)
    {
        WaitForComplete wait = new();
        Effect((int)Math.Clamp(Count, 1, int.MaxValue), start, End, ScaleTarget, null, _ => wait.Done(), OnFirstArrived, OnArrived);
        return wait;
    }
}
