/*
 * Plays the pick from setting up the board to reporting the result. OnStart lays out the bubbles
 * and opens them for clicks; each click goes through OnClickBubble to the current board, which
 * says when the pick has ended, and Result then hands the winning kind to the callback. OnStart
 * finishes before that, so only the callback tells the caller that the pick is over. OnEnd then
 * gives the bubbles back to the pool. It and IsJackpotInit use currentBoardInfo, so OnStart must
 * have run first.
 */
namespace SlotGame.Machine.S1048;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Three closed bubbles for each one in the pot. The player picks until three match.</summary>
public sealed class PickFeature1048 : Component
{
    public const string TRIGGER_OFF = "off";

    const int batchCount = BoardInfo1048.PICK_COUNT_MAX, BaseBubbleCount = TopBubble1048.POT_VALUE_COUNT;

    public PickBubble1048 pickBubble;
    public SceneObject bubblePool;
    public PickProgressHUD1048 pickProgressHUD;

    [Plays(TRIGGER_OFF)]
    public Animator dimdPanel;

    public TopBubblePick1048 topBubblePick;

    /// <summary>Tells the player what to do.</summary>
    public SceneObject utilText;

    /// <summary>From five kinds down to one.</summary>
    public BoardInfo1048[] pickBoardInfos = [];

    public float startDelayTime = 1.2f;
    public float allBubbleOpenDelayTime = 1;
    public float resultStartDelayTime = 1;
    public float AutoPlayTime = 5;
    public PickEffect1048 pickEffect;
    public SceneObject effectPool;
    public float effectMoveTime = 0.4f;
    public Ease effectMoveEase = Ease.InQuad;
    public float effectDelayTime = 0.25f;
    public SoundPlayer bubbleMatchSound;
    public SoundPlayer bubblePickTrailSound;
    public SoundPlayer utilTextOpenSound;

    SceneObjectPool<PickBubble1048> bubbleOP;
    SceneObjectPool<PickEffect1048> effectOP;
    BoardInfo1048 currentBoardInfo;
    Action<BubbleCoreValue, bool> onResult;
    /// <summary>
    /// Becomes null once the waiting is over and the automatic clicks begin.
    /// </summary>
    Routine? autoPlay;

    /// <param name="normalInfos">The bubbles in the pot.</param>
    /// <param name="auto">Picks for a player who doesn't begin.</param>
    public IEnumerator OnStart(List<BubbleInfo1048> normalInfos, SlotMachineInfo slotMachineInfo, List<long> jackpots, Action<BubbleCoreValue, bool> callbackResult, bool auto)
    {
        onResult = callbackResult;
        dimdPanel.SceneObject.SetActive(false);
        topBubblePick.SceneObject.SetActive(true);
        topBubblePick.Initialize(normalInfos);
        List<BubbleCoreValue> kinds = [.. topBubblePick.GetBubbleInfos().Select(copy => copy.core).OrderBy(kind => kind.value)];
        SetUpBoard(kinds, normalInfos, slotMachineInfo, jackpots);
        yield return Wait.Seconds(startDelayTime);
        yield return topBubblePick.OnMoveBubbleToHUD();
        if (kinds is [var only])
        {
            // With one kind there is nothing to find out, so the result is set by hand, before
            // Result reads it, and the bubbles are never opened for clicks.
            currentBoardInfo.SetResultBubble(only);
            StartRoutine(Result());
            yield break;
        }

        utilText.SetActive(true);
        utilTextOpenSound.Play();
        // Opened only now, so that no click arrives while OnMoveBubbleToHUD is still running.
        currentBoardInfo.EnableCollider();
        if (auto)
            autoPlay = StartRoutine(AutoClickBubbles());
    }

    /// <summary>The best bubble has been won, which brings all others back.</summary>
    public bool IsJackpotInit() => currentBoardInfo.GetResultBubble().core.IsBest;

    public void ShowDimd() => dimdPanel.SceneObject.SetActive(true);

    public void HideDimd() => dimdPanel.SetTrigger(TRIGGER_OFF);

    public void OnEnd()
    {
        utilText.SetActive(false);
        currentBoardInfo.ReturnPickBubbles(bubbleOP);
        topBubblePick.ReturnObject();
        topBubblePick.SceneObject.SetActive(false);
    }

    protected override void Awake()
    {
        // Sized for the fullest board: 3 bubbles for each of 5 kinds make 15.
        bubbleOP = pickBubble.PoolOfCopies(bubblePool, batchCount * BaseBubbleCount);
        effectOP = pickEffect.PoolOfCopies(effectPool, BaseBubbleCount);
    }

    /// <summary>
    /// Leaves it to SetUpBoard to switch on the one board it needs.
    /// </summary>
    protected override void OnEnable() => Array.ForEach(pickBoardInfos, board => board.mainBoardParent.SetActive(false));

    void SetUpBoard(List<BubbleCoreValue> kinds, List<BubbleInfo1048> normalInfos, SlotMachineInfo slotMachineInfo, List<long> jackpots)
    {
        // Five kinds take board 0, three take board 2 and one takes board 4. At least one kind is
        // needed, as none would give index 5, past the last board.
        currentBoardInfo = pickBoardInfos[BaseBubbleCount - kinds.Count];
        currentBoardInfo.mainBoardParent.SetActive(true);
        currentBoardInfo.SetResutlInfo(slotMachineInfo, normalInfos);
        pickProgressHUD.OnStart(kinds, jackpots);
        foreach (BubbleCoreValue kind in kinds)
        {
            pickProgressHUD.ShowOn(kind);
            for (int i = 0; i < batchCount; i++)
            {
                PickBubble1048 bubble = bubbleOP.Get();
                bubble.SetActive(OnClickBubble);
                currentBoardInfo.SetBubbles(bubble, kind);
            }
        }
    }

    void OnClickBubble(int pickIndex)
    {
        // The player's first click ends the automatic play for the rest of this pick.
        autoPlay?.Stop();
        currentBoardInfo.OnPickBubble(pickIndex, SetGauge, out bool isEnd);
        if (isEnd)
            StartRoutine(Result());
    }

    void SetGauge(PickBubble1048 info, int count) => StartRoutine(OnEffect(info, count));

    IEnumerator OnEffect(PickBubble1048 info, int count)
    {
        // Taken before the waits, so that the trail and the gauge agree on the kind even if the
        // bubble changes meanwhile.
        BubbleCoreValue kind = info.GetCoreInfo();
        yield return Wait.Seconds(effectDelayTime);
        PickEffect1048 trail = effectOP.Get();
        trail.Transform.Position = info.Transform.Position;
        trail.Transform.LocalScale = Vector3.One;
        trail.OnEffect(kind.Color);
        // The display must know this kind, which SetUpBoard sees to by passing the kinds to its
        // OnStart.
        trail.Transform.TweenMove(pickProgressHUD.GetProgressInfo(kind)!.bubbleTarget.Position, effectMoveTime).SetEase(effectMoveEase);
        bubblePickTrailSound.Play();
        yield return Wait.Seconds(effectMoveTime);
        effectOP.Return(trail);
        // The gauge moves only when the trail arrives, by default 0.25 + 0.4 = 0.65 seconds after
        // the pick.
        pickProgressHUD.GaugeOn(kind, count);
    }

    IEnumerator Result()
    {
        currentBoardInfo.DisbleCollider();
        // By default this wait of 1 second outlasts the 0.65 of the last trail, so the last gauge
        // is filled before the hit shows.
        yield return Wait.Seconds(allBubbleOpenDelayTime);
        bubbleMatchSound.Play();
        currentBoardInfo.OnShowingResult();
        (BubbleCoreValue kind, bool mul) = currentBoardInfo.GetResultBubble();
        pickProgressHUD.OnHit(kind);
        yield return Wait.Seconds(resultStartDelayTime);
        // The callback gets the kind with its index replaced by its colour, whatever index the
        // board gave it.
        onResult(kind with { index = kind.Color }, mul);
    }

    IEnumerator AutoClickBubbles()
    {
        yield return Wait.Seconds(AutoPlayTime);
        // Cleared before the clicks, because OnClickBubble stops autoPlay and would otherwise stop
        // this very routine.
        autoPlay = null;
        // The clicks follow in index order without a pause. The loop doesn't check whether the
        // pick has ended; a bubble whose handler has been cleared ignores its click.
        foreach (int index in Enumerable.Range(0, currentBoardInfo.GetPickInfoCount()))
            currentBoardInfo.GetBubble(index).OnClicked();
    }
}
