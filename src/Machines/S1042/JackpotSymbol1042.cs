namespace SlotGame.Machine.S1042;

using Pelmora.Engine;

/// <summary>One symbol for all jackpots on the reels of blocks, which shows the one of its id.</summary>
public sealed class JackpotSymbol1042 : Component
{
    public JackpotKind[] jackpotKind = [];
    public Symbol symbol;

    public void SetJackpotNum(string id)
    {
        foreach (JackpotKind kind in jackpotKind)
            kind.activeObj.SetActive(kind.id == id);
    }

    protected override void Awake()
    {
        SetJackpotNum("");
        foreach (JackpotKind kind in jackpotKind)
            kind.particle.SetActive(true);
        symbol.onExtraValueChange += OnExtraValueChange;
    }

    void OnExtraValueChange(string value) => SetJackpotNum(symbol.id);

    [AuthoredRecord]
    public sealed class JackpotKind
    {
        public string id = "";
        public SceneObject activeObj;
        public SceneObject particle;
    }
}
