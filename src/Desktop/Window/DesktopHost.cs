namespace Pelmora.Desktop;

using System.Diagnostics;
using System.Numerics;
using Pelmora.Engine;
using Raylib_cs;

/// <summary>Runs a world in a window: picture, sound, mouse and keys.</summary>
sealed class DesktopHost : EngineHost
{
    /// <summary>How many frames the window may take to get the size that it was asked for.</summary>
    const int TurnPatience = 15;

    const int HiddenPictures = 3;

    /// <summary>How much of the room for it a turned window takes. Only Windows tells the room without panels and title bar.</summary>
    static readonly float roomShare = OperatingSystem.IsWindows() ? 1 : 0.92f;

    static readonly TimeSpan lastWords = TimeSpan.FromSeconds(1);

    /// <summary>A driven clock stands still while content is made, which takes long on a busy machine.</summary>
    static readonly TimeSpan drivenPatience = TimeSpan.FromMinutes(3);

    /// <summary>With the screen's own rhythm there is nothing left to wait for but this.</summary>
    static readonly TimeSpan nearEnough = TimeSpan.FromMilliseconds(0.8);
    static readonly TimeSpan shortestSleep = TimeSpan.FromMilliseconds(1.6);

    readonly Stopwatch clock = Stopwatch.StartNew();
    readonly WindowGraphics graphics;
    readonly SoundDevice? sound;
    readonly WindowInput input;
    readonly ScreenKeeper screenKeeper = new();
    TimeSpan lastFrame;
    bool isFocused = true;
    int turnFrames;

    /// <summary>How the window was when it last stood upright and when it last lay flat.</summary>
    (Vector2 Size, bool IsMaximized)? uprightWindow, flatWindow;

    /// <param name="size">Without one it fits the screen.</param>
    public DesktopHost(int seed, Vector2? size, string title) : base(seed)
    {
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.AlwaysRunWindow | (size is null ? ConfigFlags.HiddenWindow : 0));
        Vector2 first = size ?? WindowSizes.Usual;
        Raylib.InitWindow((int)first.X, (int)first.Y, title);
        if (!Raylib.IsWindowReady())
            throw new NotSupportedException("The graphics driver can't open a window.");
        if (size is null)
            ShowFitting();
        if (Raylib.GetMonitorRefreshRate(Raylib.GetCurrentMonitor()) is > 58 and < 62)
            Raylib.SetWindowState(ConfigFlags.VSyncHint);
        Raylib.SetWindowMinSize(320, 320);
        Raylib.SetExitKey(KeyboardKey.Null);
        Texture.UnpacksAhead = true;
        graphics = new WindowGraphics();
        sound = SoundDevice.Open();
        input = new WindowInput(Input);
        World.Graphics = graphics;
        World.SoundOutput = sound?.Voices;
        World.Services = new DesktopServices();
        TakeSize();
    }

    /// <summary>Every frame counts as <see cref="DrivenFrame"/> however long it takes, so that a run can be repeated.</summary>
    public bool IsDriven { get; set; }

    /// <summary>In seconds.</summary>
    public double DrivenFrame { get; set; } = HeadlessHost.FrameLength;

    /// <summary>The calendar of a run that doesn't go by the device's. It moves with the frames.</summary>
    public DateTimeOffset? DrivenTime { get; set; }

    public bool IsOver => Raylib.WindowShouldClose() || World.Services.IsQuitRequested;

    /// <summary>Runs until the window is closed or the game asks for its end.</summary>
    public void Run()
    {
        while (!IsOver)
            Step();
        Quit();
        WaitForAnswers(lastWords);
    }

    public void Step()
    {
        if (IsPaused != Raylib.IsWindowMinimized())
        {
            Pause(!IsPaused);
            sound?.Pause(IsPaused);
        }
        if (IsPaused)
        {
            Thread.Sleep(30);
            Raylib.PollInputEvents();
            return;
        }
        TakeSize();
        ReportFocus();
        TimeSpan start = clock.Elapsed;
        double passed = IsDriven ? DrivenFrame : (start - lastFrame).TotalSeconds;
        lastFrame = start;
        if (World.Services.KeepsAwake)
            screenKeeper.Update(start);
        if (IsDriven)
            WaitForAnswers(drivenPatience);
        Raylib.BeginDrawing();
        graphics.BeginFrame();
        World.Graphics = turnFrames > 0 ? null : graphics;
        Advance(passed);
        graphics.EndFrame();
        ShowPicture();
        input.Report();
        if (!IsDriven)
            WaitForNextFrame(start);
    }

    /// <summary>A driven frame that nobody sees, as quick as one without a window.</summary>
    public void StepUndrawn()
    {
        if (turnFrames > 0)
        {
            // The window takes real time to follow, however quick the frames are.
            Thread.Sleep(TimeSpan.FromSeconds(DrivenFrame));
            Raylib.PollInputEvents();
            TakeSize();
        }
        WaitForAnswers(drivenPatience);
        World.Graphics = null;
        Advance(DrivenFrame);
    }

    public override void Dispose()
    {
        base.Dispose();
        screenKeeper.Dispose();
        input.Dispose();
        sound?.Dispose();
        graphics.Dispose();
        Raylib.CloseWindow();
    }

    /// <summary>Nothing is known of the screen before there is a window, so it is hidden until it has its size.</summary>
    static void ShowFitting()
    {
        (Vector2 corner, Vector2 whole) = FindMonitor();
        Vector2 size = WindowSizes.First(whole);
        Resize(size, corner + (whole - size) / 2);
        // The first pictures after that are still cut to the old size.
        for (int picture = 0; picture < HiddenPictures && size != WindowSizes.Usual; picture++)
            WaitingPicture.Draw();
        Raylib.ClearWindowState(ConfigFlags.HiddenWindow);
    }

    static (Vector2 Corner, Vector2 Size) FindMonitor()
    {
        int monitor = Raylib.GetCurrentMonitor();
        return (Raylib.GetMonitorPosition(monitor), new(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor)));
    }

    static void Resize(Vector2 size, Vector2 place)
    {
        Raylib.SetWindowPosition((int)place.X, (int)place.Y);
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
    }

    /// <summary>
    /// The new size holds at once, as on a phone; the window follows a little later, and nothing is drawn until it has.
    /// </summary>
    protected override void TurnScreen(bool upright)
    {
        Vector2 pixelsOfPoint = WindowSizes.PixelsOfPoint, window = Screen.Size / pixelsOfPoint;
        (Vector2 Size, bool IsMaximized) left = (window, Raylib.IsWindowMaximized());
        if (upright)
            flatWindow = left;
        else
            uprightWindow = left;
        (Vector2 corner, Vector2 whole) = OperatingSystem.IsWindows() ? WorkArea.Find() : FindMonitor();
        (Vector2 size, bool isMaximized) = (upright ? uprightWindow : flatWindow) ?? (WindowSizes.Turned(window, upright, whole * roomShare), false);
        if (left.IsMaximized)
            Raylib.RestoreWindow();
        Resize(size, PlaceInSight(size, corner, whole));
        if (isMaximized)
            Raylib.MaximizeWindow();
        SetScreenSize((int)(size.X * pixelsOfPoint.X), (int)(size.Y * pixelsOfPoint.Y));
        turnFrames = TurnPatience;
    }

    /// <summary>While a scene is on its way there may be nothing to draw. The last picture stays then, where black would flash up.</summary>
    void ShowPicture()
    {
        if (graphics.HasPicture)
            Raylib.EndDrawing();
        else
            Raylib.PollInputEvents();
    }

    void Advance(double seconds)
    {
        DrivenTime += TimeSpan.FromSeconds(seconds);
        Frame(seconds, DrivenTime ?? DateTimeOffset.UtcNow);
    }

    /// <summary>The window turns around its middle, as far as all of it stays in sight.</summary>
    static Vector2 PlaceInSight(Vector2 size, Vector2 corner, Vector2 whole)
    {
        Vector2 middle = Raylib.GetWindowPosition() + WindowSizes.Current / 2;
        Vector2 margin = Vector2.Clamp((whole - size) / 2, Vector2.Zero, whole * ((1 - roomShare) / 2));
        return Vector2.Clamp(middle - size / 2, corner + margin, Vector2.Max(corner + margin, corner + whole - size - margin));
    }

    void TakeSize()
    {
        int width = Raylib.GetRenderWidth(), height = Raylib.GetRenderHeight();
        if (turnFrames > 0 && (width, height) != (Screen.Width, Screen.Height) && --turnFrames > 0)
            return;
        turnFrames = 0;
        SetScreenSize(width, height);
    }

    /// <summary>Looks at mouse and keys all the while, so that not even the shortest click is lost.</summary>
    void WaitForNextFrame(TimeSpan start)
    {
        TimeSpan end = start + TimeSpan.FromSeconds(1.0 / Clock.TargetFrameRate);
        if (clock.Elapsed > end - nearEnough)
            return;
        // The window tells at one look that it is to be closed, and has forgotten it by the next.
        while (!IsOver && end - clock.Elapsed > shortestSleep)
        {
            Thread.Sleep(1);
            Raylib.PollInputEvents();
            input.Report();
        }
        while (clock.Elapsed < end)
            Thread.SpinWait(20);
    }

    void ReportFocus()
    {
        if (Raylib.IsWindowFocused() == isFocused)
            return;
        isFocused = !isFocused;
        if (!isFocused)
            Input.CancelTouches();
        Focus(isFocused);
    }
}
