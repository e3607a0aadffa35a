namespace Pelmora.Content;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>What a machine tells while its free spins run.</summary>
partial class Cabinet<T>
{
    /// <summary>Arrows on both sides of the only row on which scatters count.</summary>
    void MarkScatterRow()
    {
        if (Sheet.FreeSpins is not { Row: { } row })
            return;
        float x = Layout.SizeOf(Sheet.MainSet).X / 2, y = ((Sheet.MainSet.Rows - 1) / 2f - row) * Layout.Cell.Y;
        Item.Sprite(Art.White(), SortingOrders.ReelGround + 2, "scatter row").At(0, y, 2 * x, Layout.Cell.Y).Tinted(Theme.Accent.WithAlpha(0.24f));
        foreach (int side in (ReadOnlySpan<int>)[-1, 1])
            Item.Sprite(Art.RoundButton(Tone.Gold, side < 0 ? "next" : "back", 48, Press.Normal), SortingOrders.Frame + 4).At(side * (x + 18), y).Breathing(0.08f);
    }

    /// <summary>On the upper edge of the frame: by how much the free spins multiply wins.</summary>
    void AddFreeSpinSign()
    {
        if (!Theme.Brings(Unasked.FreeSpinSign) || Sheet.FreeSpins is not { } free || free is { Choices: [], Multiplier: <= 1 })
            return;
        const float Width = 240, Height = 38;
        float edge = Layout.Center.Y + Layout.SizeOf(Sheet.MainSet).Y / 2;
        FreeSpinSign sign = Canvas.Box("free spin sign", Width, Height).At(Layout.Center.X, edge + 6).Add<FreeSpinSign>();
        int[] multipliers = free.Choices.Length > 0 ? [.. free.Choices.Select(choice => choice.Multiplier)] : [free.Multiplier];
        sign.signs = [.. multipliers.Select(multiplier =>
        {
            Image plate = sign.Picture(Art.Plate(Tone.Gold), Width, Height).Breathing(0.04f, 1.4f);
            plate.Label(multiplier > 1 ? $"{free.Multiplied.ToUpperInvariant()} X{multiplier}" : "FREE SPINS", 25).At(0, 1, Width - 30, 32);
            return plate.Hidden().SceneObject;
        })];
    }
}
