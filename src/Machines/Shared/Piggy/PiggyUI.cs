/*
 * Drives the animators, texts and sounds around the reels: the bet locks on the jackpots, their
 * amounts and popup, and the link's spin counter and running win. At machine start the bet's grade
 * is read, the locks are set without the unlock sound and the running win is hidden; later, a bet
 * change that crosses a grade updates the locks. Jackpot amounts live in two lists that
 * ResetJackpotCoins fills: the worth, and the amounts on show, where 0 asks for the worth to be
 * filled in. A link runs from LinkStart, which zeroes the running win, to LinkEnd, which only
 * hides it.
 */
namespace SlotGame.Machine.Piggy;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The jackpots with their locks and their popup, and the two counters of the link.</summary>
public abstract class PiggyUI : Component
{
    public const string ANIM_GRADE = "Grade", ANIM_UP = "Up", ANIM_DOWN = "Down", ANIM_END = "End", ANIM_CHANGED = "Changed";
    public const string ANIM_COLLECT = "Collect", ANIM_TO_BLUE = "ToBlue", ANIM_TO_BLUE_LAUNCH = "ToBlueLaunch";
    public const string ANIM_JP = "GrandJackpot", ANIM_WINGRADE = "WinGrade", ANIM_WIN = "Win";
    public const string ANIM_JP_MINI = "mini", ANIM_JP_MINOR = "minor", ANIM_JP_MAJOR = "major", ANIM_JP_MEGA = "mega";
    public const string RemainStateFormat = "RemainSpins_{0}";
    public const int NoGrade = -1;

    /// <summary>The grade of bets from which the grand jackpot is open.</summary>
    const int GrandGrade = 4;

    /// <summary>By the jackpot's grade, from 1.</summary>
    public static readonly string[] PopupTriggers = [ANIM_JP_MEGA, ANIM_JP_MAJOR, ANIM_JP_MINOR, ANIM_JP_MINI];

    public PiggyMachine slotMachine;
    [Plays(ANIM_UP, ANIM_DOWN, ANIM_END)] public Animator remainAnimator;
    [Plays(ANIM_COLLECT, ANIM_TO_BLUE, ANIM_TO_BLUE_LAUNCH)] public Animator nextWins;
    [Plays(ANIM_JP)] public Animator titleAndLink;
    public Particles? collectPtc;
    public Particles? toBluePtc;
    [Plays(ANIM_JP_MINI, ANIM_JP_MINOR, ANIM_JP_MAJOR, ANIM_JP_MEGA)] public Animator jackpotPopupAnimator;
    [Authored(Min = 4)] public Text[] jackpotPopupCoinTexts = [];
    public float jackpotPopupDelay;
    public float jackpotPopupMiniDuration = 1.75f, jackpotPopupMinorDuration = 1.75f, jackpotPopupMajorDuration = 1.75f, jackpotPopupMegaDuration = 1.75f;
    [Plays(ANIM_GRADE, ANIM_UP, ANIM_DOWN, ANIM_CHANGED)] public Animator jackpotAnimator;
    [Plays(ANIM_WINGRADE)] public Animator jackpotEffectAnimator;
    public JackpotHUD jackpotHUD;

    /// <summary>The lowest bet of each grade, from 1.</summary>
    public Text[] unlockBetTexts = [];

    /// <summary>Stands before those bets. In a typeface of digits this letter is a coin.</summary>
    public string unlockBetPrefix = "Q";

    public Text nextWinsText;
    public Transform nextWinsTarget;
    public SoundPlayer sfxUnlockJackpot;
    [Authored(Min = 4)] public SoundPlayer[] sfxOpenJackpotPopups = [];

    /// <summary>
    /// A working copy by grade, which the HUD and the popup read. Overwriting an entry leaves the
    /// worth in finalJackpotCoins as it was.
    /// </summary>
    readonly List<long> winJackpotCoins = [];
    /// <summary>
    /// The caller's own list, not a copy, so later changes to it show up when a zero entry is next
    /// filled.
    /// </summary>
    List<long> finalJackpotCoins = [];
    long nextWinValue;

    /// <summary>How many of the machine's thresholds the bet has reached.</summary>
    public int currentGrade { get; private set; }

    public bool HasGrandJackpotChance => currentGrade >= GrandGrade;
    public Vector3 NextWinsPos => nextWinsTarget.Position;

    SlotMachineInfo Info => slotMachine.Info;

    public static StringUtils.KMBOption GetKMBOption() =>
        new() { minLength = 3, ignoreDecimalPointUnderKilos = true, ignorZeroDecimalPoint = true, startingValue = 10_000 };

    public void OnJackpotButtonClicked(int nextGrade)
    {
        // Passes on clicks for locked jackpots alone: at grade 2, a click for 3 reaches the
        // machine and one for 2 does nothing.
        if (currentGrade < nextGrade)
            slotMachine.OnJackpotButtonClicked(nextGrade);
    }

    public void ResetJackpotUI()
    {
        jackpotAnimator.ResetTrigger(ANIM_WIN);
        jackpotAnimator.ResetTrigger(ANIM_CHANGED);
        jackpotAnimator.SetInt(ANIM_GRADE, currentGrade);
        jackpotAnimator.SetBool(ANIM_UP, false);
        jackpotAnimator.SetBool(ANIM_DOWN, false);
    }

    public void WinJackpot(int grade) => jackpotEffectAnimator.SetInt(ANIM_WINGRADE, grade);

    public void ResetJackpotCoins(List<long> coins)
    {
        finalJackpotCoins = coins;
        winJackpotCoins.Clear();
        winJackpotCoins.AddRange(coins);
    }

    public long GetWinjackpotCoins(int grade) => winJackpotCoins.ElementAtOrDefault(grade);

    public void SetWinJackpotCoins(int grade, long value)
    {
        // A grade past the end is ignored, so nothing happens while the list is still empty.
        if (grade < winJackpotCoins.Count)
            winJackpotCoins[grade] = value;
    }

    /// <summary>Shows each jackpot at its win, or at its worth where it has none.</summary>
    public void UpdateJackpotHUD(bool immediately)
    {
        for (int grade = 0; grade < winJackpotCoins.Count; grade++)
        {
            // The fill is written back, so GetWinjackpotCoins returns it afterwards. With worths
            // [500, 150] and wins [500, 0], grade 1 becomes 150.
            if (winJackpotCoins[grade] == 0)
                winJackpotCoins[grade] = finalJackpotCoins[grade];
            jackpotHUD.SetCoins(grade, winJackpotCoins[grade], immediately);
        }
    }

    public void UpdateToNextJackpotValue(int grade)
    {
        SetWinJackpotCoins(grade, 0);
        UpdateJackpotHUD(true);
    }

    public IEnumerator OpenJackpotPopup(int jackpotGrade)
    {
        if (jackpotPopupDelay > 0)
            yield return Wait.Seconds(jackpotPopupDelay);
        // Grade 1 gives index 0, mega, and grade 4 gives index 3, mini. Grade 0, the grand, gives
        // -1 and ends here without a popup, though the delay has passed.
        int index = jackpotGrade - 1;
        if (index < 0 || index >= PopupTriggers.Length)
            yield break;
        // Has to keep the order of PopupTriggers, as do the texts and sounds, since one index
        // picks from all four.
        float[] durations = [jackpotPopupMegaDuration, jackpotPopupMajorDuration, jackpotPopupMinorDuration, jackpotPopupMiniDuration];
        jackpotPopupAnimator.SetTrigger(PopupTriggers[index]);
        jackpotPopupCoinTexts[index].SetNumber(GetWinjackpotCoins(jackpotGrade), true);
        sfxOpenJackpotPopups[index].Play();
        yield return Wait.Seconds(durations[index]);
    }

    public void LinkStart()
    {
        nextWins.SceneObject.SetActive(true);
        SetNextWins(0);
    }

    public void LinkEnd() => nextWins.SceneObject.SetActive(false);

    public void LinkSpinStart() => remainAnimator.SetTrigger(ANIM_DOWN);

    public void RecoveryReaminCount() => remainAnimator.SetTrigger(ANIM_UP);

    public void LinkComplete() => remainAnimator.SetTrigger(ANIM_END);

    /// <summary>
    /// Jumps straight to a state, RemainSpins_3 for 3, instead of going through the Up or Down
    /// trigger.
    /// </summary>
    public void SetLinkSpinImmediately(int count) => remainAnimator.Play(StringUtils.Format(RemainStateFormat, $"{count}"));

    public long GetNexgtWins() => nextWinValue;

    public void SetNextWins(long value)
    {
        // The number is kept beside the text, which is shortened and blank at 0, so that
        // AddNextWis can add to the exact sum.
        nextWinValue = value;
        nextWinsText.Content = value == 0 ? "" : value.ToKMB(GetKMBOption());
    }

    public void AddNextWis(long value) => SetNextWins(nextWinValue + value);

    public void AnimCollect()
    {
        nextWins.SetTrigger(ANIM_COLLECT);
        collectPtc.OrNull()?.Play();
    }

    public void AnimToBlue()
    {
        nextWins.SetTrigger(ANIM_TO_BLUE);
        toBluePtc.OrNull()?.Play();
    }

    public void AnimToBlueLaunch() => nextWins.SetTrigger(ANIM_TO_BLUE_LAUNCH);

    protected void OnSlotMachineStart()
    {
        InitBet();
        LinkEnd();
    }

    void InitBet()
    {
        // The handler drops the event's argument and reads the bet index from Info, which must
        // hold the new bet by then.
        slotMachine.OnTotalBetChange.Add(_ => OnTotalBetChange());
        currentGrade = Info.GetBenefitGrade(Info.TotalBetIndex);
        titleAndLink.SetBool(ANIM_JP, HasGrandJackpotChance);
        UpdateUnlockBetValue();
        InitJackpotUI();
    }

    void UpdateUnlockBetValue()
    {
        // Texts count from 0 and grades from 1, so text 0 shows the lowest bet of grade 1. Texts
        // beyond the number of grades stay untouched.
        for (int i = 0; i < Math.Min(unlockBetTexts.Length, Info.GetBenefitRangeCount()); i++)
            unlockBetTexts[i].SetNumber(Info.GetTotalBet(Info.GetBenefitMinIndex(i + 1)), true, unlockBetPrefix, "");
    }

    void InitJackpotUI()
    {
        foreach (string trigger in PopupTriggers)
            jackpotPopupAnimator.ResetTrigger(trigger);
        ResetJackpotUI();
        if (HasGrandJackpotChance)
            return;
        // Has to follow ResetJackpotUI, which clears both this trigger and the Down flag.
        jackpotAnimator.SetTrigger(ANIM_CHANGED);
        jackpotAnimator.SetBool(ANIM_DOWN, true);
    }

    void OnTotalBetChange()
    {
        int grade = Info.GetBenefitGrade(Info.TotalBetIndex);
        if (grade == currentGrade)
            return;
        // Compared before currentGrade is overwritten. From 2 to 4 this sets Up and plays the
        // unlock sound; from 4 to 3 it sets Down, and HasGrandJackpotChance, reading the new
        // grade, turns the title's grand state off.
        bool isUp = grade > currentGrade;
        currentGrade = grade;
        jackpotAnimator.SetTrigger(ANIM_CHANGED);
        jackpotAnimator.SetInt(ANIM_GRADE, grade);
        jackpotAnimator.SetBool(ANIM_UP, isUp);
        jackpotAnimator.SetBool(ANIM_DOWN, !isUp);
        titleAndLink.SetBool(ANIM_JP, HasGrandJackpotChance);
        if (isUp)
            sfxUnlockJackpot.Play();
    }
}
