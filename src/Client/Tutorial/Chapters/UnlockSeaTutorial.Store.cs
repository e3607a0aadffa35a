/*
 * Takes the player through the fish store: open it, choose the free fish, buy it on the detail
 * page, close. FetchFreeFish hands PlayStep pairs of a routine, which waits and then shows a
 * panel, and the action that belongs to it. The store is searched for afresh at each use, so once
 * it is gone the calls on it do nothing and ShowInStore skips the step. freeFishBook has to be set
 * before the sequence begins.
 */
namespace Keltro.Tutorial;

using System.Collections;
using System.Numerics;
using Keltro.Lobby;
using Keltro.Popup;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;

/// <summary>The way through the fish store. A store that doesn't open, or closes after an error, ends it.</summary>
partial class UnlockSeaTutorial
{
    /// <summary>Seconds that the store may take to come.</summary>
    const float StorePatience = 30;

    public float growMenuStepDelay = 0.5f;
    public float growMoveListDelay = 0.3f;
    public float growMoveListDuration = 0.5f;
    public float selectFishStepDelay = 0.3f;
    public float detailStepDelay = 0.3f;
    public float exitStepDelay = 1;

    /// <summary>Both are put onto the card of the free fish.</summary>
    public RectTransform growFishArrow, growFishButton;

    static FishStorePopup? Store => SceneObject.FindFirst<FishStorePopup>();

    /// <summary>The store is there, and its fish can't be chosen yet.</summary>
    static bool IsStoreBusy =>
        Store is { } store && (store.SelectedInventory is null || Popups.IsLoading() || TutorialSystem.Instance.IsInterrupted);

    IEnumerator FetchFreeFish()
    {
        yield return PlayStep(ShowGrowMenu(), OpenGrowMenu);
        yield return PlayStep(SelectFish(), OpenDetail);
        yield return PlayStep(Detail(detailStepDelay), BuyFish);
        yield return PlayStep(Exit(), CloseGrowMenu);
    }

    IEnumerator ShowGrowMenu()
    {
        ShowMenus();
        yield return Wait.Seconds(growMenuStepDelay);
        SendLog(Logged.Menus);
        Show(STEP_GROWMENU);
    }

    void OpenGrowMenu()
    {
        SendLog(Logged.Store);
        manager.OceanLobby.OpenFishStoreInTutorial(FishStorePopupTabIndex.Fish);
    }

    IEnumerator SelectFish()
    {
        // The 30 seconds limit only the wait for the store to appear. If it doesn't, IsStoreBusy
        // is false as well, so the next wait falls through and ShowInStore skips the step.
        double end = Clock.RealNow + StorePatience;
        yield return Wait.Until(() => Store is not null || Clock.RealNow > end);
        yield return null;
        yield return Wait.While(() => IsStoreBusy);
        yield return Wait.Seconds(growMoveListDelay);
        Store?.SelectedInventory?.GoTo(freeFishBook!.ID, growMoveListDuration);
        // The card's place is read after the scroll has had its time, with the default values 0.5
        // + 0.3 = 0.8 seconds after GoTo. Read earlier, it could be a place that the card is only
        // passing.
        yield return Wait.Seconds(growMoveListDuration + selectFishStepDelay);
        FishStoreInventoryItem? card = Store?.GetComponentsInChildren<FishStoreInventoryItem>().FirstOrDefault(item => item.BookInfo?.ID == freeFishBook!.ID);
        ShowInStore(STEP_SELECTFISH);
        // Without a card, arrow and button go to the origin and the step still shows.
        Vector2 place = card?.Transform.FlatPosition() ?? Vector2.Zero;
        TutorialSpot.Put(growFishArrow, place);
        TutorialSpot.Put(growFishButton, place);
    }

    void OpenDetail()
    {
        SendLog(Logged.Detail);
        Store?.OpenItemDetail(MyInfo.Ocean.Book.GetBookInfo(SeaItemType.f, freeFishBook!.ID)!);
    }

    IEnumerator Detail(float delay)
    {
        yield return Wait.Seconds(delay);
        ShowInStore(STEP_DETAIL);
    }

    void BuyFish()
    {
        SendLog(Logged.Buy);
        Store?.FishDetailPage.Buy();
    }

    IEnumerator Exit()
    {
        yield return Wait.Seconds(exitStepDelay);
        ShowInStore(STEP_EXIT);
    }

    void CloseGrowMenu()
    {
        SendLog(Logged.Exit);
        // The free fish lies among many that are still locked.
        Store?.SelectedInventory?.listView.GoToFirst();
        Store?.CloseWithSync();
    }

    void ShowInStore(int step)
    {
        if (Store is null)
            SkipStep();
        else
            Show(step);
    }
}
