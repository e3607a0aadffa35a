namespace Pelmora.Engine;

/// <summary>Lets the sounds of a world go on by its clock, and gives those that play a voice of the output.</summary>
public sealed class SoundMixer
{
    /// <summary>So many sounds are heard at a time; beyond that the quietest give way.</summary>
    public const int VoiceCount = 64;

    /// <summary>So many copies of a clip may begin within a quarter of its length: more would add nothing but loudness.</summary>
    const int MostCopies = 2;

    readonly World world;
    readonly TrackedList sources;
    readonly SoundSource?[] voices = new SoundSource?[VoiceCount];
    readonly VoiceSettings[] sent = new VoiceSettings[VoiceCount];
    readonly List<SoundSource> beginning = [];
    ISoundOutput? output;
    double lastTime;
    int lastVoice = VoiceCount - 1;

    SoundMixer(World world)
    {
        this.world = world;
        sources = world.Tracked(typeof(SoundSource));
    }

    internal static void Join(World world)
    {
        SoundFormat.Register();
        SoundMixer mixer = new(world);
        world.On(FramePhase.Clock, mixer.Advance);
        world.On(FramePhase.Draw, mixer.Send);
    }

    void Advance()
    {
        double passed = world.Time.RealNow - lastTime;
        lastTime = world.Time.RealNow;
        for (int i = 0; i < sources.Count; i++)
            if (sources[i] is SoundSource { IsPlaying: true, moved: false } source && !source.Advance(passed))
                Forget(source);
    }

    void Send()
    {
        if (output != world.SoundOutput)
            ChangeOutput(world.SoundOutput);
        for (int voice = 0; voice < VoiceCount; voice++)
            if (voices[voice] is { IsPlaying: false } silent)
            {
                output?.Stop(voice);
                Forget(silent);
            }
        ThinOut();
        for (int i = 0; i < sources.Count; i++)
        {
            SoundSource source = (SoundSource)sources[i];
            if (source.IsPlaying && output is not null)
                Send(source, output);
            source.moved = false;
        }
    }

    /// <summary>Of those that begin in this frame.</summary>
    void ThinOut()
    {
        beginning.Clear();
        for (int i = 0; i < sources.Count; i++)
            if (sources[i] is SoundSource { IsPlaying: true, moved: true, voice: < 0 } source)
            {
                source.isLeftOut = false;
                if (source is { Loop: false, Volume: > 0 })
                    beginning.Add(source);
            }
        for (int i = 0; i < beginning.Count; i++)
            beginning[i].isLeftOut = IsOutdone(i) || CountCopies(beginning[i]) >= MostCopies;
    }

    /// <summary>Clips whose names differ by their last digit are steps of one sound. Of those that come at once the highest is enough.</summary>
    bool IsOutdone(int index)
    {
        SoundClip clip = beginning[index].Clip!;
        float volume = beginning[index].Volume;
        for (int i = 0; i < beginning.Count; i++)
        {
            SoundClip other = beginning[i].Clip!;
            bool isLouder = beginning[i].Volume > volume || beginning[i].Volume == volume && i > index;
            if (other == clip ? isLouder : AreSteps(other.Name, clip.Name) && other.Name[^1] > clip.Name[^1])
                return true;
        }
        return false;
    }

    static bool AreSteps(string one, string other) =>
        one.Length == other.Length && one.Length > 0 && char.IsAsciiDigit(one[^1]) && char.IsAsciiDigit(other[^1]) && one.AsSpan(0, one.Length - 1).SequenceEqual(other.AsSpan(0, other.Length - 1));

    /// <summary>Those that have hardly begun and are heard as well as this one would be. Others may be fading away.</summary>
    int CountCopies(SoundSource source)
    {
        int count = 0;
        for (int i = 0; i < sources.Count; i++)
            if (sources[i] is SoundSource { IsPlaying: true, voice: >= 0 } other && other.Clip == source.Clip && other.Volume > source.Volume / 2 && other.Time < other.Clip!.Length / 4)
                count++;
        return count;
    }

    void Send(SoundSource source, ISoundOutput output)
    {
        VoiceSettings settings = new(source.Volume, source.Pitch, source.Loop);
        if (source.voice < 0)
        {
            if (source.isLeftOut || FindVoice(source.Volume) is not { } free)
                return;
            source.voice = free;
            source.moved = true;
            voices[free] = source;
        }
        if (source.moved)
            output.Start(source.voice, source.Clip!, source.Time, settings);
        else if (sent[source.voice] != settings)
            output.Change(source.voice, settings);
        sent[source.voice] = settings;
    }

    /// <summary>Goes round, so that the last sound of a voice can fade away before the voice is used again.</summary>
    int? FindVoice(float volume)
    {
        int quietest = 0;
        for (int i = 1; i <= VoiceCount; i++)
        {
            int voice = (lastVoice + i) % VoiceCount;
            if (voices[voice] is null)
                return lastVoice = voice;
            if (sent[voice].Volume < sent[quietest].Volume)
                quietest = voice;
        }
        if (sent[quietest].Volume >= volume)
            return null;
        Forget(voices[quietest]!);
        return quietest;
    }

    void Forget(SoundSource source)
    {
        if (source.voice < 0)
            return;
        voices[source.voice] = null;
        source.voice = -1;
    }

    void ChangeOutput(ISoundOutput? next)
    {
        foreach (SoundSource? source in voices)
            if (source is not null)
                Forget(source);
        output = next;
    }
}
