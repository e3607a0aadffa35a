/*
 * Describes how the machine looks and sounds, and fits its parts together. Bundle joins the sheet,
 * a theme and a build step; that step sets the reels, then calls the Add methods, each of which
 * adds objects to the cabinet and stores them or their settings on the machine. AddBigSymbols and
 * AddWilds also change the cabinet's symbol pool, whose IDs must match those the machine uses.
 * Radar and Panel paint the pictures for the reel ground and the big symbols.
 */
namespace Pelmora.Content.S1019;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1019;
using SlotGame.Sound;
using static SlotGame.Machine.S1019.SlotMachine1019;

/// <summary>Laser Invaders: saucers weld reels together, and their pilots march across them.</summary>
public static partial class Looks1019
{
    /// <summary>
    /// Used for the hero, the reel symbol, the laser and the fleet, so a change here shows in all
    /// of them.
    /// </summary>
    const string Saucer = "flying-saucer + alien:jade@hat";

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1019>(Sheet1019.Sheet, new Theme("Laser Invaders")
    {
        Scenery = Scenery.Space,
        Time = TimeOfDay.Dusk,
        Shape = CabinetShape.Open,
        Frame = FrameStyle.Neon,
        Ground = ReelGround.Dark,
        Letters = LetterSet.Neon,
        Plate = PlateShape.Hexagon,
        Typeface = Typeface.Future,
        Mood = Mood.Funky,
        Main = Color.Hex("1c7a3c"),
        Accent = Color.Hex("d0ff4a"),
        Hero = Saucer,
        OwnScenery = Moon1019.Paint,
        Icons = new()
        {
            ["Robot"] = "robot",
            ["Astronaut"] = "astronaut-medium-skin-tone",
            ["Planet"] = "ringed-planet",
            ["Rocket"] = "rocket",
            ["Star"] = "glowing-star",
            ["Saucer"] = Saucer,
            ["Invader"] = "alien:jade",
        },
        Stones = new() { ["Saucer"] = Tone.Pink, ["Invader"] = Tone.Purple },
    }, cabinet =>
    {
        SlotMachine1019 machine = cabinet.Machine;
        machine.root = cabinet.Item.Transform;
        machine.rootZoomScale = new Vector3(1.05f, 1.05f, 1);
        foreach (VerticalReel reel in machine.reelGroup.reelInfoList.Select(info => info.reel).OfType<VerticalReel>())
        {
            reel.subSymbolsLength = 2 * SUM_SYMBOL_LENGTH;
            reel.slowdownDuration = 0.62f;
        }
        // Called once for each size of merged reels; each call adds its own set of symbols to the
        // pool.
        AddBigSymbols(cabinet, 2);
        AddBigSymbols(cabinet, 3);
        AddWilds(cabinet);
        AddSeparators(cabinet);
        AddLaser(cabinet);
        AddIntro(cabinet);
        AddFleet(cabinet);
        AddSounds(cabinet);
        cabinet.AddStartPopup<SlotGame.Popup.FreeSpinPopup>(SlotMachine.POPUP_NAME_FREE, "FREE SPINS", card => card.Caption.Content = "EVERY WILD WALKS TO THE LEFT");
    }, layout => layout with { Cell = new(140, 100) });

    /// <summary>All are drawn at twice a cell, and lie on a panel that reaches up and to the right from the cell that holds them.</summary>
    static void AddBigSymbols(Cabinet<SlotMachine1019> cabinet, int size)
    {
        const float Drawn = 2;
        SlotMachine1019 machine = cabinet.Machine;
        // The distance from the middle of the holding cell to the middle of the big symbol. With
        // cells of 140 by 100, size 2 gives (70, 50) and size 3 gives (140, 100).
        Vector2 cell = cabinet.Layout.Cell, middle = cell * (size - 1) / 2;
        // Only symbols without a special kind get a big version.
        MachineSheet plain = cabinet.Sheet with { Symbols = [.. cabinet.Sheet.Symbols.Where(symbol => symbol.Kinds == SymbolKinds.None)] };
        SymbolPool drawn = cabinet.Symbols.MakeSymbols(plain, cabinet.Theme, cell * Drawn).Hidden();
        // Pairs pool entries with sheet symbols by position, so the filtered sheet that made the
        // pool must be used here too.
        foreach ((SymbolPoolInfo big, SymbolSheet small) in drawn.symbolPoolInfoList.Zip(plain.Symbols))
        {
            Symbol symbol = big.referenceObject;
            // The symbol and its pool entry must carry the same ID.
            symbol.id = big.id = BigID(small.Id, size);
            // Added before the loop below, so that the panel is moved and scaled with the rest of
            // the symbol.
            symbol.Sprite(Panel(cell * Drawn), SortingOrders.Symbol - 1, "panel").MaskInteraction = MaskInteraction.VisibleInside;
            // Drawn at 280 by 200, size 2 keeps its scale of 1, and size 3 is scaled by 1.5 to 420
            // by 300, which is three cells each way.
            for (int i = 0; i < symbol.Transform.ChildCount; i++)
                symbol.Transform.GetChild(i).At(middle.X, middle.Y).Scaled(size / Drawn);
        }
        // Appends to the pool, so the small symbols and an earlier size stay in it.
        cabinet.Symbols.symbolPoolInfoList = [.. cabinet.Symbols.symbolPoolInfoList, .. drawn.symbolPoolInfoList];
        // The machine takes its IDs as text. The strip of this size is reversed and joined with
        // commas; size 2 goes to one field, any other size to the other.
        machine.nullSymbolID = $"{Sheet1019.Empty}";
        (size == 2 ? ref machine.symbolChunks2X : ref machine.symbolChunks3X) = string.Join(',', Enumerable.Reverse(Sheet1019.BigStrip(size)));
    }

    static void AddWilds(Cabinet<SlotMachine1019> cabinet)
    {
        const int Invader = Sheet1019.WalkingWild;
        SlotMachine1019 machine = cabinet.Machine;

        // The last free spin stays, with its invaders back in their saucers.
        machine.saveSymbolsBeforeFreespins = false;

        // What lies below a walking wild is emptied when the player comes back.
        machine.MayLack(Proofs.SamePicture);

        // All the way out of the window, or its ground would stay behind.
        machine.walkingWildDisapparDistance = cabinet.Layout.Cell.X * Placing.Unit;
        cabinet.AddLook(Sheet1019.Wild, SymbolVisualType.Etc2, Pose.Shake, seconds: machine.scatterHitAnimationTime);
        cabinet.AddLook(Invader, SymbolVisualType.Sticky, Pose.Glow);
        // The looks of the walk and the exit last as long as the machine's own times for them, and
        // are drawn above the frame.
        cabinet.AddLook(Invader, SymbolVisualType.Etc1, Pose.Shake, seconds: machine.walkingWildMoveTime).sortingOrder = SortingOrders.Frame + 5;
        cabinet.AddLook(Invader, SymbolVisualType.Etc2, Pose.Vanish, seconds: machine.walkingWildDisappearTime).sortingOrder = SortingOrders.Frame + 5;
        cabinet.AddStickyGround(Invader, Color.Hex("2a0c58"));
        // The wild is still found by its number here, so the search must come before the new ID is
        // set. The entry has to exist, or the next line fails on null.
        SymbolPoolInfo walking = Array.Find(cabinet.Symbols.symbolPoolInfoList, info => info.id == $"{Invader}")!;
        walking.referenceObject.id = walking.id = SYMBOL_ID_WALKING;
    }

    static void AddSeparators(Cabinet<SlotMachine1019> cabinet)
    {
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        Transform lines = cabinet.Item.Child<Transform>("separators");
        cabinet.Item.Sprite(Radar(window), SortingOrders.ReelGround + 1, "radar");
        cabinet.Machine.reelLines = [.. Enumerable.Range(0, cabinet.Sheet.MainSet.Columns).Select(reel => lines.SwitchFor(
            lines.Sprite(Art.White(), SortingOrders.Symbol + 8, "line").At(reel * cabinet.Layout.Cell.X - window.X / 2, 0, 2, window.Y).Tinted(cabinet.Theme.Accent.WithAlpha(0.6f)), true))];
    }

    static void AddSounds(Cabinet<SlotMachine1019> cabinet)
    {
        SlotMachine1019 machine = cabinet.Machine;
        ReelModeMatchTrigger music = machine.Child<ReelModeMatchTrigger>("music");
        music.regular.eventType = music.free.eventType = ReelModeMatchTrigger.EventType.Type2;
        // Regular music goes through the machine's own method, while free spins play a separate
        // track directly.
        music.regular.successEvent.Bind(machine, nameof(machine.PlayRegularBGM));
        music.free.successEvent.Bind(music.MachineMusic(Sounds.Music(cabinet.Theme, Arrangement.Feature)), nameof(SoundPlayer.Play));

        // The effect is looked for among inactive children too, and must exist, since its first
        // preset is changed below.
        ReelEffect effect = machine.reelEffect = machine.GetComponentInChildren<ReelEffect>(true)!;
        effect.WithoutSound();
        effect.presets[0].durationType = ReelEffectDurationType.Level;
        // One time for each level: the first holds 1.8 s, the next two 2.2 s.
        effect.presets[0].levelDuration = [1.8f, 2.2f, 2.2f];
        effect.onReelEffecAppear.BindValue(machine, nameof(machine.ReelEffectAppear));
        effect.onReelEffecDisappear.Bind(machine, nameof(machine.ReelEffectDisappear));
        machine.reelAcc2 = machine.Sound(Sounds.Anticipation).With(sound => sound.pitch = 1.2f);
        machine.paylineSFX = machine.Sound(Sounds.Pop);
        machine.introTitleSoundReel = machine.Sound(Sounds.Lightning);
        machine.expandingSFX2 = machine.Sound(Sounds.Lightning);
        // The same sound as for two reels, but lower, so that the wider merge sounds heavier.
        machine.expandingSFX3 = machine.Sound(Sounds.Lightning).With(sound => sound.pitch = 0.8f);
        machine.expandingStopSFX = machine.Sound(Sounds.Boom);
        machine.walkingWildOutSFX = machine.Sound(Sounds.Whoosh);
    }

    /// <summary>The reels run on the screen of an old arcade machine.</summary>
    static Sprite Radar(Vector2 size) => Art.Draw(new Picture("radar", size.X, size.Y, c =>
    {
        const float Step = 25;
        SKColor green = Ink.Rgb("7aff5a");
        Vector2 middle = size / 2;
        c.Box(SKRect.Create(size.X, size.Y), 0, Ink.Round(middle.X, middle.Y, size.X * 0.56f, green.Fade(0.26f), green.Fade(0.1f), green.Fade(0)));
        // Starts one step in, so no grid line falls on the left edge; the rows below do the same.
        for (float x = Step; x < size.X; x += Step)
            c.Box(SKRect.Create(x, 0, 1, size.Y), 0, Ink.Fill(green.Fade(0.13f)));
        for (float y = Step; y < size.Y; y += Step)
            c.Box(SKRect.Create(0, y, size.X, 1), 0, Ink.Fill(green.Fade(0.13f)));
        // Four rings, with radii of 92, 184, 276 and 368.
        for (int ring = 1; ring < 5; ring++)
            c.Disc(middle.X, middle.Y, ring * 92, Ink.Line(green.Fade(0.2f), 2));
    })
    { Density = 1 });

    static Sprite Panel(Vector2 size) => Art.Draw(new Picture("weldedpanel", size.X, size.Y, c =>
    {
        // The margin of 4 leaves room for the outline: half of its width of 6 lies outside the
        // box, and the blur needs a little more.
        SKRect box = new(4, 4, size.X - 4, size.Y - 4);
        c.Box(box, 14, Ink.Round(size.X / 2, size.Y / 2, size.X * 0.6f, Ink.Rgb("3a2a9a"), Ink.Rgb("0c0a30")));
        c.Box(box, 14, Ink.Line(Ink.Rgb("6aff5a"), 6).Soft(2));
        c.Box(box, 14, Ink.Line(Ink.Rgb("f0ffd0"), 2));
    }));
}
