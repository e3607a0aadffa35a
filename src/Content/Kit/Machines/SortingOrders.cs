namespace Pelmora.Content;

/// <summary>What covers what on a machine, from back to front. Between two of them is room for a machine's own things.</summary>
public static class SortingOrders
{
    public const int Background = -100;
    public const int ReelGround = -50;
    public const int Symbol = 0;

    /// <summary>Darkens the symbols that don't win.</summary>
    public const int Dim = 20;
    public const int Line = 30;
    public const int WinningSymbol = 40;
    public const int Frame = 60;
    public const int Display = 100;
    public const int Effect = 120;
}
