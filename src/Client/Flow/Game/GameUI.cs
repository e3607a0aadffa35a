namespace Keltro.Game;

using System.Numerics;
using Keltro.Scene;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.UI;
using ChallengeType = Keltro.User.MyChallenge.ChallengeType;

/// <summary>
/// Everything around the machine while it is played: the top bar, the widgets at the sides, and what follows a spin when it
/// has brought the player a level or a reward.
/// </summary>
public partial class GameUI : Component
{
    const float ReferenceWidth = 1280;
    const float ReferenceHeight = 720;

    static readonly TopUiItem[] topUiItems =
    [
        TopUiItem.Home, TopUiItem.Profile, TopUiItem.Coin, TopUiItem.Shop, TopUiItem.Level,
        TopUiItem.PiggyBankGroup, TopUiItem.PiggyBank, TopUiItem.Setting,
    ];

    /// <summary>Whether the player can do anything at all.</summary>
    public CanvasGroup canvasGroup;
    public HitTester graphicRaycaster;
    public SlotCanvasScaler? canvasScaler;
    public RectTransform topUiRoot;

    /// <summary>Where the machine's own bar goes.</summary>
    public RectTransform bottomUiRoot;

    /// <summary>Covers the edges until the screen has turned.</summary>
    public SceneObject? portraitLetterbox;
    public MissionIconManager missionIconManager;
    public BetNoticePanel betNoticePanel;
    public MaxBetNoticePanel maxBetNoticePanel;
    public GameChallenge gameChallenge;
    public WinBroadcast winBroadcast;
    public SpinQuestBanner spinQuestBanner;
    public RandomBonus randomBonus;
    public GameUnlockController unlockController;
    public FishPot fishPot;

    SlotMachine slotMachine;
    SceneObject root;

    public TopUI TopUI { get; private set; }

    public RectTransform BottomUI => bottomUiRoot;

    public BetNoticePanel BetNotice => betNoticePanel;

    public MaxBetNoticePanel MaxBetNotice => maxBetNoticePanel;

    public RandomBonus RandomBonus => randomBonus;

    public GameUnlockController UnlockController => unlockController;

    /// <param name="root">The widgets below it belong to the interface.</param>
    public void Initialize(SceneObject root)
    {
        this.root = root;
        SetupCanvas();
        SetupTopUI();
        foreach (IGameUiElement element in FindElements())
            element.Initialize(this, TopUI);
        gameChallenge.OnChallengeComplete += OnChallengeComplete;
        randomBonus.Initialize(TopUI, fishPot);
        portraitLetterbox.OrNull()?.SetActive(false);
    }

    /// <summary>The machine has been set up and has its bar. Mission icons that are hidden leave the pay table's button its place.</summary>
    public void SetSlotMachine(SlotMachine slotMachine)
    {
        this.slotMachine = slotMachine;
        if (missionIconManager.SceneObject.ActiveSelf)
            slotMachine.MachineUI.OrNull()?.SetupExternalIcon(missionIconManager.CachedTransform);
        missionIconManager.Setup(slotMachine);
        winBroadcast.MustWait = () => !slotMachine.IsInPlainPlay || PopupSystem.Instance.Count > 0 || missionIconManager.IsTelling;
        StartIdleTimer();
    }

    public void SetXP(float fraction, bool animation) => TopUI.LevelHUD.SetXP(fraction, animation);

    public void SetXP(double baseXP, double currXP, double nextXP, bool animation) =>
        TopUI.LevelHUD.SetXP(baseXP, currXP, nextXP, animation);

    /// <summary>Returns whether it was interactable before.</summary>
    public bool SetInteractable(bool value)
    {
        bool before = canvasGroup.interactable;
        canvasGroup.interactable = canvasGroup.blocksTouches = value;
        return before;
    }

    public void SetRaycast(bool isOn) => graphicRaycaster.Enabled = isOn;

    /// <summary>Counted, as the machine counts.</summary>
    public void PauseMachine(bool value) => slotMachine.SetPause(value);

    public void GoLobby() => SceneSystem.LoadLobby();

    /// <summary>Shows who clapped for the win that the others know under this time stamp.</summary>
    public void WinCongrats(long timeStamp)
    {
        if (timeStamp > 0 && gameChallenge.IsChallengeComplete(ChallengeType.Broadcast))
            winBroadcast.PlayWinCongrats(timeStamp);
    }

    protected override void Start()
    {
        if (TopUI.Exists())
            AlignUnlockViews();
    }

    protected override void OnDestroy()
    {
        if (TopUI.Exists())
            TopUI.LevelHUD.LevelUpResultView.SetFishPot(null);
    }

    /// <summary>The player leaves, and the bar goes back to where it was borrowed.</summary>
    void OnSceneExit()
    {
        if (!TopUI.Exists())
            return;
        TopUI.OnHomeButtonClicked -= GoLobby;
        TopUI.OnPayTable.RemoveAll();
        TopUISystem.Instance.Return(TopUI);
    }

    void SetupCanvas()
    {
        canvasScaler = canvasScaler.OrNull() ?? SceneObject.GetOrAddComponent<SlotCanvasScaler>();
        canvasScaler.SetReferenceSize(ReferenceWidth, ReferenceHeight);
        canvasScaler.SetOrientation(ScreenSystem.IsLandscape ? SlotOrientationType.Landscape : SlotOrientationType.Portrait);
        canvasScaler.UpdateCanvas();
        if (!ScreenSystem.IsPortrait)
            return;
        foreach (SafePanel panel in GetComponentsInChildren<SafePanel>(true))
            panel.direction = SafePanel.Direction.Vertical;
    }

    void SetupTopUI()
    {
        TopUI = TopUISystem.Instance.Get(topUiRoot, ScreenSystem.IsLandscape, bgVisible: true);
        TopUI.Transform.SetAsFirstSibling();
        TopUI.Use(topUiItems);
        TopUI.OrderAsDefault();
        TopUI.SetSettingMenuItemType(
            TopUI.SettingMenuItemType.Help | TopUI.SettingMenuItemType.System | TopUI.SettingMenuItemType.Paytable);
        TopUI.LevelHUD.LevelUpResultView.SetFishPot(fishPot);
        TopUI.OnHomeButtonClicked += GoLobby;
    }

    List<IGameUiElement> FindElements() => root.GetComponentsInChildren<IGameUiElement>(true);

    /// <summary>Announcements hang below the experience gauge, wherever that is.</summary>
    void AlignUnlockViews()
    {
        RectTransform controller = unlockController.CachedTransform;
        foreach (Transform child in controller.Children)
        {
            RectTransform view = (RectTransform)child;
            view.Pivot = view.Pivot with { X = 0.5f };
            view.AnchoredPosition = view.AnchoredPosition with { X = 0 };
        }
        RectTransform gauge = TopUI.LevelHUD.XpGaugeTransform;
        float height = controller.AnchoredPosition.Y;
        controller.Position = gauge.TransformPoint(new Vector3(gauge.Rect.Center, 0)) with { Z = controller.Position.Z };
        controller.AnchoredPosition = controller.AnchoredPosition with { Y = height };
    }

    void OnChallengeComplete(ChallengeType challenge)
    {
        if (challenge == ChallengeType.Broadcast)
            WinCongrats(MyInfo.myWinNotiTimeStamp);
    }
}
