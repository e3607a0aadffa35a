/*
 * Gives texts one set of number methods that share a single NumberTexts, so each overload sees the
 * same last numbers and running counts. The overloads differ only in the NumberForm they build and
 * in whether they pass a time. A null or destroyed text is skipped when writing.
 */
namespace SlotGame.UI;

using Pelmora.Engine;
using Ease = EasingFunction.Ease;
using KMBOption = StringUtils.KMBOption;

/// <summary>Numbers on the texts of interfaces. Without a time they are there at once, with one they count up or down from the last number shown.</summary>
public static class TextExtensions
{
    /// <summary>
    /// The writer is the only place that touches the text itself, so formatting and counting stay
    /// independent of its type.
    /// </summary>
    static readonly NumberTexts<Text> texts = new(static (text, written) => text.Content = written);

    public static void SetNumber(this Text? text, long value, bool useComma, string? prefix = null, string? suffix = null) =>
        texts.SetNumber(text, value, new NumberForm(useComma, prefix, suffix));

    /// <summary>
    /// Each step is written without prefix or suffix, so any that an earlier call wrote disappear
    /// once the count starts.
    /// </summary>
    public static void SetNumber(this Text? text, long value, bool useComma, float animationTime, Ease animationEase) =>
        texts.SetNumber(text, value, new NumberForm(useComma, null, null), animationTime, animationEase);

    public static void SetNumber(this Text? text, long value, KMBOption kMBOption, string? prefix = null, string? suffix = null) =>
        texts.SetNumber(text, value, NumberForm.Short(kMBOption, prefix, suffix));

    /// <summary>
    /// Shortens each step of the count as well, not just the final number.
    /// </summary>
    public static void SetNumber(this Text? text, long value, KMBOption kMBOption, float animationTime, Ease animationEase) =>
        texts.SetNumber(text, value, NumberForm.Short(kMBOption), animationTime, animationEase);

    public static void SetNumber(this Text? text, long value, KMBOption kMBOption, string? prefix, string? suffix, float animationTime, Ease animationEase) =>
        texts.SetNumber(text, value, NumberForm.Short(kMBOption, prefix, suffix), animationTime, animationEase);

    /// <summary>
    /// With useKMB set, useComma has no effect.
    /// </summary>
    public static void SetNumber(
        this Text? text, long value, bool useComma, string? prefix, string? suffix, float animationTime, Ease animationEase, bool useKMB = false, KMBOption kMBOption = default) =>
        texts.SetNumber(text, value, new NumberForm(useComma, prefix, suffix, useKMB, kMBOption), animationTime, animationEase);

    /// <summary>Writes without touching a count that runs on the text.</summary>
    public static void SetText(this Text? text, long value, bool useComma, string? prefix, string? suffix, bool useKMB, KMBOption kMBOption) =>
        texts.SetText(text, value, new NumberForm(useComma, prefix, suffix, useKMB, kMBOption));

    /// <summary>The last number shown, 0 before the first.</summary>
    public static long GetNumber(this Text text) => texts.GetCachedValue(text);

    /// <summary>
    /// A timed SetNumber to a different number makes this true. The end of the count or a SetNumber
    /// without a time makes it false.
    /// </summary>
    public static bool IsCounting(this Text text) => texts.IsCounting(text);

    /// <summary>
    /// Gives the same as GetNumber, so during a count it is the step last written. The text must
    /// not be null, since it is used as a dictionary key.
    /// </summary>
    public static long GetCachedValue(Text text) => texts.GetCachedValue(text);

    /// <summary>Lets the next count start from there.</summary>
    public static void SetCachedValue(Text text, long value) => texts.SetCachedValue(text, value);

    /// <summary>
    /// Counts towards the same 200 calls as timed SetNumber calls do, so most calls remove nothing.
    /// </summary>
    public static void ClearUnusedCachedText() => texts.ClearUnusedCachedText();

    /// <summary>
    /// Looks for destroyed texts at once and starts that call count again from 0. Numbers of living
    /// texts are kept.
    /// </summary>
    public static void ClearCachedText() => texts.ClearCachedText();
}
