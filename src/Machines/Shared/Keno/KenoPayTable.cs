namespace SlotGame.Machine;

using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.UI;
using KMBOption = StringUtils.KMBOption;

/// <summary>The panel that tells what each number of hits pays, for the present marks and bet.</summary>
public abstract class KenoPayTable : KenoUIBase
{
    const int MARK_COUNT_MIN = KenoSheet.FewestMarks;

    /// <summary>Rows: that of the jackpot, and the first with a pay.</summary>
    const int JACKPOT_INDEX = 0, PAYTABLE_INDEX = 1;

    /// <summary>The marks that play for each jackpot.</summary>
    const int JACKPOT_TITLE_GRAND = 10, JACKPOT_TITLE_MAJOR = 9, JACKPOT_TITLE_MINOR = 8;

    /// <summary>From so many digits on, pays are shortened.</summary>
    const int kmbMaxLength = 10;

    static readonly IReadOnlyDictionary<int, double[]> payOutInfo = KenoSheet.Pays;

    public JackpotTitle jackpotTitle = new();
    public PayTable[] payTables = [];

    /// <summary>Over the jackpot's row.</summary>
    public SceneObject columnNames;

    /// <summary>The same over the first pay, while the marks play for no jackpot, with a word on the one in the title.</summary>
    public SceneObject lowerColumnNames;

    /// <summary>In place of the rows, while too few spots are marked: what each number of marks pays if all are hit.</summary>
    public SceneObject bestPays;

    /// <summary>In it, from the fewest marks up; those that play for a jackpot have none.</summary>
    public Text[] bestPayTexts = [];

    /// <summary>The machine's plates. Their numbers grow on between spins, and the title follows them.</summary>
    public JackpotHUD? jackpotHUD;

    List<long> jackpots = [];
    int markCount = -1;
    long totalBet;
    KMBOption kmbOption = StringUtils.DefaultKMBOption();
    int forceUnitIndex = -1;

    int TitleGrade => markCount is JACKPOT_TITLE_MAJOR or JACKPOT_TITLE_MINOR ? JACKPOT_TITLE_GRAND - markCount : 0;

    public override void Initialize(Action<KenoUIState> onChangeState)
    {
        currentState = KenoUIState.PayTable;
        jackpots = [];
        base.Initialize(onChangeState);
    }

    public void OnUpdateMarkCount(int markCount)
    {
        if (markCount == this.markCount || totalBet == 0)
            return;
        this.markCount = markCount;
        OnUpdateTotalBet(totalBet);
    }

    public void OnUpdateTotalBet(long totalBet)
    {
        SetTotalBet(totalBet);
        SetJackpotTitle(false);
        SetPayoutInfo();
    }

    public void OnUpdateJackpot(List<long> jackpotCoins, bool increase)
    {
        jackpots = jackpotCoins;
        SetJackpotTitle(increase);
    }

    public void SetTotalBet(long totalBet) => this.totalBet = totalBet;

    public void SetPayoutInfo()
    {
        foreach (PayTable hidden in payTables)
            hidden.Hide();
        double[]? entries = payOutInfo.GetValueOrDefault(markCount);
        bool hasJackpot = entries is [< 1, ..];
        columnNames.SetActive(hasJackpot);
        lowerColumnNames.SetActive(entries is not null && !hasJackpot);
        bestPays.SetActive(entries is null);
        if (entries is null)
        {
            ShowBestPays();
            return;
        }
        kmbOption.forceKMBUnitIndex = forceUnitIndex = -1;
        int label = markCount, row = PAYTABLE_INDEX;
        if (hasJackpot)
            payTables[JACKPOT_INDEX].Show(label--, (long)entries[0], kmbOption);
        foreach (double entry in entries.Skip(hasJackpot ? 1 : 0))
        {
            long amount = (long)(entry * totalBet);
            SetKMB(amount);
            payTables[row++].Show(label--, amount, kmbOption);
        }
    }

    public void SetJackpotTitle(bool increase)
    {
        if (TitleGrade < jackpots.Count)
            jackpotTitle.Setjackpot(TitleGrade, jackpots[TitleGrade], increase);
    }

    public virtual void ShowHitBar(int hitCount) => Array.Find(payTables, row => row.GetHitCount() == hitCount)?.OnHitBarActive(true);

    public void HideHitBar()
    {
        foreach (PayTable row in payTables)
            row.OnHitBarActive(false);
    }

    protected override void LateUpdate()
    {
        if (jackpotHUD?.GetJackpotText(TitleGrade).GetNumber() is { } shown && shown != jackpotTitle.jackpotValue.GetNumber())
            jackpotTitle.Setjackpot(TitleGrade, shown, false);
    }

    void ShowBestPays()
    {
        foreach ((int i, Text text) in bestPayTexts.Index())
        {
            long amount = (long)(payOutInfo[MARK_COUNT_MIN + i][0] * totalBet);
            text.SetNumber(amount, KenoAmounts.OptionFor(amount, kmbMaxLength));
        }
    }

    /// <summary>Rows are filled from the largest pay down, so all below a long one share its unit.</summary>
    void SetKMB(long winCoins)
    {
        int digits = winCoins < 1 ? 1 : (int)Math.Log10(winCoins) + 1;
        if (digits >= kmbMaxLength)
            kmbOption.forceKMBUnitIndex = forceUnitIndex = Math.Max(forceUnitIndex, digits > kmbMaxLength + 2 ? 1 : 0);
    }

    /// <summary>One row.</summary>
    [AuthoredRecord]
    public class PayTable
    {
        /// <summary>The whole row.</summary>
        public SceneObject jackpotObj;

        /// <summary>The jackpots' names, by grade.</summary>
        public SceneObject[] jackpotKind = [];

        public Text jackpotNumber;
        public Text jackpotValue;
        public SceneObject hitBar;

        int hitCount;

        /// <param name="value">Coins, or below 1 a jackpot's grade, negated.</param>
        public void Show(int markCount, long value, KMBOption kmbOption)
        {
            jackpotObj.SetActive(true);
            jackpotNumber.Content = $"{markCount}";
            hitCount = markCount;
            if (value >= 1)
                jackpotValue.SetNumber(value, kmbOption);
            else
                jackpotKind.ShowOnly(-value);
        }

        public void Hide() => jackpotObj.SetActive(false);

        public void OnHitBarActive(bool active) => hitBar.SetActive(active);

        public int GetHitCount() => hitCount;
    }

    /// <summary>The jackpot that the marks play for.</summary>
    [AuthoredRecord]
    public class JackpotTitle
    {
        const int kmbMaxLength = 13;

        public SceneObject[] jackpotKind = [];
        public Text jackpotValue;
        public float jackpotIncreaseDuration = 1;

        public void Setjackpot(int jp, long winCoins, bool increase)
        {
            if (jp == -1)
                return;
            jackpotKind.ShowOnly(jp);
            jackpotValue.SetNumber(winCoins, KenoAmounts.OptionFor(winCoins, kmbMaxLength), increase ? jackpotIncreaseDuration : 0, EasingFunction.Ease.Linear);
        }
    }
}
