/*
 * Holds what one link symbol is worth and shows it as text, with a badge for its remaining spins.
 * Show takes coins or, below zero, a jackpot type, and SetBadgeCount picks which badge objects are
 * on. Awake starts listening to the symbol's visuals and passes on those that become active, so
 * that subclasses can react. LinkReelSymbol1052 overrides the hooks to run a wheel.
 */
namespace SlotGame.Machine.S1052;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>A link symbol's value, and the badge that counts the spins for which it stays.</summary>
public class LinkSymbol1052 : CoinVisual
{
    /// <summary>
    /// All are below zero, so that one number can carry either coins or a jackpot.
    /// </summary>
    public enum JackpotValueType
    {
        Grand = -1,
        Mega = -2,
        Major = -3,
        Minor = -4,
        Mini = -5,
        Wheel = -6,
    }

    protected static readonly StringUtils.KMBOption kmbOption = StringUtils.DefaultKMBOption() with { minLength = 3, ignorZeroDecimalPoint = true };

    public Animator rootAnim;
    [Plays("ScaleUp", "ScaleDown")] public Animator badgeAnim;
    public SkeletonAnimation skeletonAnimation;
    public long highTextTotalBetMultipleValue = 20;
    public SceneObject badge, badge_idle;
    public WorldText badgeText;
    public SoundPlayer scaleDownSound, scaleUpSound;

    int badgeCount;
    long currentValue;

    public bool BadgeIdle
    {
        get => badge_idle.ActiveSelf;
        set
        {
            // One of the two badge objects is on at a time, while the number is shown with both.
            badge_idle.SetActive(value);
            badge.SetActive(!value);
            badgeText.SceneObject.SetActive(true);
        }
    }

    bool IsPlainWheel => Symbol.id == LinkSymbolManager1052.NORMAL_WHEEL_SYMBOL_ID;

    public static string ParseJackpotName(long value) => (JackpotValueType)value switch
    {
        JackpotValueType.Grand => VALUE_GRAND,
        JackpotValueType.Mega => VALUE_MEGA,
        JackpotValueType.Major => VALUE_MAJOR,
        JackpotValueType.Minor => VALUE_MINOR,
        JackpotValueType.Mini => VALUE_MINI,
        _ => "",
    };

    public virtual void Show(long value)
    {
        currentValue = value;
        // With a total bet of 1,000 and the default of 20, values from 20,000 up get style 1.
        // Without a machine above it, the style stays as it is.
        if (GetComponentInParent<SlotMachine>()?.Info is { } info)
            ChangeCoinText(value >= highTextTotalBetMultipleValue * info.CurrentTotalBet ? 1 : 0);
        Symbol.Value = value < 0 ? ParseJackpotName(value) : value.ToKMB(kmbOption);
        SetValue(Symbol.Value);
    }

    /// <summary>
    /// Hides the base method, so a call through a CoinVisual reference does not reach this one.
    /// </summary>
    public new long GetValue() => currentValue;

    public int GetBadgeCount() => badgeCount;

    public void SetBadgeCount(int count, bool isSticky, bool idleActive)
    {
        badgeCount = IsPlainWheel ? 0 : count;
        // A symbol that is not sticky loses its badge at 0; a sticky one keeps it, and the plain
        // wheel has none at any count.
        if (IsPlainWheel || count < 1 && !isSticky)
        {
            HideBadge();
            return;
        }
        BadgeIdle = idleActive;
        if (count >= 1)
            badgeText.Content = $"{count}";
    }

    public void UpgradeBadgeCount() => badgeAnim.SetTrigger("ScaleUp");

    public void DecreaseBadgeCount()
    {
        badgeAnim.SetTrigger("ScaleDown");
        // Passed as sticky, so going from 1 to 0 does not hide the badge while ScaleDown plays.
        SetBadgeCount(badgeCount - 1, true, false);
    }

    public void ScaleUp(bool update)
    {
        rootAnim.SetInt("state", 1);
        if (update)
            scaleUpSound.Play();
    }

    public void ScaleDown()
    {
        rootAnim.SetInt("state", 2);
        scaleDownSound.Play();
    }

    public void SetSkin(string skinName) => skeletonAnimation.Skin = skeletonAnimation.initialSkin = skinName;

    public void SetAnimation(string anim, bool loop) => skeletonAnimation.AddAnimation(0, anim, loop);

    public void SetActiveSwitchBadge(bool active)
    {
        // At 0 this must not bring back a hidden badge.
        if (badgeCount > 0)
            BadgeIdle = active;
    }

    public virtual void OnAppear()
    {
    }

    public virtual IEnumerator OnSpinResult(string symbolID)
    {
        yield return null;
    }

    protected override void Awake()
    {
        base.Awake();
        Symbol.onVisualActivationChange += (_, visualType, isActive) =>
        {
            if (isActive)
                onVisualActivationChangeHandler(visualType);
        };
    }

    /// <summary>A symbol from the pool has nothing of its last use.</summary>
    protected override void OnEnable() => rootAnim.SetInt("state", 0);

    protected virtual void onVisualActivationChangeHandler(SymbolVisualType visualType)
    {
        if (visualType == SlotMachine1052.appearVisual)
            SetActiveSwitchBadge(false);
    }

    void HideBadge()
    {
        badge.SetActive(false);
        badge_idle.SetActive(false);
        badgeText.SceneObject.SetActive(false);
    }
}
