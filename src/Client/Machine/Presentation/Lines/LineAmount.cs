namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Writes what a win pays on its last symbol, whenever it is shown by itself.</summary>
public sealed class LineAmount : Component
{
    public MachineItem item;

    /// <summary>Comes and goes by itself each time it is shown.</summary>
    public SceneObject sign;
    public WorldText text;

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
        sign.Transform.Position = reel.GetMainSymbol(win.hitSymbolPositions[column][0]).Transform.Position with { Z = sign.Transform.Position.Z };
        sign.SetActive(true);
    }
}
