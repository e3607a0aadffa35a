/*
 * Checks the order in which a DrawingDesk has bundles drawn, how it reports one that fails, and
 * that a separate drawing process ends early when its input closes. The desk calls a build
 * function with the bundle's name and a Workers delegate, which is handed the pieces, and then a
 * report function. Tests wait on the countdowns for these calls, and what several threads may
 * write is kept under a lock.
 */
namespace Pelmora.Play.Tests.Alone;

using System.Collections;
using System.Diagnostics;
using Pelmora.Content;
using Pelmora.Desktop;

/// <summary>What is drawn when, before anybody asks for it and after. It has the computer to itself, or all is drawn before a test gets its turn.</summary>
[Collection(nameof(WindowTests))]
public sealed class DrawingTests
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(5);

    readonly List<string> drawn = [];
    /// <summary>
    /// Both start at one because a countdown that has reached zero refuses AddCount. A test adds
    /// the rest before the desk can signal.
    /// </summary>
    readonly CountdownEvent waiting = new(1), reported = new(1);

    /// <param name="orders">Each with its haste, all given before the first piece is drawn.</param>
    /// <param name="expected">With two pieces for each.</param>
    [Theory]
    [InlineData("1a 1b 1c", "aabbcc", "in the order of the list")]
    [InlineData("1a 1b 1c 0d", "ddaabbcc", "a wish before the list")]
    [InlineData("1a 1b 1c 0c", "ccaabb", "a wish for something of the list, which isn't drawn twice")]
    [InlineData("1a 1b 1b 2b 1a", "aabb", "nothing twice")]
    [InlineData("2a 2b 2c", "aabbcc", "what can wait, in the order of its list")]
    [InlineData("0a 0b 0c", "aabbcc", "wishes in their own order")]
    public void Takes_turns(string orders, string expected, string what)
    {
        DrawingDesk desk = new(Draw, (_, _) => reported.Signal());
        // Each letter is a bundle: "ddaabbcc" has four, so three are added to each countdown.
        int bundles = expected.Distinct().Count();
        waiting.AddCount(bundles - 1);
        reported.AddCount(bundles - 1);
        // The digit is the haste and the rest the name, so "0d" asks for bundle d with haste 0.
        foreach (string order in orders.Split(' '))
            desk.Take(order[1..], (Haste)(order[0] - '0'));
        // The desk opens only after the pieces of all bundles are taken, or the order would depend
        // on which came first.
        Assert.True(waiting.Wait(patience));
        desk.Open(1);
        Assert.True(reported.Wait(patience));
        Assert.True(expected == string.Concat(drawn), $"{what}: {string.Concat(drawn)}");
    }

    [Fact]
    public void A_picture_that_fails_holds_nothing_up()
    {
        Dictionary<string, bool> reports = [];
        reported.AddCount();
        DrawingDesk desk = new(Build, Note);
        desk.Open(1);
        desk.Take("broken", Haste.Now);
        desk.Take("sound", Haste.Now);
        Assert.True(reported.Wait(patience));
        Assert.False(reports["broken"]);
        Assert.True(reports["sound"]);

        static bool Build(string bundle, Workers workers)
        {
            // The middle piece throws for "broken" only. Build turns the InvalidOperationException
            // expected from the workers into false; an exception of another type would get
            // through.
            try { workers([() => { }, () => Assert.NotEqual("broken", bundle), () => { }]); }
            catch (InvalidOperationException) { return false; }
            return true;
        }

        void Note(string bundle, bool isDone)
        {
            lock (reports)
                reports.Add(bundle, isDone);
            reported.Signal();
        }
    }

    [Fact]
    public async Task A_closed_game_ends_what_is_drawn_ahead()
    {
        DirectoryInfo folder = Directory.CreateTempSubdirectory("pelmora-drawing-");
        ProcessStartInfo start = new("dotnet", [Path.Combine(AppContext.BaseDirectory, "Pelmora.dll"), "--draw-content"]) { RedirectStandardInput = true, RedirectStandardOutput = true };
        // Gives the process a folder of its own, which starts empty, so that what is missing at
        // the end is what it didn't draw.
        start.Environment[ContentStore.FolderVariable] = folder.FullName;
        using Process process = Process.Start(start)!;
        try
        {
            // The format D writes the haste as its number, so each line is a digit followed by a
            // bundle's name.
            foreach (string bundle in FirstHour.Later.Prepend("common_fonts"))
                process.StandardInput.WriteLine($"{Haste.Ahead:D}{bundle}");
            process.StandardInput.Flush();
            using CancellationTokenSource limit = new(patience);
            // Waiting for the first finished bundle makes sure that the input closes while work is
            // under way.
            Assert.Equal("+common_fonts", await process.StandardOutput.ReadLineAsync(limit.Token));
            process.StandardInput.Close();
            await process.WaitForExitAsync(limit.Token);
            Assert.Equal(0, process.ExitCode);
            // If nothing were missing, the process would have drawn the whole list before it
            // ended.
            Assert.NotEmpty(new ContentStore(folder.FullName).MissingOf(FirstHour.Later));
        }
        finally
        {
            // The process goes first, so that it can't write into the folder while that is
            // deleted.
            process.Kill();
            folder.Delete(true);
        }
    }

    bool Draw(string bundle, Workers workers)
    {
        workers(new Pieces([() => Note(bundle), () => Note(bundle)], waiting));
        return true;
    }

    void Note(string bundle)
    {
        lock (drawn)
            drawn.Add(bundle);
    }

    /// <summary>Tells when the desk has taken them.</summary>
    sealed class Pieces(Action[] pieces, CountdownEvent taken) : IReadOnlyCollection<Action>
    {
        public int Count => pieces.Length;

        public IEnumerator<Action> GetEnumerator()
        {
            foreach (Action piece in pieces)
                yield return piece;
            // Reached only when the reader asks for more after the last piece, as foreach does.
            // Each full pass signals once, so a second pass would upset the count.
            taken.Signal();
        }

        IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();
    }
}
