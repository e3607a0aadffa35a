/*
 * Draws one chapter of a sea's story: its bar, an optional guide bar and the markers on them.
 * Initialize must come first, as it brings the chapter whose States array the view reads and
 * writes. SetState changes that array and the marker's animator together, so that the two agree.
 * The owner drives sliders, text and effect, and hears of clicks through onBonusClick.
 */
namespace Keltro.UI;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;

/// <summary>One page of the story's bar.</summary>
public class SeaStoryChapterView : Component
{
    /// <summary>The bonuses, and last the goal. Their triggers are the names of the states.</summary>
    [Plays("Idle", "Reached", "Complete", "End")] public Animator[] markers = [];
    public Slider mainSlider;
    public Slider? guideSlider;
    public Particles mainSliderEffect;
    public Text? progressText;

    SeaStoryChapterInfo? info;
    int chapterIndex;
    bool isEffectActive;

    public event Action<int, int, SeaStoryBonusState, RectTransform>? onBonusClick;

    /// <summary>
    /// With a start of 1000 and a goal of 2000, a bonus at 1250 sits at 0.25 of the bar. The goal's
    /// own marker stays where the scene has it.
    /// </summary>
    public void Initialize(SeaStoryChapterInfo info, int index)
    {
        this.info = info;
        chapterIndex = index;
        // The markers lie in the room of the fill, so a share of that is their place.
        for (int step = 0; step < SeaStoryChapterInfo.Goal; step++)
            GetMarker(step).AnchorMin = GetMarker(step).AnchorMax = new Vector2(info.ShareOf(info.Points[step]), 0.5f);
        mainSlider.Value = 0;
        UpdateState(info);
    }

    public void UpdateState(SeaStoryChapterInfo info)
    {
        // There must be at least as many states as markers, or the index runs out.
        for (int step = 0; step < markers.Length; step++)
            SetState(step, info.States[step]);
    }

    public void SetState(int step, SeaStoryBonusState state)
    {
        info!.States[step] = state;
        // A trigger that was set but not yet used would otherwise fire later and override the new
        // state.
        markers[step].ResetAllTriggers();
        markers[step].SetTrigger(state.ToString());
    }

    public RectTransform GetMarker(int step) => markers[step].RectTransform;

    public void SetMainSliderValue(float value) => mainSlider.Value = value;

    public void SetGuideSliderValue(float value) => guideSlider?.Value = value;

    /// <summary>
    /// The total comes first as a parameter but second in the text: (2000, 500) gives 500 / 2,000.
    /// </summary>
    public void SetProgressText(long total, long current) => progressText?.Content = $"{current.ToComma()} / {total.ToComma()}";

    public void BonusClick(int index) => onBonusClick?.Invoke(chapterIndex, index, info!.States[index], GetMarker(index));

    public void ShowEffectForce()
    {
        isEffectActive = true;
        // Turned off and on again so that the particles start afresh, even if they were just dying
        // out.
        mainSliderEffect.SceneObject.SetActive(false);
        mainSliderEffect.loop = true;
        mainSliderEffect.SceneObject.SetActive(true);
    }

    public void HideEffectForce(bool immediately)
    {
        isEffectActive = false;
        // Unless hidden at once, the particles in flight finish, and deactivateAtEnd, set in
        // Awake, then switches their object off.
        mainSliderEffect.loop = false;
        if (immediately)
            mainSliderEffect.SceneObject.SetActive(false);
        else
            mainSliderEffect.StopEmitting();
    }

    protected override void Awake() => mainSliderEffect.deactivateAtEnd = true;

    protected override void OnEnable()
    {
        // Sends the triggers again, so that the markers match the stored states after the view was
        // off.
        if (info is not null)
            UpdateState(info);
    }

    protected override void OnDisable()
    {
        // Particles that were still dying out would otherwise come back with the view; an effect
        // that should run is left on.
        if (!isEffectActive)
            mainSliderEffect.SceneObject.SetActive(false);
    }
}
