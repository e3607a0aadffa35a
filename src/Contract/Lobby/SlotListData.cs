namespace Keltro.Lobby;

/// <summary>The machines of the lobby in the order that was asked for.</summary>
public class SlotListData
{
    public SlotData? last;
    public SlotData[]? list;
}
