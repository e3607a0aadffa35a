namespace Pelmora.Content;

using SlotGame.Machine;

partial class Cabinet<T>
{
    /// <summary>The jingles once more in a higher key, as the next set that code can select.</summary>
    public void AddJingleSet(int semitones)
    {
        WinSoundPlayer jingles = Machine.GetComponentInChildren<WinSoundPlayer>(true)!;
        jingles.jukeboxes.Add(new()
        {
            infos = [.. jingles.jukeboxes[0].infos.Select(usual => new WinSoundInfo
            {
                multiple = usual.multiple,
                duration = usual.duration,
                useFadeOut = usual.useFadeOut,
                fadeOutVol = usual.fadeOutVol,
                sound = jingles.Sound(Sounds.Win(usual.multiple > 0 ? WinGrade.Mini : WinGrade.Normal)).With(sound => sound.pitch = MathF.Pow(2, semitones / 12f)),
            })],
        });
    }
}
