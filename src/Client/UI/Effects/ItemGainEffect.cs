namespace Keltro.Effect;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>Items that spring out of the place where something was won and fly to the place where it is counted.</summary>
public sealed partial class ItemGainEffect : Effect
{
    public const int DEFAULT_ITEM_COUNT = 15;
    const int ItemsAtFirst = 10;
    const float SpreadDuration = 1.1f;

    /// <summary>What an item is copied from.</summary>
    public SceneObject refernceObject;
    public Curve sizeOverLifetime = Curve.Linear(0, 1, 1, 1);
    public float moveDuration = 1;

    /// <summary>The items first spring outwards, and leave one after another.</summary>
    public bool useSpread = true;
    public SoundPlayer? spreadSFX;
    public AutoRotationType autoRatation;

    /// <summary>Items that turn with the path turn in the plane only.</summary>
    public bool twoDMode = true;
    public SceneObject? beginningEffect;
    public SoundPlayer? firstArrivedSFX;
    public SceneObject? firstArrivedEffect;

    /// <summary>How long after the first arrival the effect ends at the earliest.</summary>
    public float firstArrivedEffectDuration;

    readonly List<Follower?> followerList = [];
    BezierPath path;
    SceneObjectPool<Follower> followerPool;
    int itemCount;
    Vector2 startPosition;
    Vector2 endPosition;
    Transform? scaleTarget;
    float canvasScale = 1;
    Action<ItemGainEffect>? onBegin;
    Action? onFirstItemArrived;
    Action? onItemArrived;
    bool hasFirstArrived;
    float firstArrivedTime;

    public enum AutoRotationType
    {
        None,
        Path,

        /// <summary>The items straighten up on their way.</summary>
        Zero,
    }

    /// <summary>The items of this flight in their order; empty where one has landed.</summary>
    public IReadOnlyList<Follower?> FollowerList => followerList;

    public void Play(
        int count, Vector2 start, Vector2 end, Transform? scaleTarget = null, Action<ItemGainEffect>? onBegin = null,
        Action<CompleteType>? onComplete = null, Action? onFirstItemArrived = null, Action? onItemArrived = null)
    {
        startPosition = start;
        endPosition = end;
        this.onBegin = onBegin;
        this.onFirstItemArrived = onFirstItemArrived;
        this.onItemArrived = onItemArrived;
        this.scaleTarget = scaleTarget;
        canvasScale = scaleTarget is RectTransform ? 100 : 1;
        itemCount = count;
        ShowAt(beginningEffect, start);
        if (useSpread)
            spreadSFX.OrNull()?.Play();
        Play(onComplete);
    }

    public void Play(
        Vector2 start, Vector2 end, Action<ItemGainEffect>? onBegin = null,
        Action<CompleteType>? onComplete = null, Action? onFirstItemArrived = null, Action? onItemArrived = null) =>
        Play(DEFAULT_ITEM_COUNT, start, end, null, onBegin, onComplete, onFirstItemArrived, onItemArrived);

    protected override void Awake()
    {
        HideExtras();
        foreach (SoundPlayer? player in (ReadOnlySpan<SoundPlayer?>)[spreadSFX, firstArrivedSFX])
            if (player.Exists())
                player.triggerType = AudioTriggerType.None;
        SceneObject poolRoot = new("FollowePoolRoot", Transform, rect: true);
        followerPool = new SceneObjectPool<Follower>(poolRoot, ItemsAtFirst, CreateFollower, autoPooling: true, autoActivating: true);
    }

    protected override void OnDisable() => HideExtras();

    protected override IEnumerator OnPlay()
    {
        LayOut();
        onBegin?.Invoke(this);
        bool isFlying;
        do
        {
            isFlying = MoveItems();
            yield return null;
        }
        while (isFlying);
        while (Clock.Now - firstArrivedTime < firstArrivedEffectDuration)
            yield return null;
    }

    /// <summary>What the items bring is booked with the first arrival, so it counts as arrived.</summary>
    protected override void OnStop()
    {
        ReturnItems();
        if (hasFirstArrived)
            return;
        hasFirstArrived = true;
        onFirstItemArrived?.Invoke();
    }

    void ReturnItems()
    {
        foreach (Follower? item in followerList)
            if (item.Exists())
                Return(item);
        followerList.Clear();
    }

    void Return(Follower item)
    {
        Tweens.Kill(item.Transform);
        followerPool.Return(item);
    }

    Follower CreateFollower() => refernceObject.Copy().AddComponent<Follower>();

    void HideExtras()
    {
        beginningEffect.OrNull()?.SetActive(false);
        firstArrivedEffect.OrNull()?.SetActive(false);
    }

    static void ShowAt(SceneObject? extra, Vector2 position)
    {
        if (!extra.Exists())
            return;
        extra.Transform.Position = new Vector3(position, 0);
        extra.SetActive(true);
    }
}
