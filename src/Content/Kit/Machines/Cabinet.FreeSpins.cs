namespace Pelmora.Content;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>What a machine tells while its free spins run.</summary>
partial class Cabinet<T>
{
    /// <summary>On the upper edge of the frame: by how much the free spins multiply wins.</summary>
    void AddFreeSpinSign()
    {
        if (Sheet.FreeSpins is not { } free || free is { Choices: [], Multiplier: <= 1 })
            return;
        float edge = Layout.Center.Y + Layout.SizeOf(Sheet.MainSet).Y / 2 + 12;
        FreeSpinSign sign = Canvas.Box("free spin sign", 270, 50).At(Layout.Center.X, edge).Add<FreeSpinSign>();
        int[] multipliers = free.Choices.Length > 0 ? [.. free.Choices.Select(choice => choice.Multiplier)] : [free.Multiplier];
        sign.signs = [.. multipliers.Select(multiplier =>
        {
            Image plate = sign.Picture(Art.Plate(Tone.Gold), 270, 50).Breathing(0.04f, 1.4f);
            plate.Label($"ALL WINS X{multiplier}", 30).At(0, 1, 240, 40);
            return plate.Hidden().SceneObject;
        })];
    }
}
