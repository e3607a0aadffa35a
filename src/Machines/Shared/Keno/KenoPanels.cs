/*
 * Passes a keno board's counts, bets and jackpots on to the panels beside it, and lets the two
 * panels take turns. A button on either one raises onStateChange with that panel's own state, and
 * both listen: the pay table closes when the state is its own and opens on another.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>What stands beside a keno board: the numbers of marks and hits, and the two panels.</summary>
public abstract class KenoPanels : KenoUIEvent
{
    public Text markCountText;
    public Text hitCountText;
    public KenoPayTable payTableUI;
    public HotCold hotColdUI;

    public void OnChangeState(KenoUIState state) => onStateChange.Invoke(state);

    /// <summary>Without drawing the pay table anew.</summary>
    public void SetTotalBet(long totalBet) => payTableUI.SetTotalBet(totalBet);

    /// <summary>
    /// The pay table ignores the count while its total bet is 0, so the bet has to be set first.
    /// </summary>
    public void SetMarkCount(int count)
    {
        markCountText.Content = $"{count}";
        payTableUI.OnUpdateMarkCount(count);
        HideHitBar();
    }

    public void SetHitCount(int count) => hitCountText.Content = $"{count}";

    public void SetHotColdNumber(List<string> hot, List<string> cold, List<string> supers) => hotColdUI.UpdateInfo(hot, cold, supers);

    public void SetHotColdEmpty() => hotColdUI.SetEmpty();

    public void OnChangeTotalBet(long totalBet) => payTableUI.OnUpdateTotalBet(totalBet);

    public void OnChangeJackpotCoins(List<long> jackpotCoins, bool increase = false) => payTableUI.OnUpdateJackpot(jackpotCoins, increase);

    public void ShowHitBar(int count) => payTableUI.ShowHitBar(count);

    public void HideHitBar() => payTableUI.HideHitBar();

    protected override void Awake()
    {
        hotColdUI.Initialize(OnChangeState);
        payTableUI.Initialize(OnChangeState);
    }

    protected override void Start()
    {
        // Clears listeners added before Start, so others must be added afterwards.
        onStateChange.RemoveAll();
        onStateChange.Add(payTableUI.SetState);
        onStateChange.Add(hotColdUI.SetState);
    }
}
