/*
 * Runs the wheel bonus from its appearance to the handover of the extra spins. Setup has to supply
 * the result first; StartWheelBonus then writes the wedges, waits for the animation to call
 * ReadyToSpin, spins both rings and stops them on the given result. ApplyMultiplier, also called
 * from the animation, rewrites the wedges with their full values. EndWheelBonus comes last and
 * still relies on the wheel data and multiplier of that run. The result is known before the spin,
 * so the rings only play it out.
 */
namespace SlotGame.Machine.S1047;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;
using static SlotGame.Machine.S1047.SlotMachine1047;

/// <summary>Two rings: coins on the outer one, free spins for the end of the stage on the inner one.</summary>
public sealed class Wheel1047 : Component
{
    public const string ANIM_SPIN = "Spin", ANIM_RESULT = "Result", ANIM_MULTI = "Multi", ANIM_WIN = "Win";

    /// <summary>A value lies on the ring's item that is so many further on.</summary>
    const int WEDGE_CORRECT_COUNT = 4;

    public SlotMachine1047 slotMachine;
    [Plays(ANIM_SPIN, ANIM_RESULT, ANIM_CLOSE, Calls = [nameof(ReadyToSpin), nameof(ApplyMultiplier)])] public Animator anim;
    public Wheel innerWheel;
    public Wheel outerWheel;

    /// <summary>By their value.</summary>
    public Sprite[] extraSpinSprites = [];

    public Sprite[] extraSpinMultiSprites = [];
    public Sprite extraSpinFalbackSprite;
    public SpriteRenderer[] imgInnerValues = [];
    public WorldText[] txtOuterValues = [];
    public Text txtMultiplier;
    public Text txtWin;
    public float startDelay;
    public float spinDuration;
    public float secondWheelStopDelay = 0.5f;
    public WheelVariation[] innerVariations = [];
    public WheelVariation[] outerVariations = [];
    public int innerForceVariation = -1;
    public int outerForceVariation = -1;
    public float hitDelay;
    public float hitDuration;
    public SceneObject innerHitEffect;
    public SceneObject outerHitEffect;
    [Plays(ANIM_WIN)] public Animator[] outerHitAnims = [];
    public float extraSpinDuration = 2;
    public float addExtraCountDuration = 2;
    public Particles addExtraParticle;
    public Particles addExtraCompleteParticle;
    public Image extraSpinImage;
    public Image extraSpinAddImage;
    public RectTransform extraSpinContainer;
    public float extraSpinContainerMoveDelay = 0.75f;
    public float extraSpinContainerMoveDuration = 0.75f;
    public Curve extraSpinContainerCurve = Curve.Constant(1);
    public float sfxWheelWinDelay = 1;
    public float sfxWheelWin2xDelay = 1.5f;
    public SoundPlayer sfxWheelAppear;
    public SoundPlayer sfxWheelSpin;
    public SoundPlayer sfxWheelStopOut;
    public SoundPlayer sfxWheelStopIn;
    public SoundPlayer sfxWheelWin;
    public SoundPlayer sfxWheelExtraCount;
    public SoundPlayer sfxWheel2x;

    WheelData wheelData = new();
    int currentMultiplierValue;
    /// <summary>
    /// Kept from StartWheelBonus, because the animation calls ApplyMultiplier without arguments.
    /// </summary>
    Action? onMultiplied;

    /// <summary>How bets and prizes of the trail are written.</summary>
    public static StringUtils.KMBOption ShortForm => StringUtils.DefaultKMBOption() with { minLength = 3, ignorZeroDecimalPoint = true };

    public bool IsReady { get; private set; }

    bool IsMulti => currentMultiplierValue > 1;

    /// <summary>
    /// Wraps round the end of the ring. On a ring of 12 wedges, value 1 would lie on item 5 and
    /// value 10 on item 2, as 14 % 12 = 2.
    /// </summary>
    public static int GetRingItem(int index) => (index + WEDGE_CORRECT_COUNT) % WHEEL_WEDGE_COUNT;

    /// <summary>All in the unit of the smallest, so that they can be compared at a glance.</summary>
    public static string[] WriteAmounts(long[] amounts)
    {
        const int DigitsPerUnit = 3, Billions = 2;
        // The smallest amount sets the unit for all. 2,500 has 4 digits, so 3 / 3 - 1 = 0;
        // 1,500,000 has 7, so 6 / 3 - 1 = 1; anything under 1,000 gives -1. There must be at least
        // one amount, since Min throws on an empty array.
        StringUtils.KMBOption form = ShortForm with { forceKMBUnitIndex = Math.Min(Billions, ($"{amounts.Min()}".Length - 1) / DigitsPerUnit - 1) };
        return [.. amounts.Select(amount => amount == 0 ? "" : amount.ToKMB(form))];
    }

    public void Setup(WheelData wheelData) => this.wheelData = wheelData;

    public void ReadyToSpin() => IsReady = true;

    /// <summary>
    /// The data already holds the multiplied values, so a divisor of 1 shows them in full.
    /// </summary>
    public void ApplyMultiplier()
    {
        ShowValues(1, true);
        sfxWheel2x.Play();
        onMultiplied?.Invoke();
    }

    public void HitBigwin() => sfxWheelWin.Stop();

    /// <summary>With a multiplier the wedges show their plain values until the result.</summary>
    public IEnumerator StartWheelBonus(int multiplierValue, Action? onMultiplied)
    {
        this.onMultiplied = onMultiplied;
        // Also used as a divisor in ShowValues, so it must never be 0.
        currentMultiplierValue = Math.Max(1, multiplierValue);
        ShowValues(currentMultiplierValue, false);
        SceneObject.SetActive(true);
        anim.SetBool(ANIM_MULTI, IsMulti);
        txtMultiplier.Content = IsMulti ? $"X{currentMultiplierValue}" : "";
        // Still true from an earlier run, it would let the rings spin before the wheel has
        // appeared.
        IsReady = false;
        innerWheel.GoTo(0);
        outerWheel.GoTo(0);
        sfxWheelAppear.Play();
        yield return Wait.Until(() => IsReady);
        yield return Wait.Seconds(startDelay);
        Spin(innerWheel, innerVariations, innerForceVariation);
        Spin(outerWheel, outerVariations, outerForceVariation);
        bool isInnerSpinning = true, isOuterSpinning = true;
        anim.SetTrigger(ANIM_SPIN);
        sfxWheelSpin.Play();
        yield return Wait.Seconds(spinDuration);
        // The callback runs once the ring has come to rest. The outer ring is told to stop first,
        // the inner one secondWheelStopDelay later.
        outerWheel.Stop(GetRingItem(wheelData.OuterIndex), () =>
        {
            PlayResultHit(sfxWheelStopOut, outerHitEffect);
            // Goes by the value's own index, unlike the ring, which needs the shifted one from
            // GetRingItem.
            outerHitAnims[wheelData.OuterIndex].SetTrigger(ANIM_WIN);
            isOuterSpinning = false;
        });
        yield return Wait.Seconds(secondWheelStopDelay);
        innerWheel.Stop(GetRingItem(wheelData.InnerIndex), () =>
        {
            PlayResultHit(sfxWheelStopIn, innerHitEffect);
            isInnerSpinning = false;
        });
        // Waits for both flags, so it doesn't matter which ring comes to rest first.
        yield return Wait.While(() => isInnerSpinning || isOuterSpinning);
        yield return Wait.Seconds(hitDelay);
        anim.SetTrigger(ANIM_RESULT);
        // Reads back the win that ShowValues last wrote, so the text is the source of the sum
        // here.
        slotMachine.MachineUI?.ShowFeatureSum(txtWin.GetNumber());
        sfxWheelWin.PlayWithDelay(IsMulti ? sfxWheelWin2xDelay : sfxWheelWinDelay);
        yield return Wait.Seconds(hitDuration);
    }

    /// <summary>The wheel leaves, and its extra spins fly to the end of the stage.</summary>
    public IEnumerator EndWheelBonus(Action onAddExtraSpinCount, float centerToMegaOrEpickDistance)
    {
        sfxWheelWin.Stop();
        anim.SetTrigger(ANIM_CLOSE);
        extraSpinContainer.SceneObject.SetActive(true);
        addExtraParticle.Play();
        // The last flight left the container at its target, so it is put back to the middle before
        // it sets off again.
        extraSpinContainer.AnchoredPosition = extraSpinContainer.AnchoredPosition with { X = 0 };
        // The flight isn't waited for. With the defaults it takes 0.75 + 0.75 = 1.5 seconds,
        // within the 2 of extraSpinDuration, so the container arrives before the count goes up.
        extraSpinContainer.TweenAnchoredX(centerToMegaOrEpickDistance, extraSpinContainerMoveDuration).SetDelay(extraSpinContainerMoveDelay).SetEase(extraSpinContainerCurve);
        extraSpinImage.Sprite = extraSpinAddImage.Sprite = GetExtraSpinSprite(wheelData.ExtraSpin, IsMulti);
        sfxWheelExtraCount.Play();
        yield return Wait.Seconds(extraSpinDuration);
        addExtraParticle.Stop();
        addExtraCompleteParticle.SceneObject.SetActive(true);
        onAddExtraSpinCount();
        yield return Wait.Seconds(addExtraCountDuration);
        new[] { addExtraCompleteParticle.SceneObject, extraSpinContainer.SceneObject, innerHitEffect, outerHitEffect, SceneObject }.ShowOnlyAt(-1);
    }

    /// <summary>
    /// A forced index of 0 or more picks that variation; the default of -1 leaves it to chance.
    /// </summary>
    static void Spin(Wheel ring, WheelVariation[] variations, int forced) => ring.Spin(forced >= 0 ? variations[forced] : Chance.Pick(variations));

    /// <summary>The effects lie at the pointer, where the won wedges stop.</summary>
    static void PlayResultHit(SoundPlayer sound, SceneObject effect)
    {
        sound.Play();
        effect.SetActive(true);
    }

    /// <summary>
    /// The number of spins is the index into the sprites. A number beyond the array, or an empty
    /// slot in it, gets the fallback sprite.
    /// </summary>
    Sprite GetExtraSpinSprite(int value, bool useMultiplierStyle) =>
        (useMultiplierStyle ? extraSpinMultiSprites : extraSpinSprites).ElementAtOrDefault(value) ?? extraSpinFalbackSprite;

    void ShowValues(int divisor, bool useMultiplierStyle)
    {
        // Multiplies before dividing, so that whole-number division loses as little as possible.
        // Factor 5 at a bet of 300 with divisor 2 gives 1500 / 2 = 750, whereas 5 / 2 first would
        // give 600.
        long[] amounts = [.. wheelData.OuterValues.Select(factor => factor * slotMachine.GetCurrentTotalBet() / divisor)];
        foreach ((int i, string amount) in WriteAmounts(amounts).Index())
        {
            txtOuterValues[i].Content = amount;
            imgInnerValues[i].Sprite = GetExtraSpinSprite(wheelData.InnerValues[i] / divisor, useMultiplierStyle);
        }
        txtWin.SetNumber(amounts[wheelData.OuterIndex], true);
    }
}
