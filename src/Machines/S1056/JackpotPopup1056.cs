/*
 * Fills a jackpot card from the grade and the mode, then counts up to the coins won. Open may run
 * again on the same object, so it resets the closed flag and replaces the timer. The timer ends in
 * Close, as does any other way out, and Close takes effect once per opening.
 */
namespace SlotGame.Machine.S1056;

using System.Collections;
using Pelmora.Engine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Shows the three symbols that have won a jackpot, and counts its coins.</summary>
public sealed class JackpotPopup1056 : PopupBehaviour
{
    /// <summary>
    /// These are places in the side lists, not multipliers: grade 3 gives (2, 0), the third symbol
    /// on the left and the first on the right.
    /// </summary>
    static readonly (int Left, int Right)[] symbolsByGrade = [(2, 2), (2, 1), (1, 1), (2, 0), (1, 0), (0, 0)];

    public Text coinText;
    public float autoCloseDuration = 7;
    public SceneObject? includeLinepayText;
    public List<SoundPlayer> popupSoundList = [];
    public List<SceneObject> leftSymbolList = [];
    public List<SceneObject> centerSymbolList = [];
    public List<SceneObject> rightSymbolList = [];

    /// <summary>The name and the light of each grade.</summary>
    public VisibleToggle grades;

    long coinValue;
    bool isClosed;
    Routine? autoClose;

    SetNumberPlayer numberPlayer => field ??= coinText.GetComponent<SetNumberPlayer>()!;

    public void Open(int grade, bool isMode5x, bool isIncludedLinepay, long coin, bool isAutoClose)
    {
        coinValue = coin;
        isClosed = false;
        includeLinepayText?.SetActive(isIncludedLinepay);
        popupSoundList.PlayAny();
        centerSymbolList.ShowOnlyAt(isMode5x ? 1 : 0);
        // With a grade outside the table, the side symbols and the grade's lights stay as they
        // were.
        if (grade >= 0 && grade < symbolsByGrade.Length)
        {
            leftSymbolList.ShowOnlyAt(symbolsByGrade[grade].Left);
            rightSymbolList.ShowOnlyAt(symbolsByGrade[grade].Right);
            grades.TurnOnByIndexInMultiple(grade);
        }
        numberPlayer.endValue = coin;
        numberPlayer.Play();
        autoClose?.Stop();
        autoClose = isAutoClose ? StartRoutine(AutoClose()) : null;
    }

    public override void Close()
    {
        // Without this, a timer that runs out after a tap would close the popup twice.
        if (isClosed)
            return;
        coinText.SetNumber(coinValue, true);
        isClosed = true;
        base.Close();
    }

    IEnumerator AutoClose()
    {
        for (float time = 0; time < autoCloseDuration; time += Clock.Delta)
            yield return null;
        yield return null;
        Close();
    }
}
