/*
 * Builds the pot of a keno machine whose balls fall into two tubes, with the balls, rings and
 * sounds that go with it. AddPot is the way in: it draws the tubes and shapes their collider from
 * the same wall and floor numbers, takes the pot's model ball from AddBall and the rings from
 * AddRing, and stores the results in the fields of the pot and the machine. The board has to be
 * there first, because the rings take their place in the drawing order from it.
 */
namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>The two tubes right of the board. Each is too narrow for two balls side by side, so ten pile up in a zigzag.</summary>
partial class KenoCabinet
{
    const float BallSize = 40;

    const int MostSpecialBalls = 2;

    /// <summary>From the middle of the pot: a tube's two walls.</summary>
    const float InnerWall = 2, OuterWall = 68;

    /// <summary>The floor slopes outwards, so that the first ball always rolls to the same side.</summary>
    const float InnerFloor = -165, OuterFloor = -190;

    /// <summary>Where the tenth ball of a tube lies.</summary>
    static readonly Vector2 topOfPile = new(InnerWall + BallSize / 2, 113);

    /// <param name="name">Of the special ball.</param>
    /// <param name="icon">Rides on the special ball.</param>
    public TPot AddPot<TPot, TBall>(string name, string icon) where TPot : KenoBallPot, new() where TBall : KenoBall, new()
    {
        const float TubeX = (InnerWall + OuterWall) / 2, DropY = 182;
        // The machine has to be a KenoBallGame; any other KenoGame ends here with an
        // InvalidCastException, before anything is built.
        KenoBallGame game = (KenoBallGame)machine;
        RectTransform sight = Window.Box("sight", Width, Height);
        sight.Add<ClipRect>();
        TPot pot = sight.Child<TPot>("pot").At(SideX, 0);
        pot.kenoManager = machine.kenoManager;
        pot.potCollider = pot.Add<PolygonCollider2D>();
        Vector2[] tube = [new(InnerWall, Height), new(InnerWall, InnerFloor), new(OuterWall, OuterFloor), new(OuterWall, Height)];
        // One outline runs through both tubes: down the left outer wall at -68, over its floor to
        // -2, up, across to 2, and down and out to 68. The left half is the right one mirrored, so
        // it must be reversed to keep the points in order. Reverse is called by its class because
        // tube.Reverse() could mean the one that turns the array round in place.
        pot.potCollider.points = [.. Enumerable.Reverse(tube).Select(point => point with { X = -point.X }), .. tube];
        pot.Glow(theme.Accent.WithAlpha(0.3f)).At(0, -40, 220, 520).Twinkling(0.5f, 2.4f);
        pot.pool = pot.Box("pool").SceneObject;
        pot.targetPos_Left = pot.Box("left").At(-TubeX, DropY);
        pot.targetPos_Right = pot.Box("right").At(TubeX, DropY);
        pot.movePool = pot.Box("flying");
        pot.lastBallTarget_L = pot.movePool.Box("left").At(-topOfPile.X, topOfPile.Y);
        pot.lastBallTarget_R = pot.movePool.Box("right").At(topOfPile.X, topOfPile.Y);
        pot.midTarget = pot.movePool.Box("height").At(0, Height / 2);
        pot.ballRef = AddBall<TBall>(pot, icon);
        Clip shut = new("Shut", 0.15f), open = new Clip("Opened", 0.2f).While(KenoBallPot.TRIGGER_OPEN);
        // The floor drops 25 over a width of 66, which makes about 20.7 degrees. The flaps get the
        // same angle, so that they lie along the collider's floor.
        float slope = float.RadiansToDegrees(MathF.Atan2(InnerFloor - OuterFloor, OuterWall - InnerWall));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
        {
            pot.Picture(KenoArt.Tube(), 72, Height - 16).At(side * TubeX, -6);
            RectTransform hinge = pot.Box("hinge").At(side * InnerWall, InnerFloor - 6).Turned(-side * slope);
            hinge.Picture(Art.Fill(), 72, 14).At(side * TubeX, 0);
            // Both flaps hang from the inner wall, so the sign of the side mirrors their turn.
            // Each clip begins at the angle where the other ends, which avoids a jump between
            // them.
            shut.Turn(hinge, -side * 88, -side * slope);
            open.Turn(hinge, -side * slope, -side * 88);
        }
        pot.animator = pot.Animate(shut, open);
        pot.Picture(Art.Plate(Tone.Red), SideWidth - 2, 46).At(0, DropY).Label(name, 22).At(0, 1, SideWidth - 24, 30);
        AddGlobe(icon);
        game.lastBallRings = [.. Enumerable.Range(0, MostSpecialBalls).Select(_ => AddRing(icon))];
        game.kenoBallPot = pot;
        // Half the window is 205, so a ball starts with its middle at 245, wholly above the upper
        // edge.
        game.targetBallPos = Window.Box("ball start").At(0, Height / 2 + BallSize);
        game.serverPickSound = game.Sound(Sounds.Pop).With(sound => sound.volume = 0.5f);
        game.normalMatchSound = game.Sound(Sounds.Coin);
        game.userPickSound = game.Sound(Sounds.Toggle);
        return pot;
    }

    /// <summary>
    /// Needs machine.kenoManager, which the constructor sets through AddBoard.
    /// </summary>
    LastBallRing AddRing(string icon)
    {
        LastBallRing ring = Window.Child<LastBallRing>("last ball").Hidden();
        // Right above the board, so that nothing else is covered.
        ring.Transform.SiblingIndex = machine.kenoManager.Transform.SiblingIndex + 1;
        Image line = ring.Picture(KenoArt.Ring(style)).Breathing(0.08f, 0.7f);
        line.Picture(Art.Icon(icon, 28)).At(-23, 21);
        return ring;
    }

    TBall AddBall<TBall>(Component pot, string icon) where TBall : KenoBall, new()
    {
        TBall ball = pot.Item<TBall>("ball", BallSize, BallSize);
        ball.rigidBody = ball.Add<Body2D>();
        // The body's radius is scaled by Placing.Unit, unlike the sizes of pictures; a new
        // BallSize reaches both from here.
        ball.rigidBody.radius = BallSize / 2 * Placing.Unit;
        RectTransform rolling = ball.Box("rolling");
        ball.rigidBody.rolling = rolling;
        // The order counts: drawn, gold, special, special with a hit. Only the first two are
        // inside the rolling box; the special looks stay outside it, so their icon isn't tied to
        // its turning.
        ball.balls = [rolling.Picture(KenoArt.Ball(style.Drawn, BallSize)).SceneObject, rolling.Picture(KenoArt.Ball(Tone.Gold, BallSize)).SceneObject, AddSpecial(false), AddSpecial(true)];
        // Made after all four looks, so that the number lies over whichever is shown.
        ball.ballNumbers = [ball.BallNumber(BallSize)];
        ball.curve = Curves.Ease(Ease.InOutSine);
        ball.ballBoundSound = ball.Sound(Sounds.WheelTick).With(sound => sound.volume = 0.35f);
        return ball;

        SceneObject AddSpecial(bool hasHit)
        {
            RectTransform look = ball.Box("special").Hidden();
            look.Glow(Color.Hex(hasHit ? "ffd24a" : "ff5a4a"), hasHit ? 150 : 110).Twinkling(0.5f, 0.5f);
            look.Picture(KenoArt.Ball(Tone.Red, BallSize + 8)).Turning(1.5f);
            look.Picture(Art.Icon(icon, 34)).At(0, 27).Swaying(10, 0.8f);
            if (hasHit)
                look.Burst(14, 420, Art.Star());
            return look.SceneObject;
        }
    }
}
