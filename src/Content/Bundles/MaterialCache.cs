namespace Pelmora.Content;

using System.Text;
using Pelmora.Engine;

/// <summary>Finished pictures and sounds: making them is what takes long in a build, and their recipes seldom change.</summary>
sealed class MaterialCache(string folder) : EntryCache(folder)
{
    public static string NameOf(BundleMaterial material) =>
        $"{material.Bundle}-{ContentHash.Of(Encoding.UTF8.GetBytes(CodeVersion.OfMaterial + material.Signature))}";

    public List<BundleEntry> Get(BundleMaterial material, Workers workers) => VectorSet.Use(() =>
    {
        string name = NameOf(material);
        if (Read(name) is { } kept)
            return kept;
        List<BundleEntry> made = material.Make(workers);
        Write(name, made);
        return made;
    });
}
