/*
 * Three steps that start the icon systems. Each passes its callbacks unchanged to Initialize and
 * leaves the icons with the system, where other code looks them up.
 */
namespace Keltro.LoadingScreen;

/// <summary>
/// ProfileFirstPicLoadingItem looks up the player's number in this system, and takes a null there
/// as one sign of a missing picture.
/// </summary>
public sealed class ProfileIconLoadingItem(int weight = 1, Action<Result>? onComplete = null)
    : ServiceLoadingItem("Failed to load profile icons.", weight, onComplete)
{
    protected override void Begin(Action<bool> onDone, Action<int>? onProgress) => ProfileIconSystem.Instance.Initialize(onDone, onProgress);
}

public sealed class SeaProfileIconLoadingItem(int weight = 1, Action<Result>? onComplete = null)
    : ServiceLoadingItem("Failed to load profile icons.", weight, onComplete)
{
    protected override void Begin(Action<bool> onDone, Action<int>? onProgress) => SeaProfileIconSystem.Instance.Initialize(onDone, onProgress);
}

public sealed class SlotIconLoadingItem(int weight = 1, Action<Result>? onComplete = null)
    : ServiceLoadingItem("Failed to load slot icons.", weight, onComplete)
{
    protected override void Begin(Action<bool> onDone, Action<int>? onProgress) => SlotIconSystem.Instance.Initialize(onDone, onProgress);
}
