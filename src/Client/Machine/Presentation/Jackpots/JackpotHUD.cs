namespace SlotGame.UI;

using Pelmora.Engine;
using SlotGame.Machine;
using Ease = EasingFunction.Ease;

/// <summary>Shows a machine's jackpots, and lets them creep on between spins so that they are seen to grow.</summary>
public partial class JackpotHUD : Component
{
    /// <summary>Seconds of every count with the global settings.</summary>
    public float GLOBAL_SETTINGS_ANIM_TIME = 60;

    /// <summary>The share of the total bet by which jackpots creep on with the global settings.</summary>
    public float GLOBAL_SETTINGS_STARTING_PER = 0.01f;

    /// <summary>One for each jackpot, in the machine's order.</summary>
    public JackpotItem[] jackpotItemList = [];

    /// <summary>All numbers are shortened alike as soon as one gets too long.</summary>
    public bool useForceKMBUnitIndex;
    public float startingCoinPercentage;
    public bool useGlobalSettings;

    /// <summary>Machines with jackpots of their own kind tell them here.</summary>
    [NotAuthored] public IJackpotCoinsDelegate? jackpotCoinsDelegate;

    SlotMachine? slotMachine;
    int? kmbUnitIndex;

    /// <summary>When the plates last jumped. Machines that keep a won jackpot up until it is paid say so right after that.</summary>
    long jumpFrame = -1;

    public int Count => jackpotItemList.Length;

    /// <summary>Only a paid spin feeds the jackpots. What the present one or its feature may win stands as it will be paid.</summary>
    bool AwaitsPaidSpin => slotMachine?.CurrentState is SlotMachineState.ENTER or SlotMachineState.IDLE
        && slotMachine.Info is { IsFreespin: false, IsRespin: false, IsLinkRespin: false };

    /// <summary>Shows the jackpot. Unless at once, its number then goes on a little beyond it.</summary>
    public void SetCoins(int index, long coins, bool immediately = false)
    {
        SetCoins(index, coins, true, immediately);
        if (!immediately)
            CreepOn(index, coins);
    }

    /// <param name="updateCoins">The number is the jackpot's worth, not just what it is shown to grow to.</param>
    public void SetCoins(int index, long coins, bool updateCoins, bool immediately)
    {
        if (index >= Count)
            return;
        JackpotItem item = jackpotItemList[index];
        if (updateCoins)
            (item.coins, item.toldFrame) = (coins, Clock.Frame);
        float time = immediately ? 0 : useGlobalSettings ? GLOBAL_SETTINGS_ANIM_TIME : item.animationTime;
        StringUtils.KMBOption option = StringUtils.DefaultKMBOption();
        if (kmbUnitIndex is not null)
            option.forceKMBUnitIndex = kmbUnitIndex;
        else
            option.kiloStartingPoint = item.kiloStartingPoint;
        item.text.SetNumber(coins, item.useComma, item.prefix, item.suffix, time, Ease.Linear, item.useKMB || kmbUnitIndex is not null, option);
    }

    /// <summary>The jackpot's worth, without what its number has crept on.</summary>
    public long GetCoins(int index) => index < Count ? jackpotItemList[index].coins : 0;

    public Text GetJackpotText(int index) => GetJackpotItem(index).text;

    /// <summary>The nearest one when there is none of that index.</summary>
    public JackpotItem GetJackpotItem(int index) => jackpotItemList[Math.Clamp(index, 0, Count - 1)];

    public void UpdateJackpotUnitIndex()
    {
        if (useForceKMBUnitIndex)
            DetermineKMBUnit();
    }

    protected override void OnDestroy()
    {
        if (slotMachine is null)
            return;
        slotMachine.OnTotalBetChange.Remove(OnTotalBetChange);
        slotMachine.OnAverageBetChange.Remove(OnAverageBetChange);
        slotMachine.OnChangeJackpotCoins.Remove(OnChangeJackpotCoins);
    }

    void OnSlotMachineAwake()
    {
        slotMachine = GetComponentInParent<SlotMachine>();
        UpdateJackpotUnitIndex();
    }

    void OnSlotMachineStart()
    {
        slotMachine!.OnTotalBetChange.Add(OnTotalBetChange);
        slotMachine.OnAverageBetChange.Add(OnAverageBetChange);
        slotMachine.OnChangeJackpotCoins.Add(OnChangeJackpotCoins);
        List<long> jackpots = GetJackpotCoins();
        for (int i = 0; i < jackpots.Count; i++)
            Reset(i, jackpots[i]);
    }

    /// <summary>The new jackpots come by themselves.</summary>
    void OnTotalBetChange(long totalBet)
    {
        jackpotCoinsDelegate?.UpdateJackpotCoinsWhenBetChanged();
        UpdateJackpotUnitIndex();
    }

    /// <summary>The jackpots of another bet have nothing to do with what was shown.</summary>
    void OnAverageBetChange(long? averageBet)
    {
        jumpFrame = Clock.Frame;
        UpdateJackpotUnitIndex();
        slotMachine!.DispatchChangeJackpotCoins(slotMachine.Info.GetSuggestFinalJackpotCoins(), true);
    }

    /// <summary>A jackpot that has just been won stands still, so that its plate and its popup name one sum.</summary>
    void OnChangeJackpotCoins((int index, long coins, bool isReset) change)
    {
        (int index, long coins, bool isReset) = change;
        if (jackpotCoinsDelegate is not null)
        {
            jackpotCoinsDelegate.UpdateJackpotCoin(index);
            if (index < jackpotCoinsDelegate.JackpotCoins.Count)
                coins = jackpotCoinsDelegate.JackpotCoins[index];
        }
        if (useGlobalSettings && coins < GetCoins(index))
            jumpFrame = Clock.Frame;
        if (useGlobalSettings && !isReset && (slotMachine!.Info.SpinResult.GetJackpotCoins(index) > 0 || IsHeldUp(index, coins)))
            SetCoins(index, coins, true);
        else if ((isReset || jumpFrame == Clock.Frame) && !HasOnlyGrown(index, coins))
            Reset(index, coins);
        else
            SetCoins(index, coins);
    }

    /// <summary>The machine has told the jackpot's new beginning, and now the sum that its coin will still pay.</summary>
    bool IsHeldUp(int index, long coins) => coins > GetCoins(index) && GetJackpotItem(index).toldFrame == Clock.Frame;

    /// <summary>When another jackpot is won, this one's number must not fall back from where it has crept.</summary>
    bool HasOnlyGrown(int index, long coins) => coins >= GetCoins(index) && coins < CalcCoinsWithStartingPercentage(index, GetCoins(index));

    void Reset(int index, long coins)
    {
        SetCoins(index, coins, true, true);
        CreepOn(index, coins);
    }

    void CreepOn(int index, long coins) => SetCoins(index, AwaitsPaidSpin ? CalcCoinsWithStartingPercentage(index, coins) : coins, false, false);

    List<long> GetJackpotCoins() => jackpotCoinsDelegate?.JackpotCoins ?? slotMachine!.Info.GetSuggestFinalJackpotCoins();

    long CalcCoinsWithStartingPercentage(int index, long coins)
    {
        float share = MathF.Min(useGlobalSettings ? GLOBAL_SETTINGS_STARTING_PER : startingCoinPercentage, GetJackpotItem(index).growth);
        return share == 0 ? coins : coins + (long)(share * slotMachine!.GetCurrentTotalBet());
    }

    /// <summary>The first number that is too long decides for all.</summary>
    void DetermineKMBUnit()
    {
        kmbUnitIndex = null;
        List<long> jackpots = GetJackpotCoins();
        for (int i = 0; i < Math.Min(Count, jackpots.Count); i++)
        {
            int room = jackpotItemList[i].maxLength, digits = MathUtils.DigitCount(Math.Max(1, jackpots[i]));
            if (room == 0 || digits <= room)
                continue;
            kmbUnitIndex = (digits - room - 1) / 3;
            return;
        }
    }
}
