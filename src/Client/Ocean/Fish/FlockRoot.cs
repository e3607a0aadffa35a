namespace Keltro.Ocean;

using Pelmora.Engine;

/// <summary>Keeps all flocks of the sea that is shown.</summary>
public class FlockRoot : Component
{
    public void PauseWaypoint()
    {
    }

    public void ResumeWaypoint()
    {
    }

    public void ConsumeWaypoint()
    {
    }
}
