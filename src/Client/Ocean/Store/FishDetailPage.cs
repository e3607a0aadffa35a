/*
 * Shows a fish as a model that can be turned, beside its figures and a story that pushes them
 * aside. Init has to run first, as it makes the queue and notes where everything rests.
 * OpenInManage and OpenInGrow only record what is wanted and queue states, and the routines then
 * do the drawing. ResetContentRoutine brings model and layout to their starting point, while
 * opening and closing the story both move the layout through MakeWay.
 */
namespace Keltro.Lobby;

using System.Collections;
using System.Numerics;
using Keltro.User;
using Keltro.Util;
using Nibo.System;
using Nibo.UI;
using Pelmora.Engine;
using SlotGame;

public enum DetailPageState
{
    None = 0,
    ResetBuying = 1,
    ResetContent = 2,
    OpenStory = 3,
    CloseStory = 4,
}

/// <summary>One fish from close up: a model to turn, its story and its figures. In the store it can be bought here.</summary>
public partial class FishDetailPage : Component
{
    /// <summary>How far the model makes way for the story.</summary>
    const float StoryLift = 40;

    public Transform fishRoot;
    public UIDragRotator itemRotator;
    public RectTransform itemRotatorTransform;
    public RectTransform defaultView;
    public RectTransform? statusView;
    public Button? shareButton;
    public Text? titleText;
    public FishStoryView storyView;
    public FishStatusView? status;
    public float storyViewDuration = 0.345f;

    /// <summary>
    /// The fish whose model and title are on show. It lags behind nextBookInfo until
    /// ResetContentRoutine has run, and is null before the first time.
    /// </summary>
    BaseBookInfo? currentBookInfo;
    BaseBookInfo nextBookInfo;
    ScreenshotLogoAlign logoAlign;
    /// <summary>
    /// Where the parts rest when no story is open. MakeWay and ResetContentRoutine work from these
    /// and not from the current positions, so repeated moves don't add up.
    /// </summary>
    Vector2 fishRotatorOriginPos, defaultViewOriginOffset, statusViewOriginPos;
    Action? onBack;
    Action<bool>? onStory;
    StateQueue<DetailPageState> stateQueue;
    CanvasGroup? shareButtonGroup;

    /// <summary>Only the store asks what a fish still needs.</summary>
    bool IsInStore => checkNeedMoreResources is not null;

    public void Init()
    {
        stateQueue = new(this);
        shareButton?.clicked.Add(OnShareClick);
        shareButtonGroup = shareButton?.SceneObject.GetOrAddComponent<CanvasGroup>();
        buyButton?.clicked.Add(OnBuyClick);
        buyDisabledButton?.clicked.Add(OnBuyClick);
        // The story's buttons only queue a state, so that opening and closing take their turn with
        // a reset.
        storyView.Setup(() => stateQueue.Add(DetailPageState.OpenStory), () => stateQueue.Add(DetailPageState.CloseStory));
        // Has to be read while nothing has moved yet; with a story open, the shifted place would
        // be taken for the resting one.
        fishRotatorOriginPos = itemRotatorTransform.AnchoredPosition;
        defaultViewOriginOffset = defaultView.OffsetMax;
        statusViewOriginPos = statusView?.AnchoredPosition ?? default;
    }

    public void OpenInGrow(BaseBookInfo bookInfo, Func<BaseBookInfo, bool> checkNeedMoreResources, Action? onBack, Action<bool>? onStory)
    {
        // Set before OpenInManage, which reads it through IsInStore to tell the status view how to
        // count.
        this.checkNeedMoreResources = checkNeedMoreResources;
        this.onStory = onStory;
        // Hands the field back to itself, so that the alignment stays as it was.
        OpenInManage(bookInfo, logoAlign, onBack);
        stateQueue.Add(DetailPageState.ResetBuying);
    }

    public void OpenInManage(BaseBookInfo bookInfo, ScreenshotLogoAlign logoAlign, Action? onBack)
    {
        nextBookInfo = bookInfo;
        this.logoAlign = logoAlign;
        this.onBack = onBack;
        status?.Setup(bookInfo, isInStore: IsInStore);
        stateQueue.Add(DetailPageState.ResetContent);
    }

    public void Back() => onBack?.Invoke();

    public void SetFishVisible(bool isOn) => fishRoot.SceneObject.SetActive(isOn);

    public void OnShareClick()
    {
        ObjectVisibleSnapshot? buttons = GetComponent<ObjectVisibleSnapshot>();
        ScreenshotSystem.Instance.TakeAndShare(() => buttons?.IsOn = true, () => buttons.OrNull()?.IsOn = false, logoAlign);
    }

    /// <summary>
    /// The page may be disabled before Init has made the queue.
    /// </summary>
    protected override void OnDisable() => stateQueue?.Reset();

    IEnumerator ResetContentRoutine()
    {
        // On the first run currentBookInfo is null, so the types differ and the ID after it is
        // never read. For the same fish, the model, the title and the old entry are kept.
        if (currentBookInfo?.Type != nextBookInfo.Type || currentBookInfo.ID != nextBookInfo.ID)
        {
            currentBookInfo = nextBookInfo;
            titleText?.Content = nextBookInfo.Title;
            UpdateModel(nextBookInfo.GetModel(nextBookInfo.Type, nextBookInfo.ID, true));
        }
        SetFishVisible(true);
        // The pop runs from half size to the scale that the root has at this moment. An unfinished
        // one is completed first, or a quick reopening would settle at the wrong size.
        Tweens.Kill(fishRoot, complete: true);
        fishRoot.TweenScale(new Vector3(0.5f, 0.5f, 1), 1).SetEase(Ease.OutBack).From();
        itemRotator.Reveal();
        storyView.Hide(true);
        shareButtonGroup?.alpha = 1;
        // Stopped before the places are set, as a running tween would move the parts away again.
        StopLayout();
        itemRotatorTransform.AnchoredPosition = fishRotatorOriginPos;
        defaultView.OffsetMax = defaultViewOriginOffset;
        statusView?.AnchoredPosition = statusViewOriginPos;
        yield break;
    }

    /// <summary>
    /// A null model is allowed: the old one still goes, and the rotator is left without a target.
    /// </summary>
    void UpdateModel(SceneObject? model)
    {
        foreach (Transform old in fishRoot.Children)
            old.SceneObject.Destroy();
        model?.Transform.SetParent(fishRoot, false);
        model?.Transform.ToLayer(fishRoot.SceneObject.Layer);
        itemRotator.SceneObject.SetActive(true);
        itemRotator.Target = model?.Transform;
        itemRotator.ResetRotationImmediately();
    }

    IEnumerator OpenStoryRoutine()
    {
        // Takes the fish on show, so ResetContentRoutine must have run before a story can open.
        storyView.Show(currentBookInfo!.ID, currentBookInfo.Story);
        MakeWay(true);
        yield break;
    }

    IEnumerator CloseStoryRoutine()
    {
        storyView.Hide(false);
        MakeWay(false);
        yield break;
    }

    void MakeWay(bool isStoryOpen)
    {
        onStory?.Invoke(isStoryOpen);
        // Running moves stop where they are and the new ones start from there, so a story closed
        // halfway through its opening turns round without a jump.
        StopLayout();
        shareButtonGroup?.TweenFade(isStoryOpen ? 0 : 1, FishStoryView.FadeDuration).SetEase(Ease.OutQuint);
        statusView?.TweenAnchoredX(isStoryOpen ? 0 : statusViewOriginPos.X, storyViewDuration).SetEase(Ease.OutCubic);
        // A model resting at Y = 100 rises to 140 for the story and comes back to 100.
        itemRotatorTransform.TweenAnchoredY(fishRotatorOriginPos.Y + (isStoryOpen ? StoryLift : 0), storyViewDuration).SetEase(Ease.OutCubic);
        defaultView.TweenOffsetMax(isStoryOpen ? defaultViewOriginOffset with { X = 0 } : defaultViewOriginOffset, storyViewDuration).SetEase(Ease.OutCubic);
    }

    void StopLayout()
    {
        Tweens.Kill(statusView);
        Tweens.Kill(itemRotatorTransform);
        Tweens.Kill(defaultView);
    }
}
