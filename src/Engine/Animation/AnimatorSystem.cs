namespace Pelmora.Engine;

/// <summary>Advances animators, figures and particles of a world.</summary>
static class AnimatorSystem
{
    internal static void Join(World world) { }
}
