/*
 * Shows the prizes of one block on a reel of its own. OnStart builds the strip from the stops and
 * returns after a touch or the automatic start. The caller then runs MoveSubtitle, ShowNextStop
 * for each stop in the same order, and MoveLast. Each of these dresses the symbol about to enter
 * and moves the strip one step, so a step left out or swapped would put amounts on the wrong
 * symbols.
 */
namespace SlotGame.Machine.S1042;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;

/// <summary>The reel in a large block. It waits for a touch, and then shows its prizes one by one.</summary>
public sealed class LinkResultReel1042 : Component
{
    public const string SUBTITLE_SYMBOL_ID = "3", DEFAULT_SYMBOL_ID = "2";

    public const SymbolVisualType textIntroVisual = SymbolVisualType.Etc4, startVisual = SymbolVisualType.Etc4, emptyVisual = SymbolVisualType.Etc7;
    public const SymbolVisualType idleVisual = SymbolVisualType.Idle, coinVisual = SymbolVisualType.Etc8, subtitleVisual = SymbolVisualType.Etc3;
    public const SymbolVisualType superTextInVisual = SymbolVisualType.Etc1, superTextOutVisual = SymbolVisualType.Etc2, superFrameHitVisual = SymbolVisualType.Hit;

    const int MULTIPLY_VALUE = Sheet1042.SuperMultiplier, PARSE_REEL_VALUE = 10, JACKPOT_SYMBOL_ID = 1, jackpotIdGap = PinataPrize.FirstJackpotId;

    /// <summary>The size of block that it fits, such as "2x2".</summary>
    public string reelName = "";

    public VerticalReel1042 reel;
    public Symbol frameSymbol;

    /// <summary>Covers the block, and is there for as long as a touch is awaited.</summary>
    public Button touchArea;

    public SoundPlayer touchPressSound;
    public float jackpotHitTime = 2;
    public float autoCloseDuration = 10;
    public float pressDelayTime = 0.5f;
    public float pressOnTime = 1;

    /// <summary>
    /// Also true while no touch is awaited, which makes OnTouched ignore early calls.
    /// </summary>
    bool isTouched;
    int visualIndex;

    public Symbol MainSymbol => reel.GetMainSymbol(0);

    /// <summary>The one that the next step brings into the window.</summary>
    Symbol NextSymbol => reel.GetSymbol(reel.AllSymbolsLength - 1);

    bool IsSuper => visualIndex == 1;

    /// <summary>
    /// The first jackpot id gives grade 0, and ids below it give -1.
    /// </summary>
    public static int GetJackpotGrade(string id) => Math.Max(-1, NumberOf(id) - jackpotIdGap);

    /// <summary>
    /// A jackpot id such as 12 stays whole, since 12 / 10 is 1. Another id such as 25 is cut to 2,
    /// the symbol for its group. Two subtitles lead the strip and two default symbols close it, so
    /// there is something to show before the first stop and after the last.
    /// </summary>
    public static string[] ConvertReelStrip(List<SymbolInfo> stops) =>
    [
        SUBTITLE_SYMBOL_ID, SUBTITLE_SYMBOL_ID, .. stops.Select(stop => IsJackpotID(stop.id) ? stop.id : $"{NumberOf(stop.id) / PARSE_REEL_VALUE}"), DEFAULT_SYMBOL_ID, DEFAULT_SYMBOL_ID,
    ];

    public IEnumerator OnStart(List<SymbolInfo> stops, Vector3 position, int visualIndex, bool isAutoStart)
    {
        Transform.Position = position;
        Transform.LocalScale = Vector3.One;
        SceneObject.SetActive(true);
        this.visualIndex = visualIndex;
        isTouched = true;
        reel.reelStrip.Setup(ConvertReelStrip(stops));
        reel.reelStrip.Jump(0);
        reel.Initialize();
        reel.SetVisualAllSymbols(idleVisual, visualIndex);
        MainSymbol.SetVisual(textIntroVisual, visualIndex);
        reel.GetSymbol(0).SetVisual(emptyVisual, 0);
        // A golden block starts with its factor hidden; ShowFactor brings it in after the touch.
        frameSymbol.SetVisual(IsSuper ? superTextOutVisual : idleVisual, 0);
        yield return Wait.Seconds(pressDelayTime);

        isTouched = false;
        touchArea.SceneObject.SetActive(true);
        yield return OnPressText(isAutoStart);
        touchArea.SceneObject.SetActive(false);
        ShowFactor(true);
    }

    public void OnTouched()
    {
        // The button and the automatic start both end here, and the first one wins. A timer that
        // runs out after a touch thus does nothing, not even the sound.
        if (isTouched)
            return;
        isTouched = true;
        touchPressSound.Play();
    }

    public IEnumerator MoveSubtitle()
    {
        // NextSymbol must be dressed before the move, because afterwards it names a different
        // symbol.
        NextSymbol.SetVisual(subtitleVisual, visualIndex);
        return reel.ReelNext();
    }

    /// <param name="onCoin">Told the symbol, unless it is a jackpot.</param>
    public IEnumerator ShowNextStop(string id, long value, Action<Symbol> onCoin)
    {
        // The first stop comes right after the subtitle and gets the start visual; later ones get
        // the idle one.
        NextSymbol.SetVisual(MainSymbol.currentVisual.visualType == subtitleVisual ? startVisual : idleVisual, visualIndex);
        // A golden reel shows the amount before its factor, by integer division; the caller still
        // adds the full value.
        NextSymbol.Value = CoinTexts.Amount(IsSuper ? value / MULTIPLY_VALUE : value);
        yield return reel.ReelNext();
        // Jackpots get no frame hit and no coin here; the caller handles them after asking
        // IsJackpot.
        if (IsJackpotID(id))
            yield break;
        frameSymbol.SetVisual(superFrameHitVisual, visualIndex);
        onCoin(MainSymbol);
    }

    public IEnumerator MoveLast()
    {
        NextSymbol.SetVisual(coinVisual, 0);
        yield return reel.ReelNext();
        ShowFactor(false);
    }

    public IEnumerator OnJackpotHit()
    {
        MainSymbol.SetVisual(SymbolVisualType.Hit, 0);
        yield return Wait.Seconds(jackpotHitTime);
    }

    /// <summary>The golden block multiplies no jackpot, so its factor steps aside for one.</summary>
    public bool IsJackpot(string id)
    {
        // Asking also hides the factor of a golden block, so a true answer has to be followed by
        // EndJackpot.
        if (IsJackpotID(id))
            ShowFactor(false);
        return IsJackpotID(id);
    }

    public void EndJackpot() => ShowFactor(true);

    public void SetCoinValue(long value) => MainSymbol.Value = CoinTexts.Amount(value);

    /// <summary>
    /// Ids must be whole numbers; anything else throws.
    /// </summary>
    static int NumberOf(string id) => int.Parse(id, global::System.Globalization.CultureInfo.InvariantCulture);

    static bool IsJackpotID(string id) => NumberOf(id) / PARSE_REEL_VALUE == JACKPOT_SYMBOL_ID;

    void ShowFactor(bool isOn)
    {
        if (IsSuper)
            frameSymbol.SetVisual(isOn ? superTextInVisual : superTextOutVisual, 0);
    }

    IEnumerator OnPressText(bool isAutoStart)
    {
        // The touch area is already active, so a touch during this time counts and the wait below
        // ends at once.
        yield return Wait.Seconds(pressOnTime);
        if (isAutoStart)
            StartRoutine(StartAutoClose());
        yield return Wait.Until(() => isTouched);
    }

    IEnumerator StartAutoClose()
    {
        yield return Wait.Seconds(autoCloseDuration);
        OnTouched();
    }
}
