/*
 * Plays the super pick and then the jackpot pick, between a spin's result and its end.
 * GetStateBeforeEnd sends the first request and diverts to a waiting state; OnSpecialPick checks
 * the reply and leaves the next state's name in repliedState, which AwaitReply picks up.
 * SuperPickGameState plays its board and sends the second request, which goes the same way to
 * JackpotPickGameState. That one awards the jackpots, empties the pot, credits the total and
 * returns to the normal flow, by way of SCATTER if the spin also started free spins.
 */
namespace SlotGame.Machine.S1065;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The two picks. Each is one request, whose reply holds the whole outcome.</summary>
partial class SlotMachine1065
{
    public const string REQUEST_SUPER_PICK_GAME_STATE = "RequestSuperPickGameState", SUPER_PICK_GAME_STATE = "SuperPickGameState";
    public const string REQUEST_JACKPOT_PICK_GAME_STATE = "RequestJackpotPickGameState", JACKPOT_PICK_GAME_STATE = "JackpotPickGameState";
    const string ACT_SUPER_PICK = "superPick", ACT_JACKPOT_PICK = "jackpotPick";
    const string PICK_GROUND_CLOSE = "Close";
    const float MusicFadeOut = 1;

    public SceneObject pickGameRoot;

    /// <summary>Covers the machine behind both boards.</summary>
    [Plays(PICK_GROUND_CLOSE)] public Animator pickGround;
    public SuperPick1065 superPick;
    public JackpotPick1065 jackpotPick;
    public float hitPotDuration = 2.2f, startSuperPickAniDuration = 0.9f, endSuperPickRoutineDuration = 2, endSuperPickAniDuration = 0.4f;
    public float startJackpotPickAniDuration = 0.9f, chanegeJackpotPickAniDuration = 0.9f, endPickRoutineDuration = 1.6f, endPickAniDuration = 0.4f;
    public SoundPlayer sfxHitPot, sfxStartSuperPick, sfxEndSuperPick;

    bool afterEnterFreeSpin;

    /// <summary>Where the last reply leads. It may come before the state that waits for it has begun.</summary>
    string? repliedState;

    protected override string GetStateBeforeEnd(
        bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart,
        bool isLinkRespin, bool isLinkRespinStart, bool isLinkRespinEnd, bool isRespinStart, bool isRespinEnd)
    {
        if (GetSlotMode() != SlotMode.SELECT)
            return base.GetStateBeforeEnd(
                isExtraSpin, isFreespinStart, isFreespinEnd, isRespin, isFreeChoiceStart, isLinkRespin, isLinkRespinStart, isLinkRespinEnd, isRespinStart, isRespinEnd);
        // Sent before the waiting state begins, so the reply can arrive early; repliedState keeps
        // it until AwaitReply looks.
        DispatchSpecialRequest(ACT_SUPER_PICK);
        // The detour takes the place of the usual route into free spins, so their start is
        // remembered here and taken up again after the jackpot pick.
        afterEnterFreeSpin = isFreespinStart;
        return REQUEST_SUPER_PICK_GAME_STATE;
    }

    void OnSpecialPick(SpecialData data)
    {
        StopRepeatWinningLines(true);
        if (data.act is not (ACT_SUPER_PICK or ACT_JACKPOT_PICK))
            return;
        // A reply with a fault goes to Refuse without setting repliedState here, so it does not
        // lead into a pick.
        if (FindPickFault(data.act) is { } fault)
            Refuse(data.act, fault);
        else
            repliedState = data.act == ACT_SUPER_PICK ? SUPER_PICK_GAME_STATE : JACKPOT_PICK_GAME_STATE;
    }

    IEnumerator RequestSuperPickGameState() => AwaitReply();

    IEnumerator RequestJackpotPickGameState() => AwaitReply();

    IEnumerator AwaitReply()
    {
        // Checks once a frame. The value is cleared after use, or the wait for the second pick
        // would end at once on the first pick's reply.
        while (repliedState is null)
            yield return null;
        NextState(repliedState);
        repliedState = null;
    }

    IEnumerator SuperPickGameState()
    {
        StopRepeatWinningLines(true);
        // Waits for trails still in flight, because each one changes the pot when it lands and
        // would disturb the hit that follows.
        while (trailEffectPool.BusyCount > 0)
            yield return null;
        pot.HitPot();
        bgmPick.Play();
        sfxHitPot.Play();
        yield return Wait.Seconds(hitPotDuration);

        pickGameRoot.SetActive(true);
        SetMainUI(false, true);
        sfxStartSuperPick.Play();
        superPick.Init(GetSuperPickIndex());
        superPick.StartSuperPickAni();
        yield return Wait.Seconds(startSuperPickAniDuration);

        superPick.SetJackpot([.. Info.jackpotCoins], GetJackpotLockList());
        yield return PlayBoard(superPick);
        yield return Wait.Seconds(endSuperPickRoutineDuration);
        // The super pick does not lead straight to the jackpot board; that needs a second reply,
        // waited for in the next state.
        DispatchSpecialRequest(ACT_JACKPOT_PICK);
        NextState(REQUEST_JACKPOT_PICK_GAME_STATE);
    }

    IEnumerator JackpotPickGameState()
    {
        SuperPickMode mode = GetSuperPick();
        bool isDouble = mode == SuperPickMode.DOUBLE_PICK_JACKPOT;
        yield return OpenJackpotBoard(mode);
        yield return PlayBoard(jackpotPick);
        yield return Wait.Seconds(endPickRoutineDuration);

        SoundSystem.Instance.StopBGM(MusicFadeOut);
        yield return AwardJackpot(GetJackpotIndex(), GetJackpotWin(), GetJackpotOriPay());
        // Only a double pick has a second jackpot. It is awarded after the first has closed its
        // popup and updated the displays.
        if (isDouble)
            yield return AwardJackpot(GetDoubleJackpotIndex(), GetDoubleJackpotPay(), GetDoubleJackpotOriPay());
        jackpotPick.EndPickAni();
        pickGround.SetTrigger(PICK_GROUND_CLOSE);
        yield return Wait.Seconds(endPickAniDuration);

        // The remembered step and the pot drawn are emptied together; FeedPot compares against
        // this value when the next wild lands.
        exPotStep = 0;
        SetMainUI(true, true);
        DispatchTotalWinCoins(0, 0);
        pot.SetPot(0);
        jackpotPick.SetActive(false);
        pickGameRoot.SetActive(false);

        // A double pick worth 5000 and 3000 is celebrated as one win of 8000; otherwise the second
        // amount is left out.
        long total = GetJackpotWin() + (isDouble ? GetDoubleJackpotPay() : 0);
        yield return IsBigWin(total) ? HitBigwin(GetWinGrade(total), total, total, false) : HitNormal(GetWinGrade(total), total, total, false);
        HideDimPanel();
        bgmBase.Play();
        // Credits the picks alone. The total shown afterwards also includes the spin's wins: 8000
        // from picks and 500 from the spin show as 8500, with 8000 earned here.
        EarnCoins(total);

        // The spin's own lines are still to be credited.
        DispatchTotalWinCoins(total + Info.TotalWinCoins, 0);
        NextState(afterEnterFreeSpin ? SlotMachineState.SCATTER : SlotMachineState.RESULT_END);
        afterEnterFreeSpin = false;
    }

    IEnumerator OpenJackpotBoard(SuperPickMode mode)
    {
        // The jackpot board is set up while the super pick is still in view, and only then does
        // the change between them start.
        jackpotPick.Init(mode, GetJackpotIndex(), GetDoubleJackpotIndex());
        superPick.ChangeJackpotPickAni();
        sfxEndSuperPick.Play();
        yield return Wait.Seconds(endSuperPickAniDuration);

        if (mode == SuperPickMode.UPGRADE_JACKPOT)
            jackpotPick.SetUpgradeJackpot(GetUpgradeJackpotCoinList());
        // Without a super-pick bonus the board has its plain opening; every other mode uses the
        // change animation. The wait below picks the duration by the same test, so the two must be
        // kept in step.
        if (mode == SuperPickMode.NONE)
            jackpotPick.StartJackpotPickAni();
        else
            jackpotPick.ChangeJackpotPickAni();
        yield return Wait.Seconds(mode == SuperPickMode.NONE ? startJackpotPickAniDuration : chanegeJackpotPickAniDuration);

        jackpotPick.SetJackpot([.. Info.jackpotCoins], GetJackpotLockList());
        yield return jackpotPick.PrePickRoutine();
    }

    /// <summary>
    /// Both boards go through the same three phases in this order, each finishing before the next
    /// begins.
    /// </summary>
    static IEnumerator PlayBoard(Pick1065 board)
    {
        yield return board.PickRoutine();
        yield return board.PreEndPickRountine();
        yield return board.EndPickRoutine();
    }

    IEnumerator AwardJackpot(int jackpot, long win, long worthAfterwards)
    {
        // The popup closes before the worth left after the win is written, so the board and HUD
        // keep their old amount while the win is shown.
        yield return OpenJackpotPopup(jackpot, win);
        jackpotPick.SetJackpot(jackpot, worthAfterwards);
        normalJackpotHUD.SetJackpotCoin(jackpot, worthAfterwards);

        // The idle machine shows the jackpots of the last record again, which was sent before this one was won.
        Info.finalJackpotCoins[JackpotHUD1065.EntryOf(jackpot)] = worthAfterwards;
    }
}
