namespace Keltro.Popup;

/// <summary>What the player reads where an answer has no sentence for him, but words for the program or none at all.</summary>
static class ErrorSentences
{
    const string Unknown = "Something went wrong. Please try again.";

    /// <summary>How such words begin.</summary>
    static readonly string[] technical = ["bad request", "unknown request", "unknown action", "invalid token", "reject", "HTTP ", "Json parsing error"];

    public static string Of(string error) => error switch
    {
        "Network Error" => "Unstable Network Connection.",
        "" => Unknown,
        _ => Array.Exists(technical, start => error.StartsWith(start, StringComparison.Ordinal)) ? Unknown : error,
    };
}
