namespace Pelmora.Server.Machines;

using Pelmora.Contract;

/// <summary>How full a pot looks. It belongs into a machine's state.</summary>
public sealed class Pot
{
    /// <summary>From 0, to which it returns when it pays.</summary>
    public int Level { get; set; }

    /// <summary>Takes the symbols of a spin, and tells whether the pot pays now. Without symbols it never does, even when that is wanted.</summary>
    public bool Feed(Round round, PotSheet sheet, int symbols)
    {
        for (int i = 0; i < symbols; i++)
        {
            if (round.Happens(sheet.Name, sheet.AwardChance))
            {
                Level = 0;
                return true;
            }
            if (Level < sheet.TopLevel && round.Dice.Hits(sheet.RiseChance))
                Level++;
        }
        return false;
    }
}
