/*
 * Plays what a VoiceBlender mixes through a Raylib audio stream, in stereo floats at 48000 frames
 * a second. Open returns null if there is no sound card; otherwise Raylib keeps calling Fill,
 * which pulls the next samples from the blender, until Dispose.
 */
namespace Pelmora.Desktop;

using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using Pelmora.Engine;
using Raylib_cs;

/// <summary>Sends the blended voices to the sound card. Without one there is no device, and the game runs silently.</summary>
sealed unsafe class SoundDevice : IDisposable
{
    const int Rate = 48000;

    static readonly TimeSpan longestEnd = TimeSpan.FromSeconds(1);

    /// <summary>
    /// Static because the native callback gets no instance, so only the latest device is heard.
    /// </summary>
    static VoiceBlender? heard;

    readonly AudioStream stream;

    SoundDevice()
    {
        Voices = new VoiceBlender(Rate);
        // Set before the stream plays, so the first callback already finds the voices.
        heard = Voices;
        Raylib.SetAudioStreamBufferSizeDefault(1024);
        stream = Raylib.LoadAudioStream(Rate, 32, 2);
        Raylib.SetAudioStreamCallback(stream, &Fill);
        Raylib.PlayAudioStream(stream);
    }

    public VoiceBlender Voices { get; }

    public static SoundDevice? Open()
    {
        SystemLibraries.QuietSoundLibrary();
        Raylib.SetTraceLogLevel(TraceLogLevel.None);
        Raylib.InitAudioDevice();
        Raylib.SetTraceLogLevel(TraceLogLevel.Warning);
        if (Raylib.IsAudioDeviceReady())
            return new SoundDevice();
        Log.Info("There is no sound card; the game runs silently");
        return null;
    }

    public void Pause(bool paused)
    {
        if (paused)
            Raylib.PauseAudioStream(stream);
        else
            Raylib.ResumeAudioStream(stream);
    }

    public void Dispose()
    {
        // Unloading the stream first ends the callbacks before the voices are let go.
        Raylib.UnloadAudioStream(stream);
        heard = null;
        // Never returns when the sound service has ended meanwhile.
        Task.Run(Raylib.CloseAudioDevice).Wait(longestEnd);
    }

    /// <summary>
    /// A frame is one left and one right sample, so 1024 frames fill 2048 floats.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static void Fill(void* samples, uint frames) => heard?.Fill(new Span<float>(samples, (int)frames * 2));
}
