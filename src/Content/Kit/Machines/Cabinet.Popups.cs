namespace Pelmora.Content;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>A machine's popups, which lie in its own bundle and wear its theme.</summary>
partial class Cabinet<T>
{
    readonly HashSet<string> popupNames = [];

    Cards Cards => field ??= new Cards(Theme, Sheet.Portrait, Sheet);

    /// <summary>Announces a feature: its title, a medal for the count, the hero, and the symbol that has brought it.</summary>
    /// <param name="wire">Assigns the card's parts to the fields of the class.</param>
    /// <param name="symbol">The scatter by default.</param>
    public void AddStartPopup<TPopup>(string name, string title, Action<Card<TPopup>>? wire = null, int? symbol = null) where TPopup : PopupBehaviour, new() =>
        AddPopup(Cards.Start(name, title, symbol is { } id ? Sheet.FindSymbol(id) : Cards.SymbolOf(SymbolKinds.Scatter), wire));

    /// <summary>Ends a feature with its sum.</summary>
    public void AddResultPopup<TPopup>(string name, string title, Action<Card<TPopup>>? wire = null) where TPopup : PopupBehaviour, new() =>
        AddPopup(Cards.Result(name, title, wire));

    /// <summary>Celebrates any of the sheet's jackpots; the class shows one of <see cref="Card{T}.Grades"/>.</summary>
    public void AddJackpotPopup<TPopup>(string name, Action<Card<TPopup>>? wire = null) where TPopup : PopupBehaviour, new() =>
        AddPopup(Cards.Jackpot(name, wire));

    /// <summary>Any popup of the machine. Its empty sound fields are filled like the machine's.</summary>
    public void AddPopup(PopupBehaviour popup)
    {
        popupNames.Add(popup.SceneObject.Name);
        DefaultSounds.Fill(popup, Theme);
        BundleBuild.Current?.Add(popup);
    }

    /// <summary>Sells the sheet's first feature: a button beside the reels, or below them on an upright screen.</summary>
    /// <param name="icon">Stands for what is sold.</param>
    public BuyFeatureUI AddShop(string icon)
    {
        string feature = Sheet.Buys[0].Feature.ToUpperInvariant();
        string promise = Sheet.FreeSpins is not { } free ? ""
            : $"AT LEAST {free.Counts.Where(spins => spins > 0).Min()} SPINS" + (free.Multiplier > 1 ? $", {free.Multiplied.ToUpperInvariant()} X{free.Multiplier}" : "");
        AddPopup(Cards.Buy(feature, Art.Icon(icon, 210), promise));
        System.Numerics.Vector2 window = Layout.SizeOf(Sheet.MainSet);
        return Sheet.Portrait ? Canvas.BuyButton(feature).At(0, Layout.Center.Y - window.Y / 2 - 90)
            : Canvas.BuyButton(feature).At(Layout.Center.X - window.X / 2 - 134, Layout.Center.Y - 66);
    }

    /// <summary>Lets the player choose between the sheet's kinds of free spins.</summary>
    public void AddChoice() => AddPopup(Cards.Choice(Sheet.FreeSpins!.Choices));

    /// <summary>The base machine prefers these to the plain ones of the same names.</summary>
    void AddSharedPopups()
    {
        foreach (PopupBehaviour popup in Cards.ListWins().Concat(Cards.ListFreeSpins()).Where(popup => !popupNames.Contains(popup.SceneObject.Name)))
            AddPopup(popup.CameUnasked());
    }
}
