/*
 * Plays the pay-out at the end of a link. ResultState walks the cells that hold coins in the
 * grid's order and hands each, with the running total, to PayPoints or PayJackpot; both pass that
 * total to CountTo. The amounts are read from the extras, and only their sum is formed here.
 */
namespace SlotGame.Machine.Piggy;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>At the end each piggy pays what the server has sent for its cell.</summary>
partial class PiggyLinkFeature
{
    public const string ANIM_COLLECT = "Collect", ANIM_COLLECT_JACKPOT = "CollectJackpot", ANIM_HIDE = "Hide";

    [Plays(ANIM_COLLECT, ANIM_COLLECT_JACKPOT, ANIM_HIDE)] public Animator resultAnim;
    public Text resultWinText;
    public Particles? resultWinPtc;
    public Particles? resultWinJackpotPtc;

    /// <summary>Carry each cell's coins to the sum.</summary>
    public CoinFlights? resultCoins;

    public float resultStartDelay = 0.4f;
    public float resultJackpotFadeOutDelay = 0.5f;
    public float resultJackpotDelay = 0.5f;
    public float resultInterval = 0.5f;
    public float resultCollectEndDelay = 0.4f;
    public float resultEndDelay = 0.4f;
    public float resultSumDuration = 1;
    public float resultHideDuration = 0.3f;
    public SoundPlayer sfxWin;
    public SoundPlayer sfxWinGold;
    public SoundPlayer sfxWinJackpot;
    public SoundPlayer sfxLinkFinish;

    public IEnumerator ResultState()
    {
        PlayResultBGM();
        slotUI.LinkComplete();
        // Before it shows, or it would show the sum of the last link.
        resultWinText.SetNumber(0, true);
        // Emptied as well, so the board opens blank and not with a 0.
        resultWinText.Content = "";
        resultAnim.SceneObject.SetActive(true);
        yield return Wait.Seconds(resultStartDelay);
        ForEachLinkSymbol(symbol => symbol.SetVisual(SymbolVisualType.Etc2, PiggySymbol.Resting));
        long total = 0;
        foreach (int cell in Grid.Order.Where(cell => Info.GetExtraValue(cell) != 0))
        {
            // Added before the cell is shown: cells of 100 and 250 count the board to 100, then to
            // 350.
            total += Info.GetExtraValue(cell);
            Symbol symbol = Grid.SymbolAt(cell);
            // Each pay is waited for, so only one piggy is shown at a time. An id without piggy
            // info is paid as points.
            yield return slotMachine.FindPiggySymbolInfo(symbol.id) is { IsJackpot: true } info ? PayJackpot(symbol, info.jackpotGrade, total) : PayPoints(symbol, total);
        }
        yield return Wait.Seconds(resultCollectEndDelay);
        // The last pay may have been a jackpot, whose grade would otherwise stay marked as won.
        slotUI.WinJackpot(PiggyUI.NoGrade);
        ForEachLinkSymbol(symbol =>
        {
            symbol.PlayThenRest(SymbolVisualType.Hit, 0, PiggySymbol.Resting);
            PiggySymbol.Of(symbol).ResetAllColor();
        });
        sfxLinkFinish.Play();
        yield return Wait.Seconds(resultEndDelay);
        resultAnim.SetTrigger(ANIM_HIDE);
        // Leaves the hiding animation time to play before the object is switched off.
        yield return Wait.Seconds(resultHideDuration);
        resultAnim.SceneObject.SetActive(false);
    }

    IEnumerator PayPoints(Symbol symbol, long total)
    {
        symbol.SetVisual(SymbolVisualType.Etc6, 0);
        // Takes back the mark of a jackpot that was paid just before.
        slotUI.WinJackpot(PiggyUI.NoGrade);
        PiggySymbol.Of(symbol).ColorFadeOut(0);
        CountTo(total, symbol);
        resultAnim.SetTrigger(ANIM_COLLECT);
        resultWinPtc.OrNull()?.Play();
        (symbol.id == SYMBOL_GOLD ? sfxWinGold : sfxWin).Play();
        yield return Wait.Seconds(resultInterval);
    }

    IEnumerator PayJackpot(Symbol symbol, int grade, long total)
    {
        PiggySymbol piggy = PiggySymbol.Of(symbol);
        symbol.SetVisual(SymbolVisualType.Hit, 1);
        slotUI.WinJackpot(grade);
        piggy.PlayJackpotReady();
        piggy.ColorFadeOut(resultJackpotFadeOutDelay);
        resultAnim.SetTrigger(ANIM_COLLECT_JACKPOT);
        sfxWinJackpot.Play();
        yield return Wait.Seconds(resultJackpotDelay);
        resultWinJackpotPtc.OrNull()?.Play();
        piggy.PlayJackpot();
        CountTo(total, symbol);
        // The plate moves on to its next value only after the popup has closed, so the won amount
        // stays in view until then.
        yield return slotUI.OpenJackpotPopup(grade);
        slotUI.UpdateToNextJackpotValue(grade);
    }

    void CountTo(long total, Symbol from)
    {
        resultCoins.OrNull()?.Fly(from.Transform.Position, resultWinText.Transform.Position);
        // By default the number runs for 1 s, but PayPoints goes on after 0.5 s, so the next call
        // can come in mid-count. Since each call passes the whole total and not a difference, the
        // last one still ends on the right sum.
        resultWinText.SetNumber(total, true, resultSumDuration, EasingFunction.Ease.Linear);
    }
}
