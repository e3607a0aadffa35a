/*
 * Runs the download system and the image loaders that sit on it against a local picture server.
 * Each test asks for pictures, lets time pass with Host.Run and then compares Story, where the
 * constructor's listeners and the callbacks have written their words in the order in which they
 * came. Work is only done while the host runs, so what is asserted before a Run must have happened
 * inside the call itself. Where a test has to act in the middle of a download, it shuts web.Gate
 * first and opens it with SetResult.
 */
namespace Pelmora.Tests;

using Keltro.Net;
using Keltro.UI;
using orvane.Client;
using Pelmora.Engine;

public sealed class DownloadTests : HudTest, IAttribution
{
    readonly List<string> reports = [];
    readonly PictureServer web = new();
    readonly DownloadSystem downloads;

    public DownloadTests()
    {
        downloads = DownloadSystem.Instance;
        downloads.Initialize();
        downloads.OnStart += _ => Story.Add("start");
        downloads.OnSuccess += _ => Story.Add("success");
        downloads.OnFail += _ => Story.Add("fail");
    }

    public override void Dispose()
    {
        base.Dispose();
        web.Dispose();
    }

    /// <summary>
    /// Writes who was answered and with what: an 8 by 6 picture for "a" becomes "a:8x6", and null,
    /// the answer after a failure, becomes "a:none".
    /// </summary>
    void Tell(string who, Sprite? picture) => Story.Add(picture is null ? $"{who}:none" : $"{who}:{picture.Size.X}x{picture.Size.Y}");

    [Fact]
    public void One_download_serves_everybody_and_later_ones_at_once()
    {
        string url = web.Add("banner", 8, 6);
        // Both calls get an ID of their own, so that each can be called off alone, yet the story
        // below holds a single "start": the second caller joined the running download.
        Assert.Equal("10001", downloads.GetSprite(url, picture => Tell("a", picture), true).value);
        Assert.Equal("10002", downloads.GetSprite(url, picture => Tell("b", picture)).value);
        Assert.Equal("start", Story.Take());
        Host.Run(0.2);
        Assert.Equal("success a:8x6 b:8x6", Story.Take());

        // The picture is in the cache now, so the callback runs before the call returns. There is
        // nothing left to call off, hence the empty ID, and no Host.Run is needed before the next
        // check.
        Assert.True(downloads.GetSprite(url, picture => Tell("c", picture), true).IsEmpty);
        Assert.Equal("c:8x6", Story.Take());
        downloads.RemoveCachedSprite(url, true);
        Assert.False(downloads.HasCachedSprite(url));
        Assert.Single(web.Asked);
    }

    [Fact]
    public void A_picture_is_tried_four_times()
    {
        // The server was never given this address. Each try raises "start", but "fail" and the
        // callback with null come once, after the fourth try.
        downloads.GetSprite("https://pictures.test/missing", picture => Tell("a", picture));
        Host.Run(1);
        Assert.Equal("start start start start fail a:none", Story.Take());
    }

    [Theory]
    [InlineData("")]
    [InlineData("picture.png")]
    [InlineData("file:///etc/passwd")]
    [InlineData("ftp://pictures.test/a")]
    public void Only_the_web_is_asked_for_pictures(string url)
    {
        // A refused address gives an empty ID and raises neither "start" nor "fail", but both
        // callbacks are still told, so a caller that waits for an answer is not left hanging.
        Assert.True(downloads.GetSprite(url, picture => Tell("a", picture)).IsEmpty);
        downloads.LoadSprite(url, _ => Story.Add("told"));
        Host.Run(0.2);
        Assert.Equal(("a:none told", 0), (Story.Take(), web.Asked.Count));
    }

    [Fact]
    public void A_small_file_with_a_huge_picture_is_not_unpacked()
    {
        // This picture has 8 million pixels, while the 4 million of a 2000 by 2000 one are
        // accepted in the next test. The check leaves open how many tries come before the failure.
        downloads.GetSprite(web.Add("huge", 8000, 1000), picture => Tell("a", picture));
        Host.Run(1);
        Assert.EndsWith("fail a:none", Story.Take());
    }

    [Fact]
    public void Pictures_that_nobody_has_asked_for_lately_make_room()
    {
        // Four pictures of this size fit. The fifth drops picture 1 and the sixth drops picture 2,
        // because picture 0, though the oldest, is asked for again after each load.
        string[] urls = [.. Enumerable.Range(0, 6).Select(i => web.Add($"{i}", 2000, 2000))];
        foreach (string url in urls)
        {
            downloads.LoadSprite(url);
            // One download must end before the next begins, or the order in which the pictures
            // were last used would be left to chance.
            Host.RunUntil(() => !downloads.HasTask(url), 10);
            downloads.GetCachedSprite(urls[0]);
        }
        Assert.Equal([true, false, false, true, true, true], urls.Select(downloads.HasCachedSprite));
    }

    [Fact]
    public void Who_has_called_it_off_hears_nothing_and_the_others_still_get_it()
    {
        // With the gate shut the download is still running when "a" calls off. Only the ID of "a"
        // is given up; "b" shares the download and keeps it alive.
        web.Gate = new TaskCompletionSource();
        string url = web.Add("banner");
        DownloadSystem.ID id = downloads.GetSprite(url, picture => Tell("a", picture));
        downloads.GetSprite(url, picture => Tell("b", picture));
        downloads.Abort(id);
        web.Gate.SetResult();
        Host.Run(0.2);
        Assert.Equal("start success b:4x4", Story.Take());

        // Neither call above passed true as its third argument, so the picture was not kept and a
        // new download starts. AbortAll then ends it without "success", "fail" or a callback.
        downloads.GetSprite(url, picture => Tell("c", picture));
        downloads.AbortAll();
        Host.Run(0.5);
        Assert.Equal("start", Story.Take());
    }

    /// <summary>They don't depend on the one whose wish began the download.</summary>
    [Fact]
    public void Who_waits_along_is_told_although_the_first_has_called_it_off()
    {
        web.Gate = new TaskCompletionSource();
        string url = web.Add("banner");
        DownloadSystem.ID id = downloads.GetSprite(url, picture => Tell("a", picture));
        downloads.LoadSprite(url, _ => Story.Add("kept"));
        downloads.AddTaskListener(url, _ => Story.Add("told"));
        downloads.Abort(id);
        web.Gate.SetResult();
        Host.Run(0.2);
        // Those who remain are answered in the order in which they joined. LoadSprite keeps the
        // picture in the cache although the GetSprite that began the download did not ask for
        // that.
        Assert.Equal(("start success kept told", true, 1), (Story.Take(), downloads.HasCachedSprite(url), web.Asked.Count));
    }

    [Fact]
    public void Slow_and_failed_downloads_are_reported()
    {
        Attribution.Current = this;
        DownloadMonitor.Instance.Initialize(1);
        web.Gate = new TaskCompletionSource();
        string url = web.Add("banner");
        downloads.GetSprite(url, null);
        Host.Patience = default;
        // 14 steps of 0.11 make 1.54 seconds: one whole second passes but not two, so a single
        // "progress" is reported, and both it and "success" are cut to 1.
        Host.Step(14, 0.11);
        web.Gate.SetResult();
        Host.Patience = TimeSpan.FromSeconds(30);
        Host.Run(0.5);
        downloads.GetSprite("https://pictures.test/missing", null);
        Host.Run(1);
        // The missing picture is tried several times but reported as one start and one failure.
        Assert.Equal(["banner start 0", "banner progress 1", "banner success 1", "missing start 0", "missing failure 0"], reports);

        web.Gate = new TaskCompletionSource();
        reports.Clear();
        downloads.GetSprite(url, null);
        // A download that is called off must be forgotten by the monitor: 3 seconds later there is
        // neither a "progress" nor an end for it, only the start of the next one.
        downloads.AbortAll();
        web.Gate.SetResult();
        Host.Run(3);
        downloads.GetSprite(url, null);
        Host.Run(0.5);
        Assert.Equal(["banner start 0", "banner start 0", "banner success 0"], reports);
    }

    [Fact]
    public void One_broken_answer_does_not_hold_up_the_next()
    {
        // The exception ends up as one logged error, and the download behind it still gets its
        // answer.
        downloads.GetSprite(web.Add("first"), _ => throw new InvalidOperationException("broken"));
        downloads.GetSprite(web.Add("second"), picture => Tell("b", picture));
        Host.Run(0.5);
        Assert.Contains("broken", Assert.Single(TakeErrors()));
        Assert.EndsWith("b:4x4", Story.Take());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Images_that_want_the_same_picture_all_get_it(bool useCache)
    {
        string url = web.Add("banner");
        // The third loader does not use the cache in either case, yet it shares the one download
        // with the others.
        ImageLoader[] loaders = [MakeLoader(useCache), MakeLoader(useCache), MakeLoader(false)];
        foreach (ImageLoader loader in loaders)
            loader.LoadFromRemote(url, done => Story.Add(done.Image!.Enabled));
        // No time has passed yet, so the busy sign must come on within LoadFromRemote.
        Assert.All(loaders, loader => Assert.True(loader.IsLoading && loader.progressIndicator!.ActiveSelf));
        Host.Run(0.3);
        Assert.Equal("start success True True True", Story.Take());
        Assert.All(loaders, loader => Assert.False(loader.IsLoading || loader.progressIndicator!.ActiveSelf));
        Assert.Single(web.Asked);
    }

    [Fact]
    public void An_image_never_shows_the_picture_that_it_was_to_show_before()
    {
        web.Gate = new TaskCompletionSource();
        ImageLoader loader = MakeLoader(true);
        loader.LoadFromRemote(web.Add("old", 9, 9), _ => Story.Add("old"));
        // Asking for "new" calls off "old" while both wait at the gate: two starts, but one
        // "success" and one callback. The sizes 9 and 5 tell which picture is shown.
        loader.LoadFromRemote(web.Add("new", 5, 5), _ => Story.Add("new"));
        web.Gate.SetResult();
        Host.Run(0.5);
        Assert.Equal(("start start success new", 5), (Story.Take(), loader.sprite!.Size.X));

        // After a failure the image is already disabled when the callback runs, so the picture
        // from before is not left standing.
        loader.LoadFromRemote("https://pictures.test/missing", done => Story.Add(done.Image!.Enabled));
        Host.Run(1);
        Assert.EndsWith("fail False", Story.Take());
        loader.Clear();
        Assert.Equal("", loader.URL);
    }

    /// <summary>
    /// Receives the monitor's events once Attribution.Current points here, and ignores other names.
    /// The seconds arrive as a boxed float, which must be unboxed as float before it can be cut to
    /// an int.
    /// </summary>
    void IAttribution.SendEvent(string name, IReadOnlyDictionary<string, object> details)
    {
        if (name == "resources_resources_download")
            reports.Add($"{Path.GetFileName((string)details["path"])} {details["state"]} {(int)(float)details["sec"]}");
    }

    static ImageLoader MakeLoader(bool useCache)
    {
        SceneObject image = new("image", rect: true);
        image.AddComponent<Image>();
        ImageLoader loader = image.AddComponent<ImageLoader>();
        loader.progressIndicator = new SceneObject("busy", image.Transform, rect: true);
        loader.useCache = useCache;
        return loader;
    }
}
