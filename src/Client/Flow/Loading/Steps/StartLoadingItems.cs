/*
 * Steps that start the services behind the game. The settings step takes its outcome from
 * KeltroPrefs.Sync. The other three set success before they start their system, so a service that
 * isn't ready doesn't hold up the player.
 */
namespace Keltro.LoadingScreen;

using System.Collections;
using Keltro.Notification;
using SlotGame;

/// <summary>What the server keeps of the player's settings.</summary>
public sealed class SettingsLoadingItem(int weight = 1, Action<Result>? onComplete = null) : ServiceLoadingItem("Settings load failed", weight, onComplete)
{
    /// <summary>
    /// Sync gets no progress callback, so nothing is reported between start and end.
    /// </summary>
    protected override void Begin(Action<bool> onDone, Action<int>? onProgress) => KeltroPrefs.Sync(onDone);
}

public sealed class NotificationInitializeLoadingItem(int weight = 1, Action<Result>? onComplete = null) : BaseLoadingItem(weight, onComplete)
{
    public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        result.success = true;
        NotificationSystem.Instance.Initialize();
        // Lets a frame pass before the step ends.
        yield return null;
    }
}

/// <summary>Only starts the store, which gets ready by itself.</summary>
public sealed class PurchaseInitLoadingItem(int weight = 1, Action<Result>? onComplete = null) : BaseLoadingItem(weight, onComplete)
{
    public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        // Means that the store has been started, not that its items can be bought yet.
        result.success = true;
        PurchaseSystem.Instance.InitStoreItems();
        yield break;
    }
}

/// <summary>Gives ads that bring a reward a layer over everything else.</summary>
public sealed class AdsInitializingLoadingItem(int weight = 1, Action<Result>? onComplete = null) : BaseLoadingItem(weight, onComplete)
{
    const int Depth = 120;

    public override IEnumerator OnLoad(Action<int>? onProgress, Result result)
    {
        // Set without a look at whether there are ads to show.
        result.success = true;
        AdsSystem.Instance.Initialize("", 1280, 720, ScreenMatchMode.Expand, 100, Depth);
        yield break;
    }
}
