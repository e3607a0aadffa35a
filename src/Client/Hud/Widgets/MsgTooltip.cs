namespace Keltro.UI;

using System.Collections;
using Pelmora.Engine;

/// <summary>A bubble that says something for a while.</summary>
public class MsgTooltip : Component
{
    public SceneObject msgObject;
    public Text msgText;

    /// <summary>Takes the place of a message that waits or shows.</summary>
    public void Show(string msg, float duration, float delay)
    {
        msgText.Content = msg;
        StopAllRoutines();
        StartRoutine(ShowRoutine(duration, delay));
    }

    public void Hide()
    {
        StopAllRoutines();
        msgObject.SetActive(false);
    }

    protected override void OnDisable() => Hide();

    IEnumerator ShowRoutine(float duration, float delay)
    {
        yield return Wait.Seconds(delay);
        msgObject.SetActive(true);
        yield return Wait.Seconds(duration);
        msgObject.SetActive(false);
    }
}
