namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Draws winning paylines over the reels.</summary>
public class Paylines : Component, IPaylinesDataSetter
{
    public virtual void SetPaylinesData(bool allWays, List<List<int>> datas)
    {
    }

    public void Clear()
    {
    }

    public void Draw(int paylineIndex, int length, bool reversePayline, bool wannaClear)
    {
    }
}
