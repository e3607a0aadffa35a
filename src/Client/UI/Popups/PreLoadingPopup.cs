namespace Nibo.Popup;

using global::System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>
/// A popup that fetches its data after it has opened: the dimmed screen shows at once, the content once the data is
/// there, and only behind the open popup the scene stops being drawn.
/// </summary>
public abstract class PreLoadingPopup : PopupBackable
{
    public CanvasGroup? canvasGroup;

    /// <summary>Everything that shows only after loading.</summary>
    public SceneObject root;

    CameraDisabler? cameraDisabler;
    PopupAnimator? popupAnimator;
    bool isAnmationComplete;
    bool isFetching;

    public sealed record Result(bool isSuccess, string message = "");

    public bool IsInLoading { get; private set; }

    public bool Interactable
    {
        set
        {
            if (!canvasGroup.Exists())
                return;
            canvasGroup.interactable = value;
            canvasGroup.blocksTouches = value;
        }
    }

    public override void Close()
    {
        cameraDisabler.OrNull()?.Off();
        base.Close();
    }

    /// <summary>Fetches and shows the content. Subclasses call it when they are opened.</summary>
    public void StartLoading()
    {
        if (IsInLoading)
            return;
        IsInLoading = true;
        StartRoutine(LoadingRoutine());
    }

    /// <summary>Fetches what the popup needs and reports how that went.</summary>
    protected abstract IEnumerator OnLoading(Action<Result> onResult);

    /// <summary>Fills the popup. There is no result when nothing was reported, which counts as success.</summary>
    protected abstract void OnLoadComplete(Result? result);

    protected override void Awake()
    {
        base.Awake();
        cameraDisabler = GetComponent<CameraDisabler>();
        if (cameraDisabler is not null)
        {
            cameraDisabler.onType = CameraDisabler.OnType.None;
            cameraDisabler.offType = CameraDisabler.OffType.None;
        }
        popupAnimator = GetComponent<PopupAnimator>();
        if (popupAnimator is not null)
            popupAnimator.playOnEnable = false;
        root.SetActive(false);
    }

    protected override void OnEnable()
    {
        base.OnEnable();
        root.SetActive(false);
    }

    protected override void OnDisable()
    {
        base.OnDisable();
        IsInLoading = false;
        if (isFetching)
            EndFetching();
    }

    IEnumerator LoadingRoutine()
    {
        root.SetActive(false);
        isFetching = true;
        PopupSystem.Instance.ShowLoading(true);
        Result? result = null;
        yield return OnLoading(reported => result = reported);
        EndFetching();

        if (result is { isSuccess: false })
        {
            OnLoadComplete(result);
            IsInLoading = false;
            yield break;
        }
        root.SetActive(true);
        OnLoadComplete(result);
        if (popupAnimator.Exists())
        {
            isAnmationComplete = false;
            popupAnimator.onOpen.Remove(CompleteAnimation);
            popupAnimator.onOpen.Add(CompleteAnimation);
            popupAnimator.StopState();
            popupAnimator.Play();
            while (!isAnmationComplete)
                yield return null;
            popupAnimator.onOpen.Remove(CompleteAnimation);
        }
        cameraDisabler.OrNull()?.On();
        IsInLoading = false;
    }

    /// <summary>The indicator holds off all touches, so it must not outlive a popup that is closed while it loads.</summary>
    void EndFetching()
    {
        isFetching = false;
        PopupSystem.InstanceOrNull?.HideLoading();
    }

    void CompleteAnimation() => isAnmationComplete = true;
}
