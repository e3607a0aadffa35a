/*
 * Dresses the S1071 machine with a theme, enlarged card letters and a rocket that flies on big
 * wins and scatters. Bundle hands Cabinet.Bundle the sheet, the theme with the letters added, and
 * a callback that puts the choice and then the rocket on the cabinet. The rocket loops in "Rest"
 * until one of two state triggers sets "Launch", which leads back to "Rest".
 */
namespace Pelmora.Content.S1071;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Machine.S1071;

/// <summary>Moon Rocket: straight up, past aliens and planets.</summary>
public static class Looks1071
{
    const string Rocket = "rocket";

    /// <summary>
    /// Must stay above Bundle: static fields are set in text order, and Bundle copies this theme
    /// while it is being set. The keys of Icons and Stones match names in Sheet1071, so a rename
    /// must be made in both; "Moon" is both the wild and a choice.
    /// </summary>
    static readonly Theme theme = new("Moon Rocket")
    {
        Scenery = Scenery.Space,
        Shape = CabinetShape.Porthole,
        Frame = FrameStyle.Silver,
        Ground = ReelGround.Stars,
        Plate = PlateShape.Disc,
        Letters = LetterSet.Jewels,
        Setting = LogoSetting.Rising,
        Wild = Badge.Aura,
        Scatter = Badge.Burst,
        Mood = Mood.Calm,
        Main = Color.Hex("5a34f0"),
        Accent = Color.Hex("ffb42e"),
        Hero = Rocket,
        Stones = new() { ["Comet"] = Tone.Pink },
        Icons = new()
        {
            ["Moon"] = "full-moon",
            ["Orbit"] = "satellite",
            ["Deep Space"] = "ringed-planet",
            ["Alien Monster"] = "green-alien",
            ["Comet"] = "dizzy",
        },
    };

    public static readonly ContentBundle Bundle = Cabinet.Bundle<SlotMachine1071>(Sheet1071.Sheet, theme with { Drawings = LargeLetters() }, cabinet =>
    {
        cabinet.AddChoice();
        AddRocket(cabinet);
    },
    layout => layout with { Center = new Vector2(0, -10) });

    /// <summary>Card letters that fill their cells, as the pictures do.</summary>
    static Dictionary<string, Action<SKCanvas>> LargeLetters()
    {
        SKRect box = new(-4, 2, 104, 98);
        // ToDictionary throws on a repeated name, so card symbols need distinct ones. Each value
        // only holds the drawing, which runs once a canvas is passed in.
        return Sheet1071.Sheet.Symbols.Where(symbol => CardLetters.Has(symbol.Name))
            .ToDictionary(symbol => symbol.Name, symbol => (Action<SKCanvas>)(c => CardLetters.Draw(c, theme, symbol.Name, box)));
    }

    /// <summary>It stands beside the name with its engine running, and takes off at whatever is worth a flight.</summary>
    static void AddRocket(Cabinet<SlotMachine1071> cabinet)
    {
        const float Size = 184, NameWidth = 296, NameHeight = 168, Flight = 2.6f, Away = 0.9f, Back = 1.5f;
        const int Order = SortingOrders.Frame + 4;
        float height = cabinet.Top + 24;
        cabinet.Title.Sprite = Art.Logo(cabinet.Theme, NameWidth, NameHeight);
        // It floats around the height that it was given, so a holder moves it.
        cabinet.Title.Sized(NameWidth, NameHeight).Transform.SetParent(cabinet.Canvas.Box("name").At(80, height - cabinet.Top), false);
        // The pad keeps the place and the ship moves within it, so the clips' keys are offsets and
        // 0 is the place of rest.
        Transform pad = cabinet.Machine.Child<Transform>("pad").At(-148, height), ship = pad.Child<Transform>("ship");
        SpriteRenderer fire = ship.Light(Art.Glow(), Color.Hex("ff8a1e"), 150, Order).At(-66, -66).Twinkling(0.55f, 0.18f);
        ship.Sprite(Art.Icon(Rocket, Size), Order + 1, "body");
        Particles sparks = fire.Sparkles(60, 60, 16);
        sparks.SortingOrder = Order;
        // Sparks in world space stay where they were born, so the moving ship leaves a trail.
        sparks.useWorldSpace = true;
        sparks.startColor = sparks.otherStartColor = Color.Hex("ffc860");
        // "Launch" dips to -0.25 at 0.3 s, is away to the upper right at 0.9 s, jumps to the lower
        // left within 0.01 s, waits there until 1.5 s and is home at 2.6 s. It ends at offset 0,
        // where "Rest" begins.
        Animator moves = pad.Animate(
            new Clip("Rest", 3).Along(ship, AnimatedProperty.AnchoredX, (0, 0), (1.5f, 0.05f), (3, 0)).Along(ship, AnimatedProperty.AnchoredY, (0, 0), (1.5f, 0.09f), (3, 0))
                .Along(ship, AnimatedProperty.RotationZ, (0, -2), (1.5f, 2), (3, -2)).Loops(),
            new Clip("Launch", Flight)
                .Along(ship, AnimatedProperty.AnchoredX, (0, 0), (0.3f, -0.25f), (Away, 6), (Away + 0.01f, -6), (Back, -6), (Flight, 0))
                .Along(ship, AnimatedProperty.AnchoredY, (0, 0), (0.3f, -0.25f), (Away, 6), (Away + 0.01f, -6), (Back, -6), (Flight, 0))
                .Along(ship, AnimatedProperty.Scale, (0, 1), (Away, 1.3f), (Back, 1.5f), (Flight, 1)).Then("Rest"));
        foreach (string state in (string[])[SlotMachineState.HIT_BIGWIN, SlotMachineState.SCATTER])
        {
            SlotMachineStateMatchTrigger trigger = pad.Child<SlotMachineStateMatchTrigger>(state);
            trigger.targetState = state;
            trigger.onMatched.Bind(moves, nameof(Animator.SetTrigger), "Launch");
        }
    }
}
