namespace Pelmora.StandIns;

using System.Net;
using System.Text.RegularExpressions;

/// <summary>As much of a web page as the game's panel can show: headings, paragraphs and links. Nothing in it is ever run.</summary>
public sealed partial record PageText(string Title, PageText.Block[] Blocks, PageText.Link[] Links)
{
    public static PageText Parse(string html)
    {
        string title = "";
        List<Block> blocks = [];
        List<Link> links = [];
        foreach (Match element in Elements().Matches(html))
        {
            // The game's texts have tags of their own, which a page must not be able to write.
            string words = WebUtility.HtmlDecode(Tags().Replace(element.Groups["words"].Value, "")).Replace('<', '‹').Trim();
            switch (element.Groups["tag"].Value)
            {
                case "h1": title = words; break;
                case "a": links.Add(new(words, WebUtility.HtmlDecode(element.Groups["address"].Value))); break;
                case var tag: blocks.Add(new(words, tag != "p")); break;
            }
        }
        return new(title, [.. blocks], [.. links]);
    }

    [GeneratedRegex("""<(?<tag>h1|h2|h3|p|a)(?: [^>]*?href="(?<address>[^"]*)")?(?: [^>]*)?>(?<words>.*?)</(?:h1|h2|h3|p|a)>""",
        RegexOptions.Singleline | RegexOptions.NonBacktracking)]
    private static partial Regex Elements();

    [GeneratedRegex("<[^>]*>", RegexOptions.NonBacktracking)]
    private static partial Regex Tags();

    public readonly record struct Block(string Words, bool IsHeading);

    public readonly record struct Link(string Words, string Address);
}
