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
    internal const float Overlap = 30;

    /// <summary>What a feature has won in all, on a board that the hero presents.</summary>
    /// <param name="world">The machine's theme by default.</param>
    public T Result<T>(string name, string title, Action<Card<T>>? wire = null, Theme? world = null) where T : PopupBehaviour, new()
    {
        Card<T> card = new(name, upright, 4.5f, Opening) { Counting = 1.2f };
        Celebration show = card.Show;
        AddWorld(show, world ?? theme);
        show.Back.CoinFountain(26, 1150).At(0, show.NumberY);
        card.Popup.Add<StageHandover>().scenery = show.Back.GetComponent<CanvasGroup>()!;
        AddBoard(card, upright ? new(700, 520) : new(980, 330), Sounds.FreeSpinsEnd);
        show.AddTitle(title, theme.Bright, upright ? 112 : 100).At(0, upright ? 120 : 52);
        card.MakeNumber = () =>
        {
            (RectTransform place, Text sum) = show.AddNumber(theme, card.Counting);
            if (card.Popup is not ResultWinPopup)
                return sum.ShowsTotal();
            card.Popup.Add<SingleCount>().number = place.GetComponent<Animator>()!;
            return sum;
        };
        card.Open.Blows(show.Flash, show.Wave, show.Stage, 8, 0.3f);
        return card.Finish(wire);
    }

    /// <summary>In plain words on a smaller board: there's nothing to celebrate.</summary>
    public ResultLosePopup NoWin(string name)
    {
        Card<ResultLosePopup> card = new(name, upright, 5, Opening) { ButtonWords = "CONTINUE", Ready = 0.3f };
        AddWorld(card.Show, Feature);
        AddBoard(card, upright ? new(620, 460) : new(620, 290), Sounds.PopupClose);
        card.Front.Label("NO WIN", upright ? 88 : 68).At(0, upright ? 90 : 16, 540, 100);
        card.Front.Label("Better luck next time!", upright ? 48 : 38).At(0, upright ? -40 : -84, 540, 60);
        return card.Finish(null);
    }

    public SymbolSheet? SymbolOf(SymbolKinds kind) => sheet?.Symbols.FirstOrDefault(symbol => symbol.Is(kind) && symbol.Height == 1);

    /// <summary>What flies about when this machine celebrates. Bubbles don't fall.</summary>
    Sprite[] Bits => [Art.TurningCoin(1), Art.TurningCoin(3), .. theme.Weather is Weather.Bubbles or Weather.Fish ? [Art.Star()] : Art.Bits(theme)];

    Sprite Hero => Art.Icon(theme.HeroIcon, HeroSize);

    /// <summary>What the machine looks like while free spins or a link run.</summary>
    Theme Feature => theme.Brings(Unasked.SecondLook) ? theme.InFeature : theme;

    /// <summary>The machine's scenery with nothing in front of it for once.</summary>
    void AddWorld(Celebration show, Theme world) => AddWorld(show, show.Back, world);

    void AddWorld(Celebration show, Component scene, Theme world)
    {
        if (sheet is null)
        {
            show.AddLight(scene, theme.Bright, theme.Dark);
            return;
        }
        AddScenery(scene, world);
        scene.Rays(theme.Accent.WithAlpha(0.55f), 1150).At(0, 20);
        scene.Sparkles(show.Width * 0.9f, show.Height * 0.7f, 9).At(0, 40);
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

    void AddBoard<T>(Card<T> card, Vector2 size, SoundClip music) where T : PopupBehaviour, new()
    {
        Settle(card.Show);
        RectTransform hero = card.Front.Box("hero").At(0, upright ? 400 : 222), board = card.Front.Box("board").At(0, upright ? 20 : -40);
        AddEmblem(hero, null, upright ? 280 : 250);
        board.Picture(ThemeArt.Plaque(theme), size.X, size.Y);
        card.Music = AddFanfare(card.Popup, music);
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
