namespace Pelmora.Engine;

/// <summary>Something that sets sizes or places by itself, which the layout of a frame therefore visits.</summary>
[NeedsRectTransform, Tracked]
public abstract class LayoutController : Component
{
    /// <summary>What the layout that starts here went by when it was last carried out; 0 asks for a new one.</summary>
    internal ulong Settled { get; set; }

    protected internal override void OnEnable() => Settled = 0;

    /// <summary>Adds the own settings to what a layout goes by.</summary>
    internal virtual void Describe(ref LayoutMark mark) { }
}

/// <summary>A number that changes when anything put into it does.</summary>
struct LayoutMark
{
    public ulong Value;

    public void Add(ulong part) => Value = (Value ^ part) * 0x9E3779B97F4A7C15 + (Value >> 29) + 1;

    public void Add(float part) => Add(BitConverter.SingleToUInt32Bits(part));

    public void Add(global::System.Numerics.Vector2 part) =>
        Add((ulong)BitConverter.SingleToUInt32Bits(part.X) << 32 | BitConverter.SingleToUInt32Bits(part.Y));
}
