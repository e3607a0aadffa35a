/*
 * Gives the link's result popup its own type, adding nothing to GuardedResultPopup.
 */
namespace SlotGame.Machine.S1052;

public sealed class LinkResultPopup1052 : GuardedResultPopup;
