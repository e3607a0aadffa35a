/*
 * Pays the full rows of the link, round by round, until none is left. OnDropLink copies the spin's
 * jackpots into jackpotInfos and lets the bubbles sink; each round then lights, multiplies and
 * pays the full cells and lets the rest sink again, which may fill new rows. OnDispatchCoin ends
 * by freeing its cell, and that is what brings the loop to an end. A jackpot's index, 0 to 4,
 * means the same in jackpotInfos, jackpotSymbolIDs and the HUD.
 */
namespace SlotGame.Machine.S1048;

using System.Collections;
using System.Globalization;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Full rows light up, multiply each other, and pay bubble by bubble.</summary>
partial class LinkFeature1048
{
    public const string DROPHIT_TRIGGER_ONOFF = "onoff", TRIGGER_HIT = "hit";

    /// <summary>The id of the first of the five jackpot bubbles.</summary>
    const int jackpotGradeParse = 18;

    /// <summary>
    /// The place in this array is the jackpot's index. OnRandomReel goes the other way by adding
    /// jackpotGradeParse, so index 2 must be "20" here as well; keep the ids consecutive and the
    /// two in step.
    /// </summary>
    static readonly string[] jackpotSymbolIDs = ["18", "19", "20", "21", "22"];

    public LinkMultiplierPopup1048 multiplierPopup;
    public LinkRandomReel1048 linkRandomReel;
    public Transform linkRandomReelRoot;

    /// <summary>The frames around one, two and three rows.</summary>
    [Plays(DROPHIT_TRIGGER_ONOFF, TRIGGER_HIT)]
    public Animator[] dropHitAnims = [];

    public SceneObject moveEffectRoot;

    [Plays(TRIGGER_HIT)]
    public Animator moveEffectReference;

    public Transform moveTarget;
    public Ease moveEffectEase = Ease.InQuad;
    public float coinMultiplyTime = 0.8f;
    public float randomReelStartDelayTime = 0.3f;
    public float randomReelEndDelayTime = 0.3f;
    public float multiplyBeforeDelayTime = 0.2f;
    public float multiplyAfterDelayTime = 1.2f;
    public float dropHitOnTime = 0.4f;
    public float dropHitAfterDelayTime = 0.2f;
    public float dropHitTime = 0.5f;
    public float dropHitIdleLoopDelayTime = 0.3f;
    public float moveTime = 0.3f;
    public float moveHitDelayTime = 0.05f;
    public SoundPlayer frameOpenSound;
    public SoundPlayer frameHitSound;
    public SoundPlayer multiPopupSound;
    public SoundPlayer multiApplySound;
    public SoundPlayer winCoinTrailSound;

    /// <summary>The jackpots of the spin. Those that a jackpot bubble stands for are fixed; the others are left for the riddle bubbles.</summary>
    readonly List<LinkJackpotInfo> jackpotInfos = [];

    /// <summary>
    /// OnDispatchCoin takes one trail and returns it before the next cell is paid, so the cells of
    /// a round share the pool in turn.
    /// </summary>
    SceneObjectPool<Animator> moveEffectOP;

    IEnumerator OnDropLink()
    {
        SetJackpotInfo();
        yield return OnMoveSymbol(dropSound);
        while (BubbleRows.FullCells(HoldsBubble) is { Length: > 0 } cells)
        {
            int rows = cells.Length / BubbleRows.Columns;
            // Two full rows light the frame at index 1, so dropHitAnims needs one entry for each
            // possible number of rows.
            Animator frame = dropHitAnims[rows - 1];
            frame.SetBool(DROPHIT_TRIGGER_ONOFF, true);
            frameOpenSound.Play();
            yield return Wait.Seconds(dropHitOnTime);
            // Must come before any cell is paid: a riddle bubble takes the first entry not marked
            // here, and would otherwise take one that a jackpot bubble of this round stands for.
            SetFixJackpotInfo(cells);
            frame.SetTrigger(TRIGGER_HIT);
            frameHitSound.Play();
            yield return Wait.Seconds(dropHitIdleLoopDelayTime);
            Array.ForEach(cells, OnGetterSymbol);
            // A single row has nothing to multiply and only waits dropHitTime; Multiply has that
            // same time within its own wait.
            yield return rows > 1 ? Multiply(cells, rows) : Wait.Seconds(dropHitTime);
            foreach (int cell in cells)
                yield return OnDispatchCoin(cell, rows);
            frame.SetBool(DROPHIT_TRIGGER_ONOFF, false);
            yield return Wait.Seconds(dropHitAfterDelayTime);
            yield return OnMoveSymbol(afterDropSound);
        }

        yield return Wait.Seconds(spinMoveEndDelayTime);
    }

    void SetJackpotInfo()
    {
        jackpotInfos.Clear();
        // Jackpot 1 of the record becomes index 0. Wins whose jackpot is 0 or less are left out,
        // as no bubble of the link stands for them.
        jackpotInfos.AddRange(Info.SpinResult.Wins.Where(win => win.jackpot > 0).Select(win => new LinkJackpotInfo(win.jackpot - 1, win.winCoins)));
    }

    void SetFixJackpotInfo(int[] cells)
    {
        // Coin, blank and riddle bubbles give -1, which matches no entry. Each jackpot bubble
        // marks one entry, the richest still unmarked, so two bubbles "18" mark two entries of
        // index 0.
        foreach (int index in cells.Select(cell => Array.IndexOf(jackpotSymbolIDs, Grid.SymbolAt(cell).id)))
            jackpotInfos.Where(info => info.jp == index && !info.fix).MaxBy(info => info.coins)?.fix = true;
    }

    /// <summary>Takes the first entry that no other bubble stands for, and answers its jackpot. A record that has none left pays nothing, on the least.</summary>
    int GetRandomJackpotInfo()
    {
        LinkJackpotInfo? taken = jackpotInfos.Find(info => !info.fix);
        taken?.fix = true;
        return taken?.jp ?? jackpotSymbolIDs.Length - 1;
    }

    /// <summary>Takes the next entry of a jackpot, and answers its coins. Equal ones are paid in the record's order.</summary>
    long GetJackpotInfo(int index)
    {
        LinkJackpotInfo? taken = jackpotInfos.Find(info => info.jp == index && !info.used);
        taken?.used = true;
        return taken?.coins ?? 0;
    }

    void OnGetterSymbol(int cell)
    {
        Symbol bubble = Grid.SymbolAt(cell);
        bubble.SetVisual(getVisual, 0);
        // A blank bubble pays nothing, so it gets no idle loop while it waits for its turn.
        if (bubble.id != BLANK_SYMBOL_ID)
            bubble.SetVisual(getIdleLoopVisual, 0);
    }

    IEnumerator Multiply(int[] cells, int rows)
    {
        yield return Wait.Seconds(multiplyBeforeDelayTime);
        multiPopupSound.Play();
        multiplierPopup.SceneObject.SetActive(true);
        multiplierPopup.Open(rows);
        yield return Wait.Seconds(multiplyAfterDelayTime + dropHitTime);
        multiApplySound.Play();
        // Changes only what is seen. 500 coins in two rows become "1000" on the bubble, but
        // OnDispatchCoin works the pay out again from the id, so the factor is not applied twice.
        foreach (Symbol bubble in cells.Select(Grid.SymbolAt).Where(bubble => bubble.id != BLANK_SYMBOL_ID))
            if (coinManager.GetLongCoinValue(bubble.id) is > 0 and long coins)
            {
                bubble.SetVisual(multiVisual, 0);
                bubble.Value = (coins * rows).ToString(CultureInfo.InvariantCulture);
            }
            else
            {
                bubble.SetVisual(hitVisual, rows - 1);
                // A riddle bubble gives -1, which the HUD ignores; its factor is lit in
                // OnRandomReel, once its jackpot is known.
                linkHUD.OnMultiplier(Array.IndexOf(jackpotSymbolIDs, bubble.id), rows);
            }

        yield return Wait.Seconds(coinMultiplyTime);
    }

    IEnumerator OnDispatchCoin(int cell, int rows)
    {
        string id = Grid.SymbolAt(cell).id;
        if (id == BLANK_SYMBOL_ID)
        {
            Free(cell);
            yield break;
        }

        // A riddle bubble's jackpot is settled before its reel spins, because the reel has to be
        // told where to stop.
        int index = id == randomJackpotSymbolID ? GetRandomJackpotInfo() : Array.IndexOf(jackpotSymbolIDs, id);
        // Coin bubbles are multiplied by the rows here, while a jackpot's coins are taken from the
        // record as they stand. GetJackpotInfo marks its entry as used, so call it once for each
        // bubble.
        long coins = index >= 0 ? GetJackpotInfo(index) : coinManager.GetLongCoinValue(id) * rows;
        if (id == randomJackpotSymbolID)
            yield return OnRandomReel(cell, index, rows);
        if (index >= 0)
        {
            linkHUD.OnJackpot(index);
            yield return slotMachine.QuickHitLinkJackpotPopup(index, rows, coins);
        }

        // Looked up only now, since OnRandomReel may have put a jackpot bubble in place of the
        // riddle one.
        Symbol bubble = Grid.SymbolAt(cell);
        bubble.SetVisual(emptyVisual, 0);
        bubble.Value = "";
        Animator trail = moveEffectOP.Get();
        trail.Transform.Position = bubble.Transform.Position;
        trail.Transform.LocalScale = Vector3.One;
        trail.Transform.TweenMove(moveTarget.Position, moveTime).SetEase(moveEffectEase);
        winCoinTrailSound.Play();
        // As long as the tween, so the hit and the new total come when the coin arrives.
        yield return Wait.Seconds(moveTime);

        trail.SetTrigger(TRIGGER_HIT);
        if (coins > 0)
            yield return slotMachine.SetLinkWinCoin(coins);
        if (index >= 0)
        {
            linkHUD.OffJackpot(index);
            linkHUD.OffMultiplier(index);
            linkHUD.ResetJackpot(index);
        }

        yield return Wait.Seconds(moveHitDelayTime);
        moveEffectOP.Return(trail);
        // From here on the cell counts as empty, so the next falls can use it.
        Free(cell);
        yield return Wait.EndOfFrame;
    }

    IEnumerator OnRandomReel(int cell, int index, int rows)
    {
        // Index 2 gives "20". The reel's strip must hold this id.
        string stopID = $"{index + jackpotGradeParse}";
        yield return Wait.Seconds(randomReelStartDelayTime);
        Grid.SymbolAt(cell).SetVisual(emptyVisual, 0);
        LinkRandomReel1048 reel = linkRandomReel.SceneObject.Copy(linkRandomReelRoot).GetComponent<LinkRandomReel1048>()!;
        yield return reel.OnStart(Grid.SymbolAt(cell).Transform.Position, stopID);
        // The reel ends by removing all global substitutes, the link's own among them, so they are
        // set up again here.
        AddSubstitute();
        if (rows > 1)
            linkHUD.OnMultiplier(index, rows);
        yield return Wait.Seconds(randomReelEndDelayTime);
        reel.SceneObject.Destroy();
        Stick(cell, stopID).SetVisual(getHitVisual, 0);
    }

    /// <param name="jp">Among the link's five.</param>
    sealed record LinkJackpotInfo(int jp, long coins)
    {
        /// <summary>
        /// Set once a bubble stands for this entry, so that no riddle bubble takes it.
        /// </summary>
        public bool fix { get; set; }

        /// <summary>
        /// Set once the coins are handed out, so that the next bubble of the same jackpot gets the
        /// next entry.
        /// </summary>
        public bool used { get; set; }
    }
}
