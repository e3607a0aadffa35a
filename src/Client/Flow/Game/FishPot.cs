namespace Keltro.Game;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The pot at the side of the machine that won fish go into.</summary>
public class FishPot : Component
{
    public void Show(float delay)
    {
    }

    public void Hide()
    {
    }

    public void Collect()
    {
    }

    /// <summary>Where in the world a flying fish has to go.</summary>
    public Vector2 GetCollectPosition() => new(Transform.Position.X, Transform.Position.Y);
}
