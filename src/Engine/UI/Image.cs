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
    [Authored] bool fillCenter = true;
    [Authored] FillMethod fillMethod = FillMethod.Radial360;
    [Authored] int fillOrigin;
    [Authored] bool fillClockwise = true;
    [Authored] float fillAmount = 1;
    [Authored] float pixelsPerUnitMultiplier = 1;

    public Sprite? Sprite { get => sprite; set => Set(ref sprite, value); }

    public ImageType Type { get => type; set => Set(ref type, value); }

    public bool PreserveAspect { get => preserveAspect; set => Set(ref preserveAspect, value); }

    public bool FillCenter { get => fillCenter; set => Set(ref fillCenter, value); }

    public FillMethod FillMethod { get => fillMethod; set => Set(ref fillMethod, value); }

    /// <summary>Where the filling begins: left or bottom 0, right or top 1; for radial kinds bottom 0, right 1, top 2, left 3.</summary>
    public int FillOrigin { get => fillOrigin; set => Set(ref fillOrigin, value); }

    public bool FillClockwise { get => fillClockwise; set => Set(ref fillClockwise, value); }

    /// <summary>0 to 1; what is no number counts as 0.</summary>
    public float FillAmount { get => fillAmount; set => Set(ref fillAmount, float.IsFinite(value) ? Math.Clamp(value, 0, 1) : 0); }

    /// <summary>Above 1, sliced borders get thinner.</summary>
    public float PixelsPerUnitMultiplier { get => pixelsPerUnitMultiplier; set => Set(ref pixelsPerUnitMultiplier, value); }

    public override Texture? Texture => sprite.OrNull()?.Texture;

    public override Vector2 PreferredSize => sprite is null ? Vector2.Zero : sprite.Size * (100 / sprite.PixelsPerUnit);

    /// <summary>Makes the rectangle as large as the sprite.</summary>
    public void SetNativeSize()
    {
        if (sprite is not null)
            RectTransform.SetSize(PreferredSize);
    }

    protected internal override void Build(Geometry geometry)
    {
        if (sprite is null)
        {
            geometry.AddRect(RectTransform.Rect, new Rect(0, 0, 1, 1), Color);
            return;
        }
        Vector2 texture = new(sprite.Texture.Width, sprite.Texture.Height);
        geometry.AddRect(RectTransform.Rect, new Rect(sprite.Area.Min / texture, sprite.Area.Size / texture), Color);
    }

    void Set<T>(ref T field, T value)
    {
        if (EqualityComparer<T>.Default.Equals(field, value))
            return;
        field = value;
        MarkChanged();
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

    protected internal override void Build(Geometry geometry) => geometry.AddRect(RectTransform.Rect, uv, Color);
}
