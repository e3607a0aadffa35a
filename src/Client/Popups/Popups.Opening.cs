namespace Keltro.Popup;

using Keltro.Net;
using Keltro.User;
using SlotGame.Popup;

public static partial class Popups
{
    /// <summary>How dark the screen behind most popups gets.</summary>
    public const float DEFAULT_BACKGROUND_ALPHA = 0.8f;

    /// <summary>Queues a popup of the content server. It is initialised once it is there, before it shows.</summary>
    static PopupObject<T> Open<T>(string bundle, string view, Action<T>? initialize) where T : PopupBehaviour
    {
        PopupObject<T>? popup = PopupSystem.Instance.Open<T>(Address.CDN_ASSETBUNDLES, bundle, view);
        return popup?.OnInitialize(initialize).OnLost(TellOfLoss) ?? throw new InvalidOperationException($"No room for {view} in the popup queue");
    }

    static PopupObject<T> OpenDimmed<T>(string bundle, string view, Action<T>? initialize) where T : PopupBehaviour =>
        Open(bundle, view, initialize).SetBackgroundAlpha(DEFAULT_BACKGROUND_ALPHA, true);

    /// <summary>
    /// Else the button that was pressed would seem dead. Several popups that can't come are one piece of news. A missing one may have
    /// been there to book what the server has paid.
    /// </summary>
    static void TellOfLoss()
    {
        PopupSystem.Instance.StartRoutine(Balances.CatchUp());
        if (!PopupSystem.Instance.IsOpen<ErrorPopup>())
            NetworkError(ErrorPopup.ActionType.None);
    }
}
