/*
 * Builds jackpot cards in two ways: a popup for one known grade, or a popup with a scene for each
 * of the sheet's jackpots. Both fill their scenes through AddGrade and end in Finish, which
 * assigns the shared fields, runs the wiring and plays the clips, so number and music must be set
 * before it. RankOf picks the row of ranks that sets how long and how richly a grade is
 * celebrated.
 */
namespace Pelmora.Content;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>A jackpot is celebrated under its name, in the colour of its plate, and the longer the more it is worth.</summary>
partial class Cards
{
    /// <summary>
    /// Three beats of 0.78 seconds start within it, at 0, 0.78 and 1.56; the last one's second
    /// thump peaks at 1.83, just before the blow.
    /// </summary>
    const float Heartbeats = 1.9f;

    /// <summary>As on the plates above the reels.</summary>
    static readonly Tone[] gradeTones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green, Tone.Teal, Tone.Pink];

    /// <summary>From the most valuable jackpot down: seconds of the count, seconds on the screen, treasures that fall each second.</summary>
    static readonly (float Count, float Stay, float Rain)[] ranks = [(8, 12, 80), (6.5f, 9, 50), (4, 6, 28), (2.4f, 4.5f, 14)];

    JackpotSheet[] Jackpots => sheet?.Jackpots ?? [];

    /// <summary>For one grade alone. The greatest begins in darkness, with a chest that beats like a heart.</summary>
    /// <param name="grade">One that the sheet doesn't have is just a jackpot.</param>
    public JackpotPopup Jackpot(string name, int grade)
    {
        int rank = RankOf(grade);
        float wait = rank == 0 ? Heartbeats : 0;
        (float count, float stay, _) = ranks[rank];
        Card<JackpotPopup> card = new(name, upright, stay, count) { Counting = count, Ready = wait + 0.6f };
        Celebration show = card.Show;
        RectTransform scene = show.Back.Box("grade", show.Width, show.Height);
        AddGrade(show, scene, grade);
        (RectTransform coins, Text number) = show.AddNumber(theme, count, wait);
        // Made already, because its coins are hidden below during the wait; the card must hand out
        // this one and not build another.
        card.MakeNumber = () => number;
        card.Popup.partsText = card.Caption;
        card.Music = AddFanfare(card.Popup, rank switch { 0 => Sounds.Jackpot, 1 => Sounds.Win(WinGrade.Huge), 2 => Sounds.Win(WinGrade.Big), _ => Sounds.LevelUp });
        // Has to be set before Finish, which adds it to the fanfare's length to time the
        // afterglow.
        card.Music.delay = wait;
        card.Open.Blows(show.Flash, show.Wave, show.Stage, 26 - rank * 6, wait);
        if (wait > 0)
        {
            RectTransform dark = AddHeartbeat(show);
            card.Open.During(dark, 0, wait);
            card.Close.During(dark, Moments.Never);
            // Hidden at rest, so nothing shows before the blow. Close names them again from 0, or
            // they could vanish while the popup leaves.
            foreach (RectTransform part in (RectTransform[])[scene.Hidden(), coins.Hidden()])
            {
                card.Open.During(part, wait);
                card.Close.During(part, 0);
            }
        }
        return card.Finish(null);
    }

    /// <summary>For a class that chooses the grade itself, from <see cref="Card{T}.Grades"/>.</summary>
    public T Jackpot<T>(string name, Action<Card<T>>? wire) where T : PopupBehaviour, new()
    {
        (float count, float stay, _) = ranks[2];
        // The grade isn't known yet, so all share the third row: a count of 4 seconds and a stay
        // of 6 + 2.
        Card<T> card = new(name, upright, stay + 2, count) { Counting = count };
        Celebration show = card.Show;
        card.Grades = show.Back.OneOf([.. Jackpots.Select(jackpot => jackpot.Name).DefaultIfEmpty("Jackpot")], (scene, grade) => AddGrade(show, scene, grade));
        // Counting is read when the number is first asked for. Where Finish assigns the number to
        // a shared field, that happens before the wiring runs.
        card.MakeNumber = () => show.AddNumber(theme, card.Counting).Number;
        card.Music = AddFanfare(card.Popup, Sounds.Jackpot);
        card.Open.Blows(show.Flash, show.Wave, show.Stage, 18, 0);
        return card.Finish(wire);
    }

    /// <summary>
    /// Counts the jackpots that start higher, whatever the sheet's order: with starts of 50, 1000
    /// and 200, grade 0 gets rank 2. Equal starts share a rank, the last row serves all further
    /// ones, and a missing grade gets rank 0, darkness included.
    /// </summary>
    int RankOf(int grade) => Jackpots.ElementAtOrDefault(grade) is { } won ? Math.Min(ranks.Length - 1, Jackpots.Count(other => other.Start > won.Start)) : 0;

    void AddGrade(Celebration show, Component scene, int grade)
    {
        // Colour follows the place in the sheet, not the worth; grades past the sixth stay pink.
        Tone tone = gradeTones[Math.Clamp(grade, 0, gradeTones.Length - 1)];
        Color color = Shades.Of(tone).Main.ToColor();
        int rank = RankOf(grade);
        show.AddLight(scene, Color.Lerp(color, Color.Hex("ffb02a"), 0.35f), Shades.Of(tone).Edge.ToColor());
        scene.Rain(show.Width, show.Height, ranks[rank].Rain, Art.TurningCoin(1), Art.Gem(tone), Art.Star());
        RectTransform title = scene.Box("title").At(0, upright ? 200 : 150);
        title.Burst(90 - rank * 20, 1400, Art.TurningCoin(1), Art.Gem(tone));
        if (upright)
            AddEmblem(title.Box("hero").At(0, 240), null, 250);
        else
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                AddEmblem(title.Box("hero").At(side * 490, -20).With(place => place.LocalScale = new(side, 1, 1)), null, 230);
        float width = upright ? 660 : 720;
        if (Jackpots.ElementAtOrDefault(grade) is { } jackpot)
        {
            title.Word(jackpot.Name.ToUpperInvariant(), color, 150, width).At(0, 40);
            title.Word("JACKPOT", color, 72, width).At(0, -104);
        }
        else
        {
            title.Word("JACKPOT", color, 150, width).At(0, -20);
        }
    }

    static RectTransform AddHeartbeat(Celebration show)
    {
        const float Beat = 0.78f;
        RectTransform dark = show.Back.Box("dark", show.Width, show.Height);
        dark.Night(Color.Hex("0c0208"));
        Image glow = dark.Glow(Color.Hex("ff2a3a"), 560);
        Image chest = dark.Picture(Art.Chest(false), 240, 240);
        SoundPlayer heart = dark.Add<SoundPlayer>();
        heart.audioItems[0].value = Sounds.Boom;
        heart.pitch = 0.6f;
        heart.stopWhenDisabled = true;
        // Each track ends on the value it starts with, so the loop doesn't jump.
        dark.Animate(new Clip("Beat", Beat)
            .Along(chest, AnimatedProperty.Scale, (0, 1), (0.07f, 1.16f), (0.2f, 1), (0.27f, 1.1f), (0.42f, 1), (Beat, 1))
            .Along(chest, AnimatedProperty.RotationZ, (0, 0), (0.05f, 3), (0.1f, -3), (0.15f, 2), (0.2f, 0), (Beat, 0))
            .Along(glow, AnimatedProperty.Alpha, (0, 0.15f), (0.07f, 0.9f), (0.2f, 0.3f), (0.27f, 0.7f), (0.5f, 0.15f), (Beat, 0.15f))
            .Call(0, heart.Play).Loops());
        return dark;
    }
}
