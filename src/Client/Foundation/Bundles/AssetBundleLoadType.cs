namespace SlotGame.AssetBundle;

public enum AssetBundleLoadType
{
    Load = 0,

    /// <summary>Into the cache, for later.</summary>
    DownloadOnly = 1,
}
