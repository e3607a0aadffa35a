namespace SlotGame.UI;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>
/// Shows which jackpots can be won with the present bet. Touching one that can't asks for the bet that it takes.
/// </summary>
public partial class BenefitJackpotHUD : Component
{
    /// <summary>Seconds until another bet can be asked for.</summary>
    public float THRESHOLD_REQUEST_TOTALBET = 0.2f;

    public ChangeBetCondition changeBetCondition = ChangeBetCondition.Less;

    /// <summary>Grades of the machine's benefits that have no jackpot here.</summary>
    public List<int> ignoreBenefitIndexList = [];

    /// <summary>Tells what the best of the jackpots takes that have just been lost, or won back.</summary>
    public BenefitJackpotTooltip? nextTooltip;
    public BenefitJackpotTooltip? unlockTooltip;
    public bool disableFirstUpdateNextTooltip;
    public bool disableFirstUpdateUnlockTooltip = true;

    public BoundEvent<(int jackpotIndex, bool isOn, bool isFirstUpdate)> onValueChanged = new();

    /// <summary>The most valuable jackpot comes first.</summary>
    public Item[] itemList = [];

    /// <summary>The bet indexes from which one more jackpot can be won.</summary>
    readonly List<int> benefitRangeList = [];

    SlotMachine? slotMachine;
    bool enableTotalBetRequest = true;
    bool isFirstUpdate;

    /// <summary>The last bet that was asked for or reported.</summary>
    long latestTotalBetForNotEqual;

    /// <summary>When a touch asks for another bet.</summary>
    public enum ChangeBetCondition
    {
        /// <summary>Whenever the jackpot's own bet isn't the last one asked for.</summary>
        NotEqual = 0,

        /// <summary>Only when it is higher than the present one.</summary>
        Less = 1,
    }

    /// <summary>Looks at the bet again.</summary>
    /// <param name="force">Also sets the items that stay as they are.</param>
    /// <param name="isEffectOn">With sounds and effects.</param>
    public void UpdateItems(bool force, bool isEffectOn)
    {
        UpdateBenefitGrade();
        int locked = GetBenefitRangeCount() - GetBenefitGrade(slotMachine!.Info.TotalBetIndex);
        int? bestLocked = null, bestUnlocked = null;
        for (int i = 0; i < itemList.Length; i++)
        {
            int index = i;
            itemList[i].Set(isFirstUpdate, i >= locked, force, isEffectOn, isOn =>
            {
                if (isOn)
                    bestUnlocked ??= index;
                else
                    bestLocked ??= index;
                onValueChanged.Invoke((index, isOn, isFirstUpdate));
            }, () => OnButtonClick(index));
        }
        if (!isFirstUpdate || !disableFirstUpdateNextTooltip)
            OpenTooltip(nextTooltip, bestLocked);
        if (!isFirstUpdate || !disableFirstUpdateUnlockTooltip)
            OpenTooltip(unlockTooltip, bestUnlocked);
        isFirstUpdate = false;
    }

    /// <summary>Whether the jackpot can be won.</summary>
    public bool IsOn(int index) => itemList[index].isOn;

    public void AllTooltipsClose()
    {
        nextTooltip.OrNull()?.Close();
        unlockTooltip.OrNull()?.Close();
    }

    public int GetBenefitRangeCount() => benefitRangeList.Count;

    /// <summary>How many of the ranges the bet reaches.</summary>
    public int GetBenefitGrade(int betIndex)
    {
        int grade = 0;
        while (grade < benefitRangeList.Count && betIndex >= benefitRangeList[grade])
            grade++;
        return grade;
    }

    /// <summary>The bet index at which a grade begins.</summary>
    public int GetBenefitIndex(int grade) => benefitRangeList[grade];

    protected override void OnEnable()
    {
        enableTotalBetRequest = true;
        latestTotalBetForNotEqual = 0;
    }

    protected override void OnDestroy() => slotMachine?.OnTotalBetChange.Remove(OnTotalBetChange);

    void OnSlotMachineAwake()
    {
        slotMachine = GetComponentInParent<SlotMachine>();
        AllTooltipsClose();
    }

    void OnSlotMachineStart()
    {
        isFirstUpdate = true;
        UpdateItems(true, false);
        slotMachine!.OnTotalBetChange.Add(OnTotalBetChange);
    }

    void OnTotalBetChange(long totalBet)
    {
        latestTotalBetForNotEqual = totalBet;
        UpdateItems(false, true);
    }

    void UpdateBenefitGrade()
    {
        SlotMachineInfo info = slotMachine!.Info;
        benefitRangeList.Clear();
        for (int grade = 0; grade < info.GetBenefitRangeCount(); grade++)
            if (!ignoreBenefitIndexList.Contains(grade))
                benefitRangeList.Add(info.GetBenefitIndex(grade));
    }

    void OpenTooltip(BenefitJackpotTooltip? tooltip, int? changed)
    {
        if (!tooltip.Exists() || changed is not { } index)
            return;
        AllTooltipsClose();
        tooltip.Open(index, GetUnlockBet(index));
    }

    /// <summary>The lowest bet with which the jackpot can be won.</summary>
    long GetUnlockBet(int index)
    {
        int grade = GetBenefitRangeCount() - 1 - index;
        return slotMachine!.Info.GetTotalBet(grade < 0 ? 0 : GetBenefitIndex(grade));
    }

    void OnButtonClick(int index)
    {
        SlotMachine machine = slotMachine!;
        if (!enableTotalBetRequest || machine.AutoSpin || machine.CurrentState != SlotMachineState.IDLE || !machine.MachineUI.Exists()
            || machine.Info is { IsFreespin: true } or { IsRespin: true } or { IsLinkRespin: true })
            return;
        long target = GetUnlockBet(index);
        if (changeBetCondition == ChangeBetCondition.Less ? machine.GetCurrentTotalBet() >= target : target == latestTotalBetForNotEqual)
            return;
        latestTotalBetForNotEqual = target;
        StartRoutine(RequestTotalBet(machine.MachineUI, target));
    }

    IEnumerator RequestTotalBet(BottomUI bar, long totalBet)
    {
        enableTotalBetRequest = false;
        bar.OnTotalBetChange.Invoke(totalBet);
        yield return Wait.Seconds(THRESHOLD_REQUEST_TOTALBET);
        enableTotalBetRequest = true;
    }
}
