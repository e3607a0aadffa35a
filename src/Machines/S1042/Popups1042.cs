namespace SlotGame.Machine.S1042;

using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Announces the link, whose cells are set up behind it as it closes.</summary>
[Plays(ON_CLICK_TRIGGER, Calls = [nameof(SetIdle)])]
public sealed class LinkStartPopup1042 : IntroGuardedPopup
{
    public const string ON_CLICK_TRIGGER = "Click";

    Action? onLinkInit;

    protected override string CloseTrigger => ON_CLICK_TRIGGER;

    public void Initialize(Action onLinkInit, bool enableAutoClose, bool useVibrate)
    {
        this.onLinkInit = onLinkInit;
        Initialize(enableAutoClose, useVibrate);
    }

    public void SetIdle() => EndIntro();

    protected override void OnAccepted() => onLinkInit?.Invoke();
}

/// <summary>Announces the super link. Its golden piñata falls once the cells are set up.</summary>
[Plays(ON_CLOSE_TRIGGER, Calls = [nameof(SetLinkInit)])]
public sealed class LinkSuperStartPopup1042 : IntroGuardedPopup
{
    public const string ON_CLOSE_TRIGGER = "Close";

    Action? onLinkInit, onLinkClick;

    protected override string CloseTrigger => ON_CLOSE_TRIGGER;

    public void Initialize(Action onLinkInit, Action onLinkClick, bool enableAutoClose, bool useVibrate)
    {
        this.onLinkInit = onLinkInit;
        this.onLinkClick = onLinkClick;
        Initialize(enableAutoClose, useVibrate);
    }

    public void SetLinkInit() => EndIntro();

    protected override void OnAccepted()
    {
        onLinkInit?.Invoke();
        onLinkClick?.Invoke();
    }
}

/// <summary>Says goodbye to the link with its sum, and goes by itself.</summary>
public sealed class LinkEndPopup1042 : FeaturePopup
{
    public Text winText;

    Action? onPlayBGM;

    public void Initialize(long win, Action? onPlayBGM, bool enableAutoClose, bool useVibrate)
    {
        this.onPlayBGM = onPlayBGM;
        winText.SetNumber(win, true);
        Initialize(enableAutoClose, useVibrate);
    }

    public void PlayBGM() => onPlayBGM?.Invoke();

    protected override void OnTimesUp() => Close();
}

/// <summary>What the free spins have won in all.</summary>
public sealed class FreespinResultPopup1042 : ResultWinPopup
{
    public float coinCountTime = 2.4f;

    public override void Initialize(long coins, bool enableAutoClose, Action? onShare)
    {
        base.Initialize(coins, enableAutoClose, onShare);
        Counting(coinCountTime);
    }
}

/// <summary>A jackpot, of the reels or of a block.</summary>
[Plays(Calls = [nameof(OnAppearBttuon), nameof(StartWinCoin)])]
public sealed class JackpotPopup1042 : WinSharePopup
{
    public SceneObject[] jackpotGrade = [];
    public SceneObject[] particles = [];

    /// <summary>Says that the amount includes line wins.</summary>
    public SceneObject lineBetText;

    public float fontSizeRegular = 92;
    public float fontSizeLarge = 76;

    /// <summary>From this amount on, the size for large amounts is used.</summary>
    public long LargeTextValue = 1_000_000_000;

    public SoundPlayer buttonSound;

    Action<long>? onWinCoin;
    float winCoinDuration;

    public void Open(int grade, long coin, bool isAutoClose, float winCoinDuration, bool isIncludeLineBet, Action? onShare, Action<long>? onWinCoin)
    {
        this.winCoinDuration = winCoinDuration;
        this.onWinCoin = onWinCoin;
        lineBetText.SetActive(isIncludeLineBet);
        jackpotGrade.ShowOnlyAt(grade);
        particles.ShowOnlyAt(grade);
        Begin(coin, isAutoClose, onShare);
    }

    public void OnAppearBttuon() => AllowClosing();

    public void StartWinCoin()
    {
        onWinCoin?.Invoke(WinCoin);
        jackpotCoin.FontSize = WinCoin < LargeTextValue ? fontSizeRegular : fontSizeLarge;
        CountUp(winCoinDuration);
    }

    protected override void Awake()
    {
        base.Awake();
        button.clicked.Add(buttonSound.Play);
        shareButton.clicked.Add(buttonSound.Play);
    }
}
