/*
 * Gives the shared keno panels types of this machine's own, unchanged.
 */
namespace SlotGame.Machine.S1058;

public sealed class KenoUI1058 : KenoPanels;

public sealed class PayTable1058 : KenoPayTable;

public sealed class HotCold1058 : HotCold;

public sealed class KenoWinPopupBall1058 : ParadeBall;
