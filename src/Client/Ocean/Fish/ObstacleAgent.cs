namespace Keltro.Ocean;

using Pelmora.Engine;

/// <summary>Something that fish swim around.</summary>
public class ObstacleAgent : Component
{
}
