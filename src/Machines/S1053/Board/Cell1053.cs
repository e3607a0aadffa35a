/*
 * One cell of the card, which keeps a set of kind flags and passes calls on to the symbol that
 * matches them. New content arrives through UpdateBingoSymbol, which merges the flags, moves coins
 * between symbols where one replaces another, and then updates the symbol now shown.
 * SaveBingoSymbolInfo and LoadBingoSymbolInfo let the reward sequence turn a cell into coins and
 * bring its symbol back for another line.
 */
namespace SlotGame.Machine.S1053;

using System.Numerics;
using Pelmora.Engine;

using UpdateInfo = BingoSymbol1053.UpdateInfo;

/// <summary>A cell of the card. Its kind decides which of its three symbols shows.</summary>
public sealed class Cell1053 : Component
{
    public int cellIndex;
    public SortingGroup sortingGroup;
    public GoldSymbol1053 goldSymbol;
    public MiniGameSymbol1053 miniGameSymbol;

    /// <summary>Only the middle has one.</summary>
    public WheelSymbol1053? wheelSymbol;

    public ExtraManager1053 extraManager;
    public DirectPayManager1053 directPayManager;
    public Transform connectedReelTransform;

    CellType currentType;
    /// <summary>
    /// Holds one saved symbol. RemoveSymbol clears it, so a save can be loaded only once.
    /// </summary>
    UpdateInfo? restoreInfo;

    /// <summary>
    /// Cells are numbered row by row: with 5 columns, for example, index 7 is row 1, column 2.
    /// </summary>
    public (int Row, int Column) coordinate => (cellIndex / BingoFeature1053.COLS, cellIndex % BingoFeature1053.COLS);
    public bool isCellExpect { get; set; }
    public Vector3 Position => Transform.Position;

    /// <summary>
    /// The middle cell reports Wheel whatever has been stored, so setting its type has no visible
    /// effect.
    /// </summary>
    public CellType CurrentType
    {
        get => IsWheel ? CellType.Wheel : currentType;
        set => currentType = value;
    }

    bool IsWheel => coordinate == BingoFeature1053.WHEEL_TARGET;
    BingoSymbol1053? Shown => GetBingoSymbol(CurrentType);

    public static CellType JudgeCellType(BingoSymbolType type) => type switch
    {
        >= BingoSymbolType.Grand and <= BingoSymbolType.Mini => CellType.Jackpot,
        >= BingoSymbolType.Red and <= BingoSymbolType.Green => CellType.MiniGame,
        >= BingoSymbolType.DirectPay1 and <= BingoSymbolType.DirectPay8 => CellType.DirectPay,
        BingoSymbolType.Wheel => CellType.Wheel,
        _ => CellType.Empty,
    };

    /// <summary>
    /// Coins add the DirectPay flag to the type's own kind: a jackpot with 500 coins is Jackpot and
    /// DirectPay, without coins just Jackpot.
    /// </summary>
    public static CellType JudgeCellType(UpdateInfo info) => JudgeCellType(info.type) | (info.addCoins + info.targetCoins > 0 ? CellType.DirectPay : CellType.Empty);

    /// <summary>
    /// MiniGame is tested first, because a ball that holds coins also has the DirectPay flag and
    /// would otherwise show as gold.
    /// </summary>
    public BingoSymbol1053? GetBingoSymbol(CellType type) =>
        type.HasFlag(CellType.MiniGame) ? miniGameSymbol : type == CellType.Wheel ? wheelSymbol : type == CellType.Empty ? null : goldSymbol;

    public void InitializeBingoSymbol(UpdateInfo info, bool isPlusDP)
    {
        // Set before the update, so that a new ball is not taken for one that replaces a gold
        // symbol and draws coins from it.
        CurrentType = JudgeCellType(info);
        if (CurrentType != CellType.Empty)
            UpdateBingoSymbol(CreateType.Strong, info, isPlusDP);
    }

    /// <summary>A jackpot replaces a mini game and a mini game the gold symbol; each takes the other's coins over.</summary>
    public void UpdateBingoSymbol(CreateType createType, UpdateInfo info, bool isExtra = false)
    {
        CellType incoming = JudgeCellType(info);
        bool hasGame = CurrentType.HasFlag(CellType.MiniGame);
        // The match is exact, so only a symbol that brings no coins takes the old ones over. When
        // a ball without coins lands on 300 gold coins, the gold symbol is emptied and the ball
        // shows 300.
        if (!info.isForceDirectPay && incoming == (hasGame ? CellType.Jackpot : CellType.MiniGame))
        {
            BingoSymbol1053 replaced = hasGame ? miniGameSymbol : goldSymbol;
            // Read before Remove, which sets the coins to 0.
            info = info with { addCoins = replaced.GetCoins() };
            replaced.Remove();
            CurrentType &= ~(CellType.MiniGame | CellType.Jackpot);
        }

        // Forced direct pay drops the other flags, and so the jackpot. The type has to change
        // before Shown is used, because Shown picks the symbol by it.
        CurrentType = info.isForceDirectPay ? CellType.DirectPay : CurrentType | incoming;
        Shown?.UpdateSymbol(createType, info, isExtra);
    }

    /// <param name="forceCoins">Below 1, the cell gains its own multiple of the line bet.</param>
    public void HitBomb(bool isExtra, long forceCoins)
    {
        // With a line bet of 20 and a multiple of 5, the cell gains 100.
        long coins = forceCoins >= 1 ? forceCoins : directPayManager.GetDirectPay(extraManager.extra.directPayMultiple2D[coordinate.Row, coordinate.Column]);
        // Needed for an amount of 0, which would be judged Empty and leave an empty cell without a
        // symbol to update.
        CurrentType |= CellType.DirectPay;
        UpdateBingoSymbol(CreateType.Normal, new(BingoSymbolType.None, coins), isExtra);
    }

    public void RemoveSymbol()
    {
        goldSymbol.Remove();
        miniGameSymbol.Remove();
        wheelSymbol?.Remove();
        CurrentType = CellType.Empty;
        restoreInfo = null;
    }

    public long GetCoins() => Shown?.GetCoins() ?? 0;

    public void ShowCoins(long coins) => Shown?.ShowCoins(coins);

    public int GetJackpotGrade() => CurrentType.HasFlag(CellType.Jackpot) ? goldSymbol.GetJackpotGrade() : -1;

    public void Bingo()
    {
        SetOrderByType(IsWheel ? CellOrderType.WheelHit : CellOrderType.Hit);
        Shown?.Bingo();
    }

    public void NotBingo()
    {
        SetOrderByType(IsWheel ? CellOrderType.Wheel : CellOrderType.Normal);
        Idle();
    }

    public void Idle() => Shown?.Idle();

    public void Reward() => Shown?.Reward();

    public void PlusCoins() => Shown?.PlusCoins();

    public void IntroFeature()
    {
        SetOrderByType(CellOrderType.InOutro);
        Shown?.IntroFeature();
    }

    public void OutroFeature()
    {
        SetOrderByType(CellOrderType.InOutro);
        Shown?.OutroFeature();
    }

    public void SetOrderByType(CellOrderType orderType) => sortingGroup.sortingOrder = (int)orderType;

    /// <summary>
    /// Copies the values, as Info itself changes later. The coins go in as targetCoins, so loading
    /// replaces and does not add. With no symbol shown, nothing is kept.
    /// </summary>
    public void SaveBingoSymbolInfo() => restoreInfo = Shown?.GetInfo() is { } info ? new(info.type, 0, info.coins) : null;

    public void LoadBingoSymbolInfo()
    {
        if (restoreInfo is not { } saved)
            return;
        // saved is a copy, so it outlives the clearing here. For the middle cell the removal is
        // enough, since it puts the wheel back.
        RemoveSymbol();
        if (!IsWheel)
            InitializeBingoSymbol(saved, false);
    }
}
