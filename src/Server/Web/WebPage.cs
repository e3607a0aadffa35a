namespace Pelmora.Server.Web;

using System.Net;
using System.Text;
using Pelmora.Contract;

/// <summary>Writes a page so plain that the game's own panel can show it as well as a browser: headings, paragraphs and buttons.</summary>
public sealed class WebPage(string title)
{
    readonly StringBuilder body = new();

    public WebPage Heading(string words) => Add($"<h2>{WebUtility.HtmlEncode(words)}</h2>");

    public WebPage Paragraph(string words) => Add($"<p>{WebUtility.HtmlEncode(words)}</p>");

    /// <summary>A heading with a paragraph below it.</summary>
    public WebPage Section(string heading, string words) => Heading(heading).Paragraph(words);

    /// <summary>A button that leads to another page, or into the game.</summary>
    public WebPage Link(string words, string address) => Add($"<a href=\"{WebUtility.HtmlEncode(address)}\">{WebUtility.HtmlEncode(words)}</a>");

    /// <summary>A button that ends the page and tells the game how.</summary>
    /// <param name="state">The number that the client's web view knows the outcome by.</param>
    public WebPage Answer(string words, int state, params (string Key, string Value)[] told)
    {
        Dictionary<string, string> values = told.ToDictionary();
        values["WebViewState"] = $"{state}";
        return Link(words, $"{PageLinks.AnswerScheme}:?{PageLinks.WriteQuery(values)}");
    }

    public override string ToString()
    {
        string name = WebUtility.HtmlEncode(title);
        return $"<!doctype html>\n<meta charset=\"utf-8\">\n<title>{name}</title>\n<h1>{name}</h1>\n{body}";
    }

    WebPage Add(string markup)
    {
        body.Append(markup).Append('\n');
        return this;
    }
}
