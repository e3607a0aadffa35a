/*
 * Turns a number into text and hands it to SetText, which writes valueText and can be overridden
 * to react to each change; plain values are shortened by the shared form, signed ones go through
 * ToCommaWithSign without it.
 */
namespace Keltro.Lobby;

using Pelmora.Engine;
using SlotGame;

/// <summary>Shows a number, shortened once it gets long.</summary>
public class ValueText : Component
{
    static readonly StringUtils.KMBOption form = StringUtils.DefaultKMBOption() with
    {
        minLength = 3,
        ignoreDecimalPointUnderKilos = true,
        ignorZeroDecimalPoint = true,
        startingValue = 10_000,
    };

    public Text valueText;

    public void UpdateValue(int value) => UpdateValue((long)value);

    public void UpdateValue(long value) => SetText(value.ToKMB(form));

    public void UpdateValueWithSign(int value) => SetText(((long)value).ToCommaWithSign());

    public void Clear() => SetText("");

    protected virtual void SetText(string text) => valueText.Content = text;
}
