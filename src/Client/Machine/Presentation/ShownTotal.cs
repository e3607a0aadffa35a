namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Marks a text as the total of a feature, so that whoever tests a machine can hold it against what is paid.</summary>
public sealed class ShownTotal : Component
{
    string? told;

    /// <summary>A marked text has appeared or changed.</summary>
    public static event Action<Component, string>? Shown;

    protected override void OnDisable() => told = null;

    protected override void LateUpdate()
    {
        if (Shown is null || (GetComponent<Text>()?.Content ?? GetComponent<WorldText>()?.Content) is not { } words || words == told)
            return;
        told = words;
        Shown(this, words);
    }
}
