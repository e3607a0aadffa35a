/*
 * Plays one wheel spin as a coroutine, from showing the wheel to hiding it. StartWheel feeds and
 * resets the single reel, prices its coin segments from the line bet, and works out the stop
 * before the popup opens and the spin begins. The order matters: SetupReelStopInfo looks up the
 * prices that SetupDirectPayInfo has just written, and searches the strip that Initialize has fed.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The upright wheel that the middle of the card spins: one reel of coins and jackpots.</summary>
public sealed class WheelFeature1053 : Component
{
    /// <summary>
    /// Put on the reel by index before each spin, so the reel can hold at most these 11 symbols.
    /// </summary>
    static readonly string[] START_REEL_STRIP = ["6", "7", "8", "9", "21", "0", "1", "25", "2", "22", "3"];

    public float wheelHitDuration = 0.7f, wheelCloseDuration = 1.5f, firstSpinStopDelayTime = 1.4f;
    public PopupManager1053 popupManager;
    public ExtraManager1053 extraManager;
    public SceneObject wheel;

    [Plays("Spin", "Hit", "Close")]
    public Animator animator;

    public ReelGroup reelGroup;
    public ReelStripFeed reelStripFeed;
    public SoundPlayer sfxSpinStart, sfxSymbolHit, sfxWheelClose;

    readonly ReelStripHelper reelStripHelper = new();
    readonly Dictionary<string, long> directPayInfoByID = [];

    BaseReel Reel => reelGroup.GetReel(0)!;

    /// <param name="stopWheelSymbolCondition">A jackpot's symbol, or the coins won.</param>
    public IEnumerator StartWheel(long stopWheelSymbolCondition, long lineBet)
    {
        wheel.SetActive(true);
        Initialize();
        SetupDirectPayInfo(lineBet);
        ReelStopInfo stop = SetupReelStopInfo(stopWheelSymbolCondition);
        yield return popupManager.OpenWheelSpinStartPopup();
        sfxSpinStart.Play();
        animator.Fire("Spin");
        reelGroup.StartSpin();
        yield return Wait.Seconds(firstSpinStopDelayTime);
        reelGroup.StopSpin([stop]);
        while (reelGroup.IsBusy)
            yield return null;
        sfxSymbolHit.Play();
        animator.Fire("Hit");
        yield return Wait.Seconds(wheelHitDuration + wheelCloseDuration);
        animator.Fire("Close");
        sfxWheelClose.Play();
        yield return Wait.Seconds(wheelHitDuration);
        Unactive();
    }

    public void Unactive() => wheel.SetActive(false);

    void Initialize()
    {
        reelStripFeed.Feed(ReelMode.Regular);
        Reel.Initialize();
        Reel.reelStrip.Jump(0);
        for (int i = 0; i < Reel.AllSymbolsLength; i++)
            Reel.ChangeSymbol(i, START_REEL_STRIP[i]);
    }

    void SetupDirectPayInfo(long lineBet)
    {
        // The position in the results is the segment's symbol id: with a line bet of 100 and
        // multiples 5 and 10, "0" is worth 500 and "1" is worth 1000.
        foreach ((int segment, long multiple) in extraManager.extra.wheelDirectPayResults.Index())
            directPayInfoByID[$"{segment}"] = lineBet * multiple;
        reelGroup.SetReelstripCoinValue(directPayInfoByID);
        reelGroup.SetReelGroupCoinValue(directPayInfoByID);
    }

    ReelStopInfo SetupReelStopInfo(long stopWheelCondition)
    {
        // Coin values are tried first. With no match the default pair has a null key, and the
        // value is then taken as a jackpot symbol's own id. If two segments pay the same, either
        // stop is worth the amount won.
        string? id = directPayInfoByID.FirstOrDefault(segment => segment.Value == stopWheelCondition).Key
            ?? (BingoFeature1053.IsJackpotSymbol(stopWheelCondition) ? $"{stopWheelCondition}" : null);
        // An unmatched value is logged, and the wheel still stops, on segment "0".
        if (id is null)
            Log.Error($"{SceneObject.Path}: the wheel has no segment for {stopWheelCondition}");
        return new(0, 0, reelStripHelper.FindStopIndexOnReelStrip(Reel.reelStrip, [id ?? "0"]), 0);
    }
}
