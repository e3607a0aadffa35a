/*
 * Turns a world's touches, mouse and wheel into pointer events in its input phase, then hands
 * typed keys to the focused field. Run follows each touch first, lets the mouse hover if no touch
 * is its own, and turns the wheel last. Each pointer id has one Finger, whose event object lasts
 * from frame to frame, so what one step writes there the next one sees.
 */
namespace Pelmora.Engine;

using System.Numerics;
using System.Runtime.CompilerServices;

/// <summary>Turns fingers and mouse into events of the objects under them.</summary>
sealed class PointerSystem
{
    /// <summary>How often a mouse that rests is asked again what lies under it.</summary>
    const int RestingFrames = 6;

    /// <summary>
    /// Holds its worlds weakly: an entry doesn't keep a world alive, though the system refers back
    /// to it.
    /// </summary>
    static readonly ConditionalWeakTable<World, PointerSystem> systems = new();

    readonly World world;
    readonly List<Finger> fingers = [];
    /// <summary>
    /// Scratch list that TopAt refills for every question; only its first entry is used.
    /// </summary>
    readonly List<PointerHit> hits = [];
    TextField? typing;

    PointerSystem(World world)
    {
        this.world = world;
        Hits = new HitFinder(world);
    }

    public HitFinder Hits { get; }

    internal static void Join(World world) => world.On(FramePhase.Input, Of(world).Run);

    internal static PointerSystem Of(World world) => systems.GetValue(world, static w => new PointerSystem(w));

    /// <summary>From now on this field takes what is typed.</summary>
    public void Focus(TextField field)
    {
        typing.OrNull()?.Deactivate();
        typing = field;
    }

    public void Unfocus(TextField field)
    {
        // A field that has already lost the focus to another can't clear its successor's.
        if (typing == field)
            typing = null;
    }

    void Run()
    {
        IReadOnlyList<Touch> touches = world.Input.Touches;
        bool mouseTouches = false;
        for (int i = 0; i < touches.Count; i++)
        {
            mouseTouches |= touches[i].Id == 0;
            Follow(touches[i]);
        }
        // While the mouse presses, it comes as touch 0 and has been followed above; hovering too
        // would handle it twice.
        if (!mouseTouches && world.Input.HasMouse)
            Hover();
        if (world.Input.Wheel != 0)
            Turn(world.Input.MousePosition, world.Input.Wheel);
        typing.OrNull()?.TakeKeys(world.Input);
    }

    void Follow(Touch touch)
    {
        Finger finger = FingerOf(touch.Id);
        PointerHit hit = touch.Phase == TouchPhase.Cancelled ? default : TopAt(touch.Position);
        switch (touch.Phase)
        {
            case TouchPhase.Began:
                // A press on nothing has no object, which isn't true either, so it ends the typing
                // like a press elsewhere.
                if (typing.Exists() && hit.Object?.Transform.IsChildOf(typing.Transform) != true)
                    typing.Deactivate();
                finger.Press(touch.Position, hit);
                break;
            case TouchPhase.Ended:
                // Moves first, so that the finger has its last position before the release is
                // judged.
                finger.Move(touch.Position, touch.Delta, hit);
                finger.Release(hit);
                break;
            case TouchPhase.Cancelled:
                finger.Release(null);
                break;
            default:
                finger.Move(touch.Position, touch.Delta, hit);
                break;
        }
        // A lifted finger is over nothing any more, but a mouse stays where it is after its button
        // is up.
        if (touch.Phase is TouchPhase.Ended or TouchPhase.Cancelled && (touch.Id != 0 || !world.Input.HasMouse))
            finger.Leave();
    }

    /// <summary>The mouse can be over something without pressing it.</summary>
    void Hover()
    {
        Finger mouse = FingerOf(0);
        Vector2 position = world.Input.MousePosition;
        // A resting mouse is still asked in frames 6, 12, 18 and so on, since objects can move
        // beneath it.
        if (position != mouse.Event.Position || Clock.Frame % RestingFrames == 0)
            mouse.Hover(position, world.Input.MouseDelta, TopAt(position));
    }

    void Turn(Vector2 position, float steps)
    {
        PointerEvent e = FingerOf(0).Event;
        e.Position = position;
        e.Wheel = steps;
        Pointers.Tell<IWheel, PointerEvent>(Pointers.FindTaker<IWheel>(TopAt(position).Object), e, static (handler, e) => handler.OnWheel(e));
        // The event is the mouse's own and lives on; steps left in it would show up in its later
        // events.
        e.Wheel = 0;
    }

    PointerHit TopAt(Vector2 position)
    {
        hits.Clear();
        Hits.Find(position, hits);
        return hits.Count == 0 ? default : hits[0];
    }

    Finger FingerOf(int id)
    {
        foreach (Finger finger in fingers)
            if (finger.Event.PointerId == id)
                return finger;
        Finger added = new(id);
        fingers.Add(added);
        return added;
    }
}
