namespace Keltro.Popup;

using SlotGame.Popup;

/// <summary>
/// The one place where the game opens its popups; only machines bring popups of their own. Each opener answers at once
/// with a handle, through which its caller can wait or add to the request.
/// </summary>
public static partial class Popups
{
    /// <summary>Shows that the game waits for the server.</summary>
    public static void ShowLoading(bool blocksRaycasts) => PopupSystem.Instance.ShowLoading(blocksRaycasts);

    public static void HideLoading() => PopupSystem.InstanceOrNull?.HideLoading();

    public static bool IsLoading() => PopupSystem.InstanceOrNull?.IsLoading() ?? false;
}
