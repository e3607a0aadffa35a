namespace Keltro.UI;

using Pelmora.Engine;

/// <summary>Top bars for special uses.</summary>
public static class TopUISetup
{
    /// <summary>Only the coins, hidden until rewards fly to them.</summary>
    public static TopUI CoinBonusStyle(Transform? parent)
    {
        TopUI topUI = TopUISystem.Instance.Get(parent, isLandscape: true, bgVisible: false);
        topUI.Interactable = false;

        // The coins then cover those of the screen's own bar, which is still seen in the dark behind.
        topUI.IsKeepLayout = true;
        topUI.Use([TopUiItem.Coin]);
        topUI.Hide(false);
        return topUI;
    }
}
