namespace Keltro.User;

/// <summary>The daily bonus, and the presents for players who come back.</summary>
public class MyCasinoBonus : IDisposable
{
    public void Update(CasinoBonusData? data)
    {
    }

    public void Update(int[]? types, long[]? values)
    {
    }

    public void Dispose()
    {
    }
}
