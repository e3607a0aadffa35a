/*
 * Shows one picture in a round window and passes a press on to the page that owns it. Setup asks
 * for the picture by address or by number, and SetPicture fades it in over the default image once
 * it has come. Slots are used again for other pictures, so Clear has to run before each Setup.
 */
namespace Keltro.Popup;

using System.Numerics;
using Keltro.Net;
using Pelmora.Engine;
using SlotGame;

/// <summary>One picture to choose.</summary>
public class GameProfilePopupEditIconPageItem : Component, IPointerClick
{
    const float FadeTime = 0.3f;

    public Image defaultImage;
    public Image pictureImage;
    public VisibleToggle visibleToggle;

    Action<int>? onItemClick;

    public enum VisibleState
    {
        Choice = 0,
        Now = 1,
        Default = 2,
    }

    public int ItemIndex { get; private set; }

    public UserIconInfo Info { get; private set; }

    public VisibleState DefaultVisibleState { get; private set; }

    public void Setup(int itemIndex, UserIconInfo info, Action<int> onItemClick)
    {
        ItemIndex = itemIndex;
        Info = info;
        this.onItemClick = onItemClick;
        // An empty address means that the picture goes by its number.
        if (info.url.Length == 0)
            ProfileIconSystem.Instance.GetAsync(info.pic, Take);
        else
            DownloadSystem.Instance.GetSprite(info.url, Take, useCache: true);

        void Take(Sprite? picture)
        {
            // The answer may come after the slot is gone or has been given another picture. The
            // two infos are compared by value, and a late picture is dropped.
            if (this.Exists() && Info == info)
                SetPicture(picture);
        }
    }

    public void Clear()
    {
        defaultImage.SceneObject.SetActive(true);
        pictureImage.SceneObject.SetActive(false);
        // This info is never current, and an answer still on its way no longer matches it.
        Info = new("", -1);
        onItemClick = null;
    }

    /// <summary>
    /// The toggle is found by the name of the enum member, so renaming a member changes what is
    /// looked up.
    /// </summary>
    public void SetVisibleState(VisibleState state) => visibleToggle.TurnOnByNameInMultiple(state.ToString());

    public void SetDefaultVisibleState(VisibleState state)
    {
        DefaultVisibleState = state;
        SetVisibleState(state);
    }

    public void SetPicture(Sprite? sprite)
    {
        pictureImage.Sprite = sprite;
        // The fade starts from transparent. Without a sprite the method ends here, and the default
        // image stays as it was.
        pictureImage.Color = Color.White.WithAlpha(0);
        if (sprite is null)
            return;
        defaultImage.SceneObject.SetActive(false);
        pictureImage.SceneObject.SetActive(true);
        pictureImage.TweenFade(1, FadeTime);

        // A picture that isn't square fills the round window with its shorter side.
        float scale = MathF.Max(sprite.Size.X / sprite.Size.Y, sprite.Size.Y / sprite.Size.X);
        // A picture of 200 by 100 gives the greater of 2 and 0.5, so it is drawn at twice the
        // size.
        pictureImage.Transform.LocalScale = new Vector3(scale, scale, 1);
    }

    public void OnPointerClick(PointerEvent e) => onItemClick?.Invoke(ItemIndex);
}
