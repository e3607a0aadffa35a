namespace Keltro;

using Keltro.Util;

/// <summary>The round pictures of the seas, by number.</summary>
public class SeaProfileIconSystem : BaseIconSystem<SeaProfileIconSystem>
{
    public void Initialize(Action<bool>? onComplete, Action<int>? onProgress) =>
        Initialize(AssetBundleName.ICON_SEA_PROFILE, onComplete, onProgress);
}
