/*
 * Expands the chosen symbol over whole reels and pays for it, with data from the spin's extra
 * values. SetupBonusSymbol has to come first, as the other steps use its id, and ClearBonusSymbol
 * ends it. For a spin, SetupExpandPay picks the reels, ExpandReel covers them with sticky symbols,
 * and Pay draws the lines and makes the change permanent underneath. ExpandReel and Pay open a
 * window for one touch each, which OnClickSpinPanel turns into a skip flag.
 */
namespace SlotGame.Machine.S1075;

using System.Collections;
using System.Globalization;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Keeps the chosen symbol, fills reels with it, and shows what they pay. A touch hurries either step.</summary>
public sealed class ExpandPay1075 : Component
{
    const string NOT_BONUS_SYMBOL_ID = "0";
    const int SYMBOL_VISUAL_INDEX_NORMAL = 0, SYMBOL_VISUAL_INDEX_BONUS = 1, EXTRA_BONUS_SYMBOL = 0;

    /// <summary>
    /// Where the extra values hold the result of each reel; the place in this array is the reel's
    /// index.
    /// </summary>
    static readonly int[] EXTRA_EXPAND_RESULT_REEL_INDICES = SlotMachineInfo1075.EXPAND_REEL_INDICES;
    static readonly SymbolVisualType[] bonusLooks = [SymbolVisualType.Idle, SymbolVisualType.Disable];

    public ExpandPaylines1075 expandPaylines;
    public SymbolVisualType expandSymbolAppearVisual;
    public SymbolVisualType expandSymbolHitVisual;
    public SymbolVisualType expandSymbolDisableVisual;
    public ReelGroup reelGroup;
    public float fillExpandSymbolDelayTime = 0.5f;
    public float clearAfterDelayTime = 0.5f;
    public float appearExpandReelEffectDelayTime = 1;
    public SceneObject expandReelEffectRoot;
    public ExpandReelEffect1075 expandReelEffect;
    public SoundPlayer sfxExpandReelEffect;

    /// <summary>One for every cell that can change.</summary>
    [Authored(Min = 15)]
    public SoundPlayer[] sfxChangeBonusSymbolArray = [];
    public SlotMachine1075 slotMachine;

    readonly List<int> expandReelIndexList = new(5);
    readonly List<Symbol> expandSymbolList = new(15);
    readonly List<ExpandReelEffect1075> cacheExpandReelEffectList = new(5);
    SceneObjectPool<ExpandReelEffect1075> expandReelEffectPool;
    string bonusSymbolID = NOT_BONUS_SYMBOL_ID;
    bool isForceSkipExpandSymbol;
    bool isForceSkipPay;
    /// <summary>
    /// Opened at the start of each step and closed by the first touch, so a second one does nothing
    /// until the next step.
    /// </summary>
    bool canClick = true;
    bool isExpanding;
    bool isPaying;

    /// <summary>
    /// Worked out anew each time it is read, so it follows expandReelIndexList.
    /// </summary>
    IEnumerable<ReelCell> ExpandedCells => ReelCell.AllOf(reelGroup).Where(cell => expandReelIndexList.Contains(cell.Column));

    public string GetBonusSymbolID() => bonusSymbolID;

    public void SetupBonusSymbol()
    {
        // An extra value that isn't there gives the id "-1".
        bonusSymbolID = GetExtra(EXTRA_BONUS_SYMBOL).ToString(CultureInfo.InvariantCulture);
        foreach (SymbolVisualType look in bonusLooks)
            Symbol.AddSubstituteVisualAtGlobal(bonusSymbolID, look, SYMBOL_VISUAL_INDEX_NORMAL, look, SYMBOL_VISUAL_INDEX_BONUS);
    }

    public void ClearBonusSymbol()
    {
        // Has to happen while the id is still known, or the global substitutes would stay on the
        // symbol.
        foreach (SymbolVisualType look in bonusLooks)
            Symbol.RemoveSubstituteVisualAtGlobal(bonusSymbolID, look, SYMBOL_VISUAL_INDEX_NORMAL);
        bonusSymbolID = NOT_BONUS_SYMBOL_ID;
    }

    public void SetupExpandPay()
    {
        expandReelIndexList.Clear();
        // Results of 0, 1, 0, 0, 1 give the reels 1 and 4. A missing value reads as -1 and leaves
        // its reel out.
        for (int i = 0; i < EXTRA_EXPAND_RESULT_REEL_INDICES.Length; i++)
            if (GetExtra(EXTRA_EXPAND_RESULT_REEL_INDICES[i]) == 1)
                expandReelIndexList.Add(i);
    }

    public IEnumerator ExpandReel()
    {
        foreach (Symbol symbol in reelGroup.ListShown().Where(symbol => symbol.id != bonusSymbolID))
            symbol.SetVisual(expandSymbolDisableVisual, 0);
        yield return AppearExpandReelEffect();
        // Set after the effect has appeared, so a touch during the effect doesn't skip the
        // filling.
        canClick = isExpanding = true;
        yield return FillExpandReel();

        // A touch in the last pause isn't meant for the next expansion.
        isExpanding = isForceSkipExpandSymbol = false;
    }

    public IEnumerator Pay(Action finishCallback)
    {
        canClick = isPaying = true;
        HitExpandSymbol();
        // A touch ends the drawing early through StopAllPaylines, and the clearing below runs all
        // the same.
        yield return expandPaylines.Draw(expandReelIndexList);
        DisappearExpandReelEffect();
        ClearExpandReel();
        if (!isForceSkipPay)
            yield return Wait.Seconds(clearAfterDelayTime);
        finishCallback();
        isForceSkipPay = isPaying = false;
    }

    public void OnClickSpinPanel()
    {
        if (!canClick)
            return;

        // One touch is enough for each step.
        if (isExpanding)
        {
            canClick = false;
            SkipExpandSymbol();
        }

        if (isPaying)
        {
            canClick = false;
            isForceSkipPay = true;
            StopAllPaylines();
        }
    }

    public void SkipExpandSymbol() => isForceSkipExpandSymbol = true;

    public void StopAllPaylines() => expandPaylines.SkipPay();

    public float GetExpandPayTime() => expandPaylines.GetDrawTime();

    /// <summary>
    /// One effect for each column is enough, since a reel gets at most one.
    /// </summary>
    protected override void Awake() => expandReelEffectPool = expandReelEffect.PoolOfCopies(expandReelEffectRoot, reelGroup.Column);

    int GetExtra(int index) => slotMachine.Info.IsValidExtra(index) ? (int)slotMachine.Info.GetExtraValue(index) : -1;

    IEnumerator AppearExpandReelEffect()
    {
        cacheExpandReelEffectList.Clear();
        foreach (int reelIndex in expandReelIndexList)
        {
            ExpandReelEffect1075 effect = expandReelEffectPool.Get();
            effect.Transform.SetParent(reelGroup.GetReel(reelIndex)!.Transform, false);
            effect.Transform.LocalPosition = Vector3.Zero;
            cacheExpandReelEffectList.Add(effect);
        }
        sfxExpandReelEffect.Play();
        yield return Wait.Seconds(appearExpandReelEffectDelayTime);
    }

    /// <summary>
    /// Gives back the effects that AppearExpandReelEffect borrowed, which is why that list is kept
    /// until the next expansion.
    /// </summary>
    void DisappearExpandReelEffect() => cacheExpandReelEffectList.ForEach(expandReelEffectPool.Return);

    IEnumerator FillExpandReel()
    {
        expandSymbolList.Clear();
        int changed = 0;
        // Goes reel by reel from the left, and within a reel from the highest row number down: (1,
        // 2), (1, 1), (1, 0), then (4, 2).
        foreach (ReelCell cell in ExpandedCells.OrderBy(cell => (cell.Column, -cell.Row)))
        {
            Symbol sticky = AddStickyBonusSymbol(cell.Reel, cell.Row);
            // A cell that landed on the chosen symbol is covered too, so that it is hit with the
            // others, but it gets no sound, appearance or wait.
            if (cell.Landed.id != bonusSymbolID)
            {
                // Counts changed cells only, so the sounds follow each other without gaps; 15
                // cover five reels of three rows.
                sfxChangeBonusSymbolArray[changed++].Play();
                sticky.SetVisual(expandSymbolAppearVisual, 0);
                // A skip drops the waits and not the work: the cells that are left are all filled
                // at once.
                if (!isForceSkipExpandSymbol)
                    yield return WaitForSeconds(fillExpandSymbolDelayTime);
            }
            expandSymbolList.Add(sticky);
        }
        isForceSkipExpandSymbol = false;
        yield return Wait.Seconds(fillExpandSymbolDelayTime);
    }

    Symbol AddStickyBonusSymbol(BaseReel reel, int mainIndex) => reel.AddStickyMainSymbol(mainIndex, bonusSymbolID);

    void HitExpandSymbol() => expandSymbolList.ForEach(symbol => symbol.SetVisual(expandSymbolHitVisual, 0));

    void ClearExpandReel()
    {
        foreach (ReelCell cell in ExpandedCells)
        {
            // The symbol below is changed before the sticky one goes, so the landed symbol doesn't
            // come back into view.
            cell.Reel.ChangeMainSymbol(cell.Row, bonusSymbolID).SetVisual(SymbolVisualType.Idle, SYMBOL_VISUAL_INDEX_BONUS);
            cell.Reel.RemoveStickyMainSymbol(cell.Row, true);
        }
        foreach (Symbol symbol in reelGroup.ListShown())
            symbol.LockVisual();
    }

    IEnumerator WaitForSeconds(float seconds)
    {
        // Checks the flag each frame, so a touch also ends a wait that has begun.
        for (float time = 0; time < seconds && !isForceSkipExpandSymbol; time += Clock.Delta)
            yield return null;
    }
}
