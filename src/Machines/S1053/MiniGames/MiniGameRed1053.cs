/*
 * Spins the outer reels together with a separate wheel reel whose number multiplies the win of the
 * spin. The server's results are in the extras, with one row for each spin; Row and Multiple pick
 * the current one for the wheel, the pay list and the win panel. The wheel starts with the spin,
 * but is stopped only in MiniGameSpinEndBefore, so that a hit is shown after it has come to rest.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Five spins, each multiplied by a wheel in the middle.</summary>
public sealed class MiniGameRed1053 : MiniGame1053
{
    public const int RESULT_COUNT = 5;
    /// <summary>
    /// Holds each multiple from 1 to 5, so a stop can be found for whatever Multiple returns.
    /// </summary>
    public const string WHEEL_REEL_STRIP = "5,4,3,2,1,5,4,3,2,1";
    const int TopMultiple = 5;

    public float payDuration = 1, totalPayDuration = 1, multiplePayDuration = 0.5f;
    public ReelGroup wheelReelGroup;
    public BaseReel wheelReel;
    public TrailManager1053 trailManager;
    public MiniGameRedUI1053 ui;
    public SoundPlayer sfxWheelSpin, sfxWheelHit, sfxMultiple, sfxCoins, sfxTrail, sfxSweep, sfxWheel5XHit;

    readonly ReelStripHelper reelStripHelper = new();

    protected override MiniGameUI1053 UI => ui;

    Symbol WildSymbol => wheelReel.GetMainSymbol(0);
    /// <summary>
    /// Spin count 1 is row 0; a count of 0 also gives row 0 and not a negative index.
    /// </summary>
    int Row => Math.Max(0, Extra.redFreeSpinCount - 1);
    int Multiple => Math.Clamp(Extra.redMultiples[Row], 1, TopMultiple);

    public override void Setup(SlotMachine1053 owner, MiniGameType type, bool isEnter)
    {
        base.Setup(owner, type, isEnter);
        wheelReelGroup.SceneObject.SetActive(true);
        // The strip must be fed before the wheel's reels are initialized, as Setup in the base
        // class does only for the main reels.
        wheelReelGroup.GetComponent<ReelStripFeed>()!.Feed([WHEEL_REEL_STRIP]);
        wheelReelGroup.InitializeReels();
    }

    public override IEnumerator Intro(MiniGameType type, long startCoins, bool isEnter)
    {
        // At a fresh start the extras may still tell of a red game before this one.
        int played = isEnter ? Extra.redFreeTotal - Extra.redFreeRemain : 0;
        long won = 0;
        ui.ActiveUI(isEnter);
        ui.ClearPayInfo();
        ui.Count(Extra.redFreeTotal - played);
        // Rebuilds the pay list: with 5 spins in total and 3 remaining, rows 0 and 1 are filled,
        // the counter shows 3 and the panel opens with the sum of both products.
        for (int row = 0; row < played; row++)
        {
            won += Extra.redCoins[row] * Extra.redMultiples[row];
            ui.SetPayListCoins(row, Extra.redCoins[row] * Extra.redMultiples[row], 0);
            ui.SetPayListMultiple(row, Extra.redMultiples[row]);
        }

        yield return base.Intro(type, won, isEnter);
        slotMachine.SetSpinReelIndex(OuterReels);
    }

    public override void Counting() => ui.CountTo(Extra.redFreeRemain);

    public override void MiniGameSpinStart()
    {
        sfxWheelSpin.Play();
        wheelReelGroup.StartSpin();
    }

    public override IEnumerator MiniGameSpinEndBefore()
    {
        // Finds the strip position that shows the multiple already decided in the extras; the
        // wheel itself decides nothing.
        wheelReelGroup.StopSpin([new(0, 0, reelStripHelper.FindStopIndexOnReelStrip(wheelReel.reelStrip, [$"{Multiple}"]), 0)]);
        yield return Wait.Seconds(spinEndDelayTime);
        // The fixed delay may be shorter than the wheel's slowdown, so wait until it has really
        // stopped.
        while (wheelReelGroup.IsBusy)
            yield return null;
        sfxWheelSpin.Stop();
        ui.WheelIdle();
    }

    public override IEnumerator MiniGameHit(float winDuration, long winCoins, WinGrade winGrade, string popupName, WinSoundInfo? winSoundInfo)
    {
        // With 200 coins and a multiple of 3, the row first shows 200 and then 600. At a multiple
        // of 1 both are equal, and the sweep and its pause are skipped.
        long coins = Extra.redCoins[Row], target = coins * Multiple;
        ui.WheelHit();
        WildSymbol.SetVisual(SymbolVisualType.Hit, 0);
        sfxWheelHit.Play();
        if (Multiple == TopMultiple)
            sfxWheel5XHit.Play();
        ui.SetPayListCoins(Row, coins, multiplePayDuration);
        sfxCoins.Play();
        ui.SetPayListMultiple(Row, Multiple);
        sfxMultiple.Play();
        yield return Wait.Seconds(payDuration);

        slotMachine.MachineStopRepeatWinningLines();
        WildSymbol.SetVisual(SymbolVisualType.Idle, 0);
        ui.SetPayListCoins(Row, target, multiplePayDuration);
        if (Multiple >= 2)
        {
            sfxSweep.Play();
            ui.MultiplePayItem(Row);
            sfxCoins.Play();
            yield return Wait.Seconds(multiplePayDuration);
        }

        if (slotMachine.IsBigWin(winGrade))
        {
            ui.SetupPayItemMultipleEffectSpeed(Row, 0);
            // The popup gets the multiplied amount, not winCoins. The row's effect stands still at
            // speed 0 while it is open.
            yield return base.MiniGameHit(winDuration, target, winGrade, popupName, winSoundInfo);
            ui.SetupPayItemMultipleEffectSpeed(Row, 1);
        }

        sfxTrail.Play();
        // The trail reaches the panel before the coins are added there.
        yield return trailManager.RedRewardTrail(ui.GetTrailPoint(Row), winPanel.GetTargetPosition());
        winPanel.AddCoins(target, totalPayDuration, true);
        yield return Wait.Seconds(totalPayDuration);
    }

    public override IEnumerator MiniGameNoHit()
    {
        ui.SetPayListCoins(Row, 0, 0);
        ui.SetPayListMultiple(Row, Multiple);
        return base.MiniGameNoHit();
    }

    protected override void OnLanding(int reelIndex, Symbol symbol)
    {
        // The last reel in stop order is 8, so the wheel's UI effect waits until the other reels
        // have had their turn.
        if (reelIndex == SPIN_ORDERS[^1])
            ui.WheelSpin();
    }
}
