/*
 * Writes the look of one fish to its renderers: fog colour, flicker and swimming pace. The values
 * go through Write into material overrides, not into the material, so fish with the same material
 * can differ. Flock.SetConfig calls Setup before the fog and animation methods, which rely on the
 * config and the overrides.
 */
namespace Keltro.Ocean;

using System.Numerics;
using Pelmora.Engine;

public sealed partial class FlockAgent
{
    const float PaceJitter = 0.05f;

    static readonly string[] speeds = ["_TailSpeedBlue", "_TailSpeedGreen", "_TailSpeedRed", "_MoveSpeed"];

    MaterialOverrides materialPropertyBlock;
    Vector3 orizinSize = Vector3.One;
    float size;

    public bool IsInFlicker { get; private set; }

    /// <summary>The scale with which it came out of the pool. The first real value stays.</summary>
    public Vector3 OriginSize
    {
        get => orizinSize;
        set
        {
            // A stored (2, 2, 2) ignores a later 2.1, so a scale varied by Spawn can't become the
            // base.
            if ((orizinSize - Vector3.One).IsZero())
                orizinSize = value;
        }
    }

    /// <summary>
    /// Measured at the first read that finds a renderer and then kept, so the scale has to be set
    /// before.
    /// </summary>
    public float Size => size != 0 || SkinnedRenderer is null ? size : size = MathF.Min(SkinnedRenderer.Bounds.Size.X, SkinnedRenderer.Bounds.Size.Z);

    MeshRenderer? PlainRenderer => field ??= GetComponentInChildren<MeshRenderer>(true);

    SkinnedMeshRenderer? SkinnedRenderer => field ??= GetComponentInChildren<SkinnedMeshRenderer>(true);

    public void SetFogColor(Color fogColor)
    {
        if (SkinnedRenderer?.SharedMaterial is not null)
            Write(SkinnedRenderer, "_FogColor", fogColor);
    }

    public void SetFlicker(bool visible)
    {
        if (IsInFlicker == visible)
            return;
        IsInFlicker = visible;
        Write(SkinnedRenderer, "_TimeToggle", visible ? 1 : 0);
        Write(PlainRenderer, "_TimeToggle", visible ? 1 : 0);
    }

    /// <summary>A fast fish beats its tail faster, and no two beat in time.</summary>
    public void SetAnimation()
    {
        // With speeds from 2 to 4 and a MovementSpeed of 3.6, pace is 3.6 / 3 = 1.2, give or take
        // 0.05.
        float pace = MovementSpeed / ((FlockAgentConfig.movementSpeed.x + FlockAgentConfig.movementSpeed.y) / 2) + Chance.Range(-PaceJitter, PaceJitter);
        foreach (ClipState clip in GetComponentInChildren<ClipPlayer>()?.States ?? [])
        {
            clip.Time = Chance.Range(0, clip.Length);
            clip.Speed = pace;
        }
        // Multiplies the material's own value, not the last override, so repeated calls don't
        // build up.
        if (PlainRenderer?.SharedMaterial is { } material)
            foreach (string speed in speeds)
                Write(PlainRenderer, speed, pace * material.GetFloat(speed));
    }

    void Write(Renderer? renderer, string name, float value) => Write(renderer, name, new Color(value, 0, 0, 0));

    void Write(Renderer? renderer, string name, Color value)
    {
        // The school's fish share one block, so it takes in this renderer's overrides first;
        // otherwise another fish's values would be carried over.
        renderer?.GetOverrides(materialPropertyBlock);
        materialPropertyBlock.SetColor(name, value);
        renderer?.SetOverrides(materialPropertyBlock);
    }
}
