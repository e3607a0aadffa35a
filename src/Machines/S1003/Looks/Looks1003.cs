/*
 * Builds the cabinet of machine 1003: a theme that says how things are drawn, and a callback that
 * creates the moving parts and puts them into the machine's fields. The machine later drives those
 * parts by clip name, trigger name and index, so the names come from its own constants and the
 * orders have to match its grades and jukeboxes. The helpers build the jackpot panels, the two
 * rows of lamps and the sounds.
 */
namespace Pelmora.Content.S1003;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Machine;
using SlotGame.Machine.S1003;
using SlotGame.Skin;
using SlotGame.Sound;
using static SlotGame.Machine.S1003.SlotMachine1003;

/// <summary>Frostfire Fox: gems in the snow of a polar night, between two strings of cold flames.</summary>
public static class Looks1003
{
    /// <summary>
    /// The keys of Icons, Drawings and Stones are symbol names from the sheet, so a symbol renamed
    /// there has to be renamed here. InFeature swaps in the scenery that Polar1003 paints.
    /// </summary>
    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1003>(Sheet1003.Sheet, new Theme("Frostfire Fox")
    {
        Scenery = Scenery.Winter,
        Time = TimeOfDay.Night,
        Shape = CabinetShape.Arch,
        Frame = FrameStyle.Ice,
        Ground = ReelGround.Stars,
        Letters = LetterSet.Gilded,
        Plate = PlateShape.Hexagon,
        Typeface = Typeface.Rounded,
        Mood = Mood.Calm,
        Main = Color.Hex("2a6fd0"),
        Accent = Color.Hex("ff6a5a"),
        Hero = "Fox",
        Icons = new()
        {
            ["Fox"] = "fox:ice + fire@behind",
            ["Stag"] = "deer:bust",
            ["Hare"] = "rabbit-face",
            ["Frostfire"] = "fire:ice",
        },
        Drawings = new() { ["Ruby"] = Gems1003.DrawRuby, ["Sapphire"] = Gems1003.DrawSapphire, ["Emerald"] = Gems1003.DrawEmerald },
        Stones = new() { ["Snowflake"] = Tone.Purple },
        Without = Unasked.ScatterSounds,
        InFeature = new Theme("Frostfire Fox under red lights") { Scenery = Scenery.Winter, OwnScenery = Polar1003.Paint },
    }, cabinet =>
    {
        // Replaces the machine's own count times of 8 to 20 seconds with 3 to 5, half a second
        // more for each further gem: 3 for five gems, 5 for nine.
        SlotMachine1003 machine = cabinet.Machine;
        (machine.jp5MinibigwinDuration, machine.jp6MinibigwinDuration, machine.jp7MinibigwinDuration) = (3, 3.5f, 4);
        (machine.jp8MinibigwinDuration, machine.jp9MinibigwinDuration) = (4.5f, 5);
        // The machine uses the grade as an index into this array, so the plates have to come in
        // the order of the sheet's jackpots, Grand first.
        machine.jpSkeletons = [.. cabinet.JackpotPlates.Select(AddPanelLight)];

        // The flames of a won jackpot rise behind the name.
        cabinet.BoxTitle(cabinet.Canvas).SetAsLastSibling();
        cabinet.AddJackpotCounts("gem-stone:ruby");
        machine.lightLines = [AddLightLine(cabinet, -1), AddLightLine(cabinet, 1)];
        cabinet.AddMascot(cabinet.Theme.HeroIcon, isRight: true, 165, pedestal: 130);
        AddSounds(cabinet);
        // The popup is known by the same constant with which the machine requests it.
        cabinet.AddJackpotPopup<JackpotPopup1003>(POPUP_JACKPOT, card =>
        {
            // The bar has counted already, so the sum lands at once.
            card.Counting = 0.2f;
            card.Popup.closeButton = card.Button;
            card.Popup.jackpots = [.. card.Grades.targets];
            card.Popup.coinText = card.Number.ShowsTotal();
            card.Caption.Content = "LINE WINS INCLUDED";
            // Open shows this caption only when the total is more than the jackpot alone.
            card.Popup.includeLinePayObject = card.Caption.SceneObject;
        });
    });

    /// <summary>A glint runs over the plate; when it is won, its rim glows and flames stand along it.</summary>
    static SkeletonGraphic AddPanelLight(Image plate)
    {
        const int Flames = 5;
        // The picture is larger than the plate by Halo on each side, which leaves room for the
        // soft glow. The rim itself lies PlateMargin inside the plate's edge.
        const float Halo = 14, PlateMargin = 7;
        (float width, float height) = (plate.RectTransform.Size.X, plate.RectTransform.Size.Y);
        Transform parts = SceneObject.Blueprint("panel").Transform;
        SpriteRenderer glint = parts.Sprite(Art.Sparkle(40)).At(0, 24);
        // The glint crosses in the first 1.2 of 4 seconds and is faded out by then, so the plate
        // rests for 2.8 seconds before the next pass.
        Clip idle = new Clip(JACKPOT_SKELETON_IDLE, 4).Move(glint, new(-width * 0.4f, 0), new(width * 0.4f, 0), Ease.InOutSine, 0, 1.2f)
            .Along(glint, AnimatedProperty.Alpha, (0, 0), (0.6f, 1), (1.2f, 0));
        SpriteRenderer rim = parts.Sprite(Art.Draw(new Picture("lit-plate", width + Halo * 2, height + Halo * 2, c =>
        {
            SKRect edge = SKRect.Create(Halo, Halo, width, height).Grown(-PlateMargin);
            c.Box(edge, height / 2, Ink.Line(Ink.Rgb("ff9a2a"), 11).Soft(5));
            c.Box(edge, height / 2, Ink.Line(Ink.Rgb("fff2b0"), 4));
        })), name: "rim");
        rim.SharedMaterial = LightParts.Shining();
        // Each clip also hides what the other one shows. Without this, rim and flames would stay
        // lit after a return to idle, or the glint would hang still during a win.
        idle.Fade(rim, 0, 0);
        // Begins and ends at 0.6, so the loop has no visible jump.
        Clip win = new Clip(JACKPOT_SKELETON_WIN, 0.5f).Fade(glint, 0, 0).Along(rim, AnimatedProperty.Alpha, (0, 0.6f), (0.25f, 1), (0.5f, 0.6f));
        for (int i = 0; i < Flames; i++)
        {
            // Spreads the flames evenly from end to end. On a plate 244 wide they stand at -100,
            // -50, 0, 50 and 100, which leaves half a flame's width at both ends.
            SpriteRenderer flame = parts.Sprite(Art.Icon("fire", 44)).At((i / (Flames - 1f) - 0.5f) * (width - 44), 44);
            float size = i % 2 == 0 ? 1.25f : 0.85f;
            idle.Fade(flame, 0, 0);
            // 2.1 is the sum of both sizes, so each flame swings between 1.25 and 0.85 while its
            // neighbours do the opposite.
            win.Fade(flame, 1, 1).Along(flame, AnimatedProperty.Scale, (0, size), (0.25f, 2.1f - size), (0.5f, size));
        }
        return (SkeletonGraphic)new Figure("panel", parts).Moves(idle, win).PutInto(plate);
    }

    /// <summary>
    /// Side is -1 for left and 1 for right, and places the row 28 beyond the edge of the reel
    /// window.
    /// </summary>
    static AnimatorSkin AddLightLine(Cabinet<SlotMachine1003> cabinet, int side)
    {
        Vector2 window = cabinet.Layout.SizeOf(Sheet1003.Sheet.MainSet);
        AnimatorSkin line = cabinet.Item.Child<AnimatorSkin>("light line").At(side * (window.X / 2 + 28), 0);
        // Each skin has its own full set of lamps with the same triggers, so the machine can
        // address whichever is current. The Christmas set starts hidden.
        line.skinInfoList =
        [
            new() { skinType = SkinType.None, target = AddLamps(line, window.Y, "fire:ice", "fire") },
            new() { skinType = SkinType.Christmas, target = AddLamps(line, window.Y, "glowing-star:jade", "glowing-star:ruby").Hidden() },
        ];
        return line;
    }

    /// <summary>A light climbs the cold lamps at rest; they flash in turn for a win, and burn hot in free spins.</summary>
    static Animator AddLamps(Component line, float height, string cold, string hot)
    {
        const int Count = 8, Order = SortingOrders.Frame + 2;
        const float Round = 2.4f;
        Transform lamps = line.Child<Transform>("lamps");
        // The clips carry the names of the machine's triggers. The free spin round takes half the
        // time, so all its times below are halved too.
        Clip idle = new(LIGHTLINE_TRIGGER_IDLE, Round), win = new(LIGHTLINE_TRIGGER_WIN, 0.5f), free = new(LIGHTLINE_TRIGGER_FREE, Round / 2);
        for (int i = 0; i < Count; i++)
        {
            Transform lamp = lamps.Child<Transform>("lamp").At(0, (i / (Count - 1f) - 0.5f) * (height - 50));
            lamp.Sprite(Art.Knob(Tone.Deep), Order).Scaled(0.8f);
            lamp.Sprite(Art.Icon(cold, 34), Order + 1).At(0, 3);
            SpriteRenderer flame = lamp.Sprite(Art.Icon(hot, 40), Order + 2).At(0, 5);
            // Lamps start 0.21 seconds apart. The last starts at 1.47 and its pulse ends at 2.19,
            // inside the 2.4 second round, so no pulse is cut off when the clip loops.
            float start = Round * 0.7f * i / Count;
            idle.Fade(flame, 0, 0).Pulse(lamp, 1.35f, start, start + Round * 0.3f);
            free.Fade(flame, 1, 1).Pulse(lamp, 1.35f, start / 2, (start + Round * 0.3f) / 2);
            // Odd lamps start lit and even ones dark, and they swap at 0.25, so neighbours flash
            // in turn. Ending as it began keeps the loop smooth.
            win.Along(flame, AnimatedProperty.Alpha, (0, i % 2), (0.25f, 1 - i % 2), (0.5f, i % 2)).Scale(lamp, 1.15f, 1.15f);
        }
        return lamps.Animate(idle.Loops(), win.Loops(), free.Loops());
    }

    /// <summary>Each gem rings a note of its own, and wins have three sets of jingles: plain, free spins, jackpot.</summary>
    static void AddSounds(Cabinet<SlotMachine1003> cabinet)
    {
        SlotMachine1003 machine = cabinet.Machine;
        // The ids are turned into text because OnSymbolAppeared compares them with the text id of
        // the symbol that landed; the ruby becomes "12".
        machine.jp1SymbolId = $"{Sheet1003.Ruby}";
        machine.jp2SymbolId = $"{Sheet1003.Sapphire}";
        machine.jp3SymbolId = $"{Sheet1003.Emerald}";
        machine.scatterSymbolId = $"{Sheet1003.Scatter}";
        // The pitches 1, 1.26 and 1.5 form a major chord, so gems landing together sound in tune.
        machine.jp1Sfx = Pitched(Sounds.Coin, 1);
        machine.jp2Sfx = Pitched(Sounds.Coin, 1.26f);
        machine.jp3Sfx = Pitched(Sounds.Coin, 1.5f);
        machine.scatterSfx = machine.Sound(Sounds.ScatterLand(1));
        cabinet.Item.Child<ReelEffectSymbolTrigger>("landings").onSymbolAppeared.BindValue(machine, nameof(machine.OnSymbolAppeared));
        WinSoundPlayer jingles = machine.GetComponentInChildren<WinSoundPlayer>()!;
        SoundPlayer count = machine.Sound(Sounds.CoinShower);
        count.playType = SoundPlayType.Loop;
        // The order of the jukeboxes is fixed by the machine's indexes: 0 plain, 1 free spins, 2
        // jackpot. This one copies the plain set's limits and durations and raises its jingles by
        // about three semitones, so the plain set has to exist already.
        jingles.jukeboxes.Add(new()
        {
            infos = [.. jingles.jukeboxes[0].infos.Select(plain => new WinSoundInfo { multiple = plain.multiple, duration = plain.duration, sound = jingles.Jingle(plain.sound!.audioItems[0].value!).With(jingle => jingle.pitch = 1.19f) })],
        });
        // Holds a single entry for any sum. The machine sets its duration anew for each jackpot,
        // and the looping shower lasts as long as the count.
        jingles.jukeboxes.Add(new() { infos = [new() { useFadeOut = true, fadeOutVol = 0.4f, sound = count, stopSound = machine.Sound(Sounds.CountEnd) }] });

        SoundPlayer Pitched(SoundClip clip, float pitch) => machine.Sound(clip).With(sound => sound.pitch = pitch);
    }
}
