namespace Keltro;

/// <summary>How the showing of an ad has ended.</summary>
public enum AdsCompletion
{
    Skipped,
    Completed,
    Unknown,
}

/// <summary>Whoever has the ads. It answers through the listener, on the main thread and in a later frame.</summary>
public interface IAdsService
{
    bool IsInitialized { get; }

    void Initialize(string gameID, bool testMode, IAdsListener listener);

    void Load(string placementID);

    void Show(string placementID, string gamerID);
}

public interface IAdsListener
{
    void OnAdLoaded(string placementID);

    void OnAdFailedToLoad(string placementID);

    void OnAdFailedToShow(string placementID);

    void OnAdFinished(string placementID, AdsCompletion completion);
}
