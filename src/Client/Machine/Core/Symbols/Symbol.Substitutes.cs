/*
 * Keeps replacements for symbol visuals in two layers: a table on each symbol, and a static one
 * shared by all symbols and grouped by id. FindSubstitute asks the symbol's own table first, then
 * the shared one under its id, and falls back to the visual itself. Chains aren't followed: if A
 * is replaced by B and B by C, A gives B. Shared entries outlive single symbols and are emptied
 * when World.Beginning is raised.
 */
namespace SlotGame.Machine;

using Pelmora.Engine;

/// <summary>Looks that are shown in place of others: on one symbol, or on all symbols of an id.</summary>
public partial class Symbol
{
    static readonly Dictionary<string, Dictionary<SymbolVisualInfo, SymbolVisualInfo>> gloabalSubstituteVisualDic = [];

    readonly Dictionary<SymbolVisualInfo, SymbolVisualInfo> substituteVisualDic = [];

    /// <summary>
    /// The shared table is static, so without this its entries would last beyond World.Beginning. A
    /// static constructor runs once, so there is one subscription however many symbols exist.
    /// </summary>
    static Symbol() => World.Beginning += RemoveAllSubstituteVisualsAtGlobal;

    public void AddSubstituteVisual(SymbolVisualType targetVisual, int targetIndex, SymbolVisualType newVisual, int newIndex) =>
        AddSubstituteVisual(new SymbolVisualInfo(targetVisual, targetIndex), new SymbolVisualInfo(newVisual, newIndex));

    /// <summary>
    /// A later substitute for the same target overwrites the earlier one. A target mapped to itself
    /// still counts as an entry: FindSubstitute then returns the target and doesn't ask the shared
    /// table.
    /// </summary>
    public void AddSubstituteVisual(SymbolVisualInfo target, SymbolVisualInfo substitute) => substituteVisualDic[target] = substitute;

    public void RemoveSubstituteVisual(SymbolVisualType targetVisual, int targetIndex) =>
        RemoveSubstituteVisual(new SymbolVisualInfo(targetVisual, targetIndex));

    public void RemoveSubstituteVisual(SymbolVisualInfo target) => substituteVisualDic.Remove(target);

    public void RemoveAllSubstituteVisuals() => substituteVisualDic.Clear();

    public bool ContainsSubstituteVisual(SymbolVisualType targetVisual, int targetIndex) =>
        ContainsSubstituteVisual(new SymbolVisualInfo(targetVisual, targetIndex));

    /// <summary>
    /// Looks at the symbol's own table alone, so false doesn't rule out a substitute set for its
    /// id.
    /// </summary>
    public bool ContainsSubstituteVisual(SymbolVisualInfo target) => substituteVisualDic.ContainsKey(target);

    public SymbolVisualInfo GetSubstituteVisual(SymbolVisualType targetVisual, int targetIndex) =>
        GetSubstituteVisual(new SymbolVisualInfo(targetVisual, targetIndex));

    /// <summary>The target itself when nothing takes its place.</summary>
    public SymbolVisualInfo GetSubstituteVisual(SymbolVisualInfo target) => substituteVisualDic.GetValueOrDefault(target, target);

    public static void AddSubstituteVisualAtGlobal(
        string id, SymbolVisualType targetVisual, int targetIndex, SymbolVisualType newVisual, int newIndex)
    {
        if (!gloabalSubstituteVisualDic.TryGetValue(id, out Dictionary<SymbolVisualInfo, SymbolVisualInfo>? substitutes))
            gloabalSubstituteVisualDic[id] = substitutes = [];
        substitutes[new SymbolVisualInfo(targetVisual, targetIndex)] = new SymbolVisualInfo(newVisual, newIndex);
    }

    public static void RemoveSubstituteVisualAtGlobal(string id, SymbolVisualType targetVisual, int targetIndex) =>
        gloabalSubstituteVisualDic.GetValueOrDefault(id)?.Remove(new SymbolVisualInfo(targetVisual, targetIndex));

    public static void RemoveAllSubstituteVisualsAtGlobal()
    {
        // The inner tables are emptied but the ids stay as keys, so a known id may have no
        // substitutes.
        foreach (Dictionary<SymbolVisualInfo, SymbolVisualInfo> substitutes in gloabalSubstituteVisualDic.Values)
            substitutes.Clear();
    }

    public static bool ContainsSubstituteVisualAtGlobal(string id, SymbolVisualType targetVisual, int targetIndex) =>
        gloabalSubstituteVisualDic.GetValueOrDefault(id)?.ContainsKey(new SymbolVisualInfo(targetVisual, targetIndex)) ?? false;

    /// <summary>The target itself when nothing takes its place.</summary>
    public static SymbolVisualInfo GetSubstituteVisualAtGlobal(string id, SymbolVisualType targetVisual, int targetIndex) =>
        FindGlobalSubstitute(id, new SymbolVisualInfo(targetVisual, targetIndex));

    /// <summary>The symbol's own substitutes come before those of its id.</summary>
    SymbolVisualInfo FindSubstitute(SymbolVisualInfo visual) =>
        substituteVisualDic.TryGetValue(visual, out SymbolVisualInfo own) ? own : FindGlobalSubstitute(id, visual);

    /// <summary>
    /// An unknown id has no table and a known one may lack the visual; either way the visual itself
    /// comes back.
    /// </summary>
    static SymbolVisualInfo FindGlobalSubstitute(string id, SymbolVisualInfo visual) =>
        gloabalSubstituteVisualDic.GetValueOrDefault(id)?.GetValueOrDefault(visual, visual) ?? visual;
}
