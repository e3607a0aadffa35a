namespace Pelmora.Engine;

/// <summary>Something loaded from a bundle that many objects share: pictures, sounds, fonts and authored data.</summary>
public abstract class Asset : EngineObject
{
    /// <summary>Where the asset lies, so that a stored reference finds it again. Empty for one made at run time.</summary>
    public AssetAddress Address { get; set; }

    /// <summary>Gives back what lies outside the program's own memory.</summary>
    protected internal virtual void Release() { }

    /// <summary>Ends the asset at once; whoever still holds it sees it as missing.</summary>
    public void Destroy()
    {
        if (IsDestroyed)
            return;
        IsDestroyed = true;
        Release();
    }
}

/// <summary>A bundle's name and a path in it. An empty bundle name means the bundle that holds the reference.</summary>
public readonly record struct AssetAddress(string Bundle, string Path)
{
    public bool IsEmpty => string.IsNullOrEmpty(Path);

    public override string ToString() => $"{Bundle}:{Path}";
}

/// <summary>Authored values without an object of their own. Its authored fields are stored like a component's.</summary>
public abstract class DataAsset : Asset;
