/*
 * Base for popups with a network picture, a button and a countdown. Open stores the arguments,
 * resets the view, starts the clock and runs LoadRoutine, which triggers the opening animation
 * once the download has ended. Execute serves the button and OnAnimatorClose reports the end, each
 * calling its callback at most once per Open. isLoadingImage marks a running download and its
 * loading screen; EndDownload clears both, whether the picture came or the download was aborted.
 * OnDisable stops the clock and the download however the popup goes away.
 */
namespace Keltro;

using System.Collections;
using Keltro.Net;
using Keltro.Popup;
using Nibo;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>What the operator's notices, events and sales share: a picture from the network, a button, and the time that is left.</summary>
public class BaseAdminPopup : PopupBackable
{
    const string TRIGGER_OPEN = "Open";
    const string UpdateButtonName = "UPDATE";
    const float FadeDuration = 0.3f;

    public Image? imageLoader;
    public Text buttonNameText;

    /// <summary>Is told to open once the picture is there, or can't be had.</summary>
    [Plays(TRIGGER_OPEN)]
    public Animator animator;
    public Toggle? dontShowToggle;
    public SceneObject? timeContainer;
    public SceneObject? timeIcon;
    public Text? remainingTimeText;
    public bool useCache = true;
    public string finishedMessage = "EVENT FINISHED";

    /// <summary>The game is too old to follow the notice.</summary>
    protected bool needToUpdate;

    bool initOnce;
    Version currentVersion = new();
    string? requiredVersionStr;
    string buttonName = "";
    string? imageUrl;
    bool timeRemainingVisible;
    long endTs;
    Action<bool>? onExecute;
    Action<bool>? onComplete;
    /// <summary>
    /// Only meaningful while isLoadingImage is true.
    /// </summary>
    DownloadSystem.ID downloadID;
    bool isLoadingImage;

    /// <param name="onExecute">Is told whether the game has to be updated first.</param>
    /// <param name="onComplete">Is told whether the player doesn't want to see it again.</param>
    public void Open(
        string? requiredVersionStr, string? buttonName, string? imageUrl, bool timeRemainingVisible, long endTs,
        Action<bool>? onExecute, Action<bool>? onComplete)
    {
        this.requiredVersionStr = requiredVersionStr;
        this.buttonName = buttonName ?? "";
        this.imageUrl = imageUrl;
        this.timeRemainingVisible = timeRemainingVisible;
        this.endTs = endTs;
        this.onExecute = onExecute;
        this.onComplete = onComplete;
        Init();
        Reset();
        UpdateContent();
        // Removes an earlier subscription first, so opening the same popup again doesn't make it
        // tick twice a second.
        StopCountdown();
        if (timeRemainingVisible)
            GlobalTime.Instance.onUpdate += OnSecond;
        // Shows the time without waiting for the first tick. It has to follow the subscription,
        // because an end that has already passed unsubscribes in here.
        UpdateRemainingTime();
        StartRoutine(LoadRoutine());
    }

    public virtual void Init()
    {
        if (initOnce)
            return;
        initOnce = true;
        currentVersion = Version.Parse(AppService.ApplicationVersion);
    }

    public virtual void Reset()
    {
        dontShowToggle.OrNull()?.IsOn = false;
        // Transparent until SetPicture fades it in, so no empty or old picture is seen.
        imageLoader.OrNull()?.Color = Color.White.WithAlpha(0);
    }

    public virtual void UpdateContent()
    {
        // A missing or unreadable version asks for no update. With the game at 1.4.2, a required
        // 1.5.0 sets the flag and the button reads UPDATE.
        needToUpdate = Version.TryParse(requiredVersionStr, out Version? required) && currentVersion < required;
        buttonNameText.Content = needToUpdate ? UpdateButtonName : buttonName;
    }

    /// <summary>For the button; a second press while the popup closes does nothing more.</summary>
    public virtual void Execute()
    {
        // Taken out before the call, so that a press during it finds nothing to run.
        Action<bool>? execute = onExecute;
        onExecute = null;
        execute?.Invoke(needToUpdate);
        Close();
    }

    public void UpdateRemainingTime()
    {
        timeContainer.OrNull()?.SetActive(timeRemainingVisible);
        if (!timeRemainingVisible)
            return;
        // Positive while the end lies ahead; at 0 or below the finished message stays and the
        // ticking stops.
        long remaining = GlobalTime.Instance.SecondDiff(endTs);
        remainingTimeText.OrNull()?.Content = remaining > 0 ? remaining.ToSummaryDHMS() : finishedMessage;
        UpdateTimeIcon(remaining > 0);
        if (remaining <= 0)
            StopCountdown();
    }

    public void UpdateTimeIcon(bool visible) => timeIcon.OrNull()?.SetActive(visible);

    /// <summary>The popup's animator tells that the closing has ended.</summary>
    public void OnAnimatorClose()
    {
        Action<bool>? complete = onComplete;
        onComplete = null;
        // Without a toggle the answer is false, so the notice isn't refused.
        complete?.Invoke(dontShowToggle.Exists() && dontShowToggle.IsOn);
        imageLoader.OrNull()?.Sprite = null;
        AbortDownload();
    }

    public override bool CanBack() => !Popups.IsLoading() && base.CanBack();

    protected override void OnDisable()
    {
        base.OnDisable();
        StopCountdown();
        AbortDownload();
    }

    void OnSecond(long serverTs) => UpdateRemainingTime();

    void StopCountdown()
    {
        // Asks for an existing clock only, since this also runs while the popup is being disabled
        // and the clock may be gone.
        if (GlobalTime.InstanceOrNull is { } clock)
            clock.onUpdate -= OnSecond;
    }

    IEnumerator LoadRoutine()
    {
        if (!string.IsNullOrEmpty(imageUrl) && imageLoader.Exists())
        {
            // Set before the request, because SetPicture may be called before GetSprite returns.
            isLoadingImage = true;
            Popups.ShowLoading(true);
            DownloadSystem.ID id = DownloadSystem.Instance.GetSprite(imageUrl, SetPicture, useCache);
            // If the picture came at once, EndDownload has already cleared the ID, and storing it
            // now would leave a stale one.
            if (isLoadingImage)
                downloadID = id;
            yield return Wait.While(() => isLoadingImage);
        }
        // Reached after a failed download too, so a missing picture doesn't keep the popup shut.
        animator.SetTrigger(TRIGGER_OPEN);
    }

    void SetPicture(Sprite? picture)
    {
        imageLoader!.Sprite = picture;
        // A null picture means it couldn't be had; the image then stays transparent, but the
        // download still has to be ended.
        if (picture is not null)
        {
            imageLoader.TweenFade(1, FadeDuration);
            imageLoader.SetNativeSize();
        }
        EndDownload();
    }

    void AbortDownload()
    {
        // Keeps HideLoading paired with the ShowLoading of LoadRoutine. OnAnimatorClose and
        // OnDisable can both come here, and the second finds nothing to do.
        if (!isLoadingImage)
            return;
        // The waiting LoadRoutine has to stop before the flag falls, or it would go on and trigger
        // the opening of a popup that is going away.
        StopAllRoutines();
        DownloadSystem.InstanceOrNull?.Abort(downloadID);
        EndDownload();
    }

    void EndDownload()
    {
        isLoadingImage = false;
        downloadID = default;
        Popups.HideLoading();
    }
}
