/*
 * Declares one popup type for each jackpot grade, whose class name PopupManager1053 uses to open
 * it.
 */
namespace SlotGame.Machine.S1053;

using SlotGame.Popup;

public sealed class JackpotGrandPopup1053 : JackpotPopup;

public sealed class JackpotMegaPopup1053 : JackpotPopup;

public sealed class JackpotMajorPopup1053 : JackpotPopup;

public sealed class JackpotMinorPopup1053 : BigWinPopup;

public sealed class JackpotMiniPopup1053 : JackpotPopup;
