namespace Keltro.Effect;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;

/// <summary>Flies what the player has won to where it is counted, above everything else on the screen.</summary>
public sealed partial class EffectSystem : SceneSingleton<EffectSystem>
{
    const string BundleName = "effect";

    readonly List<ItemGainEffect> effectList = [];
    readonly Dictionary<string, SceneObjectPool<ItemGainEffect>> effectPoolDict = [];
    SceneObject root;
    SceneObject poolRoot;
    string layer = "";
    bool isInit;

    /// <summary>Something flies, and what it brings may not be booked yet.</summary>
    public bool IsPlaying => effectList.Count > 0;

    /// <summary>Only the first call counts.</summary>
    public void Initialize(string layerName, int width, int height, int depth)
    {
        if (isInit)
            return;
        isInit = true;
        layer = layerName;
        root = new SceneObject("Root", Transform, rect: true);
        poolRoot = new SceneObject("PoolRoot", Transform);
        Camera camera = new SceneObject("Camera", Transform).AddComponent<Camera>();
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        (camera.Orthographic, camera.FollowsScene) = (true, true);
        camera.HalfHeight = height * 0.01f * 0.5f;
        camera.Mask = Layers.Mask(layerName);
        camera.Clear = CameraClear.Nothing;
        camera.Depth = depth;
    }

    /// <summary>Cuts every flight short. What the items bring is still booked.</summary>
    public void Clear()
    {
        foreach (ItemGainEffect effect in effectList.ToArray())
        {
            try { effect.Stop(); }
            catch (Exception e) { Log.Exception(e, effect, "ending the effect"); }
        }
        effectList.Clear();
    }

    /// <summary>
    /// Plays the effect of that name. A count below 1 plays nothing and calls nobody; without the effect's template the
    /// flight is over at once.
    /// </summary>
    ItemGainEffect? GainEffect(
        string name, int count, Vector2 start, Vector2 end, Transform? scaleTarget,
        Action<ItemGainEffect>? onBegin, Action<Effect.CompleteType>? onComplete, Action? onFirstArrived, Action? onArrived)
    {
        if (count < 1)
            return null;
        if (FindPool(name) is not { } pool)
        {
            onFirstArrived?.Invoke();
            onComplete?.Invoke(Effect.CompleteType.Cancel);
            return null;
        }
        ItemGainEffect effect = pool.Get();
        effect.Transform.SetParent(root.Transform, false);
        effect.Transform.Position = Vector3.Zero;
        effectList.Add(effect);
        effect.Play(count, start, end, scaleTarget, onBegin, type =>
        {
            effectList.Remove(effect);
            pool.Return(effect);
            onComplete?.Invoke(type);
        }, onFirstArrived, onArrived);
        return effect;
    }

    SceneObjectPool<ItemGainEffect>? FindPool(string name)
    {
        if (effectPoolDict.TryGetValue(name, out SceneObjectPool<ItemGainEffect>? pool))
            return pool;
        if (AssetBundleSystem.Instance.GetLoadedAssetBundle(BundleName)?.GetAsset<ItemGainEffect>(name) is not { } template)
        {
            Log.Error($"There is no effect \"{name}\"");
            return null;
        }
        return effectPoolDict[name] = new SceneObjectPool<ItemGainEffect>(
            poolRoot, 1, () => Make(template), autoPooling: true, autoActivating: true);
    }

    /// <summary>Its items are copied from what lies below it, so they are seen on the same layer.</summary>
    ItemGainEffect Make(ItemGainEffect template)
    {
        ItemGainEffect effect = template.CopyObject();
        effect.Transform.ToLayer(layer);
        return effect;
    }
}
