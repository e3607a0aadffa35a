namespace Keltro.LoadingScreen;

using SlotGame.Machine;

/// <summary>What the game scene needs to set up its machine.</summary>
public sealed class GameLoadingResult : LoadingResult
{
    public string slotID = "";
    public EnterData? enterData;
    public BetData? betData;

    /// <summary>Always 0; it keeps its place among the scene's parameters.</summary>
    public long userBet;

    /// <summary>The machine to make a copy of.</summary>
    public SlotMachine? slotMachineTemplate;

    /// <summary>The auto spins that were interrupted at this machine.</summary>
    public int autoSpinCount;
}
