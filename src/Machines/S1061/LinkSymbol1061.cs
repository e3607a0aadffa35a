/*
 * Holds the value of one link symbol and draws it as an amount or a jackpot name. Show sets a new
 * value and forgets earlier upgrades; SetUpgradeValue then adds amounts on top, so it has to come
 * after Show. The red highlight runs apart from that, from SetRedOpenAnimation to
 * SetRedCloseAnimation. The virtual methods give derived symbols a place for their own behavior,
 * and OnEnable clears what the last use left.
 */
namespace SlotGame.Machine.S1061;

using System.Collections;
using Pelmora.Engine;

/// <summary>A link symbol's value, what upgrades have added to it, and the red light of a chain.</summary>
public class LinkSymbol1061 : CoinVisual
{
    public const string RedOpen = "RedOpen", RedLoop = "RedLoop", RedClose = "RedClose";

    const SymbolVisualType upgradeVisual = SymbolVisualType.Etc5;

    /// <summary>
    /// Index 0 belongs to -1 and index 4 to -5, in step with JackpotValueType.
    /// </summary>
    static readonly string[] jackpotNames = [VALUE_GRAND, VALUE_MEGA, VALUE_MAJOR, VALUE_MINOR, VALUE_MINI];

    public enum JackpotValueType
    {
        Grand = -1,
        Mega = -2,
        Major = -3,
        Minor = -4,
        Mini = -5,
        Wheel = -6,
    }

    /// <summary>
    /// At a total bet of 1000, a value from 20000 on takes text 1.
    /// </summary>
    public long highTextTotalBetMultipleValue = 20;
    [Plays(RedOpen, RedLoop, RedClose)] public SkeletonAnimation highlight;

    /// <summary>Shows all of its looks.</summary>
    public SkeletonAnimation figure;
    public SceneObject? dpBase;
    public WorldText upgradeValueText;
    public SortingGroup upgradeSorting;
    public bool upgradeSymbol, unlockSymbol;

    SlotMachineInfo? slotMachineInfo;
    long currentValue, upgradeValue;

    public bool IsUnlock => unlockSymbol;

    public virtual void Show(long value)
    {
        currentValue = value;
        upgradeValue = 0;
        slotMachineInfo ??= GetComponentInParent<SlotMachine>()?.Info;
        if (slotMachineInfo is not null && !upgradeSymbol)
            ChangeCoinText(value >= slotMachineInfo.CurrentTotalBet * highTextTotalBetMultipleValue ? 1 : 0);
        // A mini is -5, so -1 - (-5) = 4 picks the last name; -6 gives 5, past the end, and leaves
        // the text empty.
        Symbol.Value = value < 0 ? jackpotNames.ElementAtOrDefault((int)(-1 - value)) ?? "" : CoinTexts.Amount(value);
        SetValue(Symbol.Value);
    }

    public override void HideAll()
    {
        base.HideAll();
        dpBase.OrNull()?.SetActive(false);
    }

    public override void ShowDP(string value)
    {
        dpBase.OrNull()?.SetActive(true);
        // The sum from SetUpgradeValue already holds what came on top, so a separate text would
        // show it twice.
        upgradeValueText.Content = "";
        base.ShowDP(value);
    }

    /// <summary>Coins show their new sum; jackpots and wheels what comes on top.</summary>
    public void SetUpgradeValue(long value, bool onUpgradeVisual)
    {
        if (value > 0 && !upgradeSymbol)
        {
            // Amounts pile up: 500 with upgrades of 200 and 300 shows 700, then 1000, while a
            // jackpot shows +200, then +500.
            upgradeValue += value;
            if (currentValue < 1)
                upgradeValueText.Content = $"+{CoinTexts.Amount(upgradeValue)}";
            else
                ShowDP(CoinTexts.Amount(currentValue + upgradeValue));
        }
        if (onUpgradeVisual)
            Symbol.SetVisual(upgradeVisual, 0);
    }

    public IEnumerator SetRedOpenAnimation(float openTime)
    {
        if (upgradeSymbol)
            yield break;
        SetAnimation(RedOpen, false, false);
        yield return Wait.Seconds(openTime);
        // Queued behind the opening, which therefore plays out first.
        SetAnimation(RedLoop, true, true);
        yield return Wait.Seconds(openTime);
    }

    public virtual void SetRedCloseAnimation()
    {
        if (!upgradeSymbol)
            SetAnimation(RedClose, false, false);
    }

    public void SetAnimation(string anim, bool add, bool loop)
    {
        highlight.SceneObject.SetActive(true);
        if (add)
            highlight.AddAnimation(0, anim, loop);
        else
            highlight.SetAnimation(0, anim, loop);
    }

    public virtual IEnumerator OnSpinResult(string symbolID)
    {
        // There is no wheel to turn here, but callers can wait on it as on a derived symbol.
        yield return null;
    }

    /// <summary>On the main reels, in one of as many slots as they have rows.</summary>
    public virtual void OnSymbolAdded(int showingCount)
    {
    }

    /// <param name="reelOrder">From which the cell's window shows things.</param>
    public virtual void OnSymbolAddedLink(int row, int reelOrder) => idleOrder = reelOrder + 1;

    /// <summary>A symbol from the pool has nothing of its last use.</summary>
    protected override void OnEnable()
    {
        upgradeValue = 0;
        upgradeValueText.Content = "";
        figure.color = Color.White;
        highlight.SceneObject.SetActive(false);
    }
}
