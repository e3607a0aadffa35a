namespace orvane.Client.WebView;

/// <summary>For callers who wait for one answer of a page: that it has opened is none, and after the first nothing counts.</summary>
public sealed class PageEnd
{
    bool isOver;

    public bool IsReachedBy(WebState state)
    {
        if (isOver || state == WebState.Open)
            return false;
        return isOver = true;
    }
}
