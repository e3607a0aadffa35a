/*
 * Plays two steps, a greeting and the claim of the starting coins, with the music turned down
 * until the chapter is destroyed. Each step ends through a public method, SkipIntro or Collect,
 * which a timer also calls if nobody else does. autoSkipRoutine holds the one timer, and both
 * methods stop it so that it can't fire into a later step. The bonus is requested from the server
 * before its panel is shown.
 */
namespace Keltro.Tutorial;

using System.Collections;
using Keltro.Lobby;
using Keltro.Net;
using Keltro.Popup;
using Keltro.Net.Client;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Greets a new player, and hands over the coins to begin with. Both go on by themselves for whoever only watches.</summary>
public class WelcomeTutorial : BaseTutorial
{
    public const int STEP_INTRO = 0, STEP_CLAIM = 1;

    const int GreetedLog = 40, CollectedLog = 50;

    public float introAutoSkipTime = 4;
    public float bonusAutoSkipTime = 5;
    [Plays("touch")] public Animator bonusAnimator;
    public string bonusTrigger = "touch";
    public Text bonusText;

    /// <summary>The count begins at half of the bonus, and not at <see cref="startBonus"/>.</summary>
    public bool autoStartBonus = true;

    public long startBonus;
    public float bonusCountingTime = 2;
    public EasingFunction.Ease bonusCountingEase = EasingFunction.Ease.Linear;
    public float bonusHideTime = 1;
    public int bonusCoinEffectCount = 20;

    /// <summary>
    /// Null while no timer is pending.
    /// </summary>
    Routine? autoSkipRoutine;
    long bonusCoin;
    bool collected;

    public void SkipIntro()
    {
        StopAutoSkip();
        NextStep();
    }

    public void Collect()
    {
        // bonusCoin is 0 until the server has answered, so an early call does nothing. collected
        // keeps a second call, by touch or timer, from starting another coin flight and another
        // NextStep.
        if (bonusCoin == 0 || collected)
            return;
        collected = true;
        CoinFlight.Start(SceneObject.FindFirst<LobbyManager>()!.TopUI!, bonusText.Transform.FlatPosition(), bonusCoin, bonusCoinEffectCount);
        StopAutoSkip();
        bonusAnimator.SetTrigger(bonusTrigger);
        StartRoutine(OnCollect());
    }

    protected override IEnumerator PlaySteps()
    {
        SoundSystem.Instance.BgmVolume = BaseLobbyScene.BGM_VOLUME_DOWN;
        SendHomeFirstGameLog();
        yield return PlayStep(Intro(), SkipIntro);
        SendGameLogForStep(GreetedLog);
        yield return PlayStep(OpwnWelcomeBonus());
        SendGameLogForStep(CollectedLog);
    }

    /// <summary>Here, so that the music also comes back after a chapter that was broken off.</summary>
    protected override void OnDestroy() => SoundSystem.InstanceOrNull?.BgmVolume = BaseLobbyScene.BGM_VOLUME_NORMAL;

    static void SendHomeFirstGameLog()
    {
        KeltroGameLog.Attribution.HomeFirst();
        KeltroGameLog.Analytics.HomeFirst();
    }

    IEnumerator Intro()
    {
        Show(STEP_INTRO);
        yield return null;
        StartAutoSkip(introAutoSkipTime, SkipIntro);
    }

    IEnumerator OpwnWelcomeBonus()
    {
        IRequest<StartBonusResponse> request = NetworkSystem.HTTPRequester.CollectStartBonus();
        yield return request.WaitBehindIndicator(blocksTouches: false);
        if (!request.isSuccess)
        {
            Popups.NetworkError(ErrorPopup.ActionType.Exit);
            yield break;
        }
        // A response without data counts as 0 coins, and the claim step is then skipped without
        // showing its panel.
        bonusCoin = request.data!.data?.coin ?? 0;
        if (bonusCoin == 0)
        {
            SkipStep();
            yield break;
        }
        Show(STEP_CLAIM);
        // With a bonus of 1,000,000 the text begins at 500,000 and counts up over 2 seconds. Half
        // is worked out in float, so above 16,777,216 the start may be rounded, but the final
        // number comes from the long itself.
        bonusText.SetNumber(autoStartBonus ? (long)(bonusCoin * 0.5f) : startBonus, useComma: true);
        bonusText.SetNumber(bonusCoin, useComma: true, bonusCountingTime, bonusCountingEase);
        StartAutoSkip(bonusAutoSkipTime, Collect);
    }

    IEnumerator OnCollect()
    {
        yield return Wait.Seconds(bonusHideTime);
        NextStep();
    }

    void StartAutoSkip(float time, Action onComplete) => autoSkipRoutine = StartRoutine(AutoSkip(time, onComplete));

    void StopAutoSkip()
    {
        if (autoSkipRoutine is not null)
            StopRoutine(autoSkipRoutine);
        autoSkipRoutine = null;
    }

    IEnumerator AutoSkip(float time, Action onComplete)
    {
        yield return Wait.Seconds(time);
        // Clears the timer before the callback, whose own StopAutoSkip then finds nothing to stop.
        // The callback still runs, as no yield lies between.
        StopAutoSkip();
        onComplete();
    }
}
