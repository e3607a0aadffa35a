/*
 * Runs the sea map from opening to closing. Open clears the last visit and starts OpenRoutine,
 * which keeps input off until the sea list has arrived, then builds the pages and chooses the
 * first. From then on the list view reports each new page to OnTargetIndexChanged, which keeps
 * background, dots and title in step. CanBack reads the same flag that SetInteractable writes, so
 * going back is barred whenever input is off.
 */
namespace Keltro.Popup;

using System.Collections;
using System.Numerics;
using Keltro.Net;
using Keltro.Ocean;
using Keltro.Tutorial;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>The map of all seas, three to a page, and a last page for what is to come.</summary>
public partial class StoryMapPopup : PopupBackable
{
    public const int COUNT_PER_CHAPTER = 3;

    public CanvasGroup canvasGroup;
    public ListView listView;
    public StoryMapPopupTitle title;
    public float titleMoveTime = 1.2f;
    public float pageMoveTime = 0.6f;
    public float unlockDelay = 1.5f;
    public float unlockDuration = 1.2f;

    Action<int>? onChangeSea;
    Action? onClose;
    /// <summary>
    /// Without a begin the map opens at the current sea's page; with both it opens at the first and
    /// scrolls to the second.
    /// </summary>
    int? chapterIndexBegin, chapterIndexEnd;

    public int CurrentUnlockedSeaID { get; private set; }

    /// <summary>
    /// Rounds up: 7 seas give 9 / 3 = 3 pages, and no seas give 2 / 3 = 0.
    /// </summary>
    public static int ChapterCount => (MyInfo.Ocean.GetSeaCount() + COUNT_PER_CHAPTER - 1) / COUNT_PER_CHAPTER;

    public static int TotalChapterCount => ChapterCount + 1;

    public void Open(int? chapterIndexBegin, int? chapterIndexEnd, Action<int>? onChangeSea, Action? onClose)
    {
        this.chapterIndexBegin = chapterIndexBegin;
        this.chapterIndexEnd = chapterIndexEnd;
        this.onChangeSea = onChangeSea;
        this.onClose = onClose;
        StretchToFit();
        Clear();
        // Removing first keeps a single subscription when Open is called again without a Close.
        listView.onTargetIndexChanged -= OnTargetIndexChanged;
        listView.onTargetIndexChanged += OnTargetIndexChanged;
        StartRoutine(OpenRoutine());
    }

    public override void Close()
    {
        StopAllRoutines();
        listView.onTargetIndexChanged -= OnTargetIndexChanged;
        Clear();
        onClose?.Invoke();
        onClose = null;
        base.Close();
    }

    public override bool CanBack() => canvasGroup.interactable;

    public void OnItemClickHandler(int seaID, StoryMapPopupListItem.State state)
    {
        if (state != StoryMapPopupListItem.State.Idle || Popups.IsLoading())
            return;
        // Choosing the current sea, or one this build can't show, only closes the map. Otherwise
        // onChangeSea is heard before onClose.
        if (SeaSystem.Instance.IsValidSea(seaID) && seaID != MyInfo.Ocean.CurrentSeaID)
            onChangeSea?.Invoke(seaID);
        Close();
    }

    public void ChangeMySea(int seaID, Action<bool>? onComplete)
    {
        onChangeSea?.Invoke(seaID);
        onComplete?.Invoke(true);
    }

    public Vector2 GetLatestedUnlockedSeaPosition() => FindItem(CurrentUnlockedSeaID)?.Transform.FlatPosition() ?? Vector2.Zero;

    public void PlayNewUnlockedSeaAnimation(int seaID) => StartRoutine(NewUnlockRoutine(seaID));

    public void GoToChapter(int index) => listView.GoTo(index, pageMoveTime);

    public void GoToChapterImmediately(int index)
    {
        listView.GoTo(index, 0f);
        // Follows GoTo so that this instant change has the last word over the gliding one in
        // OnTargetIndexChanged.
        title.Show(index, 0);
    }

    public void OnUpdateButtonClick() => AppService.OpenStore();

    public void SetInteractable(bool isOn) => canvasGroup.interactable = canvasGroup.blocksTouches = isOn;

    IEnumerator OpenRoutine()
    {
        ShowBackground(0, false);
        SetInteractable(false);
        yield return null;
        yield return NetworkSystem.HTTPRequester.SeaList().Take(
            reply =>
            {
                NetworkSystem.HTTPHandler.Do(reply);
                // Must precede UpdateList, which may start the unlock animation. That turns input
                // off again, and the other order would turn it back on in the middle.
                SetInteractable(true);
                UpdateList();
            },
            error => Popups.Error(error, ErrorPopup.ActionType.None, Close));
    }

    void ChooseFirstPage()
    {
        MyOcean ocean = MyInfo.Ocean;
        CurrentUnlockedSeaID = ocean.ReadLatestUnlockedSeaID();
        // Zero or less means that no unlocking is waiting to be shown.
        if (CurrentUnlockedSeaID <= 0)
        {
            // The range includes the extra page: with 3 chapters, a begin of 9 becomes 3.
            int first = Math.Clamp(chapterIndexBegin ?? PageOf(ocean.CurrentSeaID), 0, ChapterCount);
            GoToChapterImmediately(first);
            if (chapterIndexBegin is not null && chapterIndexEnd is { } end)
                GoToChapter(end);
            else
                pageList[first].PlayStartAnimation();
            return;
        }
        // Marked as seen before the animation starts, so closing the map midway doesn't bring it
        // back next time.
        ocean.WriteLatestUnlockedSeaID(0);
        GoToChapterImmediately(PageOf(ocean.CurrentSeaID));
        GoToChapter(PageOf(CurrentUnlockedSeaID));
        // The map still scrolls to a sea that this build can't show, but plays no unlocking.
        if (!SeaSystem.Instance.IsValidSea(CurrentUnlockedSeaID))
            return;
        // Put back to locked at first, so that the routine has something to open.
        FindItem(CurrentUnlockedSeaID)?.SetState(StoryMapPopupListItem.State.Locked);
        PlayNewUnlockedSeaAnimation(CurrentUnlockedSeaID);
    }

    /// <summary>
    /// With the default times the sea opens after 1.5 seconds and becomes idle after 2.7, when
    /// input returns and the tutorial begins. Close stops the routine at any point.
    /// </summary>
    IEnumerator NewUnlockRoutine(int seaID)
    {
        SetInteractable(false);
        GoToChapter(PageOf(seaID));
        yield return Wait.Seconds(unlockDelay);
        FindItem(seaID)?.SetState(StoryMapPopupListItem.State.Unlocked);
        yield return Wait.Seconds(unlockDuration);
        FindItem(seaID)?.SetState(StoryMapPopupListItem.State.Idle);
        SetInteractable(true);
        TutorialSystem.Instance.Play(TutorialChapter.NewSea, null);
    }

    void OnTargetIndexChanged(int index)
    {
        ShowBackground(index, true);
        ShowIndicator(index);
        title.Show(index, titleMoveTime);
    }
}
