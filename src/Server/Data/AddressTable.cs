namespace Pelmora.Server.Data;

/// <summary>The addresses of the maker's services, as clients ask for them at their start. All lead back to this server.</summary>
public static class AddressTable
{
    static readonly Dictionary<string, string> pages = new()
    {
        ["notice"] = "Notices",
        ["coupon"] = "Coupons",
        ["selfAuth"] = "Confirm who you are",
        ["terms"] = "Terms of service",
        ["gameguideurl"] = "Game guide",
        ["customerserviceurl"] = "Customer service",
        ["customerinquiryurl"] = "Ask us",
    };

    public static Dictionary<string, string> For(Uri server, string title)
    {
        string root = server.GetLeftPart(UriPartial.Authority);
        Dictionary<string, string> addresses = pages.Keys.ToDictionary(page => page, page => $"{root}/pages/{page}");
        addresses["vardelURL"] = $"{root}/mail";
        addresses["projectName"] = title;
        return addresses;
    }

    public static string PageOf(string page) =>
        $"<!doctype html><title>{pages.GetValueOrDefault(page, "Page")}</title><h1>{pages.GetValueOrDefault(page, "There is nothing here")}</h1>";
}
