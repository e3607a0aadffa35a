namespace Keltro.Ocean;

using Pelmora.Engine;

/// <summary>What there is to know about one kind of fish or swimmer.</summary>
public class FishPreset : DataAsset
{
    public int id;
    public string type = "";
    public FishUiPreset ui = new();
    public FishBookPreset book = new();
}

/// <summary>How a kind shows in lists and views.</summary>
[AuthoredRecord]
public class FishUiPreset
{
    /// <summary>The size class, from 1.</summary>
    public int sizeGrade = 1;

    /// <summary>Whether the kind needs the tall icon frame.</summary>
    public bool longHeight;
}

/// <summary>What the fish book tells about a kind.</summary>
[AuthoredRecord]
public class FishBookPreset
{
    public string titleName = "";
    public string story = "";
}
