/*
 * Pays out the link once the respins are over. Result puts the skull back to rest, shows a popup
 * for each jackpot, and then lets PayCell strike the locked cells one by one; both report their
 * coins through OnDispatchWinCoin along with the seconds for counting them. The payments are
 * strictly in sequence, while popups close and the chain disappears in routines of their own.
 * SetCoinLockPosInit must clear the tints and locked cells before they are used for another link.
 */
namespace SlotGame.Machine.S1031;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;
using static CoinManager1031;

/// <summary>The jackpots are paid, and then lightning strikes every locked cell.</summary>
partial class LinkFeature1031
{
    public const string JACKPOT_TRIGGER_CLOSED = "closed";

    public LightningLine1031 lightningLine;
    public float winCoinDuration = 0.25f;
    public Color dimdTextColor = new(0.6f, 0.6f, 0.7f, 1);
    public JackpotHUD jackpotHUD;
    /// <summary>By grade, like their amounts.</summary>
    public SceneObject[] jackpotPopup = [];
    public Text[] jackpotAmounts = [];
    public float jackpotTime = 2.6f, jackpotCoinDuration = 0.9f;
    public float jackpotPopupCloseTime = 0.3f, jackpotPopupCloseDelayTime = 0.2f, jackpotPopupStartDelayTime = 0.1f, jackpotDelayTime = 0.3f;
    public Transform[] shakeObjList = [];
    public float shakeDuration = 0.35f, shakeStrength = 0.07f, shakeRandomness = 90;
    public int shakeVibrato = 24;
    public SoundPlayer jackpotPopupSound, resultParticleSound, resultWinCoinSound;

    readonly CoinTints countedCoins = new();

    public void SetCoinLockPosInit()
    {
        // Counted coins stay dark after Result until this is called.
        countedCoins.Reset();
        coinLockPosList.Clear();
    }

    void SetupJackputHUD() => coinManager.GetJackpotCoinInfoList().ForEach(jackpot => jackpotHUD.SetCoins(jackpot.JackpotKind, jackpot.CoinValue));

    IEnumerator Result()
    {
        // Cells were added in the order they were locked. Sorted, lightning takes them by rising
        // cell number.
        coinLockPosList.Sort();
        // LastAccOn starts its music only from the default interval, so this also lets the music
        // start in the next link.
        reelGroup.intervalType = ReelGroup.IntervalType.Default;
        looseCoins.Reset();
        foreach (Symbol loose in ReplayCells.SPIN_ORDERS.Except(coinLockPosList).Select(cells.SymbolIn).Where(symbol => symbol.id == coinSymbolID))
        {
            loose.SetVisual(SymbolVisualType.Etc4, 0);
            loose.Value = "";
        }
        yield return SkullRespinChange(false);
        yield return Wait.Seconds(jackpotPopupStartDelayTime);
        foreach (CoinInfo jackpot in coinManager.GetJackpotCoinInfoList())
            yield return PayJackpot(jackpot.JackpotKind, jackpot.CoinValue);
        yield return Wait.Seconds(jackpotPopupCloseDelayTime);
        foreach (int cell in coinLockPosList)
            yield return PayCell(cell);
        lightningLine.HideLightning();
        StartRoutine(chainController.Undraw());
    }

    IEnumerator PayJackpot(int kind, long coins)
    {
        jackpotPopup[kind].SetActive(true);
        jackpotAmounts[kind].Content = coins.ToComma();
        jackpotPopupSound.Play();
        yield return Wait.Seconds(jackpotTime);
        // The smaller jackpots were switched on when their labels reached the skull and go idle
        // now. The grand one is switched on here and goes idle after its coins are counted.
        jackpotProgress[kind].SetTrigger(kind == CoinRecord.Grand ? PROGRESS_TRIGGER_ON : PROGRESS_TRIGGER_IDLE);
        // Closing takes 0.3 seconds and runs beside the count, which holds this routine for 1.2.
        StartRoutine(JackpotPopupClosed(jackpotPopup[kind]));
        OnDispatchWinCoin?.Invoke(coins, jackpotCoinDuration);
        // Otherwise the plate would count down for a minute.
        jackpotHUD.SetCoins(kind, coinManager.GetNextJackpot(kind), true);
        yield return Wait.Seconds(jackpotCoinDuration + jackpotDelayTime);
        if (kind == CoinRecord.Grand)
            jackpotProgress[kind].SetTrigger(PROGRESS_TRIGGER_IDLE);
    }

    IEnumerator JackpotPopupClosed(SceneObject popup)
    {
        popup.GetComponentInChildren<Animator>()!.SetTrigger(JACKPOT_TRIGGER_CLOSED);
        yield return Wait.Seconds(jackpotPopupCloseTime);
        popup.SetActive(false);
    }

    IEnumerator PayCell(int cell)
    {
        Shake();
        skullSkeleton.SetAnimation(0, skullSkeleton_count, false);
        Symbol coin = cells.SymbolIn(cell);
        coin.SetVisual(SymbolVisualType.Etc4, 0);
        countedCoins.Tint(coin, dimdTextColor);
        resultParticleSound.Play();
        lightningLine.StartLightning(cell, coin.Transform.Position, out float duration);
        resultWinCoinSound.Play();
        OnDispatchWinCoin?.Invoke(coinManager.GetFinalCoinValue(cell), winCoinDuration);
        // The bolt's fade needs 0.2 seconds after the duration, and this leaves 0.25. If
        // winCoinDuration fell below the fade time, the fade would be cut off and the strike
        // counted late.
        yield return Wait.Seconds(duration + winCoinDuration);
        lightningLine.InitializeProgressMaterials();
    }

    void Shake()
    {
        foreach (Transform shaken in shakeObjList)
        {
            // An earlier shake is finished first, so the new one doesn't start from a displaced
            // position.
            Tweens.Complete(shaken);
            shaken.TweenShakePosition(shakeDuration, shakeStrength, shakeVibrato, shakeRandomness).SetEase(Ease.OutQuint);
        }
    }
}
