/*
 * Controls how one piggy looks on the reels: the text of its points, its drawing order, its fade
 * after paying and its jackpot particles. It listens to its Symbol, and a change of visual moves
 * it in front of or back among the others. Callers set the points with SetDP, start the fade with
 * ColorFadeOut, and read IsAppearing and CanLongSpin to time the reel effects. Disabling it clears
 * tracks, text and colours, so that the next use starts from a plain state.
 */
namespace SlotGame.Machine.Piggy;

using System.Globalization;
using Pelmora.Engine;

/// <summary>A piggy on the reels: its points, its place among the other symbols, and how it pales once it has paid.</summary>
public abstract class PiggySymbol : Component
{
    /// <summary>The indexes of the look that follows whatever a piggy does.</summary>
    public const int Resting = 0, Collected = 1, Landed = 2, Loaded = 3;

    public Symbol symbol;
    public SkeletonAnimation skeletonAnimation;
    public SpriteRenderer bg;
    public SortingGroup? sortingGroup;
    public int idleOrder = 3, hitOrder = 6;
    public int bgIdleOrder = 2, bgHitOrder = 6;
    public WorldText? dpText;
    public Particles? jackpotReadyPtc;
    public Particles? jackpotPtc;
    public string longSpinAnim = "Long_Spin";
    public string appearAnim = "Appear";

    /// <summary>Seconds of its landing after which it may begin to hope, and after which nobody waits for it.</summary>
    public float appearToLongAbleTime = 0.3f, appearSkipableTime = 0.4f;

    public Color collectEndSkeletonColor = Color.White;
    public Color collectEndValueColor = Color.White;
    public float collectOutDuration = 0.4f;
    public Ease collectOutEase = Ease.OutQuad;

    /// <summary>Pales in place of the points.</summary>
    [NotAuthored] public SpriteRenderer? selectedJackpotObectk;

    Color tweeningSkeletonColor;
    Color tweeningValueColor;
    Tween? skeletonColorTween;
    Tween? valueColorTween;

    public bool IsAppearing => IsAppearingWithin(appearSkipableTime);
    /// <summary>
    /// Needs a running animation that is not the long spin already. With the default times, a
    /// landing at 0.2 seconds refuses; at 0.35 it agrees, although IsAppearing still holds until
    /// 0.4.
    /// </summary>
    public bool CanLongSpin => skeletonAnimation.Current(0) is { } entry && entry.Name != longSpinAnim && !IsAppearingWithin(appearToLongAbleTime);

    /// <summary>
    /// The symbol must carry this component; the ! hides a null from the compiler but does not
    /// prevent it.
    /// </summary>
    public static PiggySymbol Of(Symbol symbol) => symbol.GetComponent<PiggySymbol>()!;

    public void DisableAll()
    {
        // Cleared ahead of the early return, so that a piggy without text also forgets its jackpot
        // object.
        selectedJackpotObectk = null;
        if (!dpText.Exists())
            return;
        dpText.Content = "";
        dpText.SceneObject.SetActive(false);
    }

    public void SetDP(long dp)
    {
        DisableAll();
        if (!dpText.Exists())
            return;
        dpText.SceneObject.SetActive(true);
        // Zero leaves the text object active but empty, so a piggy without points shows no "0".
        dpText.Content = dp == 0 ? "" : dp.ToString(CultureInfo.InvariantCulture);
    }

    public void SetSortingGroupOrder(int order) => sortingGroup.OrNull()?.sortingOrder = order;

    public void SetBgOrder(int order) => bg.SortingOrder = order;

    public void ColorFadeOut(float delay)
    {
        // Old fades have to end first, or two tweens would write the same colours in turn.
        KillFades();
        tweeningSkeletonColor = tweeningValueColor = Color.White;
        skeletonColorTween = Fade(() => tweeningSkeletonColor, color => skeletonAnimation.color = tweeningSkeletonColor = color, collectEndSkeletonColor);
        valueColorTween = Fade(() => tweeningValueColor, SetValueColor, collectEndValueColor);

        Tween Fade(Func<Color> get, Action<Color> set, Color end) => Tweens.To(get, set, end, collectOutDuration).SetEase(collectOutEase).SetDelay(delay);
    }

    public void ResetAllColor()
    {
        // A fade left running would paint over the white on its next step.
        KillFades();
        dpText.OrNull()?.Color = Color.White;
        skeletonAnimation.color = Color.White;
    }

    public void PlayJackpotReady() => jackpotReadyPtc.OrNull()?.Play();

    public void PlayJackpot() => jackpotPtc.OrNull()?.Play();

    public void SpeedUp(float speed) => skeletonAnimation.timeScale = speed;

    public void SpeedDown() => SpeedUp(1);

    public void ResetSkeleton() => skeletonAnimation.ClearTracks();

    protected override void Awake() => symbol.onVisualActivationChange += OnVisualActivationChange;

    protected override void OnDisable()
    {
        ResetSkeleton();
        DisableAll();
        ResetAllColor();
    }

    bool IsAppearingWithin(float seconds) => skeletonAnimation.Current(0) is { } entry && entry.Name == appearAnim && entry.AnimationTime < seconds;

    void OnVisualActivationChange(Symbol _, SymbolVisualType type, bool isOn)
    {
        if (!isOn)
            return;
        // With the default orders a resting piggy lies at 3 over its background at 2, and both
        // rise to 6 for any other visual.
        SetSortingGroupOrder(type.IsAtRest() ? idleOrder : hitOrder);
        SetBgOrder(type.IsAtRest() ? bgIdleOrder : bgHitOrder);
    }

    void SetValueColor(Color color)
    {
        tweeningValueColor = color;
        // While a jackpot object is selected it takes the colour and the text keeps its own;
        // DisableAll turns the fade back to the text.
        if (selectedJackpotObectk.Exists())
            selectedJackpotObectk.Color = color;
        else
            dpText.OrNull()?.Color = color;
    }

    void KillFades()
    {
        skeletonColorTween?.Kill();
        valueColorTween?.Kill();
        // Dropping the references keeps a later call from killing tweens that are already done
        // with.
        skeletonColorTween = valueColorTween = null;
    }
}
