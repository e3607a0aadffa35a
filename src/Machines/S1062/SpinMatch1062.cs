/*
 * Joins matching halves on neighbouring reels, which work in pairs: 0 with 1, 2 with 3. As a right
 * reel slows down, OnReelStateEnd previews its matches; ResultRoutine later goes through the pairs
 * from the left and swaps each match for a whole symbol. The wholes are kept in matchSymbolList,
 * which drives the closing hit and lets IdleState calm them again. Set empties the list for a new
 * start.
 */
namespace SlotGame.Machine.S1062;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;
using static SymbolVisualType;

/// <summary>Reels in pairs: two halves of one sweet side by side become a whole one.</summary>
public sealed class SpinMatch1062 : MiniGame1062
{
    const string LEFT_WILD_SYMBOL_ID = "41", RIGHT_WILD_SYMBOL_ID = "42", COMPLETE_SYMBOL_ADD_VALUE = "1";

    public SpriteRenderer dimmedPanel;
    public float symbolMatchDelay = 0.35f, symbolBeforeHitDelay = 0.4f, dimmedPanelFadeTime = 0.2f, dimmedPanelAlpha = 0.55f;
    public SoundPlayer wildAppearSFX, matchPreviewEffectSFX, matchingEffectSFX;

    readonly List<Symbol> matchSymbolList = [];

    /// <summary>
    /// A wild on its own side fits whatever is beside it; otherwise the right id must be one above
    /// the left. So 11 fits 12, but 12 does not fit 11.
    /// </summary>
    public static bool IsMatchSymbol(string leftSymbolID, string rightSymbolID) =>
        leftSymbolID == LEFT_WILD_SYMBOL_ID || rightSymbolID == RIGHT_WILD_SYMBOL_ID || leftSymbolID == GetLeftSymbolID(rightSymbolID);

    /// <summary>Every right half follows its left one.</summary>
    public static string GetLeftSymbolID(string rightSymbolId) => $"{IdOf(rightSymbolId) - 1}";

    public override void Set()
    {
        matchSymbolList.Clear();
        dimmedPanel.Color = dimmedPanel.Color.WithAlpha(0);
        base.Set();
    }

    public IEnumerator IdleState()
    {
        HideDimmed();
        // Must run before the list is cleared, since nothing else here remembers the wholes.
        matchSymbolList.ForEach(whole => whole.SetVisual(Idle, 0));
        matchSymbolList.Clear();
        yield return null;
    }

    public void HideDimmed() => dimmedPanel.TweenFade(0, dimmedPanelFadeTime);

    public override IEnumerator ResultRoutine() => MatchSymbolRoutine();

    protected override void OnReelStateEnd(int reelIndex, ReelState state, BaseReel reel)
    {
        if (state != ReelState.Slowdown)
            return;
        if (reel.ContainsMainSymbol(LEFT_WILD_SYMBOL_ID) || reel.ContainsMainSymbol(RIGHT_WILD_SYMBOL_ID))
            wildAppearSFX.Play();
        // A left reel has no partner to compare with yet. The right one compares itself with the
        // reel before it, so that one's symbols must be in place by now.
        if (reelIndex % 2 == 0)
            return;
        foreach (Symbol half in ListMatches(reelIndex - 1).SelectMany(match => new[] { match.Left, match.Right }).Where(half => half.id is not (LEFT_WILD_SYMBOL_ID or RIGHT_WILD_SYMBOL_ID)))
        {
            half.SetVisual(Etc2, 0);
            matchPreviewEffectSFX.Play();
        }
    }

    (int Row, Symbol Left, Symbol Right)[] ListMatches(int pair) =>
    [
        .. Enumerable.Range(0, reelGroup.Row).Select(row => (Row: row, Left: reelGroup.GetReel(pair)!.GetMainSymbol(row), Right: reelGroup.GetReel(pair + 1)!.GetMainSymbol(row)))
            .Where(halves => IsMatchSymbol(halves.Left.id, halves.Right.id)),
    ];

    IEnumerator MatchSymbolRoutine()
    {
        // Steps by two and reads the reel at pair + 1, so the number of reels must be even.
        for (int pair = 0; pair < reelGroup.Column; pair += 2)
        {
            (int Row, Symbol Left, Symbol Right)[] matches = ListMatches(pair);
            foreach ((_, Symbol left, Symbol right) in matches)
            {
                left.SetVisual(Etc1, 0);
                right.SetVisual(Etc1, 0);
            }
            if (matches.Length > 0)
                yield return Wait.Seconds(symbolMatchDelay);
            foreach ((int row, Symbol left, Symbol right) in matches)
            {
                // The prefix is joined as text, not added: halves 11 and 12 become 111. A left
                // wild takes its id from the right half, so 41 beside 12 also gives 111.
                Symbol whole = reelGroup.GetReel(pair)!.ChangeMainSymbol(row, COMPLETE_SYMBOL_ADD_VALUE + (left.id == LEFT_WILD_SYMBOL_ID ? GetLeftSymbolID(right.id) : left.id));
                whole.SetVisual(Etc1, 0);
                right.SetVisual(Etc3, 0);
                // The left reel now shows the whole sweet, so the right half gets Etc3 as its
                // substitute for Idle as well.
                right.AddSubstituteVisual(Idle, 0, Etc3, 0);
                matchingEffectSFX.Play();
                matchSymbolList.Add(whole);
            }
        }
        // Without a match the board is neither dimmed nor hit.
        if (matchSymbolList.Count == 0)
            yield break;
        yield return Wait.Seconds(symbolBeforeHitDelay);
        dimmedPanel.TweenFade(dimmedPanelAlpha, dimmedPanelFadeTime);
        matchSymbolList.ForEach(whole => whole.SetVisual(Hit, 0));
    }
}
