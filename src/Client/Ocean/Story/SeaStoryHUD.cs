/*
 * Shows the story's bar in the aquarium and lifts it into the detail view on request.
 * ShowDetailView first opens the mission popup; its answer leads either to Lift, which moves the
 * bar under the detail root and slides the HUD up, or straight to End. HideDetailView slides it
 * back, and only when that tween completes does the bar return to its default root and the
 * caller's callback run. A timer may start the hiding, and an interaction in the detail view stops
 * that timer.
 */
namespace Keltro.UI;

using System.Collections;
using System.Numerics;
using Keltro.Lobby;
using Keltro.Ocean;
using Keltro.Popup;
using Keltro.User;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The story's bar at the foot of the aquarium. A touch tells the sea's mission, and can lift the bar for a closer look.</summary>
public class SeaStoryHUD : Component
{
    public Transform hud, hudDefaultRoot, hudDetailRoot;
    public Text? titleText;
    /// <summary>Whether the title follows the preview too.</summary>
    public bool updateTitleGuideMode;
    public SceneObject hudProgressRoot, hudTitleRoot, hudCompleteRoot;
    public Text hudCompleteSeaText;
    public Button showDetailButton;
    public SeaStoryProgressBar progressBar;
    public SeaStoryDetailView detail;
    public float detailShowDistance = 260;
    public float detailShowDuration = 0.45f;
    public Curve detailShowEase = Curve.EaseInOut();
    public float detailHideDuration = 0.25f;
    public Curve detailHideEase = Curve.EaseInOut();
    public Text detailMissionText;
    public SoundPlayer detailShowSFX, detailHideSFX;

    OceanManager? oceanManager;
    /// <summary>
    /// The resting height, read once in Start. Both slides are measured from it, so an interrupted
    /// slide adds no drift.
    /// </summary>
    float originY;
    /// <summary>
    /// Set from the request, popup included, until hiding begins. During the slide back it is
    /// already false, and the active detail object alone keeps IsBusy true.
    /// </summary>
    bool isDetailViewOpen;
    Routine? autoHideRoutine;
    Action? onHide;

    public bool Interactable
    {
        get => showDetailButton.Interactable;
        set => showDetailButton.Interactable = value;
    }

    /// <summary>Whether the mission or the closer look is being shown, or is on its way in or out.</summary>
    public bool IsBusy => isDetailViewOpen || detail.SceneObject.ActiveSelf;

    public Vector2 ProgressBarPosition => progressBar.Transform.FlatPosition();

    public SeaStoryProgressBar GetProgressBar() => progressBar;

    public void Reset()
    {
        progressBar.Initialize(MyInfo.Ocean.CurrentSeaStory.Point);
        hudCompleteSeaText.Content = $"{MyInfo.Ocean.CurrentSeaID}";
        UpdateTitle(true);
    }

    public void Refresh() => progressBar.ResetState();

    /// <summary>
    /// Exactly one of the three roots ends up active: the complete one at full stars, whatever the
    /// argument, otherwise progress or title. The detail button follows the argument alone.
    /// </summary>
    public void UpdateTitle(bool isProgressOn)
    {
        bool isTold = MyInfo.Ocean.CurrentStar == MyOcean.MAX_STARS;
        hudCompleteRoot.SetActive(isTold);
        hudProgressRoot.SetActive(!isTold && isProgressOn);
        hudTitleRoot.SetActive(!isTold && !isProgressOn);
        showDetailButton.SceneObject.SetActive(isProgressOn);
    }

    /// <summary>
    /// Chapters count from zero, so chapter 0 of sea 3 reads "SEA STORY 3-1". Changes led by the
    /// preview are passed over unless updateTitleGuideMode is set.
    /// </summary>
    public void OnChapterChangeHandler(int chapter, bool isGuide)
    {
        if (!isGuide || updateTitleGuideMode)
            titleText?.Content = $"SEA STORY {MyInfo.Ocean.CurrentSeaID}-{chapter + 1}";
    }

    public void ShowDetailView() => ShowDetailView(null);

    public void ShowDetailView(Action? onHide) => ShowDetailView(0, onHide);

    /// <summary>
    /// A request while busy is dropped, and its callback is not called. A time of zero or less
    /// means that the view stays until it is hidden by a call.
    /// </summary>
    public void ShowDetailView(float autoHideTime, Action? onHide)
    {
        if (IsBusy)
            return;
        isDetailViewOpen = true;
        this.onHide = onHide;
        // A popup that fails counts as a refusal, so End still clears the open flag and tells the
        // caller.
        Popups.SeaMission(Answer).OnError(() => Answer(false)).Async();

        void Answer(bool wantsDetail)
        {
            if (wantsDetail)
                Lift(autoHideTime);
            else
                End();
        }
    }

    public void HideDetailView()
    {
        // Turns away a second call during the slide back, since the flag falls before the tween
        // starts.
        if (!isDetailViewOpen)
            return;
        detailHideSFX.Play();
        StopAutoHide();
        isDetailViewOpen = false;
        progressBar.ReturnToStory();
        UpdateTitle(true);
        // The detail object is switched off before End, so IsBusy is already false when the
        // callback runs and it may open the view again.
        Slide(originY, detailHideDuration, detailHideEase).OnComplete(() =>
        {
            oceanManager?.NpcManager.Show();
            detail.SceneObject.SetActive(false);
            PutBar(hudDefaultRoot);
            End();
        });
    }

    public void StartAutoHide(float time)
    {
        // Stops the earlier timer first, so that one started before cannot hide the view too soon.
        StopAutoHide();
        autoHideRoutine = StartRoutine(AutoHide(time));
    }

    public void StopAutoHide() => StopRoutine(autoHideRoutine);

    protected override void Awake()
    {
        oceanManager = GetComponentInParent<OceanManager>();
        detail.SceneObject.SetActive(false);
        progressBar.onChapterChange += OnChapterChangeHandler;
        detail.onInteractionBegin += StopAutoHide;
    }

    protected override void Start()
    {
        originY = RectTransform.AnchoredPosition.Y;
        Reset();
    }

    void Lift(float autoHideTime)
    {
        detailMissionText.Content = SeaSystem.Instance.CurrentMission;
        detailShowSFX.Play();
        UpdateTitle(false);
        oceanManager?.NpcManager.Hide();
        // The detail object and the bar are put in place before Refresh fills the pages and sets
        // the bubble on its marker.
        detail.SceneObject.SetActive(true);
        PutBar(hudDetailRoot);
        detail.Refresh();
        Slide(originY + detailShowDistance, detailShowDuration, detailShowEase);
        if (autoHideTime > 0)
            StartAutoHide(autoHideTime);
    }

    void PutBar(Transform root)
    {
        // Keeps the local values instead of the world position, then centres the bar on its new
        // root.
        hud.SetParent(root, false);
        hud.LocalPosition = Vector3.Zero;
    }

    Tween Slide(float y, float duration, Curve ease)
    {
        // Ends a running slide, so that two tweens do not pull at the same position.
        Tweens.Kill(RectTransform);
        return RectTransform.TweenAnchoredY(y, duration).SetEase(ease);
    }

    void End()
    {
        isDetailViewOpen = false;
        // The callback is taken out before the call, so it runs once, and a new one set from
        // within it is not wiped.
        Action? listener = onHide;
        onHide = null;
        listener?.Invoke();
    }

    IEnumerator AutoHide(float time)
    {
        yield return Wait.Seconds(time);
        HideDetailView();
    }
}
