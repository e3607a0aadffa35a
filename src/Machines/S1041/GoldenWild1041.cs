/*
 * Lays copies of a back and of one front per row on a reel, and shows or hides them together.
 * Initialize comes first: until then requests are dropped and IsShow stays false. Show and Hide
 * run as routines, their immediate forms act at once, and the four share TakeRequest, which stops
 * a running routine so that the latest request wins.
 */
namespace SlotGame.Machine.S1041;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>The gold behind a reel, and a frame before each of its cells.</summary>
public sealed class GoldenWild1041 : Component
{
    public const string TRIGGER_IDLE = "idle", TRIGGER_OFF = "off";

    readonly List<Animator> frontList = [];
    Animator back;
    float hideDuration;
    bool isInit;

    public bool IsShow { get; private set; }

    IEnumerable<Animator> Parts => frontList.Prepend(back);

    public void Initialize(BaseReel reel, Animator frontTemplate, Animator backTemplate, float hideDuration)
    {
        // A second call would add another set of copies to the reel.
        if (isInit)
            return;
        isInit = true;
        this.hideDuration = hideDuration;
        Transform.SetParent(reel.Transform, false);
        Transform.LocalPosition = Vector3.Zero;
        for (int row = 0; row < reel.mainSymbolsLength; row++)
        {
            frontList.Add(frontTemplate.CopyObject(Transform));
            frontList[row].Transform.Position = reel.GetMainSymbolWoldPosition(row);
        }
        back = backTemplate.CopyObject(Transform);
        back.Transform.LocalPosition = Vector3.Zero;
        // Comes last, since it walks over the back too and needs isInit to be set.
        HideImmediately();
    }

    public void Show(float interval, float delay)
    {
        if (TakeRequest(true))
            StartRoutine(ShowRoutine(interval, delay));
    }

    public void ShowImmediately()
    {
        if (!TakeRequest(true))
            return;
        SetPartsActive(true);
        Trigger(TRIGGER_IDLE);
    }

    public void Hide()
    {
        if (TakeRequest(false))
            StartRoutine(HideRoutine(hideDuration));
    }

    public void HideImmediately()
    {
        if (TakeRequest(false))
            SetPartsActive(false);
    }

    /// <summary>
    /// IsShow follows the request, not the picture: it is already false while Hide still fades.
    /// </summary>
    bool TakeRequest(bool isShow)
    {
        IsShow = isInit && isShow;
        StopAllRoutines();
        return isInit;
    }

    IEnumerator ShowRoutine(float interval, float delay)
    {
        // With a delay of 0.5 and an interval of 0.1, the back and row 0 start at 0.5 and row 2 at
        // 0.7.
        yield return Wait.Seconds(delay);
        back.SceneObject.Restart();
        foreach (Animator front in frontList)
        {
            front.SceneObject.Restart();
            yield return Wait.Seconds(interval);
        }
    }

    IEnumerator HideRoutine(float duration)
    {
        Trigger(TRIGGER_OFF);
        // The parts stay active for this time so that the off clip can be seen.
        yield return Wait.Seconds(duration);
        SetPartsActive(false);
    }

    void Trigger(string trigger)
    {
        foreach (Animator part in Parts)
            part.SetTrigger(trigger);
    }

    void SetPartsActive(bool isOn)
    {
        foreach (Animator part in Parts)
            part.SceneObject.SetActive(isOn);
    }
}
