/*
 * Shows a won jackpot's name and sum, then closes on the button or after a delay. Both ways go
 * through Close, which undoes what Open set up.
 */
namespace SlotGame.Machine.S1003;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>Names the jackpot that has just been counted, with all that its spin has won.</summary>
public sealed class JackpotPopup1003 : PopupBehaviour
{
    public float autoCloseTime = 8;
    public Button closeButton;

    /// <summary>By grade.</summary>
    public SceneObject[] jackpots = [];
    public Text coinText;
    public SceneObject includeLinePayObject;

    public void Open(int jackpotGrade, long coin, bool includeLinePay, bool enableAutoClose)
    {
        closeButton.clicked.Add(Close);
        coinText.SetNumber(coin, true);
        includeLinePayObject.SetActive(includeLinePay);
        // The index is the grade, so a grade outside the array leaves every name hidden.
        for (int grade = 0; grade < jackpots.Length; grade++)
            jackpots[grade].SetActive(grade == jackpotGrade);
        if (enableAutoClose)
            StartRoutine(StartAutoClose(autoCloseTime));
    }

    public override void Close()
    {
        // Cancels a pending automatic close, which could otherwise shut the popup after it was
        // opened again.
        StopAllRoutines();
        closeButton.clicked.Remove(Close);
        base.Close();
    }

    IEnumerator StartAutoClose(float duration)
    {
        yield return Wait.Seconds(duration);
        Close();
    }
}
