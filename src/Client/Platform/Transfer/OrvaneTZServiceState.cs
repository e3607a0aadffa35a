namespace orvane.Client.TZService;

/// <summary>How far an account's move from the former publisher has come.</summary>
public enum OrvaneTZServiceState
{
    Success = 0,
    Cancle = 1,
    Fail = 2,
    TransferAlready = 3,

    /// <summary>The player has moved by another channel, and this one isn't linked yet.</summary>
    TransferNotYet = 4,
    TransferNeeded = 5,
    NewlyCreated = 6,
    LinkAvailable = 7,
    LinkAlready = 8,
    None = 99,
}
