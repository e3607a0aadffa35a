namespace Pelmora.Engine;

/// <summary>Drives one world: whoever owns the loop calls <see cref="Frame"/> and passes on what the system reports.</summary>
public class EngineHost : IDisposable
{
    public EngineHost(int seed)
    {
        World = new World(seed);
        World.On(FramePhase.Input, World.Input.BeginFrame);
        World.On(FramePhase.Input, () => Scenes.Advance(World));
        World.Screen.Turn = TurnScreen;
        PointerSystem.Join(World);
        TweenSystem.Join(World);
        AnimatorSystem.Join(World);
        SoundMixer.Join(World);
        LayoutSystem.Join(World);
        DrawSystem.Join(World);
    }

    public World World { get; }

    /// <summary>Where the host reports fingers, mouse and keys.</summary>
    public InputState Input => World.Input;

    public bool IsPaused { get; private set; }

    /// <param name="seconds">All the time since the last frame by a steady clock, that of a pause included.</param>
    public void Frame(double seconds, DateTimeOffset utcNow)
    {
        World.Frame(Math.Max(0, seconds), utcNow);
        Preferences.Save();
    }

    /// <summary>A size of zero, as some systems report for a minimised window, keeps the last one.</summary>
    public void SetScreenSize(int width, int height)
    {
        if (width <= 0 || height <= 0)
            return;
        World.Screen.Width = width;
        World.Screen.Height = height;
    }

    public void SetSafeArea(Rect? area) => World.Screen.SafeArea = area;

    public void Pause(bool paused)
    {
        if (IsPaused == paused)
            return;
        IsPaused = paused;
        World.Pause(paused);
        Preferences.Save();
    }

    public void Focus(bool focused) => World.Focus(focused);

    /// <summary>
    /// Tells everybody that the program ends. Nothing is destroyed yet, so last messages can still go out. As on a phone, a pause
    /// comes first: many have nothing more to say at the end.
    /// </summary>
    public void Quit()
    {
        if (!World.IsQuitting)
            Pause(true);
        World.Quit();
        Preferences.Save();
    }

    /// <summary>Waits until no answer is on its way any more; false when that takes longer than the limit.</summary>
    public static bool WaitForAnswers(TimeSpan limit) => MainThread.WaitForAll(limit);

    public virtual void Dispose()
    {
        World.End();
        Preferences.Save();
        GC.SuppressFinalize(this);
    }

    /// <summary>Makes the drawing surface upright or flat. By default only its numbers change.</summary>
    protected virtual void TurnScreen(bool upright) => SetScreenSize(World.Screen.Height, World.Screen.Width);
}
