namespace Keltro.User;

/// <summary>The piggy bank.</summary>
public class MyPiggyBank : IDisposable
{
    public void Update(PiggyBankData? data)
    {
    }

    public void Update(PiggyBankStateData? data)
    {
    }

    public void Dispose()
    {
    }
}
