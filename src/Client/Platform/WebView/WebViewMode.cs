namespace orvane.Client.WebView;

/// <summary>The pages that the platform brings itself.</summary>
public enum WebViewMode
{
    Notice = 0,
    Coupon = 1,
    Certification = 2,
    TermsInfo = 3,
    Promotion = 4,
    SetLimitLose = 5,
    LimitLose = 6,
    UPPTest = 7,
    Customerservice = 8,
    UPPInfo = 9,
    CustomerInquiry = 10,
    GameGuide = 11,
    None = 12,
}
