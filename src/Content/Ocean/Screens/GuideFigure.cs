/*
 * Draws an octopus from vector shapes and joins the pieces into a figure with four looping clips.
 * Each sprite property paints one part; PutInto hangs the parts on a tree of body, arms and head,
 * and asks Move for each clip. Move describes motion as keys over time, nearly all of them from
 * Wave. Joints come before clips, because the clips refer to the joints.
 */
namespace Pelmora.Content;

using Pelmora.Engine;
using SkiaSharp;

/// <summary>Captain Inkwell: an old octopus with cap, monocle and moustache. He faces right.</summary>
static class GuideFigure
{
    /// <summary>
    /// These are both the clip names given to the figure and the names by which Guide's steps ask
    /// for them.
    /// </summary>
    public const string Idle = "idle", Swim = "swim", Talk = "talk", Point = "point";

    /// <summary>
    /// Several formulas are centred on (Arms - 1) / 2, here 2.5. AddArm also names arms 2 and 3
    /// outright as the middle pair, so another count needs a change there too.
    /// </summary>
    const int Arms = 6;

    static readonly Shades skin = Shades.Of(Ink.Rgb("f2608e"));

    static Sprite Head => Art.Draw(new Picture("guide-head", 170, 160, c =>
    {
        using SKPath dome = Shapes.Svg("M85 6 C140 6 166 48 162 88 C159 120 140 132 134 146 Q85 162 36 146 C30 132 11 120 8 88 C4 48 30 6 85 6Z");
        // The outline is drawn first and the filling over it, so only the outer half of the 6 wide
        // line stays visible. The other parts do the same.
        c.Draw(dome, Ink.Line(skin.Edge, 6));
        c.Draw(dome, Ink.Round(68, 52, 120, skin.Light, skin.Main, skin.Dark));
        foreach ((float x, float y, float radius) in ((float, float, float)[])[(26, 66, 6), (36, 50, 4), (22, 84, 3.5f), (146, 58, 4.5f)])
            c.Disc(x, y, radius, Ink.Fill(skin.Dark.Fade(0.45f)));
        c.Oval(42, 112, 13, 8, Ink.Fill(Ink.Rgb("ffd0b0", 0.6f)).Soft(3));
        c.Oval(140, 112, 11, 8, Ink.Fill(Ink.Rgb("ffd0b0", 0.6f)).Soft(3));
    }));

    static Sprite Arm => Art.Draw(new Picture("guide-arm", 84, 124, c =>
    {
        using SKPath curl = Shapes.Svg("M8 12 Q22 -2 38 12 C40 44 30 70 42 90 C50 102 66 98 64 86 C63 78 54 80 54 76 C58 64 78 68 79 86 C80 116 40 128 22 100 C6 74 8 44 8 12Z");
        c.Draw(curl, Ink.Line(skin.Edge, 5));
        c.Draw(curl, Ink.Down(0, 120, skin.Dark, skin.Main, skin.Light));
        foreach ((float x, float y, float radius) in ((float, float, float)[])[(17, 52, 5), (19, 70, 5), (26, 89, 4.6f), (39, 104, 4), (56, 107, 3.4f), (69, 97, 2.6f)])
            c.Disc(x, y, radius, Ink.Fill(Ink.Rgb("ffe6d8")));
    }));

    static Sprite Eyes => Art.Draw(new Picture("guide-eyes", 100, 50, c =>
    {
        foreach (float x in (float[])[25, 74])
        {
            c.Oval(x, 25, 19, 22, Ink.Fill(skin.Edge));
            c.Oval(x, 25, 17, 20, Ink.Fill(SKColors.White));
            // The irises and pupils sit 4 right of the centre of the whites, which turns his gaze
            // the way he faces.
            c.Disc(x + 4, 28, 11, Ink.Fill(Ink.Rgb("1a9ab8")));
            c.Disc(x + 4, 28, 7, Ink.Fill(Ink.Night));
            c.Disc(x, 22, 3.6f, Ink.Fill(SKColors.White));
        }
    }));

    static Sprite Monocle => Art.Draw(new Picture("guide-monocle", 76, 100, c =>
    {
        using SKPath chain = Shapes.Svg("M54 44 Q76 74 52 96");
        c.Draw(chain, Ink.Line(Ink.Rgb("ffd04a"), 2));
        c.Disc(32, 32, 26, Ink.Fill(Ink.Rgb("d0f6ff", 0.22f)));
        // A dark ring 7 wide under a gold one 4 wide leaves a dark rim of 1.5 on either side.
        c.Disc(32, 32, 26, Ink.Line(Ink.Rgb("6a2a00"), 7));
        c.Disc(32, 32, 26, Ink.Line(Ink.Rgb("ffd04a"), 4));
    }));

    static Sprite Moustache => Art.Draw(new Picture("guide-moustache", 112, 40, c =>
    {
        using SKPath hair = Shapes.Svg("M56 10 C42 -2 30 22 14 18 C8 16 8 10 10 6 C-4 18 10 38 34 33 Q50 30 56 21 Q62 30 78 33 C102 38 116 18 102 6 C104 10 104 16 98 18 C82 22 70 -2 56 10Z");
        c.Draw(hair, Ink.Line(Ink.Rgb("4a5a80"), 3.5f));
        c.Draw(hair, Ink.Down(4, 34, SKColors.White, Ink.Rgb("c8d8f0")));
    }));

    static Sprite Mouth => Art.Draw(new Picture("guide-mouth", 32, 30, c =>
    {
        c.Oval(16, 14, 14, 13, Ink.Fill(skin.Edge));
        c.Oval(16, 20, 8, 5, Ink.Fill(Ink.Rgb("ff9a8a")));
    }));

    static Sprite Cap => Art.Draw(new Picture("guide-cap", 150, 84, c =>
    {
        using SKPath top = Shapes.Svg("M26 52 C-6 30 20 8 76 5 C132 4 154 28 122 52Z"), peak = Shapes.Svg("M30 60 L122 58 Q146 68 140 76 Q84 86 30 66Z");
        c.Draw(top, Ink.Line(Ink.Rgb("0a2468"), 5));
        c.Draw(top, Ink.Down(5, 52, SKColors.White, Ink.Rgb("c4dcf4")));
        c.Draw(peak, Ink.Down(58, 82, Ink.Rgb("24407c"), Ink.Night));
        c.Box(new SKRect(23, 46, 125, 64), 6, Ink.Fill(Ink.Rgb("123a8e")));
        c.Box(new SKRect(24, 58, 124, 62), 2, Ink.Fill(Ink.Rgb("ffd04a")));
        using SKPath star = Shapes.Star(84, 36, 16, soften: 2);
        c.Draw(star, Ink.Line(Ink.Rgb("6a2a00"), 3));
        c.Draw(star, Ink.Down(20, 52, Ink.Rgb("fffbd0"), Ink.Rgb("ffb114")));
    }));

    public static SkeletonPlayback PutInto(Component parent)
    {
        Transform parts = SceneObject.Blueprint("captain").Transform;
        Transform body = parts.Child<Transform>("body");
        // The numbers given to Sprite set the layers: arms 0 and 1, head 2, eyes and mouth 3,
        // monocle 4, moustache 5, cap 6.
        Transform[] arms = [.. Enumerable.Range(0, Arms).Select(i => AddArm(body, i))];
        Transform head = body.Child<Transform>("head");
        head.Sprite(Head, 2).At(0, 22);
        Transform eyes = head.Sprite(Eyes, 3).At(8, 20).Transform, mouth = head.Sprite(Mouth, 3).At(9, -30).Transform;
        head.Sprite(Monocle, 4).At(39, 2);
        Transform moustache = head.Sprite(Moustache, 5).At(9, -16).Transform, cap = head.Sprite(Cap, 6).At(-4, 92).Transform;

        // The arguments are length, swing of the arms, lean of the body and syllables. Zero
        // syllables means a still mouth and no gesture.
        return new Figure("captain", parts).Moves(Move(Idle, 3, 9, 0, 0), Move(Swim, 0.9f, 24, -16, 0), Move(Talk, 2.4f, 11, 3, 8), Move(Point, 2.4f, 8, -5, 8)).PutInto(parent);

        Clip Move(string name, float seconds, float swing, float lean, int syllables)
        {
            // A talking mouth scales between 0.4 and 1.1, once per syllable, and the moustache
            // beats half as often; Math.Max keeps at least one wave when there are no syllables.
            // The blink has fixed keys from 1.5 to 1.68 seconds, so a clip that blinks must last
            // longer than that. The swim lasts 0.9 and therefore keeps the eyes open.
            Clip clip = new Clip(name, seconds).Loops()
                .Along(body, AnimatedProperty.RotationZ, Wave(seconds, lean, 3, 0))
                .Along(head, AnimatedProperty.Scale, Wave(seconds, 1, name == Swim ? 0.05f : 0.02f, 0.25f))
                .Along(cap, AnimatedProperty.RotationZ, Wave(seconds, 8, 3, 0.2f))
                .Along(moustache, AnimatedProperty.RotationZ, Wave(seconds, 0, syllables > 0 ? 5 : 1, 0, Math.Max(1, syllables / 2)))
                .Along(mouth, AnimatedProperty.Scale, Wave(seconds, syllables > 0 ? 0.75f : 0.5f, syllables > 0 ? 0.35f : 0, 0, Math.Max(1, syllables)))
                .Along(eyes, AnimatedProperty.ScaleY, name == Swim ? [(0, 1), (seconds, 1)] : [(0, 1), (1.5f, 1), (1.58f, 0.1f), (1.68f, 1), (seconds, 1)]);
            foreach ((int i, Transform arm) in arms.Index())
            {
                // In swimming all arms beat together; at rest a wave runs through them. The last one does the pointing.
                float spread = (i - (Arms - 1) / 2f) * 22;
                // The last arm, on his right-hand edge of the picture, gestures in the clips that
                // have syllables.
                bool gestures = i == Arms - 1 && syllables > 0;
                // The spread runs from -55 for arm 0 to 55 for arm 5. In the swim, swing * spread
                // / 55 gives the outer arms the full 24 in opposite directions and arm 2 only
                // -4.8, so the two sides mirror each other. At rest each arm lags its neighbour by
                // 0.17 of a turn. The gesturing arm swings by 18 around 48 when pointing or 112
                // when talking, three times per clip.
                clip.Along(arm, AnimatedProperty.RotationZ, name == Swim
                    ? Wave(seconds, spread * 0.7f - 14, swing * spread / 55, 0)
                    : Wave(seconds, gestures ? (name == Point ? 48 : 112) : spread, gestures ? 18 : swing, i * 0.17f, gestures ? 3 : 1));
            }
            return clip;
        }
    }

    /// <summary>
    /// Places a joint and hangs the arm below it, so that turning the joint swings the arm from its
    /// top. The joints stand 17 apart, from -42.5 to 42.5; the left three are mirrored, and the
    /// middle two are drawn in front of the rest.
    /// </summary>
    static Transform AddArm(Transform body, int index)
    {
        float side = index < Arms / 2 ? -1 : 1;
        Transform joint = body.Child<Transform>("arm").At((index - (Arms - 1) / 2f) * 17, -36);
        joint.Sprite(Arm, index is 2 or 3 ? 1 : 0).At(side * 19, -48).FlipX = side < 0;
        return joint;
    }

    /// <summary>
    /// Samples a sine with eight steps per wave and returns pairs of time and value. With 0.9
    /// seconds, middle -16, swing 3 and phase 0 there are nine keys 0.1125 apart; key 2, at 0.225,
    /// is a quarter turn and gives -13. Since times is a whole number, the last key equals the
    /// first and the loop has no jump.
    /// </summary>
    static (float, float)[] Wave(float seconds, float middle, float swing, float phase, int times = 1)
    {
        int points = 8 * times;
        return [.. Enumerable.Range(0, points + 1).Select(i => (seconds * i / points, middle + swing * MathF.Sin((i / 8f + phase) * MathF.Tau)))];
    }
}
