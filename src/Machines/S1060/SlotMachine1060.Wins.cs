namespace SlotGame.Machine.S1060;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>Wins, which only the bar's total and the machine's own panel show.</summary>
partial class SlotMachine1060
{
    public WinPanel1060 winPanel;

    /// <summary>By step: where the multiplier sets out from.</summary>
    public Transform[] raMultiStartTarget = [];

    /// <summary>From the bar's root, in the world's units: to where the multiplier flies, and where the win panel begins and ends.</summary>
    public Vector2 addValue, winPanelAddPos, winTargetAddPos;

    /// <summary>Seconds: after a jackpot, for the multiplier's flight, and after a multiplied win.</summary>
    public float afterJackpotPopupDelay = 0.4f, multipleEffectDelay = 0.9f, afterMultipleEffect = 0.3f;

    /// <summary>Seconds after each of the panel's three steps.</summary>
    public float setWinCoinDuration = 0.8f, setMultiWinCoinDuration = 1, setWinPanelCoinDuration = 0.35f;

    public SoundPlayer multiStartSFX;

    /// <summary>By step.</summary>
    public SoundPlayer[] multiSFX = [];

    Transform BarRoot => MachineUI.OrNull()?.root ?? Transform;

    public override void DispatchWinCoins(long coins, float duration, WinGrade winGrade, bool coinInit) { }

    public override IEnumerator HitNormal(WinGrade winGrade, long winCoinsOriginal, long winCoins, long totalWinCoinsOriginal, long totalWinCoins, long multiple)
    {
        DispatchEnableSpinButton(true);
        float duration = ChooseJingle(totalWinCoins, winGrade);
        if (multiple > 1)
        {
            yield return ShowMultipliedWin(winCoinsOriginal, winCoins, totalWinCoins, multiple, duration);
            yield return WaitForSeconds(duration + afterMultipleEffect);
            StopJingle();
        }
        else
        {
            CountTotal(totalWinCoinsOriginal, duration);
            yield return ShowHits(duration);
        }
        DispatchTotalWinCoins(totalWinCoins, 0);
    }

    public override IEnumerator HitNormal(
        KenoWinPopup.WinType winType, List<KenoWinPopupBall> ballRefs, long winCoinsOriginal, long winCoins, long totalWinCoinsOriginal, long totalWinCoins, long multiple)
    {
        DispatchEnableSpinButton(true);
        float duration = ChooseJingle(totalWinCoins, WinGrade.None);
        if (multiple > 1)
        {
            yield return ShowMultipliedWin(winCoinsOriginal, winCoins, totalWinCoins, multiple, duration);
            yield return WaitForSeconds(afterMultipleEffect);
        }
        else
        {
            CountTotal(totalWinCoinsOriginal, duration);
            yield return HitSymbols(duration);
        }
        StopJingle();
        yield return CountUpInPopup(winType, ballRefs, winCoins, totalWinCoins);
        DispatchTotalWinCoins(totalWinCoins, 0);
    }

    public override IEnumerator HitJackpot(KenoWinPopup.WinType winType, List<KenoWinPopupBall> ballRefs, long winCoins, long totalWinCoins)
    {
        yield return base.HitJackpot(winType, ballRefs, winCoins, totalWinCoins);
        yield return WaitForSeconds(afterJackpotPopupDelay);
    }

    /// <summary>The win that starts free spins isn't multiplied yet.</summary>
    protected override IEnumerator HitNormalState()
    {
        long multiple = Info.IsFreespinStart ? 0 : Multiplier;
        yield return PresentWin(multiple);
        exMulti = multiple;
    }

    protected override List<KenoWinPopupBall> TakePopupBalls(long multiple)
    {
        List<KenoWinPopupBall> balls = base.TakePopupBalls(multiple);
        if (multiple > 1)
        {
            KenoWinPopupBall1060 last = (KenoWinPopupBall1060)popupBallOP.Get();
            last.Initialize((int)multiple);
            balls.Add(last);
        }
        return balls;
    }

    protected override IEnumerator OpenMultiplierPopup(long multiple)
    {
        OpenOwnPopup<Multiple1060>(POPUP_MULTI, popup =>
        {
            popup.Initialize(multiple);
            popup.MoveMultiEffect(raMultiStartTarget[Step - 1].Position, new Vector3(AboveBar(addValue), BarRoot.Position.Z));
        }, dimming: 0);
        yield return null;
        yield return Wait.Seconds(multipleEffectDelay);
    }

    Vector2 AboveBar(Vector2 offset) => new Vector2(BarRoot.Position.X, BarRoot.Position.Y) + offset;

    /// <summary>Until the bar's total has begun to count.</summary>
    IEnumerator ShowMultipliedWin(long winCoinsOriginal, long winCoins, long totalWinCoins, long multiple, float duration)
    {
        // The window may have another shape by now, and the bar another place.
        winPanel.Init(BarRoot, AboveBar(winPanelAddPos), AboveBar(winTargetAddPos));
        multiStartSFX.Play();
        winPanel.SetWinCoin(winCoinsOriginal);
        AllowSkip();
        yield return WaitForSeconds(setWinCoinDuration);
        multiStartSFX.Stop();
        winPanel.SetWinCoinEnd(winCoinsOriginal);
        multiSFX[Step - 1].Play();
        yield return OpenMultiplierPopup(multiple);
        winPanel.SetMultiWinCoin(winCoins);
        yield return Wait.Seconds(setMultiWinCoinDuration);
        winPanel.MoveWinCoin();
        yield return Wait.Seconds(setWinPanelCoinDuration);
        CountTotal(totalWinCoins, duration);
        AllowSkip();
    }

    void AllowSkip()
    {
        skipResult = false;
        DispatchEnableSpinButton(true);
    }

    /// <summary>The jingle doesn't come by itself here, since that goes with the win's event.</summary>
    void CountTotal(long coins, float duration)
    {
        if (winSoundInfo is not null)
            Jingles?.Play(winSoundInfo);
        DispatchTotalWinCoins(coins, duration);
    }

    void StopJingle()
    {
        Jingles?.Stop();
        winSoundInfo = null;
    }
}
