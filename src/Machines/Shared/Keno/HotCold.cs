/*
 * Writes the hot and cold numbers into their labels and switches on the mark of each label whose
 * text is in a given list.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>The panel with the numbers that have lately been drawn most and least.</summary>
public abstract class HotCold : KenoUIBase
{
    public NumberSet[] hotNumbers = [];
    public NumberSet[] coldNumbers = [];

    public override void Initialize(Action<KenoUIState> onChangeState)
    {
        currentState = KenoUIState.HotCold;
        base.Initialize(onChangeState);
    }

    public void UpdateInfo(List<string> hot, List<string> cold, List<string> supers)
    {
        // Zip ends with the shorter side: with 5 labels and 3 numbers, the last 2 labels keep
        // their old text.
        foreach ((NumberSet set, string number) in hotNumbers.Zip(hot).Concat(coldNumbers.Zip(cold)))
            set.number.Content = number;
        // Comes after the texts, since the marks are matched against what the labels show now.
        UpdateMark(supers);
    }

    public void UpdateMark(List<string> markList)
    {
        foreach (NumberSet set in hotNumbers.Concat(coldNumbers))
            set.mark.SetActive(markList.Contains(set.number.Content));
    }

    public void SetEmpty()
    {
        foreach (NumberSet set in hotNumbers.Concat(coldNumbers))
            set.number.Content = "";
        UpdateMark([]);
    }

    [AuthoredRecord]
    public class NumberSet
    {
        public Text number;
        public SceneObject mark;
    }
}
