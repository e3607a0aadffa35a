namespace Pelmora.Engine;

using System.Numerics;

public enum ImageType
{
    Simple,

    /// <summary>Borders keep their size.</summary>
    Sliced,
    Tiled,
    Filled,
}

public enum FillMethod
{
    Horizontal,
    Vertical,
    Radial90,
    Radial180,
    Radial360,
}

/// <summary>A sprite in a user interface.</summary>
public sealed partial class Image : Graphic
{
    [Authored] Sprite? sprite;
    [Authored] ImageType type;
    [Authored] bool preserveAspect;
    [Authored] FillMethod fillMethod = FillMethod.Radial360;
    [Authored] int fillOrigin;
    [Authored] float fillAmount = 1;
    [Authored] float pixelsPerUnitMultiplier = 1;
    Sprite? stateSprite;

    public Sprite? Sprite { get => sprite; set => SetShape(ref sprite, value); }

    public ImageType Type { get => type; set => SetShape(ref type, value); }

    public bool PreserveAspect { get => preserveAspect; set => SetLook(ref preserveAspect, value); }

    public FillMethod FillMethod { get => fillMethod; set => SetLook(ref fillMethod, value); }

    /// <summary>
    /// Where the filling begins: left or bottom 0, right or top 1; for radial kinds, which go clockwise, bottom 0, right 1, top 2,
    /// left 3; for quarters the corner that follows: lower left 0, lower right 1, upper right 2, upper left 3.
    /// </summary>
    public int FillOrigin { get => fillOrigin; set => SetLook(ref fillOrigin, value); }

    /// <summary>0 to 1; what is no number counts as 0.</summary>
    public float FillAmount { get => fillAmount; set => SetLook(ref fillAmount, float.IsFinite(value) ? Math.Clamp(value, 0, 1) : 0); }

    /// <summary>Above 1, sliced borders get thinner.</summary>
    public float PixelsPerUnitMultiplier { get => pixelsPerUnitMultiplier; set => SetShape(ref pixelsPerUnitMultiplier, value); }

    public override Texture? Texture => Shown?.Texture;

    /// <summary>What a control shows instead of the sprite while it is in a certain state.</summary>
    internal Sprite? StateSprite { get => stateSprite; set => SetLook(ref stateSprite, value); }

    Sprite? Shown => stateSprite.OrNull() ?? sprite.OrNull();

    /// <summary>The sprite's own size; where borders allow for less, only they count.</summary>
    public override Vector2 PreferredSize => type is ImageType.Sliced or ImageType.Tiled && sprite.Exists() && sprite.Border != Vector4.Zero
        ? new Vector2(sprite.Border.X + sprite.Border.Z, sprite.Border.Y + sprite.Border.W) * PixelUnit(sprite) : NativeSize;

    Vector2 NativeSize => sprite.Exists() ? sprite.Size * (ReferencePixelsPerUnit / sprite.PixelsPerUnit) : Vector2.Zero;

    float ReferencePixelsPerUnit => RootCanvas?.ReferencePixelsPerUnit ?? 100;

    /// <summary>Makes the rectangle as large as the sprite.</summary>
    public void SetNativeSize()
    {
        if (sprite.Exists())
            RectTransform.SetSize(NativeSize);
    }

    protected internal override void Build(Geometry geometry)
    {
        Rect rect = RectTransform.Rect;
        if (Shown is not { } shown)
            Fill(geometry, rect, rect, new Rect(0, 0, 1, 1));
        else if (type == ImageType.Sliced && shown.Border != Vector4.Zero)
            SpriteShapes.AddSliced(geometry, shown, rect, PixelUnit(shown), ShownColor);
        else if (type == ImageType.Tiled)
            SpriteShapes.AddTiled(geometry, shown, rect, PixelUnit(shown), ShownColor);
        else
            BuildWhole(geometry, shown, preserveAspect ? InProportion(rect, shown.Size) : rect);
    }

    void BuildWhole(Geometry geometry, Sprite shown, Rect whole)
    {
        Vector2 pixel = whole.Size / Vector2.Max(shown.Size, Vector2.One);
        Rect seen = new(whole.Min + new Vector2(shown.Margin.X, shown.Margin.Y) * pixel, shown.Area.Size * pixel);
        Fill(geometry, whole, seen, shown.Uv);
    }

    /// <summary>How large a pixel of a sprite is where it isn't stretched.</summary>
    float PixelUnit(Sprite shown) => ReferencePixelsPerUnit / (shown.PixelsPerUnit * MathF.Max(0.01f, pixelsPerUnitMultiplier));

    void Fill(Geometry geometry, Rect whole, Rect seen, Rect uv)
    {
        if (type == ImageType.Filled && fillAmount < 1)
            PartialFill.Add(geometry, whole, seen, uv, fillMethod, fillOrigin, fillAmount, ShownColor);
        else
            geometry.AddRect(seen, uv, ShownColor);
    }

    /// <summary>The largest rectangle of the sprite's proportions; the pivot decides where the rest stays free.</summary>
    Rect InProportion(Rect rect, Vector2 size)
    {
        if (size.X <= 0 || size.Y <= 0 || rect.Width <= 0 || rect.Height <= 0)
            return rect;
        size *= MathF.Min(rect.Width / size.X, rect.Height / size.Y);
        return new Rect(rect.Min + (rect.Size - size) * RectTransform.Pivot, size);
    }
}

/// <summary>A whole texture, or a part of it, in a user interface.</summary>
public sealed class TextureImage : Graphic
{
    [Authored] Texture? texture;
    [Authored] Rect uv = new(0, 0, 1, 1);

    public override Texture? Texture => texture.OrNull();

    public Rect Uv
    {
        get => uv;
        set
        {
            uv = value;
            MarkChanged();
        }
    }

    public void SetTexture(Texture? value)
    {
        texture = value;
        MarkChanged();
    }

    protected internal override void Build(Geometry geometry) => geometry.AddRect(RectTransform.Rect, uv, ShownColor);
}
