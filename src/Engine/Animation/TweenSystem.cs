namespace Pelmora.Engine;

/// <summary>Advances the tweens of a world.</summary>
static class TweenSystem
{
    internal static void Join(World world) { }
}
