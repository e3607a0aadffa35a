/*
 * Switches an orb's symbol between its looks and tints its label or jackpot picture when it is
 * collected. LockOut starts the tint and remembers its target; ResetColors ends it, and runs
 * before a new tint, in HitAfterLink and when the component is disabled. Awake ties Appear to the
 * symbol's own Appear look, so landing needs no call from outside. SyncYpos follows a transform
 * until StopSyncYpos.
 */
namespace SlotGame.Machine.S1057;

using System.Collections;
using Pelmora.Engine;

/// <summary>What an orb does as it lands, is held, and is collected.</summary>
public sealed class CoinSymbol1057 : Component
{
    public Symbol symbol;
    public SpriteRenderer major, minor, mini;
    public WorldText dpTextLow, dpTextHigh;
    /// <summary>A collected orb's label flashes in the first colour, and then rests in the second.</summary>
    public Color collectValueColor = Color.White, collectEndColor = Color.White;
    public float collectDuration = 0.15f, collectEndDuration = 0.4f;
    public Ease collectEase = Ease.OutQuad, collectEndEase = Ease.InOutSine;

    WorldText? tintedText;
    SpriteRenderer? tintedSprite;
    Sequence? dpTween, jpTween;
    Routine? following;

    public void LockIn()
    {
        symbol.SetVisual(SymbolVisualType.Etc2, 0);
        symbol.SetVisual(SymbolVisualType.Etc2, 2);
    }

    public void ReadyToBaseGrand() => LockIn();

    /// <summary>
    /// Variant 1 is for an orb whose text names a jackpot, variant 0 for one with an amount.
    /// </summary>
    public void Appear() => symbol.SetVisual(SymbolVisualType.Etc1, CoinManager1057.IsJackpotValue(symbol.Value) ? 1 : 0);

    public void JackpotResult()
    {
        symbol.SetVisual(SymbolVisualType.Etc4, 1);
        symbol.SetVisual(SymbolVisualType.Etc2, 2);
    }

    public void LockOut(int jackpotGrade)
    {
        symbol.SetVisual(SymbolVisualType.Etc2, 3);
        // Must come before the new target is stored, or the earlier one would be forgotten while
        // still tinted.
        ResetColors();
        if (jackpotGrade < 0)
        {
            // A negative grade means an amount, and the label that is switched on gets the tint.
            // Grades 1, 2 and 3 tint a picture instead; any other grade, such as 0, tints nothing.
            tintedText = dpTextLow.SceneObject.ActiveSelf ? dpTextLow : dpTextHigh;
            dpTween = TweenCollected(tintedText.TweenColor);
        }
        else if ((tintedSprite = jackpotGrade switch { 1 => major, 2 => minor, 3 => mini, _ => null }) is not null)
        {
            jpTween = TweenCollected(tintedSprite.TweenColor);
        }
    }

    public void HitAfterLink()
    {
        symbol.SetVisual(SymbolVisualType.Etc4, 0);
        symbol.SetVisual(SymbolVisualType.Idle, 1);
        ResetColors();
    }

    /// <summary>Bounces with the reel's symbol below it.</summary>
    public void SyncYpos(Transform target) => following = StartRoutine(Follow(target));

    public void StopSyncYpos() => following?.Stop();

    /// <summary>
    /// Does nothing while no label is being tinted.
    /// </summary>
    public void SetDPColor(Color color) => tintedText?.Color = color;

    public void SetJPColor(Color color) => tintedSprite?.Color = color;

    public void ResetDPColor()
    {
        // The order matters: a tween left running would paint over the white, and once tintedText
        // is null the label can no longer be reached.
        dpTween?.Kill();
        SetDPColor(Color.White);
        tintedText = null;
    }

    public void ResetJPColor()
    {
        jpTween?.Kill();
        SetJPColor(Color.White);
        tintedSprite = null;
    }

    protected override void Awake() => symbol.onVisualActivationChange += (_, look, isOn) =>
    {
        if (isOn && look == SymbolVisualType.Appear)
            Appear();
    };

    /// <summary>
    /// An orb switched off in mid-flash would otherwise come back with the tint still on it.
    /// </summary>
    protected override void OnDisable() => ResetColors();

    void ResetColors()
    {
        ResetDPColor();
        ResetJPColor();
    }

    /// <summary>
    /// The two steps run one after the other, 0.15 + 0.4 = 0.55 s with the default durations. The
    /// caller passes the tint method, so labels and pictures share the timing.
    /// </summary>
    Sequence TweenCollected(Func<Color, float, Tween> tint) => new Sequence()
        .Append(tint(collectValueColor, collectDuration).SetEase(collectEase))
        .Append(tint(collectEndColor, collectEndDuration).SetEase(collectEndEase));

    IEnumerator Follow(Transform target)
    {
        // Has no end of its own. It copies the whole position once a frame, not only the height.
        while (true)
        {
            Transform.Position = target.Position;
            yield return null;
        }
    }
}
