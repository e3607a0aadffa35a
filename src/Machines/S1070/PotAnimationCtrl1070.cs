/*
 * Gives this machine's pot a controller type of its own, which behaves as PotAnimationCtrl does.
 */
namespace SlotGame.Machine.S1070;

public sealed class PotAnimationCtrl1070 : PotAnimationCtrl;
