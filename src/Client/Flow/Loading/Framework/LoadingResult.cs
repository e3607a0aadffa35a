namespace Keltro.LoadingScreen;

/// <summary>What a whole loading screen hands over.</summary>
public class LoadingResult
{
    /// <summary>Every step has succeeded.</summary>
    public bool isSuccess;

    /// <summary>Why the first failed one did.</summary>
    public string? error;
}
