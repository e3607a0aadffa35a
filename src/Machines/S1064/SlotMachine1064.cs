namespace SlotGame.Machine.S1064;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Changes between three arrangements: the base game under its pot, tall reels for free spins, and the pick.</summary>
public sealed partial class SlotMachine1064 : SlotMachine
{
    /// <summary>Each name is a trigger, and each value a place in <see cref="featureObject"/>.</summary>
    public enum FeatureKind
    {
        Idle = 0,
        Free = 1,
        Pick = 2,
    }

    public const string SIGNAL_BASE = "baseSignal", SIGNAL_FREE = "freeSignal";
    public const string FREE_START_POPUP = "FreeStartPopup1064", FREE_RESULT_POPUP = "FreeResultPopup1064";
    public const string RETRIGGER_POPUP = "RetriggerPopup1064", JACKPOT_POPUP = "JackpotPopup1064";

    [Plays("Idle", "Free", "Pick")] public Animator bgAnim, machineAnim, jackpotAnim;
    public SceneObject spinPanel;
    [Authored(Min = 3)] public Feature1064[] featureObject = [];
    public PotTrail1064 potTrail;

    FeatureKind currentFeature;
    ExtraInfo1064 extraInfo;

    public FeatureKind CurrentFeature
    {
        get => currentFeature;
        set
        {
            if (value == currentFeature)
                return;
            foreach (Animator animator in (Animator[])[bgAnim, machineAnim, jackpotAnim])
                animator.SetTrigger($"{value}");
            for (int i = 0; i < featureObject.Length; i++)
            {
                featureObject[i].SceneObject.SetActive(i == (int)value);
                if (i == (int)value)
                    featureObject[i].Initialize(null, extraInfo);
            }
            currentFeature = value;
        }
    }

    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData) ?? ExtraInfo1064.FindFault(spinData!);

    protected override void PostInitialize(EnterData enterData)
    {
        extraInfo = GetComponent<ExtraInfo1064>()!;
        extraInfo.Initialize();
        potTrail.Initialize(extraInfo);
        base.PostInitialize(enterData);
    }

    protected override IEnumerable<string> OwnPopups => [FREE_START_POPUP, FREE_RESULT_POPUP, RETRIGGER_POPUP, JACKPOT_POPUP];

    /// <summary>The plates must never show the won jackpot with its upgrades before they are picked.</summary>
    protected override void ShowSpinJackpots()
    {
        extraInfo.OnUpdateInfo();
        SetCachedJackpot();
    }

    protected override IEnumerator EnterState()
    {
        LoadSymbols();
        DispatchChangeJackpotCoins(Info.GetSuggestJackpotCoins());
        RestoreReelsBelow();
        SetCurrentState();
        yield return base.EnterState();
    }

    protected override IEnumerator SpinEndState()
    {
        OnPotTrail();
        yield return base.SpinEndState();
    }

    protected override IEnumerator FreespinStartState()
    {
        yield return base.FreespinStartState();
        CurrentFeature = FeatureKind.Free;
    }

    /// <summary>A pot of the last free spin has been picked by now.</summary>
    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        featureObject[(int)currentFeature].OnEnd();
        ReelsAtRest();
        CurrentFeature = FeatureKind.Idle;
    }

    /// <summary>It still hides the machine when the reels of free spins take their place.</summary>
    protected override IEnumerator OpenFreespinPopup() =>
        WaitForClose(RequestPopup<FreeSpinPopup>(commonAssets, FREE_START_POPUP, fullSizeFreeGamePopup)?
            .OnInitialize(popup => popup.Initialize(Info.FreespinTotalCount, EnableAutoClose, useVibrate, muteBgmWhenFreeSpinPopupOpens))
            .OnStartClosing(() => CurrentFeature = FeatureKind.Free).Cache());

    protected override IEnumerator OpenResultWinPopup() => OpenResultWinPopup(FREE_RESULT_POPUP);

    protected override IEnumerator OpenExtraSpinPopup() => OpenExtraSpinPopup(RETRIGGER_POPUP);

    protected override IEnumerator WaitForSpinSignalEffect()
    {
        if (!SignalEffect.Exists() || !extraInfo.IsPotFeature)
            return base.WaitForSpinSignalEffect();
        string id = CurrentReelMode == ReelMode.Regular ? SIGNAL_BASE : SIGNAL_FREE;
        SignalEffect.ForcePlayOnce(SignalEffect.SignalPosition.Spin, id);
        return SignalEffect.Play(SignalEffect.SignalPosition.Spin, id);
    }

    /// <summary>Who comes back into free spins is also told what has won them. It is there again when they end.</summary>
    void RestoreReelsBelow()
    {
        if (Info.GetSymsAt(1) is not { } grid)
            return;
        reelGroup.GetComponent<ReelStripFeed>()!.FeedAnew(Info.GetReelsAt(1));
        MainMachine.ChangeSymbols(grid);
    }

    void SetCurrentState() => CurrentFeature = Info.IsFreespin ? FeatureKind.Free : FeatureKind.Idle;

    /// <summary>Nothing of an earlier win stays on the reels that are shown.</summary>
    void ReelsAtRest()
    {
        StopRepeatWinningLines(true);
        HideDimPanel();
    }

    /// <summary>From the reels that have spun: the hidden ones would send the same wilds at every free spin.</summary>
    void OnPotTrail()
    {
        foreach (ReelGroup.ReelInfo info in MainMachine.reelGroup.reelInfoList)
            for (int row = 0; row < info.reel.mainSymbolsLength; row++)
                if (info.reel.GetMainSymbol(row) is { isWild: true } wild)
                    potTrail.OnPotTrail(wild);
    }
}
