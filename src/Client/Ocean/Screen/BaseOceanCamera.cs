namespace Keltro.Lobby;

using System.Numerics;
using Keltro.Ocean;
using Pelmora.Engine;

/// <summary>The camera of the aquarium, as the fish need to know it.</summary>
public abstract class BaseOceanCamera : Component
{
    Camera? oceanCamera;
    ObstacleAgent? obstacleAgent;
    Transform? camTransform;
    float hFOV;

    /// <summary>Where the camera looks.</summary>
    public Vector3 Point { get; set; }

    public Camera Camera => oceanCamera ??= GetComponent<Camera>()!;

    public Transform CamTransform => camTransform ??= Transform;

    /// <summary>Keeps the fish clear of the camera; null when the camera has none.</summary>
    public ObstacleAgent? ObstacleAgent => obstacleAgent ??= GetComponentInChildren<ObstacleAgent>(true);

    public float VFOV => Camera.FieldOfView;

    public float HFOV
    {
        get
        {
            if (hFOV == 0)
                hFOV = 2 * float.RadiansToDegrees(MathF.Atan(MathF.Tan(float.DegreesToRadians(VFOV) / 2) * Camera.Aspect));
            return hFOV;
        }
    }

    public void SetPoint(Vector3 point) => Point = point;

    public abstract Vector3 GetEndPosition();
}
