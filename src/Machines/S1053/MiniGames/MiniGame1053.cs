/*
 * Runs a nine-reel bonus game on top of the slot machine, as a series of steps that subclasses
 * override where their rules differ. Setup must come first: it stores the machine, puts the reel
 * group in place and leaves it hidden. Intro then reveals the reels, each spin goes through the
 * MiniGame hooks and ResultEnd, and Outro and Unsetup take everything down. When isEnter is true,
 * the reels open on the machine's current symbols and the intro is cut short. Setup registers
 * symbol visuals globally, so it has to be paired with Unsetup.
 */
namespace SlotGame.Machine.S1053;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>What the four mini games have in common: nine reels in place of the base reels, and a panel for their win.</summary>
public abstract class MiniGame1053 : Component
{
    protected static readonly string[] LOW_SYMBOL_ID = ["41", "42", "43", "44", "45", "46", "47"], HIGH_SYMBOL_ID_LIST = ["48", "49", "50"];
    protected static readonly string[] NORMAL_SYMBOL_ID = [.. LOW_SYMBOL_ID, .. HIGH_SYMBOL_ID_LIST];
    /// <summary>
    /// Reels are numbered row by row in a 3 by 3 grid, so 0, 3, 6 is the first column from top to
    /// bottom, followed by the second and the third.
    /// </summary>
    protected static readonly int[] SPIN_ORDERS = [0, 3, 6, 1, 4, 7, 2, 5, 8];

    public bool isWildReel;
    public string wildSymbolID = "";
    /// <summary>
    /// The default is the middle of the grid. OuterReels leaves this reel out even when isWildReel
    /// is false.
    /// </summary>
    public int wildReelIndex = 4;
    public float miniGameEnterDelayTime = 2, introReelActiveDelayTime = 1.3f, introWildAppearDelayTime = 0.7f, introDelayTime = 1.2f;
    public float spinEndDelayTime = 0.5f, noPayDuration = 0.5f, outroReelUnactiveDelayTime = 0.3f, outroUnactiveDelayTime = 0.4f, finalPayAfterDuration = 1;
    public SceneObject machine;

    [Plays("SkipIntro", "Close")]
    public Animator machineAnimator;

    public ReelGroup reelGroup;
    public MiniGameWinPanel1053 winPanel;
    public ExtraManager1053 extraManager;
    public PopupManager1053 popupManager;
    public SoundPlayer sfxOutro, sfxReelStop;

    protected SlotMachine1053 slotMachine;

    /// <summary>
    /// Filled by Setup only when isWildReel is true and cleared by Unsetup, so its users must allow
    /// for null.
    /// </summary>
    Symbol? wildSymbol;

    protected Extra Extra => extraManager.extra;
    protected IEnumerable<int> OuterReels => SPIN_ORDERS.Where(index => index != wildReelIndex);
    protected abstract MiniGameUI1053 UI { get; }

    BaseReel WildReel => ReelAt(wildReelIndex);

    public ReelGroup GetReelGroup() => reelGroup;

    public virtual void Setup(SlotMachine1053 owner, MiniGameType type, bool isEnter)
    {
        slotMachine = owner;
        // The last argument depends on the game: type 1 passes 0, type 4 passes 3. The
        // registration is global and stays until Unsetup removes it.
        foreach (string id in NORMAL_SYMBOL_ID)
            foreach (SymbolVisualType visual in (SymbolVisualType[])[SymbolVisualType.Idle, SymbolVisualType.Appear])
                Symbol.AddSubstituteVisualAtGlobal(id, visual, 0, visual, (int)type - 1);
        machine.SetActive(true);
        SceneObject.SetActive(true);
        owner.superBonusHUD.arrow.tip.SetActive(false);
        owner.OverrideReelGroup(reelGroup, true);
        owner.Info.UpdateNextReels();
        reelGroup.GetComponent<ReelStripFeed>()!.OnReelStripChanged();
        reelGroup.InitializeReels();
        // The current symbols are used only when there is exactly one for each reel. With any
        // other length, or at a fresh start where grid is null, FirstSymbolOf chooses instead.
        int[]? grid = isEnter ? owner.Info.GetSyms() : null;
        for (int i = 0; i < reelGroup.Column; i++)
            ReelAt(i).ChangeMainSymbol(0, grid?.Length == reelGroup.Column ? $"{grid[i]}" : FirstSymbolOf(i));
        if (isWildReel)
        {
            // The wild is stuck on now but stays hidden until AppearWildSymbol shows it during the
            // intro.
            wildSymbol = WildReel.Stick(wildSymbolID);
            wildSymbol.SceneObject.SetActive(false);
        }

        reelGroup.SceneObject.SetActive(false);
    }

    /// <summary>
    /// Undoes Setup: without it the held symbols and the global substitute visuals would remain
    /// after the game.
    /// </summary>
    public void Unsetup(SlotMachine1053 owner)
    {
        foreach (BaseReel reel in reelGroup.Reels())
            reel.RemoveAllStickySymbols(true);
        wildSymbol = null;
        owner.ResetSpinReelIndexAll();
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        machine.SetActive(false);
        SceneObject.SetActive(false);
        owner.superBonusHUD.arrow.tip.SetActive(true);
    }

    /// <summary>Lets the reels stop column by column.</summary>
    public void SetupReelStopInfo(SlotMachine1053 owner)
    {
        SpinResult result = owner.Info.SpinResult;
        // The array is complete before the list is cleared, so GetStopInfo is never asked while
        // the list is empty.
        ReelStopInfo[] stops = [.. SPIN_ORDERS.Select(index => result.GetStopInfo(index, 0))];
        result.ReelStopInfoList.Clear();
        result.ReelStopInfoList.AddRange(stops);
    }

    /// <summary>
    /// With the default times, a fresh start with a wild reel waits 1.3 + 0.7 + 1.2 = 3.2 seconds
    /// in all, while isEnter leaves only the one wait of 2 seconds.
    /// </summary>
    public virtual IEnumerator Intro(MiniGameType type, long startCoins, bool isEnter)
    {
        winPanel.On(type, startCoins, isEnter);
        UI.ActiveUI(isEnter);
        if (isEnter)
            machineAnimator.Fire("SkipIntro");
        else
            yield return Wait.Seconds(introReelActiveDelayTime);
        // At a fresh start with a wild reel, the middle stays empty until AppearWildSymbol fills
        // it after a further pause.
        WildReel.SceneObject.SetActive(!isWildReel || isEnter);
        reelGroup.SceneObject.SetActive(true);
        if (isWildReel)
        {
            if (!isEnter)
                yield return Wait.Seconds(introWildAppearDelayTime);
            AppearWildSymbol(isEnter);
        }

        yield return Wait.Seconds(isEnter ? miniGameEnterDelayTime : introDelayTime);
    }

    public virtual IEnumerator Outro()
    {
        UI.Off();
        winPanel.Off();
        machineAnimator.Fire("Close");
        sfxOutro.Play();
        yield return Wait.Seconds(outroReelUnactiveDelayTime);
        SceneObject.SetActive(false);
        yield return Wait.Seconds(outroUnactiveDelayTime);
        machine.SetActive(false);
    }

    public virtual void Counting() { }

    public void MiniGamePreSpinStart() => wildSymbol?.SetVisual(SymbolVisualType.Idle, 0);

    public virtual void MiniGameSpinStart() { }

    public virtual void MiniGamePreStop() { }

    public virtual IEnumerator? MiniGameSpinEndBefore() => null;

    public virtual void MiniGameSpinEnd() { }

    /// <summary>
    /// The default is just the big win popup. Subclasses that show their win in another way replace
    /// this, and call it through base when they want the popup as well.
    /// </summary>
    public virtual IEnumerator MiniGameHit(float winDuration, long winCoins, WinGrade winGrade, string popupName, WinSoundInfo? winSoundInfo) =>
        popupManager.OpenBigwinPopup(winCoins, popupName, winSoundInfo);

    public virtual IEnumerator MiniGameNoHit()
    {
        yield return Wait.Seconds(noPayDuration);
    }

    /// <summary>
    /// Line animations are stopped before the symbols go back to idle, and the final reward waits a
    /// frame and runs only after the last spin.
    /// </summary>
    public virtual IEnumerator ResultEnd(bool isLast)
    {
        slotMachine.MachineStopRepeatWinningLines();
        foreach (BaseReel reel in reelGroup.Reels())
            reel.GetMainSymbol(0, true).SetVisual(SymbolVisualType.Idle, 0);
        yield return null;
        if (isLast)
            yield return FinalReward();
    }

    protected virtual IEnumerator FinalReward()
    {
        yield return Wait.Seconds(finalPayAfterDuration);
    }

    /// <summary>What a reel shows before the first spin.</summary>
    protected virtual string FirstSymbolOf(int reelIndex) => reelIndex == wildReelIndex ? wildSymbolID : Chance.Pick(LOW_SYMBOL_ID);

    protected virtual void OnLanding(int reelIndex, Symbol symbol) { }

    protected BaseReel ReelAt(int index) => reelGroup.GetReel(index)!;

    /// <summary>Keeps a symbol on a reel, in place of the one that has landed.</summary>
    protected virtual Symbol AddStickySymbol(BaseReel reel, string id)
    {
        // The landed symbol is hidden so that it does not show together with the one stuck on the
        // same reel.
        reel.GetMainSymbol(0).SceneObject.SetActive(false);
        return reel.Stick(id);
    }

    protected override void Awake() => reelGroup.OnStateEnd.Add(change =>
    {
        // The event reports other state changes too; only the slowdown counts as a landing, so the
        // stop sound plays once for each such change.
        if (change.state != ReelState.Slowdown)
            return;
        sfxReelStop.Play();
        OnLanding(change.reelIndex, change.reel.GetMainSymbol(0));
    });

    void AppearWildSymbol(bool isEnter)
    {
        WildReel.SceneObject.SetActive(true);
        wildSymbol?.SceneObject.SetActive(true);
        wildSymbol?.SetVisual(isEnter ? SymbolVisualType.Etc2 : SymbolVisualType.Etc1, 0);
    }
}
