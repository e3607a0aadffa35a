namespace SlotGame.Machine.S1037;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The cabinet's looks for the two respins.</summary>
partial class SlotMachine1037
{
    public Animator machineAnimator;

    /// <summary>Driven by the cabinet's animations.</summary>
    public Animator titleAnimator;

    public AnimatorParser zeroRespinAnim;
    public AnimatorParser zeroRespinExitAnim;
    public AnimatorParser redRespinAnim;
    public AnimatorParser redRespinExitAnim1;
    public AnimatorParser redRespinExitAnim2;
    public AnimatorParser freespinZeroRespinAnim1;

    /// <summary>For one that follows another.</summary>
    public AnimatorParser freespinZeroRespinAnim2;

    public AnimatorParser freespinZeroRespinExitAnim;
    public AnimatorParser freespinRedRespinAnim;
    public AnimatorParser freespinRedRespinExitAnim1;
    public AnimatorParser freespinRedRespinExitAnim2;
    public SoundPlayer sfxRespin1Zero;
    public SoundPlayer sfxRespin1Red1;
    public SoundPlayer sfxRespin1Red2;
    public SoundPlayer sfxRespin3;

    RespinState respinTitleState;
    RespinState respinTitleStateBefore;

    /// <summary>The red look stays for as long as its win is shown.</summary>
    AnimatorParser? nextRedRespinExitAnim2;

    bool HasFreespinLook => freespinTitleState == FreespinState.True;

    IEnumerator SetMachineAnimation(AnimatorParser animation)
    {
        machineAnimator.SetTrigger(animation.Trigger);
        yield return animation.WaitForDuration(0);
    }

    IEnumerator ChangeRespinTitleStateRoutine()
    {
        if (Info.IsRespin)
            yield return BeginRespinRoutine();
        respinTitleStateBefore = respinTitleState;
        respinTitleState = GetRespinState();
        if (!Info.IsRespin && respinTitleStateBefore != RespinState.None)
            yield return EndRespinRoutine();
    }

    IEnumerator BeginRespinRoutine()
    {
        SetRespinToReelsInIdle();
        ChangeSymbolsVisual();
        if (GetRespinState() == RespinState.Zero)
        {
            PlaySound(sfxRespin1Zero);
            return SetMachineAnimation(!HasFreespinLook ? zeroRespinAnim : respinTitleState == RespinState.Zero ? freespinZeroRespinAnim2 : freespinZeroRespinAnim1);
        }
        PlaySound(sfxRespin1Red1);
        PlaySound(sfxRespin1Red2);
        return SetMachineAnimation(HasFreespinLook ? freespinRedRespinAnim : redRespinAnim);
    }

    IEnumerator EndRespinRoutine()
    {
        AnimatorParser exit = HasFreespinLook ? freespinZeroRespinExitAnim : zeroRespinExitAnim;
        if (respinTitleStateBefore == RespinState.Red)
        {
            exit = HasFreespinLook ? freespinRedRespinExitAnim1 : redRespinExitAnim1;
            nextRedRespinExitAnim2 = HasFreespinLook ? freespinRedRespinExitAnim2 : redRespinExitAnim2;
        }
        StartRoutine(After(exit.Duration / 2, SetIdleToReelsInRespin));
        PlaySound(sfxRespin3);
        return SetMachineAnimation(exit);
    }

    IEnumerator RedRespinExit2()
    {
        if (nextRedRespinExitAnim2 is not { } exit)
            yield break;
        // A win that is still being repeated would bring the red art back.
        base.StopRepeatWinningLines(false);
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Etc2, 0);
        yield return SetMachineAnimation(exit);
        nextRedRespinExitAnim2 = null;
        yield return Wait.Seconds(commonDelay);
    }
}
