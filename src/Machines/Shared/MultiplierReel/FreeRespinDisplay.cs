/*
 * Keeps the spin counters, titles, multiplier badge and result sum of the cabinet in step with the
 * machine, and knows the bet index from which the lock is open. OnSlotMachineStart has to run
 * first: it subscribes to bet changes and reads the unlocking index from the extra values. The
 * machine then sets the counters when free spins begin, runs OnFreeResult when they end, and puts
 * the badge out on the way back.
 */
namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>What the cabinet of a <see cref="MultiplierReelMachine"/> tells of its free spins, and whether the bet is too low for the better ones.</summary>
public abstract class FreeRespinDisplay : Component
{
    public const int EXTRA_INDEX_BET_INDEX = 6;
    /// <summary>
    /// Symbol 10 has badge 0, so symbol 12 lights badge 2.
    /// </summary>
    const int FirstMultipleID = 10;

    public MultiplierReelMachine slotMachine;
    public Text currentRespinText;
    public Text totalRespinText;
    public float respinTextAnimTime = 0.2f;

    /// <summary>One for each length of free spins.</summary>
    public SceneObject[] introTitleObjects = [];
    public SceneObject[] uiTitleObject = [];
    public Text resultCoinText;

    /// <summary>The words above the sum: after a win, and after free spins without any.</summary>
    public SceneObject wonHeading, emptyHeading;

    public float congratuDelayTime = 0.2f;
    public float resultCoinDelayTime = 0.4f;
    public float resultCoinAnimTime = 1.5f;
    public float resultCutSoundTime = 0.05f;

    /// <summary>A badge for each multiplier.</summary>
    public SceneObject[] multiples = [];
    public SoundPlayer congratuSound;
    public SoundPlayer freeYouveWonSound;
    public SoundPlayer freeYouveWonCutSound;
    public SoundPlayer unlockSound;

    /// <summary>
    /// -1 while no badge has been chosen.
    /// </summary>
    int multiIndex = -1;

    public int TOTALBET_INDEX_UNLOCK { get; private set; }

    public int currentBetIndex { get; private set; }

    /// <summary>The lengths that have a title.</summary>
    protected abstract int[] FREESPIN_COUNT { get; }

    /// <summary>
    /// The unlocking index itself is open: if it is 3, bets 0 to 2 are locked and 3 is not.
    /// </summary>
    public bool IsLock() => currentBetIndex < TOTALBET_INDEX_UNLOCK;

    public void OnUnlockButtonClicked()
    {
        if (!IsLock())
            return;
        slotMachine.OnUnlockButtonClicked(TOTALBET_INDEX_UNLOCK);
        unlockSound.Play();
    }

    /// <summary>
    /// Gives -1 for a length without a title, which SetTitle relies on.
    /// </summary>
    public int GetTitleIndex(int respinCount) => Array.IndexOf(FREESPIN_COUNT, respinCount);

    public void SetTotalRespinCount(int respinCount, int currentRespinCount)
    {
        SetTitle(respinCount);
        totalRespinText.SetNumber(respinCount, false);
        currentRespinText.SetNumber(currentRespinCount, false);
    }

    public void SetCurrentRespin(int currentRespinCount) => currentRespinText.SetNumber(currentRespinCount, false, respinTextAnimTime, EasingFunction.Ease.Linear);

    public void OnFreeMultiple(int symbolID)
    {
        multiIndex = symbolID - FirstMultipleID;
        for (int i = 0; i < multiples.Length; i++)
            multiples[i].SetActive(i == multiIndex);
    }

    public void OffFreeMultiple()
    {
        // An index of -1 finds null here, so this may be called when no badge is lit.
        multiples.ElementAtOrDefault(multiIndex)?.SetActive(false);
        multiIndex = -1;
    }

    /// <summary>
    /// With the default times the first sound comes at 0.2 seconds, the sum counts from 0.6 to 2.1,
    /// and the closing sound follows at 2.15. Without a win only the counting sound is left out;
    /// the waits stay the same.
    /// </summary>
    public IEnumerator OnFreeResult(long resultCoins)
    {
        wonHeading.SetActive(resultCoins > 0);
        emptyHeading.SetActive(resultCoins <= 0);
        yield return Wait.Seconds(congratuDelayTime);
        congratuSound.Play();
        yield return Wait.Seconds(resultCoinDelayTime);
        resultCoinText.SetNumber(resultCoins, true, resultCoinAnimTime, EasingFunction.Ease.Linear);
        if (resultCoins > 0)
            freeYouveWonSound.Play();
        yield return Wait.Seconds(resultCoinAnimTime);
        if (resultCoins > 0)
            freeYouveWonSound.Stop();
        yield return Wait.Seconds(resultCutSoundTime);
        freeYouveWonCutSound.Play();
    }

    public void OffFreeResult() => resultCoinText.SetNumber(0, true);

    protected virtual void OnSlotMachineStart()
    {
        SlotMachineInfo info = slotMachine.Info;
        slotMachine.OnTotalBetChange.Add(OnTotalBetChange);
        currentBetIndex = info.TotalBetIndex;
        // The clamp keeps the highest bet open: of 5 bets, a value of 9 becomes index 4. Without
        // the extra value the index stays 0 and no bet is locked.
        if (info.IsValidExtra(EXTRA_INDEX_BET_INDEX))
            TOTALBET_INDEX_UNLOCK = (int)Math.Clamp(info.GetExtraValue(EXTRA_INDEX_BET_INDEX), 0, info.GetTotalBetCount() - 1);
        OffFreeResult();
    }

    protected virtual void OnTotalBetChange(long totalBet) => currentBetIndex = slotMachine.Info.TotalBetIndex;

    void SetTitle(int respinCount)
    {
        int title = GetTitleIndex(respinCount);
        // A length without a title skips the loop and leaves the titles as they are. Both arrays
        // are read with one index, so uiTitleObject needs at least as many entries as
        // introTitleObjects.
        for (int i = 0; title >= 0 && i < introTitleObjects.Length; i++)
        {
            introTitleObjects[i].SetActive(i == title);
            uiTitleObject[i].SetActive(i == title);
        }
    }
}
