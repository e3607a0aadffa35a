namespace SlotGame.Machine.S1009;

/// <param name="Count">The length of a leap in reels.</param>
/// <param name="Duration">In seconds.</param>
public sealed record JumpAnimation(int Count, float Duration);
