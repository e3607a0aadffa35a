namespace Pelmora.Content;

using SlotGame.Machine;

public static class FreeJingles
{
    const float MajorThird = 1.26f;

    /// <summary>A further set of win jingles, usually a third higher, for machines that choose it in free spins.</summary>
    public static void AddFreeJingles(this SlotMachine machine, float pitch = MajorThird)
    {
        WinSoundPlayer jingles = machine.GetComponentInChildren<WinSoundPlayer>()!;
        jingles.jukeboxes.Add(new()
        {
            infos = [.. jingles.jukeboxes[0].infos.Select(usual => new WinSoundInfo
            {
                multiple = usual.multiple,
                duration = usual.duration,
                useFadeOut = usual.useFadeOut,
                fadeOutVol = usual.fadeOutVol,
                sound = jingles.Jingle(usual.sound!.audioItems[0].value!).With(sound => sound.pitch = pitch),
            })],
        });
    }
}
