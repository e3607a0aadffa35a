namespace Nibo.UI;

using global::System.Numerics;
using Pelmora.Engine;

public enum PageViewDirection
{
    Horizontal = 0,
    Vertical = 1,
}

/// <summary>Shows wide or high content page by page.</summary>
[NeedsRectTransform]
public sealed class PageView : Component
{
    public PageViewDirection direction;
    public float moveTime = 0.7f;
    public Button? prevButton;
    public Button? nextButton;

    /// <summary>Lies where the view ends, when that isn't the end of its own rect.</summary>
    public RectTransform? customViewportEnd;
    public RectTransform content;

    /// <summary>0 for as many as the content fills.</summary>
    public int customPageCount;
    public BoundEvent onMove = new();

    float viewportSize;
    float contentSize;
    int pageCount;
    bool updateOnce;
    float latestViewportSize;

    public int PageIndex { get; private set; }

    /// <summary>Shows a page at once.</summary>
    public void GoTo(int pageIndex) => Show(pageIndex, false);

    public void OnPrevButtonClick() => Show(Math.Max(PageIndex - 1, 0), true);

    public void OnNextButtonClick() => Show(Math.Min(PageIndex + 1, pageCount - 1), true);

    /// <summary>Takes the content to the present page. The last page ends where the content does.</summary>
    public void Move(bool useAnimation)
    {
        onMove.Invoke();
        UpdateSizes();
        float goal = contentSize < viewportSize * (PageIndex + 1) ? contentSize - viewportSize : viewportSize * PageIndex;
        Vector2 now = content.AnchoredPosition, place = direction == PageViewDirection.Horizontal ? now with { X = -goal } : now with { Y = goal };
        if (place == now)
            return;
        Tweens.Kill(content);
        if (useAnimation)
            content.TweenAnchored(place, moveTime);
        else
            content.AnchoredPosition = place;
    }

    public void UpdateSizes()
    {
        viewportSize = customViewportEnd.Exists() ? Along(customViewportEnd.AnchoredPosition + customViewportEnd.Size) : Along(RectTransform.Size);
        contentSize = Along(content.Size);
        pageCount = customPageCount >= 1 ? customPageCount : viewportSize > 0 ? (int)MathF.Ceiling(contentSize / viewportSize) : 1;
    }

    public void UpdateButtonVisible()
    {
        prevButton.OrNull()?.SceneObject.SetActive(PageIndex > 0);
        nextButton.OrNull()?.SceneObject.SetActive(PageIndex < pageCount - 1);
    }

    protected override void Awake()
    {
        latestViewportSize = customViewportEnd.OrNull()?.Size.X ?? 0;
        UpdateSizes();
        UpdateButtonVisible();
    }

    protected override void OnEnable()
    {
        updateOnce = false;
        prevButton.OrNull()?.clicked.Add(OnPrevButtonClick);
        nextButton.OrNull()?.clicked.Add(OnNextButtonClick);
    }

    protected override void OnDisable()
    {
        prevButton.OrNull()?.clicked.Remove(OnPrevButtonClick);
        nextButton.OrNull()?.clicked.Remove(OnNextButtonClick);
    }

    /// <summary>The first layout may give the view its real size only after it was switched on.</summary>
    protected override void Update()
    {
        if (updateOnce || !customViewportEnd.Exists() || customViewportEnd.Size.X == latestViewportSize)
            return;
        latestViewportSize = customViewportEnd.Size.X;
        updateOnce = true;
        Move(false);
    }

    void Show(int pageIndex, bool useAnimation)
    {
        PageIndex = pageIndex;
        Move(useAnimation);
        UpdateButtonVisible();
    }

    float Along(Vector2 size) => direction == PageViewDirection.Horizontal ? size.X : size.Y;
}
