/*
 * Keeps what surrounds the reels in step with the machine's state: the summary line, the
 * animators, the jackpot amounts and the top screen. SetEffectType records the look in
 * CurrentEffectType, from which TurnOffHitEffect later works out its trigger. TurnOnHitEffect
 * lights up a win, and TurnOffHitEffect takes the lights back at the next spin if isPreviousHit
 * says there was one. OpenTopScreenByState is a coroutine; the states that yield on it hold the
 * game until the screen's clip has had its time.
 */
namespace SlotGame.Machine.S1056;

using System.Collections;
using Pelmora.Engine;
using SlotGame.UI;
using static SlotGame.UI.BottomUI;

/// <summary>What the bar, the lights and the top screen say.</summary>
partial class SlotMachine1056
{
    public const string ANIM_CLIP_TOPSCREEN_RESPIN = "UI_TopPopup_Respin", ANIM_CLIP_TOPSCREEN_RESPIN5X = "UI_TopPopup_Respin5x";
    public const string ANIM_CLIP_TOPSCREEN_MODE5X = "UI_TopPopup_Mode5x", ANIM_CLIP_TOPSCREEN_RESPIN5XRESULT = "UI_TopPopup_Respin5xResult";
    const string summary_wait_spin = "HIT SPIN TO START!", summary_spin_1 = "BEST OF LUCK!", summary_spin_2 = "GOOD LUCK!";
    const string summary_respin_start = "SIZZLING RESPIN ON FIRE!", summary_5x_mode_on = "SUPER BONUS MODE ON!", summary_5x_respin_start = "SUPER SIZZLING RESPIN!";
    const string summary_jackpot = "JACKPOT WINNER!", summary_big_win = "CONGRATULATIONS!", summary_blank = "";
    const float ResultCountTime = 2;

    static readonly string[] spinSummaryList = [summary_spin_1, summary_spin_2];

    /// <summary>
    /// The names with "Any" are put together at run time in TurnOffHitEffect, so a search for where
    /// they are sent won't find them whole.
    /// </summary>
    [Plays("Idle", "Respin", "Respin5x", "Mode5x", "Jackpot", "Hit", "Hit_Big", "Hit_Mega", "AnyIdle", "AnyRespin", "AnyMode5x", "AnyRespin5x")]
    public Animator machineAnimator, machineLightAnimator;
    /// <summary>
    /// "JackpotGrade" is a number set with SetInt, the others are triggers; HitJackpotState sets
    /// the grade before it fires "Jackpot".
    /// </summary>
    [Plays("Jackpot", "JackpotCancel", "JackpotGrade", "Mode5x", "Idle")] public Animator uiJackpotAnimator;
    [Plays("Respin", "Respin5x", "Idle")] public Animator uiBetAreaAnimator;
    [Plays("Respin", "Respin5x", "Mode5x", "Idle")] public Animator topScreenAnimator;
    public float respin5xResultCountDelayTimeValue = 0.5f;
    public Text respin5xResultText;

    /// <summary>On the panels of respins and super respins.</summary>
    public Text[] respinsLeftTexts = [];

    static void Trigger(string trigger, params ReadOnlySpan<Animator> animators)
    {
        foreach (Animator animator in animators)
            animator.SetTrigger(trigger);
    }

    void ShowRespinsLeft(int count)
    {
        // SpinStartState passes RespinsLeft - 1, so with none left the count arrives as -1 and is
        // shown as 0.
        foreach (Text text in respinsLeftTexts)
            text.Content = $"{Math.Max(0, count)}";
    }

    /// <summary>
    /// Changes only the field and the bar. Music, lights and top screen are switched by the
    /// callers, so a new caller has to see to them too.
    /// </summary>
    void SetEffectType(EffectType type)
    {
        CurrentEffectType = type;
        SetSummaryByType(type);
    }

    void SetSummaryByType(EffectType type)
    {
        (string? words, SummaryAnimType[] animations) = type switch
        {
            EffectType.Idle => (autoSpin ? null : summary_wait_spin, [SummaryAnimType.Default]),
            EffectType.Respin => (summary_respin_start, [SummaryAnimType.Highlight1, SummaryAnimType.Blink]),
            EffectType.Mode5x => (summary_5x_mode_on, [SummaryAnimType.Highlight2, SummaryAnimType.Blink]),
            EffectType.Respin5x => (summary_5x_respin_start, [SummaryAnimType.Transition]),
            _ => ((string?)null, new[] { SummaryAnimType.Default }),
        };
        // Null means that the text on the bar stays: in the idle look during auto spin, and for
        // Respin5xResult, which falls to the last case. The animation below is played all the
        // same.
        if (words is not null)
            SetSummary(words);
        foreach (SummaryAnimType animation in animations)
            MachineUI?.SetSummaryAnimation(animation);
    }

    /// <summary>The bar goes back to the machine's summary at every change of the bet.</summary>
    void SetSummary(string words)
    {
        summary = words;
        MachineUI?.SetSummary(words);
    }

    void SetSpinSummary() => SetSummary(Chance.Pick(spinSummaryList));

    /// <summary>All but the one that has just been won, which would give the win away while the reels still turn.</summary>
    void ShowJackpots()
    {
        // No index equals -1, so without a jackpot every amount is sent. With grade 2 won, indexes
        // 0, 1, 3 and up are sent, and 2 is left to ShowWonJackpot.
        int won = Info.SpinResult.IsJackpot() ? Info.SpinResult.JackpotGrade : -1;
        foreach ((int grade, long coins) in Info.jackpotCoins.Index().Where(jackpot => jackpot.Index != won))
            OnChangeJackpotCoins.Invoke((grade, coins, false));
    }

    /// <summary>Left to itself, a plate would take a minute to count up to five times its amount.</summary>
    void ShowWonJackpot(SpinResult result) =>
        GetComponentInChildren<JackpotHUD>(true)!.SetCoins(result.JackpotGrade, result.WinCoinsJackpot, true);

    /// <summary>
    /// A jackpot goes before the grade of the win. Without one, WinGrade.Mini gives "Hit_Big",
    /// grades above Big fall to "Hit_Mega", and None leaves the lights as they are.
    /// </summary>
    void TurnOnHitEffect()
    {
        string? trigger = IsJackpot(Info.SpinResult, enabledJackpotGrade) ? "Jackpot" : Info.SpinResult.WinGrade switch
        {
            WinGrade.None => null,
            WinGrade.Normal => "Hit",
            WinGrade.Mini or WinGrade.Big => "Hit_Big",
            _ => "Hit_Mega",
        };
        if (trigger is not null)
            Trigger(trigger, machineAnimator, machineLightAnimator);
    }

    void TurnOffHitEffect()
    {
        // The trigger is made from the enum's name, Respin5x giving "AnyRespin5x", so renaming a
        // member of EffectType breaks it. Respin5xResult is kept out because the animators list no
        // such trigger.
        if (isPreviousHit && CurrentEffectType != EffectType.Respin5xResult)
            Trigger($"Any{CurrentEffectType}", machineAnimator, machineLightAnimator);
        isPreviousHit = false;
    }

    IEnumerator OpenTopScreenByState(EffectType state)
    {
        // Puts the symbols back to their idle look before the screen opens, whatever the last win
        // has left them in.
        reelGroupHelper.SetVisualAllSymbols(SymbolVisualType.Idle);
        string clip;
        switch (state)
        {
            case EffectType.Respin:
                PlayBGM(BGMType.Respin);
                topScreenAnimator.SetTrigger("Respin");
                respinIntroSFXList.PlayAny();
                clip = ANIM_CLIP_TOPSCREEN_RESPIN;
                break;
            case EffectType.Respin5x:
                // No PlayBGM in this case: the music that already plays goes on. HitJackpotState
                // likewise gives super respins the track of the 5x mode.
                topScreenAnimator.SetTrigger("Respin5x");
                respin5xIntroSFXList.PlayAny();
                clip = ANIM_CLIP_TOPSCREEN_RESPIN5X;
                break;
            case EffectType.Mode5x:
                PlayBGM(BGMType.Mode5x);
                topScreenAnimator.SetTrigger("Mode5x");
                mode5xIntroSFXList.PlayAny();
                clip = ANIM_CLIP_TOPSCREEN_MODE5X;
                break;
            // RespinEndState comes here with Respin5xResult. The number starts at 0, stands for
            // the delay, and then counts up while the clip is waited for below. The delay adds to
            // that wait: at 0.5 s, a clip of 4 s holds the game for 4.5 s.
            default:
                topScreenAnimator.SetTrigger("Idle");
                respin5xOutro10SFX.Play();
                respin5xResultText.SetNumber(0, true);
                yield return WaitForSeconds(respin5xResultCountDelayTimeValue);
                respin5xResultText.SetNumber(Info.TotalWinCoins, true, ResultCountTime, EasingFunction.Ease.Linear);
                clip = ANIM_CLIP_TOPSCREEN_RESPIN5XRESULT;
                break;
        }
        // A win that was skipped before mustn't start the reels behind the screen.
        yield return WaitForSeconds(topScreenAnimator.ClipLength(clip), true);
    }
}
