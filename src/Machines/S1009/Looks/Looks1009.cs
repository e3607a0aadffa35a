/*
 * Builds the cabinet bundle of the dolphin machine from its sheet, a theme and a setup callback.
 * The callback fills fields that SlotMachine1009 reads while it runs: the symbol pool, the sounds,
 * the reel effect and the leap settings. The machine asks for looks, anticipation presets and leap
 * settings by number, so the order in which they are added here has to match the numbers used
 * there.
 */
namespace Pelmora.Content.S1009;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1009;

/// <summary>Dolphin Leap: a sunny lagoon, across which dolphins leap from splash to splash.</summary>
public static class Looks1009
{
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1009>(Sheet1009.Sheet, new Theme("Dolphin Leap")
    {
        Scenery = Scenery.Lagoon,
        Time = TimeOfDay.Day,
        Shape = CabinetShape.Posts,
        Frame = FrameStyle.Wood,
        OwnGround = Bay1009.PaintWater,
        OwnScenery = Bay1009.Paint,
        HasLargeSymbols = true,
        Letters = LetterSet.Jewels,
        Plate = PlateShape.Disc,
        Typeface = Typeface.Script,
        Setting = LogoSetting.Arched,
        Mood = Mood.Calm,
        Main = Color.Hex("0c8ce0"),
        Accent = Color.Hex("ffe27a"),
        FeatureTint = Color.Hex("8a1ae070"),
        Hero = "dolphin",
        Icons = new()
        {
            ["Turtle"] = "turtle",
            ["Octopus"] = "octopus",
            ["Crab"] = "crab",
            ["Fish"] = "tropical-fish",
            ["Shell"] = "spiral-shell",
            ["Wave"] = "water-wave",
            ["Dolphin"] = "dolphin:flip",
            ["Island"] = "desert-island",
        },
        Stones = new() { ["Wave"] = Tone.Gold, ["Island"] = Tone.Pink, ["Dolphin"] = Tone.Coral },
    }, cabinet =>
    {
        SlotMachine1009 machine = cabinet.Machine;
        // The dolphin and splash pools scale their copies by this pool, so it has to be set before
        // they create any.
        machine.symbolPool = cabinet.Symbols;
        machine.dolphinSound = machine.Sound(Sounds.Bubbles);
        machine.splashSound = machine.Sound(Sounds.Splash);
        AddDolphinSymbol(cabinet);
        AddAnticipations(cabinet);
        AddSettings(cabinet);
        Leaps1009.Add(cabinet);
        cabinet.AddMascot("dolphin", isRight: false, 190);
        cabinet.AddMascot("flamingo", isRight: true, 130, pedestal: 100);
        Leaps1009.AddPod(cabinet.Background);
        cabinet.AddStartPopup<SlotGame.Popup.FreeSpinPopup>(SlotMachine.POPUP_NAME_FREE, "FREE SPINS", card => card.Caption.Content = $"DOLPHINS STAY UNTIL {Sheet1009.Pod} LEAP TOGETHER");
    });

    static void AddDolphinSymbol(Cabinet<SlotMachine1009> cabinet)
    {
        // SpinStartState asks for the sticky looks 0 and 1 one after the other, so the still pose
        // comes before the glow.
        cabinet.AddLooks(Sheet1009.Dolphin, SymbolVisualType.Sticky, Pose.Still, Pose.Glow);
        cabinet.AddLook(Sheet1009.Dolphin, SymbolVisualType.Hit, Pose.Win, seconds: 0.65f);
        cabinet.AddStickyGround(Sheet1009.Dolphin, Color.Hex("0a78b8"));
    }

    /// <summary>After the scatters': for the last dolphin that the base game can bring, and the last of a pod.</summary>
    static void AddAnticipations(Cabinet<SlotMachine1009> cabinet)
    {
        foreach (int reels in (ReadOnlySpan<int>)[2, 3])
        {
            // RegularPreset is 1 and FreePreset is 2, so the pass for two reels has to come before
            // the pass for three.
            ReelEffectPreset preset = cabinet.AddAnticipation(SymbolKinds.Bonus, reels);
            preset.duration = 0.9f;
            // Base strips carry dolphins on the first two reels, free strips on the first three.
            // With 5 columns, 2 gives true, true, false, false, false.
            preset.enabledColumns = [.. Enumerable.Range(0, cabinet.Sheet.MainSet.Columns).Select(reel => reel < reels)];
        }
        cabinet.Machine.reelEffect = cabinet.Machine.GetComponentInChildren<ReelEffect>(true)!;
        cabinet.Machine.reelEffect.includeStickySymbols = true;
    }

    static void AddSettings(Cabinet<SlotMachine1009> cabinet)
    {
        const float Step = 120;
        DolphinJumpSettings settings = cabinet.Machine.dolphinJumpSettings = cabinet.Canvas.Box("leap trials").At(0, 200).Add<DolphinJumpSettings>();
        RectTransform panel = settings.Box("panel").Hidden();
        settings.slotMachine = cabinet.Machine;
        // Jump reads these by reel count minus one, so there has to be one for every entry of
        // jumpAnimations, in the same order.
        settings.values = [.. SlotMachine1009.jumpAnimations.Select(jump => new DolphinJumpSetting { name = $"Jump {jump.Count}", preDelay = Leaps1009.RiseTime, postDelay = Leaps1009.RiseTime })];
        settings.resetButton = panel.Button("RESET", Tone.Red, Step).At(-4 * Step, 0);
        // Counts 1 to 4 land at -360, -240, -120 and 0, between RESET at -480 and the row buttons,
        // which start at 120.
        settings.jumpButtons = [.. Enumerable.Range(1, SlotMachine1009.LongestTweenedJump).Select(reels => panel.Button($"{reels}", Tone.Blue, Step).At((reels - 4) * Step, 0))];
        settings.jump5Buttons = [.. Enumerable.Range(0, cabinet.Sheet.MainSet.Rows).Select(row => panel.Button($"5/{row}", Tone.Green, Step).At((row + 1) * Step, 0))];
        settings.skipWildToggle = panel.Tick("Skip wilds").At(0, -70);
    }
}
