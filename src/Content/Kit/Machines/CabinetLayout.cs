namespace Pelmora.Content;

using System.Collections.Immutable;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Adds a reel of some class, with that name.</summary>
public delegate VerticalReel ReelMaker(Component parent, string name);

/// <summary>Where the parts of a machine lie on its screen, which other bars share above and below.</summary>
public readonly record struct CabinetLayout(Vector2 Screen, Vector2 Cell, Vector2 Center)
{
    const float LargestCell = 130;

    /// <summary>Width over height at most.</summary>
    const float WidestCell = 1.16f;

    static readonly Vector2 landscape = new(1280, 720), portrait = new(720, 1280);

    /// <summary>What the reels may take of an upright and a flat screen.</summary>
    static readonly Vector2 roomInLandscape = new(930, 400), roomInPortrait = new(650, 690);

    ImmutableDictionary<string, Vector2> Cells { get; init; } = ImmutableDictionary<string, Vector2>.Empty;

    ImmutableDictionary<string, ReelMaker> Makers { get; init; } = ImmutableDictionary<string, ReelMaker>.Empty;

    public static CabinetLayout For(MachineSheet sheet)
    {
        Vector2 room = sheet.Portrait ? roomInPortrait : roomInLandscape;
        ReelSetSheet reels = sheet.MainSet;
        float height = MathF.Min(LargestCell, MathF.Floor(room.Y / reels.Rows)), width = MathF.Min(height * WidestCell, MathF.Floor(room.X / reels.Columns));
        return new(sheet.Portrait ? portrait : landscape, new Vector2(width, sheet.Portrait ? MathF.Min(height, width * WidestCell) : height), sheet.Portrait ? new Vector2(0, 8) : new Vector2(0, -32));
    }

    /// <summary>A further set with cells of another size. Those of the main set are <see cref="Cell"/>.</summary>
    public CabinetLayout WithCell(ReelSetSheet reels, float width, float height) => this with { Cells = Cells.SetItem(reels.Name, new(width, height)) };

    /// <summary>A set whose reels are of another class.</summary>
    public CabinetLayout WithReels<TReel>(ReelSetSheet reels) where TReel : VerticalReel, new() =>
        this with { Makers = Makers.SetItem(reels.Name, (parent, name) => parent.Child<TReel>(name)) };

    public Vector2 CellOf(ReelSetSheet reels) => Cells.GetValueOrDefault(reels.Name, Cell);

    public Vector2 SizeOf(ReelSetSheet reels) => CellOf(reels) * new Vector2(reels.Columns, reels.Rows);

    internal ReelMaker? ReelMakerOf(ReelSetSheet reels) => Makers.GetValueOrDefault(reels.Name);
}
