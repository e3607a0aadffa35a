/*
 * Names the pots as bits, so that several can burst together as one value.
 */
namespace SlotGame.Machine.S1061;

[Flags]
public enum PotFeatureType
{
    None = 0,
    Purple = 1,
    Red = 2,
    Blue = 4,
}
