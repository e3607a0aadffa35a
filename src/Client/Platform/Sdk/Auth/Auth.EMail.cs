/*
 * Registers mail accounts and sends recovery mails through one web service. Both calls go through
 * AskMailService, which parses the reply and hands on its fields together with an error, null when
 * the reply reports none. Recovery takes a reply without error as success, while registering also
 * wants a pid in it.
 */
namespace orvane.Client.Auth;

using orvane.Client.Util;

partial class Auth
{
    /// <summary>Makes an account that is entered with a mail address.</summary>
    public static void RegisterEmailAccount(string email, string password, OnAccountCreateResult? callback) =>
        AskMailService(OrvaneHttp.Mode.Put, "RegisterEmailUser", new() { ["email"] = email, ["password"] = password }, (reply, error) => callback?.Invoke(
            error is not null ? new CreateAccountResult(error.Code, error.DetailCode, error.Message)
            : reply.ContainsKey("pid") ? new CreateAccountResult(Result.ErrorCode.Success, Result.Error_Orvane, "Create Auccount Success")
            : new CreateAccountResult(Result.ErrorCode.Fail, Result.Error_Orvane + 1, "The reply names no account")));

    public static void SendPWRecoveryEmail(string email, Action<EMailResult>? callback) =>
        AskMailService(OrvaneHttp.Mode.Post, "SendRecoveryEmail", new() { ["email"] = email }, (_, error) => callback?.Invoke(
            error is not null ? new EMailResult(error.Code, error.DetailCode, error.Message)
            : new EMailResult(Result.ErrorCode.Success, Result.Error_Orvane, "Send Recovery Email Success", email)));

    static void AskMailService(OrvaneHttp.Mode mode, string call, Dictionary<string, string> body, Action<Dictionary<string, string>, Result?> done) =>
        OrvaneHttp.MakeApiCall(mode, $"{Util.OrvaneURLS.VardelURL}/Auth/{BackendService.TitleId}/{call}", null, body, text =>
        {
            // The fields are an empty dictionary here and not null, so done may look into them in
            // either case.
            if (JsonTexts.TryParse(text, out string problem) is not { } reply)
                done([], Unreadable(problem));
            else
                done(reply, reply.TryGetValue("error", out string? error) ? ReadError(error) : null);
        });

    /// <summary>The service names codes by name or number. One that nobody knows is a failure all the same.</summary>
    static Result ReadError(string error)
    {
        // The error's value is JSON text of its own, so it is parsed a second time.
        if (JsonTexts.TryParse(error, out string problem) is not { } read)
            return Unreadable(problem);
        // TryParse accepts any number that fits, even one no member has, so IsDefined must follow.
        // Success is refused because a reply with an error must not reach the caller as a good
        // one.
        bool isKnown = Enum.TryParse(read.GetValueOrDefault("code"), out Result.ErrorCode code) && Enum.IsDefined(code) && code != Result.ErrorCode.Success;
        if (!isKnown)
            code = Result.ErrorCode.Fail;
        // The detail code repeats the code as a number on top of Error_Orvane, so an unknown code
        // gives Error_Orvane plus the number of Fail.
        return new Result(code, Result.Error_Orvane + (int)code, read.GetValueOrDefault("message"));
    }

    /// <summary>
    /// Shares its detail code with a registration reply that names no account. Only the message
    /// tells them apart.
    /// </summary>
    static Result Unreadable(string problem) => new(Result.ErrorCode.Fail, Result.Error_Orvane + 1, problem);
}
