/*
 * Gives this machine component types of its own, which add nothing to their bases, so behavior
 * that machines share is changed in the base classes.
 */
namespace SlotGame.Machine.S1069;

using SlotGame.Machine.Piggy;

public sealed class LinkFeature1069 : PiggyLinkFeature;

public sealed class LinkTransition1069 : PiggyLinkTransition;

public sealed class LinkEffect1069 : PiggyLinkEffect;

public sealed class SlotUI1069 : PiggyUI;

public sealed class PiggySymbol1069 : PiggySymbol;

public sealed class WildSymbol1069 : BackedWildSymbol;

public sealed class PlayFramePiggy1069 : PlayFramePiggy;

public sealed class GoodSignal1069 : GoodSignalBanner;

public sealed class PiggyLinkReel1069 : VerticalReel;
