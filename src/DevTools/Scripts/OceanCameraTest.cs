/*
 * Turns key presses into calls on an OceanCamera. SetAll places it without a duration, while the
 * Move calls take seconds and an easing; Q only changes the point.
 */
namespace Pelmora.DevTools;

using Keltro.Lobby;
using Keltro.Scene;
using Pelmora.Engine;
using SlotGame;

/// <summary>Sends the aquarium's camera around its target, a move for each key.</summary>
public sealed class OceanCameraTest : BaseScene
{
    const float Height = 5, Near = 3, Far = 30, Seconds = 3;
    const EasingFunction.Ease Slowing = EasingFunction.Ease.EaseOutQuint;

    /// <summary>
    /// As directions 330 and -30 are the same, a full turn apart, so F and G differ only in the
    /// number that the camera gets.
    /// </summary>
    static readonly (Key Key, float Rotation, float Distance)[] moves = [(Key.S, 0, Near), (Key.D, 30, Far), (Key.F, 330, Far), (Key.G, -30, Far)];

    public OceanCamera oceanCamera;
    public Transform target;

    protected override void Start() => oceanCamera.SetAll(0, 0, 2 * Near);

    protected override void Update()
    {
        if (Input.WasPressed(Key.Q))
            oceanCamera.Point = target.Position;
        if (Input.WasPressed(Key.A))
            oceanCamera.SetAll(360, Height, Near);
        if (Input.WasPressed(Key.V))
        {
            // These three start in one frame but last 3, 6 and 1 seconds, where MoveAll has one
            // duration for everything.
            oceanCamera.MoveRotation(90, Seconds, Slowing, true);
            oceanCamera.MoveDistance(8, 6, Slowing, true);
            oceanCamera.MoveHeight(6, 1, Slowing, true);
        }
        foreach ((Key key, float rotation, float distance) in moves)
            if (Input.WasPressed(key))
                oceanCamera.MoveAll(rotation, Height, distance, Seconds, Slowing, true);
    }
}
