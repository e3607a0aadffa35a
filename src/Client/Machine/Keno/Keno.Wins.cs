/*
 * Plays the stages of a win as coroutines. An ordinary or big win first counts up the unmultiplied
 * amount with a jingle while the blocks show their hits; with a multiple above 1 the multiplier
 * popup follows, and then a count to the multiplied amount. Big wins and jackpots end with a win
 * popup that is waited for. The chosen jingle is kept in winSoundInfo, so it has to be set before
 * ShowWin is called. Callers pass both amounts ready made; nothing is multiplied here.
 */
namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using WinType = Popup.KenoWinPopup.WinType;

/// <summary>How a keno win is shown: first as the pay table has it, then multiplied.</summary>
partial class Keno
{
    /// <summary>The player of jingles, while it is to be used.</summary>
    protected WinSoundPlayer? Jingles => winSoundPlayer.Exists() && winSoundPlayer.Enabled ? winSoundPlayer : null;

    /// <param name="hitCount">The grade of a jackpot.</param>
    public virtual WinType GetWinType(bool jackpot, int hitCount) => (jackpot, hitCount) switch
    {
        (true, >= 0 and <= 2) => WinType.JACKPOT_GRAND - hitCount,
        (false, >= 2 and <= 4) => WinType.HIT_2 + (hitCount - 2),
        (false, >= 5 and <= 9) => WinType.HIT_5 + (hitCount - 5),
        _ => WinType.NONE,
    };

    /// <summary>
    /// The blocks change at once; the delay is just the time to wait afterwards.
    /// </summary>
    public override IEnumerator HitSymbols(float delayTime)
    {
        HitKenoBlock();
        yield return WaitForSeconds(delayTime);
    }

    /// <summary>A win without a popup.</summary>
    public virtual IEnumerator HitNormal(WinGrade winGrade, long winCoinsOriginal, long winCoins, long totalWinCoinsOriginal, long totalWinCoins, long multiple)
    {
        // The unmultiplied win picks the jingle, and its seconds serve again for the second count.
        float duration = ChooseJingle(winCoinsOriginal, winGrade);
        ShowWin(winCoinsOriginal, totalWinCoinsOriginal, duration, winGrade);
        yield return ShowHits(duration);
        if (multiple > 1)
        {
            yield return Multiply(winCoinsOriginal, totalWinCoinsOriginal, winGrade, multiple);
            ShowWin(winCoins, totalWinCoins, duration, winGrade);
            yield return WaitForSeconds(duration);
        }
        // Zero seconds settles the display on the final amounts, with or without a multiplier.
        ShowWin(winCoins, totalWinCoins, 0, winGrade);
    }

    /// <summary>A big win, whose popup parades the hits.</summary>
    public virtual IEnumerator HitNormal(
        WinType winType, List<KenoWinPopupBall> ballRefs, long winCoinsOriginal, long winCoins, long totalWinCoinsOriginal, long totalWinCoins, long multiple)
    {
        yield return CountOriginalWin(winCoinsOriginal, totalWinCoinsOriginal, multiple);
        if (multiple > 1)
        {
            // Unlike a win without a popup, the multiplied amount chooses a jingle of its own
            // here.
            float duration = ChooseJingle(winCoins, WinGrade.None);
            ShowWin(winCoins, totalWinCoins, duration, WinGrade.None);
            yield return WaitForSeconds(duration);
        }
        ShowWin(winCoins, totalWinCoins, 0, WinGrade.None);
        yield return WaitForClose(RequestWinPopup(winType, ballRefs, winCoins, Vibrates(winCoins)));
    }

    public virtual IEnumerator HitJackpot(WinType winType, List<KenoWinPopupBall> ballRefs, long winCoins, long totalWinCoins)
    {
        yield return WaitForSeconds(jackpotDelayTime);
        // Started on its own, so that the hits go on while the coins count and the popup opens.
        StartRoutine(HitSymbols(hitAnimationTime));
        yield return WaitForSeconds(jackpotHitDelayTime);
        // Undoes the subtraction in GetWinType to get the grade back: a grade of 1 became
        // JACKPOT_GRAND - 1, and the difference is 1 again. Anything but a jackpot gives -1.
        winSoundInfo = Jingles?.GetJackpotInfo(KenoWinPopup.IsJackpot(winType) ? WinType.JACKPOT_GRAND - winType : -1);
        // The count isn't waited for, so the popup is requested while it begins.
        ShowWin(winCoins, totalWinCoins, winCoinDuration, WinGrade.None);
        yield return WaitForClose(RequestWinPopup(winType, ballRefs, winCoins, true));
        ShowWin(winCoins, totalWinCoins, 0, WinGrade.None);
    }

    protected virtual IEnumerator OpenMultiplierPopup(long multiple) =>
        WaitForClose(RequestPopup<KenoMultiplePopup>(commonAssets, POPUP_NAME_KENO_MULTIPLE, fullSizeBigwinPopup)?
            .OnInitialize(popup => popup.Initialize(multiple))
            .Cache());

    protected virtual void HitKenoBlock()
    {
        // Hits come before the dimming, which passes over blocks that already show one.
        kenoManager.OnHitBlock();
        SetKenoDimd(true);
    }

    protected override void SetupPopups()
    {
        // Done even without common assets; in that case no keno popup is cached.
        KeepOwnPopups();
        if (commonAssets is null)
            return;
        PopupSystem.Instance.AddCachedPopup<KenoWinPopup>(PreferOwn(commonAssets, POPUP_NAME_KENO_WIN), POPUP_NAME_KENO_WIN);
        PopupSystem.Instance.AddCachedPopup<KenoMultiplePopup>(commonAssets, POPUP_NAME_KENO_MULTIPLE);
    }

    /// <summary>With those of the slot machine, which free spins have left in the cache.</summary>
    protected override void RemovePopups()
    {
        base.RemovePopups();
        RemoveCachedPopups(POPUP_NAME_KENO_WIN, POPUP_NAME_KENO_MULTIPLE);
    }

    protected static void RemoveCachedPopups(params ReadOnlySpan<string> names)
    {
        // Does nothing when there is no popup system any more, as may happen during teardown.
        foreach (string name in names)
            PopupSystem.InstanceOrNull?.RemoveCachedPopup(name);
    }

    /// <summary>Makes it the current one, and tells for how many seconds the win counts up.</summary>
    protected float ChooseJingle(long coins, WinGrade winGrade)
    {
        // Without a usable player or a fitting jingle this becomes null, which also drops the
        // jingle of the win before. The seconds then come from the mini constant or from
        // winCoinDuration.
        winSoundInfo = Jingles?.GetInfo(coins, Info.CurrentTotalBet);
        return winSoundInfo?.duration ?? (winGrade == WinGrade.Mini ? MINI_COINSHOWER_DURATION : winCoinDuration);
    }

    /// <summary>For as long as the win counts at least; shorter than usual while spins follow each other by themselves.</summary>
    protected IEnumerator ShowHits(float winDuration)
    {
        // Free spins are hurried except for the first and the last.
        bool isHurried = autoSpin || Info.IsRespin || Info is { IsFreespin: true, IsFreespinStart: false, IsFreespinEnd: false };
        // With a usual time of 3 and an auto time of 1, a hurried win of 0.5 seconds takes 1, and
        // one of 2 takes 2. A win of 4 keeps the 3 and waits 1 more below.
        float time = isHurried && hitAnimationTime > winDuration ? Math.Max(winDuration, hitAnimationTimeInAuto) : hitAnimationTime;
        yield return HitSymbols(time);
        if (winDuration > time)
            yield return WaitForSeconds(winDuration - time);
    }

    /// <summary>The beginning of a big win, up to and with its multiplier.</summary>
    protected IEnumerator CountOriginalWin(long winCoinsOriginal, long totalWinCoinsOriginal, long multiple)
    {
        float duration = ChooseJingle(winCoinsOriginal, WinGrade.None);
        ShowWin(winCoinsOriginal, totalWinCoinsOriginal, duration, WinGrade.None);
        // The hits last exactly as long as the count, so auto spin doesn't shorten a big win.
        yield return HitSymbols(duration);
        if (multiple > 1)
            yield return Multiply(winCoinsOriginal, totalWinCoinsOriginal, WinGrade.None, multiple);
    }

    /// <summary>
    /// Big itself doesn't vibrate; the grade has to lie above it.
    /// </summary>
    protected bool Vibrates(long winCoins) => useVibrate && GetWinGrade(winCoins) > WinGrade.Big;

    /// <summary>The balls go back to their pool when it closes.</summary>
    protected PopupObject<KenoWinPopup>? RequestWinPopup(WinType winType, List<KenoWinPopupBall> balls, long winCoins, bool vibrate) =>
        RequestPopup<KenoWinPopup>(commonAssets, POPUP_NAME_KENO_WIN, fullSizeBigwinPopup)?
            .OnInitialize(popup => popup.Initialize(winCoins, winType, balls, vibrate, null))
            .OnClose(() => balls.ForEach(popupBallOP.Return))
            .Cache();

    IEnumerator Multiply(long winCoinsOriginal, long totalWinCoinsOriginal, WinGrade winGrade, long multiple)
    {
        // Settles the unmultiplied amount before the popup covers the count.
        ShowWin(winCoinsOriginal, totalWinCoinsOriginal, 0, winGrade);
        // A skip asked for during the first count mustn't carry over to the second.
        skipResult = false;
        yield return OpenMultiplierPopup(multiple);
    }
}
