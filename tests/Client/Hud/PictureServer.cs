namespace Pelmora.Tests;

using Pelmora.Engine;

/// <summary>Stands in for the web: answers with pictures of any size, in the order and at the time that a test wants.</summary>
sealed class PictureServer : IWebTransport, IDisposable
{
    readonly IWebTransport before = Web.Transport;
    readonly Dictionary<string, byte[]> pictures = [];

    public PictureServer() => Web.Transport = this;

    /// <summary>The addresses of all requests so far.</summary>
    public List<string> Asked { get; } = [];

    /// <summary>While it is set, answers wait for it.</summary>
    public TaskCompletionSource? Gate { get; set; }

    public string Add(string name, int width = 4, int height = 4)
    {
        string url = $"https://pictures.test/{name}";
        pictures[url] = PictureFile.Png(new Texture(width, height, new byte[width * height * 4]));
        return url;
    }

    public void Dispose() => Web.Transport = before;

    async Task<WebReply> IWebTransport.Send(WebRequest request, Action<float> progress, CancellationToken stopped)
    {
        lock (Asked)
            Asked.Add(request.Url);
        if (Gate is { } gate)
            await gate.Task;
        byte[]? picture = pictures.GetValueOrDefault(request.Url);
        return picture is null ? new WebReply(404, [])
            : picture.Length > request.MaxBytes ? throw new InvalidDataException("The reply is too large")
            : new WebReply(200, picture);
    }
}
