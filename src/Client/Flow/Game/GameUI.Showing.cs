/*
 * Shows and hides the top bar and the side widgets, at once or after a delay. The short methods
 * end in SetActiveUI, which stops waiting changes to the same parts, then applies the new one or
 * starts a routine that does so later. Both ways meet in Change, which passes it on to the top
 * bar, the widgets below the root, or both. Initialize has to come first, since it sets TopUI and
 * the root.
 */
namespace Keltro.Game;

using System.Collections;
using Pelmora.Engine;
using OutsideUIType = SlotGame.Machine.SlotMachine.OutsideUIType;

/// <summary>The parts around the machine come and go, as the machine or the scene wants.</summary>
partial class GameUI
{
    /// <summary>Changes that are still to come.</summary>
    readonly Dictionary<OutsideUIType, Routine> pendingChanges = [];

    public void Show(OutsideUIType uiType, bool animation, float delay = 0) => SetActiveUI(uiType, true, animation, delay);

    public void Hide(OutsideUIType uiType, bool animation, float delay = 0) => SetActiveUI(uiType, false, animation, delay);

    public void ShowTopUI(bool animation) => Show(OutsideUIType.Top, animation);

    public void HideTopUI(bool animation) => Hide(OutsideUIType.Top, animation);

    public void ShowSideUI(bool animation) => Show(OutsideUIType.Side, animation);

    public void HideSideUI(bool animation) => Hide(OutsideUIType.Side, animation);

    /// <param name="delay">In seconds. A later change takes the place of one of its parts that hasn't come yet.</param>
    public void SetActiveUI(OutsideUIType uiType, bool isOn, bool animation, float delay)
    {
        // All goes through the whole enum, so it stops changes waiting under Top or Side as well
        // as one under All itself.
        foreach (OutsideUIType part in uiType == OutsideUIType.All ? Enum.GetValues<OutsideUIType>() : [uiType])
            if (pendingChanges.Remove(part, out Routine? pending))
                pending.Stop();
        if (delay > 0)
            pendingChanges[uiType] = StartRoutine(ChangeLater(uiType, isOn, animation, delay));
        else
            Change(uiType, isOn, animation);
    }

    IEnumerator ChangeLater(OutsideUIType uiType, bool isOn, bool animation, float delay)
    {
        yield return Wait.Seconds(delay);
        // The wait is over, so a later call finds nothing here to stop.
        pendingChanges.Remove(uiType);
        Change(uiType, isOn, animation);
    }

    void Change(OutsideUIType uiType, bool isOn, bool animation)
    {
        if (uiType is OutsideUIType.All or OutsideUIType.Top)
            ChangeTop(isOn, animation);
        if (uiType is OutsideUIType.All or OutsideUIType.Side)
            foreach (IGameUiElement element in FindElements())
            {
                if (isOn)
                    element.Show(animation);
                else
                    element.Hide(animation);
            }
    }

    void ChangeTop(bool isOn, bool animation)
    {
        if (!isOn)
        {
            TopUI.Hide(animation);
            return;
        }
        TopUI.Show(animation);
        // The announcements take their place from the bar's gauge, so it is worked out anew
        // whenever the bar is shown.
        AlignUnlockViews();
    }
}
