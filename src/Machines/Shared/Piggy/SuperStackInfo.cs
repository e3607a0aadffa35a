namespace SlotGame.Machine.Piggy;

/// <summary>The reels from the left that are full of one and the same symbol, or of wilds.</summary>
public sealed class SuperStackInfo
{
    readonly List<string> ids = [];
    string representativeID = "";

    public bool HasWild { get; private set; }
    public int Count => ids.Count;
    public string SymbolID => representativeID != "" ? representativeID : HasWild ? PiggyMachine.SYMBOL_WILD : "";

    public void Clear()
    {
        HasWild = false;
        representativeID = "";
        ids.Clear();
    }

    public bool CanAdd(string id) => representativeID == "" || id == PiggyMachine.SYMBOL_WILD || id == representativeID;

    public void Add(string id)
    {
        if (!CanAdd(id))
            return;
        ids.Add(id);
        if (id == PiggyMachine.SYMBOL_WILD)
            HasWild = true;
        else
            representativeID = id;
    }
}
