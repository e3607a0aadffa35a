namespace Pelmora.Engine;

/// <summary>Draws what the cameras of a world see.</summary>
static class DrawSystem
{
    internal static void Join(World world) { }
}
