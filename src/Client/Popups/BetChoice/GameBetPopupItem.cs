/*
 * Shows one bet in one of four looks, chosen by menu and lock state, and answers clicks on it. Set
 * picks the look and keeps the callback; OnClick then either passes the bet to that callback or
 * animates the look that Set left in shown.
 */
namespace Keltro.Popup;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;

/// <summary>One bet to choose. A locked one tells what it takes, and shakes.</summary>
public class GameBetPopupItem : Component
{
    public Look rookie = new();
    public Look rookieLock = new();
    public Look highRoller = new();
    public Look highRollerLock = new();
    public float lockAnimDuration = 0.3f;
    public float lockAnimStrength = 1;
    public int lockAnimVibrato = 10;
    public float lockAnimRandomness = 90;
    public Ease lockAnimEase = Ease.Linear;
    public float lockIconAnimDuration = 1;
    public float lockIconStartRotate = -30;
    public Curve lockIconAnimCurve = Curve.Linear();

    Look? shown;
    bool isLock;
    Action<long>? onClick;
    long targetCoin;

    public enum ItemType
    {
        Rookie = 0,
        HighRoller = 1,
    }

    /// <param name="lockValue">Empty for a bet that can be had.</param>
    public void Set(ItemType itemType, long coin, string lockValue, Action<long>? onClick)
    {
        this.onClick = onClick;
        targetCoin = coin;
        // The text alone decides the lock; a null callback doesn't lock the item, it only makes a
        // click do nothing.
        isLock = lockValue.Length > 0;
        shown = itemType == ItemType.Rookie ? (isLock ? rookieLock : rookie) : (isLock ? highRollerLock : highRoller);
        // Goes over all four, since an item is set again at each change of the menu and its former
        // look has to go.
        foreach (Look look in (Look[])[rookie, rookieLock, highRoller, highRollerLock])
            look.content.SetActive(look == shown);
        shown.lockText.OrNull()?.Content = lockValue;
        shown.coinText.Content = coin.ToComma();
    }

    public void OnClick()
    {
        if (!isLock)
        {
            onClick?.Invoke(targetCoin);
            return;
        }
        // Only Set turns isLock on, and it assigns shown as well, so shown can't be null here.
        Transform content = shown!.content.Transform;
        // Completing the old shake puts the content back in its place; a new one started halfway
        // would take the shifted position as its rest.
        Tweens.Kill(content, complete: true);
        content.TweenShakePosition(lockAnimDuration, lockAnimStrength, lockAnimVibrato, lockAnimRandomness).SetEase(lockAnimEase);
        if (shown.lockIcon is not { } icon)
            return;
        // Needs no completing, because the rotation is set outright before the icon swings back to
        // zero.
        Tweens.Kill(icon);
        icon.LocalRotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, float.DegreesToRadians(lockIconStartRotate));
        icon.TweenLocalRotate(Vector3.Zero, lockIconAnimDuration).SetEase(lockIconAnimCurve);
    }

    [AuthoredRecord]
    public class Look
    {
        public SceneObject content;
        public Text coinText;
        public Transform? lockIcon;
        public Text? lockText;
    }
}
