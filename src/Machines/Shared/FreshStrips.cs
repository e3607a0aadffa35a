namespace SlotGame.Machine;

using Pelmora.Engine;

public static class FreshStrips
{
    /// <summary>Takes the server's strips, as after a link, and lets each reel begin anywhere on its own.</summary>
    public static void FeedAnew(this ReelStripFeed feed, string[]? serverReels)
    {
        feed.Feed(serverReels);
        foreach (ReelGroup.ReelInfo info in feed.ReelGroup.reelInfoList)
            info.reel.reelStrip.Jump(Chance.Range(0, info.reel.reelStrip.Length));
    }
}
