/*
 * Shows how full the pot is, by size, height and pile, and plays its modes. Setup has to come
 * first, since UpdatePotLevel reads the level from the machine it stores. Collected reacts to
 * wilds that arrive, while PotBonus1028 switches the pick mode and hides the pile during the
 * bonus.
 */
namespace SlotGame.Machine.S1028;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>The pot above the reels, which grows with its level.</summary>
public sealed class Pot1028 : Component
{
    const string ANIM_LEVEL = "PotLevel", ANIM_POT_TWINCLE = "Twincle", ANIM_POT_PICK = "Pick", ANIM_POT_LINK = "Link", ANIM_POT_FREE = "Free", ANIM_POT_LEVEL_HIDE = "Hide";

    [Plays(ANIM_POT_TWINCLE, ANIM_POT_PICK, ANIM_POT_LINK, ANIM_POT_FREE)] public Animator animPot;
    [Plays(ANIM_LEVEL, ANIM_POT_LEVEL_HIDE)] public Animator animLevel;
    public Particles twinclePtc, picIntroParticle, coinAddedParticle;
    public Transform potPoint;
    public RangeValue rangeScale = new(), rangeYpos = new();
    public float twincleCooltime = 0.5f, potTweenDuration = 1, potTweenDelay;
    public Curve potTweenCurve = Curve.Linear();

    SlotMachine1028 slot;
    int currentLevel;
    float lastTwincleTime;
    bool IsPickMode, IsLinkMode;

    public Vector3 Position => potPoint.Position;

    public void Setup(SlotMachine1028 machine)
    {
        slot = machine;
        UpdatePotLevel(true);
    }

    public void UpdatePotLevel(bool onInit = false)
    {
        // An unchanged level returns here, so repeated calls neither restart the movement nor
        // replay the pile's clip.
        if (currentLevel == slot.PotLevel)
            return;
        currentLevel = slot.PotLevel;
        animLevel.SetInt(ANIM_LEVEL, currentLevel);
        float share = Math.Clamp(currentLevel / (float)Sheet1028.Pot.TopLevel, 0, 1), duration = onInit ? 0 : potTweenDuration, delay = onInit ? 0 : potTweenDelay;
        // Ends a movement that is still running, so that two of them do not pull at the same
        // transform.
        Tweens.Complete(Transform);
        Transform.TweenScale(float.Lerp(rangeScale.min, rangeScale.max, share), duration).SetEase(potTweenCurve).SetDelay(delay);
        Transform.TweenMoveY(float.Lerp(rangeYpos.min, rangeYpos.max, share), duration).SetEase(potTweenCurve).SetDelay(delay);
    }

    public void PickMode(bool isOn)
    {
        animPot.SetBool(ANIM_POT_PICK, IsPickMode = isOn);
        picIntroParticle.Play();
    }

    public void FreeMode(bool isOn) => animPot.SetBool(ANIM_POT_FREE, isOn);

    public void LinkMode(bool isOn)
    {
        animPot.SetBool(ANIM_POT_LINK, IsLinkMode = isOn);
        // HideLevel and ShowLevel use the same flag, so whichever call comes last decides.
        animLevel.SetBool(ANIM_POT_LEVEL_HIDE, isOn);
    }

    public void HideLevel() => animLevel.SetBool(ANIM_POT_LEVEL_HIDE, true);

    public void ShowLevel() => animLevel.SetBool(ANIM_POT_LEVEL_HIDE, false);

    public void Collected()
    {
        // Wilds that arrive within half a second share one twinkle, but the level below is still
        // brought up to date.
        if (Clock.Now - lastTwincleTime >= twincleCooltime && !IsPickMode && !IsLinkMode)
        {
            animPot.SetTrigger(ANIM_POT_TWINCLE);
            lastTwincleTime = Clock.Now;
            twinclePtc.Play();
            coinAddedParticle.Play();
        }
        // When the bonus is won the server has already emptied the pot, so the full look is kept
        // until ShowResult updates it.
        if (!slot.HasPotBonusFeature)
            UpdatePotLevel();
    }
}
