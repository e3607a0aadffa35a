namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>The looks of one kind.</summary>
[AuthoredRecord]
public sealed class SymbolVisualGroup
{
    public SymbolVisualType visualType;
    public SymbolVisualElement[] elements = [];

    /// <summary>Stays on when it is shown again, so that its looks add up.</summary>
    public bool overlap;

    public void Init()
    {
        foreach (SymbolVisualElement element in elements)
            element.Init();
    }

    public void SetActive(bool value)
    {
        foreach (SymbolVisualElement element in elements)
            element.SetActive(value);
    }

    public void SetActive(bool value, int index) => Choose(index)?.SetActive(value);

    public void Execute(int index) => Choose(index)?.Execute();

    public SymbolVisualElement? GetElement(int index) => index >= 0 && index < elements.Length ? elements[index] : null;

    /// <summary>A group with a single look shows it whatever the index.</summary>
    SymbolVisualElement? Choose(int index) => GetElement(index) ?? (elements.Length == 1 ? elements[0] : null);
}
