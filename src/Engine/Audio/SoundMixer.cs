namespace Pelmora.Engine;

/// <summary>Lets the sounds of a world go on by its clock.</summary>
static class SoundMixer
{
    internal static void Join(World world) { }
}
