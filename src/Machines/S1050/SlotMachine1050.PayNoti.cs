namespace SlotGame.Machine.S1050;

using Pelmora.Engine;

/// <summary>The sign above the reels, which names the lines that have won.</summary>
partial class SlotMachine1050
{
    /// <summary>What the sign shows, beside the pay types above 0.</summary>
    public const int PayRolling = 0, PayText = -1, PayScatter = -2;

    const string ANI_PAYWIN = "PayWin";
    const int LineCount = 5;

    [Plays(ANI_PAYWIN)] public Animator payNotiAnim;
    public Text payNotiText;
    [Authored(Min = LineCount)] public Color[] payNotiLineColors = [];
    public SortingGroup paylineSortingGroup;

    /// <summary>Where lines are drawn while one of them is shown, and while all are.</summary>
    public int paylineOrderEach = 45;
    public float paylineZposEach = -1;
    public int paylineOrderAll = 30;
    public float paylineZposAll = 1;

    readonly int[] payTypes = new int[LineCount];

    bool IsValidPayNoti() => !skipResult && Info.SpinResult.WinCoinsFeature == 0;

    void RollingPayNoti() => payNotiAnim.SetInt(ANI_PAYWIN, PayRolling);

    void ShowPayNoti(int type)
    {
        if (IsValidPayNoti())
            payNotiAnim.SetInt(ANI_PAYWIN, type);
    }

    void OnPaylineDrawEvent(SpinResult.WinInfo info)
    {
        PlaceLines(paylineOrderEach, paylineZposEach);

        // Scatters and crowns win on no line.
        if (info.paylineIndex < 0)
            return;
        ShowPayNoti(PayText);
        payNotiText.Color = payNotiLineColors[info.paylineIndex];
        payNotiText.Content = $"PAYLINE {info.paylineIndex + 1} PAYS {info.winCoins.ToComma()}";
    }

    void OnPaylineDrawAllEvent()
    {
        PlaceLines(paylineOrderAll, paylineZposAll);
        if (IsRepeatWinningLinesOn())
        {
            ShowPayNoti(PayText);
            payNotiText.Color = Color.White;
            payNotiText.Content = $"TOTAL WIN {Info.SpinResult.WinCoinsHit.ToComma()}";
        }
        else
        {
            SpinResult.WinInfo? best = Info.SpinResult.Wins.Where(win => win.feature < 1).MaxBy(win => win.winCoins);
            ShowPayNoti(payTypes.ElementAtOrDefault(best?.paylineIndex ?? -1));
        }
    }

    void PlaceLines(int order, float depth)
    {
        paylineSortingGroup.sortingOrder = order;
        paylineSortingGroup.Transform.LocalPosition = paylineSortingGroup.Transform.LocalPosition with { Z = depth };
    }
}
