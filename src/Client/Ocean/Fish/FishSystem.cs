namespace Keltro.Ocean;

using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>Everything that a fish or swimmer is made of: its model, its texts and the way it swims.</summary>
public class FishSystem : SceneSingleton<FishSystem>
{
    public void Initialize()
    {
    }

    /// <summary>Makes the models of a sea's fish available.</summary>
    public void Load(int seaID, Action<bool>? onComplete, Action<float>? onProgress)
    {
        onProgress?.Invoke(1);
        onComplete?.Invoke(true);
    }

    /// <summary>A new model, posed for a view when asked. Null when there is none of that kind.</summary>
    public SceneObject? GetFish(SeaItemType type, int id, bool uiTransform) => null;

    public FishPreset? GetFishPreset(SeaItemType type, int id) => null;

    public string GetFishName(SeaItemType type, int id) => GetFishPreset(type, id)?.book.titleName ?? "";
}
