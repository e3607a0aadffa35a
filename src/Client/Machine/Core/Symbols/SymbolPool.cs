namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Lends the symbols of a machine to its reels.</summary>
public sealed class SymbolPool : Component
{
    const int PreparedSymbols = 5;

    public SymbolPoolInfo[] symbolPoolInfoList = [];

    /// <summary>From a symbol's id to that of the pool of its template.</summary>
    readonly Dictionary<string, string> idDic = [];

    SceneObjectPoolGroup<Symbol>? poolGroup;

    /// <summary>In the order in which they are authored.</summary>
    public List<string> GetAllID() => [.. symbolPoolInfoList.Select(info => info.id)];

    public bool Contains(string id) => Array.Exists(symbolPoolInfoList, info => info.id == id);

    /// <summary>A symbol in its idle look.</summary>
    public Symbol Get(string id)
    {
        SceneObjectPoolGroup<Symbol> pools = poolGroup ?? CreatePools();
        if (!idDic.TryGetValue(id, out string? poolId))
            throw new ArgumentException($"{SceneObject.Path} has no symbol \"{id}\"");
        Symbol symbol = pools.Get(poolId)!;
        symbol.id = id;
        symbol.SetVisual(SymbolVisualType.Idle, 0);
        return symbol;
    }

    /// <summary>False for a symbol that doesn't belong here; it stays where it is.</summary>
    public bool Return(Symbol? symbol)
    {
        if (!symbol.Exists() || poolGroup is null || !idDic.TryGetValue(symbol.id, out string? poolId))
            return false;
        symbol.RemoveAllSubstituteVisuals();
        symbol.ClearVisualDelegate();
        return poolGroup.Return(poolId, symbol);
    }

    /// <summary>Destroys the symbols that aren't in use.</summary>
    public void Release()
    {
        poolGroup?.Release();
        poolGroup = null;
        idDic.Clear();
    }

    protected override void Awake() => poolGroup ??= CreatePools();

    /// <summary>As early as somebody asks for a symbol, since the pool of an inactive machine wakes later.</summary>
    SceneObjectPoolGroup<Symbol> CreatePools()
    {
        poolGroup = new SceneObjectPoolGroup<Symbol>(SceneObject);
        foreach (IGrouping<Symbol, SymbolPoolInfo> template in symbolPoolInfoList.GroupBy(info => info.referenceObject))
        {
            string poolId = template.First().id;
            poolGroup.Add(poolId, template.Key, PreparedSymbols, true);
            foreach (SymbolPoolInfo info in template)
                idDic[info.id] = poolId;
        }
        return poolGroup;
    }
}
