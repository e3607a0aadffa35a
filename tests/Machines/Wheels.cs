namespace Pelmora.Tests;

using SlotGame.Machine;

static class Wheels
{
    /// <summary>By how far the wheel is turned, with equal wedges that follow each other with the clock.</summary>
    public static int AtPointer(Wheel wheel) => (int)MathF.Round((wheel.Transform.LocalEuler.Z + 360) / 360 * wheel.items.Length) % wheel.items.Length;
}
