/*
 * Plays the candies of a landed grid one after another and can take up the sequence again after a
 * feature. CandyPopRoutine walks the candies in pop order, turns jackpots and free games gold, and
 * resolves those in a second pass. It leaves early at a candy whose feature has to run, with
 * isRemainCandy still set. When the feature is over, SetExSymbol rebuilds the grid, finds the
 * interrupted candy by its cell and redraws the progress, so that the next CandyPopRoutine goes on
 * behind it. Progress is kept per grid in basePops and freePops.
 */
namespace SlotGame.Machine.S1062;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;
using static SymbolVisualType;

/// <summary>Candies pop one by one. Jackpots and free games turn gold first and come last; a feature interrupts the popping.</summary>
partial class SlotMachine1062
{
    const string MINI_JACKPOT_TRIGGER = "Mini", MINOR_JACKPOT_TRIGGER = "Minor", JACKPOT_WIN_TRIGGER = "Win", JACKPOT_IDLE_TRIGGER = "Idle";
    /// <summary>
    /// Positions in the sheet's list of jackpots, where Minor is fourth and Mini fifth.
    /// </summary>
    const int MINI_JACKPOT_INDEX = 4, MINOR_JACKPOT_INDEX = 3;
    const float MusicFadeOut = 1;

    /// <summary>How far the candies of one grid have popped.</summary>
    sealed class Pops
    {
        /// <summary>
        /// The second list is a subset of the first, with the same Symbol objects in the same
        /// order. Both have to be rebuilt when the reels change.
        /// </summary>
        public List<Symbol> PopCandySymbolList = [], AfterPopCandySymbolList = [];
        /// <summary>
        /// The last candy handled in each list, with -1 for none, so popping goes on at index + 1.
        /// </summary>
        public int PopCandySymbolIndex = -1, AfterPopCandySymbolIndex = -1;

        /// <summary>The cell of the candy whose feature was started last.</summary>
        public int CandyIndex = -1;
    }

    public JackpotHUD jackpotHUD;
    [Plays(MINI_JACKPOT_TRIGGER, MINOR_JACKPOT_TRIGGER)] public Animator jackpotHudAnimator;
    [Plays(JACKPOT_WIN_TRIGGER, JACKPOT_IDLE_TRIGGER)] public Animator[] jackpotAnimator = [];
    public float popCandyDelay = 0.4f, afterPopCandyDelay = 0.6f, jackpotPopupDealy = 1.2f, setCandyDPDelay = 1;
    public SoundPlayer candyPopSFX, candyGoldPopSFX, miniGameAppearSFX, candyResultSFX, changeGoldCandySFX;

    /// <summary>
    /// Kept apart because free games started by a base candy play on a grid of their own while the
    /// base grid waits half popped.
    /// </summary>
    readonly Pops basePops = new(), freePops = new();
    /// <summary>
    /// One id per column, for the symbols just above and below the visible rows.
    /// </summary>
    readonly List<string> upSaveSymbolList = [], downSaveSymbolList = [];
    /// <summary>
    /// True from the start of popping until both passes are through. A feature leaves it set, and
    /// MakeContinuePopCandySymbolIndex then works it out anew.
    /// </summary>
    bool isRemainCandy;

    Pops PopsInUse => UsesFreeGrid ? freePops : basePops;

    /// <summary>
    /// Cells count from the top, a reel's main symbols from the bottom. With five columns and three
    /// rows, cell 7 is reel 2, symbol 3 - 1 - 1 = 1, and cell 0 is symbol 2 of reel 0.
    /// </summary>
    Symbol SymbolAt(int cell) => reelGroup.GetReel(cell % reelGroup.Column)!.GetMainSymbol(reelGroup.Row - 1 - cell / reelGroup.Column);

    /// <summary>
    /// Gives -1 for a symbol that isn't on the grid.
    /// </summary>
    int GetSymbolIndex(Symbol symbol) => Enumerable.Range(0, Sheet1062.Cells).FirstOrDefault(cell => SymbolAt(cell) == symbol, -1);

    List<Symbol> GetCandySymbolList() => [.. Sheet1062.ListPopOrder().Select(SymbolAt).Where(IsCandySymbol)];

    bool IsCandySymbolOnReel() => GetCandySymbolList().Count > 0;

    int GetScatterSymbolCount() => ReelCell.AllOf(reelGroup).Count(cell => cell.Landed.isScatter);

    bool IsAfterCandySymbol(Symbol symbol) => PopsInUse.AfterPopCandySymbolList.Contains(symbol);

    bool IsCurrentCandy(Symbol symbol) => GetSymbolIndex(symbol) == PopsInUse.CandyIndex;

    void MakePopCandySymbolList()
    {
        PopsInUse.PopCandySymbolList = GetCandySymbolList();
        // Filtering keeps the pop order, so the gold candies resolve in the order in which they
        // turned gold.
        PopsInUse.AfterPopCandySymbolList = PopsInUse.PopCandySymbolList.FindAll(candy => IsJackpotSymbol(candy) || IsFreeSymbol(candy));
    }

    void ClearCandySymbolData()
    {
        // CandyIndex is left alone, since GetTriggerPay may still need it; ShowCandyTotal resets
        // it.
        PopsInUse.PopCandySymbolIndex = PopsInUse.AfterPopCandySymbolIndex = -1;
        isRemainCandy = false;
    }

    /// <summary>A feature's candy shows a number only once the feature has won something.</summary>
    void SetCandySymbol()
    {
        foreach (Symbol symbol in GetCandySymbolList())
        {
            CandySymbol1062 candy = symbol.GetComponent<CandySymbol1062>()!;
            // The pattern binds pay only when it is above 0, so a feature that has won nothing
            // leaves its candy without a number.
            if (!IsJackpotSymbol(symbol) && GetCandySymbolPay(symbol) is > 0 and long pay)
                candy.SetNum(pay, 0);
            if (IsFreeSymbol(symbol))
                candy.SetFree(GetCandySymbolFreeNum(symbol));
        }
    }

    IEnumerator CandyPopRoutine()
    {
        // Both passes work on this one object, whatever PopsInUse would return after a wait.
        Pops pops = PopsInUse;
        MakePopCandySymbolList();
        SetCandySymbol();
        SaveOffGridSymbols();
        isRemainCandy = true;
        while (pops.PopCandySymbolIndex + 1 < pops.PopCandySymbolList.Count)
        {
            // The index moves on before the candy plays, so a candy that interrupts the routine
            // already counts as popped.
            Symbol candy = pops.PopCandySymbolList[++pops.PopCandySymbolIndex];
            if (IsAfterCandySymbol(candy))
            {
                // The first pass merely turns it gold; its prize comes in the second.
                candy.SetVisual(Etc2, 0);
                changeGoldCandySFX.Play();
                yield return Wait.Seconds(afterPopCandyDelay);
                continue;
            }
            yield return Pop(candy, candyPopSFX);
            // The game has to run first. isRemainCandy stays true even if this was the last candy,
            // which lets GoOnAfterFeature or its caller see that the popping was cut short.
            if (IsMiniGameSymbol(candy))
                yield break;
        }
        while (pops.AfterPopCandySymbolIndex + 1 < pops.AfterPopCandySymbolList.Count)
        {
            Symbol candy = pops.AfterPopCandySymbolList[++pops.AfterPopCandySymbolIndex];
            yield return Pop(candy, candyGoldPopSFX);
            if (IsJackpotSymbol(candy))
            {
                yield return PopJackpot(candy);
                continue;
            }
            yield return Wait.Seconds(popCandyDelay);
            candy.LockVisual();
            // On the base grid the free games start now, and the rest waits for their end. In free
            // games the spins are added to the running total instead, say 8 + 6 = 14, and the
            // popping goes on.
            if (slotMode == SlotMode.Normal)
                yield break;
            int spins = GetCandySymbolFreeNum(candy);
            exFreespinTotalCount += spins;
            DispatchChangeFreespins(Info.FreespinCurrentCount, exFreespinTotalCount);
            yield return WaitForClose(OpenOwnPopup<FreeRetrigger1062>(POPUP_RETRIGGER, popup => popup.SetFreeNum(spins)));
        }
        ClearCandySymbolData();
    }

    IEnumerator Pop(Symbol candy, SoundPlayer sound)
    {
        sound.Play();
        candy.SetVisual(Etc1, 0);
        candy.AddSubstituteVisual(Idle, 0, Idle, 2);
        if (!IsDirectPaySymbol(candy))
            miniGameAppearSFX.Play();
        yield return Wait.Seconds(popCandyDelay);
    }

    IEnumerator PopJackpot(Symbol candy)
    {
        // Id 23 less FirstJackpot gives grade 2, the Major.
        int grade = IdOf(candy) - Sheet1062.FirstJackpot;
        ShowJackpotEffect(grade);
        yield return Wait.Seconds(jackpotPopupDealy);
        SoundSystem.Instance.StopBGM(MusicFadeOut);
        yield return WaitForClose(OpenOwnPopup<JackpotPopup1062>(POPUP_JACKPOT, popup => popup.Set(GetCandySymbolPay(candy), grade)));
        HideJackpotEffect(grade);
        // The meter goes back to its starting coins after the popup has closed, so the won sum
        // stays up while it is announced.
        jackpotHUD.SetCoins(grade, info1062.notProgJackpotCoins[grade], true);
        backgroundControl.PlayBgm();
    }

    void ShowJackpotEffect(int grade)
    {
        // Grades 0 to 2 have no trigger on the shared animator, but each grade needs its own entry
        // in jackpotAnimator.
        if (grade is MINOR_JACKPOT_INDEX or MINI_JACKPOT_INDEX)
            jackpotHudAnimator.SetTrigger(grade == MINI_JACKPOT_INDEX ? MINI_JACKPOT_TRIGGER : MINOR_JACKPOT_TRIGGER);
        jackpotAnimator[grade].SetTrigger(JACKPOT_WIN_TRIGGER);
    }

    void HideJackpotEffect(int grade) => jackpotAnimator[grade].SetTrigger(JACKPOT_IDLE_TRIGGER);

    void LockVisualCandySymbol()
    {
        foreach (Symbol candy in GetCandySymbolList())
        {
            // Read before the visual is unlocked and replaced, because the gold look decides which
            // substitute follows.
            bool isGold = candy.currentVisual.visualType == Etc2;
            candy.UnlockVisual();
            candy.AddSubstituteVisual(Idle, 0, isGold ? Etc2 : Idle, isGold ? 2 : 3);
        }
    }

    void HitCandySymbol()
    {
        foreach (Symbol candy in GetCandySymbolList())
        {
            candy.SetVisual(Hit, 0);
            candy.AddSubstituteVisual(Idle, 0, Hit, 0);
            candy.LockVisual();
        }
    }

    /// <summary>
    /// Take candies A, G1, B, G2 with G1 and G2 gold. Coming back from B gives indices 2 and -1;
    /// coming back from G1 gives 3 and 0, as all others had popped by then. Both leave candies to
    /// go; coming back from G2 gives 3 and 1, and none remain.
    /// </summary>
    void MakeContinuePopCandySymbolIndex()
    {
        Pops pops = PopsInUse;
        if (pops.PopCandySymbolList.FindIndex(IsCurrentCandy) is >= 0 and int popped)
            pops.PopCandySymbolIndex = popped;
        if (pops.AfterPopCandySymbolList.FindIndex(IsCurrentCandy) is >= 0 and int gold)
        {
            pops.PopCandySymbolIndex = pops.PopCandySymbolList.Count - 1;
            pops.AfterPopCandySymbolIndex = gold;
        }
        isRemainCandy = pops.PopCandySymbolIndex != pops.PopCandySymbolList.Count - 1 || pops.AfterPopCandySymbolIndex != pops.AfterPopCandySymbolList.Count - 1;
    }

    /// <summary>Brings back the grid that a feature has interrupted.</summary>
    /// <param name="exScatter">All its candies had popped before.</param>
    void SetExSymbol(bool exScatter)
    {
        // The ids go onto the reels first, because the lists and the progress are taken from the
        // symbols that lie there.
        long[] ids = GetSymbolIDList();
        for (int cell = 0; cell < ids.Length; cell++)
            reelGroup.GetReel(cell % reelGroup.Column)!.ChangeMainSymbol(reelGroup.Row - 1 - cell / reelGroup.Column, $"{ids[cell]}");
        SetCandySymbol();
        MakePopCandySymbolList();
        MakeContinuePopCandySymbolIndex();
        if (exScatter)
            ShowAllPopped();
        else
            ShowPops(PopsInUse.PopCandySymbolIndex, PopsInUse.AfterPopCandySymbolIndex);
        RestoreOffGridSymbols();
    }

    /// <summary>The next spin's candies pop from the first again.</summary>
    void ShowAllPopped()
    {
        // No place equals this bound, so each candy gets the look of one popped earlier and none
        // that of the latest.
        ShowPops(int.MaxValue, int.MaxValue);
        ClearCandySymbolData();
    }

    void ShowPops(int popped, int resolved)
    {
        foreach ((int i, Symbol candy) in PopsInUse.PopCandySymbolList.Index())
        {
            // A gold candy is measured by its place among the gold ones, any other by its place in
            // the whole list.
            int gold = PopsInUse.AfterPopCandySymbolList.IndexOf(candy);
            (int place, int last) = gold < 0 ? (i, popped) : (gold, resolved);
            if (place <= last)
            {
                candy.SetVisual(Idle, place == last ? 1 : 2);
                candy.AddSubstituteVisual(Idle, 0, Idle, 2);
            }
            else
            {
                // A candy not reached yet keeps its closed look; a gold one that was passed but
                // not resolved is shown gold.
                candy.SetVisual(i > popped ? Etc4 : Etc2, i > popped ? 0 : 1);
            }
        }
    }

    void SaveOffGridSymbols()
    {
        upSaveSymbolList.Clear();
        downSaveSymbolList.Clear();
        foreach (BaseReel reel in reelGroup.reelInfoList.Select(info => info.reel))
        {
            downSaveSymbolList.Add(reel.GetSymbol(0).id);
            upSaveSymbolList.Add(reel.GetSymbol(reel.AllSymbolsLength - 1).id);
        }
    }

    void RestoreOffGridSymbols()
    {
        foreach ((int column, BaseReel reel) in reelGroup.reelInfoList.Select(info => info.reel).Index())
        {
            // Without saved ids a symbol is replaced only if it isn't a normal one, and then by id
            // 1.
            foreach ((int index, List<string> saved) in new[] { (0, downSaveSymbolList), (reel.AllSymbolsLength - 1, upSaveSymbolList) })
                if (saved.Count > 0 || !IsNormalSymbol(reel.GetSymbol(index)))
                    reel.ChangeSymbol(index, saved.ElementAtOrDefault(column) ?? "1");
        }
        upSaveSymbolList.Clear();
        downSaveSymbolList.Clear();
    }
}
