namespace Pelmora.Content;

using System.Numerics;
using Keltro.Tutorial;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame.Sound;

/// <summary>What the chapters of the tutorial are made of: the captain with his words, and a spot of light with a hand.</summary>
static class LessonParts
{
    const string Night = "04102e";
    const float Darkness = 0.62f;

    /// <summary>From any place on the screen to beyond its edges.</summary>
    const float Reach = 3000;

    const float BalloonWidth = 520, BalloonHeight = 150;

    /// <summary>The dark with a soft, rounded hole, to be sliced.</summary>
    static Sprite Hole => Art.Draw(new Picture("lesson-hole", 160, 160, c =>
    {
        c.Clear(Ink.Rgb(Night, Darkness));
        using SKPaint eraser = Ink.Fill(SKColors.White).Soft(5);
        eraser.BlendMode = SKBlendMode.DstOut;
        c.DrawRoundRect(new SKRect(16, 16, 144, 144), 56, 56, eraser);
    })
    { Border = new Vector4(78) });

    static Sprite Ring => Art.Draw(new Picture("lesson-ring", 160, 160, c =>
    {
        SKRect box = new(16, 16, 144, 144);
        c.Box(box, 56, Ink.Line(Ink.Rgb("ffc83a"), 10).Soft(5));
        c.Box(box, 56, Ink.Line(Ink.Rgb("fff6c0"), 4));
    })
    { Border = new Vector4(78) });

    /// <summary>The panel of the chapter's next step.</summary>
    public static RectTransform Step(this BaseTutorial chapter, string name, Component? parent = null)
    {
        RectTransform panel = (parent ?? chapter).Box(name).Filling();
        chapter.stepList.Add(panel.SceneObject);
        return panel;
    }

    public static Image Dark(this Component parent) => parent.Picture(Art.White(), "dark").Tinted(Color.Hex(Night).WithAlpha(Darkness));

    /// <summary>The captain alone; he swims in when he is shown.</summary>
    public static RectTransform Captain(this Component parent, string motion, bool facesLeft = false, bool enters = true)
    {
        RectTransform place = parent.Box(MissionPassChapter.GuideName), body = place.Box("body"), figure = body.Box("figure");
        figure.LocalScale = new Vector3(facesLeft ? -1 : 1, 1, 1);
        GuideFigure.PutInto(figure.Floating(6)).initialAnimation = motion;
        if (enters)
            place.Animate(new Clip("Enter", 0.45f).Move(body, new(facesLeft ? 160 : -160, -90), default, Ease.OutBack).Fade(body, 0, 1, end: 0.15f));
        return place;
    }

    /// <summary>His words under a heading, in a balloon that lies above him and to one side.</summary>
    /// <param name="x">Where he is.</param>
    public static Text Balloon(this Component parent, string heading, string words, float x, float y, bool facesLeft = false)
    {
        float side = facesLeft ? -1 : 1;
        RectTransform balloon = parent.Speech("speech", BalloonWidth, BalloonHeight, -side * 190);
        balloon.Parent!.At(x + side * 250, y + 205);
        float headingWidth = 70 + heading.Length * 16;
        balloon.Picture(Art.Plate(Tone.Coral), headingWidth, 52).At(0, BalloonHeight / 2 + 6).Label(heading, 27).At(0, 3, headingWidth - 30, 38);
        balloon.Sound(Sounds.Pop).triggerType = AudioTriggerType.OnEnable;
        return balloon.Said(words, 25).At(0, -6);
    }

    /// <summary>The captain and his balloon.</summary>
    public static Text Says(this Component parent, string heading, string words, float x, float y, bool facesLeft = false, string motion = GuideFigure.Point)
    {
        parent.Captain(motion, facesLeft).At(x, y);
        return parent.Balloon(heading, words, x, y, facesLeft);
    }

    /// <summary>The same along the lower edge, for when the middle of the screen has to stay in view.</summary>
    public static void SaysBelow(this Component parent, string heading, string words, bool facesLeft = false)
    {
        const float X = 490, Y = -205;
        float side = facesLeft ? -1 : 1;
        Transform balloon = parent.Says(heading, words, -side * X, Y, facesLeft).Transform.Parent!;
        balloon.Parent!.At(side * (BalloonWidth / 2 + 125 - X), Y - 25);
        balloon.FindChild("beak")!.At(-side * (BalloonWidth / 2 + 6), 14).Turned(-side * 90);
    }

    /// <summary>Darkens all but an area, and puts a ring around it.</summary>
    public static RectTransform Spot(this Component parent, float width, float height)
    {
        // The soft edge lies within the picture.
        const float Edge = 32;
        float w = width + Edge, h = height + Edge;
        RectTransform spot = parent.Box("spot");
        spot.Picture(Hole, w, h);
        foreach (int side in (int[])[-1, 1])
        {
            spot.Dark().At(side * (w + Reach) / 2, 0, Reach, h);
            spot.Dark().At(0, side * (h + Reach) / 2, 2 * Reach, Reach);
        }
        spot.Picture(Ring, w, h).Twinkling(0.45f, 1);
        spot.Animate(new Clip("Show", 0.25f).Fade(spot, 0, 1));
        return spot;
    }

    /// <summary>A hand that keeps tapping the middle of its parent, from the direction given in degrees: 0 is from below.</summary>
    public static RectTransform Hand(this Component parent, float degrees, float distance)
    {
        const float Size = 104, Beat = 0.9f;
        RectTransform arm = parent.Box("hand").Turned(degrees);
        Image hand = arm.Picture(Art.Icon("backhand-index-pointing-up-light-skin-tone", 128), Size, Size).At(6, -distance - Size / 2);
        float rest = hand.RectTransform.AnchoredPosition.Y;
        arm.Animate(new Clip("Tap", Beat).Along(hand, AnimatedProperty.AnchoredY, (0, rest - 26), (Beat * 0.4f, rest), (Beat, rest - 26)).Loops());
        return arm;
    }

    /// <summary>An unseen button that clicks like any other.</summary>
    public static Button Tap(this Component parent, float width, float height, Action action)
    {
        Button button = parent.TouchArea("go on", width, height).Click(action);
        button.clicked.Bind(parent.Sound(Sounds.Click), nameof(SoundPlayer.Play));
        return button;
    }

    /// <summary>A spot on something of the game, with a hand; touching it goes on.</summary>
    public static void PointAt(this Component panel, TutorialSpot.Target target, float width, float height, float handDegrees, Action action)
    {
        RectTransform spot = panel.Spot(width, height);
        spot.Add<TutorialSpot>().target = target;
        spot.Hand(handDegrees, MathF.Min(width, height) * 0.3f);
        spot.Tap(width, height, action);
    }
}
