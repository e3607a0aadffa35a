/*
 * Keeps a row of pooled dots in step with a page count and lights the one for the current page.
 * Setup must come first, as it makes the pool; AddOne and RemoveOne then change the count, and all
 * three go through Rebuild, which takes the dots anew and ends in SetPageIndicator. The current
 * page is stored nowhere but in the dots, so it is read from them before they are rebuilt.
 */
namespace Keltro.UI;

using Pelmora.Engine;
using SlotGame;

/// <summary>The dots that tell which page is shown, and lead to the others.</summary>
public class Pagenation : Component
{
    const int DotsAtFirst = 3;

    public CanvasGroup? canvasGroup;

    /// <summary>What a dot is copied from.</summary>
    public VisibleToggle pageIndicatorRef;

    readonly List<VisibleToggle> pageIndicators = [];
    /// <summary>
    /// The button found in each dot, by InstanceId. A null is kept too, so a dot that comes back
    /// from the pool isn't searched again.
    /// </summary>
    readonly Dictionary<int, Button?> pageButtons = [];
    SceneObjectPool<VisibleToggle>? pageIndicatorPool;
    Action<int>? onPageButtonClicked;
    int pageCount;

    /// <param name="onPageButtonClicked">Without it the dots only tell.</param>
    public void Setup(int pageCount, int startingIndex, Action<int>? onPageButtonClicked)
    {
        this.onPageButtonClicked = onPageButtonClicked;
        this.pageCount = pageCount;
        if (canvasGroup.Exists())
            canvasGroup.interactable = onPageButtonClicked is not null;
        pageIndicatorPool ??= pageIndicatorRef.CreatePool("PageIndicatorPool", Transform, DotsAtFirst, autoPooling: true, autoActivating: true);
        Rebuild(startingIndex);
    }

    public void SetPageIndicator(int index)
    {
        if (index < 0 || index >= pageIndicators.Count)
            return;
        for (int i = 0; i < pageIndicators.Count; i++)
        {
            pageIndicators[i].IsOn = i == index;
            // A single page needs no dots, so its only one is hidden.
            pageIndicators[i].SceneObject.SetActive(pageCount > 1);
        }
    }

    /// <summary>-1 when no dot is lit.</summary>
    public int GetCurrentIndex() => pageIndicators.FindLastIndex(dot => dot.IsOn);

    public void AddOne(int insertingIndex)
    {
        int current = GetCurrentIndex();
        pageCount++;
        Rebuild(current);
    }

    /// <summary>The same page stays lit, or the last one when there are no longer as many.</summary>
    public void RemoveOne(int removingIndex)
    {
        int current = GetCurrentIndex(), count = pageIndicators.Count;
        pageCount--;
        if (removingIndex < count)
        {
            // Removing a page before the lit one shifts it down: with 4 pages and 2 lit, removing
            // 0 gives 1. Removing the last page while it is lit, 3, gives 2 through Math.Min.
            if (current != -1 && removingIndex < current)
                current--;
            current = Math.Min(current, pageCount - 1);
        }
        Rebuild(current);
    }

    protected override void Awake() => pageIndicatorRef.SceneObject.SetActive(false);

    void Rebuild(int index)
    {
        foreach (VisibleToggle dot in pageIndicators)
        {
            // Without this a reused dot would still call its former page as well as its new one.
            pageButtons[dot.InstanceId]?.clicked.RemoveAll();
            pageIndicatorPool!.Return(dot);
        }
        pageIndicators.Clear();
        for (int i = 0; i < pageCount; i++)
            pageIndicators.Add(MakeDot(i));
        SetPageIndicator(index);
    }

    VisibleToggle MakeDot(int page)
    {
        VisibleToggle dot = pageIndicatorPool!.Get();
        dot.IsOn = false;
        dot.Transform.SetParent(Transform, false);
        dot.Transform.SetAsLastSibling();
        if (!pageButtons.TryGetValue(dot.InstanceId, out Button? button))
            button = pageButtons[dot.InstanceId] = dot.GetComponentInChildren<Button>(true);
        button?.clicked.Add(() => onPageButtonClicked?.Invoke(page));
        return dot;
    }
}
