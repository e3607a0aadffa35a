/*
 * Formats numbers and writes them to texts, at once or as a count that starts from the last number
 * written. SetText is the common end of both ways and stores each number it writes, steps of a
 * count included. NumberCounter runs the counts under an id made from the text's instance id, so a
 * new number can stop the old count on the same text.
 */
namespace SlotGame.UI;

using System.Globalization;
using Pelmora.Engine;
using Ease = EasingFunction.Ease;
using KMBOption = StringUtils.KMBOption;

/// <summary>How a number is written.</summary>
readonly record struct NumberForm(bool UseComma, string? Prefix, string? Suffix, bool UseKMB = false, KMBOption Option = default)
{
    public static NumberForm Short(KMBOption option, string? prefix = null, string? suffix = null) => new(false, prefix, suffix, true, option);

    /// <summary>
    /// UseKMB wins over UseComma, and a null prefix or suffix adds nothing.
    /// </summary>
    public string Write(long value) => string.Concat(
        Prefix, UseKMB ? value.ToKMB(Option) : UseComma ? value.ToComma() : value.ToString(CultureInfo.InvariantCulture), Suffix);
}

/// <summary>Writes numbers on one kind of text, and counts from the last one to the next.</summary>
sealed class NumberTexts<T> where T : EngineObject
{
    /// <summary>After so many counts the texts that are gone are forgotten.</summary>
    const int CLEAR_COUNT = 200;

    readonly Action<T, string> write;
    readonly Dictionary<T, long> cachedValues = [];
    readonly HashSet<T> counting = [];
    int cachedValuesClearCount;

    public NumberTexts(Action<T, string> write)
    {
        this.write = write;
        // Drops what was remembered about texts each time World.Beginning is raised.
        World.Beginning += () =>
        {
            cachedValues.Clear();
            counting.Clear();
        };
    }

    public long GetCachedValue(T text) => cachedValues.GetValueOrDefault(text);

    public bool IsCounting(T text) => counting.Contains(text);

    /// <summary>
    /// Moves the start of the next count without writing anything.
    /// </summary>
    public void SetCachedValue(T text, long value) => cachedValues[text] = value;

    /// <summary>A number written at once ends a count, which would go on writing over it otherwise.</summary>
    public void SetNumber(T? text, long value, in NumberForm form)
    {
        if (text.Exists() && counting.Remove(text))
            NumberCounter.InstanceOrNull?.Kill(IdOf(text), false);
        SetText(text, value, form);
    }

    public void SetNumber(T? text, long value, NumberForm form, float animationTime, Ease animationEase)
    {
        if (!text.Exists())
            return;
        string id = IdOf(text);
        // Stopped before the last number is read. A count from 0 to 1000 cut off at 400 by a new
        // goal of 2000 goes on from 400.
        NumberCounter.Instance.Kill(id, false);
        long from = GetCachedValue(text);
        ClearUnusedCachedText();
        if (value != from)
        {
            counting.Add(text);
            NumberCounter.Instance.Run(id, from, value, animationTime, animationEase, now => SetText(text, now, form), () => counting.Remove(text));
        }
        else if (animationTime <= 0)
            SetText(text, value, form);
    }

    public void SetText(T? text, long value, in NumberForm form)
    {
        if (!text.Exists())
            return;
        cachedValues[text] = value;
        write(text, form.Write(value));
    }

    public void ClearUnusedCachedText()
    {
        // Looking through the whole dictionary is put off until the 200th call.
        if (++cachedValuesClearCount >= CLEAR_COUNT)
            ClearCachedText();
    }

    public void ClearCachedText()
    {
        cachedValuesClearCount = 0;
        // Removing inside the loop relies on .NET's Dictionary, where Remove leaves the enumerator
        // valid; adding would not.
        foreach (T text in cachedValues.Keys)
            if (!text.Exists())
                cachedValues.Remove(text);
    }

    static string IdOf(T text) => text.InstanceId.ToString(CultureInfo.InvariantCulture);
}
