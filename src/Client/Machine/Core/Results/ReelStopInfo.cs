namespace SlotGame.Machine;

/// <summary>Where one reel stops.</summary>
/// <param name="machineIndex">The machine item, counted among those that are awake.</param>
/// <param name="stopIndexOnReelStrip">What the bottom main row shows at rest.</param>
/// <param name="nudgeCount">How many symbols away from there the reel lands before it nudges into place.</param>
public record struct ReelStopInfo(int machineIndex, int reelIndex, int stopIndexOnReelStrip, int nudgeCount)
{
    public override readonly string ToString() =>
        $"[ReelStopInfo] reelIndex: {reelIndex}, stopIndex: {stopIndexOnReelStrip}, nudgeCount: {nudgeCount}";
}
