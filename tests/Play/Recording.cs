namespace Pelmora.Play.Tests;

using System.Globalization;
using System.Runtime.InteropServices;

/// <summary>What a journey has sounded like, read from its recording and the diary beside it. Times are seconds of the journey.</summary>
sealed class Recording
{
    const int HeaderLength = 44;

    /// <summary>Beyond it the mixer bends what would else be cut off.</summary>
    const double Straight = 0.8;

    const double Silence = -55;
    const double Frame = 1 / 60.0;

    readonly Loudness loudness = new();
    readonly List<Entry> diary;

    public Recording(string file)
    {
        diary = [.. File.ReadLines(Path.ChangeExtension(file, ".tsv")).Select(Entry.Read)];
        using FileStream sound = File.OpenRead(file);
        sound.Position = HeaderLength;
        byte[] bytes = new byte[Loudness.Step * 2 * sizeof(short)];
        while (sound.ReadAtLeast(bytes, bytes.Length, false) == bytes.Length)
        {
            ReadOnlySpan<short> samples = MemoryMarshal.Cast<byte, short>(bytes);
            int bent = 0;
            for (int i = 0; i < samples.Length; i += 2)
            {
                double left = samples[i] / 32768.0, right = samples[i + 1] / 32768.0;
                loudness.Hear(left, right);
                bent += Math.Max(Math.Abs(left), Math.Abs(right)) > Straight ? 1 : 0;
            }
            MostBent = Math.Max(MostBent, bent / (double)Loudness.Step);
        }
    }

    /// <summary>The largest share of a tenth of a second that was too loud to stay as it was.</summary>
    public double MostBent { get; }

    public double Average => loudness.Average;

    /// <summary>The loudest 0.4 seconds.</summary>
    public (double Loudness, double At) Loudest => loudness.Moments.Select((loud, i) => (loud, i / 10.0)).Max();

    /// <summary>The longest silence while a celebration stands.</summary>
    public (double Seconds, string Celebration, double At) LongestSilence
    {
        get
        {
            (double Seconds, string Celebration, double At) longest = (0, "", 0);
            string celebration = "";
            double silent = 0;
            Queue<Entry> changes = new(diary.Where(entry => entry.Kind == "celebration"));
            foreach ((int i, double power) in loudness.Powers.Index())
            {
                double now = i / 10.0;
                while (changes.TryPeek(out Entry? next) && next.At <= now)
                    celebration = changes.Dequeue().Name;
                silent = celebration != "" && Loudness.Of([power]) < Silence ? silent + 0.1 : 0;
                if (silent > longest.Seconds)
                    longest = (silent, celebration, now);
            }
            return longest;
        }
    }

    /// <summary>The most copies of a clip that were heard to begin within a quarter of its length.</summary>
    public (int Count, string Clip, double At) MostCopies => diary.Where(entry => entry is { Kind: "clip", Volume: > 0 }).GroupBy(clip => clip.Name)
        .SelectMany(copies => copies.Select(first => (copies.Count(other => other.At >= first.At && other.At < first.At + first.Length / 4 - Frame), first.Name, first.At)))
        .DefaultIfEmpty().Max();

    /// <summary>When reels were held in suspense without a sound.</summary>
    public List<double> SilentHolds
    {
        get
        {
            const double Late = 0.2;
            List<Entry> rises = [.. diary.Where(entry => entry is { Kind: "clip", Volume: > 0 } && entry.Name.StartsWith("anticipation", StringComparison.Ordinal))];
            return [.. diary.Where(entry => entry.Kind == "held" && !rises.Exists(rise => rise.At <= entry.At + Late && rise.At + rise.Length > entry.At)).Select(entry => entry.At)];
        }
    }

    sealed record Entry(double At, string Kind, string Name, double Volume, double Length)
    {
        public static Entry Read(string line)
        {
            string[] words = line.Split('\t');
            return new(Number(0), words[1], words[2], Number(3), Number(4));

            double Number(int i) => i < words.Length ? double.Parse(words[i], CultureInfo.InvariantCulture) : 0;
        }
    }
}
