/*
 * Lends each listed image its own material copy with random shader values while the component is
 * enabled. Awake finds or creates the pool, OnEnable takes one copy for each existing image and
 * fills it, and OnDisable hands the copies back. Pools are shared between components by material
 * name and forgotten when World.Beginning is raised.
 */
namespace Nibo.Util;

using Pelmora.Engine;
using SlotGame;

[AuthoredRecord]
public sealed class ShaderParamInfo
{
    public string name = "";
    public float minValue;
    public float maxValue;
}

/// <summary>Gives images that share a material random values of their own, so that they don't all look alike.</summary>
public sealed class ImageShaderParams : Component
{
    /// <summary>Copies of materials by their names, for all such components.</summary>
    static readonly Dictionary<string, ObjectPool<Material>> materialPools = [];

    public List<Image> images = [];
    public List<ShaderParamInfo> shaderParams = [];

    readonly List<Material> materials = [];
    ObjectPool<Material>? pool;

    static ImageShaderParams() => World.Beginning += materialPools.Clear;

    protected override void Awake()
    {
        // The first image that exists decides the material for the whole list. Without one the
        // pool stays null and OnEnable does nothing.
        if (images.Find(static image => image.Exists())?.Material is not { } materialRef)
            return;
        if (!materialPools.TryGetValue(materialRef.Name, out pool))
            materialPools[materialRef.Name] = pool = new ObjectPool<Material>(images.Count, materialRef.Copy, true);
    }

    protected override void OnEnable()
    {
        if (pool is null)
            return;
        foreach (Image image in images)
        {
            if (!image.Exists())
                continue;
            Material material = pool.Get();
            // Noted here so that OnDisable returns exactly the copies taken, even if an image is
            // gone by then.
            materials.Add(material);
            foreach (ShaderParamInfo info in shaderParams)
                material.SetFloat(info.name, Chance.Range(info.minValue, info.maxValue));
            image.Material = material;
        }
    }

    protected override void OnDisable()
    {
        foreach (Material material in materials)
            pool!.Return(material);
        materials.Clear();
    }
}
