/*
 * Gives ClearingReel a sealed type of its own, adding no behaviour.
 */
namespace SlotGame.Machine.S1070;

public sealed class VerticalReel1070 : ClearingReel;
