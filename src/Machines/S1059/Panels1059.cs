/*
 * Gives this machine types of its own for the shared keno panels and the parade ball, with nothing
 * added.
 */
namespace SlotGame.Machine.S1059;

public sealed class KenoUI1059 : KenoPanels;

public sealed class PayTable1059 : KenoPayTable;

public sealed class HotCold1059 : HotCold;

public sealed class KenoWinPopupBall1059 : ParadeBall;
