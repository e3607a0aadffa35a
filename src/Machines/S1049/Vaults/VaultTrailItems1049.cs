/*
 * Lets a row of coins follow a trail. The group watches the trail's object at the end of each
 * frame, and when it turns from inactive to active it hands start and destination to its items.
 * Each item takes a new random look, waits for its own delay and then flies, hiding itself on
 * arrival. A separate component watches how far a target has moved from where it began and
 * switches the sorting order of sprites accordingly.
 */
namespace SlotGame.Machine.S1049;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>Sends coins after a trail, one after the other, whenever that sets out.</summary>
public sealed class VaultTrailItemGroup1049 : Component
{
    public CurveMovement target;
    public float interval = 0.1f;

    List<VaultTrailItem1049> items = [];
    bool isOn;

    public void PlayItems(Vector3 start, Vector3 end) => items.ForEach(item => item.Play(start, end));

    protected override void Awake()
    {
        // Inactive items are included. Their own delay is overwritten by their place in the list:
        // at an interval of 0.1 the third coin waits 0.2 seconds.
        items = GetComponentsInChildren<VaultTrailItem1049>(true);
        for (int i = 0; i < items.Count; i++)
            items[i].delay = interval * i;
    }

    protected override void OnEnable() => StartRoutine(Watch());

    IEnumerator Watch()
    {
        // A trail that is already active when the group is enabled thus counts as setting out.
        isOn = false;
        while (true)
        {
            // By the end of the frame, whoever activated the trail has had the chance to give it
            // its position and destination.
            yield return Wait.EndOfFrame;
            if (!isOn && target.SceneObject.ActiveSelf)
                PlayItems(target.Transform.Position, target.CurrentTargetPosition);
            isOn = target.SceneObject.ActiveSelf;
        }
    }
}

/// <summary>One of those coins. It looks a little different on every flight.</summary>
public sealed class VaultTrailItem1049 : Component
{
    public Transform target;
    public CurveMovement curveMovement;
    public Sprite[] displaySpriteList = [];

    /// <summary>The animation of what flies shows it.</summary>
    public SpriteRenderer display;

    public SortingBounds1049 sortingBounds;
    public float delay;
    public float rotationRangeMin = -1;
    public float rotationRangeMax = 1;
    public float scaleRangeMin = 0.8f;
    public float scaleRangeMax = 1.2f;
    public float offsetRangeMin = -0.15f;
    public float offsetRangeMax = 0.15f;

    public void Play(Vector3 start, Vector3 end)
    {
        curveMovement.Transform.Position = start;
        // Hidden until Fly starts it, so the coin isn't seen waiting at the start.
        curveMovement.SceneObject.SetActive(false);
        sortingBounds.target = target;
        Transform.Position = target.Position;
        display.Transform.LocalEuler = new Vector3(0, 0, Chance.Range(rotationRangeMin, rotationRangeMax));
        // One number fills all the axes, so the coin keeps its proportions, whereas the offset
        // below is drawn separately for x and y.
        display.Transform.LocalScale = new Vector3(Chance.Range(scaleRangeMin, scaleRangeMax));
        display.Transform.LocalPosition = new Vector3(Chance.Range(offsetRangeMin, offsetRangeMax), Chance.Range(offsetRangeMin, offsetRangeMax), 0);
        display.Sprite = Chance.Pick(displaySpriteList);
        display.SceneObject.SetActive(false);
        StartRoutine(Fly(end));
    }

    protected override void OnEnable() => curveMovement.SceneObject.SetActive(false);

    IEnumerator Fly(Vector3 end)
    {
        if (delay > 0)
            yield return Wait.Seconds(delay);
        curveMovement.SceneObject.SetActive(true);
        curveMovement.Move(end, () => curveMovement.SceneObject.SetActive(false));
    }
}

/// <summary>Lifts sprites to another order once their target has left the box in which it began.</summary>
public sealed class SortingBounds1049 : Component
{
    public Transform target;
    public Vector2 bounds = Vector2.One;
    public Info[] infoList = [];

    Vector2? startPos;

    protected override void Awake()
    {
        // Read before LateUpdate first changes the orders, as this is what the sprites return to.
        foreach (Info info in infoList)
            info.defaultSortingOrder = info.sprite.SortingOrder;
    }

    /// <summary>
    /// The next time it is enabled, the box is laid around the new starting place.
    /// </summary>
    protected override void OnDisable() => startPos = null;

    protected override void LateUpdate()
    {
        // The first frame stores the place itself, so the distance is zero and the sprites begin
        // inside.
        Vector2 place = target.LocalPosition.AsVector2(), way = Vector2.Abs(place - (startPos ??= place));
        // Bounds are the full size of the box, so half counts in each direction: at a width of 1,
        // moving 0.5 is still inside and 0.6 is not.
        bool isInside = way.X <= bounds.X / 2 && way.Y <= bounds.Y / 2;
        foreach (Info info in infoList)
            info.sprite.SortingOrder = isInside ? info.defaultSortingOrder : info.sortingOrder;
    }

    [AuthoredRecord]
    public sealed class Info
    {
        public SpriteRenderer sprite;
        public int sortingOrder;
        [NotAuthored] public int defaultSortingOrder;
    }
}
