namespace SlotGame.Machine;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>
/// Marks a text as the total of a feature: the machine's bar counts along with it, and whoever tests a machine can hold it against what
/// is paid.
/// </summary>
public sealed class ShownTotal : Component
{
    SlotMachine? machine;
    string? told;
    long shownSum;

    /// <summary>The wins that the bar had been told of when the sum was last empty.</summary>
    int earlierWins;

    /// <summary>A marked text has appeared or changed.</summary>
    public static event Action<Component, string>? Shown;

    long Sum => GetComponent<Text>()?.GetNumber() ?? GetComponent<WorldText>()?.GetNumber() ?? 0;

    /// <summary>The sum of the last feature may still stand there.</summary>
    protected override void OnEnable()
    {
        machine ??= GetComponentInParent<SlotMachine>();
        shownSum = Sum;
        earlierWins = machine?.MachineUI?.ToldWins ?? 0;
    }

    protected override void OnDisable() => told = null;

    protected override void LateUpdate()
    {
        if (machine?.MachineUI is { } bar)
            CountOn(bar);
        if (Shown is null || (GetComponent<Text>()?.Content ?? GetComponent<WorldText>()?.Content) is not { } words || words == told)
            return;
        told = words;
        Shown(this, words);
    }

    void CountOn(BottomUI bar)
    {
        long sum = Sum;
        if (sum == 0 || sum < shownSum)
            earlierWins = bar.ToldWins;
        else if (sum != shownSum && earlierWins == bar.ToldWins)
            bar.ShowFeatureSum(sum);
        shownSum = sum;
    }
}
