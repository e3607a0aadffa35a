/*
 * Three steps that get parts of the interface ready ahead of their use. Each hands both callbacks
 * straight to its system and keeps nothing itself, so the outcome rests on the system's call of
 * onDone. The steps differ in the system they start and in the text of their failure.
 */
namespace Keltro.LoadingScreen;

using Keltro.UI;

public sealed class TopUILoadingItem(int weight = 1, Action<Result>? onComplete = null) : ServiceLoadingItem("TopUI preload failed", weight, onComplete)
{
    protected override void Begin(Action<bool> onDone, Action<int>? onProgress) => TopUISystem.Instance.Preload(onDone, onProgress);
}

public sealed class GameBottomUILoadingItem(int weight = 1, Action<Result>? onComplete = null)
    : ServiceLoadingItem("GameBottomUI preload failed", weight, onComplete)
{
    protected override void Begin(Action<bool> onDone, Action<int>? onProgress) => GameBottomUISystem.Instance.LoadPool(onDone, onProgress);
}

public sealed class VipBonusBadgeLoadingItem(int weight = 1, Action<Result>? onComplete = null)
    : ServiceLoadingItem("VipBonusBadge preload failed", weight, onComplete)
{
    protected override void Begin(Action<bool> onDone, Action<int>? onProgress) => VipBonusBadgeSystem.Instance.Preload(onDone, onProgress);
}
