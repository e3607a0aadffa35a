namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>
/// A machine's wheel in the world, of one ring or two. It is drawn as one, at its group's order; the orders of its parts count within it.
/// The first wedge of a ring stands at the pointer, the others follow with the clock.
/// </summary>
public sealed class PrizeWheel
{
    /// <summary>A wedge that code lifts above <see cref="ShadeOrder"/> stands out of the <see cref="Shade"/>.</summary>
    public const int WedgeOrder = 1, ShadeOrder = 10;

    const int InnerOrder = 22, RimOrder = 30;

    /// <summary>Radii, as shares of the size.</summary>
    const float Outside = 0.465f, Between = 0.27f, Hub = 0.1f;

    /// <param name="hub">A picture's recipe.</param>
    public PrizeWheel(Component parent, float size, Wedge[] outer, string hub, Wedge[]? inner = null, int order = SortingOrders.Display)
    {
        Root = parent.Child<Transform>("wheel");
        Root.Add<SortingGroup>().sortingOrder = order;
        Outer = new WheelRing(Root, "outer", outer, size * (inner is null ? Hub : Between), size * Outside, WedgeOrder);
        Shade = Root.Sprite(WedgeArt.Disc(), ShadeOrder, "shade").Scaled(size * 2 * Outside / 128).Tinted(Color.Hex("0a0420").WithAlpha(0));
        if (inner is not null)
        {
            Inner = new WheelRing(Root, "inner", inner, size * Hub, size * Between, InnerOrder);
            Inner.Wheel.direction = Wheel.Direction.Left;
            Root.Sprite(WedgeArt.Hoop(size * Between), RimOrder - 1, "hoop");
            WheelParts.AddPointer(Root, Inner.Wheel, size * 0.7f, RimOrder).At(0, size * (Between + 0.012f));
        }
        Frame = Root.Sprite(WedgeArt.Outline(size * Hub, size * Outside, outer.Length), RimOrder - 2, "winner").Hidden();
        Frame.SharedMaterial = LightParts.Shining();
        WheelParts.AddRim(Root.Child<Transform>("rim"), size, RimOrder);
        Emblem = Root.Sprite(Art.Icon(hub, size * 0.22f), RimOrder + 4, "emblem");

        // Its tip ends above the first digit of the wedge that it points at.
        WheelParts.AddPointer(Root, Outer.Wheel, size, RimOrder).Scaled(0.7f);
    }

    public Transform Root { get; }

    public WheelRing Outer { get; }

    public WheelRing? Inner { get; }

    /// <summary>Darkens the outer ring; invisible until it is faded in.</summary>
    public SpriteRenderer Shade { get; }

    /// <summary>Light around the wedges at the pointer; hidden.</summary>
    public SpriteRenderer Frame { get; }

    public SpriteRenderer Emblem { get; }

    /// <summary>A way to turn whose last turns take over the speed of the spin, so that nothing jerks.</summary>
    /// <param name="crawl">From 2, where it slows evenly, to 3, where it creeps over the last pins.</param>
    public static WheelVariation Variation(float speed, int lastTurns, float crawl = 2.5f) => new()
    {
        Name = $"{speed} {lastTurns} {crawl}",
        speed = speed,
        accelerateTime = 0.9f,
        accelerateAnimation = Curves.Ease(Ease.InQuad),
        decelerateSpinCount = lastTurns,
        decelerateTime = crawl * lastTurns * 360 / (Wheel.SPEED_RANGE * speed),
        decelerateAnimation = new Curve(new CurveKey(0, 0, 0, crawl), new CurveKey(1, 1)),
    };

    /// <summary>The wedge at the pointer blinks, over and over.</summary>
    /// <param name="shade">How dark the others get; 0 unless code lifts the winner.</param>
    public Clip Result(string name, float shade = 0, float seconds = 0.5f) => new Clip(name, seconds).Show(Frame).Fade(Shade, shade, shade)
        .Along(Frame, AnimatedProperty.Alpha, (0, 1), (seconds / 2, 0.3f), (seconds, 1)).Pulse(Emblem, 1.2f).Loops();
}
