namespace SlotGame.Machine;

/// <summary>A component that wants to know the machine's paylines.</summary>
public interface IPaylinesDataSetter
{
    /// <param name="datas">For each payline its row on every reel; the receiver may keep and change it.</param>
    void SetPaylinesData(bool allWays, List<List<int>> datas);
}
