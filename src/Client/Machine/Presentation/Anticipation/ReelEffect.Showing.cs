/*
 * Shows anticipation effects on reels and takes them away again, reusing the objects from each
 * preset's pool. Show picks a duration and ShowWithDuration starts ShowRoutine, which delays the
 * reel's stop, waits, then places an effect and lists it in activatedEffects. HideAll moves the
 * listed effects to vanishingEffects, and HideNow returns them to their pool, at once or at the
 * end of HideRoutine. A preset index is valid for both presets and infos, which have to keep the
 * same order.
 */
namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

public partial class ReelEffect
{
    const int INITIAL_EFFECT_COUNT = 2;

    readonly List<ActivatedEffect> activatedEffects = [];

    /// <summary>Those that have been told to vanish and take their time.</summary>
    readonly List<ActivatedEffect> vanishingEffects = [];

    /// <summary>The one effect of each template that can be seen.</summary>
    readonly Dictionary<SceneObject, SceneObject> visibleEffects = [];
    /// <summary>
    /// Kept for StopAll, which has to reach routines that are still waiting and have no entry in
    /// activatedEffects yet.
    /// </summary>
    readonly List<Routine> showRoutines = [];
    JudgeEffectSuccessDelegate? judgeEffectSuccess;
    bool isFirstShowing = true;

    /// <summary>Shows an effect whatever has been counted, and lets the reel run for as long.</summary>
    public Routine? ShowWithDuration(int presetIndex, int reelIndex, float duration)
    {
        if (duration <= 0)
            return null;
        Routine routine = StartRoutine(ShowRoutine(GetInfo(presetIndex), presetIndex, reelIndex, duration));
        showRoutines.Add(routine);
        return routine;
    }

    /// <param name="immediately">Without the effects' own ways to vanish.</param>
    public void HideAll(bool immediately)
    {
        // Without a visible or listed effect no event is raised. Effects still waiting in
        // ShowRoutine are not touched.
        if (activatedEffects.Count == 0)
            return;
        for (int i = activatedEffects.Count - 1; i >= 0; i--)
        {
            ActivatedEffect effect = activatedEffects[i];
            activatedEffects.RemoveAt(i);
            vanishingEffects.Add(effect);
            if (immediately || effect.HideDelay <= 0)
                HideNow(effect);
            else
                effect.hideRoutine = StartRoutine(HideRoutine(effect));
            onReelEffecDisappearDetail.Invoke((effect.PresetIndex, effect.ReelIndex, effect.Effect));
        }
        onReelEffecDisappear.Invoke();
    }

    /// <summary>Hides what shows, and shows nothing that is still on its way.</summary>
    public void StopAll()
    {
        foreach (Routine routine in showRoutines)
            routine.Stop();
        showRoutines.Clear();
        HideAll(false);
    }

    void Show(int presetIndex, int reelIndex)
    {
        if (ReelGroup.ignoreInterval)
            return;
        ReelEffectPreset preset = presets[presetIndex];
        // A duration of 0 or less from the preset means no effect and no delay, as
        // ShowWithDuration then returns null.
        ShowWithDuration(presetIndex, reelIndex, preset.durationType switch
        {
            ReelEffectDurationType.Level => preset.GetLevelDuration(GetLevelIndex(presetIndex)),
            ReelEffectDurationType.Step => preset.GetStepDuration(GetStepIndex(presetIndex)),
            ReelEffectDurationType.Reel => preset.GetReelDuration(reelIndex),
            _ => preset.duration,
        });
    }

    IEnumerator ShowRoutine(ReelEffectInfo info, int presetIndex, int reelIndex, float duration)
    {
        ReelEffectPreset preset = info.preset;
        // Set before the wait, or the reel could stop in the meantime. The usual interval is part
        // of the duration: 2 seconds with an interval of 0.5 add 1.5, and 0.3 seconds add nothing.
        ReelGroup.SetExtraStopDelayTime(reelIndex, Math.Max(0, duration - ReelGroup.GetStopInterval(reelIndex)));
        yield return Wait.Seconds(isFirstShowing ? preset.firstShowingDelay : preset.otherShowingDelay);
        // Cleared after the wait, so effects that start together all get the first delay.
        isFirstShowing = false;

        BaseReel reel = ReelGroup.GetReel(reelIndex)!;
        SceneObject effect = info.pool.Get();
        Place(effect.Transform, preset, reel);
        // A second effect of the same template stays inactive, but is still listed and told to
        // show, so hiding treats it like the others.
        effect.SetActive(visibleEffects.TryAdd(preset.template, effect));
        effect.GetComponent<IReelEffectElement>()?.OnShowEffect(effect, presetIndex, reelIndex);
        activatedEffects.Add(new ActivatedEffect(presetIndex, effect, preset.hideDelay, reelIndex));
        onReelEffectOccured.Invoke(duration);
        onReelEffecAppear.Invoke((presetIndex, reelIndex, reel));
    }

    static void Place(Transform effect, ReelEffectPreset preset, BaseReel reel)
    {
        if (preset.parent == ReelEffectParent.Reel)
        {
            effect.SetParent(reel.Transform, false);
            effect.LocalPosition = new Vector3(0, 0, effect.LocalPosition.Z);
            if (preset.controlSibilingIndex)
                effect.SiblingIndex = preset.sibilingIndex;
            return;
        }
        // The effect keeps its parent and takes from the reel just the axes that the preset
        // controls.
        Vector3 place = effect.Position, goal = reel.Transform.Position;
        effect.Position = new Vector3(preset.controlPositionX ? goal.X : place.X, preset.controlPositionY ? goal.Y : place.Y, place.Z);
    }

    IEnumerator HideRoutine(ActivatedEffect effect)
    {
        // ObserveStop hides before it counts. Waiting a frame lets IsSuccess see the total that
        // includes the reel that has just stopped.
        yield return null;
        effect.Effect.GetComponent<IReelEffectElement>()?.OnHideEffect(effect.Effect, effect.HideDelay, IsSuccess(effect));
        // Gives up the place before the effect has vanished, so that the next reel's effect of
        // this template can be seen meanwhile.
        MakeRoom(effect);
        yield return Wait.Seconds(effect.HideDelay);
        HideNow(effect);
    }

    void HideNow(ActivatedEffect effect)
    {
        vanishingEffects.Remove(effect);
        effect.hideRoutine?.Stop();
        MakeRoom(effect);
        effect.Effect.SetActive(false);
        infos[effect.PresetIndex].pool.Return(effect.Effect);
    }

    /// <summary>Lets another effect of the template be seen.</summary>
    void MakeRoom(ActivatedEffect effect)
    {
        SceneObject template = presets[effect.PresetIndex].template;
        // HideRoutine gets here twice, at its start and through HideNow. Another effect may have
        // taken the place in between, and its entry must stay.
        if (visibleEffects.GetValueOrDefault(template) == effect.Effect)
            visibleEffects.Remove(template);
    }

    bool IsSuccess(ActivatedEffect effect)
    {
        if (judgeEffectSuccess is not null)
            return judgeEffectSuccess(effect);
        ReelEffectInfo info = infos[effect.PresetIndex];
        // The latest count must have raised the total: with startCount 3, going from 2 to 3 is a
        // success, but staying at 3 is not.
        return info.totalCount >= info.preset.startCount && info.isTotalCountIncreasing;
    }

    SceneObject CreateEffect(SceneObject template)
    {
        // Starts inactive under this object; ShowRoutine decides where it goes and whether it is
        // seen.
        SceneObject effect = template.Copy(Transform);
        effect.SetActive(false);
        return effect;
    }
}
