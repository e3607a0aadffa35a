/*
 * Turns a call's name and body text into a reply. Answer reads the body as the type that the call
 * needs and passes it to a handler. Handlers that act for a logged-in player find the account
 * through WhoAsks, and those that change it end in Keep, while registering and logging in end in
 * Enter; both save the account. A handler refuses by throwing BackendFailure, which Answer turns
 * into a reply with a code. Payments go on to the store desk once the account is known.
 */
namespace Pelmora.Server.Backend;

using Pelmora.Contract;

/// <summary>Answers the calls of <see cref="BackendRoutes"/>.</summary>
public sealed class BackendDesk(ServerContext server, StoreDesk store)
{
    readonly AccountBook accounts = server.Accounts;

    /// <summary>The reply to a call; null when there is no such call.</summary>
    public BackendReply? Answer(string call, string body)
    {
        try
        {
            // The bodies are read inside the try, so one that can't be read becomes a reply too.
            // The catalogue is the only call that doesn't read its body, and so it needs no
            // ticket.
            return call switch
            {
                BackendRoutes.Register => Register(Wire.Read<RegisterCall>(body)),
                BackendRoutes.Login => Login(Wire.Read<LoginCall>(body)),
                BackendRoutes.LoginWith => LoginWith(Wire.Read<IdentityCall>(body)),
                BackendRoutes.Link => Link(Wire.Read<IdentityCall>(body)),
                BackendRoutes.Unlink => Unlink(Wire.Read<IdentityCall>(body)),
                BackendRoutes.LinkName => LinkName(Wire.Read<LinkNameCall>(body)),
                BackendRoutes.DisplayName => SetDisplayName(Wire.Read<DisplayNameCall>(body)),
                BackendRoutes.Account => Describe(Wire.Read<BackendCall>(body)),
                BackendRoutes.ReadData => ReadData(Wire.Read<DataCall>(body)),
                BackendRoutes.WriteData => WriteData(Wire.Read<DataCall>(body)),
                BackendRoutes.WriteStatistics => WriteStatistics(Wire.Read<StatisticsCall>(body)),
                BackendRoutes.ReadStatistics => ReadStatistics(Wire.Read<BackendCall>(body)),
                BackendRoutes.RegisterPush => RegisterPush(Wire.Read<PushTokenCall>(body)),
                BackendRoutes.Script => RunScript(Wire.Read<ScriptCall>(body)),
                BackendRoutes.Catalogue => store.Catalogue(),
                BackendRoutes.Pay => Pay(Wire.Read<PayCall>(body)),
                BackendRoutes.OpenOrders => new OrdersReply { orders = StoreDesk.OpenOrders(WhoAsks(Wire.Read<BackendCall>(body))) },
                BackendRoutes.Confirm => Confirm(Wire.Read<ConfirmCall>(body)),
                BackendRoutes.Validate => Validate(Wire.Read<ValidateCall>(body)),
                BackendRoutes.Event => TakeEvent(Wire.Read<EventCall>(body)),
                _ => null,
            };
        }
        catch (WireException e)
        {
            return Failure(BackendCodes.InvalidParameters, e.Message);
        }
        catch (BackendFailure e)
        {
            return Failure(e.Code, e.Message);
        }
    }

    SessionReply Register(RegisterCall call)
    {
        // FindByName finds nothing for an empty name, so the check for taken names below wouldn't
        // stop one. Accounts that were opened without a name have an empty one.
        if (call.name == "" || call.password == "")
            throw new BackendFailure(BackendCodes.InvalidParameters, "A name and a password are needed");
        if (accounts.FindByName(call.name) is not null)
            throw new BackendFailure(BackendCodes.NameNotAvailable, "Username not available");
        // Create puts the account into the book at once, so everything that can be refused has to
        // be checked before it.
        Account account = accounts.Create();
        account.Name = call.name;
        account.DisplayName = call.display_name;
        accounts.SetPassword(account, call.password);
        return Enter(account, isNew: true);
    }

    SessionReply Login(LoginCall call)
    {
        Account account = accounts.FindByName(call.name) ?? throw new BackendFailure(BackendCodes.UserNotFound, "User not found");
        // Also fails for an account that was opened by a device or another identity and never got
        // a password, because its hash is empty.
        if (!accounts.HasPassword(account, call.password))
            throw new BackendFailure(BackendCodes.WrongPassword, "Invalid username or password");
        return Enter(account);
    }

    SessionReply LoginWith(IdentityCall call)
    {
        (string kind, string id) = Identify(call);
        Account? account = accounts.FindByIdentity(kind, id);
        if (account is null)
        {
            // Without the create flag an unknown identity is only reported, and no account is
            // opened for it.
            if (!call.create)
                throw new BackendFailure(BackendCodes.UserNotFound, "User not found");
            account = accounts.Create();
            account.Links[kind] = id;
            return Enter(account, isNew: true);
        }
        return Enter(account);
    }

    BackendReply Link(IdentityCall call)
    {
        Account account = WhoAsks(call);
        (string kind, string id) = Identify(call);

        // A link that took the place of another could cut off the only way to the account.
        if ((accounts.FindByIdentity(kind, id) ?? account) != account || account.Links.GetValueOrDefault(kind, id) != id)
            throw new BackendFailure(BackendCodes.AlreadyLinked, "The account is already linked");
        // Reached only if no other account has this identity and this one has none or the same
        // under that key. An account linked to A that asks for B is refused, while asking for A
        // again succeeds and changes nothing.
        account.Links[kind] = id;
        return Keep(account);
    }

    BackendReply Unlink(IdentityCall call)
    {
        Account account = WhoAsks(call);
        // The key for OpenId includes the connection, so removing the link with one portal leaves
        // those with others in place.
        if (!account.Links.Remove(Account.LinkKey(call.kind, call.connection)))
            throw new BackendFailure(BackendCodes.NotLinked, "The account is not linked");
        return Keep(account);
    }

    BackendReply LinkName(LinkNameCall call)
    {
        Account account = WhoAsks(call);
        if (call.name == "" || call.password == "")
            throw new BackendFailure(BackendCodes.InvalidParameters, "A name and a password are needed");
        if (call.email.IndexOf('@') is < 1 || call.email.EndsWith('@'))
            throw new BackendFailure(BackendCodes.InvalidEmail, "Invalid email address");
        // The account's own address is allowed, so one that already has an e-mail address can add
        // a name and keep it.
        if (accounts.FindByEmail(call.email) is { } other && other != account)
            throw new BackendFailure(BackendCodes.EmailNotAvailable, "Email address not available");
        // A name can be given only once; after that this check refuses every further call.
        if (account.Name != "")
            throw new BackendFailure(BackendCodes.AlreadyLinked, "The account is already linked");
        if (accounts.FindByName(call.name) is not null)
            throw new BackendFailure(BackendCodes.NameNotAvailable, "Username not available");
        account.Name = call.name;
        account.Email = call.email;
        // An account has a single password, so this replaces one that it had before.
        accounts.SetPassword(account, call.password);
        return Keep(account);
    }

    BackendReply SetDisplayName(DisplayNameCall call)
    {
        Account account = WhoAsks(call);
        account.DisplayName = call.display_name;
        return Keep(account);
    }

    AccountReply Describe(BackendCall call)
    {
        Account account = WhoAsks(call);
        // A link's key may be the kind, a space and the connection. Only the part before the space
        // is reported, so links with two portals appear as two entries of the same kind.
        return new AccountReply
        {
            player_id = account.PlayerId,
            name = account.Name,
            display_name = account.DisplayName,
            email = account.Email,
            country = "US",
            continent = "NA",
            links = [.. account.Links.Select(link => new LinkedIdentity { kind = link.Key.Split(' ')[0], id = link.Value })],
        };
    }

    DataReply ReadData(DataCall call)
    {
        Account account = WhoAsks(call);
        Dictionary<string, string> data = call.publisher ? account.PublisherData : account.Data;
        // Asking for no keys returns everything. Keys that the account lacks are left out, so the
        // reply can be shorter than the question, and the caller has to match values by the
        // returned keys.
        string[] keys = [.. (call.keys.Length == 0 ? data.Keys : call.keys.Where(data.ContainsKey))];
        return new DataReply { keys = keys, values = [.. keys.Select(key => data[key])] };
    }

    BackendReply WriteData(DataCall call)
    {
        Account account = WhoAsks(call);
        // Publisher data can be read but not written here. Unequal lengths are refused because Zip
        // would silently drop the surplus.
        if (call.publisher || call.keys.Length != call.values.Length)
            throw new BackendFailure(BackendCodes.InvalidParameters, "This can't be written");
        // An empty value deletes its key, and keys that aren't mentioned stay. If a key comes
        // twice, the later entry wins.
        foreach ((string key, string value) in call.keys.Zip(call.values))
            if (value == "")
                account.Data.Remove(key);
            else
                account.Data[key] = value;
        return Keep(account);
    }

    BackendReply WriteStatistics(StatisticsCall call)
    {
        Account account = WhoAsks(call);
        if (call.keys.Length != call.values.Length)
            throw new BackendFailure(BackendCodes.InvalidParameters, "Every key needs a value");
        // Values replace the old ones and aren't added to them.
        foreach ((string key, int value) in call.keys.Zip(call.values))
            account.Statistics[key] = value;
        return Keep(account);
    }

    StatisticsReply ReadStatistics(BackendCall call)
    {
        Dictionary<string, int> statistics = WhoAsks(call).Statistics;
        // Keys and Values of one unchanged dictionary enumerate in the same order, so the two
        // arrays match by index.
        return new StatisticsReply { keys = [.. statistics.Keys], values = [.. statistics.Values] };
    }

    /// <summary>Nothing is ever sent, so the token isn't kept.</summary>
    BackendReply RegisterPush(PushTokenCall call)
    {
        // Called only for its exception, which refuses a caller who isn't logged in.
        WhoAsks(call);
        return call.token == "" ? Failure(BackendCodes.InvalidParameters, "A token is needed") : new BackendReply();
    }

    BackendReply RunScript(ScriptCall call)
    {
        WhoAsks(call);
        return Scripts.Run(call, server.Root) ?? Failure(BackendCodes.UnknownScript, "Script not found");
    }

    BackendReply TakeEvent(EventCall call)
    {
        // Only the ticket is checked; the event itself isn't stored.
        WhoAsks(call);
        return new BackendReply();
    }

    ReceiptReply Pay(PayCall call) => store.Pay(WhoAsks(call), call.item);

    BackendReply Confirm(ConfirmCall call) => store.Confirm(WhoAsks(call), call.order_id);

    BackendReply Validate(ValidateCall call) => store.Validate(WhoAsks(call), call);

    /// <summary>
    /// The reply is built first, so last_login tells of the login before this one, or 0 for a new
    /// account. Open must run before Save, or the digest of the new ticket wouldn't reach the disk
    /// with the account.
    /// </summary>
    SessionReply Enter(Account account, bool isNew = false)
    {
        SessionReply reply = new()
        {
            player_id = account.PlayerId,
            ticket = accounts.Open(account),
            is_new = isNew,
            last_login = account.LastLogin,
        };
        account.LastLogin = server.Now;
        accounts.Save(account);
        return reply;
    }

    /// <summary>
    /// When saving fails, the book drops this object and restores the last saved state under a new
    /// one, then the exception goes on. Don't use the account after that.
    /// </summary>
    BackendReply Keep(Account account)
    {
        accounts.Save(account);
        return new BackendReply();
    }

    /// <summary>
    /// Looks the ticket up by its digest. It throws instead of returning null, so handlers can use
    /// the result directly, and should call it before they change anything.
    /// </summary>
    Account WhoAsks(BackendCall call) =>
        accounts.FindByTicket(call.ticket) ?? throw new BackendFailure(BackendCodes.NotLoggedIn, "Not logged in");

    /// <summary>A device's id is its own secret. Everybody else has to prove who he is.</summary>
    (string Kind, string Id) Identify(IdentityCall call)
    {
        if (call.kind is IdentityKinds.AndroidDevice or IdentityKinds.IOSDevice)
            return call.id != "" ? (call.kind, call.id) : throw new BackendFailure(BackendCodes.InvalidParameters, "A device has an id");
        // For OpenId the connection says whose token it is, for other kinds the kind itself does.
        // The id comes from the token, and the one in the call is ignored.
        string? id = server.Tokens.SubjectOf(call.kind == IdentityKinds.OpenId ? call.connection : call.kind, call.token);
        return (Account.LinkKey(call.kind, call.connection), id ?? throw new BackendFailure(BackendCodes.InvalidToken, "Invalid token"));
    }

    static BackendReply Failure(int code, string message) => new() { code = code, message = message };

    /// <summary>
    /// Private to this desk, so Answer is the one place that has to catch it.
    /// </summary>
    sealed class BackendFailure(int code, string message) : Exception(message)
    {
        public int Code => code;
    }
}
