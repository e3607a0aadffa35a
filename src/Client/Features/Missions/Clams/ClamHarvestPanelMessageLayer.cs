namespace Keltro.Popup;

using System.Collections;
using SlotGame;

public enum ClamHarvestPanelMessageType
{
    ReturnLater = 0,
    TimeIsOver = 1,
}

/// <summary>Says that the harvest hasn't begun or is over, and goes by itself.</summary>
public class ClamHarvestPanelMessageLayer : BaseClamHarvestPanelLayer
{
    public VisibleToggle messageVisibleToggle;
    public AnimatorParser openAnimation;

    public Action? OnClose { get; set; }
    public VisibleToggle MessageVisibleToggle => messageVisibleToggle;

    protected override void OnEnable() => StartRoutine(CloseInTime());

    IEnumerator CloseInTime()
    {
        yield return openAnimation.WaitForDuration(0);
        OnClose?.Invoke();
    }
}
