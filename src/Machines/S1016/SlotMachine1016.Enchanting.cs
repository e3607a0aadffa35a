/*
 * Lays out the circles for the present bet and swaps symbols on the reels for their counterparts.
 * CellsOf turns a mask from the spin's extras into cells, which go to fairyCircleEffector as
 * circles or to EnchantSymbols as symbols to change, while ChangeAllSymbols walks the whole reel
 * group. Both of these look the new symbol up by id and place it through Replace, whose answer
 * tells the effector where to show its effect.
 */
namespace SlotGame.Machine.S1016;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The circles of the present bet, and symbols that turn into higher ones and back.</summary>
partial class SlotMachine1016
{
    const float EnchantAllInterval = 0.05f;

    /// <summary>
    /// Paired by index, so both lists must keep the same length and order: "7" is third here and
    /// becomes "14", third over there.
    /// </summary>
    static readonly string[] ENCHANTABLE_SYMBOLS = ["5", "6", "7", "8", "9", "10"], ENCHANTED_SYMBOLS = ["12", "13", "14", "15", "16", "17"];

    public FairyCircleEffector1016 fairyCircleEffector;
    public SymbolPool symbolPool;
    public SoundPlayer? enchantSFX;
    public float enchantStartDuration = 0.5f, enchantEachDuration = 0.1f, enchantEndDuration = 1.5f;
    public SpriteRenderer? reelsDimPanel;
    public float reelsDimPanelAlpha = 0.5f;
    public float showDuration = 0.15f, hideDuration = 0.15f;
    public Ease showEase = Ease.OutCubic, hideEase = Ease.InCubic;

    /// <summary>
    /// Noted by RestoreCircles, so that EnterState can see after the intro whether the bet has
    /// changed since.
    /// </summary>
    long betOfCircles;

    public Symbol? GetEnchantedSymbol(Symbol symbol) => GetCounterpart(symbol, ENCHANTABLE_SYMBOLS, ENCHANTED_SYMBOLS);

    public Symbol? GetUnEnchantedSymbol(Symbol symbol) => GetCounterpart(symbol, ENCHANTED_SYMBOLS, ENCHANTABLE_SYMBOLS);

    /// <summary>
    /// An id missing from the first list has index -1 and gives null, which callers take as a
    /// symbol to leave alone.
    /// </summary>
    Symbol? GetCounterpart(Symbol symbol, string[] from, string[] to) => Array.IndexOf(from, symbol.id) is >= 0 and int index ? symbolPool.Get(to[index]) : null;

    List<SymbolPosition> CellsOf(ExtraSlot mask) => SlotMachineUtils.ConvertBinaryPosAsSymbolPos(reelGroup.Column, reelGroup.Row, (int)mask.In(Info.extras));

    void OnTotalBetChangeHandler(long totalBet)
    {
        if (machineGroup.IsBusy)
            return;
        fairyCircleEffector.RemoveAll();
        RestoreCircles();
    }

    void RestoreCircles()
    {
        betOfCircles = Info.CurrentTotalBet;
        fairyCircleEffector.AddCircles(CellsOf(Sheet1016.Rings));
    }

    IEnumerator UpdateCircles()
    {
        if (Info.GetExtrasCount() > 0)
            yield return fairyCircleEffector.UpdateCircles(CellsOf(Sheet1016.Rings));
    }

    /// <summary>
    /// Cells without a counterpart are passed over without a pause, and the last cell goes straight
    /// to the end pause. With the default durations, three cells that all change take 0.5 + 2 * 0.1
    /// + 1.5 = 2.2 seconds.
    /// </summary>
    IEnumerator EnchantSymbols(List<SymbolPosition> cells)
    {
        enchantSFX?.Play();
        ShowReelsDimPanel();
        yield return Wait.Seconds(enchantStartDuration);
        foreach (SymbolPosition cell in cells)
        {
            BaseReel reel = reelGroup.GetReel(cell.reelIndex)!;
            if (GetEnchantedSymbol(reel.GetMainSymbol(cell.mainIndex)) is not { } enchanted)
                continue;
            fairyCircleEffector.DisplayEnchantEffect(Replace(reel, cell.mainIndex, enchanted, SymbolVisualType.Extra));
            if (cell != cells[^1])
                yield return Wait.Seconds(enchantEachDuration);
        }
        HideReelsDimPanel();
        yield return Wait.Seconds(enchantEndDuration);
    }

    IEnumerator ChangeAllSymbols(bool enchants)
    {
        foreach (ReelCell cell in ReelCell.AllOf(reelGroup))
        {
            if ((enchants ? GetEnchantedSymbol(cell.Landed) : GetUnEnchantedSymbol(cell.Landed)) is not { } changed)
                continue;
            Vector3 place = Replace(cell.Reel, cell.Row, changed, SymbolVisualType.Idle);
            // Turning back skips the pause below, so all symbols change in one step; enchanting
            // spreads them out, six taking 0.3 seconds.
            if (!enchants)
            {
                fairyCircleEffector.DisplayUnEnchantEffect(place);
                continue;
            }
            fairyCircleEffector.DisplayEnchantEffect(place);
            yield return Wait.Seconds(EnchantAllInterval);
        }
        freeModeFlag.DispalyFlag(currentFeature);
    }

    /// <summary>Answers where the symbol lies.</summary>
    static Vector3 Replace(BaseReel reel, int row, Symbol symbol, SymbolVisualType look)
    {
        // The change comes first, because the position is that of the new symbol once it is on the
        // reel.
        reel.ChangeMainSymbol(row, symbol).SetVisual(look, 0);
        return symbol.Transform.Position;
    }

    void ShowReelsDimPanel()
    {
        if (reelsDimPanel is not { } panel)
            return;
        panel.SceneObject.SetActive(true);
        Tweens.Kill(panel);
        panel.TweenFade(reelsDimPanelAlpha, showDuration).SetEase(showEase);
    }

    void HideReelsDimPanel()
    {
        if (reelsDimPanel is not { } panel)
            return;
        Tweens.Kill(panel);
        // The panel is switched off after the fade, unless it sits on the machine's own object,
        // which would be switched off with it.
        panel.TweenFade(0, hideDuration).SetEase(hideEase).OnComplete(() => panel.SceneObject.SetActive(panel.SceneObject == SceneObject));
    }
}
