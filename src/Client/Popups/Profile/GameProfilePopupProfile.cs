/*
 * Shows the level with its progress, the VIP class, the story chapter and the picture of the
 * current sea, all from data that MyInfo already holds. UpdateContent fills everything in one step
 * without waiting, after Reset has emptied it. The Facebook button only reports the wish to log
 * in; the popup queues the login and then a new update.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Platform;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>How far the player has come: level, VIP class and story.</summary>
public class GameProfilePopupProfile : BaseGameProfilePopupLayer
{
    public Text xpText;
    public Text levelText;
    public Text classText;
    public Text storyText;
    public Slider xpSlider;
    public VisibleToggle classSymbolVisibleToggle;
    public SceneObject classSymbol;
    public SceneObject fbButtonContainer;
    public Image seaImage;

    public Action<bool>? OnFacebookLoginToggled { get; set; }

    /// <summary>
    /// From 100 to 300 with 150 reached, this gives 50 / 200 = 0.25. Equal bounds give 0 instead of
    /// a division by zero. The result isn't limited to the range from 0 to 1.
    /// </summary>
    public static float GetXpProgress(double baseXP, double currentXP, double nextXP) =>
        nextXP == baseXP ? 0 : (float)((currentXP - baseXP) / (nextXP - baseXP));

    public override void Reset()
    {
        xpText.Content = levelText.Content = classText.Content = storyText.Content = "";
        xpSlider.Value = 0;
        seaImage.Color = Color.White.WithAlpha(0);
        classSymbolVisibleToggle.TurnOff();
    }

    public override IEnumerator UpdateContent()
    {
        float progress = GetXpProgress(MyInfo.BaseXP, MyInfo.CurrentXP, MyInfo.NextXP);
        // The cast cuts the fraction off, so 0.999 reads 99% and 100% appears only when the level
        // is full.
        xpText.Content = $"{(int)(progress * 100)}%";
        xpSlider.Value = progress;
        levelText.Content = $"{MyInfo.Profile.Level}";
        string vipClass = MyInfo.VipClass.Type.ToString();
        // An underscore in the name starts a new line in the text, while the symbol below is
        // looked up by the unchanged name.
        classText.Content = vipClass.ToUpperInvariant().Replace('_', '\n');
        classSymbolVisibleToggle.TurnOnByNameInMultiple(vipClass);
        UpdateFacebookInfo();
        UpdateSeaName();
        UpdateSeaImage();
        yield break;
    }

    public void UpdateFacebookInfo() => fbButtonContainer.SetActive(!FacebookLogin.Instance.IsLoggedIn);

    /// <summary>Whoever has no sea yet stands at the beginning of the first. A finished sea stays at its last chapter.</summary>
    public void UpdateSeaName()
    {
        MySea? sea = null;
        // The search goes down from the highest number to the first sea that is found: with Seas
        // at 3 and no sea 3, it tries 2, then 1.
        for (int id = MyInfo.Profile.Seas; id >= 1 && sea is null; id--)
            sea = MyInfo.Ocean.GetSea(id);
        // The chapter is one ahead of the stars, so sea 2 with no star reads "2-1".
        storyText.Content = sea is null ? "1-1" : $"{sea.ID}-{Math.Min(sea.Star + 1, MyOcean.MAX_STARS)}";
    }

    public void UpdateSeaImage()
    {
        // Reset has made the image transparent, so it has to be made visible again.
        seaImage.Color = Color.White;
        // The number is raised to 1 for a player without a sea, who gets the picture of the first.
        seaImage.Sprite = SeaProfileIconSystem.Instance.Get(Math.Max(1, MyInfo.Ocean.CurrentSeaID));
    }

    public void ConnectFacebook() => OnFacebookLoginToggled?.Invoke(true);

    public void OpenVipBenefit() => Popups.VipBenefit().Async().Cache();

    protected override void Update()
    {
        // The symbol is shown only while this popup is on top. This is checked at every update,
        // but the object is switched only when the answer changes.
        bool isOnTop = PopupSystem.Instance.IsPeek<GameProfilePopup>();
        if (classSymbol.ActiveSelf != isOnTop)
            classSymbol.SetActive(isOnTop);
    }

    protected override void OnDisable() => seaImage.Sprite = null;
}
