namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;

/// <param name="Words">Painted on it, letter below letter.</param>
/// <param name="Icon">A picture's recipe, for its wide end.</param>
public sealed record Wedge(string Words, Tone Tone, string? Icon = null);

/// <summary>What turns of a <see cref="PrizeWheel"/>. Its <see cref="Wheel"/> is told to spin, and on which wedge to stop.</summary>
public sealed class WheelRing
{
    internal WheelRing(Component stand, string name, Wedge[] wedges, float from, float to, int order)
    {
        Wheel = stand.Child<Wheel>(name);
        Wheel.items = [.. wedges.Select(_ => new Wheel.WheelItem())];
        Wheel.direction = Wheel.Direction.Right;
        WheelParts.Weigh(Wheel);
        Wedges = [.. wedges.Select((wedge, i) => Wheel.Sprite(WedgeArt.Of(wedge, from, to, wedges.Length), order, $"wedge {i}").Turned(-i * 360f / wedges.Length))];
    }

    public Wheel Wheel { get; }

    public SpriteRenderer[] Wedges { get; }
}
