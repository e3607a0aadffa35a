/*
 * Plays one bonus from its appearance to its arrival. Play resets the view, which is used again
 * and again, picks the item for the kind and switches the animator's object on. An event of the
 * animation then calls Collect, which tells the caller to go on and starts the flight: a swarm of
 * pieces for pearls and tickets, the item itself for fish and swimmers. The second callback comes
 * on arrival. Awake must have run before Play, because it stores the place to which the item
 * returns.
 */
namespace Keltro.Game;

using System.Numerics;
using Keltro.Effect;
using Keltro.Ocean;
using Keltro.User;
using Keltro.Util;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Sound;
using RandomBonusType = RandomBonus.RandomBonusType;

/// <summary>One bonus that comes up over the machine and flies off when its animation says so.</summary>
public class RandomBonusView : Component
{
    /// <summary>Its object is there only while the view plays, so that the animation begins anew each time.</summary>
    public Animator animator;

    /// <summary>Its first event is the moment to collect, for which the reels wait.</summary>
    public AnimationEventTrigger animationEventTrigger;
    public Text earnText;
    public Text prefixText;

    /// <summary>Carries the item.</summary>
    public CurveMovement itemEffect;
    public int pearlTicketEffectCount = 10;

    /// <summary>One for each kind.</summary>
    public RandomBonusItem[] items = [];
    public SoundPlayer fishCollectSFX;

    /// <summary>
    /// Lets only the first event of a play through, since a second would call onCollect again and
    /// start another flight.
    /// </summary>
    bool collectTrigger;
    Action? onCollect;
    Action? onComplete;
    Transform itemEffectParent;
    Vector3 itemEffectLocalPosition;
    Vector2 endPosition;
    RandomBonusType bonusType;
    RandomBonusItem? currentItem;

    public void Play(RandomBonusType bonusType, int id, long value, Vector2 endPosition, Action? onCollect, Action? onComplete)
    {
        this.bonusType = bonusType;
        this.endPosition = endPosition;
        this.onCollect = onCollect;
        this.onComplete = onComplete;
        collectTrigger = false;

        // Undoes what the last flight left behind: FlyPieces hides the item, and FlyItem moves it
        // to another parent and shrinks it. Move and tween are stopped first, or they would go on
        // pulling at the item.
        itemEffect.SceneObject.SetActive(true);
        itemEffect.Stop();
        Tweens.Kill(itemEffect.Transform);
        // The parent comes first, because the stored position is local to it.
        itemEffect.Transform.SetParent(itemEffectParent, false);
        itemEffect.Transform.LocalPosition = itemEffectLocalPosition;
        animator.SceneObject.SetActive(true);

        currentItem = null;
        foreach (RandomBonusItem item in items)
        {
            bool isCurrent = item.bonusType == bonusType;
            item.root.SetActive(isCurrent);
            if (isCurrent)
                Show(item, id, value);
        }
        // The start size goes to width and height alike. With no item for this kind the scale is
        // 1, so the shrunken size of an earlier flight doesn't stay.
        itemEffect.Transform.LocalScale = new Vector3(new Vector2(currentItem?.startSize ?? 1), 1);
    }

    protected override void Awake()
    {
        itemEffectParent = itemEffect.Transform.Parent!;
        itemEffectLocalPosition = itemEffect.Transform.LocalPosition;
        animator.SceneObject.SetActive(false);
        animationEventTrigger.onTrigger.Add(Collect);
    }

    protected override void OnDisable() => collectTrigger = false;

    void Show(RandomBonusItem item, int id, long value)
    {
        currentItem = item;
        prefixText.Content = item.prefix;
        earnText.Content = value.ToComma();
        // Pearls and tickets keep the picture they were set up with, and the id isn't used for
        // them.
        if (!item.image.Exists() || bonusType is not (RandomBonusType.Fish or RandomBonusType.Swimmer))
            return;
        Sprite? icon = FishIconSystem.Instance.GetFishIcon(bonusType == RandomBonusType.Fish ? SeaItemType.f : SeaItemType.s, id);
        // Without an icon the picture is hidden, but prefix and amount still show. A later fish
        // that has an icon switches it on again.
        item.image.SceneObject.SetActive(icon is not null);
        if (icon is null)
            return;
        item.image.Sprite = icon;
        item.image.SetNativeSize();
    }

    void Collect()
    {
        if (collectTrigger)
            return;
        collectTrigger = true;
        // Called before the flight starts, so the spin doesn't wait for the arrival.
        onCollect?.Invoke();
        if (bonusType is RandomBonusType.Pearl or RandomBonusType.Ticket)
            FlyPieces();
        else
            FlyItem();
    }

    void FlyPieces()
    {
        // Taken before the item is hidden; the pieces start where it was.
        Vector2 start = new(itemEffect.Transform.Position.X, itemEffect.Transform.Position.Y);
        itemEffect.SceneObject.SetActive(false);
        // Completion comes with the first piece, so the view may already be back in its pool while
        // the others are still flying.
        if (bonusType == RandomBonusType.Pearl)
            EffectSystem.Instance.Pearl(pearlTicketEffectCount, start, endPosition, onFirstArrived: onComplete);
        else
            EffectSystem.Instance.Ticket(pearlTicketEffectCount, start, endPosition, onFirstArrived: onComplete);
    }

    void FlyItem()
    {
        fishCollectSFX.Play();
        Transform item = itemEffect.Transform;
        // Keeps its place in the world, so the item doesn't jump when it changes parents.
        item.SetParent(Transform, true);
        // Runs as long as the move, so the item reaches its end size as it arrives, by default
        // going from 1 to 0.3.
        if (currentItem is { } look)
            item.TweenScale(new Vector3(look.endSize, look.endSize, 1), itemEffect.duration).SetEase(look.moveEase);
        // The target has only X and Y; the item keeps its own depth.
        itemEffect.Move(new Vector3(endPosition, item.Position.Z), () =>
        {
            onComplete?.Invoke();
            animator.SceneObject.SetActive(false);
        });
    }

    /// <summary>How one kind looks.</summary>
    [AuthoredRecord]
    public class RandomBonusItem
    {
        /// <summary>
        /// Play shows the items whose kind matches and hides the rest. If two match, the later one
        /// sets texts and sizes.
        /// </summary>
        public RandomBonusType bonusType;
        public SceneObject root;

        /// <summary>For fish and swimmers, which have pictures of their own.</summary>
        public Image? image;

        /// <summary>Before the amount.</summary>
        public string prefix = "";
        public float startSize = 1;
        public float endSize = 0.3f;
        public Curve moveEase = Curve.EaseInOut();
    }
}
