namespace Keltro.Ocean;

using Pelmora.Engine;

/// <summary>Shows a sea with its fish and moves the camera before it.</summary>
public class OceanView : Component
{
    [Authored] FlockRoot flockRoot = null!;

    public FlockRoot FlockRoot => flockRoot;

    public Sea2D? Sea { get; private set; }

    public void ZoomDefault(float duration)
    {
    }
}
