/*
 * Runs particle effects in a headless world and checks when they emit, end, loop and move. New
 * configures an effect while its object is switched off, then switches it on, which starts it. The
 * tests advance time through Host.Run or Host.Step and compare counts, flags and positions with
 * what rate, duration and lifetime predict.
 */
namespace Pelmora.Engine.Tests;

using System.Numerics;

/// <summary>Particles live without a window too, since games wait for them and fish eat them.</summary>
public sealed class DrawingParticleTests : EngineTest
{
    static Particles New(Action<Particles>? set = null)
    {
        SceneObject made = new("effect");
        // Off while the component is added, so that it first wakes with its settings in place.
        made.SetActive(false);
        Particles particles = made.AddComponent<Particles>();
        (particles.duration, particles.rate, particles.startLifetime, particles.loop) = (1, 20, 0.5f, false);
        set?.Invoke(particles);
        made.SetActive(true);
        return particles;
    }

    [Fact]
    public void AnEffectEndsWithItsLastParticle()
    {
        Particles effect = New(p => p.deactivateAtEnd = true);
        Host.Run(0.95);
        Assert.True(effect.IsEmitting);
        // 20 a second times half a second of life gives 10 alive at once, with one to spare for
        // how the steps fall.
        Assert.InRange(effect.LiveCount, 9, 11);
        Host.Run(0.15);
        Assert.False(effect.IsEmitting);
        // At 1.1 s emission is over, but the last particles live until about 1.5 s.
        Assert.True(effect.IsPlaying);
        Host.Run(0.5);
        Assert.Equal((false, 0, false), (effect.IsPlaying, effect.LiveCount, effect.SceneObject.ActiveSelf));
        effect.SceneObject.SetActive(true);
        Host.Run(0.5);
        Assert.InRange(effect.LiveCount, 8, 11);
    }

    [Fact]
    public void LoopsGoOnUntilStopped()
    {
        Particles effect = New(p => (p.loop, p.bursts) = (true, [new ParticleBurst(0, 5)]));
        effect.rate = 0;
        Host.Run(3.2);
        // The burst repeats with each loop of 1 s; at 3.2 s the one from 3 s is alive and the
        // earlier ones have died.
        Assert.Equal(5, effect.LiveCount);
        effect.StopEmitting();
        Assert.Equal(5, effect.LiveCount);
        effect.Play();
        effect.Stop(true);
        Assert.Equal((0, false), (effect.LiveCount, effect.IsPlaying));
        Host.Run(2);
        Assert.Equal(0, effect.LiveCount);
    }

    [Fact]
    public void ADelayAndAnotherDurationCountWhileItRuns()
    {
        Particles effect = New(p => p.startDelay = 0.5f);
        Host.Run(0.45);
        Assert.Equal((0, true), (effect.LiveCount, effect.IsPlaying));
        effect.duration = 0.25f;
        Host.Run(0.5);
        Assert.False(effect.IsEmitting);
        // Emission lasts from 0.5 to 0.75 s, so 0.25 * 20 = 5 are born, and at 0.95 s the oldest
        // hasn't reached its 0.5 s yet.
        Assert.Equal(5, effect.LiveCount);
    }

    [Fact]
    public void ParticlesCanBeTakenOutAndPutBack()
    {
        Particles effect = New(p => (p.loop, p.useWorldSpace, p.startSize, p.startLifetime, p.MaxCount) = (true, true, 0.3f, 10, 20));
        effect.Transform.Position = new Vector3(4, 0, 0);
        Host.Run(2);
        // Two seconds would give 40, but MaxCount holds it at 20.
        Assert.Equal(20, effect.LiveCount);
        Particle[] all = new Particle[30];
        int count = effect.CopyTo(all);
        Assert.Equal(20, count);
        Assert.All(all[..count], p => Assert.Equal(0.3f, p.Size));
        all[3].Size = 0;
        effect.CopyFrom(all.AsSpan(0, count));
        // A lower limit must not remove particles that already live.
        effect.MaxCount = 19;
        Host.Run(1);
        Assert.Equal(20, effect.CopyTo(all));
        Assert.Equal(0, all[3].Size);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void OnlyParticlesInTheWorldStayBehind(bool inWorld)
    {
        Particles effect = New(p => (p.useWorldSpace, p.startSpeed, p.shapeSize, p.startLifetime) = (inWorld, 0, Vector3.Zero, 10));
        Host.Run(1.2);
        effect.Transform.Position = new Vector3(5, 0, 0);
        Host.Step();
        // Without speed or extent, particles stay where they are born: in the world the early ones
        // remain at 0, otherwise they move along to 5.
        Assert.Equal(inWorld ? 0 : 5, effect.Bounds.Min.X, 3);
    }

    [Fact]
    public void ForcesShapeTheWay()
    {
        Particles effect = New(p =>
        {
            (p.rate, p.bursts, p.startLifetime, p.spread, p.shape) = (0, [new ParticleBurst(0, 1)], 10, 0, EmitterShape.Point);
            (p.startSpeed, p.gravity) = (4, new Vector3(0, -2, 0));
        });
        Host.Run(2);
        Particle[] one = new Particle[1];
        effect.CopyTo(one);
        // The height is 4t - t², which is 4 after 2 s, the top of the flight, where the speed 4 -
        // 2t is 0.
        Assert.InRange(one[0].Position.Y, 3.8f, 4.2f);
        Assert.InRange(one[0].Velocity.Y, -0.1f, 0.1f);
    }
}
