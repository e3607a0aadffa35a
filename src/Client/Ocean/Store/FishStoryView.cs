/*
 * Shows a fish's story in a sliding panel, its text split into pages. The owner calls Setup first,
 * then Show and Hide; the open and close buttons report through the callbacks and leave moving the
 * panel to the owner. A template item is laid out to learn the page count, from which the
 * recycling list and the page indicator are set up, and these two then keep each other in step. A
 * change of screen size measures the text again.
 */
namespace Keltro.Lobby;

using System.Collections;
using System.Numerics;
using Keltro.UI;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>A panel that slides in with the story of a fish, in as many pages as it takes.</summary>
public class FishStoryView : Component, IRecyclingItemProvider
{
    /// <summary>Seconds that the panel and its button take to come or go.</summary>
    public const float FadeDuration = 0.295f;

    /// <summary>How far below its own height the hidden panel lies.</summary>
    const float HiddenGap = 40;

    /// <summary>None where the panel's owner has buttons of its own.</summary>
    public Button? openButton;
    public SoundPlayer? openButtonSFX;
    public Button closeButton;
    public RecyclerListView textPageList;
    public TextPageItem textPageItemRef;
    public float pageMoveTime = 0.7f;
    public Pagenation pagenation;

    Image? openButtonImage;
    CanvasGroup rootCanvasGroup;
    int pageCount;
    string story = "";
    Vector2 resolution;
    Routine? layingOut;
    Action? onOpened;
    Action? onClosed;

    public void Setup(Action? onOpened, Action? onClosed)
    {
        this.onOpened = onOpened;
        this.onClosed = onClosed;
        rootCanvasGroup = SceneObject.GetOrAddComponent<CanvasGroup>();
        openButtonImage = openButton.OrNull()?.GetComponent<Image>();
        openButton.OrNull()?.clicked.Add(OnOpened);
        closeButton.clicked.Add(OnClosed);
        textPageList.onTargetIndexChanged += OnListIndexChanged;
    }

    public void Show(int fishID, string story)
    {
        KeltroGameLog.Quenlo.ButtonFishInfo(fishID);
        this.story = story;
        FadeTo(1);
        // Starts one panel height below its place, while Hide goes 40 further: a height of 600
        // gives -600 here and -640 there. PutAt also kills the slide of an unfinished Hide, which
        // would switch the panel off at its end.
        PutAt(-RectTransform.Size.Y);
        RectTransform.TweenAnchoredY(0, FadeDuration).SetEase(Ease.OutCubic);
        SceneObject.SetActive(true);
        UpdateText();
    }

    public void Hide(bool immediately)
    {
        FadeTo(0);
        float hidden = -HiddenGap - RectTransform.Size.Y;
        // A gradual hide starts from the open place, wherever an earlier slide had got to.
        PutAt(immediately ? hidden : 0);
        if (immediately)
            SceneObject.SetActive(false);
        else
            RectTransform.TweenAnchoredY(hidden, FadeDuration).SetEase(Ease.OutCubic).OnComplete(() => SceneObject.SetActive(false));
    }

    public int GetItemsCount() => pageCount;

    public RectTransform CreateItem() => textPageItemRef.CopyObject().CachedRect;

    public RecyclerListView.InitializationItemInfo OnItemInitialize(int index, RectTransform item) => new(item);

    /// <summary>
    /// The list counts from 0 but the text's pages from 1, so item 0 shows page 1.
    /// </summary>
    public void OnItemEnable(int index, RectTransform item) => item.GetComponent<TextPageItem>()!.Text.Page = index + 1;

    public void OnItemDisable(int index, RectTransform item)
    {
    }

    public void RemoveItem(int index)
    {
    }

    /// <summary>The reader has had enough.</summary>
    public void OnClosed()
    {
        ShowOpenButton(true);
        // The panel stays in view until the owner answers with Hide.
        onClosed?.Invoke();
    }

    protected override void OnEnable()
    {
        // A size that no screen has, so the next Update sees a change and lays the text out.
        resolution = default;
        openButtonImage.OrNull()?.Color = Color.White;
    }

    /// <summary>
    /// ShowOpenButton(false) locks the button; if the panel goes away without OnClosed, this is
    /// what makes it usable again.
    /// </summary>
    protected override void OnDisable() => openButton.OrNull()?.Interactable = true;

    /// <summary>
    /// Takes off the handlers that Setup added, as the button and the list may outlive this panel.
    /// </summary>
    protected override void OnDestroy()
    {
        openButton.OrNull()?.clicked.Remove(OnOpened);
        closeButton.clicked.Remove(OnClosed);
        textPageList.onTargetIndexChanged -= OnListIndexChanged;
    }

    protected override void Update()
    {
        if (resolution == Screen.Size)
            return;
        resolution = Screen.Size;
        UpdateText();
    }

    void OnOpened()
    {
        openButtonSFX.OrNull()?.Play();
        ShowOpenButton(false);
        onOpened?.Invoke();
    }

    void ShowOpenButton(bool isShown)
    {
        openButton.OrNull()?.Interactable = isShown;
        openButtonImage.OrNull()?.TweenFade(isShown ? 1 : 0, FadeDuration).SetEase(Ease.OutQuint);
    }

    void FadeTo(float alpha)
    {
        Tweens.Kill(rootCanvasGroup);
        rootCanvasGroup.TweenFade(alpha, FadeDuration).SetEase(Ease.OutQuint);
    }

    void PutAt(float y)
    {
        Tweens.Kill(RectTransform);
        RectTransform.AnchoredPosition = RectTransform.AnchoredPosition with { Y = y };
    }

    void UpdateText()
    {
        // Two layouts at once would both change the template, so the earlier one is stopped.
        layingOut?.Stop();
        layingOut = StartRoutine(UpdateTextRoutine());
    }

    /// <summary>The template is laid out in the room of the list to learn how many pages the story has.</summary>
    IEnumerator UpdateTextRoutine()
    {
        RectTransform page = textPageItemRef.CachedRect;
        textPageItemRef.Text.Content = story;
        page.SceneObject.SetActive(true);
        page.Stretch();
        // The stretched size is known once the layout has run, so it is read after the end of the
        // frame.
        yield return Wait.EndOfFrame;

        Vector2 size = page.Size;
        // Freezes the measured size on centred anchors, so that the copies made by CreateItem keep
        // it whatever the size of their parent. The text then needs another frame before its pages
        // are counted.
        page.AnchorMin = page.AnchorMax = new Vector2(0.5f);
        page.SizeDelta = size;
        yield return Wait.EndOfFrame;

        pageCount = textPageItemRef.Text.PageCount;
        page.SceneObject.SetActive(false);
        // Emptied first, so that the list takes the same provider as a new one and builds its
        // pages again.
        textPageList.ItemProvider = null;
        textPageList.ItemProvider = this;
        pagenation.Setup(pageCount, 0, OnPageIndexChanged);
        // Gives the list two frames to build its items before it is sent to the first page.
        yield return null;
        yield return null;
        textPageList.GoToFirst();
    }

    /// <summary>
    /// A choice on the indicator scrolls the list, which reports its new target to
    /// OnListIndexChanged, and that moves the indicator.
    /// </summary>
    void OnPageIndexChanged(int index) => textPageList.GoTo(index, pageMoveTime);

    void OnListIndexChanged(int index) => pagenation.SetPageIndicator(index);
}
