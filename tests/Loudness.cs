namespace Pelmora;

/// <summary>How loud ears find a sound of 48,000 samples a second, in LUFS (ITU-R BS.1770).</summary>
sealed class Loudness(int channels = 2)
{
    public const int Rate = 48000;

    /// <summary>What is measured apart: a tenth of a second.</summary>
    public const int Step = Rate / 10;

    readonly Ear[] ears = [.. Enumerable.Range(0, channels).Select(_ => new Ear())];
    double sum;
    int heard;

    /// <summary>The mean power of each tenth of a second.</summary>
    public List<double> Powers { get; } = [];

    /// <summary>Ten values a second: how loud the 0.4 seconds are that begin there.</summary>
    public IEnumerable<double> Moments => Powers.Select((_, i) => Of(Powers.Skip(i).Take(4)));

    /// <summary>Without pauses and what is much quieter than the rest.</summary>
    public double Average
    {
        get
        {
            const double Silence = -70;
            List<double> loud = [.. Powers.Where(power => Of([power]) > Silence)];
            double floor = loud.DefaultIfEmpty(0).Average() / 10;
            return Of(loud.Where(power => power > floor));
        }
    }

    public static double Of(IEnumerable<double> powers) => -0.691 + 10 * Math.Log10(powers.DefaultIfEmpty(0).Average() + 1e-12);

    /// <param name="frame">A sample of each channel, from -1 to 1.</param>
    public void Hear(params ReadOnlySpan<double> frame)
    {
        for (int i = 0; i < frame.Length; i++)
            sum += ears[i].Hear(frame[i]);
        if (++heard < Step)
            return;
        Powers.Add(sum / Step);
        sum = 0;
        heard = 0;
    }

    /// <summary>The filters for one channel: a head raises high tones, and ears miss the lowest.</summary>
    sealed class Ear
    {
        double x1, x2, y1, y2, z1, z2;

        /// <returns>The power of what arrives.</returns>
        public double Hear(double x)
        {
            double y = 1.53512485958697 * x - 2.69169618940638 * x1 + 1.19839281085285 * x2 + 1.69065929318241 * y1 - 0.73248077421585 * y2;
            double z = y - 2 * y1 + y2 + 1.99004745483398 * z1 - 0.99007225036621 * z2;
            (x2, x1) = (x1, x);
            (y2, y1) = (y1, y);
            (z2, z1) = (z1, z);
            return z * z;
        }
    }
}
