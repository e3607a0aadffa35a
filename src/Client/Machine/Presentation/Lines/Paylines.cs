namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;

/// <summary>Draws winning paylines over the reels, in one of several ways.</summary>
public partial class Paylines : Component, IPaylinesDataSetter
{
    public PaylinesType paylinesType;
    public DirectionType directionType;

    /// <summary>What lines, boxes and markers are copies of. Not used with an object for each payline.</summary>
    [Authored(Optional = true)] public SceneObject template;

    /// <summary>The machine's first one unless set.</summary>
    public ReelGroup? reelGroup;

    /// <summary>For each payline its cells, in the order in which they are drawn.</summary>
    readonly List<List<PaylineItem>> paylineDatas = [];
    SceneObject? poolRoot;
    DrawOrder drawOrder;

    public int ReelColumns => reelGroup.OrNull()?.GetCount() ?? 0;

    /// <summary>Takes other paylines, of which nothing is drawn yet.</summary>
    public virtual void SetPaylinesData(bool allWays, List<List<int>> datas)
    {
        Clear();
        reelGroup ??= GetComponentInParent<SlotMachine>()?.GetComponentInChildren<ReelGroup>(true);
        paylineDatas.Clear();
        foreach (List<int> rows in datas)
            paylineDatas.Add([.. rows.Select((row, column) => new PaylineItem(column, row)).Where(cell => cell.row >= 0)]);
        switch (paylinesType)
        {
            case PaylinesType.Line: InitializeLines(); break;
            case PaylinesType.Object: InitializeObjects(); break;
            case PaylinesType.Railway: InitializeRailways(); break;
            case PaylinesType.ObjectArray: ClearObjectArray(); break;
        }
    }

    public void Clear()
    {
        StopAllRoutines();
        switch (paylinesType)
        {
            case PaylinesType.Line: ClearLines(); break;
            case PaylinesType.Object: ClearObjects(); break;
            case PaylinesType.Railway: ClearRailways(); break;
            case PaylinesType.ObjectArray: ClearObjectArray(); break;
        }
    }

    /// <param name="length">How many cells have won.</param>
    /// <param name="reversePayline">The win counts from the right.</param>
    /// <param name="wannaClear">Takes away first what is drawn.</param>
    public void Draw(int paylineIndex, int length, bool reversePayline, bool wannaClear)
    {
        if (directionType == (reversePayline ? DirectionType.LeftToRight : DirectionType.RightToLeft))
            return;
        if (wannaClear)
            Clear();
        switch (paylinesType)
        {
            case PaylinesType.Line: DrawLine(paylineIndex, length, reversePayline); break;
            case PaylinesType.Object: DrawObjects(paylineIndex, length, reversePayline); break;
            case PaylinesType.Railway: DrawRailway(paylineIndex, reversePayline); break;
            case PaylinesType.ObjectArray: DrawObjectArray(paylineIndex, length); break;
        }
    }

    /// <param name="force">Sorts again although the order is the same.</param>
    public void SetDrawOrder(DrawOrder drawOrder, bool force)
    {
        if (!reelGroup.Exists() || this.drawOrder == drawOrder && !force)
            return;
        this.drawOrder = drawOrder;
        for (int i = 0; i < paylineDatas.Count; i++)
            paylineDatas[i] = [.. paylineDatas[i].OrderBy(cell => drawOrder == DrawOrder.Position ? GetMainSymbol(cell).Transform.Position.X : cell.column)];
    }

    public DrawOrder GetDrawOrder() => drawOrder;

    /// <summary>The cells that have won. Those of a win from the right lie on the reels as in a mirror.</summary>
    IEnumerable<PaylineItem> ListHitCells(int paylineIndex, int length, bool reversePayline) =>
        paylineDatas[paylineIndex].Take(length).Select(cell => reversePayline ? cell with { column = ReelColumns - 1 - cell.column } : cell);

    Symbol GetMainSymbol(PaylineItem cell) => reelGroup!.GetReel(cell.column)!.GetMainSymbol(cell.row);

    SymbolInfo GetSymbolInfo(PaylineItem cell) => new(SizeIn(reelGroup!.GetReel(cell.column)!), GetMainSymbol(cell).Transform.Position, cell.column, cell.row);

    static Vector2 SizeIn(BaseReel reel) => reel.symbolSize * new Vector2(reel.Transform.LossyScale.X, reel.Transform.LossyScale.Y);

    SceneObjectPool<T> CreatePool<T>(int size) where T : Component
    {
        poolRoot ??= new SceneObject("Pool", Transform);
        return new SceneObjectPool<T>(poolRoot, size, () => template.Copy(poolRoot.Transform).GetComponent<T>()!, true, true);
    }
}
