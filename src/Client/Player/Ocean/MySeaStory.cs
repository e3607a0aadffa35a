namespace Keltro.User;

/// <summary>The story of the current sea.</summary>
public class MySeaStory : IDisposable
{
    public void Update(SeaStoryData? data)
    {
    }

    public void Update(SeaStoryClaimData? data)
    {
    }

    public void Dispose()
    {
    }
}
