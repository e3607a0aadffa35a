namespace Pelmora.DevTools;

using Pelmora.Content;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>
/// Holds what a machine shows against what it pays: the bar's win against each credit, and the totals of features against the pays.
/// A game is a paid spin with all that follows from it.
/// </summary>
public sealed class PayWatch : IDisposable
{
    /// <summary>In seconds, for a count on the bar that is still running at the credit.</summary>
    const double CountingTime = 4;

    readonly SlotMachine machine;
    readonly Action<string> report;

    /// <summary>Every sum of this game that a total may stand for.</summary>
    readonly HashSet<long> paid = [];
    readonly Dictionary<int, long> featureSums = [];

    /// <summary>What each total said last.</summary>
    readonly Dictionary<string, string> totals = [];
    (long Coins, double Until)? awaited;
    long credited, barTarget;

    /// <summary>The most that the bar has said in this game.</summary>
    long mostOnBar;

    /// <summary>It still says what was won before.</summary>
    bool isBarOld = true;

    /// <summary>What the running respins have won, without the spin that started them.</summary>
    long respinSum;

    /// <summary>A feature that has paid more than a jackpot, which has a popup for its sum.</summary>
    int featureToShow;

    /// <param name="report">Told each thing that is wrong.</param>
    public PayWatch(SlotMachine machine, Action<string> report)
    {
        this.machine = machine;
        this.report = report;
        machine.OnStateChange.Add(OnStateChange);
        machine.OnEarnCoins.Add(OnCredit);
        machine.OnTotalWinCoins.Add(OnBarWin);
        ShownTotal.Shown += NoteTotal;
        PopupSystem.Instance.onPopupStartClosing += NotePopup;
    }

    string BarText => machine.MachineUI!.totalWinCoins.Content;

    /// <summary>Once a frame.</summary>
    public void Step()
    {
        long onBar = machine.Exists() ? machine.MachineUI?.GetTotalWinCoins() ?? 0 : 0;
        isBarOld &= onBar > 0;
        if (!isBarOld)
            mostOnBar = Math.Max(mostOnBar, onBar);
        if (awaited is not { } credit || !machine.Exists())
            return;
        ShownAmount shown = ShownAmount.Read(BarText);
        if (shown.Is(credit.Coins) || shown.Is(credited))
            awaited = null;
        else if (Clock.RealNow > credit.Until)
            ReportBar(credit.Coins);
    }

    /// <summary>The game is over. The next paid spin says so too.</summary>
    public void Settle()
    {
        if (featureToShow > 0 && totals.Count == 0 && !MeantMisses.Covers(machine, Proofs.Total))
            report($"feature {featureToShow} paid, and no total was shown: mark its text with ShowsTotal(), let it stand (Wait.Seconds) even when the player skips, or declare MayLack(Proofs.Total)");
        foreach ((string place, string words) in totals)
            if (!paid.Any(ShownAmount.Read(words).Is))
                report($"{place} showed the total {words}, but the game paid {credited:N0}, and no pay or feature of it comes to that");
        if (mostOnBar > credited)
            report($"the bar went up to {mostOnBar:N0} in a game that paid {credited:N0}");
        paid.Clear();
        featureSums.Clear();
        totals.Clear();
        credited = mostOnBar = 0;
        featureToShow = 0;
        isBarOld = true;
    }

    public void Dispose()
    {
        machine.OnStateChange.Remove(OnStateChange);
        machine.OnEarnCoins.Remove(OnCredit);
        machine.OnTotalWinCoins.Remove(OnBarWin);
        ShownTotal.Shown -= NoteTotal;
        if (PopupSystem.InstanceOrNull is { } popups)
            popups.onPopupStartClosing -= NotePopup;
    }

    void OnStateChange(string state)
    {
        if (state == SlotMachineState.SPIN_UPDATE)
            NotePays(machine.Info.SpinResult);
        if (state != SlotMachineState.SPIN_START)
            return;
        // The next spin may cut short a count that was on its way to the right sum.
        if (awaited is { } credit && barTarget != credit.Coins && barTarget != credited)
            ReportBar(credit.Coins);
        awaited = null;
        if (machine.Info.isPaid)
            Settle();
    }

    /// <summary>From the record, not from the result, which a machine's code can change.</summary>
    void NotePays(SpinResult result)
    {
        SpinData record = result.GetData()!;
        SpinData.Pay[] pays = [.. Enumerable.Range(0, machine.MachineGroup.EnabledCount).SelectMany(item => record.GetPaysAt(item) ?? [])];
        paid.UnionWith(pays.Select(pay => pay.pay));
        respinSum = record.respin_start ? 0 : respinSum + record.earn;
        if (machine.Info.IsRespinEnd)
            paid.Add(respinSum);
        paid.UnionWith([record.earn, result.WinCoinsTotal, machine.Info.TotalWinCoins, pays.Where(pay => pay.feature > 0).Sum(pay => pay.pay)]);
        foreach (IGrouping<int, SpinData.Pay> feature in pays.Where(pay => pay is { feature: > 0, pay: > 0 }).GroupBy(pay => pay.feature))
        {
            if (feature.Any(pay => pay.jp < 0))
                featureToShow = feature.Key;
            long sum = feature.Sum(pay => pay.pay);
            featureSums[feature.Key] = featureSums.GetValueOrDefault(feature.Key) + sum;
            paid.UnionWith([sum, featureSums[feature.Key], feature.Where(pay => pay.jp < 0).Sum(pay => pay.pay)]);
        }
    }

    void OnCredit(long coins)
    {
        credited += coins;
        paid.UnionWith([coins, credited]);
        if (coins > 0 && machine.MachineUI is not null && !MeantMisses.Covers(machine, Proofs.BarWin))
            awaited = (coins, Clock.RealNow + CountingTime);
        Step();
    }

    void OnBarWin((long Coins, float Duration) win) => barTarget = win.Coins;

    void ReportBar(long coins)
    {
        awaited = null;
        report($"the bar showed the win \"{BarText}\" for a credit of {coins:N0}: mend that, or declare MayLack(Proofs.BarWin)");
    }

    void NotePopup(PopupBehaviour popup)
    {
        if (popup is ResultWinPopup result)
            NoteTotal(result, result.coinsText.Content);
    }

    void NoteTotal(Component text, string words)
    {
        if (ShownAmount.Read(words).Value > 0)
            totals[$"{text}"] = words;
    }
}
