/*
 * Carries an answer as a general code, a detail code and a message. Success is judged by the
 * general code alone, since a successful answer can have a detail code other than 0:
 * SetSegmentData gives 100000 with Success.
 */
namespace orvane.Client;

using System.Globalization;

/// <summary>How the platform answers every question.</summary>
public partial class Result
{
    public const int SUCCESS = 0;
    /// <summary>
    /// The bases lie 100000 apart, so a module's own code must stay from 0 to 99999 to keep its
    /// sums apart from the next module's. Code 7 from this module gives 100007.
    /// </summary>
    public const int Error_Orvane = 100000;
    public const int Error_Backend = 200000;
    public const int Error_Google = 300000;
    public const int Error_FaceBook = 400000;
    public const int Error_Push = 500000;
    public const int Error_IAP = 600000;
    public const int Error_Log = 700000;
    public const int Error_WebView = 800000;
    public const int Error_TZService = 900000;

    public ErrorCode Code;

    /// <summary>The number of the module that answers, plus the module's own code.</summary>
    public int DetailCode;

    public string? Message;

    public Result()
    {
    }

    public Result(ErrorCode code, int detailCode, string? message)
    {
        Code = code;
        DetailCode = detailCode;
        Message = message;
    }

    public ErrorCode GetCode() => Code;

    public int GetDetailCode() => DetailCode;

    public string? GetMessage() => Message;

    /// <summary>Only the code counts.</summary>
    public bool IsSuccess() => Code == ErrorCode.Success;

    public override string ToString() =>
        string.Create(CultureInfo.InvariantCulture, $"orvane Result :: {Code} DetailCode :: {DetailCode} Message :: {Message}");
}
