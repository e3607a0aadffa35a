/*
 * Chooses the line of text shown while balls are drawn. Before each ball OnHitCountPrevUpdate
 * looks one hit ahead, and OnHitCountUpdate shows the chance for the hits so far; after the mega
 * ball, OnMultiplier or OnMegaMultiplier shows the outcome. Each choice becomes a State, whose
 * number is the index of its text in msgGroups. The pick count has to be known first, as it
 * selects the pays.
 */
namespace SlotGame.Machine.S1058;

using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>While the balls come, it tells what the mega ball could make of the hits.</summary>
public sealed class RollingMessage1058 : BallRollingMessage
{
    const int Multipliers = Sheet1058.HighestMultiplier - Sheet1058.LowestMultiplier + 1;

    /// <summary>The jackpots' names beside "CHANCE!".</summary>
    public SceneObject[] jackpotChanceObj = [];

    int hitCount;
    int pickCount;

    /// <summary>
    /// The values are indexes into msgGroups, so a state added or moved here needs the same change
    /// there.
    /// </summary>
    public enum State
    {
        PICK_3, PICK_9, PICK_10, HIT, HITS, HIT_WAIT,
        /// <summary>
        /// The openings take 0 to 5 and the empty text takes 6, so the wins start at 7, the chances
        /// at 15, the jackpots at 23 and their chances at 26.
        /// </summary>
        MULTI_2X = 7, MULTI_3X, MULTI_4X, MULTI_5X, MULTI_6X, MULTI_7X, MULTI_8X, MULTI_9X,
        MULTI_CHANCE_2X, MULTI_CHANCE_3X, MULTI_CHANCE_4X, MULTI_CHANCE_5X, MULTI_CHANCE_6X, MULTI_CHANCE_7X, MULTI_CHANCE_8X, MULTI_CHANCE_9X,
        JACKPOT_GRAND, JACKPOT_MAJOR, JACKPOT_MINOR,
        JACKPOT_GRAND_CHANCE, JACKPOT_MAJOR_CHANCE, JACKPOT_MINOR_CHANCE,
    }

    public State CurrentState { get => (State)currentState; set => Show((int)value); }

    protected override string[] msgGroups { get; } =
    [
        .. openings,
        "",
        .. Enumerable.Repeat("<color=#FF0000>MEGA BALL WINNER!</color>", Multipliers),
        .. Enumerable.Repeat("<color=#FF0000>MEGA BALL CHANCE!</color>", Multipliers),
        "YOU WON", "YOU WON", "YOU WON",
        "CHANCE!", "CHANCE!", "CHANCE!",
    ];

    protected override int JACKPOT_INDEX => (int)State.JACKPOT_GRAND;
    protected override int WonMultiplier => CurrentState - State.MULTI_2X;
    /// <summary>
    /// A chance of 5X is state 18, and 18 - 15 = 3 is the face of 5X, just as a won 5X is 10 - 7 =
    /// 3.
    /// </summary>
    protected override int ShownMultiplier => CurrentState >= State.MULTI_CHANCE_2X ? CurrentState - State.MULTI_CHANCE_2X : WonMultiplier;

    public override void OnPickCountUpdate(int pickCount)
    {
        base.OnPickCountUpdate(pickCount);
        this.pickCount = pickCount;
    }

    public override void OnHitCountUpdate(int hitCount)
    {
        this.hitCount = hitCount;
        ShowChance(hitCount);
    }

    /// <summary>Before a ball: what one more hit would bring.</summary>
    public void OnHitCountPrevUpdate()
    {
        // If one more hit would not pay, ShowChance falls back to the hits already made, so the
        // count never runs ahead of the balls.
        if (hitCount > 0)
            ShowChance(hitCount + 1);
    }

    /// <summary>The mega ball has missed the marks.</summary>
    public void OnMultiplier(int hitCount)
    {
        // A jackpot can be won although the last ball missed, so it is looked for here too.
        if (JackpotOf(hitCount) is >= 0 and int grade)
            OnJackpot(grade);
        else
            base.OnHitCountUpdate(hitCount);
    }

    /// <summary>The mega ball has hit a mark.</summary>
    public void OnMegaMultiplier(int hitCount)
    {
        if (JackpotOf(hitCount) is >= 0 and int grade)
            OnJackpot(grade);
        else
            SetMultiStateByHitCount(hitCount);
    }

    public void SetMultiStateByHitCount(int hitCount)
    {
        // Outside 2 to 9 there is no text, and the message stays as it is.
        if (hitCount is >= Sheet1058.LowestMultiplier and <= Sheet1058.HighestMultiplier)
            CurrentState = State.MULTI_2X + (hitCount - Sheet1058.LowestMultiplier);
    }

    public override void OnIdle()
    {
        base.OnIdle();
        hitCount = 0;
    }

    public override void SetMessage()
    {
        base.SetMessage();
        // In other states the index is negative, below the first name, so no name shows.
        jackpotChanceObj.ShowOnly(CurrentState - State.JACKPOT_GRAND_CHANCE);
    }

    /// <summary>
    /// Without the check, a pick count that has no pays would be looked up; -1 means no jackpot.
    /// </summary>
    int JackpotOf(int hits) => KenoSheet.Pays.ContainsKey(pickCount) ? KenoSheet.JackpotOf(pickCount, hits) : -1;

    /// <summary>Hits that wouldn't pay are only counted.</summary>
    void ShowChance(int hits)
    {
        if (hits < 1 || hits > pickCount || !KenoSheet.Pays.ContainsKey(pickCount))
            return;
        // The jackpot goes first, as its hits could also pass the test for a paying count below.
        // Otherwise 4 hits give 15 + 2 = 17, the chance of 4X.
        if (JackpotOf(hits) is >= 0 and int grade)
            CurrentState = State.JACKPOT_GRAND_CHANCE + grade;
        else if (hits >= KenoSheet.FewestPayingHits(pickCount))
            CurrentState = State.MULTI_CHANCE_2X + (hits - Sheet1058.LowestMultiplier);
        else
            base.OnHitCountUpdate(hitCount);
    }
}
