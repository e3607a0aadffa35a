namespace Keltro;

using SlotGame;

/// <summary>The pictures that players can choose for their profile, by number.</summary>
public class ProfileIconSystem : Singleton<ProfileIconSystem>
{
    public int AssetCount => 0;

    public void Initialize(Action<bool>? onComplete, Action<int>? onProgress)
    {
        onProgress?.Invoke(100);
        onComplete?.Invoke(true);
    }
}
