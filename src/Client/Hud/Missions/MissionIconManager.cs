namespace Keltro.UI;

using Keltro.Game;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.UI;

/// <summary>
/// The mission icons of one bar. In lobbies and popups one of them is chosen; while a machine is played, those that belong
/// to it take turns.
/// </summary>
public partial class MissionIconManager : Component, IGameUiElement
{
    /// <summary>Whether displays may deal with the end of their time. Off in lobbies, where nothing takes turns.</summary>
    public bool checkTimeout;

    /// <summary>One of each kind.</summary>
    public List<BaseMissionIcon> missionIcons = [];

    /// <summary>How long the icons stay.</summary>
    public List<MissionIconSpinDuration> dailyMissionDurations = [];
    public List<MissionIconSpinDuration> tidorBlitzDurations = [];

    readonly List<BaseMissionIcon> missionIconsInPlay = [];
    readonly Dictionary<MissionIconType, BaseMissionIcon> missionIconDict = [];
    readonly Dictionary<(MissionIconType Type, MissionIconManagerState State), float> allDurations = [];
    SlotMachine? slotMachine;
    bool initOnce;
    bool isInShow;
    bool isInSetup;
    bool beginOnce;
    bool hasSwitched;

    /// <summary>The icon that is shown and the one to be shown next: the same while nothing is to change.</summary>
    BaseMissionIcon? shown;
    BaseMissionIcon? next;

    public IReadOnlyList<BaseMissionIcon> MissionIcons => missionIcons;

    /// <summary>Words about missions can be seen.</summary>
    public bool IsTelling => missionIcons.Exists(icon => icon.IsTelling);

    public RectTransform CachedTransform => RectTransform;

    public DailyMissionIcon DailyMissionIcon { get; private set; }

    static bool IsMissionIconsInLock => BaseMissionDisplay.IsFeatureInLock;

    public BaseMissionIcon GetIcon(MissionIconType type) => missionIconDict[type];

    /// <summary>Whether icons take turns.</summary>
    public bool IsInPlay() => playRoutine is not null;

    public BaseMissionIcon? GetActiveMissionIcon() => shown;

    public void Initialize(GameUI gameUI, TopUI topUI)
    {
    }

    public void Show(bool animation)
    {
        isInShow = true;
        CheckToPlay();
    }

    public void Hide(bool animation) => isInShow = false;

    /// <summary>For a lobby or a popup, where one icon is chosen.</summary>
    public void Setup()
    {
        isInSetup = true;
        Init();
        ResetDisplays();
        RemoveListeners();
        AddListeners();
        if (GetComponentInParent<BottomUI>() is not null)
            Register();
    }

    /// <summary>For the bar of a machine, where icons take turns.</summary>
    public void Setup(SlotMachine? slotMachine)
    {
        this.slotMachine = slotMachine;
        Setup();
        CheckToPlay();
    }

    /// <summary>The missions have just opened.</summary>
    public void Unlock()
    {
        AddMissionIcons();
        ShowFirst(missionIconsInPlay[0]);
        CheckToPlay();
    }

    protected override void OnDisable()
    {
        isInShow = isInSetup = beginOnce = false;
        slotMachine = null;
        StopPlaying();
    }

    void Init()
    {
        if (initOnce)
            return;
        initOnce = true;
        for (int i = 0; i < missionIcons.Count; i++)
        {
            BaseMissionIcon icon = missionIcons[i];
            icon.SceneObject.SetActive(true);
            icon.Init(slotMachine, i);
            missionIconDict[icon.Type] = icon;
        }
        DailyMissionIcon = (DailyMissionIcon)GetIcon(MissionIconType.DailyMission);
        foreach (MissionIconSpinDuration item in dailyMissionDurations)
            allDurations[(MissionIconType.DailyMission, item.state)] = item.duration;
        foreach (MissionIconSpinDuration item in tidorBlitzDurations)
            allDurations[(MissionIconType.TidorBlitz, item.state)] = item.duration;
    }

    void ResetDisplays()
    {
        foreach (BaseMissionIcon icon in missionIcons)
        {
            icon.Display!.Reset();
            icon.Display.CheckTimeout = () => checkTimeout && icon.CanvasGroup.alpha == 1;
        }
    }

    void RemoveListeners()
    {
        foreach (BaseMissionIcon icon in missionIcons)
        {
            icon.Button.OnClick.Remove(icon.Click);
            (icon.OnActive, icon.OnSwitch, icon.OnUpdate, icon.OnRemove) = (null, null, null, null);
            icon.Display!.OnTimeout = null;
        }
    }

    void AddListeners()
    {
        foreach (BaseMissionIcon icon in missionIcons)
        {
            icon.Button.OnClick.Add(icon.Click);
            (icon.OnActive, icon.OnSwitch, icon.OnUpdate, icon.OnRemove) =
                (_ => OnActive(icon), OnSwitch, OnUpdate, () => OnRemove(icon.Type));
            icon.Display!.OnTimeout = OnTimeout;
        }
    }

    /// <summary>
    /// An icon wants to be seen: its turn comes with the next frame. The daily mission may have left its place to the event yesterday, and
    /// the player waits for its reward.
    /// </summary>
    void OnActive(BaseMissionIcon icon)
    {
        if (!missionIconsInPlay.Contains(icon))
            AddMissionIcons();
        next = icon;
    }

    void OnSwitch(MissionIconType type)
    {
        next = GetIcon(type);
        ShowNext();
    }

    /// <summary>A time that turns out to be over changes the list.</summary>
    void OnUpdate()
    {
        foreach (BaseMissionIcon icon in missionIconsInPlay.ToArray())
            icon.Display!.Show(false);
    }

    void ShowNext()
    {
        hasSwitched = shown != next;
        shown = next;
        foreach (BaseMissionIcon icon in missionIcons)
        {
            icon.CanvasGroup.alpha = 0;
            icon.CanvasGroup.interactable = false;
        }
        if (shown is null)
            return;
        shown.CanvasGroup.alpha = 1;
        shown.CanvasGroup.interactable = true;
        shown.Transform.SetAsLastSibling();
        shown.Display!.SceneObject.SetActive(true);
    }
}
