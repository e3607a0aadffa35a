namespace Keltro.Ocean;

using SlotGame;

/// <summary>Loads the sea that the aquarium shows, one at a time.</summary>
public class SeaSystem : SceneSingleton<SeaSystem>
{
    public void Initialize()
    {
    }

    /// <summary>Answers with the sea, or with null when it can't be had.</summary>
    public void LoadSea(int seaID, Action<Sea2D?>? onComplete, Action<float>? onProgress)
    {
        onProgress?.Invoke(1);
        onComplete?.Invoke(null);
    }

    /// <summary>Whether this build can show the sea.</summary>
    public bool IsValidSea(int seaID) => false;
}
