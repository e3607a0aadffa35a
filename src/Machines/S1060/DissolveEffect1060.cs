namespace SlotGame.Machine.S1060;

using System.Collections;
using Pelmora.Engine;

/// <summary>A cover that burns its way over the board, and off it again.</summary>
public sealed class DissolveEffect1060 : Component
{
    public const string PROPERTY_NAME = "_Threshold";

    /// <summary>The full cover, and none.</summary>
    const float MIN_LEVEL_VALUE = 0, MAX_LEVEL_VALUE = 1;

    public Image img;

    /// <summary>Whole runs in a second.</summary>
    public float speed = 1.4f;

    /// <summary>So near to its end a run is over.</summary>
    public float diffValue = 0.01f;

    Material rend;
    Routine? run;

    public void Init()
    {
        img.Material = rend = img.Material!.Copy();
        SetLevel(MAX_LEVEL_VALUE);
    }

    public void Show()
    {
        run?.Stop();
        run = StartRoutine(DecreaseValue());
    }

    public void Hide(bool immediately)
    {
        run?.Stop();
        if (immediately)
            SetLevel(MAX_LEVEL_VALUE);
        else
            run = StartRoutine(IncreaseValue());
    }

    IEnumerator DecreaseValue() => Dissolve(MAX_LEVEL_VALUE, MIN_LEVEL_VALUE);

    IEnumerator IncreaseValue() => Dissolve(MIN_LEVEL_VALUE, MAX_LEVEL_VALUE);

    IEnumerator Dissolve(float from, float to)
    {
        for (float time = Clock.Delta; time * speed < 1 - diffValue; time += Clock.Delta)
        {
            SetLevel(float.Lerp(from, to, time * speed));
            yield return null;
        }
        SetLevel(to);
    }

    void SetLevel(float level)
    {
        rend.SetFloat(PROPERTY_NAME, level);
        // A cover that can't be seen would still cost its pixels.
        img.Enabled = level < MAX_LEVEL_VALUE;
    }
}
