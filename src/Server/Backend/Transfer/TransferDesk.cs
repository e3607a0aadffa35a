namespace Pelmora.Server.Backend;

using Pelmora.Contract;
using Pelmora.Server.Data.Accounts;
using Reply = Dictionary<string, string>;

/// <summary>
/// The maker's transfer server. It keeps nothing itself: how far a player's move has come follows from the links of the accounts.
/// </summary>
public sealed class TransferDesk(ServerContext server)
{
    const string Refused = "0", Done = "1";
    const string InfoTransferred = "1", InfoHasMaster = "2", InfoToTransfer = "3", InfoNew = "4";
    const string LinkFree = "1", LinkHasMaster = "2", LinkTransferred = "3", LinkToTransfer = "4", LinkOwn = "5";
    const string MasterTaken = "2";
    const string Portal = "palqo";

    static readonly string masterKey = Account.LinkKey(IdentityKinds.OpenId, IdentityKinds.MasterConnection);

    /// <summary>The reply to a call; null when there is no such call.</summary>
    public Reply? Answer(string call, string body)
    {
        Question sent;
        try
        {
            sent = Wire.Read<Question>(body);
        }
        catch (WireException)
        {
            return Code(Refused);
        }
        bool isKnown = server.Tokens.SubjectOf(SignInTokens.FormerPublisher, sent.AccessToken) is not null;
        return call switch
        {
            "GetRefreshAccessToken" => PortalUser(sent.AccessToken) is { } user ? Renew(user) : Code(Refused),
            "GetMasterOpenIDPalqo" => PortalUser(sent.AccessToken) is null ? Code(Refused) : Master(sent.mid, MasterTaken),
            "GetMasterOpenID" => isKnown ? Master(sent.mid, Refused) : Code(Refused),
            "GetMobileUserInfo" or "GetMobileUserInfoPalqo" => isKnown ? Describe(sent) : Code(Refused),
            "CheckEnableLink" or "CheckEnableLinkPalqo" => Code(isKnown ? CheckLink(sent) : Refused),
            "UpdateMobileUserChannelInfo" or "UpdateMobileUserChannelInfoPalqo" => Code(isKnown && CheckLink(sent) == LinkOwn ? Done : Refused),
            _ => null,
        };
    }

    /// <param name="to">"orvane" for the maker's id of a player of the former publisher; anything else for the other way.</param>
    public Reply Convert(string to, string id)
    {
        string? other = to == "orvane" ? FindMaster(id)?.PlayerId : server.Accounts.FindById(id)?.Links.GetValueOrDefault(masterKey);
        return other is null
            ? new() { ["errorcode"] = Refused, ["errormessage"] = "Not Found" }
            : new() { ["errorcode"] = Done, ["errormessage"] = "Success", ["pid"] = other };
    }

    Reply Renew(string user) => new()
    {
        ["ResultCode"] = Done,
        ["IDToken"] = server.Tokens.Issue(SignInTokens.PortalConnection, user),
        ["AccessToken"] = server.Tokens.Issue(SignInTokens.PortalAccess, user),
    };

    /// <summary>An id that is taken gets no token: that would open somebody else's account.</summary>
    Reply Master(string id, string whenTaken) => id == "" ? Code(Refused) : FindMaster(id) is null ? WithMaster(Done, id) : Code(whenTaken);

    Reply Describe(Question sent)
    {
        if (Find(sent) is not (TestProfiles.Row profile, var account))
            return Code(Refused);
        bool hasMaster = FindMaster(profile.FormerId) is not null;
        if (account is not null && (profile.FormerId == "" || hasMaster || account.Links.ContainsKey(masterKey)))
            return Code(InfoTransferred);
        if (hasMaster)
            return WithMaster(InfoHasMaster, profile.FormerId);

        // The portal came after the former publisher, so none of its accounts has to move.
        return Code(profile.FormerId == "" || sent.Ctype == Portal ? InfoNew : InfoToTransfer);
    }

    string CheckLink(Question sent) =>
        Find(sent) is not (TestProfiles.Row profile, var account) ? Refused
        : account is not null ? account.PlayerId == sent.orvane_PID ? LinkOwn : LinkTransferred
        : profile.FormerId == "" ? LinkFree
        : FindMaster(profile.FormerId) is null ? LinkToTransfer
        : LinkHasMaster;

    /// <summary>Who is asked about, and the account that this channel leads to. The portal names a player by a token.</summary>
    (TestProfiles.Row? Profile, Account? Account) Find(Question sent)
    {
        bool isPortal = sent.Ctype is Portal or "";
        if (FormerPublisherDesk.ProfileOf(isPortal ? PortalUser(sent.Sid) ?? "" : sent.Sid) is not { } profile)
            return (null, null);
        return (profile, isPortal
            ? server.Accounts.FindByIdentity(Account.LinkKey(IdentityKinds.OpenId, SignInTokens.PortalConnection), profile.PortalId)
            : server.Accounts.FindByIdentity(sent.Ctype == "google" ? IdentityKinds.Google : IdentityKinds.FaceBook, profile.Id));
    }

    string? PortalUser(string accessToken) => server.Tokens.SubjectOf(SignInTokens.PortalAccess, accessToken);

    Account? FindMaster(string id) => server.Accounts.FindByIdentity(masterKey, id);

    Reply WithMaster(string code, string id) => new() { ["ResultCode"] = code, ["idToken"] = server.Tokens.Issue(IdentityKinds.MasterConnection, id) };

    static Reply Code(string code) => new() { ["ResultCode"] = code };

    /// <summary>What the calls tell, as far as it counts here.</summary>
    sealed class Question
    {
        public string AccessToken = "";
        public string Sid = "";
        public string Ctype = "";
        public string mid = "";
        public string orvane_PID = "";
    }
}
