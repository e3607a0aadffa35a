/*
 * Takes all its behaviour from ClearingReel and adds nothing.
 */
namespace SlotGame.Machine.S1045;

public sealed class VerticalReel1045 : ClearingReel;
