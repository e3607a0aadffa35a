namespace Pelmora.Engine;

/// <summary>Named values of a look. The shader's name chooses how pixels are made; an empty one is plain textured drawing.</summary>
public sealed class Material : DataAsset
{
    /// <summary>The value that colours everything drawn with a material, whatever its shader.</summary>
    public const string Tint = "_Color";

    internal const string AdditiveShader = "additive";
    internal const string TailShader = "tail";

    [Authored] string shader = "";
    [Authored] bool additive;
    [Authored] List<string> names = [];
    [Authored] List<Color> values = [];

    public string Shader { get => shader; set => shader = value; }

    /// <summary>Adds light instead of covering what lies behind.</summary>
    public bool Additive { get => additive; set => additive = value; }

    public int Version { get; private set; }

    /// <summary>Whether its corners alone make the look, so that it needs no shader.</summary>
    internal bool IsPlain => shader is "" or AdditiveShader or TailShader;

    public bool Has(string name) => names.Contains(name);

    public float GetFloat(string name) => GetColor(name).R;

    public void SetFloat(string name, float value) => SetColor(name, new Color(value, 0, 0, 0));

    public Color GetColor(string name) => names.IndexOf(name) is >= 0 and int index ? values[index] : default;

    /// <summary>What counts for a drawing: its own value over the material's, or else the usual one.</summary>
    public static Color Value(Material? material, MaterialOverrides? overrides, string name, Color usual)
    {
        if (overrides is not null && overrides.Values.TryGetValue(name, out Color own))
            return own;
        return material is not null && material.names.IndexOf(name) is >= 0 and int index ? material.values[index] : usual;
    }

    public void SetColor(string name, Color value)
    {
        int index = names.IndexOf(name);
        if (index < 0)
        {
            names.Add(name);
            values.Add(value);
        }
        else if (values[index] != value)
        {
            values[index] = value;
        }
        else
        {
            return;
        }
        Version++;
    }

    /// <summary>A material of one's own, to be changed without touching the shared one.</summary>
    public Material Copy()
    {
        Material copy = new() { Name = Name, shader = shader, additive = additive };
        copy.names.AddRange(names);
        copy.values.AddRange(values);
        return copy;
    }
}

/// <summary>Values that one renderer puts over those of its shared material.</summary>
public sealed class MaterialOverrides
{
    readonly Dictionary<string, Color> values = [];

    public IReadOnlyDictionary<string, Color> Values => values;

    public void SetFloat(string name, float value) => values[name] = new Color(value, 0, 0, 0);

    public void SetColor(string name, Color value) => values[name] = value;

    public float GetFloat(string name) => values.GetValueOrDefault(name).R;

    public Color GetColor(string name) => values.GetValueOrDefault(name);

    public void Clear() => values.Clear();

    internal void CopyFrom(MaterialOverrides other)
    {
        values.Clear();
        foreach ((string name, Color value) in other.values)
            values[name] = value;
    }
}
