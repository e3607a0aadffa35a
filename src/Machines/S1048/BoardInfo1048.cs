/*
 * Plays out a pick game whose outcome is fixed beforehand. SetResutlInfo queues the picks,
 * SetBubbles fills the spots, and each OnPickBubble gives the pressed bubble the next pick from
 * the queue. Once the queue is empty, OnShowingResult spreads the values left over among the
 * unpicked bubbles and marks the winners. The order matters: SetResutlInfo clears the bubbles too,
 * so it has to come before SetBubbles.
 */
namespace SlotGame.Machine.S1048;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>One layout of the pick. It plays the server's picks on whichever bubbles are pressed.</summary>
[AuthoredRecord]
public sealed class BoardInfo1048
{
    public const int PICK_COUNT_MAX = 3;

    /// <summary>The state of a pick that is multiplied.</summary>
    const int Multiplied = 2;

    public SceneObject mainBoardParent;
    public Transform[] mainBoards = [];

    readonly Queue<PickInfo> pickInfo = [];
    readonly List<PickBubble1048> bubbleInfo = [];
    readonly Dictionary<BubbleCoreValue, int> pickCounts = [];

    /// <summary>What the bubbles that aren't picked will show.</summary>
    readonly List<BubbleCoreValue> allValueInfos = [];

    PickInfo resultBubbleInfo;

    public void SetResutlInfo(SlotMachineInfo model, List<BubbleInfo1048> normalInfos)
    {
        bubbleInfo.Clear();
        pickInfo.Clear();
        allValueInfos.Clear();
        pickCounts.Clear();
        List<long> read = [];
        // The first value that isn't positive ends the list.
        foreach (long value in Sheet1048.Picks.AllIn(model.extras).TakeWhile(value => value > 0))
        {
            // A value packs two things: the remainder is the bubble's code, the quotient its
            // state. If the factor were 100, 203 would be code 3 in state 2, which is multiplied.
            // The code must occur in normalInfos.
            pickInfo.Enqueue(new(normalInfos.Find(bubble => bubble.core.originValue == value % Sheet1048.StateFactor)!.core, value / Sheet1048.StateFactor == Multiplied));
            read.Add(value);
            if (read.Count(other => other == value) == PICK_COUNT_MAX)
                break;
        }
    }

    public int GetPickInfoCount() => pickInfo.Count;

    public PickBubble1048 GetBubble(int index) => bubbleInfo[index];

    /// <summary>Puts a closed bubble on the next spot, and notes what one of the board's bubbles holds.</summary>
    public void SetBubbles(PickBubble1048 bubble, BubbleCoreValue holds)
    {
        // The count before adding is both the spot and the bubble's index, so the two agree.
        bubble.Transform.SetParent(mainBoards[bubbleInfo.Count], false);
        bubble.Transform.LocalPosition = Vector3.Zero;
        bubble.Transform.LocalScale = Vector3.One;
        bubble.InitializeInfo(bubbleInfo.Count);
        bubbleInfo.Add(bubble);
        allValueInfos.Add(holds);
    }

    /// <summary>
    /// The index only tells which bubble opens, not what is in it. Calling this with no picks left
    /// throws.
    /// </summary>
    public void OnPickBubble(int index, Action<PickBubble1048, int> onGauge, out bool isEnd)
    {
        PickInfo pick = resultBubbleInfo = pickInfo.Dequeue();
        int count = pickCounts[pick.core] = pickCounts.GetValueOrDefault(pick.core) + 1;
        bubbleInfo[index].OnPick(pick.core, count);
        onGauge(bubbleInfo[index], count);
        // Takes out one entry of this value, so that the list keeps just what the unpicked bubbles
        // can show.
        allValueInfos.Remove(pick.core);
        isEnd = pickInfo.Count == 0;
        if (count > 1 && !isEnd)
            foreach (PickBubble1048 bubble in bubbleInfo.Where(bubble => bubble.IsMatchedPickResult(pick.core)))
                bubble.SetIdleTrigger();
    }

    public void EnableCollider() => bubbleInfo.ForEach(bubble => bubble.OnEnableCollider());

    public void DisbleCollider() => bubbleInfo.ForEach(bubble => bubble.DisableCollider());

    public void OnShowingResult()
    {
        Chance.Shuffle(allValueInfos);
        // Unpicked bubbles are known by their code of 0. FindAll copies them to a list first, so
        // giving them values doesn't disturb the selection.
        foreach ((PickBubble1048 bubble, BubbleCoreValue holds) in bubbleInfo.FindAll(bubble => bubble.GetCoreInfo().originValue == 0).Zip(allValueInfos))
            bubble.SetCoreInfo(holds);
        foreach (PickBubble1048 bubble in bubbleInfo)
            if (bubble.IsMatchedPickResult(resultBubbleInfo.core))
                bubble.OnHit();
            else
                bubble.OnDimd();
    }

    public void SetResultBubble(BubbleCoreValue core) => resultBubbleInfo = new(core, false);

    public PickInfo GetResultBubble() => resultBubbleInfo;

    public void ReturnPickBubbles(SceneObjectPool<PickBubble1048> pool)
    {
        bubbleInfo.ForEach(pool.Return);
        // The next spot is taken from the count, so without this the next layout would start past
        // the first spot.
        bubbleInfo.Clear();
    }

    public readonly record struct PickInfo(BubbleCoreValue core, bool mul);
}
