/*
 * Puts the Midnight Panther machine together: a theme, a callback that dresses the finished
 * cabinet, and a layout that uses VerticalReel1040. The callback sets a few machine options, then
 * dresses symbols, drums, effects, stage and sounds, one Add method after another. Those methods
 * work by side effect, filling fields of the machine and binding its handlers to triggers. Within
 * DressSymbols the order counts, because the slanted symbols are copied from the plain ones after
 * these have their looks. LandingTime ties the anticipations and the stop sound to the same
 * moment.
 */
namespace Pelmora.Content.S1040;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1040;
using SlotGame.Sound;

/// <summary>Midnight Panther: five lit drums, a panther that shows itself when the lights go out, and stars in five colours.</summary>
public static partial class Looks1040
{
    /// <summary>
    /// Seconds from the start of a reel's slowing down to its landing. The anticipation delay and
    /// the stop sound are both reckoned from it, so it must match how the reels really move.
    /// </summary>
    const float LandingTime = 0.55f;

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1040>(Sheet1040.Sheet, new Theme("Midnight Panther")
    {
        Scenery = Scenery.CasinoNight,
        Time = TimeOfDay.Dusk,
        Shape = CabinetShape.Arch,
        Frame = FrameStyle.Obsidian,
        Ground = ReelGround.Paper,
        Typeface = Typeface.Regal,
        Wild = Badge.Aura,
        Scatter = Badge.Aura,
        HasLargeSymbols = true,
        Mood = Mood.Mysterious,
        Main = Color.Hex("20184a"),
        Accent = Color.Hex("ffd04a"),
        Hero = "panther-face + full-moon@behind",
        Without = Unasked.Signal | Unasked.ReelSounds | Unasked.ScatterSounds | Unasked.RisingAnticipation,
        Icons = new() { ["Panther"] = "panther-face", ["Star"] = "glowing-star", ["Moon"] = "crescent-moon", ["Diamond"] = "gem-stone" },
        // Its word is as wide as a reel, and would swing behind the frame on the last one.
        Motions = new() { ["Star"] = WinMotion.Pulse },
        Stones = new() { ["Panther"] = Tone.Gold, ["Star"] = Tone.Purple, ["Moon"] = Tone.Blue, ["Diamond"] = Tone.Red },
    }, cabinet =>
    {
        SlotMachine1040 machine = cabinet.Machine;

        // Symbols are saved by their numbers, which the curved ones don't have.
        machine.saveSymbolsBeforeFreespins = false;
        machine.typeAPreDelay = 0.6f;
        machine.typeAEffectType = 1;
        machine.AddFreeJingles();
        cabinet.Item.GetComponentInChildren<Paylines>(true)!.lineType = Paylines.LineType.BoxAndCenterLineOnlyHit;
        DressSymbols(cabinet);
        AddReelEffects(cabinet);
        AddDrums(cabinet);
        AddAnticipations(cabinet);
        AddFrameLights(cabinet);
        AddCover(cabinet);
        AddTopBoard(cabinet);
        AddStars(cabinet);
        AddSounds(cabinet);
        cabinet.AddMascot("panther", isRight: false, 185, pedestal: 140);
        cabinet.AddStartPopup<SlotGame.Popup.FreeSpinPopup>(SlotMachine.POPUP_NAME_FREE, "FREE SPINS", card => card.Caption.Content = "EVERY STAR SPINS ITS REEL WILD");
    }, layout => layout.WithReels<VerticalReel1040>(Sheet1040.Sheet.MainSet));

    /// <summary>
    /// One cell wide and as tall as all rows of the main set; the vectors are multiplied part by
    /// part.
    /// </summary>
    static Vector2 ReelSize(Cabinet<SlotMachine1040> cabinet) => cabinet.Layout.Cell * new Vector2(1, cabinet.Sheet.MainSet.Rows);

    static void DressSymbols(Cabinet<SlotMachine1040> cabinet)
    {
        foreach (SymbolSheet sheet in cabinet.Sheet.Symbols)
        {
            Symbol symbol = cabinet.Symbol(sheet.Id).WithoutLook(SymbolVisualType.Appear);
            // Both elements use the one Spin renderer and differ only in colour, first dark and
            // then light, so their order is what tells them apart.
            symbol.Look(SymbolVisualType.Spin, Tinted(Part(symbol, "Spin"), "383450"), Tinted(Part(symbol, "Spin"), "ffd8ff"));
            if (sheet.Kinds != SymbolKinds.None)
                symbol.Look(SymbolVisualType.Stop, Part(symbol, "Idle"));
            if (symbol.isWild)
                DressWild(cabinet, symbol);
            if (sheet.Id is Sheet1040.BlueSeven or Sheet1040.RedSeven)
                DressSeven(symbol, Color.Hex(sheet.Id == Sheet1040.RedSeven ? "ff7a20" : "40c8ff"));
        }
        // Adds the look that the landing trigger in AddAnticipations asks for. It has to exist
        // before the loop below copies the symbols.
        cabinet.AddLook(Sheet1040.Star, SymbolVisualType.Etc1, Pose.Win);
        // Comes after all dressing, because a copy takes the symbol as it is at that moment. A
        // look given to the plain symbol later would be missing on its slanted copies.
        foreach (string id in SlotMachine1040.IDS_CURVED)
        {
            AddCurved(cabinet, id, SlotMachine1040.CONERTFORMAT_LEFT, -1);
            AddCurved(cabinet, id, SlotMachine1040.CONVERTFORMAT_RIGHT, 1);
        }

        static SymbolVisualElement Tinted(SpriteRenderer sprite, string color) =>
            new() { currentType = SymbolVisualElementType.Sprite, spriteRenderer = sprite, changeColor = true, color = Color.Hex(color) };
    }

    /// <summary>
    /// The ! marks only quiet the compiler. A missing child fails here, while a child without a
    /// renderer gives null to the caller.
    /// </summary>
    static SpriteRenderer Part(Symbol symbol, string name) => symbol.Transform.FindChild(name)!.GetComponent<SpriteRenderer>()!;

    /// <summary>On a drum at the side a symbol is seen at a slant: narrower, and nearer to the outer rim.</summary>
    static void AddCurved(Cabinet<SlotMachine1040> cabinet, string id, string format, int side)
    {
        // The id must be a number in text form, or int.Parse throws. The copy goes beside the
        // plain symbol, under the same parent.
        Symbol plain = cabinet.Symbol(int.Parse(id)), curved = plain.CopyObject(plain.Transform.Parent);
        curved.Name = curved.id = string.Format(format, id);
        curved.Transform.LocalScale = new Vector3(0.94f, 1, 1);
        // Shifts each child by 3 units, to -3 for the left side and 3 for the right, and leaves
        // the symbol's own position alone.
        foreach (Transform look in curved.Transform.Children)
            look.At(3 * side, 0);
        // Registers the copy under its text id, so that the pool can supply it. The list is
        // replaced by a longer one, so a reference taken earlier doesn't show the addition.
        cabinet.Symbols.symbolPoolInfoList = [.. cabinet.Symbols.symbolPoolInfoList, new() { id = curved.id, referenceObject = curved }];
    }

    static void DressWild(Cabinet<SlotMachine1040> cabinet, Symbol symbol)
    {
        // Those that are turned away are longer by as much as they look shorter.
        float[] heights = [362, 620, 426, 126, 620, 426];
        SpriteRenderer lit = symbol.Sprite(Part(symbol, "Idle").Sprite!, SortingOrders.Symbol + 1, "lit").Breathing(0.1f, 0.5f);
        lit.MaskInteraction = MaskInteraction.VisibleInside;
        // Disable falls back on the plain Idle picture, while Stop gets the breathing copy that
        // lies one order above it.
        symbol.Look(SymbolVisualType.Disable, Part(symbol, "Idle")).Look(SymbolVisualType.Stop, lit);

        WildBG1040 stack = symbol.Add<WildBG1040>();
        stack.symbol = symbol;
        // One array for each reel from 0 to 4. Each holds six pictures in the order of heights, so
        // the same index means the same height on every reel.
        stack.sprites_0 = Nights(0);
        stack.sprites_1 = Nights(1);
        stack.sprites_2 = Nights(2);
        stack.sprites_3 = Nights(3);
        stack.sprites_4 = Nights(4);
        stack.spinColor = Color.Hex("d8c8f0");
        stack.disableColor = Color.Hex("606070");
        stack.bg = symbol.Sprite(stack.sprites_0[0], SortingOrders.Symbol - 20, "night");
        // The pictures are up to 620 tall, and the mask cuts off what reaches beyond the window.
        // The renderer starts disabled, so nothing is drawn behind the wild until it is switched
        // on.
        stack.bg.MaskInteraction = MaskInteraction.VisibleInside;
        stack.bg.Enabled = false;

        Sprite[] Nights(int reel) => [.. heights.Select(height => Art1040.WildNight(reel, cabinet.Layout.Cell.X - 10, height))];
    }

    static void DressSeven(Symbol symbol, Color fire)
    {
        // Shared by the burning picture, the Hit child and the layer, so that a seven keeps its
        // size when it changes from one look to another.
        const float Larger = 1.24f;
        SymbolSeven1040 seven = symbol.Add<SymbolSeven1040>();
        Transform burning = symbol.Child<Transform>("burning");
        burning.Light(Art.Rays(), fire, 230, SortingOrders.WinningSymbol).Turning(3);
        burning.Sprite(Part(symbol, "Idle").Sprite!, SortingOrders.WinningSymbol + 2).Scaled(Larger).Breathing(0.1f, 0.5f);
        symbol.Look(SymbolVisualType.Hit, burning).isExtra = true;
        symbol.Transform.FindChild("Hit")!.Scaled(Larger);
        seven.symbol = symbol;
        seven.sortingGroup = symbol.Child<SortingGroup>("layer").Scaled(Larger);
        // Done last, since Part searches from the symbol and these pictures now hang one level
        // deeper, under the layer. Passing false keeps their local values, so they take on the
        // layer's scale instead of being corrected to their old size.
        foreach (string look in (string[])["Idle", "Disable", "Spin"])
            Part(symbol, look).Transform.SetParent(seven.sortingGroup.Transform, false);
    }

    static void AddAnticipations(Cabinet<SlotMachine1040> cabinet)
    {
        SlotMachine1040 machine = cabinet.Machine;
        ReelEffect effect = machine.reelEffect = machine.GetComponentInChildren<ReelEffect>()!;

        // The second counts nothing: the machine shows it for sevens. Both wait until the reel before has landed.
        cabinet.AddAnticipation(SymbolKinds.None, int.MaxValue);
        // Has to follow AddAnticipation, so that the preset it adds gets the delay too: 0.55 +
        // 0.05 = 0.6 seconds.
        foreach (ReelEffectPreset preset in effect.presets)
            preset.firstShowingDelay = preset.otherShowingDelay = LandingTime + 0.05f;
        effect.GetComponent<ReelEffectSymbolLoop>()!.items = [];
        effect.WithoutSound();
        effect.onReelEffecAppear.BindValue(machine, nameof(machine.ReelEffectStarted));

        ReelSymbolVisualChanger stars = cabinet.Item.Child<ReelEffectSymbolTrigger>("landing stars").Add<ReelSymbolVisualChanger>();
        stars.reelModeTarget = ReelSymbolVisualChanger.ReelModeTarget.Regular;
        stars.targetSymbolID = $"{Sheet1040.Star}";
        // The slanted copies have ids of their own, so a star on a side drum would not match the
        // plain id above.
        stars.additionalTargetIDs = [$"{Sheet1040.Star}L", $"{Sheet1040.Star}R"];
        stars.symbolVisualType = SymbolVisualType.Etc1;
        stars.OnExecuteEvent.BindValue(machine, nameof(machine.OnSymbolVisualChanger));
        cabinet.WhenState(SlotMachineState.SPIN_END, machine.SpinningEnd);
    }

    static void AddSounds(Cabinet<SlotMachine1040> cabinet)
    {
        SlotMachine1040 machine = cabinet.Machine;
        machine.sfxSpin = machine.Sound(Sounds.ReelRun(cabinet.Theme));
        // A loop doesn't end by itself; it runs until it is stopped, and then fades for 0.15
        // seconds.
        machine.sfxSpin.playType = SoundPlayType.Loop;
        machine.sfxSpin.volume = 0.4f;
        machine.sfxSpin.fadeOut = 0.15f;
        cabinet.WhenState(SlotMachineState.SPIN_START, machine.Sound(Sounds.SpinStart(cabinet.Theme)).Play);

        // It is asked for when a reel begins to slow down, and heard when it lands.
        machine.sfxReelStop = machine.Sound(Sounds.ReelStop(cabinet.Theme, 2)).With(sound => sound.delay = LandingTime - 0.05f);
        // Reports the start of slowing down, not the stop, which is why the sound above carries a
        // delay.
        ReelStateTrigger slowing = machine.Child<ReelStateTrigger>("slowing down");
        slowing.targetReelState = ReelState.Slowdown;
        slowing.targetTiming = ReelStateTiming.Start;
        slowing.onReelStateChanged.Bind(machine, nameof(machine.OnReelSlowdownStart));

        machine.sfxFreeUIChange = machine.Sound(Sounds.Alarm);
        machine.sfxFreeIntro = machine.Sound(Sounds.Transition);
        machine.sfxFreeStar = machine.Sound(Sounds.Magic);
        // A lower pitch also plays slower: 0.5 doubles the length and 0.35 makes it nearly three
        // times as long. It also sets B and D apart, which share a clip.
        machine.sfxSigA = Signal(Sounds.Magic, 0.5f);
        machine.sfxSigB = Signal(Sounds.Anticipation, 0.5f);
        machine.sfxSigC = Signal(Sounds.Lightning, 0.45f);
        machine.sfxSigD = Signal(Sounds.Anticipation, 0.35f);
        machine.sfxSigE = Signal(Sounds.Alarm, 0.5f);
        machine.sfxSigFree = Signal(Sounds.Jackpot, 0.6f);

        // Slowed down, they last for most of a teaser.
        SoundPlayer Signal(SoundClip clip, float pitch) => machine.Sound(clip).With(sound => sound.pitch = pitch);
    }
}
