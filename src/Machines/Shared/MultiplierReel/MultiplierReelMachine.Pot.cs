/*
 * Sends coins from a landed multiplier to the pot and moves the pile to the level found in the
 * extra values. SetupPotState places the pile, OnPotCoin plays the flight and any rise, and
 * PlayResetCoins brings the pot back to its first level. They share currentPotIndex, the level
 * last shown, and comparing it with the new level decides whether the pile moves.
 */
namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The pot that every multiplier of the base game sends coins to.</summary>
partial class MultiplierReelMachine
{
    public enum PotState
    {
        None = 0,

        /// <summary>Coins fall in, and the level stays.</summary>
        Appear = 1,
        Upgade = 2,
    }

    protected const string POT_COIN_TRAIL_TRIGGER = "trail", POT_FREESPIN = "freespin", POT_COMPLETE = "complete", POT_RESET = "reset";
    const float POT_POS_DEFAULT = -0.4f;

    /// <summary>The height of the pile at each level.</summary>
    static readonly float[] POT_POS = [-0.2f, 0, 0.2f, 0.4f, 0.6f, 0.8f];

    [Plays("trail1", "trail2", "trail3")] public Animator potCoinAnimator;
    [Plays(POT_FREESPIN, POT_COMPLETE, POT_RESET)] public Animator potAnimator;
    public Transform potCoinTransform;

    /// <summary>How long the coins fly.</summary>
    public float potCoinTime = 0.55f;
    public float potCoinEndTime = 0.2f;
    public float potMoveBeforeDelayTime = 0.6f;
    public float potCoinMoveTime = 0.8f;
    public float potUpgradeTime = 0.5f;
    public float potCompleteTime = 0.5f;
    public float potResetTime = 0.7f;
    public SoundPlayer coinTrailSound;
    public SoundPlayer potResetSound;

    protected PotState potState;

    int currentPotIndex;

    protected abstract int EXTRA_INDEX_POT_STATE { get; }

    protected virtual void SetupPotState()
    {
        // Starts below the lowest level, and stays there if there is no valid extra value.
        potCoinTransform.LocalPosition = new Vector3(0, POT_POS_DEFAULT, 0);
        if (!Info.IsValidExtra(EXTRA_INDEX_POT_STATE))
            return;
        currentPotIndex = (int)Info.GetExtraValue(EXTRA_INDEX_POT_STATE);

        // A pot that has burst stays full until its free spins are over.
        MovePile(Info.IsFreespin ? POT_POS[^1] : POT_POS[currentPotIndex], potCoinMoveTime);
    }

    protected virtual object WaitForPotCoin() => WaitForSeconds(potCoinTime);

    /// <summary>
    /// Gives a text for a level without a height in POT_POS, otherwise null: 5 passes, 6 gives "pot
    /// level 6". If the list is too short the level reads as 0, which passes.
    /// </summary>
    string? FindPotFault(long[] extras) =>
        extras.ElementAtOrDefault(EXTRA_INDEX_POT_STATE) is var level && (level < 0 || level >= POT_POS.Length) ? $"pot level {level}" : null;

    /// <summary>
    /// Symbol 11 gives "trail1", 13 gives "trail2" and 16 gives "trail3".
    /// </summary>
    string GetTriggerName() => POT_COIN_TRAIL_TRIGGER + MultipleID switch { 10 or 11 => "1", 12 or 13 => "2", 14 or 15 or 16 => "3", _ => "" };

    /// <summary>
    /// An unchanged level comes first, even on the spin that starts free spins. A changed level
    /// gives None on that spin, because BurstPot raises the pile itself.
    /// </summary>
    void SetCurrentPotState(int potIndex) =>
        potState = potIndex == currentPotIndex ? PotState.Appear : Info.IsFreespinStart ? PotState.None : PotState.Upgade;

    IEnumerator OnPotCoin()
    {
        if ($"{MultipleID}" == emptySymbolID)
        {
            potState = PotState.None;
            yield break;
        }
        potCoinAnimator.Rebind();
        potCoinAnimator.SetTrigger(GetTriggerName());
        coinTrailSound.Play();
        int level = (int)Info.GetExtraValue(EXTRA_INDEX_POT_STATE);
        SetCurrentPotState(level);

        // The next spin may have begun by the time that the coins arrive.
        PotState arrival = potState;
        yield return WaitForPotCoin();
        slotAnimator.SetTrigger(EMPHASIS_TRIGGER);
        if (arrival == PotState.Appear)
        {
            yield return WaitForSeconds(potCoinEndTime);
        }
        else if (arrival == PotState.Upgade)
        {
            MovePile(POT_POS[level], potUpgradeTime);
            // Follows only when the pile moves, so that it stays the level on show.
            currentPotIndex = level;
            yield return WaitForSeconds(potUpgradeTime);
        }
    }

    protected IEnumerator PlayResetCoins()
    {
        potAnimator.SetBool(POT_FREESPIN, false);
        potAnimator.SetTrigger(POT_RESET);
        potResetSound.Play();
        // Must go back together with the pile, or the next coins would be compared with the old
        // level.
        currentPotIndex = 0;
        MovePile(POT_POS[0], potResetTime);
        yield return WaitForSeconds(potResetTime);
    }

    void MovePile(float height, float duration)
    {
        // A move still under way is ended first, or two tweens would pull the pile to different
        // heights.
        Tweens.Kill(potCoinTransform);
        potCoinTransform.TweenLocalMoveY(height, duration);
    }
}
