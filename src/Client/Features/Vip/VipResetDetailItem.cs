/*
 * Writes one line of texts and a value.
 */
namespace Keltro.Popup;

using Pelmora.Engine;
using SlotGame;

/// <summary>One line of the sum of points that were carried over.</summary>
public class VipResetDetailItem : Component
{
    public List<Text> contentTexts = [];
    public Text valueText;

    public void Reset()
    {
        contentTexts.ForEach(text => text.Content = "");
        valueText.Content = "";
    }

    public void UpdateContent(IEnumerable<string> contents, long value)
    {
        // Zip stops at the shorter list: surplus texts keep what they had, so Reset comes first,
        // and surplus contents are dropped.
        foreach ((Text text, string content) in contentTexts.Zip(contents))
            text.Content = content;
        valueText.Content = value.ToComma();
    }
}
