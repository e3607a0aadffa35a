namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;

/// <param name="Words">Painted on it, letter below letter. Empty where code writes the value: see <see cref="WheelRing.Labels"/>.</param>
/// <param name="Icon">A picture's recipe, for its wide end.</param>
public sealed record Wedge(string Words, Tone Tone, string? Icon = null);

/// <summary>What turns of a <see cref="PrizeWheel"/>. Its <see cref="Wheel"/> is told to spin, and on which wedge to stop.</summary>
public sealed class WheelRing
{
    readonly float from, to;

    internal WheelRing(Component stand, string name, Wedge[] wedges, float from, float to, int order)
    {
        this.from = from;
        this.to = to;
        Wheel = stand.Child<Wheel>(name);
        Wheel.items = [.. wedges.Select(_ => new Wheel.WheelItem())];
        Wheel.direction = Wheel.Direction.Right;
        WheelParts.Weigh(Wheel);
        Wedges = [.. wedges.Select((wedge, i) => Wheel.Sprite(WedgeArt.Of(wedge, from, to, wedges.Length), order, $"wedge {i}").Turned(-i * 360f / wedges.Length))];
    }

    public Wheel Wheel { get; }

    public SpriteRenderer[] Wedges { get; }

    /// <summary>A text along each wedge, for values that go with the bet. They are made when they are first asked for.</summary>
    public WorldText[] Labels => field ??= [.. Wedges.Select(wedge =>
    {
        float middle = float.Lerp(from, to, 0.56f), size = MathF.Min((to - from) * 0.3f, middle * MathF.Tau / Wedges.Length * 0.6f);
        return wedge.Letters("", size, wedge.SortingOrder + 1, Fonts.White).At(0, middle, (to - from) * 0.72f, size * 1.25f).Turned(90);
    })];
}
