/*
 * Gives the shared piggy classes concrete types for this machine; none adds a member, so what they
 * do comes from their base classes.
 */
namespace SlotGame.Machine.S1043;

using SlotGame.Machine.Piggy;

public sealed class LinkFeature1043 : PiggyLinkFeature;

public sealed class LinkTransition1043 : PiggyLinkTransition;

public sealed class LinkEffect1043 : PiggyLinkEffect;

public sealed class SlotUI1043 : PiggyUI;

public sealed class PiggySymbol1043 : PiggySymbol;

public sealed class WildSymbol1043 : BackedWildSymbol;

public sealed class PlayFramePiggy1043 : PlayFramePiggy;

public sealed class GoodSignal1043 : GoodSignalBanner;
