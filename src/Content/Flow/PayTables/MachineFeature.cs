/*
 * Turns a machine's sheet into a list of features, each with words, an optional symbol and
 * optional steps. Of joins the rules that follow from the sheet's settings with the features that
 * the sheet spells out itself, and OfWays makes the one for machines without lines. The sequences
 * are lazy and worked out anew each time they are run through. PayTablePages sorts the features
 * into pages by IsRemark and IsShort, and FeaturePage picks its layout by Steps, Places, Example
 * and Climbs, so setting one of these also changes how a feature is drawn.
 */
namespace Pelmora.Content;

using Pelmora.Contract;

/// <summary>What a machine can do beside paying for symbols, told from its sheet.</summary>
/// <param name="Symbol">The one that does it.</param>
sealed record MachineFeature(string Title, string Words, SymbolSheet? Symbol)
{
    /// <summary>For each reel and row whether the symbol lies there, where its place matters.</summary>
    public Func<int, int, bool>? Places { get; init; }

    /// <summary>Symbols side by side that show it at work, where there is room for them.</summary>
    public SymbolSheet[] Example { get; init; } = [];

    /// <summary>What there is to win or to choose.</summary>
    public FeatureStep[] Steps { get; init; } = [];

    /// <summary>Whether each step follows from the one before.</summary>
    public bool Climbs { get; init; }

    /// <summary>Whether it is a remark on one symbol, of which several share a page.</summary>
    public bool IsRemark { get; init; }

    /// <summary>Whether a symbol and some words tell it all.</summary>
    public bool IsShort => Steps.Length == 0 && Symbol is not null;

    /// <summary>
    /// A feature of the sheet's own replaces the common one with exactly the same title, but comes
    /// after all common ones and isn't a remark.
    /// </summary>
    public static IEnumerable<MachineFeature> Of(MachineSheet sheet) =>
        OfCommonRules(sheet).Where(common => !Array.Exists(sheet.Features, own => own.Title == common.Title)).Concat(sheet.Features.Select(own =>
            new MachineFeature(own.Title, own.Words, own.Symbol is { } id ? sheet.FindSymbol(id) : null)
            {
                // An id without a symbol leaves a null here, which FeaturePage.DrawCell shows as
                // an unlit place.
                Example = [.. own.Example.Select(id => sheet.FindSymbol(id)!)],
                Steps = [.. own.Steps.Select(step => new FeatureStep(step.Value, step.Words) { Symbol = step.Value.Symbol is { } id ? sheet.FindSymbol(id) : null })],
                Climbs = own.Climbs,
            }));

    static IEnumerable<MachineFeature> OfCommonRules(MachineSheet sheet)
    {
        // Either may be null, and the features that depend on them are then skipped or told
        // without a picture.
        SymbolSheet? wild = Find(SymbolKinds.Wild), scatter = Find(SymbolKinds.Scatter);
        // Comparing with true makes a missing scatter count as one that doesn't pay.
        bool scatterPays = scatter?.Pays.Any(pay => pay > 0) == true;
        string substitutes = scatterPays ? "Substitutes for symbols that pay, except scatters." : "Substitutes for all other symbols that pay.";
        if (wild is not null)
            yield return new("WILD", substitutes, wild) { IsRemark = true, Example = [Plain(sheet), wild, Plain(sheet)] };
        // Rules for symbols that the sheet doesn't have are passed over.
        foreach ((int id, string words) in sheet.Rules)
            if (sheet.FindSymbol(id) is { } symbol)
                yield return new(symbol.Name.ToUpperInvariant(), words, symbol) { IsRemark = true };
        // Wild reels that stay win over a mere chance of respins. The example fills the second
        // reel, as reels count from zero. Plain respins have no symbol, so they are never short
        // and are drawn lying.
        if (sheet.Respins is { } respins && (respins.HoldsWildReels || respins.Chance > 0))
            yield return respins.HoldsWildReels
                ? new("REELS THAT STAY", "A reel full of wilds stays, and the others spin again for free.", wild) { Places = (reel, _) => reel == 1 }
                : new("RESPINS", "Any spin can be followed by a free respin.", null);
        if (scatter is not null && sheet.FreeSpins is { Counts.Length: > 0 } free)
            foreach (MachineFeature feature in OfFreeSpins(free, scatter))
                yield return feature;
        // Only link symbols with a worth of their own become steps. Dividing by 100d keeps the
        // fraction, so a worth of 250 gives 2.5.
        if (Find(SymbolKinds.Link) is { } link && sheet.Link is { } series)
            yield return new("HOLD AND SPIN", $"{series.Needed} or more stay in place and start {series.Spins} respins. Each new one resets the respins to {series.Spins}. At the end all of them pay"
                + (series.FullMultiplier > 1 ? $", and they pay X{series.FullMultiplier} if every cell is full." : "."), link)
            {
                Steps = [.. sheet.Symbols.Where(symbol => symbol.Is(SymbolKinds.Link) && symbol.Worth > 0)
                    .Select(symbol => new FeatureStep(symbol.Worth / 100d, "COINS") { Symbol = symbol })],
            };
        // Jackpots won by a number of symbols list those numbers, in the reverse of the sheet's
        // order. All other jackpots, also those of a sheet without a jackpot symbol, list their
        // starting amounts from the smallest up.
        if (Find(SymbolKinds.Jackpot) is { } jackpot && sheet.Jackpots.Any(grade => grade.Symbols > 0))
            yield return new("JACKPOTS", "Land this many anywhere on the reels to win a jackpot.", jackpot)
            {
                Steps = [.. sheet.Jackpots.Where(grade => grade.Symbols > 0).Select(grade => new FeatureStep($"{grade.Symbols}", grade.Name.ToUpperInvariant())).Reverse()],
            };
        else if (sheet.Jackpots.Length > 0)
            yield return new("JACKPOTS", "They start here and grow with every spin.", Find(SymbolKinds.Jackpot))
            {
                Steps = [.. sheet.Jackpots.OrderBy(grade => grade.Start).Select(grade => new FeatureStep(grade, grade.Name.ToUpperInvariant()))],
            };

        // The first match in the sheet's order, or null.
        SymbolSheet? Find(SymbolKinds kind) => Array.Find(sheet.Symbols, symbol => symbol.Is(kind));
    }

    /// <summary>For machines without lines: an example that steps up and down.</summary>
    public static MachineFeature OfWays(MachineSheet sheet) =>
        new("ANY WAY WINS", "Matching symbols on adjacent reels pay from left to right, wherever they land.", Plain(sheet))
        {
            Places = (reel, row) => reel < 4 && row == Math.Max(reel % 2 == 0 ? 1 : 2 + reel / 2, sheet.MainSet.Rows - sheet.MainSet.RowsOf(reel)),
        };

    /// <summary>The best symbol without powers that is as high as a cell.</summary>
    static SymbolSheet Plain(MachineSheet sheet) =>
        sheet.Symbols.Where(symbol => symbol is { Kinds: SymbolKinds.None, Height: 1 }).MaxBy(symbol => symbol.Pays.DefaultIfEmpty().Max()) ?? sheet.Symbols[0];

    /// <summary>
    /// Place i in Counts holds the spins for i + 1 scatters, so 0, 0, 10, 15 gives the starts (3,
    /// 10) and (4, 15). At least one entry must be above zero, since the first start is read
    /// without a check.
    /// </summary>
    static IEnumerable<MachineFeature> OfFreeSpins(FreeSpinSheet free, SymbolSheet scatter)
    {
        (int Count, int Spins)[] starts = [.. free.Counts.Select((spins, i) => (i + 1, spins)).Where(start => start.spins > 0)];
        int needed = starts[0].Count;
        // A table of its own for further spins goes first: 0, 0, 5 tells that 3 scatters add 5
        // spins, and only zeros tell nothing. Without one the starting rules hold again, as the
        // chosen number or as the first start with a hint at the larger ones.
        string more = free.MoreCounts is { } counts
            ? Array.Find(counts, spins => spins > 0) is > 0 and int spins ? $"{Array.IndexOf(counts, spins) + 1} during free spins add {spins} spins." : ""
            : free.Choices.Length > 0 ? $"{needed} during free spins add the chosen number again." : $"{needed} during free spins add {starts[0].Spins} spins" + (starts.Length > 1 ? $"; {string.Join(" or ", starts[1..].Select(start => start.Count))} add more." : ".");
        // One of three is told: a choice goes before a marked row, and that before plain free
        // spins. The marked row has no steps, so its title carries the number of spins. Plain ones
        // with a single start show the scatters as an example, which FeaturePage draws as an
        // exchange; several starts get a step each instead.
        if (free.Choices.Length > 0)
            yield return new("CHOOSE YOUR FREE SPINS", $"{needed} or more anywhere let you choose: more spins, or fewer with bigger wins. {more}", scatter)
            {
                Steps = [.. free.Choices.Select(choice => new FeatureStep($"{choice.Spins}", "FREE SPINS") { Worth = $"WINS X{choice.Multiplier}" })],
            };
        else if (free.Row is { } row)
            yield return new($"{starts[0].Spins} FREE SPINS", $"{needed} on the marked row start them. {more}", scatter) { Places = (_, place) => place == row };
        else
            yield return new("FREE SPINS", $"{needed} or more anywhere start them. {more}".TrimEnd() + (free.Multiplier > 1 ? $" {free.Multiplied} pay X{free.Multiplier}." : ""), scatter)
            {
                Example = starts.Length == 1 ? [.. Enumerable.Repeat(scatter, needed)] : [],
                Steps = [.. starts.Select(start => new FeatureStep($"{start.Spins}", starts.Length == 1 ? "FREE SPINS" : $"SPINS FOR {start.Count}"))],
            };
        // Told in addition to one of the three above. A highest multiplier of 5 gives the steps X1
        // to X5, drawn as stairs, while 2 or 3 are joined by arrows.
        if (free.HighestMultiplier > 1)
            yield return new("GROWING WINS", $"In free spins, each {scatter.Name.ToLowerInvariant()} on the marked row raises the multiplier of all wins by one.", scatter)
            {
                Steps = [.. Enumerable.Range(1, free.HighestMultiplier).Select(multiplier => new FeatureStep($"X{multiplier}"))],
                Climbs = true,
            };
    }
}

/// <summary>
/// One panel or line within a feature. A value with bets becomes a prize and any other is written
/// as text; empty Words or Worth take up no room in DrawStep.
/// </summary>
sealed record FeatureStep(StepValue Value, string Words = "")
{
    /// <summary>What sets it apart from the others.</summary>
    public string Worth { get; init; } = "";

    /// <summary>
    /// Drawn by DrawStep, above the value; DrawLine shows words, worth and value without it.
    /// </summary>
    public SymbolSheet? Symbol { get; init; }
}
