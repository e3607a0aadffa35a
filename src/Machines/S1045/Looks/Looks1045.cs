/*
 * Describes the looks of Siren Sevens and wires its parts to the machine's components. The builder
 * passed to Bundle makes the slot display first, then the pot, the sirens, the forecast beside the
 * reels and the gauge above them, and hands the free spin titles to the shared stage. The forecast
 * and gauge hang under one box named top. The gauge's clips and lamps are made for MegaBonus1045,
 * which later plays them by name and number.
 */
namespace Pelmora.Content.S1045;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1045;

/// <summary>Siren Sevens: a chase through the night, with a row of sirens above the reels and two that sweep the street when something is won.</summary>
public static class Looks1045
{
    const string Siren = "police-car-light";
    const float GaugeY = 166;

    /// <summary>
    /// Centre of the sign on the left; the pedestal and the free spin display are placed from it
    /// too. Like titles, it stands above Bundle so that it is set before the callbacks there can
    /// run.
    /// </summary>
    static readonly Vector2 leftSide = new(-418, -90);

    /// <summary>
    /// Ordered by rank, 0 to 2, the same scale as MegaBonus1045.GetNexStep. AddForecast and
    /// AddPromise index it by that rank.
    /// </summary>
    static readonly FreeTitle[] titles =
    [
        new("FREE SPINS", Sheet1045.PlainSpins, Color.Hex("2a7bff"), "EVERY WIN IS MULTIPLIED"),
        new("MEGA SPINS", MultiplierReel.MegaSpins, Color.Hex("b43cff"), "X2 LEAVES THE REEL"),
        new("EPIC SPINS", MultiplierReel.EpicSpins, Color.Hex("ff3a2a"), "X2 AND X3 LEAVE THE REEL"),
    ];

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1045>(Sheet1045.Sheet, new Theme("Siren Sevens")
    {
        Scenery = Scenery.CasinoNight,
        Time = TimeOfDay.Night,
        Shape = CabinetShape.Wings,
        Frame = FrameStyle.Neon,
        Ground = ReelGround.Dark,
        Typeface = Typeface.Comic,
        Plate = PlateShape.None,
        Wild = Badge.Burst,
        Mood = Mood.Funky,
        Main = Color.Hex("1838b8"),
        Accent = Color.Hex("ff4a4a"),
        Seed = 45,
        Hero = "police-car-light + wing:gold@wings",
        Icons = new() { ["Siren"] = Siren, ["Police Car"] = "oncoming-police-car", ["Badge"] = "shield:gold + star:sapphire@50,46,46,0" },
    }, cabinet =>
    {
        // The order below matters: AddGauge hooks its lock to slotUI, and AddFreeSpins reads
        // megaBonus, which AddGauge creates.
        SlotMachine1045 machine = cabinet.Machine;
        MultiplierStage<SlotMachine1045> stage = new(cabinet, SymbolKinds.Wild);
        machine.slotUI = machine.Child<SlotUI1045>("slot display");
        // A lower logo makes room for the gauge: 84 high at 246, it ends at 204, just above the
        // gauge's top at 166 + 37 = 203.
        cabinet.Logo.Hidden();
        cabinet.Canvas.Picture(Art.Logo(cabinet.Theme, 460, 84)).At(0, 246).Floating(3);
        AddPot(cabinet, stage);
        AddSirens(machine, stage);
        RectTransform top = cabinet.Canvas.Box("top");
        AddForecast(cabinet, top);
        AddGauge(cabinet, top);
        stage.AddFreeSpins(machine.slotUI, titles, [top], GaugeY, leftSide, machine.megaBonus.stepUpTime, "RAISE YOUR BET TO LIGHT THE SIRENS");
    }, layout => layout.WithReels<VerticalReel1045>(MultiplierReel.Set) with { Cell = new(140, 118), Center = new(-78, -62) });

    static void AddPot(Cabinet<SlotMachine1045> cabinet, MultiplierStage<SlotMachine1045> stage)
    {
        Transform frame = cabinet.Machine.Child<Transform>("pot frame").At(450, -82);
        PotLook pot = new(frame, PotArt.Cauldron(Color.Hex("2448d8"), "seven"), Color.Hex("ffc83a"));
        pot.Root.Scaled(0.92f);
        cabinet.AddPedestal(450, -174, 170);
        cabinet.AddPedestal(leftSide.X, leftSide.Y - 92, 90);
        stage.AddPot<PotAnimationCtrl1045>(frame, pot, Art.Coin(56));
    }

    /// <summary>On the left what the pot will bring, in a colour that also shines behind the pot.</summary>
    static void AddForecast(Cabinet<SlotMachine1045> cabinet, Component top) =>
        cabinet.Machine.potStepBG = [.. top.OneOf([.. titles.Select(title => title.Name)], (box, i) =>
        {
            // Each rank has its own sign and its own rays behind the pot, which grow from 300 to
            // 370 to 440.
            FreeTitle title = titles[i];
            Canvas behind = box.Box("behind the pot").At(450, -50).Add<Canvas>();
            behind.overrideSorting = true;
            behind.sortingOrder = SortingOrders.Frame + 1;
            behind.Rays(title.Color, 300 + 70 * i);
            AddPromise(box, cabinet.Theme, i);
        }).targets];

    static void AddPromise(Component parent, Theme theme, int rank)
    {
        FreeTitle title = titles[rank];
        Image sign = parent.Board(theme, 200, 200).At(leftSide.X, leftSide.Y);
        // A higher rank is livelier: the twinkle's time falls from 1.6 to 1.1 to 0.6, and the
        // number breathes by 0.03, 0.06 and 0.09.
        sign.Glow(title.Color, 220).Twinkling(0.5f, 1.6f - 0.5f * rank);
        sign.Label("THE POT HOLDS", 21).At(0, 58, 160, 28);
        sign.Title($"{title.Spins}", 88).At(0, 2).Breathing(0.03f + 0.03f * rank, 1.4f);
        sign.Label(title.Name, 28).At(0, -56, 166, 34);
    }

    static void AddGauge(Cabinet<SlotMachine1045> cabinet, Component top)
    {
        SlotMachine1045 machine = cabinet.Machine;
        MegaBonus1045 gauge = machine.megaBonus = machine.Child<MegaBonus1045>("gauge");
        Image board = top.Board(cabinet.Theme, 580, 74).At(0, GaugeY);
        RectTransform stages = board.Box("stages");
        RectTransform[] rows = [.. Sheet1045.StageEnds.Select(end => stages.Box($"to {end}").Hidden())];
        MegaBonus1045.LightControl[][] lights = [.. rows.Select((row, i) =>
        {
            // A stage has as many lamps as it has steps. ElementAtOrDefault yields 0 for index -1,
            // so the first stage needs no special case: ends of 2, 6, 11 and 18, as in
            // MegaBonus1045, give 2, 4, 5 and 7 lamps. The ends here must agree with
            // megaBonusIndex there, which decides how many of them light.
            int count = Sheet1045.StageEnds[i] - Sheet1045.StageEnds.ElementAtOrDefault(i - 1);
            bool isLast = i == rows.Length - 1;
            row.Label("STAGE", 16).At(-236, 14);
            row.Title($"{i + 1}/{rows.Length}", 28).At(-236, -9);
            row.Picture(Art.Plate(isLast ? Tone.Red : Tone.Purple), 104, 52).At(220, -1).Breathing(0.05f, 1.3f).Label(isLast ? "EPIC" : "MEGA", 28).At(0, 2);
            return row.Box("lamps").At(-18, 0).GaugeLamps(count, Siren, Color.Hex("ff5a3a"), MathF.Min(300, 110 * (count - 1)), 40)
                .Select(lamp => new MegaBonus1045.LightControl { on = lamp.On, off = lamp.Off }).ToArray();
        })];
        // Four stages are required; with fewer ends the last index would throw here.
        gauge.lightStep1 = lights[0];
        gauge.lightStep2 = lights[1];
        gauge.lightStep3 = lights[2];
        gauge.lightStep4 = lights[3];
        // "new stage" brings a row in over upgradeTime, the same time that UpgradeStep waits
        // before it lights the row's lamps.
        gauge.epicAnimator = stages.AnimateFromRest(
        [
            new Clip("none"),
            .. rows.Select((row, i) => new Clip($"stage {i}").Show(row)),
            .. rows.Select((row, i) => new Clip($"new stage {i}", gauge.upgradeTime).Show(row).Fade(row, 0, 1, end: 0.2f).Scale(row, 1.7f, 1, Ease.OutBack)),
        ]);
        // The clip names must match those above, and "step" and "upgrade" the parameters that
        // MegaBonus1045 sets to a stage number from 0.
        for (int i = 0; i < rows.Length; i++)
            gauge.epicAnimator.Leads("none", $"stage {i}", "step", i, -1).Leads("", $"new stage {i}", "upgrade", i, -1);

        gauge.gaugeLightPool = gauge.Child<Transform>("flashes").SceneObject;
        Transform flash = gauge.gaugeLightReference = gauge.Child<Transform>("flash").Hidden();
        SpriteRenderer rays = flash.Light(Art.Rays(), Color.Hex("ffe07a"), 300, SortingOrders.Effect);
        // Lasts gaugeOffTime, after which GaugeLightOn returns the copy to the pool; a longer clip
        // would be cut short.
        flash.Animate(new Clip("Flash", gauge.gaugeOffTime).Scale(rays, 0.2f, 1.2f).Turn(rays, 0, 90).Fade(rays, 1, 0, Ease.InQuad));

        // The cover lies on the board, which is GaugeY up, so the promise inside it is moved down
        // by GaugeY to count from the same middle as the other signs.
        GaugeLock cover = new(board, 556, 56, "SIRENS LIGHT AT A BET OF");
        cover.Button.Click(machine.slotUI.OnUnlockButtonClicked);

        // At a locked bet the pot holds plain free spins, whatever the next step would bring.
        AddPromise(cover.Veil.Box("promise").At(0, -GaugeY), cabinet.Theme, 0);
        machine.slotUI.epicgaugelockAnimator = cover.Animate();
        UnlockBetLabel label = gauge.Add<UnlockBetLabel>();
        label.extraIndex = MultiplierReel.UnlockIndex.Index;
        label.text = cover.Bet;
    }

    /// <summary>A red one and a blue one, whose beams turn.</summary>
    static void AddSirens(SlotMachine1045 machine, MultiplierStage<SlotMachine1045> stage)
    {
        Transform root = machine.Child<Transform>("sirens");
        SpriteRenderer[] beams = [.. new[] { (X: -346, Icon: Siren, Light: "ff3a2a"), (X: 346, Icon: Siren + ":sapphire", Light: "3a8cff") }.Select(siren =>
        {
            Transform stand = root.Child<Transform>("siren").At(siren.X, 184);
            stand.Sprite(Art.Icon(siren.Icon, 96), SortingOrders.Frame + 6);
            // One layer below the siren's icon, so the beam shines from behind it.
            return stand.Light(Beams(), Color.Hex(siren.Light), 520, SortingOrders.Frame + 5);
        })];
        stage.AddMachineLights(root, Sweep(new Clip("rest", 5), 0.3f).Loops(), clip => Sweep(clip, 1));

        // Turns the beams in opposite directions. Half a turn is enough for a loop without a jump,
        // because the picture has two opposite cones and looks the same after 180 degrees. Fading
        // from strength to the same strength holds the light steady, at 0.3 at rest and 1 when the
        // machine lights play.
        Clip Sweep(Clip clip, float strength) =>
            clip.Turn(beams[0], 0, -180, Ease.Linear).Turn(beams[1], 90, 270, Ease.Linear).Fade(beams[0], strength, strength).Fade(beams[1], strength, strength);
    }

    static Sprite Beams() => Art.Draw(new Picture("siren-beams", 400, 160, c =>
    {
        using SKPath cones = Shapes.Svg("M200 80 L0 14 V146 Z M200 80 L400 14 V146 Z");
        // The light fades out at 196, before the cones end at 200, so no hard edge shows.
        c.Draw(cones, Ink.Round(200, 80, 196, SKColors.White, SKColors.White.Fade(0.55f), SKColors.White.Fade(0)).Soft(5));
    })
    { Density = 0.75f });
}
