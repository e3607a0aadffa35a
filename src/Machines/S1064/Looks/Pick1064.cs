/*
 * Builds the pick screen of the machine as a hidden child: a night backdrop, a golden burst over
 * it, and a board with a grid of coins. Add lays out the board, calls AddCoin for each cell, and
 * AddCoin calls AddFace once for each jackpot of the sheet. The pieces are stored in the fields of
 * PickFeature1064 and PickCoin1064, which drive them during play. Those classes address the
 * animations by clip name and the faces by index, so names and order here must agree with them.
 */
namespace Pelmora.Content.S1064;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine.S1064;
using SlotGame.UI;

/// <summary>Fifteen coins on a board below the pot.</summary>
static class Pick1064
{
    /// <summary>
    /// The layers run from Order - 1 for the backdrops to Order + 4 for the arrow of the upgrade
    /// mark. The closed coin lies at Order + 2, over the glow and under the disc.
    /// </summary>
    const int Order = SortingOrders.Frame + 6, Columns = 5, Rows = 3;
    const float Pitch = 118;

    /// <summary>As on the jackpots' plates.</summary>
    static readonly Tone[] tones = [Tone.Red, Tone.Purple, Tone.Blue, Tone.Green, Tone.Teal];

    public static PickFeature1064 Add(Cabinet<SlotMachine1064> cabinet)
    {
        PickFeature1064 pick = cabinet.Machine.Child<PickFeature1064>("pick").Hidden();
        pick.Sprite(Art.Background(cabinet.Theme with { Time = TimeOfDay.Night }, cabinet.Layout.Screen.X, cabinet.Layout.Screen.Y), Order - 1, "night").Add<Backdrop>();

        // The pot bursts, and behind its light the reels make way.
        SpriteRenderer burst = pick.Sprite(Art.White(), Order - 1, "burst").Sized(cabinet.Layout.Screen.X, cabinet.Layout.Screen.Y).Tinted(Color.Hex("f8cd62"));
        burst.Add<Backdrop>();
        Transform board = pick.Child<Transform>("board").At(0, -122);
        board.Sprite(ThemeArt.Plaque(cabinet.Theme), Order).Sized(660, 440);
        board.Letters("MATCH 3 TO WIN THE JACKPOT", 36, Order + 1).At(0, 174, 590, 44);
        // Coins fill the grid row by row from the top left, with integer division giving the row.
        // Coin 0 stands at (-236, 100) and coin 14, in column 4 of row 2, at (236, -136).
        pick.pickCoins = [.. Enumerable.Range(0, Columns * Rows).Select(i => AddCoin(board, i).At((i % Columns - 2) * Pitch, (1 - i / Columns) * Pitch - 18))];
        pick.coinFlights = cabinet.AddCoinFlights(0.45f);
        pick.plates = cabinet.Machine.GetComponentInChildren<JackpotHUD>(true)!;
        // PickFeature1064 turns useGlobalSettings off for the length of a pick and on again in
        // OnReset, so this pace belongs to the pick.
        Array.ForEach(pick.plates.jackpotItemList, plate => plate.animationTime = 0.9f);
        Clip intro = new Clip("Intro", cabinet.Machine.pickIntroTime).Scale(board, 0.5f, 1, Ease.OutBack, 0, 0.3f).Heard(pick, Sounds.FreeSpinsStart);
        intro.Fade(burst, 1, 0, end: 0.5f);
        // Each coin starts 0.025 seconds after the one before it: coin 0 grows from 0 to 0.25 and
        // coin 14 from 0.35 to 0.6.
        for (int i = 0; i < pick.pickCoins.Length; i++)
            intro.Scale(pick.pickCoins[i], 0.6f, 1, Ease.OutBack, i * 0.025f, 0.25f + i * 0.025f);
        pick.Animate(intro);
        return pick;
    }

    static PickCoin1064 AddCoin(Component board, int index)
    {
        PickCoin1064 coin = board.Child<PickCoin1064>("coin");
        coin.circleCollider = coin.Add<TapArea>();
        coin.circleCollider.shape = TapShape.Circle;
        coin.circleCollider.radius = Art1064.CoinSize / 2 * Placing.Unit;
        // The second value runs through 1.5, 1.7, 1.9 and 2.1 by index, so neighbours in a row do
        // not breathe in step.
        coin.defaultCoin = coin.Sprite(Art1064.Cash(), Order + 2, "closed").Breathing(0.04f, 1.5f + index % 4 * 0.2f).SceneObject;
        // A jackpot's place in the sheet is its grade, and PickCoin1064 looks faces up by that
        // index. The tones are indexed in the same way, so the sheet may not hold more jackpots
        // than there are tones.
        coin.coinInfos = [.. Sheet1064.Sheet.Jackpots.Select((jackpot, grade) => AddFace(coin, jackpot.Name.ToUpperInvariant(), tones[grade]))];
        return coin;
    }

    static PickCoin1064.JackpotCoinInfo AddFace(Component coin, string name, Tone tone)
    {
        Transform face = coin.Child<Transform>(name).Hidden();
        // The colour ends in an alpha of 00, so the glow stays unseen until a clip raises it.
        SpriteRenderer light = face.Light(Art.Glow(), Color.Hex("ffd84a00"), 240, Order + 1);
        SpriteRenderer disc = face.Sprite(Art1064.Face(name, tone), Order + 3, "disc");
        Transform mark = disc.Child<Transform>("upgrade").At(34, 36).Hidden();
        mark.Sprite(Art.RoundButton(Tone.Green, "next", 46), Order + 4).Turned(90);
        // PickCoin1064 sets triggers with these names. Open lasts 0.4 seconds, as long as the
        // default openTime for which PickFeature1064 waits before the next animation. OpenEnd
        // leaves the face small and at 0.4 alpha, which sets the coins nobody picked apart from
        // the others.
        Animator animator = face.AnimateFromRest(
            new Clip("Shown"),
            new Clip("Open", 0.4f).Along(disc, AnimatedProperty.ScaleX, (0, 0), (0.25f, 1.15f), (0.4f, 1)).Fade(light, 1, 0).Then("Shown"),
            new Clip("OpenEnd", 0.3f).Fade(disc, 0, 0.4f).Scale(face, 0.85f, 0.85f),
            new Clip("HitReady", 0.8f).Along(light, AnimatedProperty.Alpha, (0, 0.3f), (0.4f, 0.8f), (0.8f, 0.3f)).Along(disc, AnimatedProperty.RotationZ, (0, 0), (0.2f, 7), (0.6f, -7), (0.8f, 0)).Loops(),
            new Clip("Hit", 0.5f).Fade(light, 1, 1).Pulse(face, 1.08f).Loops());
        return new() { obj = face.SceneObject, anim = animator, upgrade = mark.SceneObject };
    }
}
