namespace SlotGame.Machine;

using System.Collections;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>
/// Shows the link respins of a machine that has no code of its own for them: each cell becomes a reel, a counter tells the spins that are
/// left, and at the end the link symbols are added up one by one. <see cref="HeldReels"/> keeps what has landed.
/// </summary>
public sealed class LinkStage : Component
{
    public MachineItem item;

    /// <summary>One reel for each cell of the item's own, row by row from the top left.</summary>
    public ReelGroup cells;

    /// <summary>What lies in cells without a link symbol.</summary>
    public string emptyID = "";

    /// <summary>Shown during the link.</summary>
    public SceneObject board;

    /// <summary>Gives its place to the board.</summary>
    public SceneObject? title;
    public Text spinsText;

    /// <summary>What there is to hope for, until the adding begins.</summary>
    public SceneObject? hint;
    public Text totalText;

    /// <summary>In seconds: before the first spin, after new symbols have landed, for each symbol that is added up, and for the sum.</summary>
    public float openingTime = 1.1f, landingTime = 0.6f, addingTime = 0.26f, sumTime = 0.9f;

    /// <summary>Seconds until a wipe hides the reels, behind which the cells take their place.</summary>
    public float coverTime;

    /// <summary>Carry each symbol's worth to the total.</summary>
    public CoinFlights? coins;

    /// <summary>New symbols have brought the spins back.</summary>
    public BoundEvent onRefill = new();

    public BoundEvent onAdd = new();

    /// <summary>Every cell is filled, which multiplies the sum.</summary>
    public BoundEvent onFull = new();

    readonly ReelsBelowLink reelsBelow = new();
    SlotMachine machine;
    bool isOpen;

    /// <summary>A link that the player comes back to is there at once.</summary>
    bool hasSpun;
    int heldCount;

    /// <summary>The player wants to see the sum at once.</summary>
    bool isHurried;

    void OnSlotMachineAwake()
    {
        machine = GetComponentInParent<SlotMachine>()!;
        reelsBelow.Keep(machine.Info);
        machine.OnChangeReelMode.Add(OnChangeReelMode);
        machine.OnStateChange.Add(OnStateChange);
    }

    void OnChangeReelMode(ReelMode mode)
    {
        if (mode == ReelMode.LinkRespin && !hasSpun)
            Open();
        else if (mode == ReelMode.LinkRespin)
            StartRoutine(OpenWhenCovered());
        else if (isOpen)
            Close();
    }

    void OnStateChange(string state)
    {
        hasSpun |= state == SlotMachineState.SPIN_START;
        if (!isOpen)
            return;
        if (state == SlotMachineState.IDLE)
            BeginTotal();
        else if (state == SlotMachineState.SPIN_START)
            ShowSpins(machine.Info.LinkRespinRemainCount - 1);
        else if (state == SlotMachineState.SPIN_END && CountHeld() > heldCount)
            StartRoutine(Refill());
        else if (state == SlotMachineState.RESULT_START && machine.Info.IsLinkRespinEnd)
            StartRoutine(AddUp());
    }

    IEnumerator OpenWhenCovered()
    {
        machine.Pause();
        yield return Wait.Seconds(coverTime);
        Open();
        machine.Resume();
    }

    void Open()
    {
        string[] landed = [.. from row in Enumerable.Range(0, item.reelGroup.Row).Reverse() from info in item.reelGroup.reelInfoList
                              select info.reel.GetMainSymbol(row) is { isLink: true } symbol ? symbol.id : emptyID];
        Show(true);
        cells.GetComponent<ReelStripFeed>()!.Feed(ReelMode.Regular);
        for (int i = 0; i < landed.Length; i++)
        {
            BaseReel cell = cells.GetReel(i)!;
            cell.Initialize();
            cell.ChangeMainSymbol(0, landed[i]);
        }
        heldCount = CountHeld();
        ShowSpins(machine.Info.LinkRespinRemainCount);
        if (machine.Info.TotalWinCoins == 0 || machine.Info.IsStackedTotalWin)
            ShowHeldCoins();
        machine.HideDimPanel();
        ShowTotal(false);
        StartRoutine(Hold(openingTime));
    }

    void Close()
    {
        Show(false);
        reelsBelow.Show(item);
    }

    void Show(bool isOn)
    {
        isOpen = isOn;
        board.SetActive(isOn);
        title.OrNull()?.SetActive(!isOn);
        if (isOn)
            item.SetOverrideReelGroup(cells, true);
        else
            item.ClearOverrideReelGroup(true);
    }

    IEnumerator Refill()
    {
        heldCount = CountHeld();
        ShowHeldCoins();
        if (machine.Info.IsLinkRespin)
        {
            ShowSpins(machine.Info.LinkRespinRemainCount);
            onRefill.Invoke();
        }
        yield return Hold(landingTime);
    }

    IEnumerator AddUp()
    {
        machine.Pause();
        machine.MachineUI.OrNull()?.OnSpinStart.Add(Hurry);
        isHurried = false;
        ShowTotal(true);
        totalText.SetNumber(0, true);
        long total = 0, sum = machine.Info.SpinResult.WinCoinsTotal;
        foreach (ReelGroup.ReelInfo cell in cells.reelInfoList)
        {
            Symbol symbol = cell.reel.GetMainSymbol(0);
            if (!symbol.isLink)
                continue;
            symbol.SetVisual(SymbolVisualType.Hit, 0);
            if (!isHurried)
            {
                coins.OrNull()?.Fly(symbol.Transform.Position, totalText.Transform.Position);
                yield return WaitUnlessHurried(addingTime);
            }
            total += SymbolWorth.Of(symbol, machine.Info);
            totalText.SetNumber(total, true);
            onAdd.Invoke();
        }
        if (heldCount == cells.Column)
            onFull.Invoke();
        totalText.SetNumber(sum, true);
        isHurried = false;
        yield return WaitUnlessHurried(sumTime);
        machine.MachineUI.OrNull()?.OnSpinStart.Remove(Hurry);
        machine.Resume();
    }

    void Hurry() => isHurried = true;

    IEnumerator WaitUnlessHurried(float seconds)
    {
        for (float time = 0; time < seconds && !isHurried; time += Clock.Delta)
            yield return null;
    }

    /// <summary>Lets the player look before the machine goes on.</summary>
    IEnumerator Hold(float seconds)
    {
        machine.Pause();
        yield return Wait.Seconds(seconds);
        machine.Resume();
    }

    void ShowSpins(int count) => spinsText.Content = $"{count}";

    void ShowTotal(bool isOn)
    {
        totalText.SceneObject.SetActive(isOn);
        hint.OrNull()?.SetActive(!isOn);
    }

    /// <summary>The line win that came with the held symbols is paid by now, and makes way for their own total.</summary>
    void BeginTotal()
    {
        if (!machine.Info.IsStackedTotalWin)
            machine.DispatchTotalWinCoins(0, 0);
        ShowHeldCoins();
    }

    void ShowHeldCoins() => machine.MachineUI.OrNull()?.ShowHeldCoins(
        cells.reelInfoList.Select(info => info.reel.GetMainSymbol(0)).Where(symbol => symbol.isLink).Sum(symbol => SymbolWorth.Of(symbol, machine.Info)));

    int CountHeld() => cells.reelInfoList.Count(info => info.reel.GetMainSymbol(0).isLink);
}
