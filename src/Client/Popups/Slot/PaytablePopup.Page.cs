namespace Keltro.Popup;

using Pelmora.Engine;

partial class PaytablePopup
{
    /// <summary>One picture, which slides in and out.</summary>
    public sealed class Page : Component
    {
        Image image = null!;

        public static Page Create(Transform parent)
        {
            Page page = new SceneObject("Page", parent, rect: true).AddComponent<Page>();
            page.image = new SceneObject("Image", page.Transform, rect: true).AddComponent<Image>();
            page.Clear();
            return page;
        }

        public void Show(Sprite picture)
        {
            image.Sprite = picture;
            image.SetNativeSize();
            image.SceneObject.SetActive(true);
        }

        public void Clear()
        {
            image.Sprite = null;
            image.SceneObject.SetActive(false);
        }

        public void Place(float x)
        {
            Tweens.Kill(RectTransform);
            RectTransform.AnchoredPosition = new(x, 0);
        }

        public Tween Slide(float x, float seconds, Curve curve)
        {
            Tweens.Kill(RectTransform);
            return RectTransform.TweenAnchoredX(x, seconds).SetEase(curve);
        }
    }
}
