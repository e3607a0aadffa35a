namespace Keltro.Scene;

using Keltro.LoadingScreen;
using Keltro.Net;
using Keltro.Notification;
using Keltro.Tutorial;
using Keltro.User;
using Nibo.Popup;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>
/// What all scenes have in common: the back key, tidying up behind them, and a new start of the game when the player comes
/// back after a long time.
/// </summary>
public class BaseScene : Component, IBackable
{
    /// <summary>Minutes in the background after which nothing that the game knows of the player can be trusted.</summary>
    public const int APPLICATION_RESTART_MIN = 60;

    /// <summary>What the scene that is being entered has to know.</summary>
    public static readonly List<object?> parameters = [];

    public bool clearAllSoundsOnDestroy = true;

    DateTimeOffset? pauseTime;
    bool hasResumed;

    string IBackable.name => Name;

    /// <summary>Where the whole program begins: a host calls it before it loads the first scene.</summary>
    public static void OnRuntimeMethodLoad() => AppStartup.ProgramBegins();

    /// <summary>The loading screen has gone, and the player sees the scene.</summary>
    public virtual void OnSceneEnter()
    {
        PopupSystem.Instance.onCountChanged -= OnPopupCountChanged;
        PopupSystem.Instance.onCountChanged += OnPopupCountChanged;
        BackButtonSystem.Instance.AddFirst(this);
    }

    public virtual void OnSceneExit() => BackButtonSystem.Instance.Remove(this);

    public virtual bool CanBack() => true;

    public virtual void GoBack()
    {
    }

    protected override void Update()
    {
        if (hasResumed)
            CheckAbsence();
        if (Input.WasBackPressed)
            ExecuteBackButton();
    }

    protected override void OnDestroy()
    {
        BackButtonSystem.Instance.Remove(this);
        if (PopupSystem.InstanceOrNull is { } popups)
            popups.onCountChanged -= OnPopupCountChanged;
        if (clearAllSoundsOnDestroy)
            SoundSystem.InstanceOrNull?.StopAll();
        DownloadSystem.InstanceOrNull?.AbortAll();
        NumberCounter.InstanceOrNull?.KillAll(true);
    }

    protected override void OnApplicationQuit() => MyInfo.SlotGame?.SaveNewSlotInfoList();

    protected override void OnApplicationPause(bool paused)
    {
        if (paused)
        {
            pauseTime = Clock.UtcNow;
            MyInfo.SlotGame?.SaveNewSlotInfoList();
            KeltroPrefs.SendWaitingValues();
            return;
        }
        NotificationSystem.Instance.ClearAllDeliveredNotifications();
        if (MyInfo.ID.Length > 0)
            KeltroNotifications.ReleaseNotificationLog();
        hasResumed = true;
    }

    protected override void OnApplicationFocus(bool focused)
    {
        KeltroNotifications.SetNotifications(!focused);
        DeepLinkSystem.Instance.ApplicationFocus(focused);
    }

    protected void OnPopupCountChanged(int count)
    {
        if (count < 1)
            CameraDisabler.Clear();
    }

    protected void RestartApplication() => SceneSystem.LoadIntro();

    /// <summary>The clock only moves with the first frame after a pause.</summary>
    void CheckAbsence()
    {
        hasResumed = false;
        if (pauseTime is { } left && (int)(Clock.UtcNow - left).TotalMinutes >= APPLICATION_RESTART_MIN)
            RestartApplication();
    }

    static void ExecuteBackButton()
    {
        if (!TutorialSystem.Instance.IsInPlay && !LoadingScreenSystem.Instance.IsLoading)
            BackButtonSystem.Instance.Back();
    }
}
