/*
 * Fetches one picture while DownloadSystem's routine waits on it. The constructor sends the
 * request, Read passes a successful body to PictureFile, and Take wraps the texture. A failure at
 * either stage leaves Sprite null, which the loop in Download takes as a reason to try again.
 */
namespace Keltro.Net;

using Pelmora.Engine;

/// <summary>One try to get a picture. What is too large for the game's memory doesn't come at all.</summary>
sealed class PictureDownload : IWaitable
{
    const int TimeLimit = 10;
    const int MostBytes = 8 << 20;
    /// <summary>
    /// This is 4,194,304 pixels, as in a picture of 2048 by 2048.
    /// </summary>
    const int MostPixels = 4 << 20;

    public PictureDownload(string url) =>
        Web.Send(new WebRequest(url) { Timeout = TimeLimit, MaxBytes = MostBytes }, Read);

    public bool KeepWaiting { get; private set; } = true;

    public Sprite? Sprite { get; private set; }

    void Read(WebExchange exchange)
    {
        if (exchange.IsSuccess)
            MainThread.Run(() => System.Threading.Tasks.Task.FromResult(PictureFile.Read(exchange.Body, MostPixels)), Take);
        else
            KeepWaiting = false;
    }

    void Take(Texture? picture, Exception? failure)
    {
        if (picture is not null)
            Sprite = new Sprite(picture, new Rect(0, 0, picture.Width, picture.Height));
        // Comes last, because the waiting routine reads Sprite once this turns false.
        KeepWaiting = false;
    }
}
