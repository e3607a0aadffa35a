/*
 * Adds to a Result either a choice or a token, depending on the type of the constructor's fourth
 * argument.
 */
namespace orvane.Client.Push;

/// <summary>How a question about notifications is answered.</summary>
public class PushResult : Result
{
    /// <summary>
    /// Off is the enum's zero, so without this start value an answer that tells no choice would
    /// read as Off.
    /// </summary>
    public PushOption SetPushOption = PushOption.Error;
    public string? PushToken;

    public PushResult(ErrorCode code, int detailCode, string? message) : base(code, detailCode, message)
    {
    }

    public PushResult(ErrorCode code, int detailCode, string? message, PushOption option) : base(code, detailCode, message) => SetPushOption = option;

    public PushResult(ErrorCode code, int detailCode, string? message, string? token) : base(code, detailCode, message) => PushToken = token;
}
