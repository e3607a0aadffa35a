namespace Keltro.Lobby;

using System.Numerics;
using Keltro.Popup;
using Pelmora.Engine;
using SlotGame;

/// <summary>The picture of a kind in the inventory, with its number.</summary>
public class InventoryIconContainer : Component, IPointerDown, IPointerClick
{
    public const string NewMark = "New", DetailButton = "DetailButton";

    const float Pressed = 0.8f, Popped = 1.2f;

    public VisibleToggle detailButtonToggle;
    public Image iconImage;
    public Text countText;

    Action? onIconClick, onDetailClick;
    int count;

    public void OnPointerDown(PointerEvent e) => Bounce(iconImage.Transform, Pressed);

    public void OnPointerClick(PointerEvent e) => onIconClick?.Invoke();

    public void OnDetailClick()
    {
        onDetailClick?.Invoke();
        InventoryPopup.LogButton(InventoryPopup.Logged.Detail);
    }

    public void SetCount(int count, float delay)
    {
        if (count >= this.count)
            Bounce(iconImage.Transform, Popped);
        this.count = count;
        if (delay <= 0)
        {
            UpdateCountText(count);
            return;
        }
        Tweens.Delay(delay, () =>
        {
            // More may have come or gone meanwhile.
            UpdateCountText(this.count);
            Bounce(countText.Transform, Popped);
        }).SetTarget(this);
    }

    public void UpdateCountText(int count) => countText.Content = $"x{count}";

    public void SetNew(bool value) => detailButtonToggle.TurnOnByNameInMultiple(value ? NewMark : DetailButton);

    public void SetIcon(Sprite? sprite) => iconImage.Sprite = sprite;

    public void WaitToClick(Action? onIconClick, Action? onDetailClick)
    {
        this.onIconClick = onIconClick;
        this.onDetailClick = onDetailClick;
    }

    public void Clear()
    {
        count = 0;
        SetIcon(null);
        WaitToClick(null, null);
    }

    /// <summary>Snaps to a size, and springs back.</summary>
    internal static void Bounce(Transform part, float scale)
    {
        Tweens.Kill(part);
        part.LocalScale = Vector3.One;
        new Sequence().Append(part.TweenScale(scale, 0.08f)).Append(part.TweenScale(1, 0.4f).SetEase(Ease.OutBack)).SetTarget(part);
    }
}
