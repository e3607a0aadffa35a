/*
 * Drives the lamps, the tree and the suspense effects of the cabinet from the states of a spin and
 * from the events of the payline drawing. SpinStartState clears what the last spin left, the reel
 * effect callbacks add suspense while reels still turn, and HitState notes that there was a win.
 * The payline events then go through LightWin to SetLineBetHit, which works out the symbol and the
 * number of pots and lights a lamp for each. Lamps of a win stay lit through idle until the next
 * spin starts.
 */
namespace SlotGame.Machine.S1036;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>A classic cabinet whose lamps tell which line has won, with which symbol, and with how many lucky pots.</summary>
public sealed class SlotMachine1036 : SlotMachine
{
    const string REEL_SPIN_TRIGGER = "reel_spin_onoff", REEL_STOP_TRIGGER = "reel_stop_onoff";
    const string PAY_NUMBER_TRIGGER = "pay_number_onoff", PAY_INFO_TRIGGER = "pay_info_onoff", LUCKY_POT_TRIGGER = "pot_info_onoff";
    const string TREE_TRIGGER = "tree_onoff", DIMM_TRIGGER = "dimd_onoff";
    /// <summary>
    /// The line length and the jackpot's pot count are both 3, since a jackpot fills a whole line.
    /// </summary>
    const int LINE_BET_HIT_COUNT = 3, LUCKY_POT_COUNT_WIN_9 = 2, LUCKY_POT_COUNT_JACKPOT = 3;
    /// <summary>
    /// The two lamps are places in payInfoEachObject and depend on the order of lineBetSymbolIDs.
    /// Reels count from 0, so 2 is the third.
    /// </summary>
    const int High1Lamp = 3, High2Lamp = 4, LastReel = 2;

    [Plays(REEL_SPIN_TRIGGER, REEL_STOP_TRIGGER)] public Animator reelAnimator;
    [Plays(PAY_NUMBER_TRIGGER)] public Animator payNumberHeadAnimator;

    /// <summary>One for each payline.</summary>
    public SceneObject[] payNumberEachObject = [];
    [Plays(PAY_INFO_TRIGGER)] public Animator payInfoHeadAnimator;

    /// <summary>One for each of <see cref="lineBetSymbolIDs"/>.</summary>
    public SceneObject[] payInfoEachObject = [];
    [Plays(LUCKY_POT_TRIGGER)] public Animator luckyPotHeadAnimator;

    /// <summary>For one, two, three lucky pots on a line.</summary>
    public SceneObject[] luckyPotEachObject = [];
    [Plays(TREE_TRIGGER)] public Animator treeAnimator;
    public SceneObject LightEffect;
    [Plays(DIMM_TRIGGER)] public Animator dimmAnimator;
    /// <summary>
    /// PayInfoHit looks a symbol up here and lights the lamp at the same place, so this array and
    /// payInfoEachObject must keep one order.
    /// </summary>
    public string[] lineBetSymbolIDs = new string[5];
    public string luckyPotSymbolID;
    public string high1SymbolID;
    public string high2SymbolID;
    public string blankSymbolID;
    public SceneObject reelEffectObj;
    public SceneObject luckyPotReelEffectInfo;

    /// <summary>For the first and the second anticipation of a spin.</summary>
    public SoundPlayer[] AccSound = new SoundPlayer[2];
    public SoundPlayer HighSound_2_1;
    public SoundPlayer HighSound_2_2;
    public SoundPlayer HighSound_2_3;
    public SoundPlayer jackpotSound;

    /// <summary>
    /// Set in HitState and cleared only when the next spin starts; IdleState reads it to leave the
    /// winning lamps on.
    /// </summary>
    bool isHitPayline;
    ReelEffect reelEffect = null!;
    /// <summary>
    /// True once a single-trigger effect has begun, so that the last reel doesn't start a second
    /// effect and sound on top of it.
    /// </summary>
    bool isAlreadyShowReelEffect;
    /// <summary>
    /// Counts the suspense sounds of this spin and is also the index of the next one in AccSound.
    /// </summary>
    int accSoundPlayCount;

    /// <summary>
    /// The number of trigger symbols in the preset picks the effect: a single one shows the lucky
    /// pot effect and ends here, while several go on to the last reel's effect and the lamps of the
    /// high symbols.
    /// </summary>
    public void OnReelEffectAppear((int presetIndex, int reelIndex, BaseReel reel) effect)
    {
        dimmAnimator.SetBool(DIMM_TRIGGER, true);
        List<TriggerSymbol> triggers = reelEffect.GetPreset(effect.presetIndex).triggerSymbols;
        if (triggers.Count == 1)
        {
            luckyPotReelEffectInfo.SetActive(true);
            isAlreadyShowReelEffect = true;
            ReelAccSoundPlay();
            return;
        }
        // Even when the effect is skipped because one is showing already, the loop below still
        // lights the lamps.
        if (effect.reelIndex == LastReel && !isAlreadyShowReelEffect)
        {
            reelEffectObj.SetActive(true);
            ReelAccSoundPlay();
        }
        foreach (TriggerSymbol trigger in triggers)
            if (trigger.id == high1SymbolID || trigger.id == high2SymbolID)
                Light(payInfoEachObject, trigger.id == high1SymbolID ? High1Lamp : High2Lamp);
    }

    /// <summary>
    /// Clears the flag too, so that a later effect in the same spin can show again. The sound count
    /// stays, which lets that effect take the second sound.
    /// </summary>
    public void OnReelEffectDisappear()
    {
        reelEffectObj.SetActive(false);
        luckyPotReelEffectInfo.SetActive(false);
        isAlreadyShowReelEffect = false;
        dimmAnimator.SetBool(DIMM_TRIGGER, false);
    }

    protected override IEnumerator EnterState()
    {
        paylinesHelper.OnPaylineDrawAllEvent.Add(OnPaylineDrawAllEvent);
        paylinesHelper.OnPaylineDrawEvent.Add(OnPaylineDrawEvent);
        LightEffect.SetActive(false);
        // OnReelEffectAppear reads its presets from this field, so it has to be found before the
        // first spin.
        reelEffect = GetComponentInChildren<ReelEffect>(true)!;
        yield return base.EnterState();
    }

    protected override IEnumerator IdleState()
    {
        reelAnimator.SetBool(REEL_STOP_TRIGGER, false);
        // Without a win the cabinet goes dark; after one, the lamps and their heads stay as the
        // payline drawing left them.
        if (!isHitPayline)
        {
            SetHeads(false);
            SwitchLampsOff();
        }
        yield return base.IdleState();
    }

    /// <summary>
    /// Resets the lamps, flags and sound count before the base state runs, so that nothing from the
    /// last spin leaks into the callbacks of this one.
    /// </summary>
    protected override IEnumerator SpinStartState()
    {
        SetHeads(true);
        SwitchLampsOff();
        isHitPayline = isAlreadyShowReelEffect = false;
        accSoundPlayCount = 0;
        reelAnimator.SetBool(REEL_SPIN_TRIGGER, true);
        LightEffect.SetActive(false);
        yield return base.SpinStartState();
    }

    protected override IEnumerator SpinEndState()
    {
        reelAnimator.SetBool(REEL_SPIN_TRIGGER, false);
        reelAnimator.SetBool(REEL_STOP_TRIGGER, true);
        yield return base.SpinEndState();
    }

    protected override IEnumerator HitState()
    {
        SetHeads(true);
        isHitPayline = true;
        LightEffect.SetActive(true);
        yield return base.HitState();
    }

    /// <summary>
    /// An index outside the array, such as the -1 of a symbol that wasn't found, lights nothing
    /// instead of failing.
    /// </summary>
    static void Light(SceneObject[] lamps, int index) => lamps.ElementAtOrDefault(index)?.SetActive(true);

    void SetHeads(bool isOn)
    {
        payNumberHeadAnimator.SetBool(PAY_NUMBER_TRIGGER, isOn);
        payInfoHeadAnimator.SetBool(PAY_INFO_TRIGGER, isOn);
        luckyPotHeadAnimator.SetBool(LUCKY_POT_TRIGGER, isOn);
    }

    void SwitchLampsOff()
    {
        PayNumberObjectInitialize();
        LineBetObjectInitialize();
        LuckyPotObjectInitialize();
    }

    /// <summary>
    /// No lamp has the index -1, so this leaves none of them on.
    /// </summary>
    void PayNumberObjectInitialize() => payNumberEachObject.ShowOnlyAt(-1);

    void LineBetObjectInitialize() => payInfoEachObject.ShowOnlyAt(-1);

    void LuckyPotObjectInitialize() => luckyPotEachObject.ShowOnlyAt(-1);

    /// <summary>
    /// Clears once and then adds the lamps of each win, so several lines, symbols and pot counts
    /// can be lit together.
    /// </summary>
    void OnPaylineDrawAllEvent()
    {
        SwitchLampsOff();
        for (int i = 0; i < Info.SpinResult.GetWinInfoCountOfAllMachines(); i++)
            LightWin(Info.SpinResult.GetWinInfoFromAllMachines(i), true);
    }

    /// <summary>
    /// Clears before each line, so that only the lamps of the line being drawn are lit.
    /// </summary>
    void OnPaylineDrawEvent(SpinResult.WinInfo win)
    {
        SwitchLampsOff();
        LightWin(win, false);
    }

    void LightWin(SpinResult.WinInfo win, bool isAllLines)
    {
        Light(payNumberEachObject, win.paylineIndex);
        SetLineBetHit(win.hitSymbolPositions, isAllLines);
    }

    void SetLineBetHit(List<List<int>> hitPositions, bool isAllLines)
    {
        // The outer list goes by reel and the inner one by row: [[1], [1], [0]] reads row 1 of the
        // first two reels and row 0 of the third, which gives three ids.
        string[] ids = [.. hitPositions.SelectMany((rows, reel) => rows.Select(row => reelGroup.GetReel(reel)!.GetMainSymbol(row).id))];
        // The first symbol that isn't a pot names the line, as pots only substitute. Pot, seven,
        // pot gives seven; three pots fall back to the pot itself.
        string lineSymbol = Array.Find(ids, id => id != luckyPotSymbolID) ?? luckyPotSymbolID;
        // Only a full line of three, with pots counted as the line's symbol, lights a symbol lamp.
        if (ids.Count(id => id == lineSymbol || id == luckyPotSymbolID) == LINE_BET_HIT_COUNT)
            PayInfoHit(lineSymbol);
        LuckyPotHit(ids.Count(id => id == luckyPotSymbolID), ids.Length, isAllLines);
    }

    void PayInfoHit(string symbolID) => Light(payInfoEachObject, Array.IndexOf(lineBetSymbolIDs, symbolID));

    /// <summary>
    /// Lights the lamp for the number of pots, with one pot at index 0. Hits that don't cover
    /// exactly three cells, or that have no pot, light none. Two or more pots also start the tree.
    /// </summary>
    void LuckyPotHit(int potCount, int cellCount, bool isAllLines)
    {
        if (!isAllLines && cellCount != LUCKY_POT_COUNT_JACKPOT)
            LuckyPotObjectInitialize();
        if (cellCount != LUCKY_POT_COUNT_JACKPOT || potCount == 0 || potCount > luckyPotEachObject.Length)
            return;
        // Lines are drawn over and over; one watcher is enough.
        if (potCount >= LUCKY_POT_COUNT_WIN_9 && !treeAnimator.GetBool(TREE_TRIGGER))
            StartRoutine(OnTreeBG());
        Light(luckyPotEachObject, potCount - 1);
    }

    /// <summary>
    /// Keeps the tree on through hit and idle until the next spin starts. The animator's flag is
    /// also the sign that a watcher runs, which LuckyPotHit checks before starting one.
    /// </summary>
    IEnumerator OnTreeBG()
    {
        treeAnimator.SetBool(TREE_TRIGGER, true);
        while (CurrentState != SlotMachineState.SPIN_START)
            yield return null;
        treeAnimator.SetBool(TREE_TRIGGER, false);
    }

    /// <summary>
    /// Plays the next sound of the spin. Once AccSound is used up, further effects stay silent
    /// rather than reading past its end.
    /// </summary>
    void ReelAccSoundPlay()
    {
        if (accSoundPlayCount < AccSound.Length)
            AccSound[accSoundPlayCount++].Play();
    }
}
