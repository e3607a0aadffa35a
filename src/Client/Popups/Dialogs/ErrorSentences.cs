namespace Keltro.Popup;

/// <summary>What the player reads in place of the server's short words. A sentence of the server's stays as it is.</summary>
static class ErrorSentences
{
    const string Unknown = "Something went wrong. Please try again.";
    static readonly string[] technical = ["bad request", "HTTP "];

    static readonly Dictionary<string, string> sentences = new()
    {
        [""] = Unknown,
        ["server error"] = Unknown,
        ["unknown request"] = Unknown,
        ["unknown action"] = Unknown,
        ["unknown sea"] = Unknown,
        ["Network Error"] = "Unstable Network Connection.",
        ["unknown slot"] = "This machine is closed at the moment.",
        ["unknown bet"] = "This bet is no longer offered. Please choose another one.",
        ["not enough coins"] = "You don't have enough coins for this.",
        ["not enough pearls"] = "You don't have enough pearls for this.",
        ["not enough tickets"] = "You don't have enough tickets for this.",
        ["choice pending"] = "Your choice comes first.",
        ["nothing to choose"] = "This choice has been made already.",
        ["not for sale"] = "This is no longer on sale.",
        ["closed"] = "This isn't open at the moment.",
        ["nothing to claim"] = "There is nothing left to collect here.",
        ["not due"] = "It isn't ready yet. Please come back a little later.",
        ["reject"] = "This can't be used. Please choose another one.",
        ["invalid receipt"] = "The store didn't confirm this purchase.",
        ["no pickaxe"] = "You have no pickaxe left.",
        ["locked sea"] = "This sea isn't open yet.",
        ["finished sea"] = "The story of this sea is told already.",
        ["full sea"] = "This sea is full.",
        ["already in this sea"] = "This one swims here already.",
        ["not in your stock"] = "This one isn't in your stock any more.",
        ["no fish to feed"] = "There is nobody to feed here.",
        ["level too low"] = "You need a higher level for this.",
        ["only one is free"] = "You have taken the free one already.",
        ["too many players"] = "The game is full just now. Please try again later.",
    };

    public static string Of(string error) =>
        sentences.TryGetValue(error, out string? sentence) ? sentence
            : Array.Exists(technical, start => error.StartsWith(start, StringComparison.Ordinal)) ? Unknown : error;
}
