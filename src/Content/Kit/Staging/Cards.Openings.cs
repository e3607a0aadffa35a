namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The popups that open a machine's features, or add to them.</summary>
partial class Cards
{
    /// <summary>Seconds until the medal has fallen on its band.</summary>
    const float Landing = 0.3f;

    /// <summary>The number of spins on a medal, between the symbol that has brought them and the hero.</summary>
    /// <param name="world">The machine's theme by default.</param>
    public T Start<T>(string name, string title, SymbolSheet? symbol, Action<Card<T>>? wire = null, float seconds = 8, Theme? world = null) where T : PopupBehaviour, new()
    {
        Card<T> card = new(name, upright, seconds, Opening) { ButtonWords = "START", Ready = 0.9f };
        Celebration show = card.Show;
        AddStage(card, world ?? theme);
        float y = upright ? -40 : 6;
        Image band = show.Front.Picture(ThemeArt.Plaque(theme), upright ? 700 : 1060, upright ? 190 : 210).At(0, y);
        RectTransform left = show.Front.Box("left").At(upright ? -244 : -330, y), right = show.Front.Box("right").At(upright ? 244 : 330, y + (upright ? 0 : 20));
        AddEmblem(left, symbol, upright ? 180 : 250);
        AddEmblem(right, upright ? symbol : null, upright ? 180 : HeroSize);
        if (upright)
            AddEmblem(show.Front.Box("hero").At(0, 470), null, 250);

        RectTransform medal = show.Front.Box("medal", 300, 300).At(0, y);
        medal.Burst(36, 1000, Bits);
        medal.Glow(theme.Accent, 520).Twinkling(0.5f, 1.2f);
        medal.Picture(ThemeArt.Medal(theme));
        Image blank = medal.Picture(Art.Star(Tone.Gold, 160)).Breathing(0.08f, 1.2f);
        card.MakeNumber = () =>
        {
            blank.Hidden();
            return medal.Number("100", 150).At(0, 4, 200, 170).Breathing(0.06f, 1.2f);
        };
        show.AddTitle(title, theme.Bright, upright ? 104 : 112).At(0, upright ? 236 : 250);
        card.Music = AddFanfare(card.Popup, Sounds.FreeSpinsStart);
        Enter(card, band, medal, left, right);
        Settle(show);
        return card.Finish(wire);
    }

    /// <summary>Short, since the spins go on.</summary>
    /// <param name="symbol">What has brought them; the scatter by default.</param>
    public ExtraSpinPopup ExtraSpins(string name, SymbolSheet? symbol = null, string title = "EXTRA SPINS") => Start<ExtraSpinPopup>(name, title, symbol ?? SymbolOf(SymbolKinds.Scatter), card =>
    {
        const int MostCharacters = 4;
        ExtraSpinPopup popup = card.Popup;
        RectTransform count = card.Number.Hidden().Transform.Parent!.Box("count").At(0, 4).Breathing(0.06f, 1.2f);
        popup.freeSpinTextType = FreeSpinPopup.FreeSpinTextType.TextList;
        popup.freespinTextRoot = count.SceneObject;
        popup.freespinTextWidth = 66;
        popup.freespinTextVerticalSpace = 0;

        // There is no button to leave room for.
        card.Front.At(0, upright ? -130 : -76);
        popup.freespinTextList = [.. Enumerable.Range(0, MostCharacters).Select(_ => count.Number("0", 120).Sized(90, 140))];
        card.Fanfare.audioItems[0].value = Sounds.LevelUp;
    }, 2.6f, Feature);

    public FreeSpinPopup FreeSpins(string name) => Start<FreeSpinPopup>(name, "FREE SPINS", SymbolOf(SymbolKinds.Scatter), card =>
    {
        if (sheet?.FreeSpins is not { } free)
            return;
        int[] more = free.MoreCounts ?? free.Counts;
        int needed = Array.FindIndex(more, spins => spins > 0) + 1;
        if (free.Multiplier > 1)
            card.Caption.Content = $"{free.Multiplied.ToUpperInvariant()} X{free.Multiplier}";
        else if (free.Choices.Length == 0 && needed > 1 && SymbolOf(SymbolKinds.Scatter) is not null)
            card.Caption.Content = $"{needed} SCATTERS ADD {more[needed - 1]} SPINS";
    });

    /// <summary>The machine's scenery, which its gate uncovers when the medal lands. In the end the gate uncovers the machine.</summary>
    void AddStage<T>(Card<T> card, Theme world) where T : PopupBehaviour, new()
    {
        Celebration show = card.Show;
        RectTransform scene = show.Back.Box("scene", show.Width, show.Height);
        AddWorld(show, scene, world);
        if (sheet is null)
            return;
        Gate gate = new(theme, show.Back, upright);
        show.Appearing = show.Front;
        gate.Shut(show.Lighting.During(scene, Moments.Never));
        gate.Part(card.Open.During(scene, 0), Landing);
        card.Leave = () =>
        {
            if (card.IsBeforeWipe)
                card.Close.Fade(show.Back, 1, 0, Ease.InQuad, 0.28f);
            else
                gate.Leave(card.Close.During(scene, 0, Gate.ShuttingTime));
        };
    }

    /// <summary>The band opens, the medal falls on it, and symbol and hero come from both sides.</summary>
    static void Enter<T>(Card<T> card, Component band, Component medal, Component left, Component right) where T : PopupBehaviour, new()
    {
        card.Open.Blows(card.Show.Flash, card.Show.Wave, card.Show.Stage, 7, Landing)
            .Along(band, AnimatedProperty.ScaleX, (0, 0.05f), (Landing, 1.04f), (0.42f, 1))
            .Along(medal, AnimatedProperty.Scale, (0, 2.6f), (Landing, 0.94f), (0.45f, 1.06f), (0.6f, 1)).Fade(medal, 0, 1, end: 0.15f)
            .Move(left, new Vector2(-700, 0), Vector2.Zero, Ease.OutBack, 0.15f, 0.7f).Move(right, new Vector2(700, 0), Vector2.Zero, Ease.OutBack, 0.15f, 0.7f);
        HideUntilOpen(card, band, medal, left, right);
    }
}
