/*
 * Carries the chosen kind of free spins through the client. The change of reel mode sets
 * currentFeature and feeds its strips; the end of the choice then swaps the scenery, enchants all
 * symbols and starts the feature. With Both or Cloned the reels are joined into an outer and a
 * middle set that spin and stop together, and the end of the free spins undoes all this. Starting
 * and clearing mirror each other, so a step added to one needs its counterpart in the other.
 */
namespace SlotGame.Machine.S1016;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The kind of free spins that the player has chosen, from the choice until their end.</summary>
partial class SlotMachine1016
{
    /// <summary>The names are the keys of their strips.</summary>
    public enum ChoiceFeature
    {
        /// <summary>
        /// Zero means no choice, so each other value is the index of the choice plus 1.
        /// </summary>
        None = 0,
        Both = 1,
        Cloned = 2,
        High = 3,
    }

    public const string ShowTrail = "Show";

    const float BeforeEnchantingAll = 0.5f, AfterEnchantingAll = 2, AfterRevertingAll = 1.5f;

    public FreeModeFlag freeModeFlag;
    public ReelStripFeed reelStripFeed, feed;
    [Plays(ShowTrail)] public Animator magicTrail;
    public SoundPlayer magicTrailSFX, transitionSFX, clonedEffectSound;
    public DisplayToggle normalBG, freeBG, cabinetDisplay;
    public float choiceTransitionDuration = 1.5f;

    public ClonedReelEffect1016 clonedReelMask;
    public ReelEffect reelEffect;
    public int[] reelStopOrderInCloned = [];
    public OverrideSpinData unClonedReelsOverrideData = new(), clonedReelsOverrideData = new();
    public ReelStateConditionTrigger clonedReelSlowDownTrigger, clonedReelWindTrigger;
    public float unClonedReelsExtraSpinDelay = 0.5f, clonedReelsExtraSpinDelay = 1.5f, clonedReelStopAfterDelay = 0.3f;
    public float shakeDuration = 0.5f, shakeStrength = 0.12f, shakeRandomness = 90;
    public int shakeVibrato = 20;

    /// <summary>
    /// Counted from 0: the two outer reels, and the middle three, whose first is the source for the
    /// others.
    /// </summary>
    readonly List<int> unCloneReelIndices = [0, 4], clonedReelIndices = [1, 2, 3];
    readonly List<ReelStopInfo> reOrderList = [];
    ChoiceFeature currentFeature;

    bool IsCloned => currentFeature is ChoiceFeature.Cloned or ChoiceFeature.Both;

    /// <summary>For the machine's change of its reel mode.</summary>
    public void OnChangeReelModeStrip(ReelMode mode)
    {
        // A selected choice has strips of its own, found by key; any other case takes those of the
        // mode.
        if (mode == ReelMode.Free && Info.SelectedChoice >= 0)
            OnChoiceSelected(Info.SelectedChoice);
        else
            reelStripFeed.Feed(mode);
    }

    /// <summary>For the landing of the cloned reels.</summary>
    public void Shake()
    {
        // Completes a shake that is still running, so the new one starts from the resting position
        // and the reels don't drift.
        Tweens.Kill(reelGroup.Transform, true);
        reelGroup.Transform.TweenShakePosition(shakeDuration, shakeStrength, shakeVibrato, shakeRandomness).SetEase(Ease.OutQuint);
    }

    protected override IEnumerator ChoiceStartState()
    {
        // The trail gets its time before the base state begins the choice.
        magicTrail.SetTrigger(ShowTrail);
        magicTrailSFX.Play();
        yield return Wait.Seconds(choiceTransitionDuration);
        yield return base.ChoiceStartState();
    }

    protected override IEnumerator ChoiceEndState()
    {
        yield return base.ChoiceEndState();
        normalBG.SetOn(false);
        freeBG.SetOn(true);
        cabinetDisplay.SetOn(true);
        transitionSFX.Play();

        // Who came back to the choice has been shown the circles again.
        fairyCircleEffector.RemoveAll();
        yield return Wait.Seconds(BeforeEnchantingAll);
        // The symbols are changed before the feature starts, so the player sees them turn before
        // the reels are joined and the flag appears.
        yield return ChangeAllSymbols(true);
        yield return Wait.Seconds(AfterEnchantingAll);
        StartChoiceFeature();
    }

    protected override IEnumerator FreespinEndState()
    {
        // The base state finishes first. Then the circles return and the feature is cleared,
        // before the symbols turn back to their plain forms.
        yield return base.FreespinEndState();
        magicTrailSFX.Play();
        RestoreCircles();
        ClearChoiceFeature();
        yield return ChangeAllSymbols(false);
        yield return Wait.Seconds(AfterRevertingAll);
    }

    void OnChoiceSelected(int selectedIndex)
    {
        // Choice 1 becomes Cloned, and that name is the key of the preset, so the names here must
        // equal those of the reel sets in the sheet.
        currentFeature = (ChoiceFeature)(selectedIndex + 1);
        feed.Feed($"{currentFeature}", ReelMode.Free);
    }

    void StartChoiceFeature()
    {
        if (IsCloned)
            StartClonedReels();
        freeModeFlag.DispalyFlag(currentFeature);
    }

    void ClearChoiceFeature()
    {
        // Asked before currentFeature is reset, as IsCloned would be false afterwards and the
        // reels would stay joined.
        if (IsCloned)
            ClearClonedReels();
        currentFeature = ChoiceFeature.None;
        freeModeFlag.HideFlag();
    }

    void StartClonedReels()
    {
        clonedReelMask.Open();
        reelEffect.Disable(0);
        Join(unCloneReelIndices, unClonedReelsOverrideData);
        Join(clonedReelIndices, clonedReelsOverrideData);
        ArmClonedTriggers(true);

        // Gives each reel of the group the same motion, then registers the group as one set. Reels
        // of another type than VerticalReel join without the motion.
        void Join(List<int> reels, OverrideSpinData motion)
        {
            foreach (VerticalReel reel in reels.Select(reelGroup.GetReel).OfType<VerticalReel>())
                reel.SetOverrideSpinData(motion);
            reelGroup.AddReelSet(reels);
        }
    }

    void ClearClonedReels()
    {
        clonedReelMask.Close();
        reelEffect.Enable(0);
        // Goes over all reels of the group, so outer and middle ones lose their motion alike.
        foreach (VerticalReel reel in reelGroup.reelInfoList.Select(info => info.reel).OfType<VerticalReel>())
            reel.ClearOverrideSpinData();
        // The middle reels showed copies of the first one, so their strips are reset before the
        // sets are dissolved.
        clonedReelIndices.ForEach(index => reelGroup.GetReel(index)!.reelStrip.Reset());
        reelGroup.RemoveReelSet(unCloneReelIndices);
        reelGroup.RemoveReelSet(clonedReelIndices);
        ArmClonedTriggers(false);
        UpdateVariableSymbols(reelGroup);
    }

    void ArmClonedTriggers(bool isArmed) => clonedReelSlowDownTrigger.isActive = clonedReelWindTrigger.isActive = isArmed;

    /// <summary>
    /// Copies the result of reel 1 onto reels 2 and 3 and sets the extra delay on the first reel of
    /// each set. Only as many stops are returned as reelStopOrderInCloned has entries, none if it
    /// is empty. The list is reused, so the next call overwrites what this one returned.
    /// </summary>
    List<ReelStopInfo> CloneStopInfos(List<ReelStopInfo> stops)
    {
        int source = clonedReelIndices[0];
        reelGroup.SetExtraStopDelayTime(unCloneReelIndices[0], unClonedReelsExtraSpinDelay);
        reelGroup.SetExtraStopDelayTime(source, clonedReelsExtraSpinDelay);
        foreach (int clone in clonedReelIndices.Skip(1))
            reelGroup.CloneReel(Info.SpinResult, source, clone);
        reOrderList.Clear();
        reOrderList.AddRange(stops.Take(reelStopOrderInCloned.Length));
        return reOrderList;
    }
}
