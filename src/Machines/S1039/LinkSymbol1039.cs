/*
 * Keeps a pumpkin's points in line bets and changes them together with its look as the link moves
 * on. Lift takes it off the reel into a container and Drop ends that; in between, the grid's steps
 * call Send, Receive, Multiplied and FullPumpkin, and changed points go through SetDP, which also
 * writes the text. Looks pass through Play or PlayLocked, which set a clip and then an idle one; a
 * locked look has to be released by the caller. Disabling the component resets points and colour.
 */
namespace SlotGame.Machine.S1039;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>A pumpkin: its points, its looks at each moment of the link, and how it rides out the bounce of the cell below it.</summary>
public sealed class LinkSymbol1039 : Component
{
    /// <summary>How far a ghost pumpkin steps forward while it takes the points of the others, and for how long after the last of them.</summary>
    const int ReceivingOrder = 10;
    const float ReceivingTime = 0.7f;

    public Symbol symbol;
    public LinkType linkType;
    public WorldText? dpText;
    /// <summary>
    /// Stays at -1 for a pumpkin that has no jackpot.
    /// </summary>
    public int jackpotGrade = -1;
    public SkeletonAnimation? skeletonRenderer;
    public bool useChangeColor;
    public Color collectValueColor = Color.White;
    public float collectDuration = 0.15f;
    public Ease collectEase = Ease.OutQuad;
    public Color collectEndColor = Color.White;
    public float collectEndDuration = 0.4f;
    public Ease collectEndEase = Ease.InQuad;

    /// <summary>In line bets.</summary>
    long _dp;

    Routine? syncYposRoutine;
    int cachedAdditionalSortingOrder;
    Tween? valueColorSequence;
    /// <summary>
    /// The tween reads and writes this copy, so it works even without a text.
    /// </summary>
    Color tweeningValueColor = Color.White;

    public enum LinkType
    {
        Normal = 0,
        Jackpot = 1,

        /// <summary>Takes the points of the other pumpkins on its grid.</summary>
        Sum = 2,
    }

    public int JackpotGrade => jackpotGrade;

    public Vector3 Position => symbol.Transform.Position;

    /// <summary>
    /// A symbol that isn't a link gives null, which the grid takes as a cell without a pumpkin.
    /// </summary>
    public static LinkSymbol1039? Of(Symbol symbol) => symbol.isLink ? symbol.GetComponent<LinkSymbol1039>() : null;

    /// <summary>Lays a copy of the reel's pumpkin into a container outside of its window, and leaves the cell below it empty.</summary>
    public static LinkSymbol1039 Lift(BaseReel reel, Transform container, int sortingOrder)
    {
        // The held copy must exist before the cell is emptied, or there would be no pumpkin left
        // to keep.
        Symbol held = reel.AddStickyMainSymbol(0);
        reel.ChangeMainSymbol(0, SlotMachine1039.SYMBOL_NULL);
        held.SetAdditionalSortingOrder(sortingOrder);
        held.Transform.SetParent(container, true);
        return Of(held)!;
    }

    public static void Drop(BaseReel reel)
    {
        // The order is reset while the pumpkin can still be reached through the reel; the next
        // line removes it.
        reel.GetMainSymbol(0, true).SetAdditionalSortingOrder(0);
        reel.RemoveAllStickySymbols(true);
    }

    /// <summary>
    /// Zero shows as an empty text, so a pumpkin without points bears no number.
    /// </summary>
    public static string GetKMB(long value) => value == 0 ? "" : CoinTexts.Amount(value);

    public void Appear() => PlayLocked(SymbolVisualType.Etc1, 0, linkType == LinkType.Sum ? 1 : 0);

    public void AppearFromDoor(bool hasExpectation) => PlayLocked(SymbolVisualType.Etc1, hasExpectation ? 2 : 1);

    public void Unlock() => PlayLocked(SymbolVisualType.Etc1, 0);

    public void LoadRegular() => PlayLocked(SymbolVisualType.Hit, 0);

    public void Loop()
    {
        Intro();
        symbol.LockVisual();
    }

    public void Intro() => symbol.SetVisual(SymbolVisualType.Etc2, 0);

    public void Hit()
    {
        // The look may still be locked by an earlier entrance, so it is released before the hit is
        // set.
        symbol.UnlockVisual();
        symbol.SetVisual(SymbolVisualType.Hit, 0);
        symbol.SetVisual(SymbolVisualType.Hit, 1);
    }

    public void ReadyReceive()
    {
        // Remembered for BackToOriginSortingOrder; with an order of 24 the ghost stands at 34
        // while it receives.
        cachedAdditionalSortingOrder = symbol.GetAdditionalSortingOrder();
        symbol.SetAdditionalSortingOrder(cachedAdditionalSortingOrder + ReceivingOrder);
        symbol.SetVisual(SymbolVisualType.Etc4, 2);
    }

    public long Send()
    {
        Play(SymbolVisualType.Etc4, 1);
        // The points stay with the sender, which is still paid for them itself.
        return _dp;
    }

    public void Receive(long dp, bool isLast)
    {
        symbol.SetVisual(SymbolVisualType.Etc4, 0);
        if (isLast)
        {
            // Replaces the receiving look set above, as no more points will follow.
            Intro();
            StartRoutine(BackToOriginSortingOrder());
        }

        SetDP(_dp + dp);
    }

    public void Multiplied(int multiplier)
    {
        Play(SymbolVisualType.Etc5, 0);
        // A multiplier below 1 counts as 1, so it can't wipe out points: 7 times 3 gives 21, and 7
        // times 0 stays 7.
        SetDP(_dp * Math.Max(1, multiplier));
    }

    public void FullPumpkin()
    {
        Play(SymbolVisualType.Etc6, 0, 2);
        // Doubles on each call and keeps no note of it; the grid's mark prevents a second time.
        SetDP(_dp * 2);
    }

    public void FullPumpkinImmediately() => FullPumpkin();

    public void ReadyCollect(bool isFullPumpkin)
    {
        // A doubled pumpkin uses the pair 3 and 4 of the visuals, any other the pair 1 and 2; 0 is
        // kept for Collect.
        int first = isFullPumpkin ? 3 : 1;
        symbol.SetVisual(SymbolVisualType.Etc3, first);
        symbol.SetVisual(SymbolVisualType.Etc3, first + 1);
    }

    public long Collect()
    {
        symbol.SetVisual(SymbolVisualType.Etc3, 0);
        if (useChangeColor)
            ChangeDPColor();
        return _dp;
    }

    public long GetDP() => _dp;

    public long SetDP(long dp)
    {
        // Without a text the points aren't stored either, and the old value is returned.
        // Multiplied, Receive and FullPumpkin then leave the points unchanged.
        if (dpText is null)
            return _dp;
        dpText.Content = GetKMB(dp);
        return _dp = dp;
    }

    /// <param name="syncScale">Of the target's parent.</param>
    public void SyncYpos(Transform syncTarget, float syncScale)
    {
        // The former routine is stopped first, or two would move the pumpkin at once.
        StopSyncYpos();
        syncYposRoutine = StartRoutine(Transform.FollowBounce(syncTarget, syncScale));
    }

    public void StopSyncYpos() => syncYposRoutine?.Stop();

    protected override void OnDisable()
    {
        // The next use begins in white with no points, and no colour tween runs on.
        ResetDirectyPayColor();
        SetDP(0);
    }

    void Play(SymbolVisualType type, int index, int loop = 0)
    {
        symbol.SetVisual(type, index);
        symbol.SetVisual(SymbolVisualType.Etc2, loop);
    }

    void PlayLocked(SymbolVisualType type, int index, int loop = 0)
    {
        Play(type, index, loop);
        symbol.LockVisual();
    }

    IEnumerator BackToOriginSortingOrder()
    {
        symbol.SetAdditionalSortingOrder(cachedAdditionalSortingOrder);
        if (skeletonRenderer is null)
            yield break;
        // Worked out before the wait and written after it: a skeleton at 34 here is set to 24
        // after 0.7 seconds.
        int usual = skeletonRenderer.sortingOrder - ReceivingOrder;
        yield return Wait.Seconds(ReceivingTime);
        skeletonRenderer.sortingOrder = usual;
    }

    void ChangeDPColor()
    {
        // Ends a colour change still under way, so the new one starts from white.
        ResetDirectyPayColor();
        valueColorSequence = new Sequence()
            .Append(Tweens.To(GetValueColor, SetValueColor, collectValueColor, collectDuration).SetEase(collectEase))
            .Append(Tweens.To(GetValueColor, SetValueColor, collectEndColor, collectEndDuration).SetEase(collectEndEase));
    }

    void ResetDirectyPayColor()
    {
        // The tween has to be killed before white is set, or its next step would paint over it.
        valueColorSequence?.Kill();
        valueColorSequence = null;
        SetValueColor(Color.White);
    }

    Color GetValueColor() => tweeningValueColor;

    void SetValueColor(Color color)
    {
        // Stored before the text is checked, so GetValueColor stays right when there is no text to
        // colour.
        tweeningValueColor = color;
        if (dpText.Exists())
            dpText.Color = color;
    }
}
