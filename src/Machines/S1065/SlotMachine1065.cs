/*
 * Sets the machine up on entering and switches it between base and free play. PostInitialize
 * chooses the reels and music from the free-spin counts, and EnterState then connects the reel and
 * reply handlers, prepares the pot and trails, and fills the base reels. SpinStartState resets the
 * jackpot counters before each spin. ShowReels and PlayMusic are the common switches that the
 * free-spin code uses as well.
 */
namespace SlotGame.Machine.S1065;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>A pot that opens two picks, jackpots by count, and free spins on four reel sets.</summary>
public sealed partial class SlotMachine1065 : SlotMachine
{
    public const string POPUP_JACKPOT = "JackpotPopup1065", POPUP_FREE_START = "FreeGamePopup1065", POPUP_FREE_END = "FreeResultPopup1065";
    public const string JACKPOT_SYMBOL_ID = "21";
    const string SYMBOL_SPLIT_TEXT = ",";
    const int BASE_SOUND_INDEX = 0, FREE_SOUND_INDEX = 1;

    public SceneObject normalReel, freeReel;
    public JackpotHUD1065 normalJackpotHUD, freeJackpotHUD;

    /// <summary>What the base reels show on entering: reel by reel, each from the top.</summary>
    public string firstSetSymbolList = "";

    public SoundPlayer bgmBase, bgmPick, bgmFree;

    /// <summary>The record is that of a free spin, the last one included.</summary>
    bool IsInFreeSpin => Info.IsFreespin && !Info.IsFreespinStart || Info.IsFreespinEnd;

    /// <summary>The last free spin still plays on the free reels.</summary>
    JackpotHUD1065 ActiveJackpotHUD => Info.IsFreespin || Info.IsFreespinEnd ? freeJackpotHUD : normalJackpotHUD;

    public void SetMainUI(bool show, bool animation)
    {
        DispatchGameUiRaycast(show);
        DispatchOutsideUiActive(show, OutsideUIType.All, animation);
        MachineUI.OrNull()?.SetActive(show, animation);
    }

    public void SetNormal() => ShowReels(false);

    public void SetFree() => ShowReels(true);

    protected override void PostInitialize(EnterData enterData)
    {
        multiReel.Init(this);
        // A total of 10 with 10 remaining means won but not begun: free music over the base reels,
        // with the wheel left to EnterState. With 7 remaining the round is under way and the free
        // reels are restored at once. A total of 0 is plain base play.
        bool hasFreeSpins = enterData.free_total > 0, isUnderWay = enterData.free_total > enterData.free_remained;
        PlayMusic(hasFreeSpins);
        exFreeSpinTotalCount = enterData.free_total;
        ShowReels(isUnderWay);
        if (isUnderWay)
        {
            SetSpinMachineReepGroup();
            multiReel.SetFree(GetUnlockReelNum(), GetUnlockNeedNumList(), false);
            multiReel.SetFreeSpinReel(GetStickyReel(GetWildIndex()), true);
        }
        else if (hasFreeSpins)
        {
            sfxContinueWheel.Play();
        }
        base.PostInitialize(enterData);
    }

    protected override IEnumerable<string> OwnPopups => [POPUP_JACKPOT, POPUP_FREE_START, POPUP_FREE_END];

    protected override IEnumerator EnterState()
    {
        // Connected before anything else in this state, so landings and pick replies are heard
        // from the first spin on.
        reelGroup.OnStateEnd.Add(change => OnReelStateEnd(change.reelIndex, change.state, change.reel));
        OnSpecialResponse.Add(OnSpecialPick);
        // The remembered step starts equal to the pot shown, so a wild raises the pot only once
        // the record's step has moved on.
        exPotStep = GetPotStep();
        pot.SetPot(exPotStep);
        trailEffectPool = trailEffect.PoolOfCopies(trailEffectRoot, TRAIL_EFFECT_MAX_NUM);
        // Free spins that were won but not started get their wheel now, and entering waits until
        // it is done.
        if (Info.IsFreespin && Info.FreespinCurrentCount == 0)
            yield return StartFreeWheelRoutine();

        // The list needs an id for each cell in the order DownEachReel gives them: five reels of
        // three rows would take 15. A shorter one would run past its end.
        string[] ids = firstSetSymbolList.Split(SYMBOL_SPLIT_TEXT);
        int next = 0;
        foreach (ReelCell cell in ReelCell.DownEachReel(reelGroup))
            cell.Reel.ChangeMainSymbol(cell.Row, ids[next++]);
        // Has to follow the symbol change above, as it counts the symbols on the reels.
        NumberJackpotSymbols();

        // During free spins the windows are awake, and would end on what they show now.
        if (normalReel.ActiveSelf)
            SaveSymbols(false);
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        jackpotCount = 0;
        jackpotSoundIdx = 0;
        // Tests IsFreespin, not IsInFreeSpin, so it also holds while the record is the one that
        // starts the free spins.
        if (Info.IsFreespin)
            multiReel.SpinStart();
        yield return base.SpinStartState();
    }

    /// <summary>
    /// Reels and jackpot HUD are switched together, so one side is fully shown and the other fully
    /// hidden.
    /// </summary>
    void ShowReels(bool isFree)
    {
        normalReel.SetActive(!isFree);
        freeReel.SetActive(isFree);
        normalJackpotHUD.SetActive(!isFree);
        freeJackpotHUD.SetActive(isFree);
    }

    void PlayMusic(bool isFree)
    {
        (isFree ? bgmFree : bgmBase).Play();
        // The win sounds change set along with the music; a machine without a win sound player
        // skips this.
        winSoundPlayer.OrNull()?.SelectJukeBox(isFree ? FREE_SOUND_INDEX : BASE_SOUND_INDEX);
    }
}
