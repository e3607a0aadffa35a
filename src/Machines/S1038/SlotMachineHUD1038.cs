/*
 * Drives three looks, for the reels, the wheel and the jackpot wheel, and the numbers on them.
 * SetState switches between them by changing currentState and starting a GetStateLoop, while the
 * loop of the former look notices the change and plays itself out. Score and multiplier are kept
 * as numbers in properties, since the texts may still be counting towards them. Jackpot values
 * arrive through an event of the parent SlotMachine and go to the boards that have a text for the
 * grade.
 */
namespace SlotGame.Machine.S1038;

using System.Collections;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The jackpot boards of the reels and the wheels, and what the wheel counts: turns, bets won, coins.</summary>
public sealed class SlotMachineHUD1038 : Component
{
    public const int LastSpin = 1, LastSpinPaid = 2;
    const string ANIM_GM = "Gm", ANIM_MM = "Mm", ANIM_OUT = "Out", LAST_SPIN_TRIGGER = "Last", TRIGGER_HIT = "Hit";

    [Plays(ANIM_OUT)] public Animator bottomScore;
    public Text bottomScoreText;
    public float jackpotTextAnimDuration = 0.5f;
    public float jackpotRollingInterval = 5;
    [Plays(ANIM_GM, ANIM_MM, ANIM_OUT)] public Animator normalHUD;
    public List<Text> normalJackpotTexts = [];
    public Text spinCountText;
    public Text multiplierText;
    [Plays(LAST_SPIN_TRIGGER)] public Animator spinCountAnimator;
    [Plays(TRIGGER_HIT)] public Animator multiplierAnimator;
    [Plays(ANIM_GM, ANIM_MM, ANIM_OUT)] public Animator wheelHUD;
    public List<Text> wheelBoardJackpotTexts = [];
    public float multiplierTextTime = 0.4f;
    [Plays(ANIM_OUT)] public Animator jackpotHUD;
    public List<Text> jackpotBoardJackpotTexts = [];

    HUDState currentState;
    bool isFirst;
    int lastSpinIndex;

    public long CurrentWheelScore { get; private set; }
    public int CurrentMultiplier { get; private set; }

    /// <summary>
    /// CurrentWheelScore takes the target at once, while the text needs the duration to get there.
    /// A further AddScore therefore builds on the full sum, not on the number in view.
    /// </summary>
    public void SetScore(long value, float duration) => bottomScoreText.SetNumber(CurrentWheelScore = value, true, duration, EasingFunction.Ease.Linear);

    public void AddScore(long value, float duration)
    {
        // Keeps the board hidden until there is something to count.
        if (value <= 0)
            return;
        // A hidden board means a new count. It starts from 0 at once, so a first win of 400 counts
        // from 0 to 400, and a next one of 120 goes on to 520.
        if (!bottomScore.SceneObject.ActiveSelf)
        {
            bottomScore.SceneObject.SetActive(true);
            SetScore(0, 0);
        }
        SetScore(CurrentWheelScore + value, duration);
    }

    /// <summary>
    /// Only sets the trigger and leaves the score as it is; AddScore starts anew once the board's
    /// object is inactive.
    /// </summary>
    public void HideScoreBoard() => bottomScore.SetTrigger(ANIM_OUT);

    public void SetMultiplier(int value)
    {
        // A 0 is a reset, so it is set without counting and without the hit.
        multiplierText.SetNumber(CurrentMultiplier = value, false, value == 0 ? 0 : multiplierTextTime, EasingFunction.Ease.Linear);
        if (value != 0)
            StartRoutine(MultiPlierHit());
    }

    public void AddMultiplier(int value) => SetMultiplier(CurrentMultiplier + value);

    public void SetSpinCount(int value)
    {
        spinCountText.Content = value == 0 ? "" : $"{value}";
        // With no spins left the number gives way to the mark of the last spin.
        if (value == 0)
            SetLastSpin(LastSpin);
    }

    /// <summary>
    /// The index is remembered, because GetStateLoop passes it on again when a look is turned on.
    /// </summary>
    public void SetLastSpin(int index) => spinCountAnimator.SetInt(LAST_SPIN_TRIGGER, lastSpinIndex = index);

    public void SetState(HUDState state)
    {
        // Without this a repeated call would start a second loop for the same look, and the two
        // would turn its pages against each other.
        if (state == currentState)
            return;
        // Only the way from the reels starts a new count. Coming back from the jackpot wheel keeps
        // the multiplier and the mark of the last spin.
        if (currentState == HUDState.Normal && state == HUDState.Wheel)
        {
            lastSpinIndex = 0;
            SetMultiplier(0);
        }
        currentState = state;
        if (state != HUDState.None)
            StartRoutine(GetStateLoop(state, state switch { HUDState.Normal => normalHUD, HUDState.Wheel => wheelHUD, _ => jackpotHUD }));
    }

    void OnSlotMachineStart()
    {
        GetComponentInParent<SlotMachine>()!.OnChangeJackpotCoins.Add(change => UpdateAllJackpotTexts(change.index, change.coins));
        isFirst = true;
    }

    /// <summary>
    /// Skip and Take leave out a board whose list is too short for the index, where indexing would
    /// throw.
    /// </summary>
    IEnumerable<Text> GetJackpotText(int index) => new[] { normalJackpotTexts, wheelBoardJackpotTexts, jackpotBoardJackpotTexts }.SelectMany(texts => texts.Skip(index).Take(1));

    void UpdateAllJackpotTexts(int index, long coins)
    {
        foreach (Text text in GetJackpotText(index))
            text.SetNumber(coins, true, isFirst || !text.SceneObject.ActiveInHierarchy ? 0 : jackpotTextAnimDuration, EasingFunction.Ease.Linear);
        isFirst = false;
    }

    IEnumerator MultiPlierHit()
    {
        multiplierAnimator.SetBool(TRIGGER_HIT, true);
        yield return Wait.Seconds(multiplierTextTime);
        multiplierAnimator.SetBool(TRIGGER_HIT, false);
    }

    /// <summary>Shows a look for as long as it lasts. All but that of the jackpot wheel have two pages.</summary>
    IEnumerator GetStateLoop(HUDState state, Animator look)
    {
        look.SceneObject.SetActive(true);
        SetLastSpin(lastSpinIndex);
        bool isFirstPage = true;
        // Runs until SetState names another state. With an interval of 5 the page turns about
        // every five seconds, first to ANIM_MM, then back to ANIM_GM.
        for (float timer = jackpotRollingInterval; currentState == state; timer -= Clock.Delta)
        {
            if (timer <= 0 && state != HUDState.Jackpot)
            {
                look.SetTrigger(isFirstPage ? ANIM_MM : ANIM_GM);
                isFirstPage = !isFirstPage;
                timer = jackpotRollingInterval;
            }
            yield return null;
        }
        look.SetTrigger(ANIM_OUT);
    }
}
