namespace Keltro.UI;

using System.Numerics;
using Keltro.Net;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>An image whose picture comes from the network, with something to see until then.</summary>
public sealed class ImageLoader : Component
{
    public Image? image;
    public SceneObject? progressIndicator;
    public BaseLoadingIndicator? loadingIndicator;

    /// <summary>Shown where no picture can be.</summary>
    public SceneObject? fallbackObject;

    /// <summary>Keeps the picture for the next time.</summary>
    public bool useCache;

    /// <summary>Makes the image as large as its picture.</summary>
    public bool useNativeSize;

    DownloadSystem.ID currentDownloadID;
    Action<ImageLoader>? onLoadCompleteListener;

    /// <summary>The own one unless another was authored.</summary>
    public Image? Image => image = image.OrNull() ?? GetComponent<Image>();

    /// <summary>What is loading or shown; empty for nothing.</summary>
    public string URL { get; private set; } = "";

    public bool IsLoading { get; private set; }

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

    /// <summary>Takes the place of a picture that is still on its way.</summary>
    /// <param name="onComplete">Called once, whether the picture came or not.</param>
    public void LoadFromRemote(string url, Action<ImageLoader>? onComplete = null)
    {
        Clear();
        URL = url;
        onLoadCompleteListener = onComplete;
        IsLoading = true;
        progressIndicator.OrNull()?.SetActive(true);
        loadingIndicator.OrNull()?.Show(true);
        DownloadSystem.ID id = DownloadSystem.Instance.GetSprite(url, picture =>
        {
            if (this.Exists())
                SetSprite(picture);
        }, useCache);
        if (!id.IsEmpty)
            currentDownloadID = id;
    }

    /// <summary>Without a picture the image is switched off.</summary>
    public void SetSprite(Sprite? picture)
    {
        HideExtras();
        if (Image is { } target)
        {
            if (picture is not null)
            {
                target.Sprite = picture;
                if (useNativeSize)
                    target.SetNativeSize();
            }
            target.Enabled = picture is not null;
        }
        else
            fallbackObject.OrNull()?.SetActive(true);
        currentDownloadID = default;
        IsLoading = false;
        Action<ImageLoader>? listener = onLoadCompleteListener;
        onLoadCompleteListener = null;
        listener?.Invoke(this);
    }

    /// <summary>Calls off what is on its way, so that no old picture turns up later.</summary>
    public void Clear()
    {
        if (!currentDownloadID.IsEmpty)
            DownloadSystem.InstanceOrNull?.Abort(currentDownloadID);
        currentDownloadID = default;
        onLoadCompleteListener = null;
        URL = "";
        IsLoading = false;
        HideExtras();
    }

    protected override void Awake()
    {
        if (!IsLoading)
            HideExtras();
    }

    void HideExtras()
    {
        fallbackObject.OrNull()?.SetActive(false);
        progressIndicator.OrNull()?.SetActive(false);
        if (loadingIndicator.Exists() && loadingIndicator.IsActive)
            loadingIndicator.Hide();
    }
}
