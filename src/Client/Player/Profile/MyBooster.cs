namespace Keltro.User;

/// <summary>The two boosters that run for a time.</summary>
public class MyBooster : IDisposable
{
    public void Update(UserData? data)
    {
    }

    public void Dispose()
    {
    }
}
