/*
 * Slides the lobby's menus in and out by side and switches their shared canvas. Show and Hide
 * cover all three sides, while the methods for a single side serve callers that clear only part of
 * the view; all of them end in MenuInfo, which moves one menu between its shown and hidden place.
 * SetupMenuList must run first, since it records those places and the time that the canvas has to
 * stay on.
 */
namespace Keltro.Lobby;

using System.Numerics;
using Keltro.User;
using Pelmora.Engine;

partial class OceanLobby
{
    public enum MenuPosition
    {
        Bottom = 0,
        Left = 1,
        Right = 2,
    }

    public void Show(bool animation)
    {
        ShowCanvas();
        ShowBottomUI(animation);
        ShowLeftUI(animation);
        ShowBannerUI(animation);
        onShow.Invoke();
    }

    public void Hide(bool animation)
    {
        HideBottomUI(animation);
        HideLeftUI(animation);
        HideBannerUI(animation);
        // The canvas carries all menus, so it stays on until the slowest has slid out. onHide
        // below does not wait for that.
        if (animation)
            CallLater(nameof(HideCanvas), canvasHideTime);
        else
            HideCanvas();
        onHide.Invoke();
    }

    public void ShowBottomUI(bool animation)
    {
        ShowMenu(animation, MenuPosition.Bottom);
        // The feed view has a state of its own, so it is set up again on showing and set to Hide
        // on hiding.
        feedView.Setup();
    }

    public void HideBottomUI(bool animation)
    {
        HideMenu(animation, MenuPosition.Bottom);
        feedView.SetState(FeedViewState.Hide);
    }

    public void ShowLeftUI(bool animation) => ShowMenu(animation, MenuPosition.Left);

    public void HideLeftUI(bool animation) => HideMenu(animation, MenuPosition.Left);

    public void ShowBannerUI(bool animation) => ShowMenu(animation, MenuPosition.Right);

    public void HideBannerUI(bool animation) => HideMenu(animation, MenuPosition.Right);

    public void ShowMenu(bool animation, MenuPosition side)
    {
        // The canvas may be off after a full Hide, and even a single side needs it.
        ShowCanvas();
        foreach (MenuInfo menu in menuList.Where(menu => menu.menuPosition == side))
            menu.Show(animation);
    }

    /// <summary>
    /// Leaves the canvas on, as menus on the other sides may still be in view.
    /// </summary>
    public void HideMenu(bool animation, MenuPosition side)
    {
        foreach (MenuInfo menu in menuList.Where(menu => menu.menuPosition == side))
            menu.Hide(animation);
    }

    public void ShowCanvas()
    {
        // A hiding that is still under way would take the returning menus along.
        CancelCalls(nameof(HideCanvas));
        canvas.Enabled = true;
    }

    public void HideCanvas() => canvas.Enabled = false;

    void SetupMenuList()
    {
        foreach (MenuInfo menu in menuList)
        {
            menu.Initialize();
            // Takes the longest hideDuration: with menus of 0.25 and 0.4 seconds the canvas goes
            // off after 0.4.
            canvasHideTime = Math.Max(canvasHideTime, menu.hideDuration);
        }
        // Exactly one of the two buttons is active: the way back to the slot if there is a valid
        // last play, otherwise the game button.
        bool cameFromSlot = MyInfo.SlotGame.GetSlotPlayInfo().IsValid;
        gameButton.SetActive(!cameFromSlot);
        backToSlotButton.SetActive(cameFromSlot);
    }

    [AuthoredRecord]
    public class MenuInfo
    {
        public SceneObject menuObject;
        public MenuPosition menuPosition;
        public bool autoActivateObject = true;
        public float showDelay;
        public float showDuration = 0.4f;
        public Ease showEase = Ease.OutBack;
        public BoundEvent onShow = new();
        public float hideDistance = 220;
        public float hideDuration = 0.25f;
        public Ease hideEase = Ease.InCubic;
        public BoundEvent onHide = new();

        // Anchored, so that the menus keep to their edges when the window changes.
        Vector2 shownAt, hiddenAt;

        RectTransform Rect => (RectTransform)menuObject.Transform;

        public void Initialize()
        {
            Vector2 way = menuPosition switch { MenuPosition.Right => Vector2.UnitX, MenuPosition.Left => -Vector2.UnitX, _ => -Vector2.UnitY };
            // Must be read while the menu stands in its shown place; after a Hide the hidden place
            // would be taken for it. A left menu at x = 40 with a hideDistance of 220 gets
            // hiddenAt x = -180. Math.Abs keeps a negative distance from turning the direction
            // round.
            shownAt = Rect.AnchoredPosition;
            hiddenAt = shownAt + way * Math.Abs(hideDistance);
        }

        public void Show(bool animation)
        {
            if (autoActivateObject)
                menuObject.SetActive(true);
            onShow.Invoke();
            // A slide still under way towards hiddenAt would work against this one and end in
            // EndHiding, which switches the object off.
            Tweens.Kill(Rect);
            if (animation)
                Rect.TweenAnchored(shownAt, showDuration).SetEase(showEase).SetDelay(showDelay);
            else
                Rect.AnchoredPosition = shownAt;
        }

        public void Hide(bool animation)
        {
            Tweens.Kill(Rect);
            if (animation)
                Rect.TweenAnchored(hiddenAt, hideDuration).SetEase(hideEase).OnComplete(EndHiding);
            else
                EndHiding();
        }

        /// <summary>
        /// Both ways of hiding end here, so onHide comes only when the menu is out of view, whereas
        /// onShow comes before the slide in.
        /// </summary>
        void EndHiding()
        {
            Rect.AnchoredPosition = hiddenAt;
            if (autoActivateObject)
                menuObject.SetActive(false);
            onHide.Invoke();
        }
    }
}
