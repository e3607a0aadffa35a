namespace Pelmora.Play.Tests;

using System.Diagnostics;
using System.Text;
using Pelmora.Content;

/// <summary>The program as players start it, in a process and with a data folder of its own.</summary>
static class GameProcess
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(8);

    /// <summary>Content is built once for all; a few journeys alone build just what they ask for.</summary>
    static readonly Lazy<string> content = new(() =>
    {
        string folder = Checkout.ContentFolder();
        if (Environment.GetEnvironmentVariable("PELMORA_FEW_JOURNEYS") is null)
            new ContentStore(folder).BuildAll();
        return folder;
    });

    /// <summary>Runs a journey to its end, and fails with the last words of the program when that isn't a good one.</summary>
    /// <param name="folder">For the player's data; has to be new.</param>
    public static async Task Travel(string journey, string folder, params string[] options)
    {
        Directory.CreateDirectory(folder);
        string[] words = ["dotnet", Path.Combine(AppContext.BaseDirectory, "Pelmora.dll"), "--journey", journey, "--data", folder, "--seed", "1", .. options];
        if (OperatingSystem.IsLinux() && !options.Contains("--headless"))
            words = ["xvfb-run", "-a", "-s", "-screen 0 1400x900x24", .. words];
        using Process process = new() { StartInfo = new(words[0], words[1..]) { RedirectStandardOutput = true, RedirectStandardError = true } };
        process.StartInfo.Environment[ContentStore.FolderVariable] = content.Value;
        StringBuilder told = new();
        process.OutputDataReceived += Note;
        process.ErrorDataReceived += Note;
        process.Start();
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
        using CancellationTokenSource limit = new(patience);
        try { await process.WaitForExitAsync(limit.Token); }
        catch (OperationCanceledException)
        {
            process.Kill(true);
            Assert.Fail($"{journey} takes more than {patience.TotalMinutes} minutes\n{told}");
        }
        Assert.True(process.ExitCode == 0, $"{journey} ended with {process.ExitCode}\n{told}");

        void Note(object sender, DataReceivedEventArgs line)
        {
            lock (told)
                if (line.Data is not null)
                    told.AppendLine(line.Data);
        }
    }
}
