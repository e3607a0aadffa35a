namespace Keltro.Popup;

using Keltro.Game;
using Pelmora.Engine;

partial class PaytablePopup
{
    /// <summary>One picture, which slides in and out.</summary>
    public sealed class Page : Component
    {
        Image image = null!;
        SceneObject? prizes;

        public static Page Create(Transform parent)
        {
            Page page = new SceneObject("Page", parent, rect: true).AddComponent<Page>();
            page.image = new SceneObject("Image", page.Transform, rect: true).AddComponent<Image>();
            page.Clear();
            return page;
        }

        public void Show(PaytableInfo.Item item, long totalBet)
        {
            Clear();
            image.Sprite = item.texure;
            image.SetNativeSize();
            image.SceneObject.SetActive(true);
            prizes = item.prizes?.Copy(image.Transform);
            foreach (PaytablePrize prize in prizes?.GetComponentsInChildren<PaytablePrize>() ?? [])
                prize.Show(totalBet);
        }

        public void Clear()
        {
            prizes?.Destroy();
            prizes = null;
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
