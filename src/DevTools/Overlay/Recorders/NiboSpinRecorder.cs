/*
 * Changes only how the lines are composed: values get rich text tags, and the last line too ends
 * with a break.
 */
namespace Nibo.DeveloperTools;

using SlotGame.DeveloperTools;

/// <summary>The recorder with its figures in bold.</summary>
public sealed class NiboSpinRecorder : SpinRecorder
{
    public static string TagWrap(string value) => $"<size=15><b>{value}</b></size>";

    protected override string Compose((string Value, string Title)[] lines) => string.Concat(lines.Select(line => $"{TagWrap(line.Value)} : {line.Title}\n"));
}
