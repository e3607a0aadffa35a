/*
 * Tells the player which resources are missing and offers one way to get them. Initialize takes
 * the missing ones as flags, builds the title, shows the matching icons and turns on just one of
 * the two buttons. BuyCoins and PlaySlot are the ways out, and PlaySlot also closes whoever opened
 * the popup.
 */
namespace Keltro.Popup;

using Keltro.Lobby;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Names what the player lacks, and leads to where it is had: the shop for coins, the machines for anything else.</summary>
public class NeedMorePopup : PopupBackable
{
    public Text titleText;
    public Text descriptionText;
    public string title = "";
    public IconInfo coinIcon = new();
    public IconInfo pearlIcon = new();
    public IconInfo ticketIcon = new();
    public ViewInfo buyCoinsView = new();
    public ViewInfo playSlotView = new();

    Action? letParentClose;

    [Flags]
    public enum ResourceType
    {
        /// <summary>
        /// The values are powers of two so that they combine: Coin and Ticket together are 5.
        /// </summary>
        None = 0,
        Coin = 1,
        Pearl = 2,
        Ticket = 4,
    }

    public void Initialize(ResourceType resourceType, Action? letParentClose)
    {
        this.letParentClose = letParentClose;
        // With nothing lacking there is nothing to show, so the popup closes before any text is
        // set.
        if (resourceType == ResourceType.None)
        {
            Close();
            return;
        }
        (ResourceType Flag, IconInfo Info)[] icons = [(ResourceType.Coin, coinIcon), (ResourceType.Pearl, pearlIcon), (ResourceType.Ticket, ticketIcon)];
        // For Coin and Ticket the title is followed by both icon names joined with " & ", in the
        // order of the array above.
        titleText.Content = $"{title} {string.Join(" & ", icons.Where(icon => resourceType.HasFlag(icon.Flag)).Select(icon => icon.Info.name))}";
        foreach ((ResourceType flag, IconInfo info) in icons)
            info.icon.SetActive(resourceType.HasFlag(flag));
        bool lacksCoins = resourceType.HasFlag(ResourceType.Coin);
        buyCoinsView.button.SetActive(lacksCoins);
        playSlotView.button.SetActive(!lacksCoins);
        // Coins take precedence: lacking coins and pearls leads to the shop, lacking pearls alone
        // to the machines.
        descriptionText.Content = (lacksCoins ? buyCoinsView : playSlotView).description;
    }

    public void BuyCoins()
    {
        Popups.Shop(ShopProductItemType.Coin).Cache().Async();
        Close();
    }

    public void PlaySlot()
    {
        SceneObject.FindFirst<OceanLobby>()?.OpenGame();
        Close();
        letParentClose?.Invoke();
    }

    [AuthoredRecord]
    public class IconInfo
    {
        public SceneObject icon;
        public string name = "";
    }

    [AuthoredRecord]
    public class ViewInfo
    {
        public SceneObject button;
        public string description = "";
    }
}
