/*
 * Builds, for the machines in the catalogue, what is shown of their symbols: up to two pictures,
 * the words to them and a soft background. The build step asks Of for the symbols and words of a
 * machine, takes the first two and has Draw paint them in the machine's theme. A machine for which
 * Of finds nothing gets no entry, and one with a single symbol keeps null for the second picture
 * and its words.
 */
namespace Pelmora.Content;

using Keltro.Game;
using Pelmora.Contract;
using Pelmora.Engine;

/// <summary>Two symbols of each machine with what they do, for the way to it.</summary>
public static class SymbolIntroductions
{
    const float Size = 130;

    public static readonly ContentBundle Bundle = new("game_loading_info", bundle =>
    {
        foreach ((MachineSheet sheet, Theme theme) in ContentCatalogue.All.Select(other => other.Machine).OfType<(MachineSheet, Theme)>())
            if (Of(sheet) is [var first, .. var more])
                bundle.Add($"GameLoadingInfo_{sheet.Id}", new GameLoadingInfo
                {
                    symbol1Sprite = Draw(theme, first.Symbol),
                    symbol1Description = first.Words,
                    symbol2Sprite = more is [var second, ..] ? Draw(theme, second.Symbol) : null,
                    symbol2Description = more is [var other, ..] ? other.Words : null,
                    scenery = sheet.Portrait ? Art.SoftBackground(theme, 432, 768) : Art.SoftBackground(theme, 768, 432),
                });
    })
    { After = "vip_bonus_badge" };

    /// <summary>The first two are shown.</summary>
    public static (SymbolSheet Symbol, string Words)[] Of(MachineSheet sheet)
    {
        (int Symbol, string Words)[] own = sheet.Bar == MachineBar.Keno ? sheet.Rules : sheet.Introductions;
        // Words written on the sheet win outright, and none of the derived ones below are mixed
        // in. Each number must belong to a symbol of the sheet, since the result of the lookup is
        // taken as not null.
        if (own.Length > 0)
            return [.. own.Select(rule => (sheet.FindSymbol(rule.Symbol)!, rule.Words))];
        // The place of the first positive count, plus one, is the least number of scatters: counts
        // of 0, 0, 8 give 3. Without a positive count it is -1 + 1 = 0.
        int scatters = sheet.FreeSpins is { } free ? Array.FindIndex(free.Counts, count => count > 0) + 1 : 0;
        (SymbolKinds Kind, string Words)[] worthKnowing =
        [
            (SymbolKinds.Wild, sheet.Respins is { HoldsWildReels: true } ? "A reel full of them stays, and the others spin again." : "Substitutes for other symbols."),
            (SymbolKinds.Scatter, sheet.FreeSpins switch
            {
                null or { Counts.Length: 0 } => "",
                { Choices.Length: > 0 } => $"{scatters} or more let you choose your free spins.",
                { Row: not null } => $"{scatters} on the middle row bring free spins.",
                _ => $"{scatters} or more bring free spins.",
            }),
            (SymbolKinds.Link, sheet.Link switch
            {
                null => "",
                { Start: not "" } link => link.Start,
                var link => $"{link.Needed} or more start {link.Name}.",
            }),
        ];
        // The order wild, scatter, link is kept, so where all three are found the link comes third
        // and isn't shown. A kind drops out if it has no words or no symbol that is one place
        // high.
        return [.. worthKnowing.Where(w => w.Words != "")
            .Select(w => (Array.Find(sheet.Symbols, symbol => symbol.Is(w.Kind) && symbol.Height == 1), w.Words))
            .Where(found => found.Item1 is not null).Select(found => (found.Item1!, found.Words))];
    }

    static Sprite Draw(Theme theme, SymbolSheet symbol) => Art.Draw(new Picture($"introduced-{theme.Key}-{symbol.Id}", Size, Size, c =>
        new SymbolPainter(theme, Size).Draw(c, symbol))
    { Density = 1 });
}
