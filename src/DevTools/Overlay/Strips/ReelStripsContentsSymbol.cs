namespace SlotGame.DeveloperTools;

using Pelmora.Engine;

/// <summary>One place of a strip; those in the machine's window are lit.</summary>
public sealed class ReelStripsContentsSymbol : Component
{
    static readonly Color ON_COLOR = new(0.08f, 0.3f, 0.5f);

    public Text idText;
    public Image bg;

    Color? defaultColor;

    public void SetOn(bool value)
    {
        defaultColor ??= bg.Color;
        bg.Color = value ? ON_COLOR : defaultColor.Value;
    }

    public void SetID(string id) => idText.Content = id;
}
