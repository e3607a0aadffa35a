/*
 * Shows a sea's picture under a wave while the sea's data and bundle load. Initialize has to come
 * first: it stores the sea whose picture Enter asks for, and Reset clears what an earlier trip
 * left. Enter fades content and wave in together, and Exit switches the effects on, fades both out
 * and destroys the picture. Show and Hide share the content's alpha and the wave routine, so each
 * ends the other's fade before it starts its own.
 */
namespace Keltro.LoadingScreen;

using System.Collections;
using System.Numerics;
using Keltro.Ocean;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Sound;

/// <summary>The way into a sea, whose picture shows under a wave.</summary>
public sealed class OceanLoadingScreen : GaugeLoadingScreen<LoadingResult>
{
    const float EXIT_DELAY = 0.3f;

    public CanvasGroup content;
    public SoundPlayer changeSound;
    public float fadeInDuration = 0.18f;
    public float fadeOutDuration = 0.18f;
    public SceneObject thumbnailRoot;
    public SkeletonGraphic? waveSkeleton;

    /// <summary>Only to be seen as the screen goes.</summary>
    public List<SceneObject> effects = [];

    SceneObject? thumbnail;
    int seaID;
    Routine? fadingWave;

    /// <summary>
    /// Resets before the base class takes over, so that no old picture or effect shows when Enter
    /// fades in.
    /// </summary>
    public void Initialize(int seaID, Action? onComplete)
    {
        this.seaID = seaID;
        Reset();
        Initialize(onComplete);
    }

    public void Reset()
    {
        Hide(0);
        ClearThumbnail();
        SetEffectActive(false);
    }

    public void Show(float duration)
    {
        // Finishes a running fade instead of leaving it halfway. The object is switched on only
        // afterwards, since a Hide that is finished here may switch it off.
        Tweens.Kill(content, complete: true);
        content.SceneObject.SetActive(true);
        if (duration > 0)
            content.TweenFade(1, duration);
        else
            content.alpha = 1;
        FadeWave(1, duration);
    }

    public void Hide(float duration)
    {
        Tweens.Kill(content, complete: true);
        FadeWave(0, duration);
        if (duration > 0)
        {
            // The object stays active until the fade is over; switched off sooner, it would vanish
            // at once.
            content.TweenFade(0, duration).OnComplete(() => content.SceneObject.SetActive(false));
            return;
        }
        content.SceneObject.SetActive(false);
        content.alpha = 0;
    }

    /// <summary>A sea without a picture shows none.</summary>
    public void LoadThumbnail(int seaID) => SeaThumbnailSystem.Instance.Get(seaID, picture =>
    {
        // Leaves before the clearing, so a picture already shown stays. After Initialize there is
        // none, as Reset has removed it.
        if (picture is null)
            return;
        // The old picture goes only when the new one has come. From here on the screen owns the
        // new one, and ClearThumbnail destroys it.
        ClearThumbnail();
        thumbnail = picture;
        picture.Transform.SetParent(thumbnailRoot.Transform, false);
        picture.Transform.LocalPosition = Vector3.Zero;
    });

    public void ClearThumbnail()
    {
        thumbnail.OrNull()?.Destroy();
        // Forgotten as well as destroyed, so a second call finds nothing to do.
        thumbnail = null;
    }

    public void SetEffectActive(bool isOn)
    {
        foreach (SceneObject effect in effects)
            effect.SetActive(isOn);
    }

    protected override IEnumerator Enter()
    {
        MyInfo.Position = MyInfo.POSITION_LOBBY_OCEAN;
        // The picture comes by callback, and neither the fade nor the loading waits for it.
        LoadThumbnail(seaID);
        Show(fadeInDuration);
        yield return Wait.Seconds(fadeInDuration);
        ScreenSystem.Instance.SetLandscape();
    }

    /// <summary>
    /// The stored sea id chooses just the picture. ABSeaLoadingItem loads the sea named by
    /// MyInfo.Ocean.CurrentSeaID.
    /// </summary>
    protected override IEnumerable<BaseLoadingItem> SetupLoadingItems(LoadingResult result) =>
    [
        LoadingRequests.UserCoreWithAlarms(),
        LoadingRequests.SeaMine(),
        LoadingRequests.SeaList(),
        LoadingRequests.FishBookList(),
        LoadingRequests.SwimmerBookList(),
        LoadingRequests.SeaItemList(),
        LoadingRequests.OceanBonus(),
        LoadingRequests.Coupon(),
        LoadingRequests.Notice(),
        LoadingRequests.Event(),
        LoadingRequests.SeaStory(),
        new ABSeaLoadingItem(),
    ];

    protected override IEnumerator Exit()
    {
        yield return Wait.RealSeconds(EXIT_DELAY);
        SetEffectActive(true);
        Hide(fadeOutDuration);
        changeSound.Play();
        yield return Wait.Seconds(fadeOutDuration);
        // Waits for the end of the fade, or the picture would disappear in plain sight.
        ClearThumbnail();
    }

    void FadeWave(float alpha, float duration)
    {
        // Two fades at once would write the wave's colour by turns.
        StopRoutine(fadingWave);
        if (duration > 0)
            fadingWave = StartRoutine(ChangeSkeletonAlpha(waveSkeleton, alpha, duration));
        else
            ChangeSkeletonAlpha(waveSkeleton, alpha);
    }

    static void ChangeSkeletonAlpha(SkeletonGraphic? skeleton, float value)
    {
        if (skeleton.Exists())
            skeleton.color = skeleton.color.WithAlpha(value);
    }

    static IEnumerator ChangeSkeletonAlpha(SkeletonGraphic? skeleton, float value, float duration)
    {
        if (!skeleton.Exists())
            yield break;
        // Starts from the present alpha, so a fade that cuts off another goes on without a jump.
        // From 1 to 0 in 0.18 seconds, t = 0.09 gives 0.5.
        for (float begin = skeleton.color.A, t = 0; t < duration; t += Clock.Delta)
        {
            ChangeSkeletonAlpha(skeleton, float.Lerp(begin, value, t / duration));
            yield return null;
        }
        // The loop ends before it writes the last value, so that is set here.
        ChangeSkeletonAlpha(skeleton, value);
    }
}
