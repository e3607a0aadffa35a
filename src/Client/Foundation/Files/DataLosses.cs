namespace SlotGame.IO;

using Pelmora.Engine;

/// <summary>What was found lost at this start, in words for the player, until there is a screen to tell it on.</summary>
public static class DataLosses
{
    static readonly Queue<string> untold = [];

    public static void Report(string sentence)
    {
        Log.Warning(sentence);
        untold.Enqueue(sentence);
    }

    public static string? TakeNext() => untold.TryDequeue(out string? sentence) ? sentence : null;
}
