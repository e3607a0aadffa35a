/*
 * Answers web requests from memory: Add keeps a bundle's bytes under its address, and Send returns
 * them with 200, or an empty 404 for an unknown address. Creating a shelf replaces the global
 * Web.Transport and Dispose restores the earlier one, so nested shelves must be disposed in
 * reverse order.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;

/// <summary>Stands in for the content server: each address is a bundle of a few templates.</summary>
public sealed class BundleShelf : IWebTransport, IDisposable
{
    readonly Dictionary<string, byte[]> bundles = [];
    readonly IWebTransport before = Web.Transport;

    public BundleShelf()
    {
        AuthoredTypes.Register(typeof(SlotGame.Popup.PopupSystem).Assembly);
        AuthoredTypes.Register(typeof(BundleShelf).Assembly);
        Web.Transport = this;
    }

    public void Add(string url, string name, params SceneObject[] templates)
    {
        BundleWriter writer = new(name, default);
        foreach (SceneObject template in templates)
            writer.Add($"templates/{template.Name}", template);
        Add(url, writer);
    }

    /// <summary>
    /// Adding to an address again replaces its bundle.
    /// </summary>
    public void Add(string url, BundleWriter bundle) => bundles[url] = bundle.ToArray();

    public Task<WebReply> Send(WebRequest request, Action<float> progress, CancellationToken stopped) =>
        Task.FromResult(bundles.TryGetValue(request.Url, out byte[]? body) ? new WebReply(200, body) : new WebReply(404, []));

    public void Dispose() => Web.Transport = before;
}
