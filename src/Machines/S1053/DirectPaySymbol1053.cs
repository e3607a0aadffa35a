/*
 * Keeps the amount on a reel symbol and mirrors it in the texts. The amount comes from the
 * symbol's value, both when that changes and when the object is enabled. Colour is a separate
 * step: call ChooseTextColor after the amount is set, since it compares the current coins with the
 * bet.
 */
namespace SlotGame.Machine.S1053;

using System.Numerics;
using Pelmora.Engine;

/// <summary>The coins on a symbol of the reels.</summary>
public sealed class DirectPaySymbol1053 : Component
{
    public Symbol symbol;
    public Transform trailStartPosition;
    public bool useColor;
    public Color bigCoinsColor = new(1, 16 / 255f, 0, 1);
    public WorldText[] whiteTexts = [], redTexts = [];

    long coins;

    public long GetDirectPay() => coins;

    public Vector3 GetTrailPosition() => trailStartPosition.Position;

    public void SetDirectPayText(long value, float duration)
    {
        coins = value;
        whiteTexts.CountTo(value, duration);
        redTexts.CountTo(value, duration);
    }

    /// <summary>
    /// Multiplies what is shown now, so calls build on each other: 100 doubled twice is 400.
    /// </summary>
    public void MutipleDirectPay(int multiple, float duration) => SetDirectPayText(coins * multiple, duration);

    public void ChooseTextColor(long totalBet) => ChangeTextColor(coins >= DirectPayManager1053.BigCoinsInBets * totalBet);

    public void ChangeTextColor(bool isRed)
    {
        if (useColor)
        {
            foreach (WorldText text in whiteTexts)
                text.Color = isRed ? bigCoinsColor : Color.White;
            return;
        }

        // Without red texts the white ones stay on, or a big amount would vanish.
        whiteTexts.SetActive(!isRed || redTexts.Length == 0);
        redTexts.SetActive(isRed);
    }

    protected override void Awake() => symbol.onExtraValueChange += Show;

    // A symbol from the pool may still show coins that were doubled, or a value that it got while it was hidden.
    protected override void OnEnable() => Show(symbol.Value);

    void Show(string value)
    {
        // A value that is not a whole number leaves the old coins and texts in place.
        if (long.TryParse(value, out long parsed))
            SetDirectPayText(parsed, 0);
    }
}
