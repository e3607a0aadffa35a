namespace Keltro;

using Pelmora.Engine;

/// <summary>
/// The place in the intro for the service that finds out which advertisement has brought a player. None is connected in this build.
/// </summary>
public class AttributionComponent : Component
{
    [NotAuthored] public string apiKey = "";
    [NotAuthored] public string apiSecret = "";

    public virtual void StartSDK()
    {
    }
}
