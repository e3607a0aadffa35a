namespace SlotGame.Machine.S1053;

public enum FeatureType { None, Base, Free, FreeMega, FreeSuper, Bingo, MiniGame, Wheel }

public enum MiniGameType { None, Red, Purple, Blue, Green }

public enum FreespinPopupType { Normal, Mega, Super, Extra }

public enum TrailType { None, Bomb, ExtraBomb, Reward, PurpleReward, Scatter }

public enum BingoSymbolType
{
    None = -1,
    Grand = 21, Mega, Major, Minor, Mini,
    Wheel = 27,
    Red = 31, Purple, Blue, Green,
    DirectPay1 = 71, DirectPay2, DirectPay3, DirectPay4, DirectPay5, DirectPay6, DirectPay7, DirectPay8,
}

public enum BingoSymbolState { None = -1, Idle, Bingo }

/// <summary>How a symbol of the card shows that it has changed.</summary>
public enum CreateType { None, Normal, Strong }

[Flags]
public enum CellType { Empty = 0, DirectPay = 1, MiniGame = 2, Jackpot = 4, Wheel = 8 }

/// <summary>The card's dimmed panel lies between the cells at rest and those that are hit.</summary>
public enum CellOrderType { Normal = 15, Wheel = 16, Hit = 18, WheelHit = 19, InOutro = 20 }

public enum CheckType { None, Expect, Bingo }

public enum BingoEffectType { Vertical, Horizontal, DownDiagonal, UpDiagonal }

public enum InitializeBingoSymbolType { Normal, FreespinEnd }
