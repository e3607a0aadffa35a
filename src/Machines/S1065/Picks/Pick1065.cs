/*
 * Plays a board whose values are laid out before the first click, so that the order of the clicks,
 * not the tile chosen, decides what is shown. A subclass calls Init, which empties the shared
 * lists, then Deal, which fills pickSelectList and hooks up the tiles. PickRoutine waits for
 * isCompletePick, which the subclass's click handler sets. PreEndPickRountine then locks the
 * closed tiles and EndPickRoutine shows them. A tile moves from notPickedSymbolList to
 * pickedSymbolList when it opens.
 */
namespace SlotGame.Machine.S1065;

using System.Collections;
using Pelmora.Engine;

/// <summary>A board of tiles that uncover a known outcome, whichever of them the player opens.</summary>
public abstract class Pick1065 : Component
{
    const int ALMOST_PICK_NUM = 2;
    const string START_SUPER_PICK_TRIGGER_NAME = "Super", START_JACKPOT_PICK_TRIGGER_NAME = "Jackpot";
    const string CHANGE_JACKPOT_PICK_TRIGGER_NAME = "Next", END_PICK_TRIGGER_NAME = "Close";

    public SceneObject root;
    [Plays(CHANGE_JACKPOT_PICK_TRIGGER_NAME)] public Animator ani;
    public PickSymbol1065[] pickSymbolList = [];
    public PickJackpotHUD1065 jackpotHUD;
    public float notPickIdleDelay = 2, pickOpenDelay = 0.4f, lastPickDelay = 1.1f;

    /// <summary>For each kind, how many opened tiles show it.</summary>
    protected readonly Dictionary<int, int> savePickedDic = [];

    protected readonly List<PickSymbol1065> notPickedSymbolList = [], pickedSymbolList = [];

    /// <summary>What the tiles will show, in the order in which they are opened.</summary>
    protected readonly List<int> pickSelectList = [];

    /// <summary>
    /// pickSelectIndex is the position of the next value to show. Init resets the counts but leaves
    /// selectIndex and doubleSelectIndex to the subclass.
    /// </summary>
    protected int pickSelectIndex, selectIndex, doubleSelectIndex, selectCount, doubleSelectCount;
    protected bool isCompletePick;

    float time;

    public virtual void Init()
    {
        time = 0;
        pickSelectIndex = 0;
        selectCount = 0;
        doubleSelectCount = 0;
        isCompletePick = false;
        pickSelectList.Clear();
        pickedSymbolList.Clear();
        savePickedDic.Clear();
        notPickedSymbolList.Clear();
        notPickedSymbolList.AddRange(pickSymbolList);
        // Keeps clicks off until PickRoutine enables the tiles.
        SetButtons(false);
        SetActive(true);
    }

    /// <summary>
    /// Every kind needs its zero, as the increment in Uncover and the lookup in SetAlmostPick fail
    /// on a missing key.
    /// </summary>
    public void SetSavePickedDictionary(int[] kindList)
    {
        foreach (int kind in kindList)
            savePickedDic[kind] = 0;
    }

    public void SetJackpot(long[] jackpotCoinList, bool[] jackpotLockList) => jackpotHUD.SetJackpot(jackpotCoinList, jackpotLockList);

    public void SetJackpot(int jackpot, long coin) => jackpotHUD.SetJackpot(jackpot, coin);

    public void SetActive(bool show) => root.SetActive(show);

    public void StartSuperPickAni() => ani.SetTrigger(START_SUPER_PICK_TRIGGER_NAME);

    public void StartJackpotPickAni() => ani.SetTrigger(START_JACKPOT_PICK_TRIGGER_NAME);

    public void ChangeJackpotPickAni() => ani.SetTrigger(CHANGE_JACKPOT_PICK_TRIGGER_NAME);

    public void EndPickAni() => ani.SetTrigger(END_PICK_TRIGGER_NAME);

    /// <summary>Until the outcome is complete. Now and then a tile asks to be opened.</summary>
    public IEnumerator PickRoutine()
    {
        SetButtons(true);
        while (!isCompletePick)
        {
            time += Clock.Delta;
            if (time > notPickIdleDelay)
            {
                time = 0;
                Chance.Pick(notPickedSymbolList).Pickme();
            }
            yield return null;
        }
    }

    public virtual IEnumerator PreEndPickRountine()
    {
        SetButtons(false);
        yield return Wait.Seconds(lastPickDelay);
    }

    /// <summary>Uncovers what was left, and lets the outcome stand out.</summary>
    public virtual IEnumerator EndPickRoutine()
    {
        foreach (PickSymbol1065 tile in notPickedSymbolList)
        {
            // The closed tiles take the values that follow the last opened one, so pickSelectList
            // must still hold one for each of them.
            tile.SetPickIndex(pickSelectList[pickSelectIndex++]);
            tile.Dim(true);
        }
        foreach (PickSymbol1065 tile in pickedSymbolList)
            if (tile.GetPickIndex() == selectIndex || tile.GetPickIndex() == doubleSelectIndex)
                StartRoutine(tile.Hit(0, null));
            else
                tile.Dim(false);
        // Undoes the click hook that Deal adds to each tile in every round.
        foreach (PickSymbol1065 tile in pickSymbolList)
            tile.Release();
        yield return null;
    }

    public virtual void OnClickPickSymbol(PickSymbol1065 tile)
    {
        time = 0;
        pickSelectIndex++;
        SetOpened(tile);
    }

    public void HitPickSymbol(int index, Action? callback)
    {
        // Each matching tile runs the callback itself, so three tiles call it three times.
        foreach (PickSymbol1065 tile in ListOpened(index))
            StartRoutine(tile.Hit(pickOpenDelay, callback));
    }

    public void SetAlmostPick(int[] kindList)
    {
        if (isCompletePick)
            return;
        // A kind with two opened tiles replays its animation on each further click until its third
        // tile opens or the pick is complete.
        foreach (PickSymbol1065 tile in kindList.Where(kind => savePickedDic[kind] == ALMOST_PICK_NUM).SelectMany(ListOpened))
            StartRoutine(tile.AlmostPick(pickOpenDelay));
    }

    /// <summary>The third tile of every kind that doesn't win comes last, where no pick reaches it.</summary>
    protected void Deal(int[] kinds, int[] pairs, params int[] outcomes)
    {
        pickSelectList.AddRange([.. pairs, .. outcomes]);
        for (int i = 0; i < pickSelectList.Count; i++)
        {
            int other = Chance.Range(0, pickSelectList.Count);
            (pickSelectList[i], pickSelectList[other]) = (pickSelectList[other], pickSelectList[i]);
        }
        // With 7 as the single winner on the jackpot board, 11 values are shuffled, ten in pairs
        // and one more 7, and then 5, 6, 8 and 9 follow. All three 7s lie in the first 11, so the
        // pick is over by the eleventh click.
        pickSelectList.AddRange(kinds.Except(outcomes));
        SetSavePickedDictionary(kinds);
        foreach (PickSymbol1065 tile in pickSymbolList)
            tile.Init(OnClickPickSymbol);
    }

    /// <summary>Opens a tile on the next value, and answers that.</summary>
    protected int Uncover(PickSymbol1065 tile)
    {
        int value = pickSelectList[pickSelectIndex];
        savePickedDic[value]++;
        tile.SetPickIndex(value);
        tile.Pick();
        return value;
    }

    protected void SetOpened(PickSymbol1065 tile)
    {
        notPickedSymbolList.Remove(tile);
        pickedSymbolList.Add(tile);
    }

    /// <summary>
    /// Evaluated lazily over pickedSymbolList, which must not change while a caller loops over the
    /// result.
    /// </summary>
    IEnumerable<PickSymbol1065> ListOpened(int kind) => pickedSymbolList.Where(tile => tile.GetPickIndex() == kind);

    /// <summary>
    /// Reaches only closed tiles, so an opened one stays disabled.
    /// </summary>
    void SetButtons(bool enable) => notPickedSymbolList.ForEach(tile => tile.SetButton(enable));
}
