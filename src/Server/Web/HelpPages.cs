/*
 * Holds the texts that players can read and picks one by the last part of an address, which Routes
 * passes to Find. Several names may lead to the same page, and each call builds a new one. The
 * pages link to each other by full paths, whose last part must again be a name that Find knows.
 * Most of the text is fixed; the support page takes a player ID from the query, and the fan page
 * lists gifts from a table.
 */
namespace Pelmora.Server.Web;

using Pelmora.Contract;
using Pelmora.Server.Data.Store;

/// <summary>The pages that players read. They say what holds for a game that is played on this server, and no more.</summary>
static class HelpPages
{
    /// <summary>
    /// Routes looks at the first and last parts of such a path, so this prefix with "GDPR" behind
    /// it reaches Rights just as a shorter path under "hc" would.
    /// </summary>
    const string Articles = "/hc/en-us/articles/";

    /// <summary>Null when there is no page of that name.</summary>
    public static WebPage? Find(string name, IReadOnlyDictionary<string, string> query) => name switch
    {
        "Terms-of-Service" => Terms(),
        "Privacy-Policy" => Privacy(),
        "GDPR" => Rights(),
        "FAQ" or "gameguideurl" => Questions(),
        "new" or "customerserviceurl" or "customerinquiryurl" => Support(query.GetValueOrDefault("pid", "")),
        "Epic-Chest-Probability" or "uppInfo" => Chances(),
        "fan-page" or "coupon" => FanPage(),
        "store" => Store(),
        "notice" => new WebPage("News").Paragraph("New machines, events and sales are announced on the banner in the lobby."),
        "limits" => new WebPage("Limits").Paragraph("No money is taken in this game, so there is no limit to set on what you can lose."),
        _ => null,
    };

    /// <summary>
    /// AccountPages calls this too and adds DECLINE and ACCEPT to what it gets. It must therefore
    /// return a new page each time, or those buttons would pile up and also show where the terms
    /// are merely read.
    /// </summary>
    public static WebPage Terms() => new WebPage("Terms of Service")
        .Section("A game, and nothing else", "Coins, pearls and tickets are play money. They can't be sold, paid out or turned into prizes.")
        .Section("No money is taken", "The shop shows prices, but its store only stands in for a real one. Nothing is charged to anybody.")
        .Section("Luck here says nothing", "Winning in this game doesn't mean that you would win where real money is at stake.")
        .Section("Your account", "It is kept by the game's own server, and you can have it deleted in the settings at any time.")
        .Link("PRIVACY", Articles + "Privacy-Policy");

    /// <summary>
    /// These sentences are promises about what the server stores and where. Whoever adds a stored
    /// value or moves the data has to change them by hand.
    /// </summary>
    static WebPage Privacy() => new WebPage("Privacy Policy")
        .Section("What is kept", "An ID of this installation, your nickname and picture, and how your game stands: coins, level, rewards and settings.")
        .Section("Where it is kept", "With the game's server. Unless you have named another one, that runs on this computer and writes into the game's data folder.")
        .Section("Who else can see it", "Nobody. There are no advertisers and no trackers, and signing in uses made-up test profiles.")
        .Link("YOUR RIGHTS", Articles + "GDPR");

    /// <summary>
    /// The folder name and the 30 days are plain text here and not taken from the code that applies
    /// them, so both places must be changed together.
    /// </summary>
    static WebPage Rights() => new WebPage("Your Data")
        .Section("Seeing it", "The server keeps one readable file for each player, in the folder \"server/players\" of its data.")
        .Section("Correcting it", "Nickname and picture can be changed in your profile.")
        .Section("Deleting it", "Press DELETE under HELP in the settings. Start the game again within 30 days to keep the account after all; "
            + "a later start erases the player's file.")
        .Link("PRIVACY", Articles + "Privacy-Policy");

    /// <summary>
    /// The link at the end leads to "new", which Find answers with Support. It carries no "pid", so
    /// the player sees the general hint there instead of an ID.
    /// </summary>
    static WebPage Questions() => new WebPage("Questions & Answers")
        .Section("Why is a machine locked?", "Some machines open at a higher level. Every spin earns experience, and higher bets earn more.")
        .Section("What does a symbol pay?", "Open the menu in the upper right corner of a machine, and choose PAY TABLE. It also explains the features.")
        .Section("Is my game saved?", "Yes, with every spin. Free spins that you leave will wait for you.")
        .Section("Why should I sign in?", "A profile leads to your account from any device that plays on the same server. "
            + "If it already has an account, you continue with that one. Your guest account is kept, and comes back when you sign out and restart the game.")
        .Link("SUPPORT", "/hc/en-us/requests/new");

    /// <summary>
    /// The ID is shown if it reads as a whole number: "1234" is printed back, while "12a" or a
    /// missing "pid" gives the advice to look it up in the settings.
    /// </summary>
    static WebPage Support(string player) => new WebPage("Support")
        .Paragraph("This page stands in for a support desk: nobody reads messages here.")
        .Section("If something goes wrong", "Start the game again. Your coins and any unfinished feature are kept by the server.")
        .Section("If you report it", long.TryParse(player, out long id)
            ? $"Tell us what you did, and your user ID: {id}"
            : "Tell us what you did, and add the version and user ID from HELP in the settings.")
        .Link("QUESTIONS", "/hc/en-us/categories/FAQ");

    /// <summary>
    /// This holds as long as the draw for a chest doesn't depend on earlier openings. A guarantee
    /// after so many tries would make it untrue.
    /// </summary>
    static WebPage Chances() => new WebPage("Chances")
        .Paragraph("What a chest holds is drawn by the server when it is opened. Every opening has the same chances, whatever came before.");

    /// <summary>
    /// Has neither links nor answers, so nothing on it leads on or reports an outcome to the game.
    /// </summary>
    static WebPage Store() => new WebPage("App Store")
        .Paragraph("This page stands in for the game's page in a store, where you could rate it and get its newest version.")
        .Paragraph("Nothing is sent or installed from here. Thank you for playing!");

    static WebPage FanPage()
    {
        WebPage page = new WebPage("Fan Page")
            .Paragraph("This page stands in for the game's page on a social network.")
            .Section("Gifts for our divers", "Each link brings its gift once. It arrives as soon as you are back in the lobby or at a machine.");
        // A gift with a real last day is left out, even while it still runs. The others get a link
        // in the game's own scheme, which carries the gift's key to the game rather than to
        // another page.
        foreach (FanPageTable.Row gift in FanPageTable.All.Where(row => row.Until == DateOnly.MaxValue))
            page.Link(gift.IsMystery ? "MYSTERY GIFT" : "FREE COINS", $"{PageLinks.GameScheme}://fanpage?link_key={gift.Key}");
        return page;
    }
}
