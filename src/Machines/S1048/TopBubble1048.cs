/*
 * Spreads the bubbles of the pot record over the pot and its two sides, and keeps them in step
 * with later records. Initialize comes first and makes one BubbleInfo1048 per entry; OnMoveChange
 * compares a new record with where the bubbles are and marks who moves, and OnMovePos starts the
 * moves. A spot is taken when some bubble has it as Parent, and ranks in the pot are worked out
 * again when it settles. Apart from this, triggers for level, hit and shot drive the animator, and
 * isShotReady tells when it rests.
 */
namespace SlotGame.Machine.S1048;

using System.Collections;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>The pot above the reels. Five bubbles move into it and out of it as the records say, and wilds make it rise.</summary>
[Plays(Calls = [nameof(TriggerIdle)])]
public sealed class TopBubble1048 : Component
{
    public const string TRIGGER_SHAKE = "shake", TRIGGER_HIT = "hit{0}", TRIGGER_COUNT = "count", TRIGGER_SHOT = "shot", TRIGGER_LEVEL = "Lv{0}", TRIGGER_UP = "up";
    public const int POT_VALUE_COUNT = 5, GAP_INDEX = Sheet1048.LeastNumber;

    /// <summary>
    /// A record value is state * stateFactor + code, and the last digit of the code is the bubble's
    /// number: code 27 has number 7.
    /// </summary>
    const int stateFactor = Sheet1048.StateFactor, indexfactor = 10;

    /// <summary>The codes that bubbles can have, from the best.</summary>
    public static readonly int[] colorOrder = [9, 18, 8, 27, 17, 7, 36, 26, 16, 6, 45, 35, 25, 15, 5];

    [Plays(TRIGGER_SHAKE)]
    public Animator topUIAnim;

    [Plays(TRIGGER_COUNT, TRIGGER_SHOT, TRIGGER_UP)]
    public Animator bubbleAnim;

    public float moveDuration = 0.6f;

    /// <summary>From the least number up.</summary>
    public BubblePath1048[] bubbleReference = [];

    /// <summary>By <see cref="PosType"/>.</summary>
    public Rooms[] bubbleRooms = [];

    public SceneObject bubblePool;

    /// <summary>The spot of the best bubble.</summary>
    public Transform mainCenterArea;

    public float shakeDuration = 0.5f;
    public float hitDuration = 1;
    public float shotDuration = 3.5f;

    readonly List<BubbleInfo1048> bubbleInfos = [];
    SlotMachineInfo info;
    /// <summary>
    /// Passed to each DoMove, so OnMoveChange sets it before any move starts.
    /// </summary>
    bool isPickEnd;

    public int currentLevel { get; private set; }

    /// <summary>The pot is at rest.</summary>
    public bool isShotReady { get; private set; }

    public IReadOnlyList<BubbleInfo1048> Bubbles => bubbleInfos;

    IEnumerable<BubbleInfo1048> InPot => bubbleInfos.Where(bubble => bubble.posType == PosType.Center);

    /// <summary>
    /// Call once: bubbles are added to the list, which isn't cleared first. The info is kept
    /// because OnMoveChange reads its extras again each time.
    /// </summary>
    public void Initialize(SlotMachineInfo info)
    {
        this.info = info;
        InitializeBubbleInfo();
        // Replaces the cores of the bubbles in the pot, so it has to come before IsBest is asked.
        SetCenterColorOrder();
        foreach (BubbleInfo1048 bubble in bubbleInfos)
        {
            // Each bubble is placed before the next one looks, since a room counts as empty until
            // a bubble has it as Parent. If its area is full a bubble tries the other side, then
            // the main spot; for Center, Opposite gives Left.
            Transform spot = bubble.core.IsBest ? mainCenterArea : FindEmptyRoom(bubble.posType) ?? FindEmptyRoom(Opposite(bubble.posType)) ?? mainCenterArea;
            // The reference is chosen by number, and the least number, GAP_INDEX, stands at 0.
            bubble.Place(bubbleReference[bubble.core.value - GAP_INDEX].PoolOfCopies(bubblePool, 1).Get(), spot);
        }
    }

    public void OnBubbleLvInit(int level)
    {
        OnBubbleLvUp(level);
        bubbleAnim.SetTrigger(StringUtils.Format(TRIGGER_LEVEL, $"{level}"));
    }

    public void OnBubbleHit()
    {
        // The trigger's name carries the level: hit2 at level 2.
        Stir(StringUtils.Format(TRIGGER_HIT, $"{currentLevel}"));
        topUIAnim.SetTrigger(TRIGGER_SHAKE);
    }

    public void OnBubbleLvUp(int level)
    {
        isShotReady = false;
        bubbleAnim.SetInt(TRIGGER_COUNT, currentLevel = level);
    }

    public void OnBubblePickUp() => Stir(TRIGGER_UP);

    public IEnumerator OnBubbleShot()
    {
        // Every Stir and every change of level takes the readiness away, and only TriggerIdle
        // gives it back, so the shot waits for the last of them to play out.
        yield return Wait.Until(GetIsShotReady);
        bubbleAnim.SetTrigger(TRIGGER_SHOT);
        yield return Wait.Seconds(shotDuration);
    }

    public void TriggerIdle() => isShotReady = true;

    public bool GetIsShotReady() => isShotReady;

    public List<BubbleInfo1048> GetCenterInfos()
    {
        SetCenterColorOrder();
        // A new list holding the same bubbles, in the order of bubbleInfos and not by rank.
        return [.. InPot];
    }

    public void SetSkin()
    {
        foreach (BubbleInfo1048 bubble in InPot)
            bubble.OnStateEnable();
    }

    public void OnReset() => bubbleInfos.ForEach(bubble => bubble.OnReset());

    public void SetStateDiable(BubbleCoreValue core) => bubbleInfos.Find(bubble => bubble.core.IsSameKind(core))?.OnStateChange();

    /// <param name="init">Bubbles that stay take the record's state too.</param>
    /// <param name="pickEnd">Goes by the pot as it is after the pick.</param>
    public void OnMoveChange(bool init, bool pickEnd)
    {
        isPickEnd = pickEnd;
        // Entry 0 is the number of bubbles in the pot. The entries after it are the bubbles, with
        // those in the pot first.
        long[] record = (pickEnd ? Sheet1048.PotAfterPick : Sheet1048.Pot).AllIn(info.extras);
        List<PosType> freedSides = [];
        foreach ((int place, long value) in record[1..].Index())
        {
            // Compared by code without the state, so a new state alone doesn't count as a move. A
            // code that no bubble has is passed over.
            if (bubbleInfos.Find(known => known.core.originValue == value % stateFactor) is not { } bubble)
                continue;
            bool belongsInPot = place < record[0], isInPot = bubble.posType == PosType.Center;
            // Those who belong in the pot stand first in the record, so the list of freed sides is
            // complete before the first leaver asks ChooseSide.
            if (belongsInPot && !isInPot)
                freedSides.Add(bubble.posType);
            // With 9 and 8 in the pot and a record that puts 9 and 18 there, 9 stays, 18 comes in
            // from the left, say, and 8 leaves for the left.
            bubble.moveType = belongsInPot == isInPot ? MoveType.Stay : belongsInPot ? MoveType.ToCenter : ChooseSide(freedSides);
            // Without init, a bubble that stays keeps the state it had, even if the record has a
            // new one.
            if (init || bubble.moveType != MoveType.Stay)
                bubble.stateType = (StateType)(value / stateFactor);
        }

        OnMovePos();
        if (init)
            bubbleInfos.ForEach(bubble => bubble.OnIdle());
    }

    /// <summary>Hiding the pot ends the moves that are under way.</summary>
    protected override void OnEnable()
    {
        bubbleInfos.ForEach(bubble => bubble.RestOnSpot());
        OnIdle();
    }

    static PosType Opposite(PosType side) => side == PosType.Left ? PosType.Right : PosType.Left;

    void Stir(string trigger)
    {
        isShotReady = false;
        bubbleAnim.SetTrigger(trigger);
    }

    void InitializeBubbleInfo()
    {
        long[] record = Sheet1048.Pot.AllIn(info.extras);
        // Those outside are split in halves, the odd one going right. With 2 in the pot leftEnd is
        // 2 + 3 / 2 = 3: places 0 and 1 are in the pot, 2 is left, 3 and 4 are right.
        long inPot = record[0], leftEnd = inPot + (POT_VALUE_COUNT - inPot) / 2;
        bubbleInfos.AddRange(record[1..].Select((value, place) => new BubbleInfo1048(
            new((int)(value % indexfactor), Array.IndexOf(colorOrder, (int)(value % stateFactor)), (int)(value % stateFactor)),
            place < inPot ? PosType.Center : place < leftEnd ? PosType.Left : PosType.Right, (StateType)(value / stateFactor))
        { onChangeSkin = SetSkinOrder }));
    }

    void SetCenterColorOrder()
    {
        // Ranks only those in the pot, from 0 for the best: codes 27, 9 and 6 get 1, 0 and 2.
        // OrderBy has read all of them before the first core is replaced.
        foreach ((int rank, BubbleInfo1048 bubble) in InPot.OrderBy(bubble => Array.IndexOf(colorOrder, bubble.core.originValue)).Index())
            bubble.core = bubble.core with { index = rank };
    }

    /// <summary>
    /// Each bubble calls this through onChangeSkin. Ranks go first, so that the skins are set from
    /// the new ones.
    /// </summary>
    void SetSkinOrder()
    {
        SetCenterColorOrder();
        SetSkin();
    }

    void OnIdle()
    {
        SetCenterColorOrder();
        bubbleInfos.ForEach(bubble => bubble.OnIdle());
    }

    IEnumerable<Transform> EmptyRooms(PosType area) => bubbleRooms[(int)area].totalRoom.Where(spot => !bubbleInfos.Exists(bubble => bubble.Parent == spot));

    Transform? FindEmptyRoom(PosType area) => EmptyRooms(area).FirstOrDefault();

    /// <summary>Who leaves the pot goes where another has come from, else to the emptier side.</summary>
    MoveType ChooseSide(List<PosType> freedSides)
    {
        if (freedSides.Remove(PosType.Left))
            return MoveType.ToLeft;
        if (freedSides.Remove(PosType.Right))
            return MoveType.ToRight;
        // A tie goes right. No move has started yet, so all leavers of one OnMoveChange see the
        // same counts.
        return EmptyRooms(PosType.Left).Count() > EmptyRooms(PosType.Right).Count() ? MoveType.ToLeft : MoveType.ToRight;
    }

    void OnMovePos()
    {
        // Fixed as an array, because moveType can change during the loop while OnShake below still
        // needs to know who set out.
        BubbleInfo1048[] moving = [.. bubbleInfos.Where(bubble => bubble.moveType != MoveType.Stay)];
        if (moving.Length == 0)
            return;

        // A swap moves the partner as well, who then stays.
        foreach (BubbleInfo1048 bubble in moving.Where(bubble => bubble.moveType != MoveType.Stay))
        {
            // The cast relies on MoveType and PosType sharing their numbers. Stay never gets here,
            // as the filter is asked again for each bubble.
            PosType goal = (PosType)bubble.moveType;
            // Only bubbles that are themselves about to leave the goal can be partners; one of
            // them is picked at random.
            List<BubbleInfo1048> partners = bubbleInfos.FindAll(other => other.posType == goal && other.moveType != MoveType.Stay);
            // An exchange goes before a free spot, and a leaver may also cross to the other side.
            // A bubble bound for a full pot that nobody leaves isn't moved.
            if (partners.Count > 0)
                Swap(bubble, Chance.Pick(partners));
            else if (FindEmptyRoom(goal) is { } spot)
                OnMove(bubble, spot, goal);
            else if (goal != PosType.Center && FindEmptyRoom(Opposite(goal)) is { } across)
                OnMove(bubble, across, Opposite(goal));
        }

        foreach (BubbleInfo1048 bubble in bubbleInfos)
            bubble.OnShake(moving.Contains(bubble));
    }

    /// <summary>
    /// The first bubble's spot and area are noted before it sets out, since its own move may change
    /// them before the partner needs them.
    /// </summary>
    void Swap(BubbleInfo1048 one, BubbleInfo1048 other)
    {
        (Transform spot, PosType area) = (one.Parent, one.posType);
        OnMove(one, other.Parent, other.posType);
        OnMove(other, spot, area);
    }

    void OnMove(BubbleInfo1048 bubble, Transform spot, PosType area) => StartRoutine(bubble.DoMove(spot, area, moveDuration, OnIdle, shakeDuration, hitDuration, isPickEnd));

    /// <summary>The spots of one area.</summary>
    [AuthoredRecord]
    public sealed class Rooms
    {
        /// <summary>
        /// The order counts: FindEmptyRoom takes the first free spot.
        /// </summary>
        public Transform[] totalRoom = [];
    }
}
