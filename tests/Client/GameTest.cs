namespace Pelmora.Tests;

using Keltro.LoadingScreen;
using Pelmora.Content;
using Pelmora.Engine;

/// <summary>
/// A new game without window and sound for each test, with a data folder of its own. Fails when an error was logged
/// that the test didn't ask for.
/// </summary>
public abstract class GameTest : IDisposable
{
    readonly List<string> errors = [];
    readonly string folder = Directory.CreateTempSubdirectory("pelmora-tests-").FullName;

    /// <summary>Developer scenes would else draw their content anew for each test.</summary>
    static GameTest() => Environment.SetEnvironmentVariable(ContentStore.FolderVariable, Checkout.ContentFolder());

    protected GameTest()
    {
        Log.ToConsole = false;
        Log.Written += Note;
        Folders.Root = folder;
        Host = new HeadlessHost();
    }

    protected HeadlessHost Host { get; private set; }

    /// <summary>What happened since the last look, in order.</summary>
    protected Story Story { get; } = new();

    /// <summary>Ends the program and starts it again with the same data folder.</summary>
    protected void Restart()
    {
        Host.Dispose();
        Host = new HeadlessHost();
    }

    /// <summary>The errors so far; reading them makes them expected.</summary>
    protected string[] TakeErrors()
    {
        lock (errors)
        {
            string[] taken = [.. errors];
            errors.Clear();
            return taken;
        }
    }

    protected static T New<T>(string name = "object", Transform? parent = null) where T : Component, new() =>
        new SceneObject(name, parent).AddComponent<T>();

    /// <summary>Takes a step of a loading screen.</summary>
    protected void Load(BaseLoadingItem step)
    {
        Result result = TryLoad(step);
        Assert.True(result.success, $"{step.Name}: {result.error}");
    }

    protected Result TryLoad(BaseLoadingItem step)
    {
        Result? result = null;
        New<Loader>().StartRoutine(step.Load(null, loaded => result = loaded));
        Assert.True(Host.RunUntil(() => result is not null, 60), step.Name);
        return result!;
    }

    public virtual void Dispose()
    {
        Host.Dispose();
        BuiltIn.Clear();
        Log.Written -= Note;
        if (Directory.Exists(folder))
            Directory.Delete(folder, true);
        Assert.True(errors.Count == 0, string.Join(Environment.NewLine, errors.Take(3)));
        GC.SuppressFinalize(this);
    }

    void Note(LogEntry entry)
    {
        if (entry.Level == LogLevel.Error)
            lock (errors)
                errors.Add(entry.Text);
    }
}

public sealed class Loader : Component;

/// <summary>Collects words that tests compare as one line.</summary>
public sealed class Story
{
    readonly List<string> words = [];

    public void Add(object word) => words.Add(FormattableString.Invariant($"{word}"));

    public string Take()
    {
        string told = string.Join(' ', words);
        words.Clear();
        return told;
    }
}
