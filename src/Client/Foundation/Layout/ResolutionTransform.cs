namespace SlotGame;

using System.Numerics;
using Pelmora.Engine;

/// <summary>
/// Gives its object the place and size authored for the screen's shape, something in between, or, without presets, a
/// size that grows with the screen's width.
/// </summary>
public sealed class ResolutionTransform : ResolutionBehaviour
{
    public bool useLocalPos = true;
    public Vector3 originalLocalPos;
    public bool useLocalScale = true;
    public Vector3 originalLocalScale = Vector3.One;

    /// <summary>The class for which the object was authored.</summary>
    public ResolutionType referenceResolution;
    public bool useInterpolation;

    /// <summary>Without children there is nothing to lay out, so the component removes itself.</summary>
    public bool destoryWhenEmptyChildren = true;
    public TransformPreset[] presets = [];

    float currentAspect;

    public override void ResetElement()
    {
        Transform.LocalScale = originalLocalScale;
        Transform.LocalPosition = originalLocalPos;
    }

    public override void UpdateElement(bool force)
    {
        float aspect = GetAspect();
        if (presets.Length == 0)
        {
            ScaleWith(aspect);
            return;
        }
        if (aspect == currentAspect && !force)
            return;
        currentAspect = aspect;
        int matching = Array.FindIndex(presets, preset => IsMatchedCondition(aspect, preset.condition));
        if (matching >= 0)
            Apply(presets[matching], 1);
        else if (useInterpolation)
            Interpolate(aspect);
        else
            ResetElement();
    }

    protected override void Awake()
    {
        if (destoryWhenEmptyChildren && Transform.ChildCount == 0)
            DestroyComponentNow();
        else
            base.Awake();
    }

    void ScaleWith(float aspect)
    {
        float reference = GetAspectFrom(referenceResolution);
        Transform.LocalScale = reference == 0 ? originalLocalScale : originalLocalScale * (aspect / reference);
    }

    /// <summary>Towards the first preset on the same side of the reference as the screen.</summary>
    void Interpolate(float aspect)
    {
        float reference = GetAspectFrom(referenceResolution);
        int direction = aspect > reference ? -1 : 1;
        int next = Array.FindIndex(presets, preset => direction * (int)referenceResolution < direction * (int)preset.condition.resolution);
        if (next < 0)
        {
            ResetElement();
            return;
        }
        float end = GetAspectFrom(presets[next].condition.resolution);
        Apply(presets[next], end == reference ? 0 : Math.Clamp((aspect - reference) / (end - reference), 0, 1));
    }

    void Apply(TransformPreset preset, float share)
    {
        if (useLocalPos)
            Transform.LocalPosition = Vector3.Lerp(originalLocalPos, preset.localPos, share);
        if (useLocalScale)
            Transform.LocalScale = Vector3.Lerp(originalLocalScale, preset.localScale, share);
    }

    [AuthoredRecord]
    public sealed class TransformPreset
    {
        public Condition condition;
        public Vector3 localPos;
        public Vector3 localScale = Vector3.One;
    }
}
