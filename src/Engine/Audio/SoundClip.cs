namespace Pelmora.Engine;

/// <summary>A recorded sound: 16-bit samples, channels interleaved.</summary>
public sealed class SoundClip(short[] samples, int channels, int rate) : Asset
{
    public short[] Samples => samples;

    public int Channels => channels;

    public int Rate => rate;

    /// <summary>In seconds at normal pitch.</summary>
    public float Length => samples.Length / (float)(channels * rate);
}
