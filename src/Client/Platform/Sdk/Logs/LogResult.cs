namespace orvane.Client.Log;

using System.Globalization;

/// <summary>Who has taken a log.</summary>
public enum LogPlatform
{
    UNKNOWN = 0,
    Backend = 1,
    Quenlo = 2,
}

/// <summary>How a log is answered.</summary>
public class LogResult : Result
{
    public LogPlatform Platform;

    public LogResult()
    {
    }

    public LogResult(ErrorCode code, int detailCode, string? message, LogPlatform platform = LogPlatform.UNKNOWN)
        : base(code, detailCode, message) => Platform = platform;

    public override string ToString() => string.Create(
        CultureInfo.InvariantCulture,
        $"orvane Push Result :: {Code} DetailCode :: {DetailCode} Message :: {Message} Platform :: {Platform} ");
}
