namespace Keltro.Popup;

using System.Globalization;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Tells that the shop now sells more coins for the same price.</summary>
public sealed class ShopGrowthPopup : PopupBackable
{
    public Text bigText;

    Action? onAction;

    /// <param name="onAction">The player wants to see the shop.</param>
    public void Initialize(int percent, Action? onAction)
    {
        bigText.Content = string.Create(CultureInfo.InvariantCulture, $"{percent}%");
        this.onAction = onAction;
    }

    /// <summary>For the popup's button.</summary>
    public void Action()
    {
        onAction?.Invoke();
        Close();
    }
}
