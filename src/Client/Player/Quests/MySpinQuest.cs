namespace Keltro.User;

/// <summary>The quest that counts spins.</summary>
public class MySpinQuest : IDisposable
{
    public void Update(SpinQuestData? data)
    {
    }

    public void Dispose()
    {
    }
}
