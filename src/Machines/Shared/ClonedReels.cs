namespace SlotGame.Machine;

public static class ClonedReels
{
    /// <summary>A turning reel takes the strip, the place on it and the stop of another, until its own strip is reset.</summary>
    public static void CloneReel(this ReelGroup reels, SpinResult result, int source, int clone)
    {
        ReelStrip from = reels.GetReel(source)!.reelStrip, to = reels.GetReel(clone)!.reelStrip;
        to.RemoveAllIds();
        for (int i = 0; i < from.Length; i++)
            to.AddID(from.GetID(i));
        to.Jump(from.CurrentIndex);
        result.SetStopInfo(result.GetStopInfo(clone, 0) with { stopIndexOnReelStrip = result.GetStopInfo(source, 0).stopIndexOnReelStrip });
    }
}
