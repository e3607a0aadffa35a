namespace Pelmora.Desktop;

using System.Diagnostics;
using System.Numerics;
using Pelmora.Engine;
using Raylib_cs;
using Key = Pelmora.Engine.Key;
using MouseButton = Pelmora.Engine.MouseButton;

/// <summary>Runs a world in a window: picture, sound, mouse and keys.</summary>
sealed class DesktopHost : EngineHost
{
    const double DrivenFrame = 1 / 60.0;
    const float ScreenShare = 0.92f;

    /// <summary>What a square window becomes when it is turned.</summary>
    const float UsualShape = 0.75f;

    /// <summary>How many frames the window may take to get the size that it was asked for.</summary>
    const int TurnPatience = 15;

    static readonly TimeSpan lastWords = TimeSpan.FromSeconds(1);

    readonly Stopwatch clock = Stopwatch.StartNew();
    readonly WindowGraphics graphics;
    readonly SoundDevice? sound;
    readonly bool[] keysDown = new bool[Enum.GetValues<Key>().Length];
    TimeSpan lastFrame;
    int frameRate;
    bool isFocused = true;
    int turnFrames;

    public DesktopHost(int seed, int width, int height, string title, bool hidden = false) : base(seed)
    {
        SystemLibraries.KeepFreedMemory();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        Raylib.SetConfigFlags(ConfigFlags.ResizableWindow | ConfigFlags.VSyncHint | ConfigFlags.AlwaysRunWindow | (hidden ? ConfigFlags.HiddenWindow : 0));
        Raylib.InitWindow(width, height, title);
        if (!Raylib.IsWindowReady())
            throw new NotSupportedException("The graphics driver can't open a window.");
        Raylib.SetWindowMinSize(320, 320);
        Raylib.SetExitKey(KeyboardKey.Null);
        Texture.UnpacksAhead = true;
        graphics = new WindowGraphics();
        sound = SoundDevice.Open();
        World.Graphics = graphics;
        World.SoundOutput = sound?.Voices;
        World.Services = new DesktopServices();
        TakeSize();
    }

    /// <summary>Every frame counts as a sixtieth of a second however long it takes, so that a run can be repeated.</summary>
    public bool IsDriven { get; set; }

    /// <summary>Milliseconds that the last frame took, without waiting for the next.</summary>
    public double FrameWork { get; private set; }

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
        SetFrameRate(IsDriven ? 0 : Clock.TargetFrameRate);
        TakeSize();
        ReportInput();
        TimeSpan start = clock.Elapsed;
        double passed = IsDriven ? DrivenFrame : (start - lastFrame).TotalSeconds;
        lastFrame = start;
        if (IsDriven)
            WaitForAnswers(TimeSpan.FromSeconds(10));
        Raylib.BeginDrawing();
        graphics.BeginFrame();
        World.Graphics = turnFrames > 0 ? null : graphics;
        Frame(passed, DateTimeOffset.UtcNow);
        graphics.EndFrame();
        FrameWork = (clock.Elapsed - start).TotalMilliseconds;
        Raylib.EndDrawing();
    }

    public override void Dispose()
    {
        base.Dispose();
        sound?.Dispose();
        graphics.Dispose();
        Raylib.CloseWindow();
    }

    /// <summary>
    /// The new size holds at once, as on a phone; the window follows a little later, and nothing is drawn until it has.
    /// </summary>
    protected override void TurnScreen(bool upright)
    {
        int monitor = Raylib.GetCurrentMonitor();
        Vector2 room = new Vector2(Raylib.GetMonitorWidth(monitor), Raylib.GetMonitorHeight(monitor)) * ScreenShare;
        float longer = Math.Max(Screen.Width, Screen.Height), shorter = Math.Min(Math.Min(Screen.Width, Screen.Height), longer * UsualShape);
        Vector2 size = upright ? new Vector2(shorter, longer) : new Vector2(longer, shorter);
        if (room.X > 0 && room.Y > 0)
            size *= MathF.Min(1, MathF.Min(room.X / size.X, room.Y / size.Y));
        if (Raylib.IsWindowMaximized())
            Raylib.RestoreWindow();
        Raylib.SetWindowSize((int)size.X, (int)size.Y);
        SetScreenSize((int)size.X, (int)size.Y);
        turnFrames = TurnPatience;
    }

    void TakeSize()
    {
        int width = Raylib.GetRenderWidth(), height = Raylib.GetRenderHeight();
        if (turnFrames > 0 && (width, height) != (Screen.Width, Screen.Height) && --turnFrames > 0)
            return;
        turnFrames = 0;
        SetScreenSize(width, height);
    }

    void SetFrameRate(int wanted)
    {
        if (frameRate == wanted)
            return;
        frameRate = wanted;
        Raylib.SetTargetFPS(wanted);
    }

    void ReportInput()
    {
        if (Raylib.IsWindowFocused() != isFocused)
        {
            isFocused = !isFocused;
            if (!isFocused)
                Input.CancelTouches();
            Focus(isFocused);
        }
        Vector2 window = new(Math.Max(1, Raylib.GetScreenWidth()), Math.Max(1, Raylib.GetScreenHeight()));
        Vector2 mouse = Raylib.GetMousePosition() / window;
        Input.MoveMouse(new Vector2(mouse.X, 1 - mouse.Y) * Screen.Size);
        Input.SetButton(MouseButton.Left, Raylib.IsMouseButtonDown(Raylib_cs.MouseButton.Left));
        Input.SetButton(MouseButton.Right, Raylib.IsMouseButtonDown(Raylib_cs.MouseButton.Right));
        Input.SetButton(MouseButton.Middle, Raylib.IsMouseButtonDown(Raylib_cs.MouseButton.Middle));
        if (Raylib.GetMouseWheelMove() is not 0 and float steps)
            Input.TurnWheel(steps);
        ReportKeys();
    }

    void ReportKeys()
    {
        Array.Clear(keysDown);
        foreach ((KeyboardKey from, Key to) in KeyMap.All)
        {
            if (Raylib.IsKeyPressedRepeat(from))
                Input.SetKey(to, false);
            keysDown[(int)to] |= Raylib.IsKeyDown(from);
        }
        for (int key = 1; key < keysDown.Length; key++)
            Input.SetKey((Key)key, keysDown[key]);
        for (int letter = Raylib.GetCharPressed(); letter != 0; letter = Raylib.GetCharPressed())
            Input.Type(char.ConvertFromUtf32(letter));
    }
}
