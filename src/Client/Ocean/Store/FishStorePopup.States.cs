/*
 * Holds the steps that the store's state queue runs and the drawing they share. Opening resets the
 * HUD and tabs, loads both books and then draws the content; a tab change or the way back from the
 * detail page redraws without loading the books; closing ends in ReleaseRoutine. Each state but
 * None has a routine with its name plus Routine, so rename the two together. The steps share
 * tabIndex, currentPoint, the HUD and the borrowed top bar with the rest of the popup.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.Net;
using Keltro.UI;
using Keltro.User;
using Nibo.UI;
using Pelmora.Engine;
using SlotGame;

public enum FishStorePopupState
{
    None = 0,
    Reset = 1,
    LoadFishBookList = 2,
    UpdateTab = 3,
    UpdateContent = 4,
    OpenDetail = 5,
    LoadFishBuy = 6,
    LoadSeaStory = 7,
    LoadFishBookListUnlock = 8,
    Release = 9,
}

partial class FishStorePopup
{
    IEnumerator ResetRoutine()
    {
        SeaRequests.BeginChanges(this);
        // On a first opening the HUD does not exist yet, so this just takes over the points;
        // UpdateContentRoutine creates the HUD and puts it in place.
        ResetSeaStoryHUD();
        UpdateTab();
        yield return null;
    }

    IEnumerator LoadFishBookListRoutine()
    {
        // Both answers are awaited, so that UpdateContent, queued behind this state, draws from
        // the loaded books.
        yield return NetworkSystem.HTTPRequester.FishBookList().Take(NetworkSystem.HTTPHandler.Do, OpenErrorPopup);
        yield return NetworkSystem.HTTPRequester.SwimmerBookList().Take(NetworkSystem.HTTPHandler.Do, OpenErrorPopup);
    }

    IEnumerator UpdateContentRoutine()
    {
        SetupSeaHUD();
        ResetSeaStoryHUD();
        ShowTopUI();
        UpdateContent();
        yield break;
    }

    IEnumerator UpdateTabRoutine()
    {
        SlideSeaStoryHUD(false);
        UpdateTab();
        UpdateContent();
        yield break;
    }

    IEnumerator OpenDetailRoutine(BaseBookInfo entry)
    {
        contentVisibleToggle.TurnOnByNameInMultiple(DetailName);
        SlideSeaStoryHUD(true);
        LogButton(entry.Type == SeaItemType.s ? Logged.Swimmer : Logged.Fish, entry.ID);
        growInfoButton.SceneObject.SetActive(false);
        fishDetailPage.OpenInGrow(entry, CheckNeedMoreResources, BackFromDetail, StoryFromDetail);
        yield break;
    }

    IEnumerator LoadFishBuyRoutine() => fishDetailPage.LoadFishBuyRoutine();

    IEnumerator LoadSeaStoryRoutine()
    {
        // The request is made only when Consume answers true; otherwise the routine ends at once
        // and the queue goes on.
        if (MyInfo.Ocean.SeaItemSync.Consume())
            yield return NetworkSystem.HTTPRequester.SeaStory(MyInfo.Ocean.CurrentSeaID).Take(NetworkSystem.HTTPHandler.Do, OpenErrorPopup, blocksTouches: false);
    }

    IEnumerator LoadFishBookListUnlockRoutine()
    {
        if (MyInfo.Alarms.ConsumeBookNewFishes())
            yield return NetworkSystem.HTTPRequester.FishBookListUnlock().WaitBehindIndicator(blocksTouches: false);
    }

    IEnumerator ReleaseRoutine()
    {
        ReturnTopUI();
        MyInfo.Ocean.SeaItemDiff.End(this);
        // Calls the base, because this class's own Close would queue the closing steps again
        // instead of closing.
        base.Close();
        yield break;
    }

    /// <summary>
    /// An error ends the visit: the popup's callback queues Release alone, without the sync steps
    /// of CloseWithSync.
    /// </summary>
    void OpenErrorPopup(string error) => Popups.Error(error, ErrorPopup.ActionType.None, () => Queue(FishStorePopupState.Release));

    void UpdateTab()
    {
        foreach ((int index, VisibleToggle marker) in tabVisibleToggles.Index())
            marker.IsOn = index == tabIndex;
        growInfoButton.SceneObject.SetActive(true);
        contentVisibleToggle.TurnOnByNameInMultiple(ListsName);
        // StoryFromDetail may have left the line faded or still fading, so the tween is stopped
        // before full opacity is put back.
        Tweens.Kill(bottomLine);
        bottomLine.Color = bottomLine.Color.WithAlpha(1);
    }

    void UpdateContent()
    {
        SelectedInventory = growInventoryRoot.Select(tabIndex);
        MyOceanBook book = MyInfo.Ocean.Book;
        if (tabIndex == (int)FishStorePopupTabIndex.UniqueSwimmer)
            SelectedInventory.UpdateBookInfoProvider(book.CreateSwimmerBookInfoProvider(), MyInfo.Alarms.BookNewSwimmers);
        else
            SelectedInventory.UpdateBookInfoProvider(book.CreateFishBookInfoProvider(), MyInfo.Alarms.BookNewFishes);
    }

    void SetupSeaHUD()
    {
        seaStoryHUD ??= seaStoryHudReference.CopyObject(seaStoryHudRoot);
        seaStoryHUD.SceneObject.SetActive(true);
        seaStoryHUD.Interactable = false;
        seaStoryHUD.updateTitleGuideMode = true;
        seaStoryHUD.Reset();
    }

    void ResetSeaStoryHUD()
    {
        // Starting again from the story's own points drops what OnBuyHandler had added for the
        // preview.
        currentPoint = MyInfo.Ocean.CurrentSeaStory.Point;
        if (seaStoryHUD is null)
            return;
        Tweens.Kill(seaStoryHUD.Transform);
        // The place to which SlideSeaStoryHUD(false) moves it, by default 200 below. A slide still
        // running would pull the HUD away again, hence the kill before it.
        seaStoryHUD.Transform.LocalPosition = new Vector3(0, -seaStoryHudMoveDistance, 0);
    }

    void ShowTopUI()
    {
        topUI ??= TopUISystem.Instance.Get(safePanel, true, true);
        topUI.Interactable = false;
        topUI.Transform.SetAsFirstSibling();
        ScaleFitter? fitter = topUI.GetComponentInChildren<ScaleFitter>(true);
        fitter?.AddSubstitute("HomeButtonRoot", growInfoButton.RectTransform);
        fitter?.AddSubstitute("SettingButton", closeButtonTransform);
        topUI.Use([TopUiItem.Coin, TopUiItem.PearlAndTicket, TopUiItem.Level]);
        topUI.OrderAsDefault();
        // The bar is hidden while its spacing and padding change, and then shown in the new
        // layout.
        topUI.Hide(false);
        topUI.LayoutGroup.spacing = topUiLayoutSpacing;
        topUI.LayoutGroup.padding = new Vector4(topUiLayoutPaddingLeft, 0, 0, 0);
        topUI.Show(true);
    }

    /// <summary>
    /// Called on release and again from OnDisable, so it may find the bar already given back. The
    /// substitutes are cleared first, as they point to this popup's own buttons and must not stay
    /// with a bar that is only borrowed.
    /// </summary>
    void ReturnTopUI()
    {
        topUI.OrNull()?.GetComponentInChildren<ScaleFitter>(true)?.ClearSubstitute();
        BorrowedParts.Return(ref topUI);
    }
}
