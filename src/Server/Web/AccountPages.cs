/*
 * Builds the pages on which a player agrees to something or picks a profile, each button ending
 * the page with a numbered outcome. Find chooses by name and builds a new page for each call.
 * Where a profile has to be picked, Offer makes one button per test profile and puts the values
 * made for that profile into its address. Those tokens are issued while the page is being built,
 * for all profiles, not when a button is pressed.
 */
namespace Pelmora.Server.Web;

using Pelmora.Contract;
using Pelmora.Server.Backend;
using Pelmora.Server.Data.Accounts;

/// <summary>The pages that ask the player something, and tell the game the answer.</summary>
static class AccountPages
{
    /// <summary>
    /// WebPage.Answer sends these as WebViewState, so they must stay equal to the numbers that the
    /// client knows: DECLINE sends 1, ACCEPT sends 3.
    /// </summary>
    const int Closed = 1, Success = 3, PortalLogin = 8;
    const string StandsIn = "This page stands in for a real sign-in. Choose a test profile: no password is needed.";

    /// <summary>Null when there is no page of that name.</summary>
    public static WebPage? Find(ServerContext server, string name, IReadOnlyDictionary<string, string> query) => name switch
    {
        "terms" => HelpPages.Terms().Answer("DECLINE", Closed).Answer("ACCEPT", Success),
        "selfAuth" => new WebPage("Who Are You?").Paragraph("This page stands in for a proof of identity. Nothing is checked.").Answer("CONTINUE", Success),
        "TZPCTransferURL" => new WebPage("Tansoro").Paragraph("This page stands in for the login of the game's former publisher.").Answer("LOG IN", Success),
        "tr_agreement.html" => new WebPage("Moving Your Account")
            .Paragraph("The game's former publisher will hand over your player ID, so that you can keep playing with your account here. Do you agree?")
            .Answer("DECLINE", Closed)
            .Answer("AGREE", Success),
        "palQoWebLoginURL" => Offer("Palqo", PortalLogin, profile =>
        [
            ("IDToken", server.Tokens.Issue(SignInTokens.PortalConnection, profile.PortalId)),
            ("AccessToken", server.Tokens.Issue(SignInTokens.PortalAccess, profile.PortalId)),
        ]),
        "oauth" => Offer("Sign In", Success, profile =>
        [
            ("OptString", PageLinks.WriteQuery(new Dictionary<string, string>
            {
                ["state"] = query.GetValueOrDefault("state", ""),
                ["user_id"] = profile.Id,
                ["access_token"] = server.Tokens.Issue(IdentityKinds.FaceBook, profile.Id),
            })),
        ]),
        _ => null,
    };

    /// <summary>
    /// The pairs from proof become query values beside the state. Their keys must differ within one
    /// profile, since WebPage.Answer puts them into a dictionary, which throws on a duplicate.
    /// </summary>
    static WebPage Offer(string title, int state, Func<TestProfiles.Row, (string, string)[]> proof)
    {
        WebPage page = new WebPage(title).Paragraph(StandsIn);
        foreach (TestProfiles.Row profile in TestProfiles.All)
            page.Answer(profile.FirstName.ToUpperInvariant(), state, proof(profile));
        return page;
    }
}
