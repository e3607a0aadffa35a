namespace orvane.Client.Log;

/// <summary>What became of an event.</summary>
public class LogResult(Result.ErrorCode code, int detailCode, string? message) : Result(code, detailCode, message)
{
}
