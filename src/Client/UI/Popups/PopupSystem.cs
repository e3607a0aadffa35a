namespace SlotGame.Popup;

using Pelmora.Engine;

/// <summary>
/// The one queue through which every popup of the game is loaded, stacked and closed. Requests are taken one at a time;
/// whatever goes wrong with one of them, the next one gets its turn.
/// </summary>
public sealed partial class PopupSystem : CanvasSingleton<PopupSystem>
{
    public const float DEFAULT_BG_ALPHA = 0.5f;

    /// <summary>With so many popups open or on their way, no request is taken any more.</summary>
    public const int MAX_POPUP_COUNT = 30000;

    public delegate void PopupCountDelegate(int count);

    /// <summary>Requests that the queue hasn't taken yet.</summary>
    readonly Queue<PopupInfo> popupLoadBuffer = new();

    /// <summary>Popups that are open or on their way, the top one last.</summary>
    readonly List<PopupInfo> popupInfoList = [];

    /// <summary>Sequenced requests whose turn hasn't come yet.</summary>
    readonly List<PopupInfo> sequencePopupInfoList = [];

    PopupInfo? currentSequencePopupInfo;
    int popupCount;

    /// <summary>Raised with every recount, whether the count is a new one or not.</summary>
    public event PopupCountDelegate? onCountChanged;

    public event Action<PopupBehaviour>? onPopupOpen;

    public event Action<PopupBehaviour>? onPopupStartClosing;

    public event Action<PopupBehaviour>? onPopupClose;

    public event Action? onSequeneceAllComplete;

    /// <summary>Popups that are open or on their way. While there are any, the game behind them holds back.</summary>
    public int Count => popupCount;

    /// <summary>How many sequenced popups still wait for their turn.</summary>
    public int GetSequceCount() => sequencePopupInfoList.Count;

    /// <summary>Whether a popup of that name in its bundle is open or on its way.</summary>
    public bool IsOpen(string name) => popupInfoList.Exists(info => info.assetBundleObject == name);

    public bool IsOpen<T>() where T : PopupBehaviour => popupInfoList.Exists(info => info.Instance is T);

    internal bool IsOpen(PopupBehaviour popup) => Find(popup) is not null;

    /// <summary>Whether the top popup is of that kind, or the one below it while the top one doesn't show yet.</summary>
    public bool IsPeek<T>() where T : PopupBehaviour
    {
        if (popupInfoList.Count == 0)
            return false;
        PopupBehaviour? top = popupInfoList[^1].Instance;
        if (top is T)
            return true;
        bool isTopShown = top is { SceneObject.ActiveInHierarchy: true };
        return !isTopShown && popupInfoList.Count > 1 && popupInfoList[^2].Instance is T;
    }

    void Recount()
    {
        popupCount = popupInfoList.Count(info => !info.ignoreCount);
        foreach (PopupCountDelegate listener in Delegate.EnumerateInvocationList(onCountChanged))
            Run(() => listener(popupCount));
    }

    PopupInfo? Find(PopupBehaviour popup) => popupInfoList.Find(info => info.Instance == popup);

    void Tell(Action<PopupBehaviour>? listeners, PopupBehaviour popup)
    {
        foreach (Action<PopupBehaviour> listener in Delegate.EnumerateInvocationList(listeners))
            Run(() => listener(popup));
    }

    /// <summary>Calls what belongs to others, whose errors must not stop the queue. False when there was one.</summary>
    bool Run(Action? callbacks)
    {
        bool isFine = true;
        foreach (Action callback in Delegate.EnumerateInvocationList(callbacks))
        {
            try { callback(); }
            catch (Exception e)
            {
                Log.Exception(e, this, "a popup's callback");
                isFine = false;
            }
        }
        return isFine;
    }
}
