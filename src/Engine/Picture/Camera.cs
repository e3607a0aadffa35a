namespace Pelmora.Engine;

using System.Numerics;

public enum CameraClear
{
    Color,

    /// <summary>Draws over what earlier cameras have drawn.</summary>
    Nothing,
}

public readonly record struct Ray(Vector3 Origin, Vector3 Direction)
{
    public Vector3 At(float distance) => Origin + Direction * distance;
}

/// <summary>Looks along its forward axis and draws the layers of its mask. Cameras draw in the order of their depth.</summary>
[Tracked]
public sealed class Camera : Component
{
    [Authored] bool orthographic = true;
    [Authored] float halfHeight = 3.6f;
    [Authored] float leastHalfWidth;
    [Authored] float fieldOfView = 60;
    [Authored] float near = 0.01f;
    [Authored] float far = 1000;
    [Authored] float depth;
    [Authored] int mask = Layers.Everything;
    [Authored] CameraClear clear;
    [Authored] Color background = Color.Black;
    [Authored] Rect viewport = new(0, 0, 1, 1);
    [Authored] float fixedAspect;

    public bool Orthographic { get => orthographic; set => orthographic = value; }

    /// <summary>Half of the visible height in the world, for an orthographic camera.</summary>
    public float HalfHeight
    {
        get => FollowsScene && SceneCamera is { } scene ? scene.HalfHeight : MathF.Max(halfHeight, leastHalfWidth / Aspect);
        set => halfHeight = value;
    }

    /// <summary>Half of the width that is visible however narrow the screen is: an orthographic camera shows more height then.</summary>
    public float LeastHalfWidth { get => leastHalfWidth; set => leastHalfWidth = value; }

    /// <summary>
    /// Sees as much of the world as the camera that draws the scene, so that what flies from one layer to another arrives where the
    /// player sees its goal.
    /// </summary>
    [field: NotAuthored] public bool FollowsScene { get; set; }

    /// <summary>The vertical angle in degrees, for a perspective camera.</summary>
    public float FieldOfView { get => fieldOfView; set => fieldOfView = value; }

    public float Near { get => near; set => near = value; }

    public float Far { get => far; set => far = value; }

    public float Depth { get => depth; set => depth = value; }

    /// <summary>One bit for each layer that it draws.</summary>
    public int Mask { get => mask; set => mask = value; }

    public CameraClear Clear { get => clear; set => clear = value; }

    public Color Background { get => background; set => background = value; }

    /// <summary>The part of the screen it draws to, in fractions from the lower left.</summary>
    public Rect Viewport { get => viewport; set => viewport = value; }

    /// <summary>Draws into this picture instead of the screen.</summary>
    [field: NotAuthored] public RenderTexture? Target { get; set; }

    /// <summary>Width over height of what it draws to, unless set to something else; 0 ends that.</summary>
    public float Aspect
    {
        get => fixedAspect > 0 ? fixedAspect : PixelSize.X / PixelSize.Y;
        set => fixedAspect = value;
    }

    Vector2 FullSize => Target is null ? Screen.Size : new Vector2(Target.Width, Target.Height);

    /// <summary>The viewport in whole pixels from the lower left, so that neighbours meet without a gap.</summary>
    internal Rect PixelArea
    {
        get
        {
            Vector2 full = FullSize;
            return Rect.FromEdges(MathF.Round(viewport.XMin * full.X), MathF.Round(viewport.YMin * full.Y),
                MathF.Round(viewport.XMax * full.X), MathF.Round(viewport.YMax * full.Y));
        }
    }

    Vector2 PixelSize => Vector2.Max(Vector2.One, FullSize * viewport.Size);

    /// <summary>From the world to the camera, where z is the distance along its view.</summary>
    public Matrix4x4 View
    {
        get
        {
            Matrix4x4 place = Matrix4x4.CreateFromQuaternion(Transform.Rotation);
            place.Translation = Transform.Position;
            return Matrix4x4.Invert(place, out Matrix4x4 view) ? view : Matrix4x4.Identity;
        }
    }

    /// <summary>From the camera to -1..1 on the screen, with depth from 0 (near) to 1 (far).</summary>
    public Matrix4x4 Projection
    {
        get
        {
            float depthScale = 1 / (far - near);
            if (orthographic)
                return new Matrix4x4(1 / (HalfHeight * Aspect), 0, 0, 0, 0, 1 / HalfHeight, 0, 0, 0, 0, depthScale, 0, 0, 0, -near * depthScale, 1);
            float zoom = 1 / MathF.Tan(fieldOfView * MathF.PI / 360);
            return new Matrix4x4(zoom / Aspect, 0, 0, 0, 0, zoom, 0, 0, 0, 0, far * depthScale, 1, 0, 0, -near * far * depthScale, 0);
        }
    }

    /// <summary>x and y from 0 to 1 within the view, z the distance in front of the camera.</summary>
    public Vector3 WorldToViewport(Vector3 point)
    {
        Vector3 seen = Vector3.Transform(point, View);
        Vector2 half = HalfExtent(seen.Z);
        return new Vector3(seen.X / half.X / 2 + 0.5f, seen.Y / half.Y / 2 + 0.5f, seen.Z);
    }

    public Vector3 ViewportToWorld(Vector3 point)
    {
        Vector2 half = HalfExtent(point.Z);
        Matrix4x4.Invert(View, out Matrix4x4 back);
        return Vector3.Transform(new Vector3((point.X * 2 - 1) * half.X, (point.Y * 2 - 1) * half.Y, point.Z), back);
    }

    /// <summary>Pixels from the lower left corner of the screen.</summary>
    public Vector3 WorldToScreen(Vector3 point)
    {
        Vector3 v = WorldToViewport(point);
        Vector2 pixels = (viewport.Min + new Vector2(v.X, v.Y) * viewport.Size) * FullSize;
        return new Vector3(pixels, v.Z);
    }

    /// <param name="point">Pixels from the lower left, and the distance in front of the camera.</param>
    public Vector3 ScreenToWorld(Vector3 point)
    {
        Vector2 v = (new Vector2(point.X, point.Y) / FullSize - viewport.Min) / viewport.Size;
        return ViewportToWorld(new Vector3(v, point.Z));
    }

    public Ray ScreenRay(Vector2 pixel)
    {
        Vector3 from = ScreenToWorld(new Vector3(pixel, near)), to = ScreenToWorld(new Vector3(pixel, near + 1));
        return new Ray(from, Vector3.Normalize(to - from));
    }

    /// <summary>The one that draws first, since everything else lies over the scene.</summary>
    Camera? SceneCamera
    {
        get
        {
            Camera? first = null;
            if (SceneObject.World?.Tracked(typeof(Camera)) is { } cameras)
                for (int i = 0; i < cameras.Count; i++)
                    if (cameras[i] is Camera { FollowsScene: false, orthographic: true, Target: null, mask: not 0 } candidate && (first is null || candidate.Depth < first.Depth))
                        first = candidate;
            return first;
        }
    }

    /// <summary>The camera that draws last of those that see the object's layer.</summary>
    internal static Camera? TopmostFor(SceneObject seen)
    {
        if (seen.World?.Tracked(typeof(Camera)) is not { } cameras)
            return null;
        Camera? top = null;
        for (int i = 0; i < cameras.Count; i++)
            if (cameras[i] is Camera candidate && (candidate.Mask & 1 << seen.Layer) != 0 && (top is null || candidate.Depth > top.Depth))
                top = candidate;
        return top;
    }

    internal CameraView GetView()
    {
        Transform place = Transform;
        float height = orthographic ? HalfHeight : MathF.Tan(fieldOfView * MathF.PI / 360);
        return new CameraView(place.Position, place.Right, place.Up, place.Forward, height * 2 / PixelSize.Y, orthographic);
    }

    Vector2 HalfExtent(float distance)
    {
        float height = orthographic ? HalfHeight : MathF.Tan(fieldOfView * MathF.PI / 360) * (MathF.Abs(distance) < 1e-6f ? 1e-6f : distance);
        return new Vector2(height * Aspect, height);
    }
}

/// <summary>A picture that cameras draw into.</summary>
public sealed class RenderTexture(int width, int height) : Texture(width, height, null);
