namespace SlotGame.Machine.S1053;

using Pelmora.Engine;

public sealed class CellGroup1053 : Component
{
    /// <summary>Row by row from the top left.</summary>
    public List<Cell1053> cellList = [];

    public Cell1053 GetCell(int cellIndex) => cellList[cellIndex];

    public void LoopCell(Action<Cell1053> action) => cellList.ForEach(action);
}
