/*
 * Sends a coloured light from a wild to a target that the caller gives. PlayParticleSequnece takes
 * a copy from the pool made in Awake, colours it by the symbol's ID and starts TakeBack, which
 * returns it later. The caller gets its waiting time through delayTime.
 */
namespace SlotGame.Machine.S1018;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The light that a blue or red wild sends to its totem.</summary>
public sealed class WildParticle1018 : Component
{
    const int PoolSize = 5;

    /// <summary>Its first particles are the trail, the next its head.</summary>
    public CurveMovement wildParticleReference;
    public SceneObject wildParticlePool;
    public Transform wildParticleRoot;
    public string blueWildSymbolID = "";
    public string redWildSymbolID = "";

    /// <summary>How long the caller waits for a flight.</summary>
    public float particleLiftTime = 0.55f;
    /// <summary>
    /// Longer than particleLiftTime, so by default a copy stays out 0.25 s after the caller has
    /// gone on, and its trail is not cut off.
    /// </summary>
    public float particleSequenceTime = 0.8f;
    public Color blueColor = Color.Hex("2a9cff");
    public Color finalBlueColor = Color.Hex("bfeaff");
    public Color redColor = Color.Hex("ff3a2a");
    public Color finalRedColor = Color.Hex("ffd0a0");
    public SoundPlayer blue_particle_sound;
    public SoundPlayer red_particle_sound;

    SceneObjectPool<CurveMovement> wildParticleOP = null!;

    public void PlayParticleSequnece(Symbol symbol, Vector3 target, out float delayTime)
    {
        // Set before the check, so a symbol that is neither wild gives the same 0.55 s although
        // nothing flies.
        delayTime = particleLiftTime;
        bool isBlue = symbol.id == blueWildSymbolID;
        if (!isBlue && symbol.id != redWildSymbolID)
            return;
        CurveMovement particle = wildParticleOP.Launch(wildParticleRoot, symbol.Transform.Position, target);
        List<Particles> effects = particle.GetComponentsInChildren<Particles>();
        // Copies are used again, so both colours are set on each launch, or one from an earlier
        // flight could remain. The reference needs at least two Particles.
        effects[0].startColor = effects[0].otherStartColor = isBlue ? blueColor : redColor;
        effects[1].startColor = effects[1].otherStartColor = isBlue ? finalBlueColor : finalRedColor;
        (isBlue ? blue_particle_sound : red_particle_sound).Play();
        StartRoutine(TakeBack(particle));
    }

    protected override void Awake() => wildParticleOP = wildParticleReference.PoolOfCopies(wildParticlePool, PoolSize);

    IEnumerator TakeBack(CurveMovement particle)
    {
        yield return Wait.Seconds(particleSequenceTime);
        wildParticleOP.Return(particle);
    }
}
