/*
 * Adds no behaviour to PotAnimationCtrl; it only gives this machine its own type.
 */
namespace SlotGame.Machine.S1045;

public sealed class PotAnimationCtrl1045 : PotAnimationCtrl;
