/*
 * Builds what the lobby needs for each machine in the content catalogue: an animated poster, a 96
 * by 96 icon, and one options object that lists the jackpots. Both bundles walk the same sequence,
 * All, and the sheet's id ties the poster, the icon key and the jackpot entry of a machine
 * together.
 */
namespace Pelmora.Content;

using Keltro;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;

/// <summary>The machines as the lobby shows them.</summary>
public static class MachinePosters
{
    const float Width = 220;
    const float Height = 300;

    public static readonly ContentBundle Bundle = new("slot_posters", bundle =>
    {
        List<JackpotRollingInfo> jackpots = [];
        foreach ((MachineSheet sheet, Theme theme) in All)
        {
            bundle.Add(MakePoster(sheet, theme));
            // At most three names are kept, and the count below is taken from this array, so the
            // two agree for machines with fewer.
            string[] names = [.. sheet.Jackpots.Take(3).Select(jackpot => jackpot.Name.ToUpperInvariant())];
            jackpots.Add(new() { slotID = $"{sheet.Id}", slotName = theme.Name, jackpotCount = names.Length, jackpotNames = [.. names] });
        }
        // Uses the order that JackpotRollingInfo defines for itself, not that of the catalogue.
        jackpots.Sort();
        bundle.Add(GamePosterSystem.POSTER_OPTIONS_NAME, new GamePosterOptions { jackpotRollingInfoList = jackpots });
    });

    /// <summary>Small pictures of the same, by slot id.</summary>
    public static readonly ContentBundle Icons = new("icon_slots", bundle =>
    {
        foreach ((MachineSheet sheet, Theme theme) in All)
            bundle.Add($"slot_{sheet.Id}", Icon(theme));
    });

    /// <summary>
    /// OfType drops the bundles whose Machine is null. The query is lazy and runs again for each
    /// loop.
    /// </summary>
    internal static IEnumerable<(MachineSheet Sheet, Theme Theme)> All =>
        ContentCatalogue.All.Select(bundle => bundle.Machine).OfType<(MachineSheet, Theme)>();

    /// <summary>It twinkles; the card around it does the rest.</summary>
    static Component MakePoster(MachineSheet sheet, Theme theme)
    {
        Image poster = Template.Ui<Image>(Width, Height, $"Poster{sheet.Id}");
        (poster.Sprite, poster.HitTarget) = (Art.Poster(theme, Width, Height), false);
        // The length is three stars times 1.4 seconds. A further star would start at 4.2, when the
        // clip is over, so the length has to grow with the list.
        Clip twinkling = new Clip("Idle", 4.2f).Loops();
        (float X, float Y, float Size)[] stars = [(-74, 96, 40), (70, 34, 52), (-40, -58, 34)];
        for (int i = 0; i < stars.Length; i++)
        {
            Image star = poster.Picture(Art.Sparkle(), stars[i].Size, stars[i].Size).At(stars[i].X, stars[i].Y);
            star.Material = LightParts.Shining();
            float start = i * 1.4f;
            // Each star is seen for 0.8 seconds from its start, so the third runs from 2.8 to 3.6
            // and the loop closes with none showing.
            twinkling.Along(star, AnimatedProperty.Scale, (0, 0), (start, 0), (start + 0.35f, 1), (start + 0.8f, 0), (4.2f, 0)).Turn(star, 0, 120, Ease.Linear);
        }
        poster.Animate(twinkling);
        return poster;
    }

    static Sprite Icon(Theme theme) => Art.Draw(new Picture($"hud-slot-{theme.Key}", 96, 96, c =>
    {
        SKRect box = new(4, 4, 92, 92);
        SKColor main = Ink.Rgb(theme.Main), accent = Ink.Rgb(theme.Accent);
        c.Box(box, 22, Ink.Fill(main.Darker(0.7f)));
        // The corner radius shrinks by as much as the box, 22 to 20 to 16, which keeps the rims
        // equally wide around the corners.
        c.Box(box.Grown(-2), 20, Ink.Down(4, 92, accent.Lighter(0.5f), accent, accent.Darker(0.3f)));
        c.Box(box.Grown(-6), 16, Ink.Round(48, 40, 58, main.Lighter(0.45f), main, main.Darker(0.4f)));
        c.Translate(14, 14);
        // With the shift of 14, the hero's left and right edges, 8 and 92, land at about 19.4 and
        // 76.6, centred on 48.
        c.Scale(0.68f);
        new Relief { Edge = 2.6f }.Draw(c, k => Things.Picture(k, theme.HeroIcon, new SKRect(8, 6, 92, 90)));
    }));
}
