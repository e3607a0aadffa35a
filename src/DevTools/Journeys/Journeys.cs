namespace Pelmora.DevTools;

using System.Text.Json;
using Pelmora.Contract;

/// <summary>
/// All journeys by name. Each machine has one under its number, each test scene under its name.
/// Every other class is called like itself: <c>DailyBonusJourney</c> and
/// <c>DailyBonus</c> are both "daily-bonus".
/// </summary>
public static class Journeys
{
    static readonly Dictionary<string, Type> classes = typeof(Journeys).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Journey)) && !type.IsAbstract && type.GetConstructor([typeof(Traveller)]) is not null)
        .ToDictionary(NameOf);

    /// <summary>Beside those of the machines.</summary>
    public static IEnumerable<string> Names => classes.Keys.Order(StringComparer.Ordinal);

    public static bool IsLong(string name) => classes.TryGetValue(name, out Type? type) && type.IsDefined(typeof(LongJourneyAttribute), false);

    public static Journey? Find(string name, Traveller player) =>
        classes.TryGetValue(name, out Type? type) ? (Journey)Activator.CreateInstance(type, player)!
        : TestScenes.Find(name) is { } scene ? new TestSceneVisit(player, scene)
        : int.TryParse(name, out int machine) && MachineSheets.Find(machine) is { } sheet ? new MachineVisit(player, sheet)
        : null;

    static string NameOf(Type type) => JsonNamingPolicy.KebabCaseLower.ConvertName(type.Name.Replace(nameof(Journey), "", StringComparison.Ordinal));
}
