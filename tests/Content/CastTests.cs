/*
 * Checks the machines against each other rather than one at a time, so that players meet enough
 * variety. Each test collects the offenders as readable text and expects none, which puts their
 * names into the failure message.
 */
namespace Pelmora.Content.Tests;

using Pelmora.Contract;

public sealed class CastTests
{
    [Fact]
    public void The_way_to_a_machine_introduces_two_symbols() =>
        Assert.Empty(MachineSheets.All.Where(sheet => SymbolIntroductions.Of(sheet).Length < 2).Select(sheet => sheet.Name));

    [Fact]
    public void Machines_that_open_one_after_the_other_differ_in_how_their_features_begin()
    {
        (MachineSheet Sheet, Theme Theme)[] machines = [.. ContentCheck.Bundles.Select(bundle => bundle.Machine).OfType<(MachineSheet, Theme)>()
            .OrderBy(machine => machine.Item1.UnlockLevel).ThenBy(machine => machine.Item1.Id)];
        // Without machines the check below would pass with nothing compared.
        Assert.NotEmpty(machines);
        // Pairs each machine with the next by unlock level, then id; only neighbours must differ,
        // so an entrance may return later.
        Assert.Empty(machines.Zip(machines.Skip(1)).Where(pair => pair.First.Theme.EntranceOrDefault == pair.Second.Theme.EntranceOrDefault)
            .Select(pair => $"{pair.First.Theme.Name} and {pair.Second.Theme.Name}: {pair.First.Theme.EntranceOrDefault}"));
    }

    [Fact]
    public void No_two_machines_share_a_hero_or_both_scenery_and_cabinet()
    {
        Theme[] themes = [.. ContentCheck.Bundles.Select(bundle => bundle.Machine).OfType<(MachineSheet, Theme)>().Select(machine => machine.Item2)];
        Assert.NotEmpty(themes);
        // Only the part before the first colon, at sign or space counts: "fish:2" and "fish@3" are
        // the same hero.
        Assert.Empty(Sharing(theme => theme.HeroIcon.Split(':', '@', ' ')[0]));
        Assert.Empty(Sharing(theme => $"{theme.Scenery} with {theme.Shape}"));

        IEnumerable<string> Sharing(Func<Theme, string> trait) => themes.GroupBy(trait).Where(same => same.Count() > 1)
            .Select(same => $"{same.Key}: {string.Join(", ", same.Select(theme => theme.Name))}");
    }
}
