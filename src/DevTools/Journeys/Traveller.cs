namespace Pelmora.DevTools;

using System.Globalization;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>
/// Plays like somebody with a finger and a little patience: waits for what should come, presses it, and gives up at the first
/// error in the log or when something takes too long.
/// </summary>
public sealed class Traveller : IDisposable
{
    const int Finger = 1;
    const int FramesDown = 3;

    readonly IJourneyHost host;
    string? error;

    public Traveller(IJourneyHost host)
    {
        this.host = host;
        Log.Written += Note;
    }

    /// <summary>After each frame.</summary>
    public event Action? Stepped;

    /// <summary>Takes the errors of the log, which then don't end the journey.</summary>
    internal Action<LogEntry>? TakesErrors { get; set; }

    internal IJourneyHost Host => host;

    /// <summary>In game seconds.</summary>
    public void Await(string what, Func<bool> isThere, double seconds)
    {
        for (double end = Clock.RealNow + seconds; !isThere();)
        {
            if (Clock.RealNow > end)
                throw new JourneyException(string.Create(CultureInfo.InvariantCulture, $"{what}: not within {seconds} s ({Place})"));
            Step(what);
        }
    }

    public void Pass(double seconds)
    {
        double end = Clock.RealNow + seconds;
        Await("time passes", () => Clock.RealNow >= end, seconds + 1);
    }

    /// <summary>A tour keeps a picture of what is to be seen now, with these words above it.</summary>
    /// <param name="after">Seconds to wait first, for what is still opening.</param>
    public void Look(string label, double after = 0)
    {
        Pass(after);
        host.Look(label);
        Step(label);
    }

    /// <summary>Waits until the words can be seen and touched, and touches them.</summary>
    public void Press(string words, double seconds)
    {
        Await($"\"{words}\"", () => CanPress(words), seconds);
        Touch(Find(words)!);
    }

    public bool CanPress(string words) => Find(words) is not null;

    public void Press(string what, Component target, double seconds)
    {
        Await(what, () => CanTouch(target), seconds);
        Touch(target);
    }

    public void PressBackKey()
    {
        host.Input.SetKey(Key.Escape, true);
        Pass(0.03);
        host.Input.SetKey(Key.Escape, false);
    }

    public void Check(string what, object? expected, object? actual)
    {
        if (!Equals(expected, actual))
            throw new JourneyException($"{what} should be {expected}, not {actual} ({Place})");
    }

    public void Dispose() => Log.Written -= Note;

    /// <summary>For whoever reads what went wrong.</summary>
    internal static string Place
    {
        get
        {
            string machine = SceneObject.FindFirst<SlotMachine>() is { } slot ? $", {slot.SceneObject.Name} in {slot.CurrentState}" : "";
            string popups = string.Join(", ", SceneObject.FindAll<PopupBehaviour>().Select(popup => popup.SceneObject.Name));
            return $"{Scenes.Active}{machine}{(popups == "" ? "" : $", open: {popups}")}";
        }
    }

    static Text? Find(string words) => SceneObject.FindAll<Text>().Find(text => text.Content == words && CanTouch(text));

    void Step(string what)
    {
        host.Step();
        Stepped?.Invoke();
        if (error is not null)
            throw new JourneyException($"{what}: an error was logged ({Place}): {error}");
    }

    void Touch(Component target)
    {
        Vector2 place = PixelOf(target) ?? throw new JourneyException($"No camera shows {target}");
        host.Input.SetFinger(Finger, true, place);
        Pass(FramesDown / 60.0);
        host.Input.SetFinger(Finger, false, place);
        Pass(FramesDown / 60.0);
    }

    /// <summary>Nothing else lies over it.</summary>
    public static bool CanTouch(Component target)
    {
        if (!target.Exists() || !target.SceneObject.ActiveInHierarchy || PixelOf(target) is not { } pixel)
            return false;
        List<PointerHit> hits = [];
        Pointers.HitsAt(pixel, hits);
        return hits is [var top, ..] && (top.Object.Transform.IsChildOf(target.Transform) || target.Transform.IsChildOf(top.Object.Transform));
    }

    public static Vector2? PixelOf(Component target)
    {
        Transform place = target.Transform;
        Vector3 middle = place is RectTransform area ? place.TransformPoint(new Vector3(area.Rect.Center, 0)) : place.Position;
        if (target.GetComponent<TapArea>() is { } shape)
            middle = place.TransformPoint(new Vector3(shape.center, 0));
        return CameraOf(target)?.WorldToScreen(middle) is { } seen ? new Vector2(seen.X, seen.Y) : null;
    }

    /// <summary>That of its canvas; for what stands in the world, the topmost that sees its layer.</summary>
    static Camera? CameraOf(Component target)
    {
        for (Transform? above = target.Transform; above is not null; above = above.Parent)
            if (above.GetComponent<Canvas>()?.camera is { } own)
                return own;
        int layer = (target.GetComponentInParent<Canvas>()?.RootCanvas ?? target).SceneObject.Layer;
        return SceneObject.FindAll<Camera>().Where(camera => camera is { Enabled: true, Target: null } && (camera.Mask & 1 << layer) != 0).MaxBy(camera => camera.Depth);
    }

    void Note(LogEntry entry)
    {
        if (entry.Level != LogLevel.Error)
            return;
        if (TakesErrors is { } take)
            take(entry);
        else
            error ??= entry.Text.Split('\n')[0];
    }
}
