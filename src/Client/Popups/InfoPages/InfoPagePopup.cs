/*
 * Shows help pages in a list view, with two arrows and, if a reference is given, a dot for each
 * page. Open builds everything once through Init and goes to the first page. Next, Prev and the
 * dots only ask the list view for a page; its onTargetIndexChanged event leads to
 * OnTargetIndexChanged, which brings dots and arrows up to date.
 */
namespace Keltro.Popup;

using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Help in pages, turned by arrows, dots or a drag.</summary>
public class InfoPagePopup : PopupBackable
{
    public float pageDuration = 0.6f;
    public ListView listView;
    public List<RectTransform> pages = [];
    public Button leftArrow;
    public Image leftArrowImage;
    public Button rightArrow;
    public Image rightArrowImage;
    public RectTransform? indicatorRoot;
    public VisibleToggle? indicatorReference;

    readonly List<VisibleToggle> indicators = [];
    bool initOnce;

    public virtual void Init()
    {
        // A second run would subscribe again and add the pages and dots twice.
        if (initOnce)
            return;
        initOnce = true;
        listView.onTargetIndexChanged += OnTargetIndexChanged;
        foreach (RectTransform page in pages)
            listView.AddItem(page);
        if (!indicatorRoot.Exists() || !indicatorReference.Exists())
            return;
        for (int i = 0; i < pages.Count; i++)
        {
            // Each handler needs its own copy: all would share i, which is 3 after the loop over
            // three pages.
            int page = i;
            VisibleToggle dot = indicatorReference.CopyObject(indicatorRoot);
            dot.SceneObject.SetActive(true);
            dot.GetComponentInChildren<Button>(true)?.clicked.Add(() => GoTo(page, pageDuration));
            indicators.Add(dot);
        }
    }

    public virtual void Open()
    {
        Init();
        GoTo(0, 0);
        // Called directly, so that dots and arrows are right even if the list view already stood
        // at 0.
        OnTargetIndexChanged(0);
    }

    public void GoTo(int index, float duration) => listView.GoTo(index, duration);

    public void Next() => GoTo(listView.TargetIndex + 1, pageDuration);

    public void Prev() => GoTo(listView.TargetIndex - 1, pageDuration);

    public void OnTargetIndexChanged(int index)
    {
        for (int i = 0; i < indicators.Count; i++)
            indicators[i].IsOn = i == index;
        // Of three pages, index 0 hides the left arrow and index 2 the right one.
        SetArrow(leftArrow, leftArrowImage, index > 0);
        SetArrow(rightArrow, rightArrowImage, index < pages.Count - 1);
    }

    static void SetArrow(Button arrow, Image image, bool isActive)
    {
        // The arrow is only made transparent, so it must also stop taking clicks.
        arrow.Interactable = isActive;
        image.Color = image.Color.WithAlpha(isActive ? 1 : 0);
    }
}
