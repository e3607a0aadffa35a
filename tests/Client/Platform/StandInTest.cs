namespace Pelmora.Tests;

using System.Text;
using Keltro.Net;
using orvane.Client;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.StandIns;

/// <summary>A client that is logged in to its own server, with a player who answers every dialog and page of the stand-ins.</summary>
public abstract class StandInTest : OnlineTest, IAttribution
{
    protected StandInTest()
    {
        ServerSettings.Current.LinkMailDomain = "mail.test";
        ServerSettings.Current.FacebookBusinessAppId = SignInRoutes.BusinessApp;
        Attribution.Current = this;
        TestSignIn.Choose = (_, profiles, done) => MainThread.Post(() => done(Cancels ? null : profiles.First(profile => profile.name.StartsWith(Profile, StringComparison.Ordinal))));
        PageVisit.Present = visit =>
        {
            Pages.Add(visit.Page.Title);
            PageText.Link[] answers = [.. visit.Page.Links.Where(link => link.Words is "ACCEPT" or "AGREE" or "LOG IN" || link.Words == Profile.ToUpperInvariant())];
            if (Cancels || answers.Length == 0 || visit.Page.Title == Declines)
                visit.End();
            else
                visit.Follow(answers[0]);
        };
        LogIn();
    }

    /// <summary>The first name that the player picks.</summary>
    protected string Profile { get; set; } = "Marina";

    protected bool Cancels { get; set; }

    /// <summary>The title of a page that he closes.</summary>
    protected string Declines { get; set; } = "";

    /// <summary>The titles of those that he has seen.</summary>
    protected List<string> Pages { get; } = [];

    protected List<string> Events { get; } = [];

    /// <summary>The one answer, after everything has come to rest.</summary>
    protected T Await<T>(Action<Action<T>> ask)
    {
        List<T> answers = [];
        ask(answers.Add);
        Host.Run(2);
        return Assert.Single(answers);
    }

    /// <summary>Requests to these paths get that reply instead of the server's; without one the connection is lost.</summary>
    protected void Intercept(string path, string? reply = null) => Way = new Detour(Server, path, reply);

    void IAttribution.SendEvent(string name, IReadOnlyDictionary<string, object> attributes) => Events.Add($"{name} {string.Join(' ', attributes.Values)}");

    sealed class Detour(IWebTransport server, string path, string? reply) : IWebTransport
    {
        public async Task<WebReply> Send(WebRequest request, Action<float> progress, CancellationToken stopped) =>
            !request.Url.Contains(path, StringComparison.Ordinal) ? await server.Send(request, progress, stopped)
            : new WebReply(200, Encoding.UTF8.GetBytes(reply ?? throw new HttpRequestException("No network")));
    }
}
