/*
 * Keeps a candy's amount in dpNum and writes it to the label, at once or as a running count. Awake
 * listens to the Symbol on the same object, hides the label while a wrapper is active and lets it
 * grow when the Etc1 look comes on. OnDisable empties the numbers, so a symbol that is used again
 * starts from zero.
 */
namespace SlotGame.Machine.S1062;

using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;
using Ease = EasingFunction.Ease;

/// <summary>The numbers on a candy, which can't be seen while it is wrapped.</summary>
public sealed class CandySymbol1062 : Component
{
    const float PopTime = 0.25f, SmallLabel = 0.2f;

    internal static readonly StringUtils.KMBOption kmbOption = new() { minLength = 2, ignoreDecimalPointUnderKilos = true, ignorZeroDecimalPoint = true };

    public WorldText numText;
    public WorldText? freeText;

    /// <summary>Holds the texts.</summary>
    public SceneObject label;

    /// <summary>The looks that hide them.</summary>
    [Authored(Optional = true)] public SceneObject[] wrappers = [];

    long dpNum;

    public void SetNum(long num, float duration)
    {
        dpNum = num;
        if (duration > 0)
            numText.SetNumber(num, kmbOption, duration, Ease.Linear);
        else
            numText.SetNumber(num, kmbOption);
    }

    /// <summary>
    /// Adds to the stored sum, not to the text on screen, so it is right even while a count still
    /// runs: 500 plus 250 counts to 750.
    /// </summary>
    public void AddNum(long num, float duration) => SetNum(dpNum + num, duration);

    public void SetFree(long num) => freeText!.Content = $"{num}";

    public void SetEmptyNum()
    {
        SetNum(0, 0);
        // SetNum has just written a zero, so the text is blanked after it.
        numText.Content = "";
        freeText?.Content = "";
    }

    protected override void Awake() => GetComponent<Symbol>()!.onVisualActivationChange += (_, look, isOn) =>
    {
        if (!isOn)
            return;
        label.SetActive(!Array.Exists(wrappers, wrapper => wrapper.ActiveSelf));

        // The numbers come out with the candy that pops.
        Tweens.Kill(label.Transform);
        label.Transform.LocalScale = new Vector3(look == SymbolVisualType.Etc1 ? SmallLabel : 1);
        if (look == SymbolVisualType.Etc1)
            label.Transform.TweenScale(Vector3.One, PopTime).SetEase(Pelmora.Engine.Ease.OutBack);
    };

    protected override void OnDisable() => SetEmptyNum();
}
