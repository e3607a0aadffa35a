namespace orvane.Client.WebView;

/// <summary>What has become of a web page.</summary>
public enum WebState
{
    Open = 0,
    Close = 1,
    Fail = 2,
    Success = 3,
    WebPurchaseSuccess = 4,
    WebPurchaseFail = 5,
    NotSupported = 6,
    NotCertificated = 7,
    PalqoLogin = 8,
    SuccessAll = 9,
}
