/*
 * Carries a round from the start of the spin to its result. SpinStartState clears the last round,
 * SpinEndState then lights the drawn numbers in turn, and the Ra ball gets its sun from a pool.
 * cuRaEffect holds the sun that is on the board; it stays there until a flight, a new spin, an
 * erase, a quick pick or ClearBoard returns it. EnterState has to make the pool before any sun can
 * be shown, and it also picks up free spins that are already under way.
 */
namespace SlotGame.Machine.S1060;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Keno without a pot: the numbers light up one by one, and the last is the Ra ball.</summary>
public sealed partial class SlotMachine1060 : KenoGame
{
    public const string POPUP_FREE_START = "FreeStartPopup1060", POPUP_FREE_RESULT = "FreeResultPopup1060";
    public const string POPUP_RETRIGGER = "RetriggerPopup1060", POPUP_MULTI = "MultiplePopup1060";

    const int RA_EFFECT_NUM = 1;

    public SceneObject raEffectRoot;
    public RaTrail1060 raEffect;

    /// <summary>Seconds after a round without a win, and after the Ra ball has hit.</summary>
    public float noHitDealy = 0.4f, raHitDelay = 1.2f;

    /// <summary>The player marks a number; one is drawn; it is a mark.</summary>
    public SoundPlayer pickSFX, pickComSFX, matchSFX;

    public SoundPlayer raHitSFX;
    public SoundPlayer introSFX;

    SceneObjectPool<RaTrail1060> raEffectPool;
    RaTrail1060? cuRaEffect;
    /// <summary>
    /// Off once a spin has started and on again when its numbers are shown. The base class reads it
    /// through CountsJackpotUp.
    /// </summary>
    bool jackpotIncrease;

    protected override bool CountsJackpotUp => jackpotIncrease;

    RollingMessage1060 Message => (RollingMessage1060)rollingMsg;

    /// <summary>Of the multiplier, from 1.</summary>
    int Step => (int)KenoSheet.Step.In(Info.extras);

    public override void OnSpinStateToUserInput(bool locked)
    {
        // A lock gets through at all times, but an unlock is dropped during free spins, so the
        // player can't change anything between them.
        if (locked || !Info.IsFreespin)
            base.OnSpinStateToUserInput(locked);
    }

    public override void SetHitCount(int count)
    {
        base.SetHitCount(count);
        // With a count of 0 the bar isn't opened.
        if (count > 0)
            kenoUI.ShowHitBar(count);
    }

    public void SetUserPick() => pickSFX.Play();

    public override void StartSpin()
    {
        DispatchEnableSpinButton(false);
        if (kenoManager.OnEnableSpinState())
            base.StartSpin();
    }

    public override void DispatchErase()
    {
        // The sun lies on a number of the last draw, so it goes before the marks change.
        ReturnRaEffect();
        base.DispatchErase();
    }

    public override void DispatchQuickPick()
    {
        ReturnRaEffect();
        base.DispatchQuickPick();
    }

    /// <summary>
    /// The base check comes first, and its fault wins. The step matters only with a multiplier
    /// above 1, because Step - 1 then indexes raMultiStartTarget: with five targets, 1 to 5 pass,
    /// while 0 and 6 are reported.
    /// </summary>
    protected override string? FindFault(SpinData? spinData) => base.FindFault(spinData)
        ?? (KenoSheet.Multiplier.In(spinData!.extras) > 1 && KenoSheet.Step.In(spinData.extras) is var step && (step < 1 || step > raMultiStartTarget.Length)
            ? $"step {step} of the multiplier" : null);

    protected override IEnumerator EnterState()
    {
        raEffectPool = raEffect.PoolOfCopies(raEffectRoot, RA_EFFECT_NUM);
        kenoManager.OnUserPickBlock.Add(SetUserPick);
        if (Info.IsFreespin)
            ResumeFreeSpins();
        else
            introSFX.Play();
        Jingles?.SelectJukeBox(Info.IsFreespin ? FREE_SOUND_INDEX : BASE_SOUND_INDEX);
        boardDimmed.Init();
        winPanel.Init(BarRoot, AboveBar(winPanelAddPos), AboveBar(winTargetAddPos));
        yield return base.EnterState();
    }

    protected override IEnumerator SpinStartState()
    {
        DispatchEnableSpinButton(false);
        HideHitBar();
        ReturnRaEffect();
        if (Info.IsFreespin)
        {
            // Info still counts the spins already played, so 1 is added for the one now starting:
            // after 3 played spins it shows 4.
            ShowFreeSpins(Info.FreespinCurrentCount + 1);
            Message.OnSpinEndHitWaiting(Multiplier);
        }
        else
        {
            Message.OnSpinEndHitWaiting();
        }
        yield return base.SpinStartState();
        jackpotIncrease = false;
    }

    protected override IEnumerator SpinEndState()
    {
        DispatchEnableSpinButton(false);
        jackpotIncrease = true;
        foreach ((int i, int number) in DrawnNumbers.Index())
        {
            // The value rises by 0.75 with each ball, as 0, 0.75, 1.5, so the row of sounds
            // climbs.
            pickComSFX.PlayHigher(i * 0.75f);
            if (kenoManager.GetResultBlock(number))
                matchSFX.Play();
            // The Ra ball's scene runs to its end before the usual pause and the base state, so
            // the result can't overtake it.
            if (IsSpecialBall(number))
                yield return ShowRaBall(kenoManager.GetBlock(number)!);
            yield return WaitForSeconds(resultOpenTime);
        }
        yield return base.SpinEndState();
    }

    protected override IEnumerator ResultStartState()
    {
        yield return base.ResultStartState();
        if (Info.SpinResult.WinGrade == WinGrade.None)
            yield return WaitForSeconds(noHitDealy);
    }

    /// <summary>
    /// The length of the extras decides. Data reaching KenoSheet.Super.End goes to the base class,
    /// no extras at all give false, and anything between empties the display and gives true.
    /// </summary>
    protected override bool UpdateHotAndCold()
    {
        if (Info.GetExtrasCount() >= KenoSheet.Super.End)
            return base.UpdateHotAndCold();
        if (Info.GetExtrasCount() == 0)
            return false;
        kenoUI.SetHotColdEmpty();
        return true;
    }

    /// <summary>
    /// Draws are counted from 0, so Balls - 1 is the last one.
    /// </summary>
    protected override bool IsSpecialBall(int number) => number == KenoSheet.Draw.In(Info.extras, KenoSheet.Balls - 1);

    protected override IEnumerable<string> OwnPopups => [POPUP_FREE_START, POPUP_FREE_RESULT, POPUP_RETRIGGER, POPUP_MULTI];

    IEnumerator ShowRaBall(KenoBlock block)
    {
        // A hit means that the draw starts or extends free spins. A Ra ball on a marked number in
        // a draw that does neither counts as no hit: it gets Etc2 instead of Etc1 and no extra
        // delay.
        bool hits = Info.IsFreespinStart || Info.IsExtraSpin;
        cuRaEffect = raEffectPool.Get();
        cuRaEffect.Appear(new Vector2(block.Transform.Position.X, block.Transform.Position.Y), hits);
        if (!hits)
        {
            block.SetVisual(KenoSheet.Marks.AllIn(Info.extras).Contains(block.Number) ? KenoBlockVisualType.Etc2 : KenoBlockVisualType.Etc1, 0);
            yield break;
        }
        block.SetVisual(KenoBlockVisualType.Etc3, 0);
        raHitSFX.Play();
        yield return Wait.Seconds(raHitDelay);
    }

    /// <summary>
    /// May be called with no sun on the board. Clearing the field keeps the same sun from being
    /// returned twice, since both the flight's callback and the next spin call this.
    /// </summary>
    void ReturnRaEffect()
    {
        if (cuRaEffect is not null)
            raEffectPool.Return(cuRaEffect);
        cuRaEffect = null;
    }
}
