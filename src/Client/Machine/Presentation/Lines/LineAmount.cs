namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Writes what a win pays on its last symbol, whenever it is shown by itself.</summary>
public sealed class LineAmount : Component
{
    public MachineItem item;

    /// <summary>Comes and goes by itself each time it is shown.</summary>
    public SceneObject sign;
    public WorldText text;

    /// <summary>On a machine without lines: how often the symbols can be joined, since each way pays.</summary>
    public WorldText? ways;

    SlotMachine machine;

    void OnSlotMachineStart()
    {
        machine = GetComponentInParent<SlotMachine>()!;
        machine.OnStateChange.Add(OnStateChange);
        item.PaylinesHelper.OnPaylineDrawEvent.Add(Show);
        item.PaylinesHelper.OnPaylineDrawAllEvent.Add(OnAllShown);
        item.PaylinesHelper.OnPaylineClearEvent.Add(() => sign.SetActive(false));
    }

    void OnStateChange(string state)
    {
        if (state == SlotMachineState.SPIN_START)
            sign.SetActive(false);
    }

    void OnAllShown()
    {
        sign.SetActive(false);
        SpinResult result = machine.Info.SpinResult;
        if (result.GetWinInfoCountOfAllMachines() == 1 && result.GetWinInfoFromAllMachines(0) is { feature: 0 } only)
            Show(only);
    }

    void Show(SpinResult.WinInfo win)
    {
        sign.SetActive(false);
        int column = win.hitSymbolPositions.FindLastIndex(rows => rows.Count > 0);
        if (win.winCoins <= 0 || column < 0 || item.reelGroup.GetReel(column) is not { } reel || win.hitSymbolPositions[column][0] >= reel.mainSymbolsLength)
            return;
        text.Content = machine.Info.SpinResult.GetPaidCoins(win).ToComma();
        if (ways.Exists())
            ways.Content = CountWays(win) is > 1 and var count ? $"{count} WAYS" : "";
        sign.Transform.Position = reel.GetMainSymbol(win.hitSymbolPositions[column][0]).Transform.Position with { Z = sign.Transform.Position.Z };
        sign.SetActive(true);
    }

    static int CountWays(SpinResult.WinInfo win) => win.hitSymbolPositions.Where(rows => rows.Count > 0).Aggregate(1, (ways, rows) => ways * rows.Count);
}
