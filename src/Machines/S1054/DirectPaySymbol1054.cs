/*
 * Keeps a coin's text in step with the Value of its Symbol: Awake subscribes to changes, and each
 * new number is written out in short form. MultipleSymbol adds the badge and counts the text up,
 * while Value keeps the amount before multiplying. OnDisable puts badge, sorting and value back,
 * so that nothing is carried over to the next use.
 */
namespace SlotGame.Machine.S1054;

using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Shows a coin's value in short, and what the multiplier makes of it.</summary>
public sealed class DirectPaySymbol1054 : Component
{
    const int STICKY_SORTING_ORDER = 40;

    static readonly StringUtils.KMBOption kmbOption = StringUtils.DefaultKMBOption() with { minLength = 3, ignorZeroDecimalPoint = true };

    public Symbol symbol;

    /// <summary>None on a jackpot.</summary>
    public WorldText? text;
    public int jackpotGrade = -1;

    /// <summary>The badge of a jackpot, and its digits from 2 on.</summary>
    public SceneObject? multiple;
    public SceneObject[] multipleNum = [];

    SortingGroup? sortingGroup;

    public long Coins => long.TryParse(symbol.Value, out long coins) ? coins : 0;

    public bool IsJackpot() => jackpotGrade >= 0;

    public void EnableSortingGroup()
    {
        sortingGroup ??= SceneObject.GetOrAddComponent<SortingGroup>();
        sortingGroup.Enabled = true;
        sortingGroup.sortingOrder = STICKY_SORTING_ORDER;
    }

    public void MultipleSymbol(long factor, float duration)
    {
        ShowBadge(factor);
        // Starts the count from the plain amount: 500 coins with factor 3 show 500, then run up to
        // 1500 over the duration.
        SetDPText(Coins);
        text?.SetNumber(Coins * factor, kmbOption, duration, EasingFunction.Ease.Linear);
    }

    protected override void Awake()
    {
        symbol.onExtraValueChange += OnExtraValueChangeHandler;
        SetDPText(Coins);
    }

    protected override void OnDisable()
    {
        if (sortingGroup is not null)
            sortingGroup.Enabled = false;
        // A factor of 1 matches no digit, since they start at 2, so the badge and its digits all
        // go dark.
        ShowBadge(1);
        symbol.Value = "0";
    }

    void OnExtraValueChangeHandler(string value)
    {
        if (long.TryParse(value, out long coins))
            SetDPText(coins);
    }

    void SetDPText(long coins) => text.OrNull()?.SetNumber(coins, kmbOption);

    void ShowBadge(long factor)
    {
        multiple.OrNull()?.SetActive(factor > 1);
        // Index 0 is the digit for 2, so factor 3 lights index 1.
        for (int i = 0; i < multipleNum.Length; i++)
            multipleNum[i].OrNull()?.SetActive(i + 2 == factor);
    }
}
