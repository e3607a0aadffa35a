/*
 * Builds the popups for four grades of big win and for the jackpot, each lying or upright. BigWin
 * and Jackpot take a template, wrap it in a Celebration for the stage, the number and the buttons,
 * and add scenes and titles that start hidden. A climb clip then shows these at their moments, and
 * a close clip keeps just the last of them. Fill connects the popup's fields to the number,
 * buttons and sounds, and Play comes last, when all parts exist.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>
/// The celebrations of big wins and jackpots. A larger win climbs through the smaller ones while its number grows, and each step is
/// louder, brighter and richer than the one before.
/// </summary>
static class WinPopups
{
    /// <summary>One step of the climb.</summary>
    /// <param name="Light">Of the rays and the glow.</param>
    /// <param name="Rain">Treasures that fall each second.</param>
    /// <param name="Emblem">What stands over the words.</param>
    sealed record Step(string Title, Tone Rim, string Light, string Night, float Height, float Rain, string Emblem);

    /// <summary>
    /// The index is the grade, and it also picks from times and Treasures, so the order must agree.
    /// A rain of 0 or an empty emblem means none. The first word of a title is part of a template's
    /// name, so changing it changes which template is asked for.
    /// </summary>
    static readonly Step[] steps =
    [
        new("BIG WIN", Tone.Blue, "4ac4ff", "052466", 150, 0, ""),
        new("HUGE WIN", Tone.Coral, "ff9a3a", "8c1430", 156, 24, ""),
        new("MEGA WIN", Tone.Purple, "c46aff", "2c0a66", 162, 44, "gem-stone"),
        new("EPIC WIN", Tone.Red, "ffa62a", "6a0618", 170, 80, "crown"),
    ];

    /// <summary>Seconds that the number counts, and that the popup stays without the player. They go with the marches.</summary>
    static readonly (float Count, float Open)[] times = [(4.6f, 7.5f), (7, 10), (9.6f, 12.6f), (12.6f, 16)];

    /// <param name="grade">0 for a big win, 3 for an epic one.</param>
    public static BigWinPopup BigWin(int grade, bool upright)
    {
        // Grade 2 gives "MEGA", then "Mega", and so "CommonMegaWinPopup", with "_Portrait" behind
        // it when upright.
        BigWinPopup popup = Template.Ui<BigWinPopup>(Name($"Common{steps[grade].Title.Split(' ')[0][0]}{steps[grade].Title.Split(' ')[0][1..].ToLowerInvariant()}WinPopup", upright));
        Celebration show = new(popup, upright);
        (float count, popup.autoCloseTime) = times[grade];
        // The steps share the first 80% of the count evenly. For grade 3 they start at 0, 2.52,
        // 5.04 and 7.56 of 12.6 seconds, so the top step has the longest stay.
        float[] starts = [.. Enumerable.Range(0, grade + 1).Select(step => step * count * 0.8f / (grade + 1))];
        Clip climb = new("Climb", count + 0.5f), close = new("Close", 0.7f);
        for (int i = 0; i <= grade; i++)
        {
            Step step = steps[i];
            RectTransform scene = show.Back.Box(step.Title, show.Width, show.Height).Hidden(), title = show.AddTitle(step.Title, Tone.Gold, step.Rim, step.Height).Hidden();
            show.AddLight(scene, step.Light, step.Night);
            // Rain divides the rate among the kinds: 44 a second makes about 14.7 of each of
            // three.
            if (step.Rain > 0)
                scene.Rain(show.Width, show.Height, step.Rain, Treasures(i));
            if (step.Emblem.Length > 0)
                title.Picture(Art.Icon(step.Emblem, 150)).At(0, show.AboveTitle).Floating(6, 2.2f).Breathing(0.05f, 1.1f);
            title.Burst(24 + i * 14, 900 + i * 120, Treasures(i));
            foreach (RectTransform part in (RectTransform[])[scene, title])
            {
                // Each step leaves at the moment the next one comes; the top one has no end.
                climb.During(part, starts[i], i < grade ? starts[i + 1] : Moments.Never);
                // Closing shows the top step from the start and the smaller ones not at all, even
                // if the climb was cut short.
                close.During(part, i == grade ? 0 : Moments.Never);
            }
        }
        // The cast relies on the values of WinGrade following one another from Big upwards.
        Fill(popup, show, show.AddNumber(count).Number, count, Sounds.Win((WinGrade)(grade + (int)WinGrade.Big)), 0.7f);
        // The blows fall exactly on the changes of step, so the flash covers them. Strength runs
        // from 12 to 21; the flash reaches its limit of 0.75 at grade 2, and beyond that only the
        // trembling grows.
        show.Play(climb.Blows(show.Flash, show.Wave, show.Stage, 12 + grade * 3, starts), close, 0.7f);
        return popup;
    }

    /// <summary>Darkness, a chest that beats like a heart, and then everything at once.</summary>
    public static JackpotPopup Jackpot(bool upright)
    {
        // Seconds of darkness, and seconds that the number counts.
        const float Wait = 1.9f, Count = 8;
        JackpotPopup popup = Template.Ui<JackpotPopup>(Name("CommonJackpotPopup", upright));
        Celebration show = new(popup, upright);
        RectTransform dark = show.Back.Box("dark", show.Width, show.Height), light = show.Back.Box("light", show.Width, show.Height).Hidden();
        dark.Night(Color.Hex("0c0208"));
        AddBeatingChest(dark);
        show.AddLight(light, "ffb02a", "64061c");
        light.Rain(show.Width, show.Height, 90, Treasures(3));

        RectTransform title = show.AddTitle("JACKPOT", Tone.Gold, Tone.Red, 178).Hidden();
        title.Burst(90, 1500, Treasures(3));
        title.Picture(Art.Chest(true, size: 170)).At(0, show.AboveTitle + 6).Breathing(0.06f, 0.9f);
        (RectTransform coins, Text number) = show.AddNumber(Count, Wait);

        // The single blow comes as the darkness ends. Closing never brings the darkness back.
        Clip climb = new Clip("Climb", Count).During(dark, 0, Wait).Blows(show.Flash, show.Wave, show.Stage, 26, Wait), close = new Clip("Close", 0.7f).During(dark, Moments.Never);
        foreach (RectTransform part in (RectTransform[])[light, title, coins.Hidden()])
        {
            climb.During(part, Wait);
            close.During(part, 0);
        }
        // Must come before the next line, which delays the winSoundOrigin made in here. The
        // buttons wake after 1.9 + 0.6 + 0.3 = 2.8 seconds.
        Fill(popup, show, number, Count, Sounds.Jackpot, Wait + 0.6f);
        (popup.winSoundOrigin.delay, popup.autoCloseTime) = (Wait, 12);
        show.Play(climb, close, Wait + 0.6f);
        return popup;
    }

    /// <summary>
    /// Shared by both kinds, since a JackpotPopup is a BigWinPopup too. The start is when the popup
    /// has settled; buttons follow 0.3 seconds later.
    /// </summary>
    static void Fill(BigWinPopup popup, Celebration show, Text number, float count, SoundClip march, float start)
    {
        popup.coinsText = number.Add<SetNumberPlayer>();
        (popup.coinsText.text, popup.coinsText.duration) = (number, count);
        (popup.confirm, popup.share, popup.buttonActivationDelay) = (show.AddMainButton("COLLECT"), show.AddShareButton(), start + 0.3f);
        (popup.winSoundOrigin, popup.winSoundNew, popup.skipSound) = (popup.Sound(march), popup.Sound(Sounds.CoinShower), popup.Sound(Sounds.CountEnd));
    }

    /// <summary>
    /// The sound player sits on the dark box and stops when that is disabled, so the heartbeat ends
    /// with the darkness.
    /// </summary>
    static void AddBeatingChest(Component dark)
    {
        const float Beat = 0.78f;
        Image glow = dark.Glow(Color.Hex("ff2a3a"), 560);
        Image chest = dark.Picture(Art.Chest(false, size: 260));
        SoundPlayer heart = dark.Add<SoundPlayer>();
        heart.audioItems[0].value = Sounds.Boom;
        (heart.pitch, heart.volume, heart.stopWhenDisabled) = (0.6f, 0.9f, true);
        // Two thumps, at 0.07 and 0.27 seconds, then rest. Each track ends on the value it began
        // with, so the loop has no jump. In 1.9 seconds of darkness three rounds begin, at 0, 0.78
        // and 1.56.
        dark.Animate(new Clip("Beat", Beat)
            .Along(chest, AnimatedProperty.Scale, (0, 1), (0.07f, 1.16f), (0.2f, 1), (0.27f, 1.1f), (0.42f, 1), (Beat, 1))
            .Along(chest, AnimatedProperty.RotationZ, (0, 0), (0.05f, 3), (0.1f, -3), (0.15f, 2), (0.2f, 0), (Beat, 0))
            .Along(glow, AnimatedProperty.Alpha, (0, 0.15f), (0.07f, 0.9f), (0.2f, 0.3f), (0.27f, 0.7f), (0.5f, 0.15f), (Beat, 0.15f))
            .Call(0, heart.Play).Loops());
    }

    internal static string Name(string name, bool upright) => upright ? name + "_Portrait" : name;

    /// <summary>
    /// Any grade above 2 gets the richest set, which the jackpot asks for with 3.
    /// </summary>
    static Sprite[] Treasures(int grade) => grade switch
    {
        0 => [Art.TurningCoin(0), Art.TurningCoin(2), Art.TurningCoin(4)],
        1 => [Art.TurningCoin(1), Art.TurningCoin(3), Art.Pearl()],
        2 => [Art.TurningCoin(1), Art.Gem(Tone.Purple), Art.Gem(Tone.Teal)],
        _ => [Art.TurningCoin(1), Art.Gem(Tone.Red), Art.Star()],
    };
}
