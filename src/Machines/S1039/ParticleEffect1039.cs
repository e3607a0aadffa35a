namespace SlotGame.Machine.S1039;

using Pelmora.Engine;

/// <summary>A burst over a cell, in the size for one grid or for four.</summary>
public sealed class ParticleEffect1039 : Component
{
    public Particles? singleParticle;
    public Particles? mutiParticle;

    public void Play(bool isMulti) => ((isMulti ? mutiParticle : null) ?? singleParticle)?.Play();
}
