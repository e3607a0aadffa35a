/*
 * Ties a cheat's ID to the toggle that picks it, with the label's own text as the store of its
 * name.
 */
namespace SlotGame.DeveloperTools;

using Pelmora.Engine;

/// <summary>One cheat of the list.</summary>
public sealed class CheatContentsItem : Component
{
    public Text nameText;
    public Toggle toggle;

    public int ID { get; set; }

    public Toggle Toggle => toggle;

    public void SetName(string name) => nameText.Content = name;

    public string GetCheatKey() => nameText.Content;
}
