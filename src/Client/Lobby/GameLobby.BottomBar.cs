/*
 * Slides the bottom bar between two anchored places, or puts it there at once without animation.
 * SetupBottomUI has to run first and while the bar stands at its shown place, since it reads that
 * place and derives the hidden one from it. Showing switches the bar on before it moves; hiding
 * switches it off once it has arrived.
 */
namespace Keltro.Lobby;

using System.Numerics;
using Pelmora.Engine;

/// <summary>How the bottom bar comes up and goes down.</summary>
partial class GameLobby
{
    public float showBottomUIDelay = 0.2f;
    public float showBottomUIDuration = 0.4f;
    public Ease showBottomUIEase = Ease.OutBack;
    public float hideBottomUIDistance = 160;
    public float hideBottomUIDuration = 0.3f;
    public Ease hideBottomUIEase = Ease.InBack;

    /// <summary>From the lower edge of the screen, whatever shape the window gets.</summary>
    Vector2 bottomUIShowLocalPos;
    Vector2 bottomUIHideLocalPos;

    public void SetupBottomUI()
    {
        // The sign of the authored distance doesn't matter: 160 and -160 both put the hidden place
        // 160 below the shown one.
        hideBottomUIDistance = MathF.Abs(hideBottomUIDistance);
        bottomUIShowLocalPos = bottomUI.CachedTransform.AnchoredPosition;
        bottomUIHideLocalPos = bottomUIShowLocalPos - new Vector2(0, hideBottomUIDistance);
        bottomUI.ResetFeatureDisplays();
    }

    public void ShowBottomUI(bool animation)
    {
        canvas.Enabled = true;
        bottomUI.SceneObject.SetActive(true);
        // Drops a hide under way, whose Finish would otherwise switch off the bar just shown.
        Tweens.Kill(bottomUI.CachedTransform);
        if (animation)
            bottomUI.CachedTransform.TweenAnchored(bottomUIShowLocalPos, showBottomUIDuration).SetEase(showBottomUIEase).SetDelay(showBottomUIDelay);
        else
            bottomUI.CachedTransform.AnchoredPosition = bottomUIShowLocalPos;
        bottomUI.ShowFeatureDisplays();
    }

    public void HideBottomUI(bool animation)
    {
        Tweens.Kill(bottomUI.CachedTransform);
        if (animation)
        {
            bottomUI.CachedTransform.TweenAnchored(bottomUIHideLocalPos, hideBottomUIDuration).SetEase(hideBottomUIEase).OnComplete(Finish);
            return;
        }
        bottomUI.CachedTransform.AnchoredPosition = bottomUIHideLocalPos;
        Finish();

        void Finish()
        {
            bottomUI.SceneObject.SetActive(false);
            bottomUI.HideFeatureDisplays();
        }
    }
}
