/*
 * Builds the map's pages, dots and backgrounds. UpdateList turns the sea list into slots, cuts
 * them into pages, copies a page and a dot for each and lets ChooseFirstPage scroll to one. Page
 * numbers run from 0 to ChapterCount, the last being the extra page after the seas. Pages and dots
 * last until Clear, while backgrounds are copied on first use and kept in bgDict by their
 * template.
 */
namespace Keltro.Popup;

using Keltro.Ocean;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;

partial class StoryMapPopup
{
    const int NoSea = -1;
    const float BackgroundFadeTime = 0.6f;

    public Transform bgRoot;
    public StoryMapPopupListItemGroup listItemGroupRef;
    public Transform pageIndicatorRoot;
    public VisibleToggle pageIndicatorReference;
    public ChapterInfo[] chapterInfos = [];
    /// <summary>For the pages that have no look of their own.</summary>
    public ChapterInfo defaultChapter = new();

    readonly List<StoryMapPopupListItemGroup> pageList = [];
    readonly List<VisibleToggle> chapterIndicatorList = [];
    readonly Dictionary<SceneObject, CanvasGroup> bgDict = [];
    CanvasGroup? currentBG;

    public StoryMapPopupListItem? FindItem(int seaID) => pageList.Select(page => page.GetItem(seaID)).FirstOrDefault(item => item is not null);

    /// <summary>
    /// The extra page takes the default look even if chapterInfos has an entry at its index; so
    /// does a page whose entry is missing or null.
    /// </summary>
    ChapterInfo LookOf(int page) => page < ChapterCount ? chapterInfos.ElementAtOrDefault(page) ?? defaultChapter : defaultChapter;

    /// <summary>
    /// A sea that is on no page leads to the extra last page.
    /// </summary>
    int PageOf(int seaID) => pageList.FindIndex(page => page.ContainsSea(seaID)) is >= 0 and int found ? found : ChapterCount;

    void UpdateList()
    {
        foreach ((int index, (StoryMapPopupListItemGroup.ItemType, int)[] slots) in ListSlots().Chunk(COUNT_PER_CHAPTER).Index())
        {
            StoryMapPopupListItemGroup page = listItemGroupRef.CopyObject(listView.Transform);
            page.Setup(LookOf(index).decoration, slots);
            page.onItemClick += OnItemClickHandler;
            pageList.Add(page);
            listView.AddItem(page.RectTransform);

            VisibleToggle dot = pageIndicatorReference.CopyObject(pageIndicatorRoot);
            dot.SceneObject.SetActive(true);
            // The loop makes a fresh index for each round, so each dot keeps its own page number.
            dot.GetComponent<Button>()!.clicked.Add(() => GoToChapter(index));
            chapterIndicatorList.Add(dot);
        }
        ShowIndicator(0);
        title.Initialize([.. Enumerable.Range(0, TotalChapterCount).Select(page => LookOf(page).title)]);
        // Comes last, since it scrolls the list, shows a title and picks from pageList, all of
        // which must be filled by now.
        ChooseFirstPage();
    }

    /// <summary>The first sea that this build can't show asks for an update; the first empty place stands for the sea that is announced.</summary>
    static IEnumerable<(StoryMapPopupListItemGroup.ItemType, int)> ListSlots()
    {
        // Null marks the announcement as used up, which differs from NoSea, where none was
        // announced.
        int? coming = MyInfo.Ocean.LatestComingSea?.ID ?? NoSea;
        bool askedForUpdate = false;
        // Seven seas make 3 + 1 pages and thus 12 slots, of which the last five have no sea and
        // become Coming. Once the single Update slot is given out, further seas that can't be
        // shown become Coming too.
        for (int index = 0; index < TotalChapterCount * COUNT_PER_CHAPTER; index++)
        {
            int id = MyInfo.Ocean.GetSeaAtIndex(index)?.ID ?? NoSea;
            if (id != NoSea && SeaSystem.Instance.IsValidSea(id))
            {
                yield return (StoryMapPopupListItemGroup.ItemType.Normal, id);
            }
            else if (id != NoSea && !askedForUpdate)
            {
                askedForUpdate = true;
                yield return (StoryMapPopupListItemGroup.ItemType.Update, id);
            }
            else
            {
                yield return (StoryMapPopupListItemGroup.ItemType.Coming, coming ?? id);
                coming = null;
            }
        }
    }

    void ShowIndicator(int index)
    {
        foreach ((int place, VisibleToggle dot) in chapterIndicatorList.Index())
            dot.IsOn = place == index;
    }

    void ShowBackground(int index, bool animation)
    {
        SceneObject template = LookOf(index).bg;
        if (!bgDict.TryGetValue(template, out CanvasGroup? next))
            next = bgDict[template] = template.Copy(bgRoot).GetOrAddComponent<CanvasGroup>();
        // Pages with the same template share one copy, so moving between them needs no fade.
        if (next == currentBG)
            return;
        CanvasGroup? previous = currentBG;
        // Finishes a fade still under way. Going quickly from A to B to C, B's fade completes and
        // switches A off before C fades in over B.
        Tweens.Kill(previous, complete: true);
        currentBG = next;
        next.SceneObject.SetActive(true);
        next.Transform.SetAsLastSibling();
        next.alpha = 0;
        Tween fading = next.TweenFade(1, BackgroundFadeTime).OnComplete(() => previous?.SceneObject.SetActive(false));
        // Completing at once also runs the callback that switches the previous background off.
        if (!animation)
            fading.Complete();
    }

    /// <summary>
    /// bgDict and currentBG are left alone, so the next Open finds the backgrounds already copied.
    /// </summary>
    void Clear()
    {
        listView.RemoveAllItems(true);
        foreach (VisibleToggle dot in chapterIndicatorList)
            dot.SceneObject.Destroy();
        pageList.Clear();
        chapterIndicatorList.Clear();
    }

    [AuthoredRecord]
    public class ChapterInfo
    {
        public Sprite title;
        public SceneObject bg;
        public SceneObject decoration;
    }
}
