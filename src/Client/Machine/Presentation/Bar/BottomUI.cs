namespace SlotGame.UI;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;
using Ease = EasingFunction.Ease;
using KMBOption = StringUtils.KMBOption;
using RespinResultType = Machine.SlotMachineInfo.RespinResultType;

/// <summary>
/// The control bar under every slot machine. It has no rules of play of its own: it shows what the machine's state model says,
/// and turns what the player presses into requests.
/// </summary>
public partial class BottomUI : Component
{
    const float EffectScale = 100;

    static readonly KMBOption generalKMBOption =
        StringUtils.DefaultKMBOption() with { kiloStartingPoint = 6, ignoreDecimalPointUnderKilos = true, ignorZeroDecimalPoint = true };

    /// <summary>The spin, stop and skip button; also raised for each spin of an auto spin that begins here.</summary>
    public BoundEvent OnSpinStart = new();

    /// <summary>With whether auto spin was on until then.</summary>
    public BoundEvent<bool> OnAutoSpinValueChange = new();

    /// <summary>With the total bet that the player asks for.</summary>
    public BoundEvent<long> OnTotalBetChange = new();

    public BoundEvent OnPaytable = new();
    public BoundEvent OnMaxbet = new();

    /// <summary>The machine changes the bar's mode by itself for now.</summary>
    [NotAuthored] public bool ignoreReelModeEvent;

    /// <summary>The machine lets the player skip the result.</summary>
    [NotAuthored] public bool enableSkip;

    /// <summary>The player has stopped the reels already.</summary>
    [NotAuthored] public bool enableForceStop;

    protected SlotMachine slotMachine;

    /// <summary>The machine shows spin controls of its own.</summary>
    protected bool useSpinUiForSlotMachine;

    bool showFreespinCounting;
    Particles[] winCoinShowerParticles = [];

    /// <summary>Binds the bar to its machine, once.</summary>
    public void Initialize(SlotMachine machine, bool showFreespinCounting)
    {
        if (slotMachine is not null)
            return;
        slotMachine = machine;
        spinButton.GetComponent<LockShade>()?.IsUseless = IsSpinButtonUseless;
        this.showFreespinCounting = showFreespinCounting;
        SetSummaryAnimation(SummaryAnimType.Default);
        Subscribe(machine);

        AutoSpinCount = 0;
        settingBlock.SetActive(false);
        settingRoot.SetActive(false);
        UpdateButtons();
        SetCurrentWinCoins(0, 0, WinGrade.None, true);
        SetTotalBet(machine.GetCurrentTotalBet());
        UpdateSummary();
        StartRoutine(ScaleEffects());

        SlotMachineInfo info = machine.Info;
        if (info.IsFreespin)
            SetFreeSpins(info.FreespinCurrentCount, info.FreespinTotalCount);
        bool isInSeries = info.IsFreespin || info is { IsRespin: true, CurrentRespinResultType: RespinResultType.AllSpins };
        SetTotalWinCoins(isInSeries ? info.TotalWinCoins : 0, 0);
        OnChangeReelMode(machine.CurrentReelMode);
        if (spinButtonLightAnim.Exists())
            StartRoutine(PlaySpinButtonLight(spinButtonLightAnim));
    }

    public void SetBalance(long value) => SetNumber(balanceText, value, balanceDuration);

    public void SetTotalBet(long totalBet)
    {
        SetNumber(totalBetText, totalBet);
        SetNumber(totalBetFreeText, totalBet);
    }

    public void SetFreeSpins(int current, int total) => FreeSpinText.Content = StringUtils.Format("{0}/{1}", $"{current}", $"{total}");

    protected override void Awake()
    {
        winCoinEffect.SetActive(false);
        winCoinShowerParticles = [.. winCoinShowerEffect.GetComponentsInChildren<Particles>(true)];
        winCoinShowerEffect.SetActive(false);
        winCoinShowerBgEffect.SetActive(false);
        defaultRootPos = root.LocalPosition;
    }

    void Subscribe(SlotMachine machine)
    {
        machine.OnStateChange.Add(OnStateChange);
        machine.OnTotalBetChange.Add(_ => OnMachineBetChange());
        machine.OnAverageBetChange.Add(_ => UpdateButtons());
        machine.OnMoreCoins.Add(UpdateButtons);
        machine.OnUseSpinUI.Add(OnUseSpinUI);
        machine.OnWinCoins.Add(e => SetCurrentWinCoins(e.coins, e.duration, e.winGrade, e.coinInit));
        machine.OnTotalWinCoins.Add(e => SetTotalWinCoins(e.coins, e.duration));
        machine.OnChangeReelMode.Add(OnChangeReelMode);
        machine.OnChangeFreespins.Add(e => SetFreeSpins(e.current, e.total));
        machine.OnEnableSkip.Add(() => Allow(ref enableSkip));
        machine.OnForceStop.Add(() => Allow(ref enableForceStop));
        machine.OnEnableSpinButton.Add(OnEnableSpinButton);
        machine.OnEnableAutoSpinButton.Add(OnEnableAutoSpinButton);
        machine.OnPayCoins.Add(_ => SetBalance(machine.Info.coins));
    }

    void Allow(ref bool flag)
    {
        flag = true;
        UpdateButtons();
    }

    void OnStateChange(string state)
    {
        if (state == SlotMachineState.IDLE)
        {
            SetBalance(slotMachine.Info.coins);
            enableSkip = enableForceStop = false;
        }
        else if (state == SlotMachineState.SPIN_START && slotMachine.Info.isPaid)
        {
            heldCoins = featureCoins = 0;
            CountAutoSpin();
        }
        else if (state == SlotMachineState.FREESPIN_END)
        {
            SetCurrentWinVisual(CurrentWinVisualType.Image);
        }
        UpdateButtons();
    }

    void OnMachineBetChange()
    {
        SetTotalBet(slotMachine.GetCurrentTotalBet());
        UpdateSummary();
        UpdateButtons();
    }

    /// <summary>Keeps the effects in proportion to what the canvas makes of its units, which is known once it has been fitted.</summary>
    IEnumerator ScaleEffects()
    {
        yield return Wait.EndOfFrame;
        if (GetComponentInParent<SlotCanvasScaler>() is not { } scaler)
            yield break;
        float scale = EffectScale * scaler.Transform.LocalScale.X;
        foreach (SceneObject effect in (SceneObject[])[winCoinEffect, winCoinShowerEffect])
            effect.Transform.LocalScale = effect.Transform.LocalScale with { X = scale, Y = scale };
    }

    /// <summary>Without a time the number is there at once, else it counts on from the last one shown.</summary>
    void SetNumber(Text? text, long value, float duration = 0, string? prefix = null)
    {
        if (useKMB)
            text.SetNumber(value, generalKMBOption, prefix, null, duration, Ease.Linear);
        else
            text.SetNumber(value, true, prefix, null, duration, Ease.Linear);
    }

    static Vector2 PlaceOf(Component part) => new(part.Transform.Position.X, part.Transform.Position.Y);
}
