namespace SlotGame.Machine;

using System.Numerics;
using Pelmora.Engine;

/// <summary>What a cell of a reel shows.</summary>
public sealed partial class Symbol : Component
{
    public string id = "";

    public bool isJackpot;
    public bool isWild;
    public bool isScatter;
    public bool isMultiply;
    public bool isExtra;
    public bool isBlank;
    public bool isBonus;
    public bool isLink;

    public SymbolVisualGroup[] visualGroups = [];

    /// <summary>Another symbol that shows what this one is asked to show.</summary>
    [NotAuthored] public Symbol? delegateSymbol;

    readonly Dictionary<SymbolVisualType, SymbolVisualGroup> visualGroupDic = [];
    SymbolVisualGroup? currentVisualGroup;
    Vector3 cachedLocalScale;
    int additionalSortingOrder;
    bool isSetUp;

    /// <summary>A visual group was switched on or off.</summary>
    public event Action<Symbol, SymbolVisualType, bool>? onVisualActivationChange;

    public event Action<string>? onExtraValueChange;

    public Transform cachedTransform => Transform;

    /// <summary>What was last asked for, before any substitution.</summary>
    public SymbolVisualInfo currentVisual { get; private set; } = new(SymbolVisualType.Idle, -1);

    /// <summary>The text on the symbol.</summary>
    public string extraValue { get; private set; } = "";

    public string Value
    {
        get => extraValue;
        set
        {
            if (extraValue == value)
                return;
            extraValue = value;
            try { onExtraValueChange?.Invoke(value); }
            catch (Exception e) { Log.Exception(e, this, "a listener to the symbol's value"); }
        }
    }

    /// <summary>Nothing changes the look meanwhile.</summary>
    public bool IsVisualLocked { get; private set; }

    public void LockVisual() => IsVisualLocked = true;

    public void UnlockVisual() => IsVisualLocked = false;

    public void SetVisual(SymbolVisualType visualType, int index)
    {
        SymbolVisualInfo visual = new(visualType, index);
        if (!delegateSymbol.Exists())
            SetVisual(visual);
        else if (delegateSymbol.currentVisual != visual)
            delegateSymbol.SetVisual(visual);
    }

    /// <summary>Shows it on this symbol itself. A kind of look that it doesn't have leaves it as it is.</summary>
    public void SetVisual(SymbolVisualInfo visual)
    {
        SetUp();
        if (IsVisualLocked)
            return;
        SymbolVisualInfo shown = FindSubstitute(visual);
        if (!visualGroupDic.TryGetValue(shown.visualType, out SymbolVisualGroup? group))
        {
            NoteMiss(shown.visualType);
            return;
        }
        if (group.elements.Length > 1 && group.GetElement(shown.index) is null)
            NoteMiss(shown.visualType, shown.index);
        currentVisual = visual;
        foreach (SymbolVisualGroup other in visualGroups)
        {
            if (other == currentVisualGroup && other.overlap)
                continue;
            Tell(other.visualType, false);
            other.SetActive(false);
        }
        currentVisualGroup = group;
        group.SetActive(true, shown.index);
        Tell(shown.visualType, true);
        group.Execute(shown.index);
    }

    public SymbolVisualInfo GetVisual() => currentVisual;

    public SymbolVisualElement? GetVisualElement() => currentVisualGroup?.GetElement(currentVisual.index);

    public SymbolVisualGroup? FindVisualGroup(SymbolVisualType visualType) => visualGroupDic.GetValueOrDefault(visualType);

    public void SetVisualDelegate(Symbol symbol) => delegateSymbol = symbol;

    public Symbol? GetVisualDelegate() => delegateSymbol;

    public void ClearVisualDelegate() => delegateSymbol = null;

    /// <summary>Moves all looks in the drawing order, from their next showing on.</summary>
    public void SetAdditionalSortingOrder(int order)
    {
        additionalSortingOrder = order;
        foreach (SymbolVisualGroup group in visualGroups)
            foreach (SymbolVisualElement element in group.elements)
                element.additionalSortingOrder = order;
    }

    public int GetAdditionalSortingOrder() => additionalSortingOrder;

    protected override void Awake() => SetUp();

    protected override void OnEnable() => Transform.LocalScale = cachedLocalScale;

    protected override void OnDisable() => UnlockVisual();

    /// <summary>As early as somebody asks for a look, since symbols of an inactive machine wake later.</summary>
    void SetUp()
    {
        if (isSetUp)
            return;
        isSetUp = true;
        cachedLocalScale = Transform.LocalScale;
        foreach (SymbolVisualGroup group in visualGroups)
            if (visualGroupDic.TryAdd(group.visualType, group))
                group.Init();
        SetVisual(SymbolVisualType.Idle, 0);
    }

    /// <summary>A blank has nothing to show. The reels ask every symbol for the looks of landing and sticking, which only some have.</summary>
    void NoteMiss(SymbolVisualType visualType, int? index = null)
    {
        if (Misses.AreHeard && !isBlank && visualType is not (SymbolVisualType.Stop or SymbolVisualType.Appear or SymbolVisualType.Sticky))
            Misses.Note(this, "look", index is null ? $"{visualType}" : $"{visualType} {index}");
    }

    void Tell(SymbolVisualType visualType, bool activation)
    {
        try { onVisualActivationChange?.Invoke(this, visualType, activation); }
        catch (Exception e) { Log.Exception(e, this, "a listener to the symbol's looks"); }
    }
}
