/*
 * Lends pooled animators to winning symbols, all showing the variant that was drawn last.
 * SetRandomEffect draws it by weight, Show hangs a copy under the given transform, and Hide gives
 * that copy back to the pool. The dictionary records which parent holds which copy, so the two
 * calls pair up by parent.
 */
namespace SlotGame.Machine.S1015;

using System.Numerics;
using Pelmora.Engine;

/// <summary>What whirls around winning symbols: one of several things, the same for all symbols of a spin.</summary>
public sealed class DotEffect : Component
{
    public const string Effect = "Effect";

    const int PoolSize = 15;

    public Animator effectRefrence;

    /// <summary>How often each variant comes.</summary>
    public int[] weightList = [];
    [NotAuthored] public bool ignore;

    readonly Dictionary<Transform, Animator> activeEffetList = [];
    SceneObjectPool<Animator> effectPool;
    WeightedRandom<int> variants;
    int currentEffectIndex;

    public void SetRandomEffect() => currentEffectIndex = variants.GetRandom();

    public void Show(Transform parent)
    {
        // A second copy for the same parent would replace the first in the dictionary, and Hide
        // could no longer return it.
        if (ignore || activeEffetList.ContainsKey(parent))
            return;
        Animator effect = activeEffetList[parent] = effectPool.Get();
        effect.Transform.SetParent(parent, false);
        effect.Transform.LocalPosition = new Vector3(0, 0, 0.1f);
        effect.SetInt(Effect, currentEffectIndex);
    }

    public void Hide(Transform parent)
    {
        if (activeEffetList.Remove(parent, out Animator? effect))
            effectPool.Return(effect);
    }

    protected override void Awake()
    {
        effectPool = effectRefrence.PoolOfCopies(SceneObject, PoolSize);
        // Variants count from 1, so weights 5, 3 and 2 give 1, 2 and 3 in that ratio.
        variants = new(weightList.Select((weight, index) => (index + 1, weight)));
        SetRandomEffect();
    }
}
