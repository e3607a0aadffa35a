/*
 * Builds the skull on the machine's frame with its lamps, glows, flashes, respin counter and
 * jackpot displays, and hands the pieces to the machine and its link feature. Add is the way in:
 * it places the skull under the first frame root, then calls AddLamps, MakeSkull, MakeFlashes and
 * AddJackpots. The figures and glows carry clips named by the triggers of the machine and the
 * link, which select them during play. The frame roots and the link feature have to exist before
 * Add runs. Jackpot names, amounts and popups share one index, the grade, in the order of the
 * sheet's jackpots.
 */
namespace Pelmora.Content.S1031;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1031;
using SlotGame.UI;
using static SlotGame.Machine.S1031.LinkFeature1031;

/// <summary>The skull between the jackpots, which counts the respins and keeps the jackpots until they are paid.</summary>
static class Skull1031
{
    const int Order = SortingOrders.Display + 2;
    const float Aside = 56, LampX = 402, LampDrop = -284;

    /// <summary>
    /// Indexed by grade, so Grand is red, Major purple, Minor blue and Mini green. A fifth jackpot
    /// on the sheet would run past the end.
    /// </summary>
    static readonly Tone[] tones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green];

    public static void Add(Cabinet<SlotMachine1031> cabinet)
    {
        SlotMachine1031 machine = cabinet.Machine;
        LinkFeature1031 link = machine.linkFeature;
        cabinet.SplitTitle(200);
        // As a child of the frame root, the skull goes along when the frame zooms. The link keeps
        // this same transform as its jackpotMoveTarget, so moving the skull moves that too.
        Transform place = link.jackpotMoveTarget = machine.frameRoots[0].Child<Transform>("skull").At(0, cabinet.Top - 10);
        AddLamps(place);
        Transform[] auras = [.. Storm1031.Weathers.Select(weather =>
        {
            Transform aura = place.Child<Transform>(weather.Trigger);
            aura.Light(Art.Glow(), weather.Light, 280, Order - 4);
            // Sorted between the chain at Frame + 5 and the lamp's skull at Frame + 7, so the glow
            // lies over the links but behind the skull.
            foreach (int side in (ReadOnlySpan<int>)[-1, 1])
                aura.Light(Art.Glow(), weather.Light, 210, SortingOrders.Frame + 6).At(side * LampX, LampDrop);
            return aura;
        })];
        // Each clip takes its name from the weather's trigger and shows that aura alone. Aggregate
        // adds a pulse for each of the aura's three lights to the one clip.
        machine.skull = place.Animate([.. auras.Select(aura =>
            aura.Children.Aggregate(new Clip(aura.Name, 1.6f).ShowOnly(auras, aura), (clip, light) => clip.Pulse(light, 1.15f)).Loops())]);
        link.skull = machine.skullSkeleton = (SkeletonAnimation)MakeSkull(link).PutInto(place, Order);
        link.skullSkeleton = (SkeletonAnimation)MakeFlashes().PutInto(place, Order + 3);

        NumberBoard counter = cabinet.AddRespinCounter(cabinet.Canvas.Box("count").At(Aside, cabinet.Top - 14).Scaled(0.86f), 140);
        link.skullRespinAnimator = counter.CountingDown(DEFAULT_RESPIN_COUNT, "down", SKULL_RESPIN_TRIGGER_RESET);
        // Starts hidden at +56, the side that the skull clears when skull_change moves it to -56.
        link.skullNumberObject = counter.Root.Hidden().SceneObject;
        AddJackpots(cabinet, link);
    }

    /// <summary>Small skulls, which hang from the beam by chains and glow in the colour of the weather.</summary>
    static void AddLamps(Transform place)
    {
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            // The side varies the second sway value, 2.3 on the left and 2.9 on the right, so the
            // lamps don't swing in step.
            Transform lamp = place.Child<Transform>("lamp").At(side * LampX, 0).Swaying(1.5f, 2.6f + side * 0.3f);
            // Turned upright, each piece is 130 long. Centred at -88 and -218, the two reach from
            // -23 to -283, just to the centre of the skull at -284.
            for (int link = 0; link < 2; link++)
                lamp.Sprite(Chain1031.Links, SortingOrders.Frame + 5, "chain").Sized(130, 24).Turned(90).At(0, -88 - link * 130);
            lamp.Sprite(Art.Icon(Looks1031.Skull, 76), SortingOrders.Frame + 7, "skull").At(0, LampDrop);
        }
    }

    /// <summary>
    /// The head is a child of its own, so that clips can move and turn it while the figure stays in
    /// place. skull_change2 starts where skull_change ends, at -Aside and 360 degrees, and takes
    /// twice as long to go back.
    /// </summary>
    static Figure MakeSkull(LinkFeature1031 link)
    {
        Transform parts = SceneObject.Blueprint("figure").Transform, head = parts.Child<Transform>("head");
        head.Sprite(Art.Icon(Looks1031.Skull, 136), 0, "skull");
        return new Figure("figure", parts).Moves(
            Nod(SlotMachine1031.ANIMATOR_TRIGGER_NORMAL, 3.2f, 4),
            Nod(SlotMachine1031.ANIMATOR_TRIGGER_FREE, 1.1f, 9),
            new Clip(skull_change, link.skullChangeTime).Move(head, new(0, 0), new(-Aside, 0)).Turn(head, 0, 360),
            new Clip(skull_change2, 2 * link.skullChangeTime).Move(head, new(-Aside, 0), new(0, 0), Ease.InCubic).Turn(head, 360, 0));

        // Swings to one side at a quarter of the time and to the other at three quarters. Starting
        // and ending at 0 lets the loop repeat without a jump.
        Clip Nod(string name, float seconds, float angle) =>
            new Clip(name, seconds).Along(head, AnimatedProperty.RotationZ, (0, 0), (seconds / 4, angle), (seconds * 0.75f, -angle), (seconds, 0)).Loops();
    }

    static Figure MakeFlashes()
    {
        Transform parts = SceneObject.Blueprint("flashes").Transform;
        SpriteRenderer rays = parts.Light(Art.Rays(), Storm1031.Lightning, 380, 0);
        // "rest" keeps the rays at alpha 0. A hit and a count spread outwards, to 1.5 and 0.9,
        // while a collect shrinks from 1.4 to 0.3, as if drawn into the skull.
        return new Figure("flashes", parts).Moves(new Clip("rest").Fade(rays, 0, 0), Flash(skullSkeleton_hit, 0.7f, 0.4f, 1.5f), Flash(skullSkeleton_collect, 0.5f, 1.4f, 0.3f), Flash(skullSkeleton_count, 0.3f, 0.4f, 0.9f));

        Clip Flash(string name, float seconds, float from, float to) => new Clip(name, seconds).Fade(rays, 1, 0, Ease.InQuad).Scale(rays, from, to).Turn(rays, 0, 40);
    }

    static void AddJackpots(Cabinet<SlotMachine1031> cabinet, LinkFeature1031 link)
    {
        string[] names = [.. cabinet.Sheet.Jackpots.Select(jackpot => jackpot.Name.ToUpperInvariant())];
        link.jackpotHUD = cabinet.Machine.GetComponentInChildren<JackpotHUD>(true)!;
        link.jackpotProgress = [.. cabinet.JackpotPlates.Select(plate =>
        {
            RectTransform meter = plate.Box("kept"), mark = meter.Box("mark").Hidden();
            // Above the plates is the machine's name.
            mark.Sparkles(130, 20, 7).At(0, -38);
            mark.Picture(Art.Plate(Tone.Gold), 96, 38).At(0, -40).Label("WON", 22);
            return meter.Animate(new Clip(PROGRESS_TRIGGER_IDLE).Hide(mark), new Clip(PROGRESS_TRIGGER_ON, 0.6f).Show(mark).Pulse(mark, 1.15f).Loops());
        })];
        link.jackpotText = [.. names.Select((name, grade) =>
        {
            // The hidden parent is what the link receives, while its child "flight" does the
            // moving, for as long as the link's jackpotTextMoveTime.
            Transform label = link.Child<Transform>(name).Hidden();
            CurveMovement flight = label.Child<CurveMovement>("flight");
            flight.duration = link.jackpotTextMoveTime;
            flight.Sprite(Art.Plate(tones[grade]), SortingOrders.Effect + 1).Sized(150, 60);
            flight.Letters(name, 34, SortingOrders.Effect + 2).Sized(124, 40);
            // In world space, sparks stay where they were emitted, so they trail behind the name
            // as it flies.
            Storm1031.Sparks(flight, 90, 50, SortingOrders.Effect).useWorldSpace = true;
            return label.SceneObject;
        })];
        // Has to exist before the popups are built, since the lambda below writes the amount of
        // its grade into it.
        link.jackpotAmounts = new Text[names.Length];
        link.jackpotPopup = [.. names.Select((name, grade) =>
        {
            // Hangs from the teeth of the skull that kept it.
            RectTransform popup = cabinet.Stages.Box(name).At(0, cabinet.Top - 165).Hidden(), body = popup.Box("body");
            // The clips scale the body only, so the popup keeps its position. Closing lasts
            // exactly the link's jackpotPopupCloseTime; a different length here would drift from
            // that setting.
            popup.Animate(new Clip("Open", 0.45f).Scale(body, 0.1f, 1, Ease.OutBack), new Clip(JACKPOT_TRIGGER_CLOSED, link.jackpotPopupCloseTime).Scale(body, 1, 0, Ease.InBack));
            body.Rays(cabinet.Theme.Accent, 860);
            body.CoinFountain(24, 1000).At(0, -120);
            body.Picture(ThemeArt.Plaque(cabinet.Theme), 660, 230).At(0, -20);
            body.Picture(Art.Plate(tones[grade]), 520, 84).At(0, 44).Title($"{name} JACKPOT", 54).Sized(470, 62);
            link.jackpotAmounts[grade] = body.Number("1,000,000,000", 76).At(0, -54, 560, 86);
            return popup.SceneObject;
        })];
    }
}
