/*
 * Switches the contest popup between its tabs and pages through the player's scored pictures. The
 * open methods all end in SelectTap, which hides the contents, stops the routine of the tab being
 * left, and then shows the ranking or starts a routine that asks the server. A score reply goes to
 * ShowScores, which builds one page for each score, while a failure goes to the parent's error
 * popup. Page moves from the buttons and from the list meet in OnPageIndexChanged, which keeps the
 * index in range.
 */
namespace Keltro.Popup;

using System.Collections;
using Keltro.Net;
using Keltro.Net.Client;
using Pelmora.Engine;
using SlotGame;
using SlotGame.UI;

/// <summary>The contest's three tabs: the day's votes, the player's own pictures, and the ranking.</summary>
public partial class SocialPopupContent : Component
{
    public SceneObject contentVote, contentScore, contentRank;
    /// <summary>The looks of the three tabs' buttons.</summary>
    public VisibleToggle[] tabMarkers = [];
    public SocalPopupScoreItem itemTemplate;
    public ListView listView;
    public Button prevButton, nextButton;
    public float moveDuration = 0.2f;

    internal SocialPopup Parent;
    Tab currentTap;
    Routine? tabRoutine;
    int currentPageIndex, maxPageCount;

    /// <summary>
    /// The values double as positions in tabMarkers, counted from 1, so the markers must stand in
    /// this order.
    /// </summary>
    public enum Tab
    {
        None = 0,
        VOTE = 1,
        MYSCORE = 2,
        RANK = 3,
    }

    public void Open(Tab tab)
    {
        SceneObject.SetActive(true);
        SelectTap(tab);
    }

    public void OpenVote() => SelectTap(Tab.VOTE);

    public void OpenScore() => SelectTap(Tab.MYSCORE);

    public void OpenRank() => SelectTap(Tab.RANK);

    public void Close()
    {
        SceneObject.SetActive(false);
        dailyCount = 0;
    }

    /// <summary>
    /// Setting the tab back to None lets the same tab be opened again, since SelectTap ignores a
    /// tab that is already current. ResetContent alone leaves the tab as it is.
    /// </summary>
    public void Clear()
    {
        currentTap = Tab.None;
        ResetContent();
        ClearVote();
    }

    public void ResetContent()
    {
        contentVote.SetActive(false);
        contentScore.SetActive(false);
        contentRank.SetActive(false);
        StopRoutine(tabRoutine);
        AwaitsCoins = false;
    }

    public void Next() => GoTo(currentPageIndex + 1, moveDuration);

    public void Prev() => GoTo(currentPageIndex - 1, moveDuration);

    protected override void Awake()
    {
        left.OnVote += OnVote;
        right.OnVote += OnVote;
        listView.onTargetIndexChanged += OnPageIndexChanged;
        prevButton.clicked.Add(Prev);
        nextButton.clicked.Add(Next);
    }

    void SelectTap(Tab tab)
    {
        // The check stands before any change because ResetContent would set AwaitsCoins to false
        // and so end the wait.
        if (tab == Tab.None || tab == currentTap || AwaitsCoins)
            return;
        currentTap = tab;
        ResetContent();
        foreach ((int index, VisibleToggle marker) in tabMarkers.Index())
            marker.IsOn = index + 1 == (int)tab;
        if (tab == Tab.RANK)
            contentRank.SetActive(true);
        else
            tabRoutine = StartRoutine(tab == Tab.VOTE ? ShowVoteRoutine() : ShowScoreRoutine());
    }

    void Fail(string message) => Parent.ErrorPopup(message, true);

    IEnumerator ShowScoreRoutine() => NetworkSystem.HTTPRequester.VoteScore().Take(ShowScores, Fail);

    void ShowScores(VoteScoreResponse reply)
    {
        Parent.exsitSeaIDs = reply.exist_sea;
        contentScore.SetActive(true);
        listView.RemoveAllItems(true);
        // The scores alone decide how many pages there are, and null means none. Addresses and
        // titles may be null or shorter: with 3 scores and 2 titles, the third page gets an empty
        // title.
        maxPageCount = reply.sea_score?.Length ?? 0;
        for (int i = 0; i < maxPageCount; i++)
        {
            SocalPopupScoreItem page = itemTemplate.CopyObject(listView.Transform);
            page.SceneObject.SetActive(true);
            page.UpdateItem(new MyScoreData(reply.pic_url?.ElementAtOrDefault(i) ?? "", reply.pic_title?.ElementAtOrDefault(i) ?? "", reply.sea_score![i]));
            page.RectTransform.SetSize(listView.RectTransform.Size);
            listView.AddItem(page.RectTransform);
        }
        // Needed even for the first page, as the buttons depend on the new page count.
        GoTo(0, 0);
    }

    void GoTo(int page, float time)
    {
        // Clamping comes first, and the list is sent to the clamped index: Next on the last of 3
        // pages asks for 3 and gets 2.
        OnPageIndexChanged(page);
        listView.GoTo(currentPageIndex, time);
    }

    void OnPageIndexChanged(int index)
    {
        currentPageIndex = Math.Min(Math.Max(index, 0), maxPageCount - 1);
        prevButton.Interactable = currentPageIndex > 0;
        nextButton.Interactable = currentPageIndex < maxPageCount - 1;
    }

    public sealed record MyScoreData(string url, string title, int score);
}
