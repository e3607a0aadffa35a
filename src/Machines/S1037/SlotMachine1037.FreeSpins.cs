namespace SlotGame.Machine.S1037;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>The popups, the look and the three counters of free spins.</summary>
partial class SlotMachine1037
{
    public const string POPUP_NAME_FREESPIN = "FreeSpinPopup1037", POPUP_NAME_EXTRASPIN = "ExtraSpinPopup1037";
    const float MusicDelay = 1;

    public AnimatorParser freespinAnim;
    public AnimatorParser freespinExitAnim;
    public AnimatorParser freespinCountOnAnim;
    public AnimatorParser freespinCountOffAnim;
    public AnimatorParser freespinCurrentCountAnim;
    public AnimatorParser freespinTotalCountAnim;
    public AnimatorParser freespinSpinCountAnim;
    public Text freespinCurrentCountText;
    public Text freespinTotalCountText;
    public Text freespinSpinCountText;
    public SoundPlayer sfxBonusPopup;
    public SoundPlayer sfxBonus3SpinCount;
    public SoundPlayer sfxBonus4Close;

    FreespinState freespinTitleState;
    FreespinState freespinTitleStateBefore;

    public override void LoadSymbols()
    {
        base.LoadSymbols();
        foreach (ReelGroup.ReelInfo info in reelGroup.reelInfoList)
            ((VerticalReel1037)info.reel).Settle();
    }

    protected override IEnumerator OpenFreespinPopup()
    {
        PlaySound(sfxBonusPopup);
        return ShowPopup(
            OpenOwnPopup<FreeSpinPopup1037>(POPUP_NAME_FREESPIN, dimming: 0),
            (popup, ask) => popup.Initialize(Info.FreespinTotalCount, EnableAutoClose, useVibrate, true, ask), EnterFreespins());
    }

    protected override IEnumerator OpenExtraSpinPopup()
    {
        yield return ShowPopup(
            OpenOwnPopup<FreeSpinPopup1037>(POPUP_NAME_EXTRASPIN),
            (popup, ask) => popup.Initialize(Info.ExtraSpinCount, true, false, muteBgmWhenExtraPopupOpens, ask), null);
        if (UpdateFreespinTotalCount())
            yield return freespinTotalCountAnim.WaitForDuration(commonDelay);
    }

    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        PlaySound(bgmBase);
        yield return RedRespinExit2();
        SaveMainSymbols();
        WritePrizeSteps();
        yield return ChangeFreespinTitleStateRoutine();
    }

    /// <param name="beforeClosing">Runs when the popup has asked to be closed.</param>
    static IEnumerator ShowPopup(PopupObject<FreeSpinPopup1037>? request, Action<FreeSpinPopup1037, Action> initialize, IEnumerator? beforeClosing)
    {
        FreeSpinPopup1037? shown = null;
        bool letPopupClose = request is null;
        request?.OnInitialize(popup => initialize(shown = popup, () => letPopupClose = true)).OnError(() => letPopupClose = true);
        while (!letPopupClose)
            yield return null;
        yield return beforeClosing;
        shown.OrNull()?.CloseManually();
        yield return WaitForClose(request);
    }

    static bool UpdateFreespinText(long value, Text text, AnimatorParser? animation)
    {
        if (text.Content == $"{value}")
            return false;
        text.Content = $"{value}";
        animation?.SetTrigger();
        return true;
    }

    IEnumerator EnterFreespins()
    {
        StopSound(bgmBase);
        PlaySound(bgmFree, MusicDelay);
        InitFreespinCounts();
        yield return ChangeFreespinTitleStateRoutine();
    }

    IEnumerator ChangeFreespinTitleStateRoutine()
    {
        winSoundPlayer?.SelectJukeBox(Info.IsFreespin ? 1 : 0);
        if (Info.IsFreespin && !HasFreespinLook)
            yield return BeginFreespinRoutine();
        freespinTitleStateBefore = freespinTitleState;
        freespinTitleState = Info.IsFreespin ? FreespinState.True : FreespinState.None;
        if (!Info.IsFreespin && freespinTitleStateBefore == FreespinState.True)
            yield return EndFreespinRoutine();
    }

    IEnumerator BeginFreespinRoutine()
    {
        PlaySound(sfxBonus4Close);
        freespinCountOnAnim.SetTrigger();
        return SetMachineAnimation(freespinAnim);
    }

    IEnumerator EndFreespinRoutine()
    {
        PlaySound(sfxBonus4Close);
        SetIdleToReels();
        freespinCountOffAnim.SetTrigger();
        return SetMachineAnimation(freespinExitAnim);
    }

    IEnumerator CountFreespin()
    {
        if (UpdateFreespinCurrentCount())
            yield return freespinCurrentCountAnim.WaitForDuration(commonDelay);
        if (UpdateFreespinSpinCount())
            PlaySound(sfxBonus3SpinCount);
    }

    void InitFreespinCounts()
    {
        UpdateFreespinText(0, freespinCurrentCountText, null);
        UpdateFreespinText(0, freespinSpinCountText, null);
        UpdateFreespinTotalCount();
    }

    /// <summary>A respin belongs to the free spin before it.</summary>
    bool UpdateFreespinCurrentCount() => UpdateFreespinText(Info.FreespinCurrentCount + (Info.IsRespin ? 0 : 1), freespinCurrentCountText, freespinCurrentCountAnim);

    bool UpdateFreespinTotalCount() => UpdateFreespinText(Info.FreespinTotalCount, freespinTotalCountText, freespinTotalCountAnim);

    bool UpdateFreespinSpinCount() =>
        UpdateFreespinText(Info.IsFreespin && Info.IsValidExtra(Sheet1037.Raises.Index) ? Sheet1037.Raises.In(Info.extras) + 1 : 0, freespinSpinCountText, freespinSpinCountAnim);
}
