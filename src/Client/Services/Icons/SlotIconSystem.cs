namespace Keltro;

using Keltro.Util;

/// <summary>Small pictures of the slots, by slot id.</summary>
public class SlotIconSystem : BaseIconSystem<SlotIconSystem>
{
    public void Initialize(Action<bool>? onComplete, Action<int>? onProgress) =>
        Initialize(AssetBundleName.ICON_SLOTS, onComplete, onProgress);
}
