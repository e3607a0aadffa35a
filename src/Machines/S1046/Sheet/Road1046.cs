namespace Pelmora.Contract;

/// <summary>The quest's road. Its nodes count from 0; a chapter's last step and step 0 of the next are one node.</summary>
public static class Road1046
{
    public const int Chapters = 4;

    static readonly int[] ends = [3, 7, 11, 16];

    public static int Length => ends[^1];

    public static int StartOf(int chapter) => chapter == 0 ? 0 : ends[chapter - 1];

    /// <summary>The node of its trial.</summary>
    public static int EndOf(int chapter) => ends[chapter];

    /// <summary>The chapter that ends on a node, or -1.</summary>
    public static int TrialAt(int node) => Array.IndexOf(ends, node);

    /// <summary>The chapter that leads on from a node.</summary>
    public static int ChapterFrom(int node) => ends.Count(end => end <= node);

    /// <summary>Each trial takes one more of the lowest symbols off the reels.</summary>
    public static string[] RemovedIn(int chapter) => [.. Enumerable.Range(1, chapter + 1).Select(id => $"{id}")];
}
