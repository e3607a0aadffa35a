namespace Pelmora.Server.Data.Store;

/// <summary>How the piggy bank fills, and what breaking it costs.</summary>
public static class PiggyTable
{
    /// <summary>Of every bet, before the VIP class multiplies it.</summary>
    public const decimal Share = 0.4m;

    /// <summary>What is in a new one, at level 1.</summary>
    public const long Beginning = 2_000_000;

    /// <summary>What fits in, at level 1, before the VIP class multiplies it.</summary>
    public const long Full = 30_000_000;

    public const string Item = "piggy.bank";
    public const decimal Price = 4.99m;

    /// <summary>For a while after it has become full it is cheaper, and sold as another item.</summary>
    public const string SaleItem = "piggy.bank.sale";

    public const decimal SalePrice = 2.99m;
    public const int SaleHours = 24;
    public const int VipPoints = 150;
}
