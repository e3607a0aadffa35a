/*
 * Switches a coin or lantern between its visuals as the link feature calls for them, and animates
 * the number on it. Give and Receive belong to the flights into lanterns, TurnOff and TurnOn to
 * the payout at the end.
 */
namespace SlotGame.Machine.S1028;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;

/// <summary>How a coin or lantern lands, gives, receives and is paid.</summary>
public sealed class LinkSymbol1028 : Component
{
    public Color onTextColor = Color.White, offTextColor = Color.Hex("8088a0");
    public CoinVisual1028 coinVisual;
    public Symbol symbol;
    public Transform fontTransform;
    public Particles? appearPtc, absorbPtc;
    public float fontColorDisableDelay = 0.5f;
    public float coinVisualStartScale = 0.7f, coinVisualScale = 1.3f, coinVisualScaleDuration = 0.3f, coinVisualScaleDurationBack = 0.2f;
    public Ease coinVisualScaleEase = Ease.OutCubic, coinVisualScaleEaseBack = Ease.OutCirc;

    public void Appear()
    {
        symbol.SetVisual(SymbolVisualType.Etc1, 0);
        appearPtc?.Play();
    }

    public void Loop() => symbol.SetVisual(SymbolVisualType.Etc7, 0);

    public void Give() => symbol.SetVisual(SymbolVisualType.Etc2, 0);

    public void Receive(string value)
    {
        symbol.Value = value;
        symbol.SetVisual(SymbolVisualType.Etc4, 0);
        absorbPtc?.Play();
        // Values can arrive 0.3 s apart, while the pop from 0.7 to 1.3 and back to 1 takes 0.5 s.
        // The running tween must stop, or two would pull at the same scale.
        Tweens.Kill(fontTransform);
        fontTransform.LocalScale = new Vector3(coinVisualStartScale);
        fontTransform.TweenScale(coinVisualScale, coinVisualScaleDuration).SetEase(coinVisualScaleEase)
            .OnComplete(() => fontTransform.TweenScale(1, coinVisualScaleDurationBack).SetEase(coinVisualScaleEaseBack));
    }

    public void TurnOn()
    {
        symbol.SetVisual(SymbolVisualType.Hit, 0);
        coinVisual.ChangeVisualColor(onTextColor);
    }

    public IEnumerator TurnOff()
    {
        symbol.SetVisual(SymbolVisualType.Etc5, 0);
        // The caller launches its flight only after this routine, so the number turns grey just as
        // its value leaves.
        yield return Wait.Seconds(fontColorDisableDelay);
        coinVisual.ChangeVisualColor(offTextColor);
    }

    /// <summary>
    /// A symbol put away in the middle of a pop would otherwise come back with its number at the
    /// wrong size.
    /// </summary>
    protected override void OnDisable() => fontTransform.LocalScale = Vector3.One;
}
