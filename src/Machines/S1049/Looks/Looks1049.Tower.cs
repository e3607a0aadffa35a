/*
 * Builds the mega bonus screen on a canvas of its own and hands the parts to MegaBonusGame1049.
 * AddTower lays out the skyline, the floors of safes, the raccoon, the prompt and the opening
 * wipe. It calls AddSafe for every safe and AddCounters for the two number boards. FloorY and
 * FloorWidth keep the frames, the rows and the title in line with each other. The clips of the
 * wipe and the multiplier call methods of the intro and the game at set times, so changing a time
 * here also moves a step of the game.
 */
namespace Pelmora.Content.S1049;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1049;
using static SlotGame.Machine.S1049.MegaBonusGame1049;
using static SlotGame.Machine.S1049.SlotMachine1049;

/// <summary>The mega bonus: six floors of safes.</summary>
partial class Looks1049
{
    /// <summary>
    /// A pitch of 112 and a size of 104 leave 8 units between neighbouring safes.
    /// </summary>
    const float FloorHeight = 78, SafePitch = 112, SafeSize = 104, HeroX = -350, HeroY = 80;

    /// <summary>
    /// Floor 0 is the lowest, at -196, and floor 5 stands at -196 + 5 * 78 = 194.
    /// </summary>
    static float FloorY(int floor) => -196 + floor * FloorHeight;

    /// <summary>
    /// The 36 extra units are a margin of 18 at each end: three safes take 3 * 112 + 36 = 372.
    /// </summary>
    static float FloorWidth(int floor) => Sheet1049.FloorSizes[floor] * SafePitch + 36;

    static void AddTower(Cabinet<SlotMachine1049> cabinet)
    {
        const int Order = SortingOrders.Effect + 22;
        MegaBonusGame1049 game = cabinet.Machine.megaBonusGame = cabinet.Machine.Child<MegaBonusGame1049>("mega bonus").Hidden();
        Canvas canvas = cabinet.AddCanvas(game, Order);
        // The skyline is a hit target, so a press beside the safes lands on it.
        canvas.Picture(Art1049.Skyline(1024, 512), 1920, 960).HitTarget = true;

        // The house next door, for the raccoon to stand on.
        canvas.Picture(Art1049.House(216, 400)).At(HeroX, HeroY - 268);
        RectTransform frames = canvas.Box("frames"), marker = canvas.Box("floor light");
        game.indicator = marker;
        // Every chapter gets a full set of frames and its own light, all built on the same spot.
        // Each ChapterBG keeps the two together, so that they can be switched as a pair.
        game.chapterBgList = [.. ChapterTones.Select(tone =>
        {
            RectTransform frame = frames.Box($"{tone}");
            for (int floor = 0; floor < Sheet1049.FloorSizes.Length; floor++)
                frame.Picture(Art1049.Floor(tone, FloorWidth(floor), FloorHeight)).At(0, FloorY(floor) - 4);
            return new ChapterBG { frame = frame.SceneObject, indicator = marker.Glow(ColorOf(tone)).Sized(900, 190).Twinkling(0.6f, 1.2f).SceneObject };
        })];
        canvas.Word("MEGA BONUS", cabinet.Theme.Bright, 38, 360).At(0, FloorY(5) + 63);
        // Each row is centred on its own count. Four safes stand at -168, -56, 56 and 168, from (i
        // - 1.5) * 112; the 2f keeps the half that whole-number division would drop.
        game.floorInfoList = [.. Sheet1049.FloorSizes.Select((count, floor) =>
        {
            RectTransform row = canvas.Box("floor").At(0, FloorY(floor));
            return new FloorInfo { target = row, itemList = [.. Enumerable.Range(0, count).Select(i => AddSafe(row, i).At((i - (count - 1) / 2f) * SafePitch, 0))] };
        })];
        game.stage = canvas.Box("stage");
        game.stageItemOffset = new Vector3(0, 8, 0);
        game.stageOnScaleAnimCurve = Curves.Ease(Ease.OutBack);
        game.indicatorMoveCurve = Curves.Ease(Ease.InOutQuad);

        // The names are taken in the order idle, hop, dance, fright, so CHARACTER_ANIM_END plays
        // the startled move.
        game.characterSkeleton = AddRaccoon(canvas.Box("hero").At(HeroX, HeroY), 190, CHARACTER_ANIM_IDLE, CHARACTER_ANIM_WIN, CHARACTER_ANIM_WINEND, CHARACTER_ANIM_END);
        RectTransform prompt = canvas.Box("prompt").At(-340, 216).Hidden();
        prompt.Picture(Art.Beak(Tone.Gold)).At(0, -37);
        prompt.Picture(Art.Balloon(Tone.Gold), 230, 72);
        prompt.Label("PICK A SAFE!", 32).At(0, 2, 200, 40);
        game.pickOne = prompt.Animate(new Clip(PICK_ANIM_OPEN).Scale(prompt, 0, 1, Ease.OutBack), new Clip(PICK_ANIM_CLOSE, 0.2f).Scale(prompt, 1, 0));
        AddCounters(cabinet, game, canvas);

        game.poolRoot = game.Child<Transform>("spare trails").SceneObject;
        game.bonusTrailEffectRef = game.Flight(Art.Coin(), Color.Hex("ffd24a"), 56, 0.5f).Hidden();
        // Lifts every renderer by the same 24 layers, which puts the flight above this canvas and
        // keeps the order within it. The argument true is needed because the trail is already
        // hidden and its parts would otherwise be passed over.
        foreach (Renderer part in game.bonusTrailEffectRef.GetComponentsInChildren<Renderer>(true))
            part.SortingOrder += Order + 2 - SortingOrders.Effect;
        // Set after the shift, so the particles end at Order + 1, just under a part that was built
        // on the Effect layer.
        game.bonusTrailEffectRef.GetComponentInChildren<Particles>(true)!.SortingOrder = Order + 1;
        game.pickRandomSFX1 = game.Sound(Sounds.ChestOpen);
        game.pickRandomSFX2 = game.Sound(Sounds.Unlock);
        game.pickEndSFX = game.Sound(Sounds.Alarm);
        game.resultCoinSFX = game.Sound(Sounds.CoinShower);
        game.resultMultipleStartSFX = game.Sound(Sounds.LevelUp);

        Wipe wipe = cabinet.AddWipe("mega intro");
        MegaBonusIntro1049 intro = cabinet.Machine.megaBonusIntro = wipe.Root.Hidden().Add<MegaBonusIntro1049>();
        // OnStart is called once the doors have met, so whatever it changes is covered. The wipe
        // then holds for 0.4 s, and Hide comes after the doors have had the same time again to
        // part.
        intro.Animate(wipe.Pass("Show", 0.4f).Call(Wipe.Shut, intro.OnStart).Call(2 * Wipe.Shut + 0.4f, intro.Hide), wipe.Rest());
    }

    /// <summary>At the end the multiplier leaves its board, and drops onto the coins.</summary>
    static void AddCounters(Cabinet<SlotMachine1049> cabinet, MegaBonusGame1049 game, Canvas canvas)
    {
        // Between is both the gap between the boards and the length of the multiplier's fall, so
        // the two cannot drift apart. The coins stand at -20 and the multiplier at 96.
        const float X = 362, Y = -20, Between = 116;
        NumberBoard coins = cabinet.AddSumPanel(canvas, "LOOT", 216), multiple = cabinet.AddRespinCounter(canvas, 216).Hinting("gem-stone");
        coins.Root.At(X, Y);
        multiple.Root.At(X, Y + Between).GetComponentInChildren<Text>()!.Content = "MULTIPLIER";
        game.coinText = coins.Number;
        game.multipleText = multiple.Number;
        // The number swells to 1.8 by 0.4 s and waits. From 0.7 s to 1 s it drops 116 units onto
        // the coins and shrinks to 0.8. MoveMultipleAnimation is called as the fall begins and
        // EndMultipleAnimation as it lands; the clip then goes back to idle.
        game.multipleAnim = game.AnimateFromRest(new Clip(MULTIPLE_ANIM_IDLE), new Clip(MULTIPLE_ANIM_HIT, 1.2f)
            .Along(multiple.Number, AnimatedProperty.Scale, (0, 1), (0.4f, 1.8f), (0.7f, 1.8f), (1, 0.8f)).Move(multiple.Number, default, new(0, -Between), Ease.InQuad, 0.7f, 1)
            .Pulse(coins.Root, 1.2f, 0.95f).Call(0.7f, game.MoveMultipleAnimation).Call(1, game.EndMultipleAnimation).Then(MULTIPLE_ANIM_IDLE));
    }

    static MegaBonusGameItem1049 AddSafe(Component floor, int place)
    {
        MegaBonusGameItem1049 item = floor.Box("safe").Add<MegaBonusGameItem1049>();
        // A board of one by one gives a single button that fills the pitch. Its own first child is
        // hidden, because the safe is drawn by the parts below.
        item.button = item.PickBoard(1, 1, SafePitch, SafePitch, Art1049.Shut(Tone.Gold, SafeSize))[0].Click(item.OnClick);
        item.button.Transform.GetChild(0).Hidden();
        RectTransform shut = item.Box("shut");
        shut.Picture(Art1049.Body(Tone.Purple, SafeSize));
        shut.Picture(Art1049.Door(Tone.Gold, SafeSize));
        Image handle = shut.Picture(Art1049.Handle(SafeSize));
        // Each place in the row turns its handle a little slower, 1.4 s, then 1.53 s, then 1.66 s,
        // so that neighbours fall out of step.
        float seconds = 1.4f + place * 0.13f;
        item.normalObject = shut.SceneObject;
        item.normalAnimator = item.AnimateFromRest(
            new Clip(MegaBonusGameItem1049.NORMAL_ANIM_TRIGGER_OFF),
            new Clip(MegaBonusGameItem1049.NORMAL_ANIM_TRIGGER_ON, seconds).Turn(handle, 0, -120, Ease.InOutSine).Pulse(shut, 1.04f).Loops());
        item.openedObject = item.Picture(Art1049.Open(Tone.Purple, SafeSize)).SceneObject;
        RectTransform finds = item.Box("finds").Springing();
        item.bonusRoot = finds.SceneObject;
        // Every safe holds all four finds, stacked on one spot, and each entry ties a bonus type
        // to its picture and text. Only one should be shown at a time.
        item.bonusInfoList =
        [
            Find(MegaBonusType.coin, "gold-bars", "100K"), Find(MegaBonusType.Multiple, "gem-stone", "2X"),
            Find(MegaBonusType.WinAll, "crown", "WIN ALL"), Find(MegaBonusType.End, "police-car-light", "END"),
        ];
        return item;

        MegaBonusGameItem1049.BonusInfo Find(MegaBonusType type, string icon, string words)
        {
            Image picture = finds.Picture(Art.Icon(icon, 58)).At(2, 14);
            // The text is a child of the picture, so hiding the target hides both.
            return new() { megaBonusType = type, target = picture.SceneObject, text = picture.Label(words, 38).At(0, -36, SafeSize - 18, 42) };
        }
    }
}
