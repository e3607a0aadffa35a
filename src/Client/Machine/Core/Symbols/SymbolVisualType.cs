namespace SlotGame.Machine;

/// <summary>The looks that a symbol can take on.</summary>
public enum SymbolVisualType
{
    Idle = 0,
    Hit = 1,
    Disable = 2,
    Spin = 3,
    Appear = 4,
    Stop = 5,
    Wild = 6,
    Sticky = 7,
    Jackpot = 8,
    Multiply = 9,
    Extra = 10,
    Etc1 = 11,
    Etc2 = 12,
    Etc3 = 13,
    Etc4 = 14,
    Etc5 = 15,
    Etc6 = 16,
    Etc7 = 17,
    Etc8 = 18,
    Etc9 = 19,
}
