namespace Pelmora.Server.Machines;

/// <summary>A memory of which every bet has its own, so that nothing collected at a low bet pays at a high one.</summary>
public sealed class PerBet<T> : Dictionary<long, T>
    where T : new()
{
    /// <summary>That of the chosen bet; a fresh one the first time.</summary>
    public T Of(MachineState state) => TryGetValue(state.Bet, out T? memory) ? memory : this[state.Bet] = new T();
}
