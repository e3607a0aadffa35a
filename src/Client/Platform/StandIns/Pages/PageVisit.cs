namespace Pelmora.StandIns;

using System.Text;
using Keltro;
using Keltro.Net;
using Keltro.Popup;
using orvane.Client.WebView;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>A web page in the game's panel, with those that its links lead to. It tells that it has opened, and once how it has ended.</summary>
/// <param name="tell">Gets the state, and what else the page has to say.</param>
public sealed class PageVisit(Action<WebState, Dictionary<string, string>> tell)
{
    const int Timeout = 10;

    static readonly PageText unreachable = new("No Connection", [new("This page can't be reached. Please try again later.", false)], []);

    readonly Stack<(Uri? Address, PageText Page)> history = [];
    WebState end = WebState.Close;
    Dictionary<string, string> told = [];
    bool isLoading;
    bool isOver;

    static PageVisit() => World.Beginning += () => Present = ShowPanel;

    /// <summary>Puts a visit before the player.</summary>
    public static Action<PageVisit> Present { get; set; } = ShowPanel;

    /// <summary>Another page is to be shown.</summary>
    public Action? Changed { get; set; }

    /// <summary>Takes the panel away, which then calls <see cref="End"/>.</summary>
    public Action? Dismiss { get; set; }

    public PageText Page => history.Peek().Page;

    public bool CanGoBack => history.Count > 1;

    public void Begin(string address) => Load(Uri.TryCreate(address, UriKind.Absolute, out Uri? first) ? first : null, () =>
    {
        if (ReferenceEquals(Page, unreachable))
            end = WebState.Fail;
        else
            tell(WebState.Open, []);
        Present(this);
    });

    public void Follow(PageText.Link link)
    {
        if (isLoading || !Uri.TryCreate(history.Peek().Address, link.Address, out Uri? address))
            return;
        if (address.Scheme == PageLinks.AnswerScheme)
        {
            told = PageLinks.ReadQuery(address.Query);
            end = Enum.TryParse(told.GetValueOrDefault("WebViewState"), out WebState state) ? state : WebState.Fail;
        }
        else if (address.Scheme == PageLinks.GameScheme)
            DeviceLinks.Open(address.OriginalString);
        else
        {
            Load(address, () => Changed?.Invoke());
            return;
        }
        (Dismiss ?? End)();
    }

    public void GoBack()
    {
        if (!CanGoBack || isLoading)
            return;
        history.Pop();
        Changed?.Invoke();
    }

    public void End()
    {
        if (isOver)
            return;
        isOver = true;
        Changed = null;
        tell(end, told);
    }

    static void ShowPanel(PageVisit visit) => Popups.WebPage(visit).OnClose(visit.End).OnError(() =>
    {
        visit.end = WebState.Fail;
        visit.End();
    });

    void Load(Uri? address, Action done)
    {
        void take(PageText page)
        {
            isLoading = false;
            Popups.HideLoading();
            history.Push((address, page));
            done();
        }
        isLoading = true;
        Popups.ShowLoading(true);
        if (address is null || !Address.IsSafe(address))
            MainThread.Post(() => take(unreachable));
        else
            Web.Send(new WebRequest(address.AbsoluteUri) { Timeout = Timeout },
                exchange => take(exchange.IsSuccess ? PageText.Parse(Encoding.UTF8.GetString(exchange.Body)) : unreachable));
    }
}
