/*
 * Keeps the piggy bank's coins, prices and two flags, full and on sale, and tells listeners when a
 * flag flips. Replies fill it through the two Update methods, one for the content and one for the
 * state. Between replies the ticks of GlobalTime end a sale whose time is up. The constructor
 * subscribes to that clock, so Dispose must be called to let go of it.
 */
namespace Keltro.User;

using Nibo;

/// <summary>Coins that gather while the player spins, to be bought in one piece.</summary>
public class MyPiggyBank : IDisposable
{
    readonly GlobalTime globalTime = GlobalTime.Instance;

    public MyPiggyBank() => globalTime.onUpdate += OnServerTimeUpdate;

    public delegate void BoolDelegate(bool value);

    public event BoolDelegate? OnMaxChanged;

    public event BoolDelegate? OnSaleChanged;

    public long Coin { get; private set; }

    public string ProductID { get; private set; } = "";

    public float Price { get; private set; }

    public float SalePrice { get; private set; }

    public long EndSaleTimeStamp { get; private set; }

    /// <summary>No more coins go in.</summary>
    public bool IsMax { get; private set; }

    public bool IsSale { get; private set; }

    public void Update(PiggyBankData? data)
    {
        if (data is null)
            return;
        Coin = data.coin;
        ProductID = data.itemid ?? "";
        Price = data.price;
        SalePrice = data.sale_price;
    }

    public void Update(PiggyBankStateData? data)
    {
        if (data is null)
            return;
        if (data.IsMax != IsMax)
        {
            IsMax = data.IsMax;
            OnMaxChanged.Tell(listener => listener(IsMax));
        }
        // Stored before SetSale, so listeners of OnSaleChanged already read the new end.
        EndSaleTimeStamp = data.sale;
        SetSale(data.IsSale);
    }

    public void Dispose()
    {
        globalTime.onUpdate -= OnServerTimeUpdate;
        OnMaxChanged = null;
        OnSaleChanged = null;
    }

    void OnServerTimeUpdate(long serverTs)
    {
        // The end itself no longer belongs to the sale: with an end of 1000, the tick 999 leaves
        // it on and 1000 ends it.
        if (IsSale && serverTs >= EndSaleTimeStamp)
            SetSale(false);
    }

    void SetSale(bool value)
    {
        // Replies and ticks both come through here, and only a real change is told.
        if (value == IsSale)
            return;
        IsSale = value;
        OnSaleChanged.Tell(listener => listener(value));
    }
}
