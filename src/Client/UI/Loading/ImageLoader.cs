namespace Keltro.UI;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>An image whose picture comes later, with something to see until then and in case it never comes.</summary>
public sealed class ImageLoader : Component
{
    public Image? image;
    public SceneObject? progressIndicator;
    public BaseLoadingIndicator? loadingIndicator;

    /// <summary>Shown where no picture can be.</summary>
    public SceneObject? fallbackObject;

    /// <summary>Makes the image as large as its picture.</summary>
    public bool useNativeSize;

    public Image? Image => image.OrNull();

    public Sprite? sprite
    {
        get => Image?.Sprite;
        set
        {
            if (Image is { } target)
                target.Sprite = value;
        }
    }

    public Color color
    {
        get => Image?.Color ?? Color.White;
        set
        {
            if (Image is { } target)
                target.Color = value;
        }
    }

    /// <summary>A sprite of the whole texture.</summary>
    public static Sprite? ConvertToSprite(Texture? texture, float pivotX, float pivotY) =>
        texture.Exists() ? new Sprite(texture, new Rect(0, 0, texture.Width, texture.Height), new Vector2(pivotX, pivotY)) : null;

    /// <summary>Without a picture the image is switched off.</summary>
    public void SetSprite(Sprite? picture)
    {
        if (Image is not { } target)
        {
            fallbackObject.OrNull()?.SetActive(true);
            return;
        }
        Clear();
        if (picture is not null)
        {
            target.Sprite = picture;
            if (useNativeSize)
                target.SetNativeSize();
        }
        target.Enabled = picture is not null;
    }

    /// <summary>Hides what stands in for the picture.</summary>
    public void Clear()
    {
        fallbackObject.OrNull()?.SetActive(false);
        progressIndicator.OrNull()?.SetActive(false);
        if (loadingIndicator.Exists() && loadingIndicator.IsActive)
            loadingIndicator.Hide();
    }

    protected override void Awake()
    {
        image = image.OrNull() ?? GetComponent<Image>();
        Clear();
    }
}
