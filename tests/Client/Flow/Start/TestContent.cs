/*
 * Builds bundles in memory and hands them to the test server as its content. Each Add writes one
 * bundle, files it under its name and hash and lists it in the manifest, which Read writes out
 * when it is asked for.
 */
namespace Pelmora.Tests;

using System.Text;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>The content of a server whose bundles hold only what a test needs.</summary>
public sealed class TestContent : IBundleSource
{
    readonly Dictionary<string, byte[]> files = [];
    readonly BundleManifest manifest = new();

    public TestContent() => AuthoredTypes.Register(typeof(SlotGame.Popup.PopupSystem).Assembly);

    public string Version => "7";

    public void Add(string name, params Component[] templates)
    {
        BundleWriter writer = new(name, HashOf(name));
        foreach (Component template in templates)
            writer.Add(template.Name, template.SceneObject);
        Add(name, writer);
    }

    /// <summary>
    /// The first asset gets the given path, the others the name of their type.
    /// </summary>
    public void Add(string name, string path, DataAsset asset, params DataAsset[] others)
    {
        BundleWriter writer = new(name, HashOf(name));
        writer.Add(path, asset);
        foreach (DataAsset other in others)
            writer.Add(other.GetType().Name, other);
        Add(name, writer);
    }

    public byte[]? Read(string platform, string directory, string file)
    {
        if (file != "assetbundles_" + Version)
            return files.GetValueOrDefault(file);
        // Written afresh on each call, so bundles added after the server was made are listed too.
        BundleWriter writer = new(file, HashOf(file));
        writer.Add(BundleManifest.Path, manifest);
        return writer.ToArray();
    }

    void Add(string name, BundleWriter writer)
    {
        // The hash comes from the name alone, not the content. Adding a name twice throws.
        string file = $"{name}_{HashOf(name)}";
        files.Add(file, writer.ToArray());
        manifest.Add(file, HashOf(name));
    }

    static ContentHash HashOf(string name) => ContentHash.Of(Encoding.UTF8.GetBytes(name));
}
