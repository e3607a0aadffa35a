namespace SlotGame.Machine;

using System.Globalization;
using Pelmora.Engine;

/// <summary>Writes on a symbol what a single one is worth at the current bet.</summary>
public sealed class SymbolWorth : Component
{
    /// <summary>One for each look that shows it.</summary>
    public List<WorldText> texts = [];

    SlotMachine? machine;
    long writtenBet = -1;

    /// <summary>In coins. The server tells it in hundredths of the total bet.</summary>
    public static long Of(Symbol symbol, SlotMachineInfo info) =>
        (info.DirectPayData?.GetPay(int.Parse(symbol.id, CultureInfo.InvariantCulture)) ?? 0) * info.CurrentTotalBet / 100;

    protected override void OnEnable() => Write();

    protected override void Update() => Write();

    void Write()
    {
        // A symbol wakes before it belongs to a machine.
        machine ??= GetComponentInParent<SlotMachine>();
        if (machine is not { Info: { } info } || info.CurrentTotalBet == writtenBet)
            return;
        writtenBet = info.CurrentTotalBet;
        string worth = Of(GetComponent<Symbol>()!, info).ToGeneralKMB();
        foreach (WorldText text in texts)
            text.Content = worth;
    }
}
