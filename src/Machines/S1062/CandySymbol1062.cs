namespace SlotGame.Machine.S1062;

using Pelmora.Engine;
using SlotGame.UI;
using Ease = EasingFunction.Ease;

/// <summary>The numbers on a candy, which can't be seen while it is wrapped.</summary>
public sealed class CandySymbol1062 : Component
{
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

    public void AddNum(long num, float duration) => SetNum(dpNum + num, duration);

    public void SetFree(long num) => freeText!.Content = $"{num}";

    public void SetEmptyNum()
    {
        SetNum(0, 0);
        numText.Content = "";
        freeText?.Content = "";
    }

    protected override void Awake() => GetComponent<Symbol>()!.onVisualActivationChange += (_, _, isOn) =>
    {
        if (isOn)
            label.SetActive(!Array.Exists(wrappers, wrapper => wrapper.ActiveSelf));
    };

    protected override void OnDisable() => SetEmptyNum();
}
