/*
 * Puts together the content bundle of machine 1011. The theme sets colours, shapes and icons, and
 * the callback then fills in the machine component: symbol pool, gift sound, one unwrapping
 * animation per toy, bolts, trimmings, bulbs, mascots and the free spins popup. SlotMachine1011
 * picks an unwrapping by its place among Santa's Extra looks, so the order in which they are added
 * here and the index worked out there must agree.
 */
namespace Pelmora.Content.S1011;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1011;
using SlotGame.Sound;

/// <summary>Santa's Surprise: a winter evening under strings of lights, on which Santa unwraps toys.</summary>
public static class Looks1011
{
    /// <summary>
    /// Shared by the theme's hero and the Santa symbol. The unwrapping uses the face without the
    /// gift, because there the parcel is a sprite of its own that has to move apart from Santa.
    /// </summary>
    const string SantaIcon = "santa-claus-light-skin-tone + wrapped-gift@right";

    /// <summary>
    /// Picked by bulb index modulo the length. The unlit and the lit bulb at one place use the same
    /// index, so a bulb lights up in its own colour.
    /// </summary>
    static readonly Tone[] bulbTones = [Tone.Red, Tone.Gold, Tone.Green, Tone.Blue];

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1011>(Sheet1011.Sheet, new Theme("Santa's Surprise")
    {
        Scenery = Scenery.Winter,
        Time = TimeOfDay.Dusk,
        Shape = CabinetShape.Posts,
        Frame = FrameStyle.Candy,
        Entrance = Entrance.Curtain,
        Ground = ReelGround.Stars,
        OwnGround = Village1011.PaintNight,
        Plate = PlateShape.Disc,
        Typeface = Typeface.Script,
        Mood = Mood.Sweet,
        Main = Color.Hex("b81c30"),
        Accent = Color.Hex("7dffb0"),
        Hero = SantaIcon,
        OwnScenery = Village1011.Paint,
        FeatureTint = Color.Hex("20e0b02c"),
        Icons = new()
        {
            ["Reindeer"] = "deer:bust",
            ["Snowman"] = "snowman",
            ["Tree"] = "christmas-tree",
            ["Bell"] = "bell + ribbon@hat",
            ["Teddy"] = "teddy-bear",
            ["Train"] = "locomotive",
            ["Drum"] = "drum",
            ["Kite"] = "kite",
            ["Star"] = "glowing-star",
            ["Santa"] = SantaIcon,
            ["Gift"] = "wrapped-gift",
        },
        Stones = new() { ["Star"] = Tone.Green, ["Gift"] = Tone.Blue },
    }, cabinet =>
    {
        SlotMachine1011 machine = cabinet.Machine;
        machine.symbolPool = cabinet.Symbols;
        machine.giftSound = machine.Sound(Sounds.ChestOpen);
        // Ascending order matters: toys 5 to 8 become Santa's Extra looks 0 to 3, and the machine
        // asks for look gift - FirstToy. Toy 7, the drum, is therefore look 2.
        for (int toy = Sheet1011.FirstToy; toy <= Sheet1011.LastToy; toy++)
            AddUnwrapping(cabinet, cabinet.Sheet.FindSymbol(toy)!);
        // The machine shows Extra look 0 on each star that it puts in place of a toy, so the wild
        // needs this look.
        cabinet.AddLook(Sheet1011.Wild, SymbolVisualType.Extra, Pose.Appear, seconds: 0.5f);
        AddBolts(cabinet);
        Trimmings1011.Add(cabinet);
        AddBulbs(cabinet);
        cabinet.AddMascot("snowman", isRight: false, 170, pedestal: 130);
        cabinet.AddMascot("christmas-tree", isRight: true, 170, pedestal: 130);
        cabinet.AddStartPopup<SlotGame.Popup.FreeSpinPopup>(SlotMachine.POPUP_NAME_FREE, "FREE SPINS", card => card.Caption.Content = "SANTA'S GIFTS TURN TOYS WILD");
    });

    /// <summary>A parcel shakes and bursts, and the toy in it stands in a light over the word that it will become.</summary>
    static void AddUnwrapping(Cabinet<SlotMachine1011> cabinet, SymbolSheet toy)
    {
        // The layers run from Order - 2 for Santa to Order + 3 for the parcel, which so hides the
        // prize until it bursts. The lowest is Frame + 4, still above the lit bulbs at Frame + 3.
        const int Order = SortingOrders.Frame + 6;
        // The moment, in seconds, around which parcel and prize change over: the parcel fades from
        // 0.35 to 0.5 while the prize grows from 0.35 to 0.65.
        const float Burst = 0.4f;
        Symbol santa = cabinet.Symbol(Sheet1011.Santa);
        Transform look = santa.Child<Transform>($"gift {toy.Name}"), prize = look.Child<Transform>("prize");
        look.Sprite(Art.Icon("santa-claus-light-skin-tone", 124), Order - 2).Swaying(6, 0.8f);
        SpriteRenderer parcel = look.Sprite(Art.Icon("wrapped-gift", 96), Order + 3, "parcel").At(0, -24);
        prize.Light(Art.Rays(), Color.Hex("ffe27a"), 230, Order - 1).Turning(5);
        prize.Sprite(ThemeArt.Medal(cabinet.Theme), Order).Scaled(0.42f);
        prize.Sprite(Art.Icon(cabinet.Theme.IconOf(toy.Name), 84), Order + 1).At(0, 8);
        prize.Letters("GOES WILD", 24, Order + 2).At(0, -44);
        // The clip lasts one second, as long as RevealTime in SlotMachine1011, so the prize stands
        // complete before the first toy is converted. Change the two together.
        look.Animate(new Clip("Unwrap", 1)
            .Along(parcel, AnimatedProperty.RotationZ, (0, 0), (0.08f, 12), (0.16f, -12), (0.24f, 14), (0.32f, -14), (Burst, 0))
            .Along(parcel, AnimatedProperty.Scale, (0, 0.5f), (Burst - 0.1f, 1.2f), (Burst + 0.1f, 2))
            .Fade(parcel, 1, 0, Ease.Linear, Burst - 0.05f, Burst + 0.1f)
            .Scale(prize, 0, 1, Ease.OutBack, Burst - 0.05f, Burst + 0.25f));
        santa.Look(SymbolVisualType.Extra, look);
    }

    static void AddBolts(Cabinet<SlotMachine1011> cabinet)
    {
        // The machine's field is set here too, since ConvertToWild plays its bolts through it.
        WildConvertEffector1011 effector = cabinet.Machine.wildConvertEffector = cabinet.Machine.Child<WildConvertEffector1011>("bolts");
        effector.poolRoot = effector.Child<Transform>("spare").SceneObject;
        // The bolt is built with the same playTimePerEffect that the effector waits before it
        // returns a bolt to the pool, so one value rules both.
        WildEffect1011 bolt = effector.thunderEffectObject = effector.Lightning<WildEffect1011>(Color.Hex("10a040"), effector.playTimePerEffect);
        // The sound starts when the bolt is enabled, so the effector has no sound call of its own.
        bolt.Sound(Sounds.WildLand).triggerType = AudioTriggerType.OnEnable;
    }

    static void AddBulbs(Cabinet<SlotMachine1011> cabinet)
    {
        // Across counts the gaps along the top, so 15 gives 16 bulbs. With 7 up each side there
        // are 30 places.
        const int Order = SortingOrders.Frame + 2, Across = 15, Down = 7;
        // The margin of 16 puts the bulbs just outside the reels. The offsets 0.3 and 0.7 make the
        // sides mirror each other: the highest bulb stands at 0.8 of the half height on both,
        // which leaves the corners to the top row.
        Vector2 half = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet) / 2 + new Vector2(16);

        // Up the left side, along the top, and down the right.
        Vector2[] places =
        [
            .. Enumerable.Range(0, Down).Select(i => new Vector2(-half.X, half.Y * (2f * (i + 0.3f) / Down - 1))),
            .. Enumerable.Range(0, Across + 1).Select(i => new Vector2(half.X * (2f * i / Across - 1), half.Y)),
            .. Enumerable.Range(0, Down).Select(i => new Vector2(half.X, half.Y * (1 - 2f * (i + 0.7f) / Down))),
        ];
        Bulb1011 bulbs = cabinet.Item.Child<Bulb1011>("bulbs");
        // The unlit bulbs stay visible under all three sets of lights, whose lit bulbs fade in and
        // out one layer above them.
        foreach ((int i, Vector2 place) in places.Index())
            bulbs.Sprite(Bulb(bulbTones[i % bulbTones.Length], false), Order).At(place.X, place.Y);
        // Idle is the one set left visible, which is the state that Bulb1011.Idle would produce.
        // The group count makes the pattern: 2 lets neighbours alternate, 4 makes the light run
        // along the string, and 1 flashes the bulbs together.
        bulbs.idleObject = Lights("idle", 3.2f, 2).SceneObject;
        bulbs.spinObject = Lights("spin", 0.5f, 4).Hidden().SceneObject;
        bulbs.winObject = Lights("win", 0.4f, 1).Hidden().SceneObject;
        cabinet.WhenState(SlotMachineState.SPIN_START, bulbs.Spin);
        // Takes the running lights off after a spin, also when no win follows to replace them.
        cabinet.WhenState(SlotMachineState.SPIN_END, bulbs.Idle);
        cabinet.WhenState(SlotMachineState.HIT, bulbs.Win);
        cabinet.WhenState(SlotMachineState.SCATTER, bulbs.Win);

        Transform Lights(string name, float seconds, int groups)
        {
            const int Steps = 8;
            Transform lights = bulbs.Child<Transform>(name);
            Clip clip = new(name, seconds);
            foreach ((int i, Vector2 place) in places.Index())
            {
                SpriteRenderer lit = lights.Sprite(Bulb(bulbTones[i % bulbTones.Length], true), Order + 1).At(place.X, place.Y);
                // Nine keys, steps 0 to 8, draw one full cosine wave, so the last key equals the
                // first and the loop has no jump. A bulb's phase is i / groups: with 4 groups in
                // 0.5 seconds, bulb 1 is brightest at step 2, which is 0.125 seconds, and bulb 2
                // at step 4.
                clip.Along(lit, AnimatedProperty.Alpha, [.. Enumerable.Range(0, Steps + 1).Select(step =>
                    (seconds * step / Steps, 0.5f + 0.5f * MathF.Cos(MathF.Tau * ((float)step / Steps - (float)i / groups))))]);
            }
            lights.Animate(clip.Loops());
            return lights;
        }
    }

    /// <summary>
    /// Tone and state are both part of the picture's name, so that no two of the variants share
    /// one.
    /// </summary>
    static Sprite Bulb(Tone tone, bool isLit) => Art.Draw(new Picture($"festivebulb-{tone}-{isLit}", 48, 48, c =>
    {
        Shades glass = Shades.Of(tone);
        // The halo comes first so that socket and glass lie over it. It fades to nothing at radius
        // 23, just inside the 48 by 48 picture, and so shows no cut edge.
        if (isLit)
            c.Disc(24, 25, 23, Ink.Round(24, 25, 23, glass.Light, glass.Light.Fade(0.5f), glass.Main.Fade(0)));
        c.Box(new SKRect(19, 7, 29, 16), 2, Ink.Fill(Ink.Rgb("14502c")));
        using SKPath drop = Shapes.Svg("M24,13 C37,14 35,30 24,39 C13,30 11,14 24,13 Z");
        c.Draw(drop, Ink.Around(glass.Edge, 2));
        c.Draw(drop, isLit ? Ink.Round(23, 22, 15, SKColors.White, glass.Light, glass.Main) : Ink.Round(22, 20, 16, glass.Main, glass.Dark));
    }));
}
