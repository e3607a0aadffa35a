namespace Pelmora.Content;

using SlotGame.Machine;
using SlotGame.Sound;

public static class FeatureJingles
{
    /// <summary>A whole tone.</summary>
    const float Higher = 1.122f;

    /// <summary>A second set of jingles, for a machine that chooses it in its features: the usual ones, a little higher.</summary>
    public static void AddFeatureJingles<T>(this Cabinet<T> cabinet) where T : SlotMachine, new()
    {
        WinSoundPlayer jingles = cabinet.Machine.GetComponentInChildren<WinSoundPlayer>(true)!;
        jingles.jukeboxes.Add(new()
        {
            infos = [.. jingles.jukeboxes[0].infos.Select(usual => new WinSoundInfo
        {
            multiple = usual.multiple,
            duration = usual.duration,
            useFadeOut = usual.useFadeOut,
            fadeOutVol = usual.fadeOutVol,
            sound = jingles.Sound(usual.sound!.AudioClip!).With<SoundPlayer>(sound => sound.pitch = Higher),
        })]
        });
    }
}
