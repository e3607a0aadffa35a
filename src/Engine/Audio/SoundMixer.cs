namespace Pelmora.Engine;

/// <summary>Lets the sounds of a world go on by its clock, and gives those that play a voice of the output.</summary>
public sealed class SoundMixer
{
    /// <summary>So many sounds are heard at a time; beyond that the quietest give way.</summary>
    public const int VoiceCount = 64;

    readonly World world;
    readonly TrackedList sources;
    readonly SoundSource?[] voices = new SoundSource?[VoiceCount];
    readonly VoiceSettings[] sent = new VoiceSettings[VoiceCount];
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
        for (int i = 0; i < sources.Count; i++)
        {
            SoundSource source = (SoundSource)sources[i];
            if (source.IsPlaying && output is not null)
                Send(source, output);
            source.moved = false;
        }
    }

    void Send(SoundSource source, ISoundOutput output)
    {
        VoiceSettings settings = new(source.Volume, source.Pitch, source.Loop);
        if (source.voice < 0)
        {
            if (FindVoice(source.Volume) is not { } free)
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
