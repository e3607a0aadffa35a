namespace Pelmora.Play.Tests;

using System.Diagnostics;
using System.Text;
using Pelmora.Content;
using Pelmora.DevTools;

/// <summary>The program as players start it, in a process and with a data folder of its own.</summary>
static class GameProcess
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(8), longPatience = TimeSpan.FromMinutes(75);

    /// <summary>Content is built once for all; a few journeys alone build just what they ask for.</summary>
    static readonly Lazy<string> content = new(() =>
    {
        string folder = Checkout.ContentFolder();
        if (Environment.GetEnvironmentVariable("PELMORA_FEW_JOURNEYS") is null)
            new ContentStore(folder).BuildAll();
        return folder;
    });

    static readonly SemaphoreSlim seats = new(Math.Clamp(Environment.ProcessorCount - 2, 1, 6));
    static int waiting;

    /// <summary>
    /// Starts these journeys without a window, several at a time, so that each test finds its own on the way or done. The longest wait
    /// for no seat, or everybody would wait for them in the end.
    /// </summary>
    public static Dictionary<string, Task<string>> TravelAll(IEnumerable<string> journeys, Func<string, string[]>? options = null)
    {
        string[] names = [.. journeys];
        Interlocked.Add(ref waiting, names.Length);
        return names.ToDictionary(name => name, async name =>
        {
            await Task.Yield();
            bool isLong = Journeys.IsLong(name);
            if (!isLong)
                await seats.WaitAsync();
            // ./test waits for these words, since it has other tests for the processors that become free.
            if (Interlocked.Decrement(ref waiting) == 0)
                Console.WriteLine("The last journeys are on their way");
            try { return await Travel(name, ["--headless", .. options?.Invoke(name) ?? []]); }
            finally
            {
                if (!isLong)
                    seats.Release();
            }
        });
    }

    /// <summary>Runs a journey to its end and returns what the program has said. Fails with that when the end isn't a good one.</summary>
    public static async Task<string> Travel(string journey, params string[] options)
    {
        string[] words = ["dotnet", Path.Combine(AppContext.BaseDirectory, "Pelmora.dll"), "--journey", journey, .. options];
        if (OperatingSystem.IsLinux() && !options.Contains("--headless"))
            words = ["xvfb-run", "-a", "-s", "-screen 0 1400x900x24", .. words];
        using Process process = new();
        process.StartInfo = new(words[0], words[1..]) { RedirectStandardOutput = true, RedirectStandardError = true, WorkingDirectory = Checkout.Root };
        process.StartInfo.Environment[ContentStore.FolderVariable] = content.Value;
        StringBuilder told = new();
        process.OutputDataReceived += Note;
        process.ErrorDataReceived += Note;
        process.Start();
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
        TimeSpan allowed = Journeys.IsLong(journey) ? longPatience : patience;
        using CancellationTokenSource limit = new(allowed);
        try { await process.WaitForExitAsync(limit.Token); }
        catch (OperationCanceledException)
        {
            process.Kill(true);
            Assert.Fail($"{journey} takes more than {allowed.TotalMinutes} minutes\n{told}");
        }
        Assert.True(process.ExitCode == 0, $"{journey} ended with {process.ExitCode}\n{told}");
        return told.ToString();

        void Note(object sender, DataReceivedEventArgs line)
        {
            lock (told)
                if (line.Data is not null && !line.Data.StartsWith("[info]", StringComparison.Ordinal))
                    told.AppendLine(line.Data);
        }
    }
}
