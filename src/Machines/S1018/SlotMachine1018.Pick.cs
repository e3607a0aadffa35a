/*
 * Runs the pick bonus that a full gauge opens. PickBonusState closes the side panel, sinks the
 * reels, opens the boxes and hands over to pickBonus, then waits until EndPickBonus sets
 * isEndedPickBonus. After that it brings reels and panel back, empties the gauge and pays the
 * feature win.
 */
namespace SlotGame.Machine.S1018;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The reels sink away, and the boxes take their place.</summary>
partial class SlotMachine1018
{
    public const string STATE_PICK_BONUS = "PickBonusState";

    public float reelGroupPickBonusMoveTime = 0.5f;
    public float pickCloseAnimationTime = 0.5f;
    public float pickBoxWaitTime = 0.3f;
    public float pickBoxAnimationTime = 0.9f;
    public PickBonus1018 pickBonus;
    public SoundPlayer bonusBGM;
    public SoundPlayer bonus_gauge_close_sound;
    public SoundPlayer bonus_gauge_open_sound;

    bool isEndedPickBonus;

    public void EndPickBonus() => isEndedPickBonus = true;

    /// <summary>
    /// Stops the bonus music and brings back the normal one; PickBonusState passes it to the
    /// opening popup as a callback.
    /// </summary>
    void ChangeRegularBgmToBonus()
    {
        bonusBGM.Stop();
        normalBGM.Play();
    }

    int[] GetExtraValuePickIndex() => [.. Sheet1018.Picks.AllIn(Info.extras).Select(value => (int)value)];

    Tween MoveReelsTo(float height) => reelGroup.Transform.TweenLocalMoveY(height, reelGroupPickBonusMoveTime).SetEase(Ease.InBack);

    IEnumerator PickBonusState()
    {
        normalBGM.Stop();
        bonusBGM.Play();
        // Cleared before the pick starts, or the flag from the last pick would end the wait below
        // at once.
        isEndedPickBonus = false;
        UpdatePickCoins(false);
        yield return Wait.Seconds(bonusParticleMoveTime);
        // A trigger left set could open the panel again right after it closes.
        bonusSideUIAnimator.ResetTrigger(TRIGGER_PICK_OPEN);
        bonusSideUIAnimator.SetTrigger(TRIGGER_PICK_CLOSE);
        bonus_gauge_close_sound.Play();
        yield return Wait.Seconds(pickCloseAnimationTime);
        MoveReelsTo(reelGroupPickBonusPosY);
        // The reels' tween is not awaited itself; it takes 0.5 s by default, as long as this wait.
        yield return Wait.Seconds(pickCloseAnimationTime);
        bonusSideUIAnimator.SetTrigger(TRIGGER_PICK_BONUS);
        yield return Wait.Seconds(pickBoxWaitTime);
        pickBonus.OpenBoxes();
        bonusSideUIAnimator.ResetTrigger(TRIGGER_PICK_BONUS);
        yield return Wait.Seconds(pickBoxAnimationTime);
        yield return pickBonus.OpenPopupStart(holdType, ChangeRegularBgmToBonus);
        pickBonus.StartPickBonus(holdType, Info.SpinResult.WinCoinsFeature, GetExtraValuePickIndex());
        while (!isEndedPickBonus)
            yield return null;
        MoveReelsTo(reelGroupDefalutPosY);
        bonusSideUIAnimator.SetTrigger(TRIGGER_PICK_OPEN);
        bonus_gauge_open_sound.Play();
        bonusSideUIAnimator.ResetTrigger(TRIGGER_PICK_CLOSE);
        // This also sets myBonusCount to 0, so the first key of the next round counts as new.
        UpdateBonusPointSlider(0, GaugeTime);
        UpdatePickCoins(true);
        yield return this.HitFeatureWin();
        NextState(FindStateAfterFeature());
    }
}
