/*
 * Builds the sign over the reels and the lights around them, and hands the parts and animations to
 * the machine's fields. The sign holds one page per prize; an integer parameter chooses between
 * rolling through them, showing a text and pulsing a single page. The lights consist of a looping
 * glow per reel and a border of stars with a halo. The border's clips share one pattern and differ
 * in speed and brightness.
 */
namespace Pelmora.Content.S1050;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1050;

/// <summary>The sign above the reels, and the lights around them.</summary>
partial class Looks1050
{
    const string PayWin = "PayWin";

    /// <summary>While nothing is won, it goes through what could be.</summary>
    static void AddSign(Cabinet<SlotMachine1050> cabinet)
    {
        const float PageTime = 2.5f;
        SlotMachine1050 machine = cabinet.Machine;
        Image sign = cabinet.Canvas.Board(cabinet.Theme, 580, 76).At(0, 62);
        // Best prize first, judged by the last entry of Pays. Symbols without pays are left out,
        // as Pays[^1] would fail on them.
        SymbolSheet[] paying = [.. cabinet.Sheet.Symbols.Where(symbol => symbol.Pays.Length > 0).OrderByDescending(symbol => symbol.Pays[^1])];
        RectTransform scatters = Page(cabinet.Sheet.FindSymbol(Sheet1050.Scatter)!, "WHEEL BONUS");
        RectTransform[] pays = [.. paying.Select(symbol => Page(symbol, $"{symbol.Pays[^1]} X LINE BET"))];
        // This order is the order of rolling: the scatters, the crown, then the paying symbols.
        RectTransform[] pages = [scatters, Page(cabinet.Sheet.FindSymbol(Sheet1050.Crown)!, "MINOR JACKPOT"), .. pays];
        Clip rolling = new Clip("Rolling", pages.Length * PageTime).Loops().When(PayWin, SlotMachine1050.PayRolling);
        for (int i = 0; i < pages.Length; i++)
        {
            // Page 1 runs from 2.5 to 5 seconds: it unfolds until 2.7, stands, and folds from 4.8
            // on, just as the next one begins.
            float from = i * PageTime, to = from + PageTime;
            rolling.During(pages[i], from, to).Along(pages[i], AnimatedProperty.ScaleY, (from, 0), (from + 0.2f, 1), (to - 0.2f, 1), (to, 0));
        }
        machine.payNotiText = sign.Label("PAYLINE 1 PAYS 1,000,000", 38).At(0, 1, 520, 48).Hidden();
        machine.payNotiLineColors = [.. new[] { "ffd23f", "ff5b45", "5cf0d2", "ff6fd0", "7dff6a" }.Select(Color.Hex)];
        // The clips are chosen by the value of PayWin. Symbol ids share that range with
        // PayRolling, PayText and PayScatter, so none may equal one of those.
        machine.payNotiAnim = sign.AnimateFromRest(
        [
            rolling,
            new Clip("Text").Show(machine.payNotiText).When(PayWin, SlotMachine1050.PayText),
            Won("Scatters", scatters, SlotMachine1050.PayScatter),
            .. paying.Select((symbol, i) => Won(symbol.Name, pays[i], symbol.Id)),
        ]);

        // Three icons on the left, at -216, -162 and -108, and the words to their right. The page
        // stays hidden until a clip shows it.
        RectTransform Page(SymbolSheet symbol, string words)
        {
            RectTransform page = sign.Box(symbol.Name).Hidden();
            for (int i = 0; i < 3; i++)
                page.Picture(Art.Icon(cabinet.Theme.IconOf(symbol), 52)).At(-216 + 54 * i, 1);
            page.Title(words, 38).At(94, 1, 310, 48);
            return page;
        }

        static Clip Won(string name, Component page, int type) => new Clip(name, 0.5f).Show(page).Pulse(page, 1.08f).Loops().When(PayWin, type);
    }

    static void AddLights(Cabinet<SlotMachine1050> cabinet)
    {
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet), cell = cabinet.Layout.Cell;
        // Taking 1 from the index centres the lights for three reels: at a cell width of 180 they
        // stand at -180, 0 and 180.
        cabinet.Machine.reelLightEffectList = [.. Enumerable.Range(0, cabinet.Sheet.MainSet.Columns).Select(reel =>
        {
            SpriteRenderer light = cabinet.Item.Sprite(Art.White(), SortingOrders.ReelGround + 2, $"reel light {reel}")
                .At((reel - 1) * cell.X, 0, cell.X, window.Y).Tinted(Color.Hex("ff4fc0").WithAlpha(0));
            // The peak comes at 0.2, 0.45 and 0.7 seconds for the first three reels, so the light
            // runs across them. A fourth would peak at 0.95, after the end of the clip.
            return light.AnimateFromRest(new Clip("Idle"), new Clip("Hit", 0.9f).Along(light, AnimatedProperty.Alpha, (0, 0.1f), (0.2f + 0.25f * reel, 0.5f), (0.9f, 0.1f)).Loops());
        })];

        // Stars up both sides, along which the light climbs.
        const int Stars = 8, Phases = 4;
        Transform border = cabinet.Item.Child<Transform>("border");
        SpriteRenderer halo = border.Halo(SortingOrders.Frame + 1).Sized(window.X + 84, window.Y + 84).Tinted(cabinet.Theme.Accent.WithAlpha(0));
        // The first eight stars go on the left, the rest on the right, each from bottom to top.
        // The gold star is what is returned, so the clips fade that one while the socket under it
        // stays.
        SpriteRenderer[] stars = [.. Enumerable.Range(0, 2 * Stars).Select(i =>
        {
            SpriteRenderer socket = border.Sprite(Art.Star(Tone.Deep, 40), SortingOrders.Frame + 2).At((i < Stars ? -1 : 1) * (window.X / 2 + 24), ((i % Stars + 0.5f) / Stars - 0.5f) * window.Y);
            return socket.Sprite(Art.Star(Tone.Gold, 44), SortingOrders.Frame + 3);
        })];
        cabinet.Machine.reelLightBorderEffect = border.Animate(
            Climb("Idle", 2.4f, 0), Climb("Hit", 0.8f, 0.4f), Climb("HitBig", 0.4f, 1), Climb("AppearScatterMatch", 0.24f, 1), Climb("WheelBonus", 0.6f, 0.7f));

        Clip Climb(string name, float seconds, float glow)
        {
            // Ends at the brightness it began with, so the loop doesn't jump. A glow of 0 leaves
            // the halo unseen.
            Clip clip = new Clip(name, seconds).Along(halo, AnimatedProperty.Alpha, (0, glow * 0.3f), (seconds / 2, glow), (seconds, glow * 0.3f));
            // A star is full in the phase that equals its index modulo 4, otherwise at a quarter.
            // In the 2.4 second clip star 1 peaks at 0.6 seconds. The extra key repeats the first
            // one to close the loop, and as 8 is a multiple of 4, both sides climb in step.
            foreach ((int i, SpriteRenderer star) in stars.Index())
                clip.Along(star, AnimatedProperty.Alpha, [.. Enumerable.Range(0, Phases + 1).Select(phase => (seconds * phase / Phases, phase % Phases == i % Phases ? 1 : 0.25f))]);
            return clip.Loops();
        }
    }
}
