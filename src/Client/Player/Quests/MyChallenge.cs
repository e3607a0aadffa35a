namespace Keltro.User;

/// <summary>The goals that come with levels.</summary>
public class MyChallenge : IDisposable
{
    public void Update(ChallengeData? data)
    {
    }

    public void Dispose()
    {
    }
}
