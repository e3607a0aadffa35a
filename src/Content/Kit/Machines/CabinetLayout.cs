namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Contract;

/// <summary>Where the parts of a machine lie on its screen, which other bars share above and below.</summary>
public readonly record struct CabinetLayout(Vector2 Screen, Vector2 Cell, Vector2 Center)
{
    const float LargestCell = 130;

    /// <summary>Width over height at most.</summary>
    const float WidestCell = 1.16f;

    static readonly Vector2 landscape = new(1280, 720), portrait = new(720, 1280);

    /// <summary>What the reels may take of an upright and a flat screen.</summary>
    static readonly Vector2 roomInLandscape = new(930, 400), roomInPortrait = new(650, 690);

    public static CabinetLayout For(MachineSheet sheet)
    {
        Vector2 room = sheet.Portrait ? roomInPortrait : roomInLandscape;
        ReelSetSheet reels = sheet.MainSet;
        float height = MathF.Min(LargestCell, MathF.Floor(room.Y / reels.Rows)), width = MathF.Min(height * WidestCell, MathF.Floor(room.X / reels.Columns));
        return new(sheet.Portrait ? portrait : landscape, new Vector2(width, sheet.Portrait ? MathF.Min(height, width * WidestCell) : height), sheet.Portrait ? new Vector2(0, 8) : new Vector2(0, -32));
    }

    public Vector2 SizeOf(ReelSetSheet reels) => Cell * new Vector2(reels.Columns, reels.Rows);
}
