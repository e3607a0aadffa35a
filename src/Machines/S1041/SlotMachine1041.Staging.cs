/*
 * Stages the look of a free game: animator triggers for the backgrounds, a slide of background and
 * reels, flashes, shakes, and the ready look of scatters. The routines are meant to be yielded or
 * started by the code that runs the game, and the slide returns only when its moves have had their
 * time. IsSuperFree picks between the free and super looks, so it must be settled before the
 * backgrounds are set.
 */
namespace SlotGame.Machine.S1041;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Backgrounds, slides, flashes and shakes around a free game.</summary>
partial class SlotMachine1041
{
    const long FREEGAME_COUNT_1 = 12, FREEGAME_COUNT_2 = 25, FREEGAME_COUNT_3 = 50;

    public Transform reelGroupRoot;
    public Animator bgAnim;
    public Animator reelBgAnim;
    public Animator reelGlowAnim;
    public string bgTriggerNormal = "normal";
    public string bgTriggerFree = "free";
    public string bgTriggerSuper = "super";
    public SceneObject flashEffect;
    public SceneObject flashEffect2;
    /// <summary>
    /// The local Y where the move ends, not a distance from the start.
    /// </summary>
    public float bgTransY = -7;
    public float bgTransOnDuration = 0.5f;
    public Curve bgTransOnAnimCurve = Curve.EaseInOut();
    public float bgTransOffDuration = 0.5f;
    public Curve bgTransOffAnimCurve = Curve.EaseInOut();
    public float reelTransY = -7;
    public float reelTransOnDuration = 0.5f;
    public Curve reelTransOnAnimCurve = Curve.EaseInOut();
    public float reelTransOffDuration = 0.5f;
    public Curve reelTransOffAnimCurve = Curve.EaseInOut();

    /// <summary>For 12, 25 and 50 free spins.</summary>
    public SceneObject[] freeGameEffectList = [];
    public SceneObject freeGameEndEffect;
    public SymbolVisualType scatterReadyType;
    public float scatterReadyDuration = 2;
    public ShakeInfo freeResultReelShake = new();
    public ShakeInfo freeResultBgShake = new();
    public SoundPlayer freeGameOutroSFX;
    public SoundPlayer freeGameResultShotSFX;

    float defaultBgLocalY;
    /// <summary>
    /// Read from reelGroupRoot in EnterState; the reels come back to this height when the
    /// transition is turned off.
    /// </summary>
    float defaultReelRootLocalY;

    public void Flash(int index, float delay)
    {
        // FlashWithDelay calls back with a delay of 0, which takes the other branch and so ends
        // the round trip.
        if (delay > 0)
            StartRoutine(FlashWithDelay(index, delay));
        else
            (index == 0 ? flashEffect : flashEffect2).Restart();
    }

    public void PlayFreeGameEndEffect()
    {
        // The outro sounds without a win too; only the effect needs coins.
        freeGameOutroSFX.Play();
        if (Info.TotalWinCoins > 0)
            freeGameEndEffect.Restart();
    }

    public void StopFreeGameEndEffect() => freeGameEndEffect.SetActive(false);

    public void SakeFreeResult()
    {
        freeGameResultShotSFX.Play();
        Shake(reelGroup.Transform, freeResultReelShake);
        Shake(bgAnim.Transform, freeResultBgShake);

        static void Shake(Transform target, ShakeInfo shake)
        {
            Tweens.Kill(target, true);
            target.TweenShakePosition(shake.duration, shake.strength, shake.vibrato, shake.randomness);
        }
    }

    /// <summary>Keeps the scatters that have landed in their ready look while the other reels turn.</summary>
    public IEnumerator ReadyScatterSymbols(int startReelIndex)
    {
        // Holds until the reel before startReelIndex is in Bounce or Idle. Where GetReel gives
        // null the pattern fails, and the wait ends at once.
        while (reelGroup.GetReel(startReelIndex - 1) is { CurrentState: not (ReelState.Idle or ReelState.Bounce) })
            yield return null;
        yield return WaitForEndOfSymbolsSkeletonAnimation(AppearAnimation, startReelIndex, 0);
        while (reelGroup.IsBusy)
        {
            // Reels that still turn are passed over, and so is a scatter in the middle of its
            // appear animation, which the ready look would cut off. They get their turn on a later
            // pass, after scatterReadyDuration.
            foreach (ReelCell cell in ReelCell.AllOf(reelGroup).Where(cell => cell.Landed.isScatter && cell.Reel.CurrentState is ReelState.Idle or ReelState.Bounce or ReelState.Stop))
                if (cell.Landed.GetVisualElement() is { } look && (!IsAppearing(cell.Landed) || look.IsSkeletonAnimationComplete(AppearAnimation, 0, 1)))
                    cell.Landed.SetVisual(scatterReadyType, 0);
            float until = Clock.Now + scatterReadyDuration;
            // At least one frame passes per round, and the wait breaks off when the reels are no
            // longer busy, so the idle look below comes without the rest of the delay.
            do
                yield return null;
            while (reelGroup.IsBusy && Clock.Now < until);
        }
        foreach (Symbol symbol in reelGroup.ListShown().Where(symbol => symbol.isScatter && !IsAppearing(symbol)))
            symbol.SetVisual(SymbolVisualType.Idle, 0);

        // A symbol without a visual element counts as not appearing.
        static bool IsAppearing(Symbol symbol) => symbol.GetVisualElement()?.EqualCurrentSkeletonAnimationName(AppearAnimation, 0) ?? false;
    }

    void SetBgAnimation(ReelMode reelMode, Animator? animator)
    {
        // Modes other than these two leave the animator as it is.
        if (reelMode is ReelMode.Free or ReelMode.Regular)
            animator.OrNull()?.SetTrigger(reelMode == ReelMode.Regular ? bgTriggerNormal : IsSuperFree ? bgTriggerSuper : bgTriggerFree);
    }

    void SetBackgrounds(ReelMode reelMode)
    {
        SetBgAnimation(reelMode, reelBgAnim);
        SetBgAnimation(reelMode, bgAnim);
        SetBgAnimation(reelMode, reelGlowAnim);
    }

    IEnumerator ChangeRegularBG(float delay)
    {
        yield return Wait.Seconds(delay);
        SetBackgrounds(ReelMode.Regular);
        // Brings back the shadow that HitScatterSymbols takes away for a super free game.
        superBonusHUD.SetShadowActive(true);
    }

    /// <summary>The view rises into the sky, or comes down again.</summary>
    IEnumerator StartFreeTransition(bool isOn)
    {
        float bgDuration = isOn ? bgTransOnDuration : bgTransOffDuration, reelDuration = isOn ? reelTransOnDuration : reelTransOffDuration;
        Tweens.Kill(bgAnim.Transform);
        bgAnim.Transform.TweenLocalMoveY(isOn ? bgTransY : defaultBgLocalY, bgDuration).SetEase(isOn ? bgTransOnAnimCurve : bgTransOffAnimCurve);
        Tweens.Kill(reelGroupRoot);
        reelGroupRoot.TweenLocalMoveY(isOn ? reelTransY : defaultReelRootLocalY, reelDuration).SetEase(isOn ? reelTransOnAnimCurve : reelTransOffAnimCurve);
        // The moves may differ in length: 0.5 and 0.8 seconds give a wait of 0.8.
        yield return Wait.Seconds(Math.Max(bgDuration, reelDuration));
    }

    IEnumerator FlashWithDelay(int index, float delay)
    {
        yield return Wait.Seconds(delay);
        Flash(index, 0);
    }

    void SetupFreeGameEffect()
    {
        foreach (SceneObject effect in freeGameEffectList)
            effect.OrNull()?.SetActive(false);
    }

    void PlayFreeGameEffect(long freeGameStartCount)
    {
        // A count of 25 gives index 1 and 50 gives 2. Any count outside the three, such as 30,
        // gives -1, which Max turns into the first effect. A list too short for the index plays
        // nothing.
        int index = Math.Max(0, Array.IndexOf([FREEGAME_COUNT_1, FREEGAME_COUNT_2, FREEGAME_COUNT_3], freeGameStartCount));
        freeGameEffectList.ElementAtOrDefault(index).OrNull()?.Restart();
    }

    [AuthoredRecord]
    public sealed class ShakeInfo
    {
        public float duration = 0.3f;
        public float strength = 0.2f;
        public int vibrato = 10;
        public float randomness = 90;
    }
}
