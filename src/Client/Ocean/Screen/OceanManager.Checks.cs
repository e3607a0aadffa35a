/*
 * Holds what the manager checks and plays while a sea is on show. CheckPass goes through pending
 * popups, rewards, notices, feeding and replays one after another, and each step that opens
 * something is waited for before the next. Steps asked through IsDue are consumed once and run
 * only with the sea in execution and no popup open. Longer scenes switch Interactable off and hide
 * the menus, then restore both at the end.
 */
namespace Keltro.Lobby;

using System.Collections;
using Keltro.Ocean;
using Pelmora.Engine;
using SlotGame.Popup;

partial class OceanManager
{
    /// <summary>
    /// Seconds to wait between hiding the menus and feeding, and between the bonus and the return
    /// of the menus.
    /// </summary>
    const float BeforeFeeding = 0.245f, AfterFeeding = 0.495f;

    public float hiddenStoryExitDelay = 1;

    public IEnumerator CleanBonus()
    {
        // The bonus view needs the player's input although the menus are hidden. EnterState has
        // switched input off before this call, so it is switched off again afterwards.
        Interactable = true;
        oceanLobby.Hide(true);
        topUI?.Hide(true);
        bool isDone = false;
        cleanBonusView.SceneObject.SetActive(true);
        // The first callback brings back the top bar while the bonus is still running; only the
        // second ends the wait.
        cleanBonusView.Initialize(() => topUI?.Show(true), () => isDone = true);
        yield return Wait.Until(() => isDone);
        cleanBonusView.SceneObject.SetActive(false);
        Interactable = false;
        oceanLobby.Show(true);
        topUI?.Show(true);
    }

    public IEnumerator UnlockHiddenStory()
    {
        if (oceanView.Sea is not { } sea)
            yield break;
        oceanView.ZoomOut(OceanLobby.ZoomTime);
        sea.Bgm?.Stop();
        sea.BgmOneStar?.Play();
        // The story's fish leave the flocks before the sea's own routine plays the story.
        RemoveAllHiddenStory();
        yield return sea.ShowHiddenStoryRoutine();
        yield return Wait.Seconds(hiddenStoryExitDelay);
        oceanView.ZoomDefault(OceanLobby.ZoomTime);
        sea.Bgm?.Play();
    }

    public void OnFlockWaypointState(FlockWaypointState state, string assetID, SeaAnimation seaAnimation)
    {
        // Only Reset is handled here; every other state goes on to the view.
        if (state == FlockWaypointState.Reset)
            RemoveHiddenStory(assetID);
        else
            oceanView.OnFlockWaypointState(state, assetID, seaAnimation);
    }

    public void RemoveHiddenStory(string targetAssetID) => HiddenStoryFlocks.Remove(oceanView.FlockRoot, targetAssetID);

    public void RemoveAllHiddenStory() => HiddenStoryFlocks.Remove(oceanView.FlockRoot, null);

    /// <summary>Runs in every frame in which no popup is open; a check with nothing to do is passed at once.</summary>
    IEnumerator CheckPass()
    {
        yield return oceanLobby.CheckPopupInPending();
        yield return SeaStoryReward();
        // The two waits above can last long enough for the player to change the sea; the remaining
        // checks belong to Execute only.
        if (CurrentState != State.Execute)
            yield break;
        if (IsInExecuteOcean() && AdminNoticeSystem.Instance.HasData)
            yield return CheckOceanNotice();
        if (IsInExecuteOcean() && DeepLinkReward.Fanpage.HasReward)
            yield return DeepLinkReward.Fanpage.WaitForClaim();
        // HasNpcAnyInfo is asked first because IsDue consumes the check; the other way round, it
        // would be lost whenever the guide had something to tell.
        if (!HasNpcAnyInfo() && IsDue(CheckOnceState.RewardCoin))
            yield return oceanLobby.BannerUiComponent.CheckRewardCoin();
        CheckFeedNoti();
        if (IsDue(CheckOnceState.FeedFood))
            yield return CheckFeedFood();
        if (IsDue(CheckOnceState.HiddenStoryReplay))
            yield return HiddenStoryReplay();
        if (ConsumeCheckOnceState(CheckOnceState.IntroReplay))
            yield return FirstVisitToSea();
        // Every show sends the guide away; he comes back afterwards.
        if (IsInExecuteOcean() && npcManager.IsShown)
            StartSmalltalk();
    }

    /// <summary>What is due waits as long as a popup is open, which may have opened since the checks began.</summary>
    bool IsDue(CheckOnceState check) => IsInExecuteOcean() && PopupSystem.Instance.Count == 0 && ConsumeCheckOnceState(check);

    static IWaitable CheckOceanNotice() => AdminNoticeSystem.Instance.ShowOceanNotice(false, false, null);

    void CheckFeedNoti()
    {
        if (HasNpcAnyInfo())
            return;
        // At most one hint per pass: if the first is due, the second is not asked and so stays
        // due.
        if (IsDue(CheckOnceState.ShowFeedNoti))
            oceanLobby.FeedView.ShowNoti();
        else if (IsDue(CheckOnceState.ShowFeedNotiNeedFish))
            oceanLobby.FeedView.ShowNotiNeedFish();
    }

    IEnumerator CheckFeedFood()
    {
        FeedView view = oceanLobby.FeedView;
        // Without fish there is nothing to feed, so the hint replaces the whole scene and input
        // stays as it was.
        if (Ocean.CurrentFishCount == 0)
        {
            view.ShowNotiNeedFish();
            yield break;
        }
        Interactable = false;
        HideMenus();
        yield return Wait.Seconds(BeforeFeeding);
        view.Feed();
        yield return view.WaitForFeedDone();
        // The top bar returns before the bonus is handed out, the other menus only after it.
        topUI?.Show(true);
        yield return view.WaitForGetBonusDone();
        yield return Wait.Seconds(AfterFeeding);
        ShowMenus();
        Interactable = true;
    }

    IEnumerator HiddenStoryReplay()
    {
        Interactable = false;
        HideMenus();
        oceanView.Sea?.StarAnimation?.SetTrigger(Sea2D.TRIGGER_OFF);
        // Gives the animator a frame to take up the trigger before the story starts.
        yield return null;
        yield return UnlockHiddenStory();
        ShowMenus();
        Interactable = true;
    }
}
