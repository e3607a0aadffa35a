/*
 * Runs a pick game in which bubbles are popped until one jackpot kind is complete. Initialize
 * wires the buttons and fills the symbol pools; Show clears the board, and Play stores the round's
 * data and starts BlowBubbles, which raises the bubbles and only then lets picks through. Clicks
 * and AutoPlay both end in Select, which takes the next kind from jackpotPickList, so the order of
 * the pops and not the chosen bubble decides what appears. Reveal swaps the bubble for a pooled
 * symbol, and the pick that ends the draw starts Finish.
 */
namespace SlotGame.Machine.S1013;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Twelve bubbles hide three of each jackpot. Whichever are popped, only the server's jackpot comes to three.</summary>
public sealed partial class PickBonus1013 : Component
{
    public const int Kinds = 4, Needed = 3, Columns = 4;
    public const string Idle = "_idle", Found = "_idle2", Picked = "_pick", Collected = "_collect", Hit = "_hit", HitIdle = "_hit_idle", BubbleMove = "bublle_Move";
    const float AmountTime = 1;

    public SceneObject root;
    public Transform symbolRoot;
    public SceneObject poolRoot;
    public PickInfo grandPickInfo = new();
    public PickInfo majorPickInfo = new();
    public PickInfo minorPickInfo = new();
    public PickInfo miniPickInfo = new();
    public float autoPlayDelay = 10;
    public Vector2 bubbleIdleAnimCount = new(2, 5);
    public Vector2 bubbleIdleAnimDelay = new(0.6f, 1.4f);
    public float bubbleIntroDelay = 1;
    public float bubbleIntroInterval = 0.1f;
    /// <summary>
    /// Four kinds with three symbols each need at least 12 buttons. A button's place in this array
    /// is also its index in bubbleSkelList and pickSymbolList, so the three have to keep the same
    /// order.
    /// </summary>
    [Authored(Min = Kinds * Needed)] public Button[] bubbleButtonList = [];
    public SoundPlayer bubbleSelectSFX;
    public SoundPlayer bubbleAppearedSFX1;
    public SoundPlayer bubbleAppearedSFX2;
    public SceneObject topPick;

    bool isInit;
    bool isPlay;
    bool enableAutoPlay;
    int jackpotIndex;
    MatchPicks jackpotPickList = new(Kinds, 0);
    SkeletonGraphic[] bubbleSkelList = [];
    SymbolInfo[] pickSymbolList = [];
    AutoPlayState autoPlayState;
    Routine? bubbleIdleRoutine;

    public enum AutoPlayState
    {
        None = 0,
        Ready = 1,
        Playing = 2,
    }

    /// <summary>The kinds that the bubbles have shown, by bubble; -1 where one is still whole.</summary>
    public IEnumerable<int> ShownKinds => pickSymbolList.Select(info => info.jpIndex);

    bool isFinish => jackpotPickList.IsOver;

    /// <summary>
    /// The order sets the kind numbers: 0 is grand and 3 is mini, as in Sheet1013.Prizes. A new
    /// array is built on each read, but it holds the same PickInfo objects, so changes made through
    /// it last.
    /// </summary>
    PickInfo[] Infos => [grandPickInfo, majorPickInfo, minorPickInfo, miniPickInfo];

    public PickInfo? GetPickInfo(int kind) => Infos.ElementAtOrDefault(kind);

    public void Initialize()
    {
        // A second run would add another click handler to each button and replace pools whose
        // symbols may be in use.
        if (isInit)
            return;
        isInit = true;
        foreach (PickInfo info in Infos)
            info.symbolPool = info.symbolTemplate.PoolOfCopies(poolRoot, Needed);
        foreach ((int index, Button button) in bubbleButtonList.Index())
            button.clicked.Add(() => OnBubbleButtonClick(button, index));
        bubbleSkelList = [.. bubbleButtonList.Select(button => button.GetComponentInChildren<SkeletonGraphic>(true)!)];
        Reset();
    }

    public void Show()
    {
        Reset();
        root.SetActive(true);
    }

    public void Hide() => root.SetActive(false);

    public void Reset()
    {
        bubbleIdleRoutine?.Stop();
        foreach (Button button in bubbleButtonList)
            button.SceneObject.SetActive(false);
        foreach (PickInfo info in Infos)
            info.Reset();
        HideResult();
        topPick.SetActive(false);
        winInfo = null;
    }

    public void Play(bool enableAutoPlay, int jackpotIndex, long grand, long major, long minor, long mini, Action onFinishStart, Action<long> onFinishEnd)
    {
        if (isPlay)
            return;
        // Fresh entries start with jpIndex at -1, which is what marks every bubble as whole for
        // Select.
        pickSymbolList = [.. bubbleButtonList.Select(_ => new SymbolInfo())];
        // Zip pairs by position, so the four amounts must be listed in the order of Infos.
        foreach ((PickInfo info, long coin) in Infos.Zip([grand, major, minor, mini]))
        {
            info.coin = coin;
            info.jackpotText.SetNumber(coin, true, AmountTime, EasingFunction.Ease.Linear);
            info.jackpotSkel.SetAnimation(0, info.name + Idle, true);
        }
        this.enableAutoPlay = enableAutoPlay;
        this.jackpotIndex = jackpotIndex;
        this.onFinishStart = onFinishStart;
        this.onFinishEnd = onFinishEnd;
        jackpotPickList = new(Kinds, jackpotIndex, Needed);
        StartRoutine(BlowBubbles());
    }

    public void OnBubbleButtonClick(Button button, int index)
    {
        if (autoPlayState == AutoPlayState.Playing)
            return;
        // Leaving Ready makes the waiting AutoPlay give up, so one click hands the whole round to
        // the player.
        autoPlayState = AutoPlayState.None;
        Select(index);
    }

    IEnumerator BlowBubbles()
    {
        yield return Wait.Seconds(bubbleIntroDelay);
        foreach (Button button in bubbleButtonList)
        {
            button.SceneObject.SetActive(true);
            (Chance.Value < 0.5f ? bubbleAppearedSFX1 : bubbleAppearedSFX2).Play();
            yield return Wait.Seconds(bubbleIntroInterval);
        }
        // Select ignores picks until this is set, so a bubble clicked while others are still
        // rising does not open.
        isPlay = true;
        topResult.SetActive(false);
        topPick.SetActive(true);
        bubbleIdleRoutine = StartRoutine(StirBubbles());
        autoPlayState = enableAutoPlay ? AutoPlayState.Ready : AutoPlayState.None;
        if (enableAutoPlay)
            yield return AutoPlay();
    }

    IEnumerator AutoPlay()
    {
        // Counts frame time up to autoPlayDelay, 10 seconds by default, and ends early once a
        // click has set the state to None.
        for (float time = 0; time < autoPlayDelay && autoPlayState != AutoPlayState.None; time += Clock.Delta)
            yield return null;
        if (autoPlayState == AutoPlayState.None)
            yield break;
        autoPlayState = AutoPlayState.Playing;
        List<int> order = [.. Enumerable.Range(0, bubbleButtonList.Length)];
        Chance.Shuffle(order);
        // Every index is tried within one frame. Select itself skips bubbles that are already open
        // and, once the draw is over, all that remain.
        order.ForEach(Select);
    }

    IEnumerator StirBubbles()
    {
        // The copy is shuffled in place of bubbleSkelList, which must stay in step with the
        // buttons.
        List<SkeletonGraphic> bubbles = [.. bubbleSkelList];
        while (true)
        {
            Chance.Shuffle(bubbles);
            yield return Wait.Seconds(Chance.Range(bubbleIdleAnimDelay.X, bubbleIdleAnimDelay.Y));
            // Filtering before Take keeps popped bubbles from using up places. The cast drops the
            // fraction, so a draw of 3.7 stirs three bubbles, or fewer if fewer are left.
            foreach (SkeletonGraphic bubble in bubbles.Where(bubble => bubble.SceneObject.ActiveInHierarchy).Take((int)Chance.Range(bubbleIdleAnimCount.X, bubbleIdleAnimCount.Y)))
                bubble.SetAnimation(0, BubbleMove, false);
        }
    }

    void Select(int index)
    {
        // An opened bubble has a kind of 0 or more. Without this check a repeated pick would draw
        // again and overwrite its entry.
        if (isFinish || !isPlay || pickSymbolList[index].jpIndex >= 0)
            return;
        bubbleSelectSFX.Play();
        int kind = jackpotPickList.Draw().Kind;
        Reveal(index, kind);
        Infos[kind].Play(Infos[kind].jackpotSkel, Found, Idle);
        // Asked after the draw, so only the completing pick gets here; later ones are turned away
        // by the first check.
        if (isFinish)
            StartRoutine(Finish());
    }

    void Reveal(int index, int kind)
    {
        PickInfo info = Infos[kind];
        SkeletonGraphic symbol = info.symbolPool.Get();
        info.symbolList.Add(symbol);
        bubbleButtonList[index].SceneObject.SetActive(false);
        symbol.Transform.SetParent(symbolRoot, false);
        // The bubble's local position is reused under symbolRoot, so the two line up only if
        // symbolRoot and the buttons' parent share the same local space.
        symbol.Transform.LocalPosition = bubbleButtonList[index].Transform.LocalPosition with { Z = 0 };
        symbol.Initialize(true);
        info.Play(symbol, Picked, Collected);
        pickSymbolList[index] = new() { jpIndex = kind, symbol = symbol };
    }

    /// <summary>One kind of jackpot. Its animations begin with its name.</summary>
    [AuthoredRecord]
    public sealed class PickInfo
    {
        public string name = "";
        public Text jackpotText;
        public SkeletonGraphic jackpotSkel;
        public SkeletonGraphic symbolTemplate;
        [NotAuthored] public long coin;
        [NotAuthored] public SceneObjectPool<SkeletonGraphic> symbolPool = null!;
        [NotAuthored] public List<SkeletonGraphic> symbolList = [];

        public void Play(SkeletonGraphic figure, string once, string looped)
        {
            // The looped animation is queued behind the single one on the same track. With the
            // name "x", Picked and Collected give "x_pick" once and then "x_collect" over and
            // over.
            figure.SetAnimation(0, name + once, false);
            figure.AddAnimation(0, name + looped, true);
        }

        public void Reset()
        {
            jackpotText.SetNumber(0, false);
            jackpotText.SceneObject.SetActive(true);
            // A skeleton that has no animation state yet cannot take an animation, so it is passed
            // over.
            if (jackpotSkel.State is not null)
                jackpotSkel.SetAnimation(0, name + Idle, true);
            foreach (SkeletonGraphic symbol in symbolList)
            {
                // The pool hands the same symbols out again, so any tint is taken off before they
                // go back.
                symbol.color = Color.White;
                symbolPool.Return(symbol);
            }
            // Emptied so that the next Reset does not return the same symbols to the pool twice.
            symbolList.Clear();
        }
    }

    sealed class SymbolInfo
    {
        public int jpIndex = -1;
        public SkeletonGraphic? symbol;
    }
}
