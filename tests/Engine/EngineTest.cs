namespace Pelmora.Engine.Tests;

using System.Collections;

/// <summary>A headless world for each test, which fails when an error was logged that the test didn't ask for.</summary>
public abstract class EngineTest : IDisposable
{
    readonly List<string> errors = [];
    readonly string folder = Directory.CreateTempSubdirectory("pelmora-tests-").FullName;

    protected EngineTest()
    {
        Log.ToConsole = false;
        Log.Written += Note;
        Folders.Root = folder;
        Host = new HeadlessHost();
    }

    protected HeadlessHost Host { get; set; }

    protected static List<string> Story { get; } = [];

    /// <summary>The errors so far; reading them makes them expected.</summary>
    protected string[] TakeErrors()
    {
        string[] taken = [.. errors];
        errors.Clear();
        return taken;
    }

    protected static string TakeStory()
    {
        string story = string.Join(' ', Story);
        Story.Clear();
        return story;
    }

    protected static Actor NewActor(string name = "actor", Transform? parent = null) => new SceneObject(name, parent).AddComponent<Actor>();

    public virtual void Dispose()
    {
        Host.Dispose();
        Log.Written -= Note;
        Story.Clear();
        if (Directory.Exists(folder))
            Directory.Delete(folder, true);
        Assert.Empty(errors);
        GC.SuppressFinalize(this);
    }

    void Note(LogEntry entry)
    {
        if (entry.Level == LogLevel.Error)
            lock (errors)
                errors.Add(entry.Text);
    }

    /// <summary>A component that only runs routines.</summary>
    public class Actor : Component
    {
        public IEnumerator Say(string word)
        {
            Story.Add(word);
            yield break;
        }
    }
}
