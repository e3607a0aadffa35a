/*
 * Holds the last reel back when its column may bring the piper, and plays the effects of the nudge
 * that moves him. SetupAnticipation subscribes to the reel group and stores the normal stop
 * interval; StartAnticipation lengthens it for one spin. When that reel slows down, OnReelStateEnd
 * sets the nudge count and ends the wait through ScatterAppearOff. The start and end of the nudge
 * then drive the piper's visual, the mouse and, in free spins, the dimmed panel.
 */
namespace SlotGame.Machine.S1024;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The last reel runs longer for the piper, and nudges him into view.</summary>
partial class SlotMachine1024
{
    public SceneObject scatterAccDown, scatterAccUp, scatterAcc;
    public float nudgeAccOffDelayTime = 0.3f, nudgeAppearDelayTime = 0.4f;
    public float scatterAppearStopInterval = 1.9f, scatterAppearEndDelay = 0.4f, scatterAppearStartDelay = 0.1f;
    public SoundPlayer scatterSound, scatterNudgeSound, scatterAccSound;

    float originStopInterval, intervalTimeSum;
    List<Particles> scatterAppearParticles = [];
    Routine? scatterAppearRoutine;

    ReelGroup.ReelInfo PiperReelInfo => reelGroup.reelInfoList[SCATTER_REEL_INDEX];

    void SetupAnticipation()
    {
        scatterAcc.SetActive(true);
        reelGroup.OnStateStart.Add(OnReelStateStart);
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
        originStopInterval = PiperReelInfo.stopIntervalDefault;
        // The time until the other reels have stopped, so the effects begin when only the last one
        // still turns. Four intervals of 0.3 and the delay of 0.1 would give 1.3 seconds.
        intervalTimeSum = scatterAppearStartDelay + reelGroup.reelInfoList.SkipLast(1).Sum(info => info.stopIntervalDefault);
        scatterAppearParticles = scatterAcc.Transform.GetComponentsInChildren<Particles>(true);
        scatterAppearParticles.ForEach(particles => particles.Stop());
    }

    void StartAnticipation()
    {
        if (CurrentState != SlotMachineState.SPIN_UPDATE || CurrentReelMode != ReelMode.Regular || reelGroup.ignoreInterval)
            return;
        List<string> column = SlotMachineUtils.ConvertSymsToList(Info.GetSyms()!, reelGroup.Column, reelGroup.Row)[SCATTER_REEL_INDEX];
        // Either symbol is enough, so the reel may be held back without the piper ending up in
        // view; ScatterAppearOff checks that before it plays his sound.
        if (!column.Contains(scatterSymbolID) && !column.Contains(emptySymbolID))
            return;
        // This changes the reel's default, which would last into later spins. The routine stored
        // next is the sign for ScatterAppearOff to put it back.
        PiperReelInfo.stopIntervalDefault = scatterAppearStopInterval;
        scatterAppearRoutine = StartRoutine(ScatterAppearOn());
    }

    IEnumerator ScatterAppearOn()
    {
        yield return Wait.Seconds(intervalTimeSum);
        // Asked again because the intervals may have been set aside during the wait.
        if (!reelGroup.ignoreInterval)
        {
            scatterAccSound.Play();
            scatterAppearParticles.ForEach(particles => particles.Play());
        }
        StartRoutine(SetMotionLookingPiperToMouse());
    }

    void ScatterAppearOff()
    {
        // Null means that StartAnticipation held nothing back in this spin, so there is nothing to
        // undo.
        if (scatterAppearRoutine is null)
            return;
        if (IsPiperInView)
            scatterSound.Play();
        // Stopped in case it is still waiting, or its sound and particles would start after the
        // reel has slowed down.
        scatterAppearRoutine.Stop();
        scatterAppearRoutine = null;
        PiperReelInfo.stopIntervalDefault = originStopInterval;
        scatterAppearParticles.ForEach(particles => particles.Stop());
    }

    IEnumerator SetMotionLookingPiperToMouse()
    {
        StartRoutine(mouseSkeleton.SetLookingScatterHit());
        // GetStateBeforeEnd sets the flag and SpinStartState clears it. The mouse goes idle only
        // if the piper's bonus doesn't follow, as that state moves the mouse itself.
        yield return Wait.Until(() => isStateBeforeEnd);
        if (CurrentState != PIPER_BONUS_STATE)
            mouseSkeleton.RandomPlayIdle();
    }

    void OnReelStateStart((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change is not { reelIndex: SCATTER_REEL_INDEX, state: ReelState.Nudge, reel.NudgeCount: not 0 })
            return;
        if (IsFree)
        {
            wildDimdPanel.SetActive(true);
            (change.reel.NudgeCount < 0 ? scatterAccDown : scatterAccUp).SetActive(true);
        }
        OnNudgeStart(change.reel);
    }

    void OnReelStateEnd((int reelIndex, ReelState state, BaseReel reel) change)
    {
        if (change is { reelIndex: SCATTER_REEL_INDEX, state: ReelState.Slowdown })
        {
            // The sign carries the direction: -1 with 2 steps gives -2, and 0 steps give no nudge
            // effects. It has to be set here, before the nudge starts, because OnReelStateStart
            // and OnNudgeStart read it.
            change.reel.SetNudgeCount((int)(Sheet1024.NudgeDirection.In(Info.extras) * Sheet1024.NudgeSteps.In(Info.extras)));
            ScatterAppearOff();
        }
        else if (change is { reelIndex: SCATTER_REEL_INDEX, state: ReelState.Nudge } && IsFree)
        {
            StartRoutine(NudgeScatterAccOff());
        }
    }

    /// <summary>The piper's lowest cell draws him. It is in the window when he comes from above, and below it otherwise.</summary>
    void OnNudgeStart(BaseReel reel)
    {
        // The first match wins, so the order matters. With three main rows a negative count looks
        // at rows 2, 1, 0; otherwise the search runs upwards from index 0 over the whole strip and
        // so reaches cells outside the window.
        IEnumerable<Symbol> searched = reel.NudgeCount < 0
            ? Enumerable.Range(0, reel.mainSymbolsLength).Reverse().Select(row => reel.GetMainSymbol(row))
            : Enumerable.Range(0, reel.SubSymbolsHalfLength + reel.mainSymbolsLength - 2).Select(index => reel.GetSymbol(index));
        if (searched.FirstOrDefault(symbol => symbol.id == scatterSymbolID) is not { } piper)
            return;
        piper.SetVisual(SymbolVisualType.Etc4, 0);
        scatterNudgeSound.Play();
        StartRoutine(SetMotionLookingPiperToMouse());
    }

    IEnumerator NudgeScatterAccOff()
    {
        // Neither is active when the reel had no nudge to show, and then the panel and the sound
        // are left alone.
        if (!scatterAccDown.ActiveInHierarchy && !scatterAccUp.ActiveInHierarchy)
            yield break;
        wildDimdPanel.SetActive(false);
        scatterSound.Play();
        yield return Wait.Seconds(nudgeAccOffDelayTime);
        scatterAccDown.SetActive(false);
        scatterAccUp.SetActive(false);
    }
}
