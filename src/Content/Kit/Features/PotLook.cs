namespace Pelmora.Content;

using Pelmora.Engine;

/// <summary>
/// A vessel in the world, 240 across unless its root is scaled, with a pile of treasure that rises out of it. It has no animator of its
/// own: its clips go under the names that a machine's code asks for into <c>Root.AnimateFromRest</c>, or into a <see cref="Figure"/>.
/// </summary>
public sealed class PotLook
{
    /// <summary>The local heights of <see cref="Pile"/>.</summary>
    public const float Empty = -0.4f, Full = 0.8f;

    const float MouthY = 62;

    /// <param name="vessel">One of <see cref="PotArt"/>, or 240 x 200 with its opening 38 below the top.</param>
    /// <param name="treasure">What it fills with; coins by default.</param>
    public PotLook(Component parent, Sprite vessel, Color light, string? treasure = null, int order = SortingOrders.Display - 20)
    {
        Root = parent.Child<Transform>("pot");
        Glow = Root.Light(Art.Glow(), light.WithAlpha(0.3f), 400, order).At(0, 40);
        Body = Root.Child<Transform>("body");
        Body.Sprite(PotArt.Opening(), order + 1).At(0, MouthY);
        Pile = Body.Child<Transform>("heights").At(0, 44).Scaled(0.6f).Child<Transform>("pile").At(0, Empty / Placing.Unit);
        Pile.Sprite(PotArt.Pile(treasure), order + 2).Scaled(1 / 0.6f);
        Body.Sprite(vessel, order + 3, "vessel");
        Body.Sparkles(170, 70, 4).At(0, MouthY + 20).SortingOrder = order + 4;
        Mouth = Root.Child<Transform>("mouth").At(0, MouthY + 14);
        Flash = Mouth.Light(Art.Glow(), Color.White.WithAlpha(0), 300, order + 5);
        Fountain = Mouth.CoinFountain(46, 760).Hidden();
        Fountain.SortingOrder = order + 2;
    }

    public Transform Root { get; }

    /// <summary>Vessel and pile, which shake together.</summary>
    public Transform Body { get; }

    /// <summary>For code that moves it itself; otherwise see <see cref="Holding"/>.</summary>
    public Transform Pile { get; }

    /// <summary>Where things fly to.</summary>
    public Transform Mouth { get; }

    public SpriteRenderer Glow { get; }

    public SpriteRenderer Flash { get; }

    public Particles Fountain { get; }

    /// <summary>Breathes, over and over.</summary>
    public Clip Rest(string name) => new Clip(name, 2.4f).Pulse(Body, 1.02f).Along(Glow, AnimatedProperty.Alpha, (0, 0.3f), (1.2f, 0.55f), (2.4f, 0.3f)).Loops();

    /// <summary>Gives way under something that falls in.</summary>
    public Clip Catch(string name) => new Clip(name, 0.45f).Fade(Flash, 0.9f, 0)
        .Along(Body, AnimatedProperty.ScaleY, (0, 1), (0.1f, 0.9f), (0.26f, 1.07f), (0.45f, 1))
        .Along(Body, AnimatedProperty.ScaleX, (0, 1), (0.1f, 1.08f), (0.26f, 0.97f), (0.45f, 1));

    /// <summary>Rattles as if about to burst, over and over.</summary>
    public Clip Tremble(string name) => new Clip(name, 0.2f).Fade(Glow, 1, 1).Along(Body, AnimatedProperty.RotationZ, (0, -4), (0.1f, 4), (0.2f, -4)).Loops();

    /// <summary>Jumps, and throws out coins.</summary>
    public Clip Burst(string name, float seconds = 2) => new Clip(name, seconds).Show(Fountain).Fade(Glow, 1, 1)
        .Along(Flash, AnimatedProperty.Alpha, (0, 0), (0.3f, 1), (seconds, 0))
        .Along(Body, AnimatedProperty.Scale, (0, 1), (0.2f, 0.88f), (0.36f, 1.18f), (0.6f, 1), (seconds, 1))
        .Along(Body, AnimatedProperty.RotationZ, [.. Enumerable.Range(0, 17).Select(i => (seconds * i / 16, i % 16 == 0 ? 0f : i % 2 * 8 - 4))]);

    /// <summary>Adds the pile's height to a clip, as shares from 0 to 1: it rises where the two differ.</summary>
    public Clip Holding(Clip clip, float from, float to) =>
        clip.Along(Pile, AnimatedProperty.PositionY, (0, float.Lerp(Empty, Full, from)), (clip.Seconds, float.Lerp(Empty, Full, to)));
}
