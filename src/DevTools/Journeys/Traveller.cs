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
/// <param name="step">Runs one frame of the host.</param>
/// <param name="look">Gets a name for what is to be seen now, and may keep a picture of it.</param>
public sealed class Traveller(InputState input, Action step, Action<string> look) : IDisposable
{
    const int Finger = 1;
    const int FramesDown = 3;

    string? error;
    bool isListening;

    /// <summary>In game seconds.</summary>
    public void Await(string what, Func<bool> isThere, double seconds)
    {
        if (!isListening)
            Log.Written += Note;
        isListening = true;
        for (double end = Clock.RealNow + seconds; !isThere();)
        {
            if (Clock.RealNow > end)
                throw new JourneyException(string.Create(CultureInfo.InvariantCulture, $"{what}: not within {seconds} s ({Place})"));
            step();
            if (error is not null)
                throw new JourneyException($"{what}: an error was logged ({Place}): {error}");
        }
    }

    public void Pass(double seconds)
    {
        double end = Clock.RealNow + seconds;
        Await("time passes", () => Clock.RealNow >= end, seconds + 1);
    }

    public void Look(string name) => look(name);

    /// <summary>Waits until the words can be seen and touched, and touches them.</summary>
    public void Press(string words, double seconds)
    {
        Await($"\"{words}\"", () => CanPress(words), seconds);
        Touch(Find(words)!);
    }

    public bool CanPress(string words) => Find(words) is { } label && CanTouch(label);

    public void Press(string what, Component target, double seconds)
    {
        Await(what, () => CanTouch(target), seconds);
        Touch(target);
    }

    public void Check(string what, object? expected, object? actual)
    {
        if (!Equals(expected, actual))
            throw new JourneyException($"{what} should be {expected}, not {actual} ({Place})");
    }

    public void Dispose() => Log.Written -= Note;

    /// <summary>For whoever reads what went wrong.</summary>
    static string Place
    {
        get
        {
            string machine = SceneObject.FindFirst<SlotMachine>() is { } slot ? $", {slot.SceneObject.Name} in {slot.CurrentState}" : "";
            string popups = string.Join(", ", SceneObject.FindAll<PopupBehaviour>().Select(popup => popup.SceneObject.Name));
            return $"{Scenes.Active}{machine}{(popups == "" ? "" : $", open: {popups}")}";
        }
    }

    static Text? Find(string words) => SceneObject.FindAll<Text>().Find(text => text.Content == words);

    void Touch(Component target)
    {
        Vector2 place = PixelOf(target);
        input.SetFinger(Finger, true, place);
        Pass(FramesDown / 60.0);
        input.SetFinger(Finger, false, place);
        Pass(FramesDown / 60.0);
    }

    /// <summary>Nothing else lies over it.</summary>
    public static bool CanTouch(Component target)
    {
        if (!target.Exists() || !target.SceneObject.ActiveInHierarchy)
            return false;
        List<PointerHit> hits = [];
        Pointers.HitsAt(PixelOf(target), hits);
        return hits is [var top, ..] && (top.Object.Transform.IsChildOf(target.Transform) || target.Transform.IsChildOf(top.Object.Transform));
    }

    static Vector2 PixelOf(Component target)
    {
        Transform place = target.Transform;
        Vector3 middle = place is RectTransform area ? place.TransformPoint(new Vector3(area.Rect.Center, 0)) : place.Position;
        Camera? camera = null;
        for (Transform? above = place; above is not null && camera is null; above = above.Parent)
            camera = above.GetComponent<Canvas>()?.camera;
        Vector3 seen = camera?.WorldToScreen(middle) ?? throw new JourneyException($"No camera shows {target}");
        return new Vector2(seen.X, seen.Y);
    }

    void Note(LogEntry entry)
    {
        if (entry.Level == LogLevel.Error)
            error ??= entry.Text.Split('\n')[0];
    }
}
