/*
 * Replaces the base display's free spin counts with 10, 12 and 20.
 */
namespace SlotGame.Machine.S1070;

public sealed class SlotUI1070 : FreeRespinDisplay
{
    protected override int[] FREESPIN_COUNT { get; } = [10, 12, 20];
}
