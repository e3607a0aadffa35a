namespace Pelmora.Content;

using Pelmora.Engine;

partial class Cabinet<T>
{
    /// <summary>A hidden sign over the reels that bursts out with rays and coins whenever it is shown.</summary>
    /// <param name="reason">What has won it, in a few words.</param>
    /// <param name="seconds">How long it is shown. It fades before that ends.</param>
    public RectTransform AddGrandSign(string reason, float seconds)
    {
        RectTransform sign = Canvas.Box("grand").At(Layout.Center.X, Layout.Center.Y).Hidden(), body = sign.Box("body");
        body.Rays(Theme.Accent, 900);
        body.CoinFountain(30, 1000).At(0, -120);
        body.Picture(ThemeArt.Plaque(Theme), 640, 250);
        body.Label(reason, 32).At(0, 78, 560, 40);
        body.Title("GRAND", 112).At(0, 4, 520, 116);
        body.Title("JACKPOT", 48).At(0, -72, 400, 54);
        body.Animate(new Clip("Burst", seconds).Scale(body, 0.1f, 1, Ease.OutBack, 0, 0.5f).Fade(body, 1, 0, start: seconds - 0.3f));
        sign.Sound(Sounds.Jackpot).triggerType = SlotGame.Sound.AudioTriggerType.OnEnable;
        return sign;
    }
}
