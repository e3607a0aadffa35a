/*
 * Keeps the shown amounts, level and picture in step with MyInfo. Awake switches on the first
 * items, lays out the row and records places and spacing; OnEnable then calls Reset, which relies
 * on those records, fills in the present values and subscribes to changes. From then on the
 * handlers update the texts until OnDisable or OnDestroy unsubscribes. Reset may also be called on
 * a bar that is already live.
 */
namespace Keltro.UI;

using System.Numerics;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>
/// The bar along the upper edge of nearly every screen: what the player owns, who he is, and the ways to the shop and the
/// settings. It follows the player's state by itself.
/// </summary>
public sealed partial class TopUI : Component, ITopUiSubstitute
{
    public const float MOVE_DISTANCE = 150;
    const float NUMBER_DURATION = 0.5f;

    /// <summary>Pearls and tickets are written out up to here.</summary>
    static readonly StringUtils.KMBOption secondaryCurrencyForm = new()
    {
        minLength = 3,
        ignoreDecimalPointUnderKilos = true,
        ignorZeroDecimalPoint = true,
        startingValue = 10000,
    };

    /// <summary>The row of items.</summary>
    public RectTransform infoRoot;
    public SceneObject? bg;
    public SceneObject? shopBg;
    public RectTransform coin;
    public Text myCoinText;
    public RectTransform coinIcon;

    /// <summary>Begins anew with every gain.</summary>
    public SceneObject coinEffect;
    public RectTransform profileTransform;
    public ProfileImage profileImage;
    public RectTransform profileCenterPosition;
    public LevelHUD levelHUD;
    public RectTransform levelGroupTransform;
    public RectTransform levelRectTransform;
    public PiggyBankHUD? piggyBankHUD;
    public RectTransform piggyBankTransform;
    public RectTransform piggyBankGroup;
    public ShopHUD shopHUD;
    public RectTransform shopButton;
    public RectTransform shopButtonCenter;

    /// <summary>
    /// The last amount received, kept so that OnCoinsChanged can tell a gain from a loss.
    /// </summary>
    long myCoin;
    long myPearl;
    long myTicket;
    float bgHalfWidth;
    /// <summary>
    /// The profile that UpdateImage is subscribed to, or null when there is none. It is kept
    /// because MyInfo.Profile may return another object by the time the handler has to be removed.
    /// </summary>
    MyProfile? profile;

    public LevelHUD LevelHUD => levelHUD;

    public RectTransform? BgTransform => bg.OrNull()?.Transform as RectTransform;

    /// <summary>
    /// Measured at first need and then kept, so a later change of width isn't noticed. Zero means
    /// not yet measured; a bar without a background therefore looks again each time and returns 0.
    /// </summary>
    public float BgHalfWidth => bgHalfWidth != 0 ? bgHalfWidth : bgHalfWidth = (BgTransform?.GetWidth() ?? 0) / 2;

    /// <summary>Whether the buttons do anything.</summary>
    public bool Interactable { get; set; } = true;

    /// <summary>Set on bars for tall screens.</summary>
    public bool IsPortrait { get; internal set; }

    public bool IsLandscape => !IsPortrait;

    /// <summary>Makes the bar as new, except for the choice of items.</summary>
    public void Reset()
    {
        levelHUD.SetLevel(MyInfo.Level);
        levelHUD.SetXP(MyInfo.BaseXP, MyInfo.CurrentXP, MyInfo.NextXP, false);
        CloseSettingMenu(false);
        (myCoin, myPearl, myTicket) = (MyInfo.Coin, MyInfo.Pearl, MyInfo.Ticket);
        // Removing first keeps each handler subscribed once. Reset can run on a bar that is
        // already listening, and a second subscription would handle every change twice.
        RemoveListeners();
        AddListeners();
        coinEffect.SetActive(false);
        // Reset sets the number without a duration, so a reused bar doesn't count up from its old
        // amount.
        myCoinText.SetNumber(myCoin, true);
        myPearlText.SetNumber(myPearl, secondaryCurrencyForm);
        myTicketText.SetNumber(myTicket, secondaryCurrencyForm);
        profileImage.UpdateImage();
        InteratableHomeButton = InteratableSettingButton = InteratableProfileButton = InteratablePiggyBankButton = true;
        paytableGuideTooltip.SetActive(false);
        // Stops any slide still running and puts the parts at their resting places at once.
        Show(false);
        IsKeepLayout = false;
        RestoreLayout();
        Interactable = true;
    }

    /// <summary>The piggy bank swallows a coin of a bet.</summary>
    public void HitPiggyBank()
    {
        // The piggy bank is optional, and one hidden by itself or by a parent isn't hit.
        if (piggyBankHUD.Exists() && piggyBankHUD.SceneObject.ActiveInHierarchy)
            piggyBankHUD.Hit();
    }

    public void SetBgVisible(bool value)
    {
        bg.OrNull()?.SetActive(value);
        shopBg.OrNull()?.SetActive(value);
    }

    protected override void Awake()
    {
        // The items have to be on and the row rebuilt before the places are recorded, or Show
        // would later return the parts to positions from before the layout.
        foreach (TopUiItem item in (ReadOnlySpan<TopUiItem>)[TopUiItem.PearlAndTicket, TopUiItem.Coin, TopUiItem.Level, TopUiItem.Shop])
            Use(item, true);
        LayoutGroup.Rebuild();
        RememberPlaces();
        RememberLayout();
        profileImage.ResetOnce();
    }

    protected override void OnEnable() => Reset();

    protected override void OnDisable() => RemoveListeners();

    /// <summary>
    /// Repeats OnDisable harmlessly: removing a handler that isn't there does nothing, and profile
    /// is null by then.
    /// </summary>
    protected override void OnDestroy() => RemoveListeners();

    void AddListeners()
    {
        MyInfo.OnCoinsChanged += OnCoinsChanged;
        MyInfo.OnPearlsChanged += OnPearlsChanged;
        MyInfo.OnTicketsChanged += OnTicketsChanged;
        profile = MyInfo.Profile;
        profile.OnPicUpdated += profileImage.UpdateImage;
    }

    void RemoveListeners()
    {
        MyInfo.OnCoinsChanged -= OnCoinsChanged;
        MyInfo.OnPearlsChanged -= OnPearlsChanged;
        MyInfo.OnTicketsChanged -= OnTicketsChanged;
        if (profile is not null)
            profile.OnPicUpdated -= profileImage.UpdateImage;
        profile = null;
    }

    void OnCoinsChanged(long coins)
    {
        myCoinText.SetNumber(coins, true, NUMBER_DURATION, EasingFunction.Ease.Linear);
        // With 1000 known, 1500 restarts the effect, while a following 1200 only counts the number
        // down. myCoin has to be updated after this comparison.
        if (coins > myCoin)
        {
            // Switching it off first restarts an effect that is still active from the last gain.
            coinEffect.SetActive(false);
            coinEffect.SetActive(true);
        }
        myCoin = coins;
    }
}
