namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>The strips of a reel group for one occasion.</summary>
[AuthoredRecord]
public sealed class ReelStripPreset
{
    public ReelStripFeed.FeedType feedType = ReelStripFeed.FeedType.ReelMode;

    /// <summary>For presets that belong to a reel mode.</summary>
    public ReelMode mode = ReelMode.Regular;

    /// <summary>For presets that a machine asks for by name.</summary>
    public string key = "";

    /// <summary>One text per reel, its symbols separated by commas.</summary>
    public List<string> symbolChunks = [];
}
