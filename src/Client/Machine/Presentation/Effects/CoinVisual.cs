/*
 * Turns a coin symbol's value string into what is seen: one of five jackpot labels or a text.
 * Awake picks the usable texts, finds the Symbol on the same object and subscribes to its events,
 * so that later changes of its extra value run through SetValue and changes of its visuals through
 * SetOrder. SetValue hides everything before it shows one thing, and subclasses can override the
 * single Show steps. Other code may also call SetValue directly, in which case the shown value
 * differs from the symbol's own.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Shows the value of a coin symbol: an amount, or the jackpot that it stands for.</summary>
public class CoinVisual : Component
{
    protected const string VALUE_GRAND = "grand";
    protected const string VALUE_MEGA = "mega";
    protected const string VALUE_MAJOR = "major";
    protected const string VALUE_MINOR = "minor";
    protected const string VALUE_MINI = "mini";

    public enum CoinTextType
    {
        Single = 0,

        /// <summary>Several texts, of which one shows at a time.</summary>
        Multiple = 1,
    }

    [AuthoredRecord]
    public sealed class MultipleCoinText
    {
        public List<WorldText> items = [];
    }

    /// <summary>Switched off, it forgets what else it was told to show.</summary>
    public bool resetValueOnDisable;
    public SceneObject? grand;
    public SceneObject? mega;
    public SceneObject? major;
    public SceneObject? minor;
    public SceneObject? mini;
    public CoinTextType coinTextType;
    public WorldText? coinText;
    public MultipleCoinText multipleCoinText = new();
    public SortingGroup? sortingGroup;
    public int idleOrder;

    /// <summary>The drawing order while the symbol wins.</summary>
    public int hitOrder = 1;

    /// <summary>
    /// Empty until Awake fills it; with multiple texts it is the authored list itself, not a copy.
    /// </summary>
    protected List<WorldText> coinTextList = [];

    /// <summary>What shows now.</summary>
    protected string? value;

    public Symbol Symbol { get; private set; } = null!;

    public SortingGroup? SortingGroup => sortingGroup;

    public WorldText? GetCoinText() => coinText;

    public string? GetValue() => value;

    /// <param name="value">The name of a jackpot, or any other text as it stands.</param>
    public virtual void SetValue(string? value)
    {
        // Hiding comes first because the Show methods only switch things on; without it "mega"
        // after "500" would leave both visible.
        HideAll();
        this.value = value;
        switch (value)
        {
            case null or "": break;
            case VALUE_GRAND: ShowGrand(); break;
            case VALUE_MEGA: ShowMega(); break;
            case VALUE_MAJOR: ShowMajor(); break;
            case VALUE_MINOR: ShowMinor(); break;
            case VALUE_MINI: ShowMini(); break;
            // The match is exact, so "grand" lights its label while "Grand" or "500" is written
            // out as text.
            default: ShowDP(value); break;
        }
    }

    public virtual void ShowGrand() => grand.OrNull()?.SetActive(true);

    public virtual void ShowMega() => mega.OrNull()?.SetActive(true);

    public virtual void ShowMajor() => major.OrNull()?.SetActive(true);

    public virtual void ShowMinor() => minor.OrNull()?.SetActive(true);

    public virtual void ShowMini() => mini.OrNull()?.SetActive(true);

    public virtual void ShowDP(string value)
    {
        if (!coinText.Exists())
            return;
        coinText.SceneObject.SetActive(true);
        coinText.Content = value;
    }

    public virtual void HideAll()
    {
        // Of several texts only the current one is switched off here; ChangeCoinText has already
        // hidden the others.
        foreach (SceneObject? label in (ReadOnlySpan<SceneObject?>)[grand, mega, major, minor, mini])
            label.OrNull()?.SetActive(false);
        coinText.OrNull()?.SceneObject.SetActive(false);
    }

    /// <summary>Chooses among several texts. One that isn't there hides them all.</summary>
    public void ChangeCoinText(int index)
    {
        for (int i = 0; i < coinTextList.Count; i++)
            coinTextList[i].SceneObject.SetActive(i == index);
        // With three texts, index 1 makes the second current, while index 5 keeps the former one
        // as the target of the next ShowDP. No content is written here; that comes with SetValue.
        coinText = coinTextList.ElementAtOrDefault(index) ?? coinText;
    }

    /// <summary>Tints what stands for the symbol's own value.</summary>
    public void ChangeVisualColor(Color color)
    {
        // Goes by the symbol's extra value and not by the value shown, so a label set through
        // SetValue alone isn't the one tinted. Needs Awake to have set Symbol.
        SceneObject? label = Symbol.extraValue switch
        {
            VALUE_GRAND => grand,
            VALUE_MEGA => mega,
            VALUE_MAJOR => major,
            VALUE_MINOR => minor,
            VALUE_MINI => mini,
            _ => coinText.OrNull()?.SceneObject,
        };
        if (label.OrNull()?.GetComponent<SpriteRenderer>() is { } sprite)
            sprite.Color = color;
        else if (label.OrNull()?.GetComponent<WorldText>() is { } text)
            text.Color = color;
    }

    public void SetOrder(int order)
    {
        if (sortingGroup.Exists())
            sortingGroup.sortingOrder = order;
    }

    protected override void Awake()
    {
        // The list must be ready before ChangeCoinText(0), which makes its first text the current
        // one and switches it on; the SetValue at the end then hides it again unless the value is
        // plain text.
        coinTextList = coinTextType == CoinTextType.Multiple ? multipleCoinText.items : coinText.Exists() ? [coinText] : [];
        ChangeCoinText(0);
        Symbol = GetComponent<Symbol>()!;
        Symbol.onExtraValueChange += SetValue;
        // The "or" joins the three types into one pattern, so isActive applies to them all: an
        // inactive Hit gives idleOrder.
        Symbol.onVisualActivationChange += (_, visualType, isActive) =>
            SetOrder(isActive && visualType is SymbolVisualType.Appear or SymbolVisualType.Hit or SymbolVisualType.Etc1 ? hitOrder : idleOrder);
        SetValue(Symbol.extraValue);
    }

    protected override void OnDisable()
    {
        if (resetValueOnDisable)
            SetValue(Symbol.extraValue);
    }
}
