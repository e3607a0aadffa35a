/*
 * Loads a slot's pay table from an asset bundle and shows its items one page at a time. Initialize
 * locks the buttons and starts the load, OnLoad fills the boards, shows the first page and unlocks
 * them, and SetPage does every change of page after that. Two Page objects are reused in turn, so
 * one can slide in while the other slides out. OnDisable gives the bundle back, which a new
 * Initialize has to load again.
 */
namespace Keltro.Popup;

using Keltro.Game;
using Keltro.Net;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Popup;
using AssetBundleName = Keltro.Util.AssetBundleName;

/// <summary>The pay table of a slot, page by page. Its pictures are loaded for as long as they are looked at.</summary>
public sealed partial class PaytablePopup : PopupBackable
{
    /// <summary>Its width is how far pages slide.</summary>
    public RectTransform content;
    public RectTransform pageRoot;
    public Text titleText;
    public SceneObject closeButton;
    public SceneObject prevButton;
    public SceneObject nextButton;

    /// <summary>They take on the slot's own board.</summary>
    public Image[] boards = [];
    public float pageMoveTime = 0.6f;
    public Curve pageMoveCurve = Curve.EaseInOut();

    /// <summary>Two that take turns, the one that was shown last at the end.</summary>
    readonly Queue<Page> pages = new();
    PaytableInfo? paytableInfo;
    int currentPageIndex;
    bool isMoving;
    string slotID = "";

    /// <summary>Where the pages go.</summary>
    public enum Direction
    {
        Left = -1,
        None = 0,
        Right = 1,
    }

    public int PageCount => paytableInfo?.Items.Length ?? 0;

    public void Initialize(string slotID)
    {
        // Pages from an earlier call are kept, so the queue holds exactly two, as SetPage needs.
        while (pages.Count < 2)
            pages.Enqueue(Page.Create(pageRoot));
        UseCloseButton(false);
        UseArrowButtons(false);
        this.slotID = slotID;
        allowBackButton = false;
        Popups.ShowLoading(true);
        AssetBundleSystem.Instance.Load(
            AssetBundleLoadType.Load, Address.CDN_ASSETBUNDLES, AssetBundleName.Paytable(slotID), (_, bundle) => OnLoad(bundle), null,
            AssetBundleSystem.VersionManagementType.None);
    }

    /// <summary>
    /// Wraps at the end: with 3 pages, index 2 gives (2 + 1) % 3 = 0. Math.Max keeps the divisor
    /// from being 0 before the table is there.
    /// </summary>
    public void Next() => SetPage((currentPageIndex + 1) % Math.Max(1, PageCount), Direction.Left);

    /// <summary>
    /// PageCount is added before the 1 is taken off, so index 0 of 3 gives (0 + 3 - 1) % 3 = 2 and
    /// not -1.
    /// </summary>
    public void Prev() => SetPage((currentPageIndex + PageCount - 1) % Math.Max(1, PageCount), Direction.Right);

    public void Reset() => SetPage(0, Direction.None);

    public void UseCloseButton(bool value) => closeButton.SetActive(value);

    public void UseArrowButtons(bool value)
    {
        prevButton.SetActive(value);
        nextButton.SetActive(value);
    }

    /// <summary>The pictures are there until the popup has gone.</summary>
    protected override void OnDisable()
    {
        base.OnDisable();
        paytableInfo = null;
        Unload();
    }

    void OnLoad(AssetBundle? bundle)
    {
        Popups.HideLoading();
        // The popup may have been disabled during the load, and OnDisable has then run already, so
        // the late bundle is released here.
        if (!IsActiveAndEnabled)
        {
            Unload();
            return;
        }
        UseCloseButton(true);
        paytableInfo = bundle?.GetAsset<PaytableInfo>(nameof(PaytableInfo));
        // A count of 0 covers a missing bundle, a missing asset and an empty table alike. Past
        // this check paytableInfo can't be null.
        if (PageCount == 0 || !AssetBundleSystem.Instance.IsLoadComplete(SlotGame.AssetBundleName.COMMON))
        {
            Close();
            return;
        }
        foreach (Image image in boards)
            image.Sprite = paytableInfo!.board ?? image.Sprite;
        Reset();
        UseArrowButtons(PageCount > 1);
        allowBackButton = true;
    }

    void Unload() => AssetBundleSystem.InstanceOrNull?.Unload(AssetBundleName.Paytable(slotID), true);

    void SetPage(int index, Direction direction)
    {
        // A call during a slide is dropped, not queued, because both pages are in use until it
        // ends.
        if (isMoving || PageCount == 0)
            return;
        currentPageIndex = Math.Clamp(index, 0, PageCount - 1);
        PaytableInfo.Item item = paytableInfo!.Items[currentPageIndex];
        // The front page is the one out of sight; once it is taken, Peek gives the page now shown.
        // Putting the first back at the end makes it the shown one for the next turn.
        Page next = pages.Dequeue(), last = pages.Peek();
        pages.Enqueue(next);
        next.Show(item);
        titleText.Content = item.title;
        if (direction == Direction.None)
        {
            last.Clear();
            next.Place(0);
            return;
        }
        isMoving = true;
        // For a width of 800, Left gives -800: the new page starts at 800 and slides to 0 while
        // the old one goes from the middle to -800.
        float way = content.GetWidth() * (int)direction;
        next.Place(-way);
        next.Slide(0, pageMoveTime, pageMoveCurve);
        last.Slide(way, pageMoveTime, pageMoveCurve).OnComplete(() =>
        {
            isMoving = false;
            last.Clear();
        });
    }
}
