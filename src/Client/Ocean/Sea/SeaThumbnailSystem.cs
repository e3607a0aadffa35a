namespace Keltro.Ocean;

using Pelmora.Engine;
using SlotGame;

/// <summary>Small views of the seas for maps, popups and loading screens.</summary>
public class SeaThumbnailSystem : Singleton<SeaThumbnailSystem>
{
    public void Load(Action<bool>? onComplete, Action<float>? onProgress)
    {
        onProgress?.Invoke(1);
        onComplete?.Invoke(true);
    }

    public void Unload(bool unloadAllLoadedObject)
    {
    }

    public bool ContainsID(int id) => false;

    /// <summary>Answers with an object that belongs to the caller, or with null for an unknown sea.</summary>
    public void Get(int id, Action<SceneObject?> onComplete) => onComplete(null);
}
