namespace SlotGame.UI;

using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>What the authored bar decides. Times are in seconds.</summary>
partial class BottomUI
{
    /// <summary>The part that slides in and out.</summary>
    public Transform root;
    public float hidePosY = -250;

    /// <summary>How long the spin button is held until the auto-spin menu opens.</summary>
    public float autoSpinInterval = 2;

    /// <summary>The host may put an icon of its own in its place.</summary>
    public Button paytableButton;

    /// <summary>Numbers are shortened.</summary>
    public bool useKMB;

    public float balanceDuration = 0.5f;
    public Text? balanceText;

    public Button spinButton;

    /// <summary>Tells of auto spins, which features don't have.</summary>
    public SceneObject? autoSpinHint;

    /// <summary>Without one the spin button stays, and can't be pressed while the reels stop.</summary>
    public Button? stopButton;
    public ButtonSpriteInfo normalSpinButtonSpriteInfo = new();
    public ButtonSpriteInfo featureSpinButtonSpriteInfo = new();
    public ButtonSpriteInfo normalStopButtonSpriteInfo = new();
    public ButtonSpriteInfo featureStopButtonSpriteInfo = new();

    /// <summary>Light that passes over the spin button when it has been waiting for a while.</summary>
    [Plays(LightTrigger)] public Animator? spinButtonLightAnim;
    public float spinButtonLightAnimStartDelay = 1;
    public float spinButtonLightAnimInterval = 5;

    /// <summary>Takes the spin button's place during auto spin, and ends it.</summary>
    public Button autoSpinButton;
    public Text autoSpinCountText;

    public CanvasGroup winCoinsRoot;
    public Text currentWinCoins;
    public Text totalWinCoins;

    /// <summary>Stands in for the win of a single spin where only the total counts.</summary>
    public Image totalWinImage;
    public SceneObject winCoinEffect;
    public SceneObject winCoinShowerEffect;
    public SceneObject winCoinShowerBgEffect;
    public SoundPlayer coinShowerSFX;

    public CanvasGroup summaryRoot;
    public Text summaryText;

    [Plays(nameof(SummaryAnimType.Default), nameof(SummaryAnimType.Blink), nameof(SummaryAnimType.Transition),
        nameof(SummaryAnimType.Highlight1), nameof(SummaryAnimType.Highlight2), nameof(SummaryAnimType.Highlight3))]
    public Animator? summaryAnimator;

    public RectTransform betRoot;
    public RectTransform? betButtonsRoot;
    public Button betUpButton;
    public Button betDownButton;
    public Button maxBetButton;
    public Text totalBetText;
    public Image totalBetImage;

    /// <summary>Takes the total bet's place while an average bet is in force.</summary>
    public Image? averageBetImage;
    public Text? averageBetText;

    public BetFrespinDisplayType betFrespinDisplayType = BetFrespinDisplayType.Size;
    public float betNormalWidth = 300;
    public float betNormalTextWidth = 200;
    public float betFeatureWidth = 220;
    public float betFeatureTextWidth = 200;
    public SceneObject? betFreeRoot;
    public Text? totalBetFreeText;

    public SceneObject freespinRoot;
    public Text FreeSpinText;

    /// <summary>The auto-spin menu, and what keeps touches from the rest meanwhile.</summary>
    public SceneObject settingRoot;
    public SceneObject settingBlock;
    [Plays("Open", "Close")] public Animator settingAnimator;
    public string settingOpenTrigger = "Open";
    public string settingCloseTrigger = "Close";

    /// <summary>The menu's way out.</summary>
    public float settingDisableDuration = 0.2f;

    /// <summary>Between the choice in the menu and the first spin.</summary>
    public float settingAutoSpinDelay = 0.1f;
}
