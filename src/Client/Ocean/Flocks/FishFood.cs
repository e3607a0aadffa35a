/*
 * Keeps track of the flakes of one feeding. Spawn starts the cloud and resets the counts, Rake
 * copies the particles into a buffer and works out the middle, and Consume eats from that buffer.
 * Rake must therefore come before Consume, or the buffer holds no current flakes.
 */
namespace Keltro.Ocean;

using System.Numerics;
using Pelmora.Engine;

/// <summary>A cloud of flakes. One that is eaten stays among the particles, with size 0.</summary>
public sealed class FishFood : Component
{
    public bool useLimit;
    public int limit = 20;
    public Particles? foodParticleSystem;

    Particle[] particles = [];

    public float LifeTime { get; set; }
    public float Duration { get; set; }
    public int CountConsumed { get; set; }

    /// <summary>The middle of the flakes that were left at the last <see cref="Rake"/>; zero without any.</summary>
    public Vector3 Center { get; set; }

    public bool IsAllConsumed { get; set; }

    Particles Flakes => foodParticleSystem ??= GetComponentInChildren<Particles>(true)!;

    public void Spawn(Vector3 position)
    {
        Transform.Position = position;
        Flakes.Play();
        LifeTime = Duration = Flakes.duration;
        if (useLimit)
        {
            Flakes.MaxCount = limit;
            LifeTime = Flakes.startLifetime.Max;
        }
        // The buffer is made once, at the size of the first spawn, and reused.
        if (particles.Length == 0)
            particles = new Particle[Flakes.MaxCount];
        Array.Clear(particles);
        CountConsumed = 0;
        IsAllConsumed = false;
    }

    public void Rake()
    {
        int live = Flakes.CopyTo(particles), left = 0;
        Vector3 sum = Vector3.Zero;
        foreach (ref Particle flake in particles.AsSpan(0, live))
            if (flake.Size != 0)
            {
                sum += flake.Position;
                left++;
            }
        // Max avoids a division by zero. Without flakes the middle is zero, which
        // ChasingFoodBehavior reads as no food.
        Center = sum / Math.Max(1, left);
        // Eaten flakes still count as live, so equal numbers mean that none is left. Once true, it
        // stays so until the next Spawn.
        IsAllConsumed |= CountConsumed > 0 && CountConsumed == live;
    }

    /// <summary>Eats the nearest flake; false when there is none.</summary>
    public bool Consume(Vector3 feederPosition)
    {
        Span<Particle> live = particles.AsSpan(0, Math.Min(Flakes.LiveCount, particles.Length));
        int nearest = -1;
        float least = float.MaxValue;
        for (int i = 0; i < live.Length; i++)
            if (live[i].Size != 0 && Vector3.DistanceSquared(live[i].Position, feederPosition) is var distance && distance < least)
            {
                nearest = i;
                least = distance;
            }
        if (nearest < 0)
            return false;
        live[nearest].Size = 0;
        CountConsumed++;
        // Without writing back, the next Rake would find the flake uneaten.
        Flakes.CopyFrom(live);
        // With a limit of 20 and 3 eaten, this gives 17.
        if (useLimit)
            Flakes.MaxCount = limit - CountConsumed;
        return true;
    }
}
