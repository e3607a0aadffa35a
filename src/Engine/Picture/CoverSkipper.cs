namespace Pelmora.Engine;

using System.Numerics;
using System.Runtime.InteropServices;

/// <summary>
/// Holds back what is drawn until its target is finished, and leaves out whatever an opaque picture over the whole view has
/// covered by then. Without a graphics card pixels are what a frame costs, and a popup's stage often hides a whole machine.
/// </summary>
sealed class CoverSkipper : IGraphics
{
    enum Act : byte
    {
        Nothing,
        View,
        Clear,
        ClearMasks,
        Draw,
    }

    record struct Order(Act Act, Rect Viewport = default, Matrix4x4 WorldToClip = default, Color Color = default, DrawState State = default, int Start = 0, int Count = 0);

    readonly List<Order> orders = [];
    readonly List<Vertex> vertices = [];
    Rect viewport;
    Matrix4x4 worldToClip;

    public IGraphics Next { get; set; } = null!;

    public void SetTarget(RenderTexture? target)
    {
        Finish();
        Next.SetTarget(target);
    }

    public void SetView(Rect viewport, in Matrix4x4 worldToClip)
    {
        (this.viewport, this.worldToClip) = (viewport, worldToClip);
        orders.Add(new Order(Act.View, viewport, worldToClip));
    }

    public void Clear(Color color) => orders.Add(new Order(Act.Clear, viewport, Color: color));

    public void ClearMasks() => orders.Add(new Order(Act.ClearMasks));

    public void Draw(ReadOnlySpan<Vertex> quads, in DrawState state)
    {
        if (state is { MaskMode: MaskMode.None, Material: null, Texture: null or { IsOpaque: true, IsDestroyed: false } } && AnyCoversView(quads))
            DropCovered();
        orders.Add(new Order(Act.Draw, viewport, State: state, Start: vertices.Count, Count: quads.Length));
        vertices.AddRange(quads);
    }

    public byte[] ReadPixels(RenderTexture? source, int x, int y, int width, int height)
    {
        Finish();
        return Next.ReadPixels(source, x, y, width, height);
    }

    /// <summary>Hands on all that was held back.</summary>
    public void Finish()
    {
        foreach (ref Order order in CollectionsMarshal.AsSpan(orders))
        {
            switch (order.Act)
            {
                case Act.View: Next.SetView(order.Viewport, order.WorldToClip); break;
                case Act.Clear: Next.Clear(order.Color); break;
                case Act.ClearMasks: Next.ClearMasks(); break;
                case Act.Draw: Next.Draw(CollectionsMarshal.AsSpan(vertices).Slice(order.Start, order.Count), order.State); break;
            }
        }
        orders.Clear();
        vertices.Clear();
    }

    /// <summary>Masks stay, since what comes later may still be cut to them.</summary>
    void DropCovered()
    {
        foreach (ref Order order in CollectionsMarshal.AsSpan(orders))
            if (order.Act is Act.Clear or Act.Draw && order.State.MaskMode != MaskMode.Write && order.Viewport == viewport)
                order.Act = Act.Nothing;
    }

    bool AnyCoversView(ReadOnlySpan<Vertex> quads)
    {
        for (int i = 0; i < quads.Length; i += 4)
            if (CoversView(quads.Slice(i, 4)))
                return true;
        return false;
    }

    /// <summary>It does when it is opaque and has a corner beyond each corner of the view.</summary>
    bool CoversView(ReadOnlySpan<Vertex> quad)
    {
        const float Edge = 0.9999f;
        int corners = 0;
        foreach (ref readonly Vertex corner in quad)
        {
            Vector4 place = Vector4.Transform(corner.Position, worldToClip);
            if (corner.Color >> 24 < 255 || place.Z < 0 || place.Z > place.W || MathF.Min(MathF.Abs(place.X), MathF.Abs(place.Y)) < Edge * place.W)
                return false;
            corners |= 1 << ((place.X > 0 ? 1 : 0) + (place.Y > 0 ? 2 : 0));
        }
        return corners == 0b1111;
    }
}
