/*
 * Shows one reward in a template whose parts may be missing. UpdateContent stores the kind, the
 * values and the display flags, then UpdateIcon and UpdateValue draw from those fields, so either
 * can be called again alone. Fish are finished by FishRewardDisplay, which writes over the general
 * value text. The open and close triggers work apart from the content, and a delayed open waits
 * until it fires, is replaced or is cancelled by Reset.
 */
namespace Keltro.Popup;

using System.Numerics;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

/// <summary>The small view of one reward. A template may leave out whatever it has no room for.</summary>
public class SimpleRewardItem : Component
{
    /// <summary>VIP points are written out below this.</summary>
    const long ShortVipPoints = 10000;

    public Animator? animator;
    public RectTransform? startPosTransform;
    public SceneObject? random;
    public SceneObject? coin;
    public SceneObject? pearl;
    public SceneObject? ticket;
    public SceneObject? golden;
    public SceneObject? obsidian;
    public SceneObject? xpBooster;
    public SceneObject? pearlBooster;
    public FishRewardDisplay? fishRewardDisplay;
    public SceneObject? silverPickaxe;
    public SceneObject? goldPickaxe;
    public SceneObject? weeklyPoint;
    public SceneObject? coinGoldPickaxe;
    public SceneObject? coinSilverPickaxe;
    public SceneObject? mpPoint;
    public SceneObject? mpPointBoost;
    public SceneObject? blitzPoint;
    public SceneObject? vipClass;
    public VisibleToggle? vipClassVisibleToggle;
    public SceneObject? bg;
    public SceneObject? uptoTag;
    public Text? valueText;

    /// <summary>Takes the value where there is no <see cref="valueText"/>.</summary>
    public Text? valueTextSub;
    public SceneObject? starValueIcon;
    public SceneObject? coinValueIcon;

    /// <summary>Balances the icon beside the value, so that the value stays in the middle.</summary>
    public SceneObject? iconOpponentSpace;
    public SceneObject? additionalValueContainer;
    public Text? additionalValueText;

    (RewardType Kind, SceneObject? Icon)[]? icons;
    RewardType rewardType;
    /// <summary>
    /// For a fish this is its id, for a booster its minutes.
    /// </summary>
    long rewardValue;
    long additionalValue;
    SimpleRewardItemValueType valueType;
    VipClassType vipClassType;
    string rewardValueFormat = "";
    string rewardValueStr = "";
    string openTrigger = "";

    /// <summary>None when the item was filled from a kind and a value.</summary>
    public RewardInfo? RewardInfo { get; private set; }

    public RectTransform CachedTransform => RectTransform;

    /// <summary>In the world.</summary>
    public Vector2 EffectStartPosition => (startPosTransform.OrNull() ?? Transform).FlatPosition();

    bool IsPickaxeCoin => rewardType is RewardType.coin_g_pickaxe or RewardType.coin_s_pickaxe;

    (RewardType Kind, SceneObject? Icon)[] Icons => icons ??=
    [
        (RewardType.rand, random),
        (RewardType.coin, coin),
        (RewardType.pearl, pearl),
        (RewardType.ticket, ticket),
        (RewardType.golden, golden),
        (RewardType.obsidian, obsidian),
        (RewardType.xp_booster, xpBooster),
        (RewardType.pearl_booster, pearlBooster),
        (RewardType.fish, fishRewardDisplay.OrNull()?.SceneObject),
        (RewardType.s_pickaxe, silverPickaxe),
        (RewardType.g_pickaxe, goldPickaxe),
        (RewardType.weekly_point, weeklyPoint),
        (RewardType.coin_g_pickaxe, coinGoldPickaxe),
        (RewardType.coin_s_pickaxe, coinSilverPickaxe),
        (RewardType.mp_point, mpPoint),
        (RewardType.mp_point_boost, mpPointBoost),
        (RewardType.blitz_point, blitzPoint),
        (RewardType.vip_point, vipClass),
    ];

    public void UpdateContent(RewardInfo rewardInfo, SimpleRewardItemValueType valueType, VipClassType vipClassType)
    {
        UpdateContent(rewardInfo.type, rewardInfo.value, rewardInfo.additionalValue, valueType, vipClassType);
        // Set last, because the other overload clears it.
        RewardInfo = rewardInfo;
    }

    public void UpdateContent(RewardType rewardType, long rewardValue, long additionalValue, SimpleRewardItemValueType valueType, VipClassType vipClassType)
    {
        RewardInfo = null;
        this.rewardType = rewardType;
        this.rewardValue = rewardValue;
        this.additionalValue = additionalValue;
        this.valueType = valueType;
        this.vipClassType = vipClassType;
        UpdateIcon();
        UpdateValue();
    }

    public void UpdateIcon()
    {
        ShowIcon(rewardType);
        if (rewardType == RewardType.vip_point)
            vipClassVisibleToggle.OrNull()?.TurnOnByNameInMultiple(vipClassType.ToString());
    }

    /// <summary>
    /// Leaves the stored kind alone, so UpdateIcon brings the icon back.
    /// </summary>
    public void HideIcon() => ShowIcon(RewardType.none);

    public void UpdateValue()
    {
        // Off for a fish too at first; the end of the method turns it on again if only the count
        // is shown.
        SetAdditionalValueActive(IsPickaxeCoin);
        if (IsPickaxeCoin)
            additionalValueText.OrNull()?.Content = RewardTexts.Count(additionalValue);

        FishRewardDisplay.ValueType mode = RewardValueType();
        // The star goes with fish points and the coin icon with pickaxe coins; the spacer is
        // needed for either of them.
        bool hasStar = rewardType == RewardType.fish && mode == FishRewardDisplay.ValueType.PointOnly;
        starValueIcon.OrNull()?.SetActive(hasStar);
        coinValueIcon.OrNull()?.SetActive(IsPickaxeCoin);
        iconOpponentSpace.OrNull()?.SetActive(hasStar || IsPickaxeCoin);

        // valueText wins when both texts exist. For a fish this first writes the id as a number,
        // so the call at the end has to come later to replace it in valueText.
        if ((valueText.OrNull() ?? valueTextSub.OrNull()) is { } text)
        {
            UpdateValueFormat();
            UpdateValueStr();
            text.Content = StringUtils.Format(rewardValueFormat, rewardValueStr);
        }
        if (rewardType != RewardType.fish || !fishRewardDisplay.Exists())
            return;
        SetAdditionalValueActive(mode == FishRewardDisplay.ValueType.CountOnly);
        fishRewardDisplay.UpdateContent(rewardType, valueText, rewardValue, additionalValueText, additionalValue, mode);
    }

    public void EnableBG(bool value) => bg.OrNull()?.SetActive(value);

    public void SetAdditionalValueActive(bool isOn) => additionalValueContainer.OrNull()?.SetActive(isOn);

    /// <summary>
    /// A template without a fish display, or a caller asking for FishPoint, gets points; otherwise
    /// the display's authored mode decides.
    /// </summary>
    public FishRewardDisplay.ValueType RewardValueType() => HasValueType(SimpleRewardItemValueType.FishPoint) || !fishRewardDisplay.Exists()
        ? FishRewardDisplay.ValueType.PointOnly
        : fishRewardDisplay.GetValueType();

    /// <summary>
    /// Each bit of the asked type has to be set: binary 101 holds 100 but not 010. A type of zero
    /// is held by any value.
    /// </summary>
    public bool HasValueType(SimpleRewardItemValueType type) => (valueType & type) == type;

    /// <param name="openInterval">Seconds until the trigger is fired.</param>
    public void SetOpenTrigger(string openTrigger, float openInterval, bool allowSameTrigger)
    {
        // The same trigger twice in a row is ignored unless allowed, so refreshing an open item
        // doesn't replay its animation.
        if (!animator.Exists() || (!allowSameTrigger && openTrigger == this.openTrigger))
            return;
        this.openTrigger = openTrigger;
        // A call still waiting reads openTrigger when it fires, so without this it would set the
        // new trigger too early, and the new call would set it again.
        CancelCalls(nameof(SetOpenTrigger));
        if (openInterval > 0)
            CallLater(nameof(SetOpenTrigger), openInterval);
        else
            SetOpenTrigger();
    }

    /// <summary>
    /// The delayed call reaches this overload by name and brings no argument, so the trigger comes
    /// from the field.
    /// </summary>
    public void SetOpenTrigger() => animator.OrNull()?.SetTrigger(openTrigger);

    /// <summary>
    /// openTrigger stays as it was, so opening again with the same name needs Reset or
    /// allowSameTrigger.
    /// </summary>
    public void SetCloseTrigger(string closeTrigger) => animator.OrNull()?.SetTrigger(closeTrigger);

    /// <summary>Lets an item that is used again open with the same trigger.</summary>
    public void Reset()
    {
        // Belongs with clearing the field: a waiting call would otherwise fire with an empty name.
        CancelCalls(nameof(SetOpenTrigger));
        openTrigger = "";
    }

    /// <summary>
    /// The table is built at first use and kept, so objects assigned after that aren't switched. A
    /// kind with no entry, such as none, turns every icon off.
    /// </summary>
    void ShowIcon(RewardType shown)
    {
        foreach ((RewardType kind, SceneObject? icon) in Icons)
            icon.OrNull()?.SetActive(kind == shown);
        uptoTag.OrNull()?.SetActive(shown is RewardType.coin or RewardType.fish);
    }

    void UpdateValueFormat()
    {
        if (HasValueType(SimpleRewardItemValueType.Verbose))
            rewardValueFormat = RewardTexts.VerboseFormat(rewardType);
        else
            rewardValueFormat = rewardType == RewardType.none ? "" : RewardTexts.Plain;
    }

    void UpdateValueStr()
    {
        // Verbose is tested first, so 1500 coins read "1,500 COINS", and a verbose booster shows
        // its minutes as a plain number instead of the booster form.
        if (HasValueType(SimpleRewardItemValueType.Verbose))
            rewardValueStr = rewardValue.ToComma();
        else if (RewardTexts.IsBooster(rewardType))
            rewardValueStr = rewardValue.ToBoosterRewardHM();
        else
            rewardValueStr = rewardValue.ToKMB(StringUtils.GeneralKMBOption(rewardType == RewardType.vip_point ? ShortVipPoints : 0));
    }
}
