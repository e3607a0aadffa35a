namespace SlotGame.Machine;

using System.Globalization;

/// <summary>What only the machine itself understands: values by index, and symbols that stand for others.</summary>
partial class SlotMachineInfo
{
    public readonly List<long> extras = [];
    public readonly List<long> choiceExtras = [];
    public readonly List<long> specialExtras = [];

    readonly List<VariableSymbol> variableSymbols = [];

    /// <summary>The extras depend on the bet, so a bet without any has zeros.</summary>
    bool useBetExtras;

    /// <summary>Without a record of them the extras stay as many, all 0.</summary>
    public virtual void SetExtras(long[]? data)
    {
        if (data is null)
            global::System.Runtime.InteropServices.CollectionsMarshal.AsSpan(extras).Clear();
        else
            Replace(extras, data);
    }

    public virtual bool IsValidExtra(int index) => index < extras.Count;

    public virtual int GetExtrasCount() => extras.Count;

    public virtual long GetExtraValue(int index) => extras[index];

    public virtual void ClearExtras() => extras.Clear();

    public virtual int GetChoiceExtrasCount() => choiceExtras.Count;

    public virtual long GetChoiceExtraValue(int index) => choiceExtras[index];

    public virtual int GetSpecialExtrasCount() => specialExtras.Count;

    public virtual long GetSpecialExtraValue(int index) => specialExtras[index];

    /// <param name="vs">Pairs: a symbol of the strips, and the one that it stands for from now on.</param>
    public virtual void SetVariableSymbols(int[]? vs)
    {
        for (int i = 0; i + 1 < (vs?.Length ?? 0); i += 2)
        {
            VariableSymbol symbol = new(ToId(vs![i]), ToId(vs[i + 1]));
            int index = variableSymbols.FindIndex(known => known.origin == symbol.origin);
            if (index < 0)
                variableSymbols.Add(symbol);
            else
                variableSymbols[index] = symbol;
        }

        static string ToId(int symbol) => symbol.ToString(CultureInfo.InvariantCulture);
    }

    public virtual int GetVariableSymbolsCount() => variableSymbols.Count;

    /// <summary>An empty one past the end; the first one for an index below 0.</summary>
    public virtual VariableSymbol GetVariableSymol(int index) => variableSymbols.ElementAtOrDefault(Math.Max(0, index));

    void SetBetExtras(long[]? data)
    {
        if (data is { Length: > 0 })
        {
            useBetExtras = true;
            SetExtras(data);
        }
        else if (useBetExtras)
        {
            SetExtras(new long[extras.Count]);
        }
    }
}
