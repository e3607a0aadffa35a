/*
 * Shows copies of the bubbles that were picked and sends them to the progress display. Initialize
 * comes first, because it makes the pools from which bubbles are taken and to which they return.
 * OnMoveBubbleToHUD then starts one overlapping flight per copy, and ReturnObject gives the
 * bubbles back and empties the list that these steps share.
 */
namespace SlotGame.Machine.S1048;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Copies of the pot's bubbles, which fly to their places in the pick's display.</summary>
public sealed class TopBubblePick1048 : Component
{
    /// <summary>From the least number up.</summary>
    public BubblePath1048[] bubbleRef = [];

    public SceneObject bubblePool;
    public float bubbleMoveTime = 0.45f;
    public float bubbleDeleteDelayTime = 0.05f;
    public Ease bubbleMoveEase = Ease.InBack;
    public float bubbleMoveTempo = 0.3f;
    public float bubbleMoveEndDelayTime = 0.5f;
    public PickProgressHUD1048 progressHUD;
    public Transform mainCenterArea;
    public Transform[] sideArea = [];
    public SoundPlayer moveStartSound;
    public SoundPlayer moveEndSound;

    readonly List<BubbleInfo1048> bubbleInfos = [];
    SceneObjectPool<BubblePath1048>[]? bubbleOP;

    public List<BubbleInfo1048> GetBubbleInfos() => bubbleInfos;

    public void Initialize(List<BubbleInfo1048> infos)
    {
        // Made on the first call and kept afterwards. The pools stand in the order of bubbleRef,
        // on which PoolOf relies.
        bubbleOP ??= [.. bubbleRef.Select(template => template.PoolOfCopies(bubblePool, 1))];
        bubbleInfos.Clear();
        foreach (BubbleInfo1048 original in infos)
        {
            BubbleInfo1048 copy = new(original.core, original.posType, original.stateType);
            copy.Place(PoolOf(copy).Get(), copy.core.IsBest ? mainCenterArea : GetRandomSideTransform());
            bubbleInfos.Add(copy);
        }
    }

    public IEnumerator OnMoveBubbleToHUD()
    {
        foreach (BubbleInfo1048 copy in bubbleInfos.OrderBy(copy => copy.core.value))
        {
            StartRoutine(OnMoveBubble(copy, progressHUD.GetProgressInfo(copy.core)!.bubbleTarget));
            // This spaces the starts, not the flights: at 0.3 s apart and 0.45 s long, the next
            // bubble leaves while the last is still under way.
            yield return Wait.Seconds(bubbleMoveTempo);
        }

        yield return Wait.Seconds(bubbleMoveEndDelayTime);
    }

    public void ReturnObject()
    {
        bubbleInfos.ForEach(copy => PoolOf(copy).Return(copy.Bubble));
        bubbleInfos.Clear();
    }

    /// <summary>
    /// A value equal to GAP_INDEX uses the first pool, the next value the second.
    /// </summary>
    SceneObjectPool<BubblePath1048> PoolOf(BubbleInfo1048 copy) => bubbleOP![copy.core.value - TopBubble1048.GAP_INDEX];

    /// <summary>
    /// Only spots without children are drawn from; when none is free, the centre takes the bubble.
    /// </summary>
    Transform GetRandomSideTransform() => Array.FindAll(sideArea, spot => spot.ChildCount == 0) is { Length: > 0 } free ? Chance.Pick(free) : mainCenterArea;

    IEnumerator OnMoveBubble(BubbleInfo1048 copy, Transform target)
    {
        copy.Bubble.Transform.TweenMove(target.Position, bubbleMoveTime).SetEase(bubbleMoveEase);
        moveStartSound.Play();
        yield return Wait.Seconds(bubbleMoveTime);
        moveEndSound.Play();
        progressHUD.Open(copy.core);
        yield return Wait.Seconds(bubbleDeleteDelayTime);
        copy.Bubble.SceneObject.SetActive(false);
    }
}
