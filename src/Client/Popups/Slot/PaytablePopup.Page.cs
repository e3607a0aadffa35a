/*
 * Shows one paytable picture, with prizes that follow the current bet. Show replaces the picture
 * and copies its prizes, and Update calls WritePrizes in each frame, which does nothing until the
 * bet differs from writtenBet. Place and Slide move the page, at once or over time.
 */
namespace Keltro.Popup;

using Keltro.Game;
using Pelmora.Engine;
using SlotGame.Machine;

partial class PaytablePopup
{
    /// <summary>One picture, which slides in and out.</summary>
    public sealed class Page : Component
    {
        Image image = null!;
        SceneObject? prizes;
        SlotMachine? machine;
        long writtenBet;

        public static Page Create(Transform parent)
        {
            Page page = new SceneObject("Page", parent, rect: true).AddComponent<Page>();
            // Looked up once; without a machine the bet counts as 0.
            page.machine = SceneObject.FindFirst<SlotMachine>();
            page.image = new SceneObject("Image", page.Transform, rect: true).AddComponent<Image>();
            page.Clear();
            return page;
        }

        public void Show(PaytableInfo.Item item)
        {
            Clear();
            image.Sprite = item.texure;
            image.SetNativeSize();
            image.SceneObject.SetActive(true);
            // A copy below the image, so it moves along with the page, and Clear can destroy it
            // without touching the item's own.
            prizes = item.prizes?.Copy(image.Transform);
            WritePrizes();
        }

        public void Clear()
        {
            prizes?.Destroy();
            prizes = null;
            // Differs even from a bet of 0, so new prizes are written the first time.
            writtenBet = -1;
            image.Sprite = null;
            image.SceneObject.SetActive(false);
        }

        public void Place(float x)
        {
            // A slide still running would move the page away again.
            Tweens.Kill(RectTransform);
            RectTransform.AnchoredPosition = new(x, 0);
        }

        public Tween Slide(float x, float seconds, Curve curve)
        {
            Tweens.Kill(RectTransform);
            return RectTransform.TweenAnchoredX(x, seconds).SetEase(curve);
        }

        protected override void Update() => WritePrizes();

        /// <summary>The bet can still change below the popup: when the server is late to confirm it, or when free spins go on.</summary>
        void WritePrizes()
        {
            long totalBet = machine?.GetCurrentTotalBet() ?? 0;
            // Leaves before writtenBet is set, so a page without prizes keeps -1.
            if (prizes is null || totalBet == writtenBet)
                return;
            writtenBet = totalBet;
            // A single prize that is too long shortens all on the page.
            PaytablePrize[] written = [.. prizes.GetComponentsInChildren<PaytablePrize>()];
            // Side by side, "1M" would look less than "340,000".
            bool shortens = Array.Exists(written, prize => prize.IsTooLong(totalBet));
            foreach (PaytablePrize prize in written)
                prize.Show(totalBet, shortens);
        }
    }
}
