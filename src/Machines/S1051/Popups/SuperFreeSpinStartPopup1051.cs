namespace SlotGame.Machine.S1051;

/// <summary>Announces the free spins that a full gauge brings.</summary>
public sealed class SuperFreeSpinStartPopup1051 : FreeSpinStartPopup1051;
