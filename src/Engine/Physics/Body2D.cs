namespace Pelmora.Engine;

using System.Numerics;

/// <summary>A disc that falls, bounces and rolls among other discs and <see cref="PolygonCollider2D"/>s. All measures are the world's.</summary>
[Tracked]
public sealed class Body2D : Component
{
    /// <summary>Short enough that a falling disc never passes through a wall.</summary>
    const float LongestStep = 1 / 240f;

    const float LongestFrame = 0.1f;

    public float radius = 0.2f;
    public float gravity = 30;

    /// <summary>The share of its speed with which it comes back from a blow.</summary>
    public float bounciness = 0.25f;

    /// <summary>What turns as it rolls.</summary>
    public Transform? rolling;

    /// <summary>It begins to touch something.</summary>
    public readonly BoundEvent onContact = new();

    Vector2 velocity;
    float spin;
    bool isTouching;
    bool isStatic;

    /// <summary>It stays where it is put, and others still come up against it.</summary>
    public bool IsStatic
    {
        get => isStatic;
        set
        {
            isStatic = value;
            velocity = default;
            isTouching = false;
        }
    }

    Vector2 Place => new(Transform.Position.X, Transform.Position.Y);

    protected internal override void Update()
    {
        if (isStatic || SceneObject.World is not { } world)
            return;
        TrackedList bodies = world.Tracked(typeof(Body2D)), walls = world.Tracked(typeof(PolygonCollider2D));
        float time = MathF.Min(Clock.Delta, LongestFrame);
        int steps = (int)MathF.Ceiling(time / LongestStep);
        Vector2 place = Place;
        bool wasTouching = isTouching;
        isTouching = false;
        for (int step = 0; step < steps; step++)
        {
            velocity.Y -= gravity * time / steps;
            place += velocity * time / steps;
            for (int i = 0; i < bodies.Count; i++)
                if (bodies[i] is Body2D other && other != this && other.Place.Y <= place.Y)
                    KeepOff(ref place, other.Place, radius + other.radius, other.velocity);
            for (int i = 0; i < walls.Count; i++)
            {
                PolygonCollider2D wall = (PolygonCollider2D)walls[i];
                for (int edge = 0; edge < wall.EdgeCount; edge++)
                    KeepOff(ref place, wall.ClosestPoint(edge, place), radius, default);
            }
        }
        Transform.Position = new Vector3(place, Transform.Position.Z);
        rolling.OrNull()?.Rotate(new Vector3(0, 0, float.RadiansToDegrees(spin * time)));
        if (isTouching && !wasTouching)
            onContact.Invoke();
    }

    /// <summary>Only the upper of two discs gives way, which keeps a pile calm.</summary>
    void KeepOff(ref Vector2 place, Vector2 point, float distance, Vector2 itsVelocity)
    {
        Vector2 away = place - point;
        float length = away.Length();
        if (length >= distance || length == 0)
            return;
        Vector2 normal = away / length;
        place = point + normal * distance;
        velocity -= normal * (1 + bounciness) * MathF.Min(0, Vector2.Dot(velocity - itsVelocity, normal));
        spin = (normal.X * velocity.Y - normal.Y * velocity.X) / radius;
        isTouching = true;
    }
}
