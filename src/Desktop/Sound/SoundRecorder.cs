namespace Pelmora.Desktop;

using System.Runtime.InteropServices;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.Sound;

/// <summary>
/// Writes what a run without a window sounds like into a file (wav), by the run's own clock. A diary beside it (tsv) has a line for each
/// clip, celebration and held reel: the second, the kind, the name, and for a clip its volume and length.
/// </summary>
sealed class SoundRecorder : ISoundOutput, IDisposable
{
    const int Rate = 48000, Channels = 2, HeaderLength = 44, FramesBetweenLooks = 6;

    readonly VoiceBlender voices = new(Rate);
    readonly FileStream sound;
    readonly StreamWriter diary;
    readonly HashSet<ReelEffect> knownEffects = [];
    float[] samples = [];
    short[] rounded = [];
    long written;
    string celebration = "";

    public SoundRecorder(World world, string file)
    {
        sound = File.Create(file);
        diary = new StreamWriter(Path.ChangeExtension(file, ".tsv"));
        sound.Write(new byte[HeaderLength]);
        world.SoundOutput = this;
        world.On(FramePhase.Draw, Record);
    }

    public void Start(int voice, SoundClip clip, float position, VoiceSettings settings)
    {
        Note("clip", FormattableString.Invariant($"{clip.Name}\t{settings.Volume:0.000}\t{clip.Length / Math.Max(0.01f, settings.Pitch):0.000}"));
        voices.Start(voice, clip, position, settings);

        // The run's clock is quicker than the thread that unpacks. The voice holds on to what is unpacked now.
        _ = clip.Samples;
    }

    public void Change(int voice, VoiceSettings settings) => voices.Change(voice, settings);

    public void Stop(int voice) => voices.Stop(voice);

    public void Dispose()
    {
        int length = (int)(written * Channels * sizeof(short));
        sound.Position = 0;
        using (BinaryWriter header = new(sound))
        {
            header.Write("RIFF"u8);
            header.Write(HeaderLength - 8 + length);
            header.Write("WAVEfmt "u8);
            header.Write(16);
            header.Write((short)1);
            header.Write((short)Channels);
            header.Write(Rate);
            header.Write(Rate * Channels * sizeof(short));
            header.Write((short)(Channels * sizeof(short)));
            header.Write((short)(8 * sizeof(short)));
            header.Write("data"u8);
            header.Write(length);
        }
        diary.Dispose();
    }

    void Record()
    {
        if (Clock.Frame % FramesBetweenLooks == 0)
            LookAround();
        int count = (int)((long)(Clock.RealNow * Rate) - written) * Channels;
        if (samples.Length < count)
        {
            samples = new float[count];
            rounded = new short[count];
        }
        voices.Fill(samples.AsSpan(0, count));
        for (int i = 0; i < count; i++)
            rounded[i] = (short)(samples[i] * short.MaxValue);
        sound.Write(MemoryMarshal.AsBytes(rounded.AsSpan(0, count)));
        written += count / Channels;
    }

    void LookAround()
    {
        string now = SceneObject.FindAll<PopupBehaviour>().Find(popup => popup.GetComponent<Soundproof>() is not null)?.SceneObject.Name ?? "";
        if (now != celebration)
            Note("celebration", now);
        celebration = now;
        foreach (ReelEffect effect in SceneObject.FindAll<ReelEffect>().Where(knownEffects.Add))
            ListenTo(effect);
    }

    void ListenTo(ReelEffect effect)
    {
        (long Frame, int Reel) takenBack = default;
        effect.onReelEffecDisappearDetail.Add(gone => takenBack = (Clock.Frame, gone.reelIndex));
        effect.onReelEffecAppear.Add(held =>
        {
            // During a tease some machines let no reel be held.
            if (takenBack != (Clock.Frame, held.reelIndex))
                Note("held", $"{held.reelIndex}");
        });
    }

    void Note(string kind, string name) => diary.WriteLine(FormattableString.Invariant($"{written / (double)Rate:0.000}\t{kind}\t{name}"));
}
