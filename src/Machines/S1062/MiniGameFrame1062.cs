/*
 * Shows how many spins a small game has left and, in the derived frames, the effects for a full
 * board and the worth of the next jar. The effects run through animator triggers, while the
 * numbers are written straight into the texts.
 */
namespace SlotGame.Machine.S1062;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;
using Ease = EasingFunction.Ease;

/// <summary>Tells the spins that a small game has left.</summary>
public class MiniGameFrame1062 : Component
{
    public WorldText leftSpinText;
    public SceneObject spinText, spinsText;

    public void SetSpinText(int num, bool onlyNum)
    {
        if (!onlyNum)
        {
            // Just one of the two words is visible: 1 shows spinText, while 0 and 2 show
            // spinsText. With onlyNum the word stays as it was.
            spinText.SetActive(num == 1);
            spinsText.SetActive(num != 1);
        }
        leftSpinText.Content = $"{num}";
    }
}

/// <summary>The frame of a game whose full board pays double.</summary>
public abstract class DoublingFrame1062 : MiniGameFrame1062
{
    const string TWICE_COIN_TRIGGER_NAME = "2x";

    [Plays(TWICE_COIN_TRIGGER_NAME)] public Animator animator;
    public Particles twiceParticle;

    public void SetTwiceAllCoin()
    {
        animator.SetTrigger(TWICE_COIN_TRIGGER_NAME);
        twiceParticle.SceneObject.SetActive(true);
    }

    /// <summary>
    /// Hides the particles with the frame, so that they aren't still showing when it opens again.
    /// </summary>
    protected override void OnDisable() => twiceParticle.SceneObject.SetActive(false);
}

public sealed class UpgradeWinFrame1062 : DoublingFrame1062;

/// <summary>Also shows what the next jar will be worth.</summary>
public sealed class CollectWinFrame1062 : DoublingFrame1062
{
    /// <summary>
    /// The trigger strings differ from the constants' names: SetCollectWin plays "Up" and
    /// SetCollectWinAtSymbol plays "Collect".
    /// </summary>
    const string COLLECT_NEXT_WIN_TRIGGER_NAME = "Up", SET_NEXT_WIN_TRIGGER_NAME = "Collect";

    static readonly StringUtils.KMBOption kmbOption = CandySymbol1062.kmbOption with { kiloStartingPoint = 3 };

    public WorldText nextWinText;
    public float nextWinDuration = 0.25f;
    public Transform nextWinEffectRoot;

    public void ResetNextWin() => nextWinText.SetNumber(0, false);

    public void SetCollectWin(long win, bool isContinue)
    {
        if (!isContinue)
            animator.SetTrigger(COLLECT_NEXT_WIN_TRIGGER_NAME);
        // On resuming, the amount appears at once and without the trigger; otherwise it counts up
        // over nextWinDuration.
        nextWinText.SetNumber(win, kmbOption, isContinue ? 0 : nextWinDuration, Ease.Linear);
    }

    public void SetCollectWinAtSymbol() => animator.SetTrigger(SET_NEXT_WIN_TRIGGER_NAME);

    public Vector3 GetNextWinEffectPos() => nextWinEffectRoot.Position;
}
