/*
 * Opens the popups for the wheel's start, a jackpot and the result, and lets the caller wait on
 * the returned routine until one has closed. Show notes the popup in open, WaitForCloseRequest
 * then polls that field, and the public Close methods clear it through AskToClose. A timer closes
 * a popup that nobody closes. Init must come first, as the wait reads the machine's holdType.
 * isJackpot carries over from a jackpot to the result of the same bonus.
 */
namespace SlotGame.Machine.S1038;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>The wheel's three popups, which are drawn inside the cabinet.</summary>
public sealed class SlotPopups1038 : Component
{
    const string ANIM_GRADE = "Grade", TRIGGER_OUT = "Out", TRIGGER_JACKPOT = "jackpot";

    public Image dimmed;
    public float dimmedDuration = 0.4f;
    public Ease dimmedEase = Ease.OutCubic;
    public float autoCloseDuration = 10;
    public float popupEndDelayTime = 0.35f;
    public Animator wheelStart;
    public Text wheelSpinText;
    [Plays(ANIM_GRADE, TRIGGER_OUT)] public Animator jackpots;
    public List<Text> jackpotCoinTexts = [];
    public List<Particles> jackpotParticles = [];
    [Plays(TRIGGER_OUT)] public Animator wheelResult;
    public Text wheelResulMulText;
    public Text wheelResulCoinsText;

    /// <summary>Nothing by default: the score below the wheel has counted up to the sum.</summary>
    public float wheelResultCoinDuration;

    [Plays(TRIGGER_JACKPOT)] public Animator wheelResultCount;
    public List<Particles> congratuParticles = [];
    public SoundPlayer startPopupSound;
    public SoundPlayer congratuPopupSound;
    public SoundPlayer jackpotPopupSound;

    SlotMachine1038 slotMachine = null!;
    /// <summary>
    /// The alpha that dimmed was authored with, to which ShowDimmed fades.
    /// </summary>
    float dimmedTargetAlpha;

    /// <summary>The popup that waits to be closed.</summary>
    Animator? open;

    /// <summary>One was won since the wheel's start.</summary>
    bool isJackpot;

    public void Init(SlotMachine1038 machine) => slotMachine = machine;

    public Routine OpenWheelStart(int spinCount) => StartRoutine(WheelStart(spinCount));

    public Routine OpenWheelResult(long coin, int mul) => StartRoutine(WheelResult(coin, mul));

    public Routine OpenWheelJackpot(int grade, long coin) => StartRoutine(WheelJackpot(grade, coin));

    public void CloseWheelStart() => AskToClose(wheelStart);

    public void CloseWheelResult() => AskToClose(wheelResult);

    public void CloseWheelJackpot() => AskToClose(jackpots);

    protected override void Awake()
    {
        foreach (Component part in (Component[])[wheelStart, wheelResult, jackpots, dimmed])
            part.SceneObject.SetActive(false);
        // Read before the next line sets the alpha to 0, or the fade in would have 0 as its
        // target.
        dimmedTargetAlpha = dimmed.Color.A;
        dimmed.Color = dimmed.Color.WithAlpha(0);
    }

    void AskToClose(Animator popup)
    {
        // A request for a popup that isn't the one waiting is ignored, so a late click on an old
        // one can't close its successor.
        if (open == popup)
            open = null;
    }

    IEnumerator WheelStart(int spinCount)
    {
        Show(wheelStart, startPopupSound);
        wheelSpinText.Content = $"{spinCount}";
        // Leaves the result's text at 0, so that with a duration set it counts up from there and
        // not from the last bonus.
        wheelResulCoinsText.SetNumber(0, true);
        // A new bonus begins here, so a jackpot of the one before no longer marks the result.
        isJackpot = false;
        yield return WaitForCloseRequest();
        HideDimmed();
        // Disappears at once, without the out trigger and the delay that Hide gives to the other
        // two.
        wheelStart.SceneObject.SetActive(false);
    }

    IEnumerator WheelResult(long coin, int mul)
    {
        Show(wheelResult, congratuPopupSound);
        // Tells the result's animator whether a jackpot came since the wheel's start.
        wheelResultCount.SetBool(TRIGGER_JACKPOT, isJackpot);
        wheelResulMulText.Content = $"{mul}";
        wheelResulCoinsText.SetNumber(coin, true, wheelResultCoinDuration, EasingFunction.Ease.Linear);
        yield return WaitForCloseRequest();
        // Whoever doesn't wait for the count still sees its end.
        wheelResulCoinsText.SetNumber(coin, true);
        yield return Hide(wheelResult, congratuParticles);
    }

    IEnumerator WheelJackpot(int grade, long coin)
    {
        isJackpot = true;
        Show(jackpots, jackpotPopupSound);
        jackpots.SetInt(ANIM_GRADE, grade);
        // The grade picks the text as well as the look, so jackpotCoinTexts needs an entry for
        // each grade on the third wheel, 0 to 3.
        jackpotCoinTexts[grade].SetNumber(coin, true);
        yield return WaitForCloseRequest();
        yield return Hide(jackpots, jackpotParticles);
    }

    void Show(Animator popup, SoundPlayer sound)
    {
        open = popup;
        sound.Play();
        ShowDimmed();
        popup.SceneObject.SetActive(true);
    }

    IEnumerator WaitForCloseRequest()
    {
        // Ends when open is cleared or the time is up. While hold is on the time limit doesn't
        // count, but the clock runs on: if hold ends after 12 seconds, with a limit of 10, the
        // popup closes at once. Running out leaves open set, until the next Show replaces it.
        for (float time = 0; open is not null && (time < autoCloseDuration || slotMachine.holdType == SlotMachine.HoldType.On); time += Clock.Delta)
            yield return null;
    }

    IEnumerator Hide(Animator popup, List<Particles> particles)
    {
        popup.SetTrigger(TRIGGER_OUT);
        particles.ForEach(effect => effect.Stop());
        // Fades during the same wait in which the popup plays its way out.
        HideDimmed();
        yield return Wait.Seconds(popupEndDelayTime);
        popup.SceneObject.SetActive(false);
    }

    void ShowDimmed()
    {
        dimmed.SceneObject.SetActive(true);
        FadeDimmed(dimmedTargetAlpha);
    }

    /// <summary>
    /// The object stays active until the fade has ended, as the fade would otherwise not be seen.
    /// </summary>
    void HideDimmed() => FadeDimmed(0).OnComplete(() => dimmed.SceneObject.SetActive(false));

    Tween FadeDimmed(float alpha)
    {
        // Ends the fade still running on the image, so that a quick change from one popup to the
        // next doesn't leave two fades pulling at the same alpha.
        Tweens.Kill(dimmed);
        return dimmed.TweenFade(alpha, dimmedDuration).SetEase(dimmedEase);
    }
}
