namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The popups that open and close features, made from a machine's own hero, symbols, metal and scenery.</summary>
/// <param name="sheet">None for the plain popups that belong to no machine.</param>
sealed partial class Cards(Theme theme, bool upright, MachineSheet? sheet = null)
{
    public const float HeroSize = 300;
    const float Opening = 2;

    /// <summary>More than the stage trembles to any side.</summary>
    const float Overlap = 30;

    /// <summary>The number of spins on a medal, between the symbol that has brought them and the hero.</summary>
    /// <param name="world">The machine's theme by default.</param>
    public T Start<T>(string name, string title, SymbolSheet? symbol, Action<Card<T>>? wire = null, float seconds = 8, Theme? world = null) where T : PopupBehaviour, new()
    {
        Card<T> card = new(name, upright, seconds, Opening) { ButtonWords = "START", Ready = 0.9f };
        Celebration show = card.Show;
        AddWorld(show, world ?? theme);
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
        card.Open.Blows(show.Flash, show.Wave, show.Stage, 7, 0.3f)
            .Along(band, AnimatedProperty.ScaleX, (0, 0.05f), (0.3f, 1.04f), (0.42f, 1))
            .Along(medal, AnimatedProperty.Scale, (0, 2.6f), (0.3f, 0.94f), (0.45f, 1.06f), (0.6f, 1)).Fade(medal, 0, 1, end: 0.15f)
            .Move(left, new Vector2(-700, 0), Vector2.Zero, Ease.OutBack, 0.15f, 0.7f).Move(right, new Vector2(700, 0), Vector2.Zero, Ease.OutBack, 0.15f, 0.7f);
        HideUntilOpen(card, band, medal, left, right);
        Settle(show);
        return card.Finish(wire);
    }

    /// <summary>What a feature has won in all, on a board that the hero presents.</summary>
    /// <param name="world">The machine's theme by default.</param>
    public T Result<T>(string name, string title, Action<Card<T>>? wire = null, Theme? world = null) where T : PopupBehaviour, new()
    {
        Card<T> card = new(name, upright, 4.5f, Opening) { Counting = 1.2f };
        Celebration show = card.Show;
        AddWorld(show, world ?? theme);
        show.Back.CoinFountain(26, 1150).At(0, show.NumberY);
        AddBoard(card, title);
        card.MakeNumber = () =>
        {
            Text sum = show.AddNumber(theme, card.Counting).Number;
            return card.Popup is ResultWinPopup ? sum : sum.ShowsTotal();
        };
        card.Open.Blows(show.Flash, show.Wave, show.Stage, 8, 0.3f);
        return card.Finish(wire);
    }

    public ResultLosePopup NoWin(string name)
    {
        Card<ResultLosePopup> card = new(name, upright, 5, Opening) { ButtonWords = "CONTINUE", Ready = 0.3f };
        AddWorld(card.Show, Feature);
        AddBoard(card, "NO WIN");
        card.Front.Label("Better luck next time!", 46).At(0, card.Show.NumberY, 560, 60);
        return card.Finish(null);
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

    public SymbolSheet? SymbolOf(SymbolKinds kind) => sheet?.Symbols.FirstOrDefault(symbol => symbol.Is(kind) && symbol.Height == 1);

    /// <summary>What flies about when this machine celebrates. Bubbles don't fall.</summary>
    Sprite[] Bits => [Art.TurningCoin(1), Art.TurningCoin(3), .. theme.Weather is Weather.Bubbles or Weather.Fish ? [Art.Star()] : Art.Bits(theme)];

    Sprite Hero => Art.Icon(theme.HeroIcon, HeroSize);

    /// <summary>What the machine looks like while free spins or a link run.</summary>
    Theme Feature => theme.Brings(Unasked.SecondLook) ? theme.InFeature : theme;

    /// <summary>The machine's scenery with nothing in front of it for once.</summary>
    void AddWorld(Celebration show, Theme world)
    {
        if (sheet is null)
        {
            show.AddLight(show.Back, theme.Bright, theme.Dark);
            return;
        }
        AddScenery(show.Back, world);
        show.Back.Rays(theme.Accent.WithAlpha(0.55f), 1150).At(0, 20);
        show.Back.Sparkles(show.Width * 0.9f, show.Height * 0.7f, 9).At(0, 40);
    }

    /// <summary>A little darker than in the machine, so that words and treasures stand out.</summary>
    void AddScenery(Component scene, Theme world)
    {
        Vector2 screen = CabinetLayout.For(sheet!).Screen;
        RectTransform view = scene.Box("view", screen.X - 2 * Overlap, screen.Y - 2 * Overlap);
        view.Add<Backdrop>();
        view.Picture(Art.Background(world, screen.X, screen.Y), screen.X, screen.Y).Tinted(Color.Hex("c4c4d4"));
    }

    void AddEmblem(Component place, SymbolSheet? symbol, float size)
    {
        if (symbol is null)
            place.Picture(Hero, size, size).Swaying(4, 2.6f);
        else
            place.Picture(Art.Draw(new Picture($"emblem-{theme.Key}-{symbol.Id}", 250, 250, c => c.DrawSymbol(theme, symbol, 15, 15, 220))), size, size).Breathing(0.06f, 1.3f);
    }

    /// <summary>Upright, it stands in the middle of the free height.</summary>
    void Settle(Celebration show)
    {
        if (upright)
            show.Front.At(0, -74);
    }

    void AddBoard<T>(Card<T> card, string title) where T : PopupBehaviour, new()
    {
        Settle(card.Show);
        RectTransform hero = card.Front.Box("hero").At(0, upright ? 400 : 222), board = card.Front.Box("board").At(0, upright ? 20 : -40);
        AddEmblem(hero, null, upright ? 280 : 250);
        board.Picture(ThemeArt.Plaque(theme), upright ? 700 : 980, upright ? 520 : 330);
        card.Show.AddTitle(title, theme.Bright, upright ? 112 : 100).At(0, upright ? 120 : 52);
        card.Music = AddFanfare(card.Popup, Sounds.FreeSpinsEnd);
        card.Open.Scale(board, 0.3f, 1, Ease.OutBack, 0, 0.35f).Move(hero, new Vector2(0, -220), Vector2.Zero, Ease.OutBack, 0.25f, 0.7f).Fade(hero, 0, 1, start: 0.25f, end: 0.35f);
        HideUntilOpen(card, hero, board);
    }

    /// <summary>Parts that fly in must not stand at their places while the light is still coming on.</summary>
    static void HideUntilOpen<T>(Card<T> card, params ReadOnlySpan<Component> parts) where T : PopupBehaviour, new()
    {
        foreach (Component part in parts)
        {
            card.Show.Lighting.During(part, Moments.Never);
            card.Open.During(part, 0);
        }
    }

    static SoundPlayer AddFanfare(Component popup, SoundClip clip) => popup.Sound(clip).With(sound =>
    {
        sound.triggerType = AudioTriggerType.OnEnable;
        sound.stopWhenDisabled = true;
        sound.fadeOut = 0.7f;
    });
}
