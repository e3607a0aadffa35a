/*
 * Puts together the machine's whole look and sound from a theme and a callback that fills the
 * fields of SlotMachine1015. The theme names icons, colours and the painters of Grove1015; the
 * callback runs the Add methods, which create their parts and hand references to the machine.
 * AddMood runs once for each kind of spins and files its parts with the regular or the feature
 * parts. ReelPlaces gives shadows, frames and tags one common order, that of the reel list, which
 * lets the machine address them by reel index.
 */
namespace Pelmora.Content.S1015;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1015;
using SlotGame.Sound;

/// <summary>Shadow Twins: paper screens in a bamboo grove at night, which light up where a ninja doubles them.</summary>
public static partial class Looks1015
{
    /// <summary>
    /// The plain icon name. Other places append a variant such as ":flip" or ":amethyst", so it
    /// must not carry one itself.
    /// </summary>
    const string Ninja = "ninja-medium-skin-tone";

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1015>(Sheet1015.Sheet, new Theme("Shadow Twins")
    {
        Scenery = Scenery.Bamboo,
        Time = TimeOfDay.Night,
        Shape = CabinetShape.Scroll,
        Frame = FrameStyle.Gold,
        Ground = ReelGround.Paper,
        OwnGround = Grove1015.PaintLitScreen,
        OwnScenery = Grove1015.Paint,
        HasLargeSymbols = true,
        Letters = LetterSet.Gilded,
        Plate = PlateShape.Shield,
        Typeface = Typeface.Brush,
        Mood = Mood.Eastern,
        Main = Color.Hex("7a1cb8"),
        Accent = Color.Hex("ff4a6a"),
        FeatureTint = Color.Clear,
        Hero = $"{Ninja} + crescent-moon:gold@behind",
        Without = Unasked.ReelSounds,
        Icons = new()
        {
            ["Mask"] = "ogre",
            ["Castle"] = "japanese-castle",
            ["Swords"] = "crossed-swords",
            ["Fan"] = "folding-hand-fan",
            ["Blossom"] = "cherry-blossom",
            ["Ninja"] = Ninja,
            ["Gate"] = "shinto-shrine",
        },
        Stones = new() { ["Mask"] = Tone.Gold, ["Castle"] = Tone.Blue, ["Swords"] = Tone.Red, ["Fan"] = Tone.Green, ["Blossom"] = Tone.Teal, ["Ninja"] = Tone.Red, ["Gate"] = Tone.Teal },
    }, cabinet =>
    {
        SlotMachine1015 machine = cabinet.Machine;
        // The zoom for three or more twins scales this transform, so what hangs under the cabinet
        // item grows along with the reels.
        machine.root = cabinet.Item.Transform;
        // Turns the offset from layout units into engine units. It multiplies the value in place,
        // so it may run only once for a machine.
        machine.freeSpinDropSymbolOffset *= Placing.Unit;
        machine.intro = cabinet.AddOpeningTitle("UP TO 5 TWIN REELS", 1.9f).SceneObject;
        (machine.normalReelShadows, machine.normalLights) = AddMood(cabinet, false, "red-paper-lantern");
        (machine.freeReelShadows, machine.freeLights) = AddMood(cabinet, true, "red-paper-lantern:sapphire");
        AddSounds(cabinet);
        AddGrove(machine);
        AddFrames(cabinet);
        AddDots(cabinet);
        AddBigWinFrame(cabinet);
        AddNinjas(cabinet);
        cabinet.AddStartPopup<SlotGame.Popup.FreeSpinPopup>(SlotMachine1015.FreeSpinPopupName, "FREE SPINS", card => card.Caption.Content = "TWIN REELS ON EVERY SPIN");
    });

    static void AddSounds(Cabinet<SlotMachine1015> cabinet)
    {
        SlotMachine1015 machine = cabinet.Machine;
        Theme theme = cabinet.Theme;
        // One music component holds both tunes, and the machine keeps its own reference to each as
        // well, so the two assignments belong together.
        MachineMusic music = machine.Child<MachineMusic>("music");
        machine.regularBgm = music.regular = music.MachineMusic(Sounds.Music(theme));
        machine.freeBgm = music.free = music.MachineMusic(Sounds.Music(theme, Arrangement.Feature));
        machine.introCabinetSFX = machine.Sound(Sounds.Slam);
        machine.cloneReelAppearedSFX = machine.Sound(Sounds.Whoosh);
        // The same clip serves three, four and five reels and rises in pitch with each step, by 12
        // and then 26 percent above the first.
        machine.cloneReelAcc3 = Pitched(Sounds.Anticipation, 1);
        machine.cloneReelAcc4 = Pitched(Sounds.Anticipation, 1.12f);
        machine.cloneReelAcc5 = Pitched(Sounds.Anticipation, 1.26f);
        machine.cloneReelStopSFX3 = Pitched(Sounds.Slam, 1);
        // Four reels reuse the slam of three at a lower pitch, and five get a clip of their own.
        machine.cloneReelStopSFX4 = Pitched(Sounds.Slam, 0.8f);
        machine.cloneReelStopSFX5 = Pitched(Sounds.Boom, 1);
        machine.reelStopSFX = machine.Sound(Sounds.ReelStop(theme, 0));
        cabinet.WhenState(SlotMachineState.SPIN_START, machine.Sound(Sounds.SpinStart(theme)).Play);

        // Clones land together, and are heard once.
        SoundPlayer Pitched(SoundClip clip, float pitch) => machine.Sound(clip).With(sound => sound.overlap = false).With(sound => sound.pitch = pitch);
    }

    /// <summary>The shadows on the screens and the lanterns beside them, for one kind of spins.</summary>
    static (SceneObject[] Shadows, SceneObject Lights) AddMood(Cabinet<SlotMachine1015> cabinet, bool isFree, string lantern)
    {
        Vector2 window = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet);
        Transform mood = cabinet.Item.Child<Transform>(isFree ? "free mood" : "regular mood"), lights = mood.Child<Transform>("lights");
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The lanterns hang 50 outside the window on either side. Their swaying values differ,
            // 2.3 on the left and 2.9 on the right, so that they don't swing in step.
            Transform hook = lights.Child<Transform>("hook").At(side * (window.X / 2 + 50), window.Y / 2 - 10).Swaying(6, 2.6f + side * 0.3f);
            hook.Light(Art.Glow(), Color.Hex(isFree ? "5ab8ff" : "ff9a4a"), 190, SortingOrders.Frame + 2).At(0, -48).Twinkling(0.6f, 0.9f);
            hook.Sprite(Art.Icon(lantern, 96), SortingOrders.Frame + 3).At(0, -48);
        }
        // One picture as wide as a cell and as high as the window serves all reels of this mood.
        // Its name contains the mood, since the two moods are painted in different colours.
        Sprite silk = Art.Draw(new Picture($"silk-{isFree}", cabinet.Layout.Cell.X, window.Y, c => Grove1015.PaintSilk(c, SKRect.Create(cabinet.Layout.Cell.X, window.Y), isFree)) { Density = 1 });
        // The shadows follow the order of the reel list, so the index of a shadow is that of its
        // reel. They lie above the lit paper, which shows once a shadow is hidden.
        SceneObject[] shadows = [.. ReelPlaces(cabinet).Select(x =>
            mood.Sprite(silk, SortingOrders.ReelGround + 2, "shadow").At(x, 0).SceneObject)];
        (isFree ? cabinet.FeatureParts : cabinet.RegularParts).Add(mood.SceneObject);
        // The machine starts with the regular mood, so the free one is switched off here.
        mood.SceneObject.SetActive(!isFree);
        return (shadows, lights.SceneObject);
    }

    /// <summary>
    /// Reel positions are in engine units and are divided back into layout units, since At takes
    /// those. The reels must have been built before this is enumerated, and each enumeration reads
    /// their positions anew.
    /// </summary>
    static IEnumerable<float> ReelPlaces(Cabinet<SlotMachine1015> cabinet) =>
        cabinet.Machine.reelGroup.reelInfoList.Select(info => info.reel.Transform.LocalPosition.X / Placing.Unit);

    /// <summary>A stalk on either side, so far out that it has left the widest screen when its layer begins anew.</summary>
    static void AddGrove(SlotMachine1015 machine)
    {
        // The stalk is 50 from the left of a picture 1000 wide, so 450 from its middle. At the
        // last scale of 1.875 that becomes about 844, which is what carries it off the screen.
        const float Width = 1000, Height = 960, StalkX = 50;
        Sprite stalk = Art.Draw(new Picture("passingbamboo", Width, Height, c =>
        {
            const float Joint = 120;
            Shades bamboo = Shades.Of(Ink.Rgb("4c1470"));
            // A height of 960 holds exactly eight joints of 120; another height should stay a
            // multiple, or the last joint is cut off.
            for (float y = 0; y < Height; y += Joint)
            {
                c.Box(new SKRect(StalkX - 11, y + 2, StalkX + 11, y + Joint), 5, Ink.Shade(Ink.Across(StalkX - 11, 0, StalkX + 11, 0, bamboo.Edge, bamboo.Main, bamboo.Light, bamboo.Dark)));
                c.Box(new SKRect(StalkX - 14, y - 3, StalkX + 14, y + 4), 3, Ink.Fill(bamboo.Dark));
                // Alternates by joint: y = 0 gives -1 and a leaf to the left, y = 120 gives 1 and
                // a leaf to the right.
                float side = y / Joint % 2 * 2 - 1;
                using SKPath leaf = Shapes.Traced($"M{StalkX} {y} q{side * 30} -22 {side * 34} -66 q{side * -30} 22 {side * -34} 66 Z");
                c.Draw(leaf, Ink.Down(y - 66, y, bamboo.Light, bamboo.Dark));
            }
        })
        { Density = 1 });
        // MoveBG takes each layer from bgSteps[i] to bgSteps[i + 1]. With four steps that allows
        // three layers at most, and a fourth would run past the end of the array.
        machine.bgList = [.. Enumerable.Range(0, 3).Select(_ => machine.Sprite(stalk, SortingOrders.Background + 2, "grove"))];
        foreach (SpriteRenderer layer in machine.bgList)
            layer.Sprite(stalk, layer.SortingOrder).FlipX = true;
    }

    /// <summary>One on the left, and his shadow on the right. Both lie in wait behind blossoms.</summary>
    static void AddNinjas(Cabinet<SlotMachine1015> cabinet)
    {
        const float Beside = 532, Step = 44;
        cabinet.AddMascot(Ninja, isRight: false, 165, pedestal: 130);
        cabinet.AddMascot($"{Ninja}:amethyst", isRight: true, 140, pedestal: 120);
        // Three blossoms stand around each place. The outer two are 44 aside and 6 lower, as i * i
        // is 1 for both, and each sways with its own value: 2.6, 3 or 3.4.
        foreach ((float x, float y) in (ReadOnlySpan<(float, float)>)[(-Beside, -234), (Beside, -182)])
            for (int i = -1; i <= 1; i++)
                cabinet.Machine.Sprite(Art.Icon("cherry-blossom", 64), SortingOrders.Frame + 3, "blossom")
                    .At(x + i * Step, y - i * i * 6).Swaying(5, 3 + i * 0.4f).Add<BottomAnchor>();
    }

    static void AddBigWinFrame(Cabinet<SlotMachine1015> cabinet)
    {
        // The extra 70 lets the glow stand out 35 beyond the reel window on each side.
        Vector2 size = cabinet.Layout.SizeOf(cabinet.Sheet.MainSet) + new Vector2(70);
        Transform frame = cabinet.Item.Child<Transform>("big win").Hidden();
        frame.Halo(SortingOrders.Frame + 1).Sized(size.X, size.Y).Tinted(Color.Hex("ffd04a")).Twinkling(0.3f, 0.35f);
        frame.Sparkles(size.X, size.Y, 40).SortingOrder = SortingOrders.Frame + 2;
        cabinet.Machine.bigwinEffect = frame.SceneObject;
    }
}
