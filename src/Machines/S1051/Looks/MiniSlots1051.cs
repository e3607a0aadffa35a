/*
 * Builds the five diamonds above the reels, the gems that fly up to them and the mini slots that
 * grow out of them. Add makes one of each for every reel and puts them in lists on the machine and
 * its feature; the reel's number is the index in each list, and in Tones and
 * Sheet1051.DiamondJackpots too. XOf and TopY give the place where panel, flying gem and opening
 * slot meet. Lengths that the game code also waits for are read from its delay fields, so motion
 * and rules stay in step.
 */
namespace Pelmora.Content.S1051;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1051;
using SlotGame.UI;
using static Pelmora.Content.S1051.Art1051;

/// <summary>The five diamonds above the reels, and the painted machine that comes down out of each.</summary>
static class MiniSlots1051
{
    /// <summary>
    /// The painted body uses this order up to 4 above it, which keeps all of it under the cabinet's
    /// frame.
    /// </summary>
    const int Order = SortingOrders.Frame - 10;
    /// <summary>
    /// TopY is measured on the canvas. Scene objects sit around the middle of the reels, so they
    /// take Layout.Center.Y off it: 134 + 78 = 212. ReelsX and TableX are counted from the middle
    /// of a slot's face.
    /// </summary>
    const float TopY = 134, TopHeight = 80, ReelsX = -152, TableX = 186, RowPitch = 34;

    /// <summary>The pay table's rows from the top, by what they pay.</summary>
    static readonly int[] rowsByPay = [Sheet1051.MiniPays.Length, .. Enumerable.Range(0, Sheet1051.MiniPays.Length).OrderByDescending(row => Sheet1051.MiniPays[row].Bets)];

    public static void Add(Cabinet<SlotMachine1051> cabinet)
    {
        SlotMachine1051 machine = cabinet.Machine;
        int[] reels = [.. Enumerable.Range(0, Tones.Length)];
        // The HUD must exist before the panels, as AddTop adds each panel's jackpot to its list.
        // The reels are taken in order, so the jackpots lie in reel order too.
        JackpotHUD tops = machine.topDiaJackpotHUD = cabinet.Canvas.Child<JackpotHUD>("diamonds").At(cabinet.Layout.Center.X, TopY);
        tops.useGlobalSettings = true;
        machine.topDiamondList = [.. reels.Select(reel => AddTop(cabinet, tops, reel))];
        machine.diamondsTrailTransformList = [.. reels.Select(reel => AddTrails(cabinet, reel))];

        MiniSlotFeature1051 feature = machine.miniSlotFeature = cabinet.Item.Child<MiniSlotFeature1051>("mini slots");

        // The first one rolls in at once, or the frame would stand empty.
        (machine.miniSlotStartEffectDelay, feature.miniSlotStartDelay) = (0.1f, 0);
        // AddSlot builds miniSlotCloseDelay into a clip, so a new value for it has to be set
        // before this line.
        feature.miniSlotList = [.. reels.Select(reel => AddSlot(cabinet, feature, reel))];
    }

    /// <summary>
    /// Reel 2 is the middle one. With cells 128 wide, reel 0 is at -256 and reel 4 at 256.
    /// </summary>
    static float XOf(Cabinet<SlotMachine1051> cabinet, int reel) => (reel - 2) * cabinet.Layout.Cell.X;

    static SlotMachine1051.TopDiamond AddTop(Cabinet<SlotMachine1051> cabinet, JackpotHUD tops, int reel)
    {
        // The arrival is the same delay that AddTrails uses for the flight, so the counter jumps
        // as the gem gets there.
        float width = cabinet.Layout.Cell.X - 2, arrival = cabinet.Machine.topDiamondCountDelay;
        RectTransform top = tops.Box("diamond").At(XOf(cabinet, reel), 0);
        top.Picture(Art.Panel(Tones[reel]), width, TopHeight).PixelsPerUnitMultiplier = 2;
        Image gem = top.Picture(Art.Gem(Tones[reel], 48)).At(-42, 22);

        // Its jackpot can only be won while it counts, and would be one too many beside those of the bucks.
        RectTransform title = top.Box("title"), counter = top.Box("counter").At(0, 17).Hidden();
        title.Label(Sheet1051.DiamondJackpots[reel].Name.ToUpperInvariant(), 17).At(18, 17, 76, 22);
        title.Label("MINI SLOT", 20).At(0, -15, width - 16, 26);
        Text prize = top.Number("100,000,000", 24).At(0, -15, width - 16, 28).Hidden();
        tops.jackpotItemList = [.. tops.jackpotItemList, new() { text = prize, growth = (float)Sheet1051.DiamondJackpots[reel].Growth }];
        Text count = counter.Number("0", 28).At(-14, 0), total = counter.Label("/3", 17).At(3, -2), plural = counter.Label("S", 14).At(51, -2);
        counter.Label("SPIN", 14).At(32, -2);
        // Made last, so that it lies over the whole panel.
        Image dim = top.Picture(Art.Panel(Tone.Deep), width, TopHeight).Tinted(Color.Hex("000000a0")).Hidden();
        dim.PixelsPerUnitMultiplier = 2;

        // Every state made here also sets the panel's fade and the gem's scale back to 1, which
        // undoes FocusOut and an Appear that was cut short. With counts the counter and the prize
        // take the title's place.
        Clip Counting(string state, bool counts, float seconds = 0.3f) => new Clip(state, seconds).ShowOnly([title, counter, prize], counts ? [counter, prize] : [title]).Fade(top, 1, 1).Scale(gem, 1, 1);
        Animator animator = top.Animate(
            Counting("Idle", false), Counting("CountOff", false), Counting("CountOn", true).Scale(counter, 1.6f, 1, Ease.OutBack),
            Counting("Hit", true, 0.6f).Pulse(top, 1.12f),
            new Clip("FocusOut").Fade(top, 1, 0.4f),
            new Clip("Appear", 0.4f).Pulse(gem, 1.6f),
            new Clip("AddSpin", arrival + 0.3f).Pulse(counter, 1.6f, arrival).Pulse(gem, 1.5f, arrival),
            new Clip("SpinCount", 0.4f).Pulse(counter, 1.4f));
        return new() { count = count, totalCount = total, pluralExpression = plural.SceneObject, animator = animator, dim = dim.SceneObject };
    }

    static Transform AddTrails(Cabinet<SlotMachine1051> cabinet, int reel)
    {
        float flight = cabinet.Machine.topDiamondCountDelay, top = TopY - cabinet.Layout.Center.Y;
        Transform trails = cabinet.Item.Child<Transform>("trails").At(XOf(cabinet, reel), 0);
        // The trails are made from the top row down, so child 0 belongs to the top row. With cells
        // 110 high they start at 110, 0 and -110, and all end at the diamond.
        for (int row = 1; row >= -1; row--)
        {
            Transform trail = trails.Child<Transform>("trail").Hidden();
            SpriteRenderer gem = trail.Sprite(Art.Gem(Tones[reel], 90), SortingOrders.Effect + 1), flash = trail.Light(Art.Glow(), Color.White, 220, SortingOrders.Effect).At(0, top);
            // The clip lasts two flights: in the first the gem flies, speeding up, and in the
            // second the flash fades where it arrived.
            trail.Animate(new Clip("Fly", 2 * flight).Move(gem, new(0, row * cabinet.Layout.Cell.Y), new(0, top), Ease.InQuad, 0, flight).During(gem, 0, flight)
                .During(flash, flight).Fade(flash, 1, 0, start: flight));
        }
        return trails;
    }

    static MiniSlotFeature1051.MiniSlot AddSlot(Cabinet<SlotMachine1051> cabinet, MiniSlotFeature1051 feature, int reel)
    {
        ReelSetSheet set = cabinet.Sheet.Sets[1];
        Vector2 size = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet), window = cabinet.Layout.SizeOf(set);
        Transform root = feature.Child<Transform>("mini slot").Hidden(), body = root.Child<Transform>("body"), drums = body.Child<Transform>("drums").At(ReelsX, 0);
        // The face is as large as the main reels and covers them. The hole is measured from its
        // top left corner, so ReelsX is added to the margin: for a face 640 wide and a window of
        // 312 it begins at 164 - 152 = 12.
        body.Sprite(Face(Tones[reel], size.X, size.Y, SKRect.Create((size.X - window.X) / 2 + ReelsX, (size.Y - window.Y) / 2, window.X, window.Y)), Order);
        drums.Sprite(Drums(window.X, window.Y), SortingOrders.ReelGround + 4);
        ReelGroup reels = cabinet.AddReels(drums, set);
        // The reels stay active themselves; whether they are seen is left to the root, which
        // starts hidden.
        reels.SceneObject.SetActive(true);
        ReelStateConditionTrigger landing = root.Add<ReelStateConditionTrigger>();
        landing.slotMachine = cabinet.Machine;
        landing.reelGroup = reels;
        // One condition per column, so the stop sound is played for each reel that lands and not
        // once for the set.
        landing.conditions = [.. Enumerable.Range(0, set.Columns).Select(column => new ReelStateConditionTrigger.ReelCondition { reelIndex = column })];
        foreach (ReelStateConditionTrigger.ReelCondition condition in landing.conditions)
            condition.OnFit.Bind(feature, nameof(feature.PlayMiniSlotReelStopSound));
        // The first reel keeps its own interval; each later one stops 0.45 seconds after the one
        // before.
        foreach (ReelGroup.ReelInfo info in reels.reelInfoList[1..])
            info.stopIntervalDefault = 0.45f;

        DimPanel dim = drums.Child<DimPanel>("dim");
        dim.targetList = [dim.Sprite(Art.White(), SortingOrders.Dim).Sized(window.X, window.Y).Tinted(Color.Hex("03102e30"))];
        SpriteRenderer line = drums.Sprite(Art.White(), SortingOrders.Line, "line").Sized(window.X, 4).Tinted(Color.Hex("e0202ab0"));
        // One row high plus 76, so it frames the line's row only: 88 + 76 = 164 for cells 88 high.
        SpriteRenderer halo = drums.Halo(Order + 2).Sized(window.X + 76, window.Y / set.Rows + 76).Tinted(Gold).Hidden();

        Vector2 diamond = new(XOf(cabinet, reel), TopY - cabinet.Layout.Center.Y);
        // MiniSlot grows the body out of its diamond and Normal shrinks it back there in exactly
        // the feature's closing delay. MiniSlotNotIntro has it at full size from the start.
        root.Animate(
            new Clip("MiniSlotNotIntro").Scale(body, 1, 1),
            new Clip("MiniSlot", 0.5f).Scale(body, 0.15f, 1, Ease.OutCubic).Move(body, diamond, default),
            new Clip("Normal", feature.miniSlotCloseDelay).Scale(body, 1, 0.1f, Ease.InCubic).Move(body, default, diamond, Ease.InCubic));
        return new()
        {
            index = reel,
            miniSlotObject = root.SceneObject,
            miniSlotAnimator = drums.AnimateFromRest(new Clip("HitIdle"), new Clip("Hit", 0.4f).Show(halo).Fade(halo, 0.45f, 0.1f).Fade(line, 1, 0.2f).Loops()),
            lightAnimator = AddLights(body, window),
            payTable = AddPayTable(cabinet, body, reel),
            dimPanel = dim,
        };
    }

    /// <summary>Two chains of bulbs above and below the reels, and the lever.</summary>
    static Animator AddLights(Transform body, Vector2 window)
    {
        const int Bulbs = 9;
        Transform lights = body.Child<Transform>("lights").At(ReelsX, 0);
        Transform[] chains = [lights.Child<Transform>("even"), lights.Child<Transform>("odd")];
        for (int i = 0; i < 2 * Bulbs; i++)
        {
            // The first nine bulbs go above the reels and the next nine below. The fraction runs
            // from -0.5 to 0.5, so with a window of 312 they reach from -146 to 146.
            Vector2 place = new((i % Bulbs / (Bulbs - 1f) - 0.5f) * (window.X - 20), (window.Y / 2 + 21) * (i < Bulbs ? 1 : -1));
            lights.Sprite(Art.Knob(Tone.Gold), Order + 1).At(place.X, place.Y).Scaled(0.3f);
            // The knobs stay and only the glows blink. Nine is odd, so the lower row begins with
            // the other chain and the light alternates between the rows as well.
            chains[i % 2].Light(Art.Glow(), Color.Hex("fff0b0"), 54, Order + 2).At(place.X, place.Y);
        }
        SpriteRenderer lever = lights.Sprite(Lever(), Order + 3).At(window.X / 2 + 34, -10);
        lights.Sprite(Art.Knob(Tone.Gold), Order + 4).At(window.X / 2 + 34, -10).Scaled(0.6f);
        // Each chain is lit for one half of the loop, so a shorter time makes a faster chase.
        Clip Chase(string name, float seconds) => new Clip(name, seconds).During(chains[0], 0, seconds / 2).During(chains[1], seconds / 2).Loops();
        return lights.AnimateFromRest(
            Chase("Idle", 1.2f), new Clip("Spin", 0.5f).Along(lever, AnimatedProperty.ScaleY, (0, 1), (0.2f, -0.8f), (0.5f, 1)).Then("Run"), Chase("Run", 0.3f), Chase("Hit", 0.16f));
    }

    static Transform AddPayTable(Cabinet<SlotMachine1051> cabinet, Transform body, int reel)
    {
        Transform table = body.Child<Transform>("pay table").At(TableX, 0), lights = table.Child<Transform>("lights");
        table.Sprite(ThemeArt.Plaque(cabinet.Theme), Order + 1).Sized(256, 322);
        // Rows are made in the sheet's order with the jackpot last, so a child of lights has the
        // index of its pay. Only the height follows rowsByPay: the jackpot is its first entry and
        // stands on top at 3.5 * 34 = 119, the next at 85.
        for (int row = 0; row < rowsByPay.Length; row++)
        {
            float y = (3.5f - Array.IndexOf(rowsByPay, row)) * RowPitch;
            bool isJackpot = row == Sheet1051.MiniPays.Length;
            int[] symbols = isJackpot ? [Sheet1051.MiniWild] : Sheet1051.MiniPays[row].Symbols;
            lights.Sprite(Art.White(), Order + 2).At(0, y, 218, RowPitch).Tinted(Color.Hex("ffb02a")).Twinkling(0.4f, 0.5f).Hidden();
            // A pay that names one symbol shows it three times, one that names three shows each
            // once. Each symbol's name needs an entry in the theme's Icons.
            for (int i = 0; i < 3; i++)
                table.Sprite(Art.Icon(cabinet.Theme.Icons[cabinet.Sheet.FindSymbol(symbols[i % symbols.Length])!.Name], 31), Order + 3).At(-88 + i * 32, y);
            string prize = isJackpot ? Sheet1051.DiamondJackpots[reel].Name.ToUpperInvariant() : $"{Sheet1051.MiniPays[row].Bets} X BET";
            table.Letters(prize, 23, Order + 4, isJackpot ? Fonts.Gold : Fonts.White).At(52, y, 104, 28);
        }
        return lights;
    }
}
