namespace orvane.Client.Auth;

using Pelmora.Contract;

/// <summary>How a login is answered.</summary>
public class AuthResult : Result
{
    public DateTime? LastLoginTime;
    public bool NewlyCreated;
    public string? BackendPlayerId;

    /// <summary>Proves the login to the game server.</summary>
    public string? SessionTicket;

    /// <summary>A page that explains what the PC portal objects to.</summary>
    public string? PalqoErrURL;

    public bool IsEmailVerification;

    public AuthResult(ErrorCode code, int detailCode, string? message) : base(code, detailCode, message)
    {
    }

    public AuthResult(ErrorCode code, int detailCode, string? message, SessionReply login) : base(code, detailCode, message)
    {
        LastLoginTime = login.last_login > 0 ? DateTime.UnixEpoch.AddSeconds(login.last_login) : null;
        NewlyCreated = login.is_new;
        BackendPlayerId = login.player_id;
        SessionTicket = login.ticket;
    }

    public AuthResult(ErrorCode code, int detailCode, string? message, string? errorPage) : base(code, detailCode, message) => PalqoErrURL = errorPage;

    public string? GetPalqoErrURL() => PalqoErrURL;
}

/// <summary>How a registration is answered.</summary>
public class CreateAccountResult : Result
{
    public string? BackendPlayerId;
    public string? SessionTicket;

    public CreateAccountResult(ErrorCode code, int detailCode, string? message) : base(code, detailCode, message)
    {
    }

    public CreateAccountResult(ErrorCode code, int detailCode, string? message, SessionReply account) : base(code, detailCode, message)
    {
        BackendPlayerId = account.player_id;
        SessionTicket = account.ticket;
    }
}

/// <summary>How a question about an e-mail account is answered.</summary>
public class EMailResult(Result.ErrorCode code, int detailCode, string? message, string? contactEmail = null) : Result(code, detailCode, message)
{
    public string? ContactEmail = contactEmail;
}

/// <summary>How a change of the display name is answered.</summary>
public class SetDisplayResult(Result.ErrorCode code, int detailCode, string? message, string? displayName) : Result(code, detailCode, message)
{
    public string? DisplayName = displayName;
}

/// <summary>How it is answered when a way to log in is added to an account or taken from it.</summary>
public class LinkResult : Result
{
    /// <inheritdoc cref="AuthResult.PalqoErrURL"/>
    public string? PalqoErrURL;

    public LinkResult()
    {
    }

    public LinkResult(ErrorCode code, int detailCode, string? message, string? errorPage = null) : base(code, detailCode, message) =>
        PalqoErrURL = errorPage;
}
