/*
 * Counts golden buffalos in two steps: four fill the circles, which then empty and open one panel.
 * Collecting_Open adds one and sets isCollected when a panel opens; setting IsCollected afterwards
 * lets the panel rest. RestoreCollect rebuilds the same picture from a total.
 */
namespace SlotGame.Machine.S1021;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>Four circles for golden buffalos, and a panel that opens whenever they are full.</summary>
public sealed class GoldenCollect1021 : Component
{
    public const string PANNEL_TRIGGER_OPEN = "Open", CIRCLE_TRIGGER = "On", PANNEL_TRIGGER_CHANGE = "Change";
    public const int MAX_COUNT = 4;

    [Plays(PANNEL_TRIGGER_OPEN, PANNEL_TRIGGER_CHANGE)] public Animator pannelAnimator;
    [Plays(CIRCLE_TRIGGER)] public Animator circleAnimator;
    public float circleOnTime = 0.4f;
    public float pannelOnTime = 0.9f;
    public float holeFadeTime = 0.5f;
    public CanvasGroup holeCanvasGroup;
    public Transform[] circleHole = [];
    public SoundPlayer free_gauge_sound;
    public SoundPlayer free_gauge_buffalo_sound;

    int circleCount;
    bool isCollected;

    public int PannelCount { get; private set; }

    /// <summary>The last circle has opened a panel. Setting it lets that panel come to rest.</summary>
    public bool IsCollected
    {
        get => isCollected;
        // Moves the panel on whichever value is set, false included. Initialize therefore writes
        // the field itself.
        set
        {
            Collecting_Change();
            isCollected = value;
        }
    }

    public void Initialize()
    {
        circleCount = PannelCount = 0;
        isCollected = false;
        pannelAnimator.Rebind();
        circleAnimator.Rebind();
        holeCanvasGroup.alpha = 1;
    }

    /// <summary>
    /// The hole for the next buffalo, so ask before Collecting_Open counts it. While the fourth
    /// circle fills, the count is 4 and has no hole.
    /// </summary>
    public Vector3 GetCircleTargetPos() => circleHole[circleCount].Position;

    public IEnumerator Collecting_Open()
    {
        circleAnimator.SetInt(CIRCLE_TRIGGER, ++circleCount);
        yield return Wait.Seconds(circleOnTime);
        if (circleCount < MAX_COUNT)
            yield break;
        // The fourth buffalo empties the circles and opens a panel, which takes 0.4 + 0.9 = 1.3 s
        // in all by default.
        circleCount = 0;
        circleAnimator.SetInt(CIRCLE_TRIGGER, 0);
        pannelAnimator.SetInt(PANNEL_TRIGGER_OPEN, ++PannelCount);
        isCollected = true;
        free_gauge_sound.Play();
        yield return Wait.Seconds(pannelOnTime / 2);
        free_gauge_buffalo_sound.Play();
        yield return Wait.Seconds(pannelOnTime / 2);
    }

    public void RestoreCollect(int count)
    {
        // A total of 6 gives two circles and one panel, so the triggers are On2 and Open1. A total
        // of 16 gives On0 and Open4 and hides the circles.
        circleCount = count % MAX_COUNT;
        PannelCount = count / MAX_COUNT;
        circleAnimator.SetTrigger($"{CIRCLE_TRIGGER}{circleCount}");
        pannelAnimator.SetTrigger($"{PANNEL_TRIGGER_OPEN}{Math.Min(PannelCount, MAX_COUNT)}");
        holeCanvasGroup.alpha = PannelCount < MAX_COUNT ? 1 : 0;
    }

    void Collecting_Change()
    {
        if (PannelCount >= MAX_COUNT)
            holeCanvasGroup.TweenFade(0, holeFadeTime);
        pannelAnimator.SetInt(PANNEL_TRIGGER_CHANGE, PannelCount);
    }
}
