/*
 * Leads the player through a first visit to the sea: a prologue that asks about the intro, the
 * intro, the free fish if there is one, and the way back. PlaySteps runs these in order, and the
 * parts share state. introState carries the answer from ShowPrologue to ShowIntro, and
 * freeFishBook serves the store steps until it is cleared at the end. manager is looked up first
 * because what follows reaches the sea and its lobby through it.
 */
namespace Keltro.Tutorial;

using System.Collections;
using Keltro.Lobby;
using Keltro.Ocean;
using Keltro.Scene;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>Shows the first sea, gets the player its first fish for nothing, and leads back to the machines.</summary>
public partial class UnlockSeaTutorial : BaseTutorial
{
    public const int STEP_GROWMENU = 0, STEP_SELECTFISH = 1, STEP_DETAIL = 2, STEP_EXIT = 3, STEP_BACK_TO_SLOT = 4;

    const float BeforeWayBack = 0.2f;

    /// <summary>Asks whether the sea's intro is to be watched.</summary>
    public SceneObject prologueObject;

    public float prologueAnimationTime = 2.5f;

    /// <summary>Seconds after the prologue at which the fish wait for the player's choice.</summary>
    public float prologueDurationOffset = 3;

    public float prologueAfterDelay = 1.2f;
    public SceneObject introObject;
    public Text introText;
    public float introAfterDelay = 1.2f;
    public float introTextSkipTime = 7.5f;
    public float oceanEnterDuration = 3;

    BaseBookInfo? freeFishBook;
    IntroState introState;
    OceanManager manager;

    public enum IntroState
    {
        Ready = 0,
        Play = 1,
        Skip = 2,
    }

    /// <summary>The numbers under which the steps are logged.</summary>
    enum Logged
    {
        HasFreeFish = 30,
        Menus = 40,
        Store = 50,
        Detail = 60,
        Buy = 70,
        Exit = 80,
        Collected = 90,
        WayBack = 100,
        Left = 110,
    }

    /// <summary>
    /// Only records the answer; ShowPrologue polls introState and goes on when it is no longer
    /// Ready.
    /// </summary>
    public void OnIntroPlay() => introState = IntroState.Play;

    public void OnIntroSkip() => introState = IntroState.Skip;

    public void OnNextStep() => NextStep();

    protected override void Awake()
    {
        base.Awake();
        prologueObject.SetActive(false);
        introObject.SetActive(false);
    }

    protected override IEnumerator PlaySteps()
    {
        manager = SceneObject.FindFirst<OceanManager>()!;
        yield return ShowPrologue();
        yield return ShowIntro();
        freeFishBook = MyInfo.Ocean.Book.GetFreeBookInfo(SeaItemType.f);
        if (freeFishBook is null)
        {
            ShowMenus();
        }
        else
        {
            SendLog(Logged.HasFreeFish);
            yield return FetchFreeFish();
            yield return SeaStoryCollection();
        }
        // The way back is chosen before this step begins: to the machine if the slot play info is
        // valid, else to the game lobby.
        yield return PlayStep(WaitForSeaStoryCollect(), MyInfo.SlotGame.GetSlotPlayInfo().IsValid ? BackToSlot : GoToGameLobby);
        freeFishBook = null;
    }

    void SendLog(Logged step) => SendGameLogForSeaStep((int)step);

    IEnumerator ShowPrologue()
    {
        OceanView view = manager.OceanView;
        view.ZoomDefault(oceanEnterDuration);
        // If ShowPrologue returns 4, the pause is due after 4 + 3 = 7 seconds. The question comes
        // after 2.5, which leaves 4.5 seconds to answer before the fish stop.
        double pauseAt = Clock.RealNow + (view.Sea?.ShowPrologue() ?? 0) + prologueDurationOffset;
        yield return Wait.Seconds(prologueAnimationTime);
        // Has to come before the waits, since an answer left from earlier would end both at once.
        introState = IntroState.Ready;
        prologueObject.SetActive(true);
        yield return Wait.Until(() => introState != IntroState.Ready || Clock.RealNow >= pauseAt);
        // Reached unanswered, the fish stop and the next wait has no time limit. After an early
        // answer they were never paused here, yet the waypoint is still resumed or consumed below.
        if (introState == IntroState.Ready)
            view.FlockRoot.PauseWaypoint();
        yield return Wait.Until(() => introState != IntroState.Ready);
        prologueObject.SetActive(false);
        if (introState == IntroState.Play)
            view.FlockRoot.ResumeWaypoint();
        else
            view.FlockRoot.ConsumeWaypoint();
        yield return Wait.Seconds(prologueAfterDelay);
    }

    IEnumerator ShowIntro()
    {
        Sea2D? sea = manager.OceanView.Sea;
        if (introState == IntroState.Play)
            yield return SeaIntro.Tell(sea, introObject, introText, introTextSkipTime, introAfterDelay);
        else
            sea?.StarAnimation?.SetTrigger(Sea2D.TRIGGER_OFF);
    }

    void ShowMenus()
    {
        manager.OceanLobby.Show(true);
        manager.TopUI?.OceanLobbyStyle();
        manager.TopUI?.Show(true);
    }

    IEnumerator SeaStoryCollection()
    {
        yield return Wait.While(() => PopupSystem.Instance.Count > 0);
        TutorialSystem.Instance.Interactable = false;
        // The reward runs as the manager's routine, with touches shut off around it. If the
        // chapter is cleared meanwhile, TutorialSystem.End lets them through again.
        yield return manager.StartRoutine(manager.SeaStoryReward());
        TutorialSystem.Instance.Interactable = true;
    }

    IEnumerator WaitForSeaStoryCollect()
    {
        yield return Wait.Seconds(BeforeWayBack);
        // Also reached when there was no free fish and SeaStoryCollection didn't run, so a reward
        // still under way is waited for here.
        yield return Wait.While(() => manager.IsSeaStoryRewardRunning);
        SendLog(Logged.Collected);
        SendLog(Logged.WayBack);
        Show(STEP_BACK_TO_SLOT);
    }

    void BackToSlot()
    {
        LeaveSea();
        SceneObject.FindFirst<BackToSlotButton>()!.Play();
        SceneObject.FindFirst<LobbyManager>()?.StopAllRoutines();
    }

    void GoToGameLobby()
    {
        LeaveSea();
        SceneSystem.LoadLobby();
    }

    /// <summary>The sea would begin its usual entry behind the loading screen.</summary>
    void LeaveSea()
    {
        SendLog(Logged.Left);
        manager.StopAllRoutines();
    }
}
