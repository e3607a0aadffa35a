/*
 * Moves the sponge over the glass and plays scratching sounds. Pointer events pass through Follow,
 * which rejects those that don't count and otherwise sets targetEraserPos; Update then draws the
 * sponge there, and CheckSwipe compares the same point with the start of the swipe. While
 * blockPanel is active both events and motion rest.
 */
namespace Keltro.Lobby;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

partial class CleanBonusView : IPointerDown, IDragBegin, IDrag, IDragEnd
{
    public Transform eraser;
    public float eraserDecelateValue = 0.5f;
    public SoundPlayer[] scratchSfxPlayers = [];
    public float eraserAngleForce = 12;
    public float eraserAngleFriction = 0.83f;
    public float swipeThreshold = 0.5f;

    Vector3 targetEraserPos, targetEraserPosBefore;
    /// <summary>Where the swipe began that is being measured.</summary>
    Vector3 fingerUp;
    SwipeDirection swipeDirection;
    int scratchSfxIndex;
    bool isDragging, isPointerDown;
    float eraserAngle;

    public enum SwipeDirection
    {
        None = 0,
        Up = 1,
        Down = 2,
        Left = 3,
        Right = 4,
    }

    public void OnPointerDown(PointerEvent e)
    {
        if (!Follow(e))
            return;
        startText.SetActive(false);
        // Puts the sponge under the finger without gliding, and levels the position before, so
        // that the jump doesn't tilt it.
        eraser.Position = targetEraserPosBefore = targetEraserPos;
        // Stays set after the finger has left, until Initialize clears it: the sponge sways by
        // itself only before the first touch.
        isPointerDown = true;
    }

    public void OnDragBegin(PointerEvent e)
    {
        if (!Follow(e))
            return;
        fingerUp = targetEraserPos;
        isDragging = true;
    }

    public void OnDrag(PointerEvent e)
    {
        if (isDragging && Follow(e))
            CheckSwipe();
    }

    public void OnDragEnd(PointerEvent e)
    {
        if (!Follow(e))
            return;
        isDragging = false;
        CheckSwipe();
    }

    public void OnSwipe(SwipeDirection direction)
    {
        // Sounds only on a change of direction; the last one is remembered beyond the end of a
        // drag.
        if (direction == swipeDirection)
            return;
        swipeDirection = direction;
        PlayScratchSFX();
    }

    /// <summary>
    /// Takes the players in turn, so with three of them 0, 1, 2, 0. Needs at least one.
    /// </summary>
    public void PlayScratchSFX()
    {
        scratchSfxPlayers[scratchSfxIndex].Play();
        scratchSfxIndex = (scratchSfxIndex + 1) % scratchSfxPlayers.Length;
    }

    protected override void Update()
    {
        if (!blockPanel.ActiveSelf)
            UpdateEraser();
    }

    /// <summary>Sends the sponge to a touch that counts.</summary>
    bool Follow(PointerEvent e)
    {
        // The conversion comes last, so a touch that is turned down leaves targetEraserPos as it
        // was.
        if (blockPanel.ActiveSelf || e.Button != MouseButton.Left || !scratchSurface.inputEnabled || !Pointers.ToLocal(RectTransform, e.Position, e.PressCamera, out Vector2 local))
            return false;
        targetEraserPos = Transform.TransformPoint(new Vector3(local, 0));
        return true;
    }

    void UpdateEraser()
    {
        // At 0.5 each call covers half of the way that remains.
        eraser.Position = Vector3.Lerp(eraser.Position, targetEraserPos, eraserDecelateValue);
        if (isPointerDown)
        {
            // Tilts against the sideways motion since the last call, then damps: from 0, a step of
            // 1 to the right gives (0 - 12) * 0.83 = -9.96, and about -8.27 in the next call if
            // the finger rests. Below 1 degree it drops to 0 rather than trembling on.
            eraserAngle = (eraserAngle - (targetEraserPos.X - targetEraserPosBefore.X) * eraserAngleForce) * eraserAngleFriction;
            if (Math.Abs(eraserAngle) < 1)
                eraserAngle = 0;
            targetEraserPosBefore = targetEraserPos;
        }
        else
        {
            eraserAngle = eraserAngleForce * MathF.Sin(2 * Clock.Now);
        }
        eraser.LocalEuler = new Vector3(0, 0, eraserAngle);
    }

    void CheckSwipe()
    {
        Vector3 way = targetEraserPos - fingerUp, length = Vector3.Abs(way);
        // Too short a way, or an exact diagonal, decides nothing, and the start is kept, so slow
        // strokes add up until they count.
        if (Math.Max(length.X, length.Y) <= swipeThreshold || length.X == length.Y)
            return;
        // The longer axis decides: a way of (0.6, -0.2) is Right.
        if (length.Y > length.X)
            OnSwipe(way.Y > 0 ? SwipeDirection.Up : SwipeDirection.Down);
        else
            OnSwipe(way.X > 0 ? SwipeDirection.Right : SwipeDirection.Left);
        // The next swipe is measured from here, so that a turn back within the same drag is
        // noticed.
        fingerUp = targetEraserPos;
    }
}
