/*
 * Gives the banner's pages their common button, picture and click handling, while each subclass
 * decides in IsValid whether it still holds. Initialize ties the button to OnClick and starts the
 * download of the picture, whose answer takes the loading indicator away and shows the sprite or
 * DefaultSprite. The indicator is the page's to give back, so OnDestroy returns it if the page
 * goes first.
 */
namespace Keltro.Lobby;

using System.Numerics;
using Keltro.Net;
using Keltro.UI;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>One page of the lobby's banner: it fills itself, knows where it leads, and whether it still holds.</summary>
[NeedsRectTransform]
public abstract class LobbyRollingBannerBaseItem : Component
{
    public LobbyRollingBannerType type;
    public Image mainImage;
    public Text? buttonText;

    protected bool isValid = true;

    LoadingIndicator? loadingIndicator;

    /// <summary>Shown when the picture can't be had.</summary>
    public Sprite? DefaultSprite { get; set; }

    public SoundPlayer? ClickSound { get; set; }

    public RectTransform CachedTransform => RectTransform;

    /// <param name="imageUrl">Without one the page keeps its own picture.</param>
    public virtual void Initialize(string? imageUrl, string? buttonStr)
    {
        // This adds OnClick and takes no earlier one off, so a page is to be initialized once.
        SetupButton();
        SetMainImage(imageUrl);
        if (!string.IsNullOrEmpty(buttonStr))
            buttonText.OrNull()?.Content = buttonStr;
    }

    public virtual void OnClick()
    {
        ClickSound.OrNull()?.Play();
        KeltroGameLog.Quenlo.RollingBannerClick(type);
    }

    public abstract bool IsValid();

    public void SetValid(bool value) => isValid = value;

    protected override void OnDestroy() => LoadingIndicator.Return(ref loadingIndicator);

    void SetupButton()
    {
        Button button = SceneObject.GetOrAddComponent<Button>();
        button.transition = ControlTransition.None;
        button.clicked.Add(OnClick);
    }

    void SetMainImage(string? url)
    {
        if (string.IsNullOrEmpty(url))
            return;
        // Unseen until the answer comes, so that the template's own picture doesn't show behind
        // the indicator.
        mainImage.Color = Color.White.WithAlpha(0);
        loadingIndicator = LoadingIndicator.Get(Transform, autoReturn: false);
        loadingIndicator.Transform.LocalPosition = Vector3.Zero;
        loadingIndicator.Show(true);
        DownloadSystem.Instance.GetSprite(url, sprite =>
        {
            // The banner may have removed and destroyed the page while the download ran.
            if (!this.Exists())
                return;
            LoadingIndicator.Return(ref loadingIndicator);
            mainImage.Sprite = sprite ?? DefaultSprite;
            mainImage.Color = Color.White;
        }, useCache: true);
    }
}
