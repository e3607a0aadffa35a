namespace Keltro.Ocean;

using System.Collections;
using System.Globalization;
using System.Numerics;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Covers the aquarium while another sea is fetched.</summary>
public sealed class SeaLoadingView : Component
{
    const float EXIT_DELAY = 0.3f;
    const string SeaFailure = "AbSea load failed";

    public CanvasGroup content;
    public float fadeInDuration = 0.18f;
    public float fadeOutDuration = 0.18f;
    public Slider gauge;
    public RectTransform? gaugeBar;
    public RectTransform? gaugeParticle;

    /// <summary>Seconds from empty to full at the fastest.</summary>
    public float gaugeDuration = 0.1f;

    public float gaugeShowMin = 0.01f;
    public float gaugeShowMax = 0.995f;
    public Text loadingText;
    public SceneObject thumbnailRoot;
    public SkeletonGraphic? waveSkeleton;
    public SceneObject[] effects = [];
    public SoundPlayer changeSound;

    SceneObject? thumbnail;
    float currentGaugeValue, targetGaugeValue;

    public void Reset()
    {
        currentGaugeValue = targetGaugeValue = 0;
        Hide(0);
        UpdateGauge(0);
        ClearThumbnail();
        SetEffectActive(false);
    }

    /// <param name="onComplete">Gets the sea, or null once the player has been told of a failure.</param>
    public void Load(int seaID, Action<Sea2D?> onComplete) => StartRoutine(LoadRoutine(seaID, onComplete));

    public void Show(float duration) => Fade(1, duration);

    public void Hide(float duration) => Fade(0, duration);

    public void UpdateGauge(float value)
    {
        gauge.Value = value = Math.Clamp(value, gaugeShowMin, gaugeShowMax);
        if (gaugeBar is not null && gaugeParticle is not null)
            gaugeParticle.Position = gaugeParticle.Position with { X = gaugeBar.Position.X + gaugeBar.Size.X * 0.01f };
        loadingText.Content = string.Create(CultureInfo.InvariantCulture, $"{(int)(value * 100)}%");
    }

    public void LoadThumbnail(int seaID) => SeaThumbnailSystem.Instance.Get(seaID, picture =>
    {
        ClearThumbnail();
        thumbnail = picture;
        picture?.Transform.SetParent(thumbnailRoot.Transform, false);
        picture?.Transform.LocalPosition = Vector3.Zero;
    });

    public void ClearThumbnail()
    {
        thumbnail.OrNull()?.Destroy();
        thumbnail = null;
    }

    public void SetEffectActive(bool isOn) => Array.ForEach(effects, effect => effect.SetActive(isOn));

    protected override void Awake() => Reset();

    IEnumerator LoadRoutine(int seaID, Action<Sea2D?> onComplete)
    {
        Reset();
        LoadThumbnail(seaID);
        StopRoutine(nameof(GaugeProgress));
        StartRoutine(nameof(GaugeProgress));
        Show(fadeInDuration);
        yield return Wait.Seconds(fadeInDuration);

        IGameRequests server = NetworkSystem.HTTPRequester;
        HTTPHandler handler = NetworkSystem.HTTPHandler;
        string? error = null;
        yield return Ask(server.SeaMine(), handler.Do);
        if (error is null)
            yield return Ask(server.SeaItemList(seaID, includeUnplaced: false), handler.Do);
        if (error is null)
            yield return Ask(server.SeaStory(seaID), handler.Do);

        Sea2D? sea = null;
        if (error is null)
            SeaSystem.Instance.LoadSea(seaID, TakeSea, progress => targetGaugeValue = progress);
        yield return Wait.Until(() => error is not null || sea is not null && currentGaugeValue >= 1);
        StopRoutine(nameof(GaugeProgress));
        if (error is not null)
        {
            Hide(fadeOutDuration);
            Popups.Error(error, ErrorPopup.ActionType.None, () => onComplete(null));
            yield break;
        }

        yield return Wait.Seconds(EXIT_DELAY);
        onComplete(sea);
        SetEffectActive(true);
        Hide(fadeOutDuration);
        changeSound.Play();
        yield return Wait.Seconds(fadeOutDuration);
        ClearThumbnail();

        void TakeSea(Sea2D? loaded)
        {
            sea = loaded;
            error = loaded is null ? SeaFailure : null;
        }

        IEnumerator Ask<T>(IRequest<T> request, Action<T> take) where T : ClientResponse
        {
            yield return request.WaitForResponse();
            if (request is { isSuccess: true, data: { } reply })
                take(reply);
            else
                error = request.data?.error ?? "";
        }
    }

    IEnumerator GaugeProgress()
    {
        for (float step = 1 / gaugeDuration / Clock.TargetFrameRate; ;)
        {
            currentGaugeValue = MathF.Min(currentGaugeValue + step, targetGaugeValue);
            UpdateGauge(currentGaugeValue);
            yield return null;
        }
    }

    void Fade(float alpha, float duration)
    {
        Tweens.Kill(content, complete: true);
        content.SceneObject.SetActive(true);
        content.TweenFade(alpha, duration).OnComplete(() => content.SceneObject.SetActive(alpha > 0));
        if (waveSkeleton is { } wave)
            Tweens.To(() => wave.color.A, value => wave.color = wave.color.WithAlpha(value), alpha, duration).SetEase(Ease.Linear).SetTarget(content);
        if (duration <= 0)
            Tweens.Kill(content, complete: true);
    }
}
