/*
 * Takes over the result states when a quick, magic or pick feature has won, and leaves other
 * regular spins to the base class. ResultFeature chooses the path: without a jackpot the spin goes
 * through HIT and ChooseFeatureHit to HitFeature, which shows one sum by its grade; with a jackpot
 * it goes through OnJackpot and a popup. Both paths end in the state that FindStateBeforeEnd
 * names. What a pick wins stays out of the sums shown here.
 */
namespace SlotGame.Machine.S1048;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>What stars and wands win, shown together with the lines.</summary>
partial class SlotMachine1048
{
    public const int FEATURE_ID_NORMAL_QUICK = Sheet1048.QuickPay, FEATURE_ID_PICK = Sheet1048.PickPay, FEATURE_ID_NORMAL_MAGIC = Sheet1048.MagicPay;
    public const int JUKE_BOX_PICK = 1;

    public float jackpotTextAnimTime = 3.5f;

    [Plays(TRIGGER_OFF)]
    public Animator dimdPanel;

    public JackpotUI1048 normalJackpotUI;
    public SoundPlayer quickHitJackpotSound;
    public SoundPlayer magicJackpotSound;
    public SoundPlayer jackpotBellSound;
    public SoundPlayer magicHitSound;

    SpinResult.WinInfo? QuickFeatureWinInfo => Info.SpinResult.GetFeatureWinInfo(FEATURE_ID_NORMAL_QUICK);

    SpinResult.WinInfo? MagicFeatureWinInfo => Info.SpinResult.GetFeatureWinInfo(FEATURE_ID_NORMAL_MAGIC);

    SpinResult.WinInfo? PickFeatureWinInfo => Info.SpinResult.GetFeatureWinInfo(FEATURE_ID_PICK);

    bool HasFeatureWin => !IsInLink && (QuickFeatureWinInfo ?? MagicFeatureWinInfo ?? PickFeatureWinInfo) is not null;

    /// <summary>The bar doesn't give a pick away.</summary>
    long ShownTotal => PickFeatureWinInfo is null ? Info.TotalWinCoins : GetNormalFeatureWinCoins();

    /// <summary>For the counts of jackpot popups.</summary>
    public void OnDispatchWinCoin(long winCoins, float duration, bool paySoundOn)
    {
        if (paySoundOn)
            PlayWinSound(winCoins, duration);
        DispatchTotalWinCoins(Info.TotalWinCoins, duration);
    }

    public void PlayWinSound(long winCoins, float duration)
    {
        // The pick's box is selected for the lookup only. Box 0 is put back before the null check,
        // so that the early return can't leave the player on the wrong box.
        winSoundPlayer!.SelectJukeBox(JUKE_BOX_PICK);
        WinSoundInfo? jingle = winSoundPlayer.GetInfo(winCoins, Info.CurrentTotalBet);
        winSoundPlayer.SelectJukeBox(0);
        if (jingle is null)
            return;
        jingle.duration = duration;
        winSoundPlayer.Play(jingle);
    }

    protected override IEnumerator ResultStartState()
    {
        if (HasFeatureWin)
            yield return ResultFeature();
        else if (IsInLink)
            NextState(FindStateBeforeEnd());
        else
            yield return base.ResultStartState();
    }

    protected override IEnumerator HitState() => HasFeatureWin ? ChooseFeatureHit() : base.HitState();

    /// <summary>
    /// Either hit state runs the same HitFeature, which grades the sum again. The state itself
    /// matters there only for skipResult.
    /// </summary>
    protected override IEnumerator HitNormalState() => HasFeatureWin ? HitFeature() : base.HitNormalState();

    protected override IEnumerator HitBigwinState() => HasFeatureWin ? HitFeature() : base.HitBigwinState();

    /// <summary>
    /// A feature that hasn't won counts as 0, and the pick is left out: lines of 100, magic of 300
    /// and a pick of 900 give 400.
    /// </summary>
    long GetNormalFeatureWinCoins() => Info.SpinResult.WinCoinsHit + (QuickFeatureWinInfo?.winCoins ?? 0) + (MagicFeatureWinInfo?.winCoins ?? 0);

    IEnumerator ResultFeature()
    {
        SpinResult.WinInfo? magic = MagicFeatureWinInfo, quick = QuickFeatureWinInfo;
        // A number below 0 means no jackpot. If both features hold one, magic gets the popup.
        SpinResult.WinInfo? jackpot = magic is { jackpot: >= 0 } ? magic : quick is { jackpot: >= 0 } ? quick : null;
        // A spin that won nothing but a pick has a sum of 0 here, so it skips this block and the
        // next and goes straight on to the state before the end.
        if (jackpot is null && GetNormalFeatureWinCoins() > 0)
        {
            StartRoutine(ReadyToResultSkip(RESULT_SKIP_DELAY));
            NextState(SlotMachineState.HIT);
            yield break;
        }

        if (jackpot is not null)
        {
            // The feature without the popup is shown first, together with the lines, because the
            // popup counts only its own win and the lines.
            if ((jackpot == magic ? quick : magic) is { } other)
                yield return ShowWinByGrade(Info.SpinResult.WinCoinsHit + other.winCoins, Info.SpinResult.WinCoinsHit + other.winCoins);
            if (jackpot == magic)
                magicHitSound.Play();
            yield return OnJackpot(jackpot);
        }

        NextState(FindStateBeforeEnd());
    }

    IEnumerator ChooseFeatureHit()
    {
        DispatchEnableSpinButton(false);
        yield return WaitForSeconds(hitDelayTime);
        ShowDimPanel();
        // Uses the same sum that HitFeature will show, so the state and the display agree on the
        // grade.
        NextState(IsBigWin(GetNormalFeatureWinCoins()) ? SlotMachineState.HIT_BIGWIN : SlotMachineState.HIT_WIN);
    }

    IEnumerator HitFeature()
    {
        yield return ShowWinByGrade(GetNormalFeatureWinCoins(), ShownTotal);
        // After a big win a requested skip is dropped; after HIT_WIN the flag keeps its value.
        skipResult &= CurrentState != SlotMachineState.HIT_BIGWIN;
        NextState(FindStateBeforeEnd());
    }

    /// <summary>
    /// The grade and the extra delay go by win alone; total is only passed along beside it.
    /// </summary>
    IEnumerator ShowWinByGrade(long win, long total)
    {
        if (IsBigWin(win))
            yield return WaitForSeconds(bigwinDelayTime);
        yield return IsBigWin(win) ? HitBigwin(GetWinGrade(win), win, total, true) : HitNormal(GetWinGrade(win), win, total, true);
    }

    IEnumerator OnJackpot(SpinResult.WinInfo won)
    {
        yield return WaitForSeconds(hitDelayTime);
        ShowDimPanel();
        jackpotBellSound.Play();
        normalJackpotUI.OnJackpotUI(won.jackpot);
        StopRepeatWinningLines(false);
        yield return HitSymbols(hitAnimationTime);
        SetIdleLoopSymbols(SymbolVisualType.Idle);
        // Decided by the jackpot's number: 0 opens the magic popup, any higher one the other
        // popup. The loops below return only once that popup has closed.
        yield return won.jackpot == 0 ? MagicJackpotOpen(won) : OpenJackpot(won, JACKPOT_POPUP_1048, quickHitJackpotSound);
        SetIdleLoopSymbols(idleLoopVisual);
        normalJackpotUI.OffJackpotUI(won.jackpot, true);
    }

    IEnumerator MagicJackpotOpen(SpinResult.WinInfo won)
    {
        yield return WaitForSeconds(jackpotDelayTime);
        // Has been playing since ResultFeature, through the symbols' hit and the delay, and gives
        // way to the popup's sound.
        magicHitSound.Stop();
        yield return OpenJackpot(won, MAGIC_JACKPOT_POPUP_1048, magicJackpotSound);
    }

    IEnumerator OpenJackpot(SpinResult.WinInfo won, string name, SoundPlayer sound)
    {
        // The lines are added to the jackpot: with 5000 won and lines of 100 the popup gets 5100,
        // and lines > 0 tells it that they are in there.
        long lines = Info.SpinResult.WinCoinsHit, win = won.winCoins + lines;
        dimdPanel.SceneObject.SetActive(true);
        normalBGM.Pause();
        sound.Play();
        // Holds here until the popup closes, so sound, music and dimming are set back only then.
        // The popup gets OnDispatchWinCoin as its callback for counting.
        yield return WaitForClose(OpenOwnPopup<JackpotPopup1048>(name, popup =>
            popup.Open(won.jackpot, lines > 0, win, EnableAutoClose, jackpotTextAnimTime, ShareAction, OnDispatchWinCoin), dimming: 0));
        sound.Stop();
        normalBGM.Resume();
        dimdPanel.SetTrigger(TRIGGER_OFF);
        // When this spin also starts a link, the total stops at lines, quick and magic.
        ShowWin(win, Info.IsLinkRespinStart ? GetNormalFeatureWinCoins() : ShownTotal, 0, WinGrade.None);
    }
}
