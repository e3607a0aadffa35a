/*
 * Moves the keys that land on the reels into the side gauge. GetStateBeforeEnd compares the count
 * already taken over with the one in the spin's extras, and asks for BonusAppear when it lags.
 * BonusAppear stores one key in keySymbol and starts SendKey, which launches the light after a
 * delay; if a new spin comes first, SpinStartState launches it instead. Both end in
 * BonusParticleSequence, which clears keySymbol so that the light flies once. SetupBonus must run
 * first, as it makes the pool.
 */
namespace SlotGame.Machine.S1018;

using System.Collections;
using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Keys fly into the gauge on the side panel.</summary>
partial class SlotMachine1018
{
    public const string STATE_BONUS_APPEAR = "BonusAppear";
    public const string TRIGGER_PICK_OPEN = "Open", TRIGGER_PICK_CLOSE = "Close", TRIGGER_PICK_BONUS = "BonusPick", TRIGGER_PICK_KEY_COLLECT = "KeyCollect";
    const int MAX_BONUS_COUNT = Sheet1018.Goal, PoolSize = 5;
    const float GaugeTime = 1;

    public float bonusHighlightDelayTime = 0.45f;
    public float bonusParticleMoveTime = 0.6f;
    public float bonusAppearTime = 0.3f;
    public float bonusCoinsTextAnimationTime = 0.8f;
    public float sideUIFadeTime = 0.4f;
    public CurveMovement bonusParticleReference;
    public SceneObject bonusParticlePool;
    public Transform bonusParticleRoot;
    public Transform bonusParticleTarget;
    public Slider bonusSlider;
    [Plays(TRIGGER_PICK_OPEN, TRIGGER_PICK_CLOSE, TRIGGER_PICK_BONUS, TRIGGER_PICK_KEY_COLLECT)] public Animator bonusSideUIAnimator;
    public Text bonusKeyValueText;
    public Text bonusCoinsText;
    public SoundPlayer bonus_key_out_sound;
    public SoundPlayer bonus_key_particle_sound;
    public SoundPlayer bonus_key_collect_sound;

    CanvasGroup sideUICanvasGroup = null!;
    SceneObjectPool<CurveMovement> bonusParticleOP = null!;
    /// <summary>
    /// Raised when the light leaves, before the bar moves, so that GetStateBeforeEnd does not ask
    /// for the same keys twice.
    /// </summary>
    long myBonusCount;

    /// <summary>The key whose flight is still to begin.</summary>
    Symbol? keySymbol;
    Vector3 keySymbolPos;

    /// <summary>The key that has flown, and looks spent until the next spin.</summary>
    Symbol? spentKey;

    long Keys => Sheet1018.Keys.In(Info.extras);

    /// <summary>
    /// BonusAppear may wait only 0.3 s while SendKey waits 0.45 s, so a quick spin can find
    /// keySymbol still set. The light then leaves at once from the saved place, without the symbol,
    /// which is about to scroll away.
    /// </summary>
    protected override IEnumerator SpinStartState()
    {
        spentKey?.RemoveSubstituteVisual(SymbolVisualType.Idle, 0);
        spentKey = null;
        if (keySymbol is not null)
        {
            keySymbol.SetVisual(SymbolVisualType.Idle, 0);
            StartRoutine(BonusParticleSequence(null, keySymbolPos));
        }
        yield return base.SpinStartState();
        UpdatePickCoins(false);
    }

    /// <summary>
    /// With 2 keys taken over and 3 in the extras the gauge has to catch up; with 3 and 3 the state
    /// is skipped.
    /// </summary>
    protected override string GetStateBeforeEnd(bool isExtraSpin, bool isFreespinStart, bool isFreespinEnd, bool isRespin, bool isFreeChoiceStart) =>
        myBonusCount >= Keys ? FindStateAfterFeature() : STATE_BONUS_APPEAR;

    void SetupBonus()
    {
        bonusSlider.MinValue = 0;
        bonusSlider.MaxValue = MAX_BONUS_COUNT;
        UpdateBonusPointSlider(Keys, 0);
        bonusParticleOP = bonusParticleReference.PoolOfCopies(bonusParticlePool, PoolSize);
        UpdatePickCoins(false);
        bonusSideUIAnimator.keepsState = true;
        sideUICanvasGroup = bonusSideUIAnimator.GetComponent<CanvasGroup>()!;
    }

    /// <summary>
    /// The text and myBonusCount change at once, and the bar follows over animationTime. The old
    /// tween is killed first, or two would pull the bar to different values.
    /// </summary>
    void UpdateBonusPointSlider(long points, float animationTime)
    {
        bonusKeyValueText.Content = $"{points}/{MAX_BONUS_COUNT}";
        myBonusCount = points;
        Tweens.Kill(bonusSlider);
        bonusSlider.TweenValue(points, animationTime);
    }

    void UpdatePickCoins(bool init) => bonusCoinsText.SetNumber(
        init ? 0 : Sheet1018.PickCoins.In(Info.extras), StringUtils.DefaultKMBOption() with { kiloStartingPoint = 2 }, bonusCoinsTextAnimationTime, EasingFunction.Ease.Linear);

    IEnumerator BonusAppear()
    {
        StopRepeatWinningLines(true);
        paylinesHelper.Clear();
        HideDimPanel();
        Symbol[] keys = [.. ReelCell.AllOf(reelGroup).Select(cell => cell.Landed).Where(symbol => symbol.isBonus)];
        foreach (Symbol key in keys)
        {
            key.SetVisual(SymbolVisualType.Etc1, 0);
            bonus_key_out_sound.Play();
        }
        bool isFull = Keys >= MAX_BONUS_COUNT;
        // One light flies however many keys landed, and brings the gauge to the whole of Keys.
        if (keys is [var first, ..])
        {
            keySymbol = first;
            keySymbolPos = first.Transform.Position;
            StartRoutine(SendKey(first));
            // A full gauge waits until the light has landed, 0.45 + 0.6 = 1.05 s by default,
            // before the pick begins. Auto spin waits as long; otherwise the flight goes on behind
            // the next state.
            yield return Wait.Seconds(isFull || AutoSpin ? bonusHighlightDelayTime + bonusParticleMoveTime : bonusAppearTime);
        }
        else
        {
            UpdateBonusPointSlider(Keys, GaugeTime);
        }
        NextState(isFull ? STATE_PICK_BONUS : FindStateAfterFeature());
    }

    IEnumerator SendKey(Symbol key)
    {
        yield return Wait.Seconds(bonusHighlightDelayTime);
        // Null means that SpinStartState has already sent the light.
        if (keySymbol is not null)
            yield return BonusParticleSequence(key, keySymbolPos);
    }

    IEnumerator BonusParticleSequence(Symbol? symbol, Vector3 position)
    {
        keySymbol = null;
        myBonusCount = Keys;
        CurveMovement particle = bonusParticleOP.Launch(bonusParticleRoot, position, bonusParticleTarget.Position);
        bonus_key_particle_sound.Play();
        spentKey = symbol;
        // From here Idle is drawn as Etc2, until SpinStartState takes the substitute away through
        // spentKey.
        symbol?.AddSubstituteVisual(SymbolVisualType.Idle, 0, SymbolVisualType.Etc2, 0);
        symbol?.SetVisual(SymbolVisualType.Idle, 0);
        yield return Wait.Seconds(bonusParticleMoveTime);
        bonus_key_collect_sound.Play();
        bonusSideUIAnimator.SetTrigger(TRIGGER_PICK_KEY_COLLECT);
        UpdateBonusPointSlider(myBonusCount, GaugeTime);
        bonusParticleOP.Return(particle);
    }
}
