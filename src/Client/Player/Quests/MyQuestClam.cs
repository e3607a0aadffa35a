namespace Keltro.User;

/// <summary>The mission of the clam.</summary>
public class MyQuestClam : IDisposable
{
    public void Update(QuestClamData? data)
    {
    }

    public void Dispose()
    {
    }
}
