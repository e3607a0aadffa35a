namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>
/// A larger win climbs through the smaller ones while its number grows, and each step is louder, brighter and richer than the one
/// before. The first step lights up the machine's own world, and its best symbols come to cheer.
/// </summary>
partial class Cards
{
    /// <param name="Rain">Treasures that fall each second.</param>
    /// <param name="Count">Seconds that the number counts when the climb ends here; they go with the marches.</param>
    /// <param name="Stay">Seconds that the popup stays without the player.</param>
    sealed record Step(string Popup, string Title, Tone? Tone, float Height, float Rain, float Count, float Stay);

    /// <summary>Seconds between the crashes with which each phrase of the marches begins.</summary>
    const float Phrase = 3.24f;

    static readonly Step[] steps =
    [
        new(SlotMachine.POPUP_NAME_BIGWIN, "BIG WIN", null, 150, 20, 4.6f, 7.5f),
        new(SlotMachine.POPUP_NAME_HUGEWIN, "HUGE WIN", Tone.Coral, 156, 32, 7, 10),
        new(SlotMachine.POPUP_NAME_MEGAWIN, "MEGA WIN", Tone.Purple, 162, 44, 9.6f, 12.6f),
        new(SlotMachine.POPUP_NAME_EPICWIN, "EPIC WIN", Tone.Red, 170, 80, 12.6f, 16),
    ];

    /// <summary>All popups that the base machine opens by itself and that have an upright form, under the names that it asks for.</summary>
    public IEnumerable<PopupBehaviour> ListWins()
    {
        for (int grade = 0; grade < steps.Length; grade++)
            yield return BigWin(grade);
        yield return Result<ResultWinPopup>(Oriented(SlotMachine.POPUP_NAME_RESULT_WIN), "TOTAL WIN", world: Feature);
        yield return NoWin(Oriented(SlotMachine.POPUP_NAME_RESULT_LOSE));
        string jackpot = Oriented(SlotMachine.POPUP_NAME_JACKPOT);
        if (sheet is null)
            yield return Jackpot(jackpot, 0);
        for (int grade = 0; grade < Jackpots.Length; grade++)
            yield return Jackpot(SlotMachine.GetPopupNameForGrade(jackpot, grade), grade);
    }

    /// <summary>Those with one name for both forms.</summary>
    public IEnumerable<PopupBehaviour> ListFreeSpins() => [FreeSpins(SlotMachine.POPUP_NAME_FREE), ExtraSpins(SlotMachine.POPUP_NAME_EXTRA)];

    string Oriented(string name) => upright ? name + "_Portrait" : name;

    /// <param name="grade">0 for a big win, 3 for an epic one.</param>
    BigWinPopup BigWin(int grade)
    {
        Step last = steps[grade];
        Card<BigWinPopup> card = new(Oriented(last.Popup), upright, last.Stay, last.Count + 0.5f) { Counting = last.Count, Ready = 0.7f };
        Celebration show = card.Show;
        float[] starts = [.. Enumerable.Range(0, grade + 1).Select(step => step == 0 ? 0 : step * Phrase - Celebration.LightingTime)];
        RectTransform hero = show.Front.Box("hero").At(0, show.TitleY + (upright ? 290 : 146));
        AddEmblem(hero, null, upright ? 250 : 200);
        RectTransform[] guests = AddGuests(show);
        for (int i = 0; i <= grade; i++)
        {
            Step step = steps[i];
            Color color = step.Tone is { } tone ? Shades.Of(tone).Main.ToColor() : theme.Bright;
            Sprite[] treasures = step.Tone is { } gem ? [Art.TurningCoin(1), Art.Gem(gem), Art.Star()] : Bits;
            RectTransform scene = show.Back.Box(step.Title, show.Width, show.Height).Hidden();
            Color light = Color.Lerp(color, theme.Accent, 0.3f);
            if (step.Tone is null && sheet is not null)
            {
                AddScenery(scene, theme);
                show.AddLight(scene, light);
            }
            else
            {
                show.AddLight(scene, light, Color.Lerp(color, Color.Hex("05041a"), 0.68f));
            }
            scene.Rain(show.Width, show.Height, step.Rain, treasures);
            RectTransform title = show.AddTitle(step.Title, color, step.Height).At(0, show.TitleY - (upright ? 0 : 24)).Hidden();
            title.Burst(24 + i * 14, 900 + i * 120, treasures);
            foreach (RectTransform part in (RectTransform[])[scene, title])
            {
                card.Open.During(part, starts[i], i < grade ? starts[i + 1] : Moments.Never);
                card.Close.During(part, i == grade ? 0 : Moments.Never);
            }
        }
        card.MakeNumber = () => show.AddNumber(theme, last.Count).Number;
        card.Music = AddFanfare(card.Popup, Sounds.Win(WinGrade.Big + grade));
        card.Open.Blows(show.Flash, show.Wave, show.Stage, 12 + grade * 3, starts)
            .Along(hero, AnimatedProperty.Scale, [.. starts.SelectMany(start => new[] { (start, start == 0 ? 0.2f : 1), (start + 0.2f, 1.3f), (start + 0.5f, 1) })]);
        foreach (RectTransform guest in guests)
        {
            Vector2 outside = new(MathF.Sign(guest.AnchoredPosition.X) * 500, 0);
            card.Open.Move(guest, outside, Vector2.Zero, Ease.OutBack, 0.5f, 1)
                .Along(guest, AnimatedProperty.Scale, [(0, 1), .. starts.Skip(1).SelectMany(start => new[] { (start, 1), (start + 0.2f, 1.3f), (start + 0.5f, 1) })]);
        }
        HideUntilOpen(card, [hero, .. guests]);
        return card.Finish(null);
    }

    /// <summary>Two symbols from the reels, on both sides of the button.</summary>
    RectTransform[] AddGuests(Celebration show)
    {
        const float Least = 120;
        SymbolSheet[] best = [.. ListGuests().Take(2)];
        Vector2 cell = sheet is null ? default : CabinetLayout.For(sheet).Cell;
        Vector2 size = cell * MathF.Max(1, Least / cell.X);
        return [.. best.Select((symbol, i) =>
        {
            RectTransform guest = show.Front.Box("guest").At((i * 2 - 1) * (upright ? 230 : 506), upright ? -470 : -226);
            guest.Picture(Art.Symbol(theme, symbol, size).Idle).Scaled(upright ? 1.7f : 1.6f).Swaying(4, 2.2f + i * 0.3f);
            return guest;
        })];
    }

    /// <summary>The best symbols, without those that show the hero, or that bear a jackpot's name and would promise it.</summary>
    IEnumerable<SymbolSheet> ListGuests() => (sheet?.Symbols ?? [])
        .Where(symbol => symbol is { Kinds: SymbolKinds.None, Height: 1 } && symbol.Pays.Any(pay => pay > 0))
        .Where(symbol => !Array.Exists(Jackpots, jackpot => jackpot.Name == symbol.Name || jackpot.Name.Equals(symbol.Text, StringComparison.OrdinalIgnoreCase)))
        .Where(symbol => !SymbolPainter.IsPicture(symbol) || MainPartOf(theme.IconOf(symbol)) != MainPartOf(theme.HeroIcon))
        .OrderByDescending(symbol => symbol.Pays.Max());

    /// <summary>The name at the beginning of a recipe.</summary>
    static string MainPartOf(string recipe) => recipe.Split(':', ' ')[0];
}
