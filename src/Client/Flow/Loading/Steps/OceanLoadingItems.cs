/*
 * Steps that load the fish, icons, sea and thumbnails of the ocean through their systems. All wrap
 * the progress callback in Percent before they hand it on. The fish and the sea are chosen by
 * MyInfo.Ocean.CurrentSeaID, which is read when the step begins and not when it is created.
 */
namespace Keltro.LoadingScreen;

using Keltro.Ocean;
using Keltro.User;

/// <summary>The fish of the sea that the player is in.</summary>
public sealed class ABFishLoadingItem(int weight = 1, Action<Result>? onComplete = null) : ServiceLoadingItem("AbFish load failed", weight, onComplete)
{
    protected override void Begin(Action<bool> onDone, Action<int>? onProgress) =>
        FishSystem.Instance.Load(MyInfo.Ocean.CurrentSeaID, onDone, Percent(onProgress));
}

public sealed class ABFishIconLoadingItem(int weight = 1, Action<Result>? onComplete = null) : ServiceLoadingItem("AbInventory load failed", weight, onComplete)
{
    protected override void Begin(Action<bool> onDone, Action<int>? onProgress) => FishIconSystem.Instance.Setup(onDone, Percent(onProgress));
}

/// <summary>The sea that the player is in.</summary>
public sealed class ABSeaLoadingItem(int weight = 1, Action<Result>? onComplete = null) : ServiceLoadingItem("AbSea load failed", weight, onComplete)
{
    /// <summary>
    /// LoadSea answers with the sea itself, so a null has to be turned into a failure here.
    /// </summary>
    protected override void Begin(Action<bool> onDone, Action<int>? onProgress) =>
        SeaSystem.Instance.LoadSea(MyInfo.Ocean.CurrentSeaID, sea => onDone(sea is not null), Percent(onProgress));
}

/// <summary>
/// Fills the system from which OceanLoadingScreen takes its picture. The lobby's screen has this
/// step in its list.
/// </summary>
public sealed class ABSeaThumbnailLoadingItem(int weight = 1, Action<Result>? onComplete = null)
    : ServiceLoadingItem("AbSeaThumbnail load failed", weight, onComplete)
{
    protected override void Begin(Action<bool> onDone, Action<int>? onProgress) => SeaThumbnailSystem.Instance.Load(onDone, Percent(onProgress));
}
