/*
 * Adds this machine's intro, lights, reel shadows, dots and big win look to the states of the base
 * machine. Most overrides do their own work around a call to the base state, and the side of that
 * call matters: the clone effect comes before the reels stop, and the intro before the machine is
 * entered. Awake saves the resting values that the intro later returns to. The big win look spans
 * several states, from the stop of the reels to the end of the hit or the start of the next spin.
 */
namespace SlotGame.Machine.S1015;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>While they spin, reels become clones of another, and stop on the same symbols.</summary>
public sealed partial class SlotMachine1015 : SlotMachine
{
    public const string FreeSpinPopupName = "FreeSpinPopup";

    /// <summary>How far above their place the reels wait during the intro, and how far they overshoot it.</summary>
    const float IntroHeight = 10, IntroDip = 0.05f;

    /// <summary>The cabinet.</summary>
    public Transform root;
    public SceneObject intro;
    public float introBgmDelay = 2.7f;
    public SoundPlayer introSFX, introCabinetSFX;

    /// <summary>One for each reel.</summary>
    public SceneObject[] normalReelShadows = [], freeReelShadows = [];
    public SceneObject normalLights, freeLights;
    public DotEffect dotEffect;
    public SoundPlayer regularBgm, freeBgm;
    public SceneObject bigwinEffect;

    Vector3 originalReelGroupPos, originalRootSize;
    float originalBgmDelay;

    protected override IEnumerable<string> OwnPopups => [FreeSpinPopupName];

    protected override void Awake()
    {
        base.Awake();
        originalRootSize = root.LocalScale;
        HideBigwinEffect();
        ShowAllReelsShadow();
        HideLights();
        // Saved before the lift in the next line, because the intro lands the reels on this
        // position.
        originalReelGroupPos = reelGroup.Transform.LocalPosition;
        reelGroup.Transform.LocalPosition += new Vector3(0, IntroHeight, 0);
        intro.SetActive(false);
        originalBgmDelay = regularBgm.delay;
        // Both players share the long delay until the intro ends and gives them the delay just
        // read from regularBgm.
        regularBgm.delay = freeBgm.delay = introBgmDelay;
    }

    protected override IEnumerator EnterState()
    {
        yield return Intro();
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        // The loop needs the reel indices, so the strips are reset before the same list goes to
        // ClearReelSet.
        foreach (int reelIndex in cloneReelIndexList)
            reelGroup.GetReel(reelIndex)!.reelStrip.Reset();
        ClearReelSet(cloneReelIndexList);
        yield return base.IdleState();
    }

    protected override IEnumerator SpinStartState()
    {
        EndBigwinLook();
        HideTwinTags();
        dotEffect.SetRandomEffect();
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinStopState()
    {
        // Set before the base state runs. The |= keeps a value that is already true, and
        // EndBigwinLook turns it off again.
        dotEffect.ignore |= Info.SpinResult.IsBigWin();
        yield return ShowCloneEffect();
        yield return base.SpinStopState();
    }

    /// <summary>
    /// The shadows are off for as long as the base state runs. SpinStartState calls EndBigwinLook
    /// too, so the look is also cleared when a new spin begins.
    /// </summary>
    protected override IEnumerator HitBigwinState()
    {
        HideAllReelsShadow();
        ShowBigwinEffect();
        yield return base.HitBigwinState();
        EndBigwinLook();
    }

    /// <summary>The reels are the base game's again, and no twins.</summary>
    protected override IEnumerator FreespinEndState()
    {
        yield return base.FreespinEndState();
        ShowAllReelsShadow();
        HideTwinTags();
    }

    void OnSlotMachineAwake()
    {
        reelGroup.OnStateStart.Add(OnReelStateStart);
        reelGroup.OnStateEnd.Add(OnReelStateEnd);
    }

    IEnumerator Intro()
    {
        yield return null;
        introSFX.Play();
        intro.SetActive(true);
        yield return Wait.Seconds(1.7f);
        reelGroup.SceneObject.SetActive(true);
        // Aims 0.05 below the resting place. The waits of 0.2 and 0.3 seconds add up to this
        // move's 0.5, so the next one starts as it ends.
        reelGroup.Transform.TweenLocalMove(originalReelGroupPos - new Vector3(0, IntroDip, 0), 0.5f).SetEase(Ease.OutQuint);
        introCabinetSFX.Play();
        yield return Wait.Seconds(0.2f);
        ShowLights();
        yield return Wait.Seconds(0.3f);
        reelGroup.Transform.TweenLocalMove(originalReelGroupPos, 0.5f).SetEase(Ease.OutBack);
        // Shorter than the last move, so the base state begins while the reels still settle for
        // about 0.2 seconds.
        yield return Wait.Seconds(0.3f);
        regularBgm.delay = freeBgm.delay = originalBgmDelay;
        intro.Destroy();
    }

    void EndBigwinLook()
    {
        dotEffect.ignore = false;
        HideBigwinEffect();
        ShowAllReelsShadow();
    }

    void ShowBigwinEffect() => bigwinEffect.SetActive(true);

    void HideBigwinEffect() => bigwinEffect.SetActive(false);

    void ShowLights() => SetLights(true);

    void HideLights() => SetLights(false);

    void SetLights(bool isOn)
    {
        normalLights.SetActive(isOn);
        freeLights.SetActive(isOn);
    }

    void ShowAllReelsShadow()
    {
        for (int i = 0; i < reelGroup.Column; i++)
            ShowReelShadow(i);
    }

    void HideAllReelsShadow()
    {
        for (int i = 0; i < reelGroup.Column; i++)
            HideReelShadow(i);
    }

    void ShowReelShadow(int reelIndex) => SetReelShadow(reelIndex, true);

    void HideReelShadow(int reelIndex) => SetReelShadow(reelIndex, false);

    /// <summary>
    /// Switches the shadows of both modes together, whichever is being played. Both arrays need an
    /// entry for each column of the reel group, since the loops index them up to Column - 1.
    /// </summary>
    void SetReelShadow(int reelIndex, bool isOn)
    {
        normalReelShadows[reelIndex].SetActive(isOn);
        freeReelShadows[reelIndex].SetActive(isOn);
    }
}
