namespace Keltro.Ocean;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Stretches its object sideways with the shape of the screen.</summary>
public sealed class SeaTransformScaler : Component
{
    const float Height = 720;

    public Vector2 referenceSize = new(1559, Height);

    Vector2 currentSize;

    protected override void Update()
    {
        if (currentSize == Screen.Size)
            return;
        currentSize = Screen.Size;
        Transform.LocalScale = new Vector3(Screen.Aspect * Height / referenceSize.X, Height / referenceSize.Y, Transform.LocalScale.Z);
    }
}
