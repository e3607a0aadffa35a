namespace Keltro.Tutorial;

using System.Collections;
using Keltro.LoadingScreen;
using Keltro.Popup;
using Keltro.Util;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;
using SlotGame.Popup;
using AssetBundleName = Keltro.Util.AssetBundleName;

/// <summary>
/// Plays the chapters of the tutorial, one after another, on a layer above everything else. Meanwhile nothing below can be
/// touched but what a chapter lets through, and much of the game holds its popups back.
/// </summary>
public class TutorialSystem : CanvasSingleton<TutorialSystem>
{
    public const string INFO_NAME = "TutorialInfo";

    /// <summary>A chapter begins.</summary>
    public TutorialDelegate? onStart;

    /// <summary>After a chapter has been played to its end.</summary>
    public TutorialDelegate? onComplete;

    readonly Queue<PlayInfo> playQueue = new();
    AssetBundle? assetBundle;
    TutorialInfo? tutorialInfo;
    SceneObject background;
    CanvasGroup? layer;
    BaseTutorial? currTutorialInstance;

    public delegate void TutorialDelegate(TutorialChapter chapter);

    /// <summary>From the first chapter that was asked for to the end of the last.</summary>
    public bool IsInPlay { get; private set; }

    public TutorialChapter CurrPlayingChapter { get; private set; } = TutorialChapter.None;

    /// <summary>The chapter has stepped aside for an error message, which lies below it and has to be answered.</summary>
    public bool IsInterrupted { get; private set; }

    public void LoadAssets(Action<bool>? onLoadComplete) => SharedBundles.LoadOnce(assetBundle is not null, AssetBundleName.TUTORIAL, bundle =>
    {
        assetBundle = bundle;
        tutorialInfo = bundle.GetAsset<TutorialInfo>(INFO_NAME);
    }, onLoadComplete, null);

    /// <summary>
    /// Plays the chapter after those that play or wait already. One that can't be played ends at once and doesn't count as
    /// played.
    /// </summary>
    public void Play(TutorialChapter chapter, Action? onComplete)
    {
        playQueue.Enqueue(new PlayInfo(chapter, onComplete));
        if (IsInPlay)
            return;
        IsInPlay = true;
        StartRoutine(PlayRoutine());
    }

    /// <summary>Ends everything, chapters that still wait included: they belong to the scene that goes.</summary>
    public void Clear()
    {
        StopAllRoutines();
        playQueue.Clear();
        if (currTutorialInstance.Exists())
            currTutorialInstance.SceneObject.Destroy();
        End();
    }

    protected override void OnInitialize(string popupLayerName, int resolutionWidth, int resolutionHeight, ScreenMatchMode match, int pixelsPerUnit, int depth)
    {
        base.OnInitialize(popupLayerName, resolutionWidth, resolutionHeight, match, pixelsPerUnit, depth);
        layer = root.SceneObject.AddComponent<CanvasGroup>();
        background = new SceneObject("Background", root, rect: true) { Layer = root.SceneObject.Layer };
        background.AddComponent<TouchCatcher>().RectTransform.FullArea();
        background.Transform.SiblingIndex = 0;
        background.SetActive(false);
    }

    protected override void LateUpdate()
    {
        bool isInterrupted = IsInPlay && PopupSystem.InstanceOrNull?.Count > 0
            && (SceneObject.FindFirst<ErrorPopup>() is not null || SceneObject.FindFirst<WarningPopup>() is not null);
        if (layer is null || isInterrupted == IsInterrupted)
            return;
        IsInterrupted = isInterrupted;
        layer.alpha = isInterrupted ? 0 : 1;
        layer.blocksTouches = !isInterrupted;
    }

    /// <summary>Each chapter runs on its own, so that the next one comes up whatever happens to it.</summary>
    IEnumerator PlayRoutine()
    {
        SetBackground(true);

        // It lies below this layer, and takes a moment to fade.
        while (LoadingScreenSystem.InstanceOrNull?.IsLoading == true)
            yield return null;
        while (playQueue.TryDequeue(out PlayInfo? next))
            yield return StartRoutine(Play(next));
        End();
    }

    IEnumerator Play(PlayInfo info)
    {
        yield return Tutorial(info.chapter);
        info.onComplete?.Invoke();
    }

    IEnumerator Tutorial(TutorialChapter chapter)
    {
        if (assetBundle is null)
            LoadAssets(null);
        if (assetBundle is null)
            yield break;
        CurrPlayingChapter = chapter;
        onStart?.Invoke(chapter);
        if (tutorialInfo?.Get(chapter) is not { } item)
            yield break;

        bool isDone = false;
        currTutorialInstance = item.tutorial.Copy(root).GetComponent<BaseTutorial>()!;
        currTutorialInstance.Transform.LocalPosition = default;
        currTutorialInstance.Transform.SetAsLastSibling();
        currTutorialInstance.Init(background);
        currTutorialInstance.Play(() => isDone = true);
        while (!isDone)
            yield return null;

        currTutorialInstance.SceneObject.Destroy();
        currTutorialInstance = null;
        onComplete?.Invoke(chapter);
        CurrPlayingChapter = TutorialChapter.None;
    }

    void End()
    {
        currTutorialInstance = null;
        CurrPlayingChapter = TutorialChapter.None;
        IsInPlay = false;
        SetBackground(false);
        // A chapter may have been ended while it let touches through.
        if (layer.Exists())
            Interactable = true;
    }

    void SetBackground(bool isOn) => background.OrNull()?.SetActive(isOn);

    sealed record PlayInfo(TutorialChapter chapter, Action? onComplete);
}
