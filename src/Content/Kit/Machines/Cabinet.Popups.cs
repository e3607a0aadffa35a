namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>What a machine asks the player. Its popups lie in its own bundle.</summary>
partial class Cabinet<T>
{
    /// <summary>Sells the sheet's first feature: a button beside the reels, or below them on an upright screen.</summary>
    /// <param name="icon">Stands for what is sold.</param>
    public BuyFeatureUI AddShop(string icon)
    {
        string feature = Sheet.Buys[0].Feature.ToUpperInvariant();
        string promise = Sheet.FreeSpins is not { } free ? ""
            : $"AT LEAST {free.Counts.Where(spins => spins > 0).Min()} SPINS" + (free.Multiplier > 1 ? $", ALL WINS X{free.Multiplier}" : "");
        BundleBuild.Current?.Add(BuyFeatureParts.Popup(feature, Art.Icon(icon, 210), promise));
        System.Numerics.Vector2 window = Layout.SizeOf(Sheet.MainSet);
        return Sheet.Portrait ? Canvas.BuyButton(feature).At(0, Layout.Center.Y - window.Y / 2 - 90)
            : Canvas.BuyButton(feature).At(Layout.Center.X - window.X / 2 - 134, Layout.Center.Y - 66);
    }

    /// <summary>Lets the player choose between the sheet's kinds of free spins.</summary>
    public void AddChoice() => BundleBuild.Current?.Add(ChoiceParts.Popup(Sheet, Theme));
}
