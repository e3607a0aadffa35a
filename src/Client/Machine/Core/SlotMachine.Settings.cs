namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>What a machine's template decides. Times are in seconds.</summary>
partial class SlotMachine
{
    /// <summary>The layer of popups that don't cover the whole screen.</summary>
    public string DEFAULT_LAYER = "Default";

    /// <summary>The count-up of a mini win without a jingle.</summary>
    public float MINI_COINSHOWER_DURATION = 5;

    /// <summary>The bar shows the summary anew after each spin.</summary>
    public bool updateSummary = true;

    /// <summary>What the bar says while nothing is won; with <see cref="useLineFormatSummary"/> a format for the line bet.</summary>
    public string summary = "GOOD LUCK";
    public LetterCase summaryLetterCase = LetterCase.Lower;
    public bool useLineFormatSummary;

    /// <summary>How many lines the summary's line bet is reckoned for.</summary>
    public long summaryLines = 1;

    public ResetJackpotCoins resetJackpotCoins = ResetJackpotCoins.Idle;
    public bool showFreespinCounting = true;

    /// <summary>The reels' speed at the start of each spin.</summary>
    public float defaultReelTimeRate = 1;

    /// <summary>The reels' speed after the player has stopped them.</summary>
    public float forceStopReelTimeRate = 1;

    /// <summary>The main reels; the size of the result grid is theirs.</summary>
    public ReelGroup reelGroup;

    public UpdateNextReelType updateNextReelType = UpdateNextReelType.ResultEnd;

    /// <summary>The pause after each result in auto spin.</summary>
    public float AutoSpinInterval = 0.1f;

    /// <summary>The pause after each result in free spins.</summary>
    public float FreeSpinInterval = 0.1f;

    /// <summary>A new bet may come with symbols to show.</summary>
    public bool changeSymbolsByTotalbet = true;

    /// <summary>The symbols from before free spins come back after them.</summary>
    public bool saveSymbolsBeforeFreespins = true;
    public bool saveSymbolsWithValues;

    /// <summary>The strips from before free spins come back as well.</summary>
    public bool saveSymbolsWithReels;

    public bool muteBgmWhenFreeSpinPopupOpens = true;
    public bool muteBgmWhenExtraPopupOpens = true;

    /// <summary>Before the result of free spins.</summary>
    public float freespinResultDelay = 0.6f;

    /// <summary>A big win of all free spins together gets a popup of its own.</summary>
    public bool showTotalFreeSpinBigwin = true;

    /// <summary>After that popup.</summary>
    public float freespinResultBigwinDelay = 0.5f;

    /// <summary>Before the result of respins that are paid together.</summary>
    public float respinResultDelayForAllSpins = 0.5f;

    /// <summary>Scatters count on one main row only.</summary>
    public bool enableScatterOnRow;
    public int scatterRowIndex;

    /// <summary>Before new strips take over.</summary>
    public float reelChangeDelay;

    public WinningLinesRepeatType repeatWinningLines = WinningLinesRepeatType.AllLines | WinningLinesRepeatType.SingleLine;

    /// <summary>A win without cells gets no time of its own when lines are shown one by one.</summary>
    public bool skipRepeatWinningSingleLineWithoutPos;

    /// <summary>Jackpots of higher grades are shown like other wins.</summary>
    public int enabledJackpotGrade = 5;

    /// <summary>Only normal jackpots are shown as such.</summary>
    public JackpotWinType jackpotWinType = JackpotWinType.Normal;

    /// <summary>Sticky symbols keep their look when wins are shown.</summary>
    public bool ignoreStickySymbolsLineWin;

    /// <summary>Wins that are left out when lines are shown.</summary>
    public PaylineIgnoreType paylineIgnoreType;

    /// <summary>The wins of features count as line wins.</summary>
    public bool includeFeatureToLineWin;

    public float hitDelayTime;
    public float bigwinDelayTime = 0.3f;

    /// <summary>Between the symbols and the popup of a big win.</summary>
    public float bigwinHitDelayTime;
    public float jackpotDelayTime = 1;

    /// <summary>Between the symbols and the popup of a jackpot.</summary>
    public float jackpotHitDelayTime;

    /// <summary>How long the symbols of a win are shown.</summary>
    public float hitAnimationTime = 2;

    /// <summary>The least of it while spins follow each other by themselves.</summary>
    public float hitAnimationTimeInAuto = 1;

    public float scatterHitDelayTime = 0.5f;
    public float scatterHitAnimationTime = 2;
    public float linkHitDelayTime = 0.5f;
    public float linkHitAnimationTime = 2;

    /// <summary>Looks that symbols keep when a win is about to be shown.</summary>
    [Authored(Optional = true)] public SymbolVisualType[]? keepVisualTypesWhenHit;

    /// <summary>The count-up of a normal win, and of those that had a popup.</summary>
    public float winCoinDuration = 1.3f;

    public bool fullSizeBigwinPopup = true;
    public bool fullSizeJackpotPopup = true;
    public bool fullSizeFreeGamePopup = true;
    public bool fullSizeExtraSpinPopup = true;
    public bool fullSizeResultWinPopup = true;
    public bool fullSizeResultLosePopup = true;
    public bool fullSizeChoicePopup = true;

    public MachineItemsStopType machineItemsStopType = MachineItemsStopType.All;

    /// <summary>The items in their order; without any they are looked for below the machine.</summary>
    public MachineItem[] machineItems = [];

    public HoldType holdType = HoldType.Off;
    public bool useShare;
    public bool useVibrate;

    /// <summary>From a win until its result can be skipped.</summary>
    public float RESULT_SKIP_DELAY;

    public bool ShowFreespinCounting => showFreespinCounting;

    public float DefaultReelTimeRate => defaultReelTimeRate;

    public float ForceStopReelTimeRate => forceStopReelTimeRate;
}
