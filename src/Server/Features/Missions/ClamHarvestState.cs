namespace Pelmora.Server.Features.Missions;

using Pelmora.Server.Data.Missions;

/// <summary>A player's two beds of clams.</summary>
public sealed class ClamHarvestState
{
    /// <summary>The event that the open clams belong to. Pickaxes are kept for the next one.</summary>
    public int Event { get; set; }

    public ClamBedState Gold { get; set; } = new();

    public ClamBedState Silver { get; set; } = new();

    public ClamBedState Of(ClamTable.Bed bed) => bed == ClamTable.Gold ? Gold : Silver;
}

/// <summary>One bed.</summary>
public sealed class ClamBedState
{
    const int All = (1 << ClamTable.Clams) - 1;

    /// <summary>A bit for each open clam.</summary>
    public int Open { get; set; }

    public int Pickaxes { get; set; }

    public int Left => ClamTable.Clams - int.PopCount(Open);

    /// <summary>With the prize, the other clams open as well.</summary>
    public void Finish() => Open = All;
}
