/*
 * Builds the voyage popup and fills the fields that MapFeaturePopup1017 plays from. AddMap
 * computes one route and uses it for the drawn chart, the roads and the stops, so that islands,
 * paths and markers agree. Each stop gets a longship from AddPin, whose clips bear the popup's own
 * constants as names, so the names it plays and those built here stay the same. A clear blocker on
 * top takes the tap that closes the map.
 */
namespace Pelmora.Content.S1017;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1017;
using static SlotGame.Machine.S1017.MapFeaturePopup1017;

/// <summary>The sea chart.</summary>
partial class Looks1017
{
    static MapStates States => new(PIN_TRIGGER_BASE, PIN_TRIGGER_MOVE, PIN_TRIGGER_STOP);

    static void AddMap(Cabinet<SlotMachine1017> cabinet)
    {
        MapFeaturePopup1017 popup = cabinet.Machine.mapFeaturePopup = cabinet.Stages.Child<MapFeaturePopup1017>("voyage");
        AddShieldPick(cabinet, popup);
        AddChestPick(cabinet, popup);
        RectTransform map = popup.Box("map");
        popup.mapFeature = map.SceneObject;
        cabinet.AddStageGround(map, cabinet.Theme);
        RectTransform chart = map.Box("chart").At(0, 16).Scaled(0.93f);
        // One place more than there are stages: place 0 is the harbour, and stage n has its stop
        // at place n + 1. The shift by 16 undoes most of the chart's own offset.
        Vector2[] route = [.. MapParts.WindingRoute(Sheet1017.Stages + 1, 7, 810, 290).Select(place => place - new Vector2(0, 16))];
        chart.Picture(Art1017.Chart(route));
        chart.Word("THE VOYAGE", cabinet.Theme.Bright, 52, 440).At(0, 210);
        popup.TouchToScreenText = chart.Label("TAP TO CONTINUE", 22).At(0, -237).Twinkling().SceneObject;
        // Road n leads from place n to place n + 1 and gets the duration of the ship's departure.
        popup.pathAnimator = [.. Enumerable.Range(0, Sheet1017.Stages).Select(stage => chart.Road(route[stage], route[stage + 1], States, popup.pinOutroDuration))];
        popup.pinAnimator = new Animator[Sheet1017.Stages];
        popup.pinSkeleton = new SkeletonGraphic[Sheet1017.Stages];
        for (int stage = 0; stage < Sheet1017.Stages; stage++)
        {
            // Past the last place ElementAtOrDefault gives (0, 0) instead of throwing, so the last
            // stop's onward is -place, towards the chart's middle.
            Vector2 place = route[stage + 1], onward = route.ElementAtOrDefault(stage + 2) - place;
            Sprite picture = !IsPickStage(stage) ? Art1017.Shield(Tone.Red, 44) : stage < Sheet1017.Stages - 1 ? Art.Chest(false, Tone.Gold, 76) : Art.Chest(true, Tone.Red, 100);
            // Measured from the first stop, not from the chart; the extra (44, 6) puts the ship
            // beside the hut. Other stages have no harbour.
            Vector2? harbour = stage == 0 ? route[0] - place + new Vector2(44, 6) : null;
            RectTransform? moored = harbour is { } berth ? chart.Box("moored").At(berth.X, berth.Y) : null;
            moored?.Picture(Art1017.Ship(96)).Floating(4);
            popup.pinAnimator[stage] = chart.Stop(place, picture, States, out RectTransform marker, moored);
            // Counted from 1 for the player; the last stop shows its factor instead of a number.
            popup.pinAnimator[stage].Label(stage < Sheet1017.Stages - 1 ? $"{stage + 1}" : $"X{Sheet1017.LastStageFactor}", 20).At(-14, -32);
            popup.pinSkeleton[stage] = AddPin(marker, onward, harbour, popup);
        }
        map.Animate(
            new Clip("in", 0.5f).Fade(map, 0, 1, end: 0.25f).Scale(chart, 0.6f, 1, Ease.OutBack),
            new Clip(MAP_TRIGGER_OUT, CloseTime).Fade(map, 1, 0, Ease.InQuad).Scale(chart, 1, 1.5f, Ease.InQuad));
        Image blocker = AddBlocker(popup);
        popup.raycastBlockPopup = blocker.SceneObject;
        blocker.Add<TouchInput1017>().onTouchEnd.Bind(popup, nameof(popup.MapClose));
        popup.mapOldPinSound = popup.Sound(Sounds.Splash);
        popup.mapNewPinSound = popup.Sound(Sounds.Unlock);
        popup.mapIconSound = popup.Sound(Sounds.ChestOpen);
    }

    /// <summary>
    /// With an alpha of 0 it can't be seen, yet as a hit target it still takes touches, and its
    /// size reaches beyond the chart on all sides.
    /// </summary>
    static Image AddBlocker(Component parent) => parent.Picture(Art.White(), 2400, 2400).Tinted(Color.White.WithAlpha(0)).With(blocker => blocker.HitTarget = true);

    /// <summary>The longship at one stop. It leaves by sailing to the next, whose own ship then takes over.</summary>
    /// <param name="harbour">Where the voyage begins, on the way to the first stop.</param>
    static SkeletonGraphic AddPin(Component marker, Vector2 onward, Vector2? harbour, MapFeaturePopup1017 popup)
    {
        const float Height = 50, CastOff = 0.4f, Arrival = 1.2f;
        Transform parts = SceneObject.Blueprint("pin").Transform, way = parts.Child<Transform>("way");
        SpriteRenderer ship = way.Sprite(Art1017.Ship(96)).At(0, Height);
        // The ship is drawn facing right and turns when the next stop lies more than 60 to the
        // left; a nearly vertical leg keeps it as it is.
        ship.FlipX = onward.X < -60;
        // At the first stop the intro sails in from the harbour; the way starts 50 lower because
        // the ship hangs 50 above it. On leaving, the ship stays visible for the whole sail and
        // fades in the last 0.05 seconds, when the next stop's ship takes over.
        return (SkeletonGraphic)new Figure("pin", parts).Moves(
            Rocking(PIN_SKELETON_OUTRO_LOOP),
            Rocking(PIN_SKELETON_INTRO_LOOP),
            harbour is { } start
                ? new Clip(PIN_SKELETON_INTRO, Arrival).Move(way, start - new Vector2(0, Height), Vector2.Zero, Ease.InOutSine, CastOff).Fade(ship, 1, 1)
                : Moored(PIN_SKELETON_INTRO, 0.6f).Pulse(ship, 1.5f),
            Moored(PIN_SKELETON_COMPLETE, popup.pinCompleteDuration).Pulse(ship, 1.3f),
            new Clip(PIN_SKELETON_OUTRO, popup.pinOutroDuration + 0.05f).Move(way, Vector2.Zero, onward, Ease.InOutSine).Fade(ship, 1, 0, start: popup.pinOutroDuration))
            .PutInto(marker);

        // Holds the way at (0, 0) and the ship at full alpha, which undoes what the outro moved
        // and faded.
        Clip Moored(string name, float seconds) =>
            new Clip(name, seconds).Along(way, AnimatedProperty.AnchoredX, (0, 0)).Along(way, AnimatedProperty.AnchoredY, (0, 0)).Fade(ship, 1, 1);

        // Swings to 5, then to -5, and ends at 0 as it began, so a repeat shows no jump.
        Clip Rocking(string name) => Moored(name, 1.8f).Along(ship, AnimatedProperty.RotationZ, (0, 0), (0.45f, 5), (1.35f, -5), (1.8f, 0));
    }
}
