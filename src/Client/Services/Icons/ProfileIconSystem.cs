namespace Keltro;

using Keltro.Util;

/// <summary>The pictures that players can choose for their profile, by number.</summary>
public class ProfileIconSystem : BaseIconSystem<ProfileIconSystem>
{
    public void Initialize(Action<bool>? onComplete, Action<int>? onProgress) =>
        Initialize(AssetBundleName.ICON_PROFILE, onComplete, onProgress);
}
