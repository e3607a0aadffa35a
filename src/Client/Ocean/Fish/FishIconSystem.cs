namespace Keltro.Ocean;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>Small pictures of fish and swimmers for lists, rewards and books.</summary>
public class FishIconSystem : Singleton<FishIconSystem>
{
    public void Initialize()
    {
    }

    public void Setup(Action<bool>? onComplete, Action<float>? onProgress)
    {
        onProgress?.Invoke(1);
        onComplete?.Invoke(true);
    }

    public Sprite? GetFishIcon(SeaItemType type, int id) => null;
}
