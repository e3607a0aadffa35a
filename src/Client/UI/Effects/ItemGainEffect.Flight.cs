/*
 * Lays out the items of one flight and moves them frame by frame. LayOut builds the path and takes
 * the items from the pool; OnPlay then calls MoveItems once a frame until it returns false. Each
 * item goes through Spread, if that is on, then Fly and at last Land, which gives it back to the
 * pool. The item's own timers decide the stage, and currentTime serves both Spread and Fly.
 */
namespace Keltro.Effect;

using System.Numerics;
using Pelmora.Engine;

partial class ItemGainEffect
{
    /// <summary>On a canvas the items take the target's size in the interface, not its tiny size in the world.</summary>
    Vector2 TargetScale
    {
        get
        {
            if (!scaleTarget.Exists())
                return Vector2.One;
            Vector3 scale = scaleTarget.LossyScale;
            // A target scaled to 0.01 on a canvas gives 0.01 * 100 = 1.
            return new Vector2(scale.X, scale.Y) * (scaleTarget.SceneObject.ActiveInHierarchy ? canvasScale : 1);
        }
    }

    void LayOut()
    {
        Vector2 start = startPosition, end = endPosition, way = end - start;
        // From (0, 0) to (8, 4) the points are (0, 0), (0, 1), (4, 2), (8, 3) and (8, 4), so the
        // path leaves and arrives vertically.
        path = new BezierPath(
            new Vector3(start, 0),
            new Vector3(start.X, start.Y + way.Y / 4, 0),
            new Vector3(start + way / 2, 0),
            new Vector3(end.X, start.Y + way.Y * 3 / 4, 0),
            new Vector3(end, 0));

        ReturnItems();
        Vector2 scale = TargetScale;
        for (int i = 0; i < itemCount; i++)
        {
            Follower item = followerPool.Get();
            item.Transform.SetParent(Transform, false);
            item.Transform.Position = new Vector3(start, 0);
            item.Transform.LocalEuler = new Vector3(0, 0, Chance.Range(0f, 360f));
            float radius = Chance.Range(1.4f, 2f), angle = Chance.Range(0f, MathF.Tau);
            item.spreadStartPos = start;
            item.spreadEndPos = start + new Vector2(MathF.Cos(angle), MathF.Sin(angle)) * radius * scale.X;
            item.spreadDuration = SpreadDuration;
            // Item 0 leaves after 0.13 s and item 14 after 1.11 s, so early ones break off their
            // spread long before SpreadDuration is over.
            item.spreadDelay = 0.13f + 0.07f * i;
            item.currentSpreadDelay = 0;
            item.moveDuration = moveDuration;
            item.currentTime = 0;
            SetSize(item, 0);
            followerList.Add(item);
        }
        hasFirstArrived = false;
        // OnPlay measures its final wait from here, which also gives it a starting point when no
        // item ever lands.
        firstArrivedTime = Clock.Now;
    }

    /// <summary>Moves every item by a frame; false when there was none.</summary>
    bool MoveItems()
    {
        bool any = false;
        for (int i = 0; i < followerList.Count; i++)
        {
            if (followerList[i] is not { } item || !item.Exists() || !item.SceneObject.ActiveInHierarchy)
                continue;
            any = true;
            if (useSpread && item.spreadDelay > item.currentSpreadDelay)
                Spread(item);
            else if (item.currentTime >= item.moveDuration)
                Land(i, item);
            else
                Fly(item);
        }
        return any;
    }

    static void Spread(Follower item)
    {
        item.currentTime = MathF.Min(item.currentTime + Clock.Delta, item.spreadDuration);
        float share = Easing.Evaluate(Ease.OutExpo, item.currentTime / item.spreadDuration);
        item.Transform.Position = new Vector3(Vector2.Lerp(item.spreadStartPos, item.spreadEndPos, share), 0);
        item.currentSpreadDelay += Clock.Delta;
        // Fly counts from zero with the same timer.
        if (item.currentSpreadDelay >= item.spreadDelay)
            item.currentTime = 0;
    }

    /// <summary>An item leaves its place slowly, joins the path late and ends exactly where the path does.</summary>
    void Fly(Follower item)
    {
        if (autoRatation == AutoRotationType.Zero && item.currentTime == 0)
            item.Transform.TweenLocalRotate(Vector3.Zero, item.moveDuration);
        item.currentTime = MathF.Min(item.currentTime + Clock.Delta, item.moveDuration);
        float fraction = item.currentTime / item.moveDuration;
        if (autoRatation == AutoRotationType.Path)
        {
            Vector3 turn = Angles.ToEuler(Angles.LookRotation(path.DirectionAt(fraction)));
            item.Transform.Euler = twoDMode ? item.Transform.Euler with { Z = turn.X } : turn;
        }
        // Starts from where the item is now, not from its spread position, so the eased share
        // applies to the distance left in each frame.
        Vector3 place = Vector3.Lerp(item.Transform.Position, path.PointAt(fraction), Easing.Evaluate(Ease.InCirc, fraction));
        item.Transform.Position = place with { Z = 0 };
        SetSize(item, fraction);
    }

    void Land(int index, Follower item)
    {
        // Emptied rather than removed, so the indexes hold while MoveItems loops, and ReturnItems
        // can't return the item twice.
        followerList[index] = null;
        Return(item);
        if (!hasFirstArrived)
        {
            // Set before the callback, so that OnStop won't report the first arrival again if the
            // callback stops the effect.
            hasFirstArrived = true;
            firstArrivedTime = Clock.Now;
            onFirstItemArrived?.Invoke();
            firstArrivedSFX.OrNull()?.Play();
            ShowAt(firstArrivedEffect, endPosition);
        }
        onItemArrived?.Invoke();
    }

    void SetSize(Follower item, float fraction) =>
        item.Transform.LocalScale = new Vector3(sizeOverLifetime.Evaluate(fraction) * TargetScale, 1);
}
