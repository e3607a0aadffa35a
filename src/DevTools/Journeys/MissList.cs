namespace Pelmora.DevTools;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>Collects what the game asks for in vain, but for what a template or the journey has named as meant.</summary>
public sealed class MissList : IDisposable
{
    readonly string[] meant;
    readonly Dictionary<(string Owner, string Name), string> lines = [];

    public MissList(params string[] meant)
    {
        this.meant = meant;
        Misses.Noted += Note;
    }

    public IEnumerable<string> Lines => lines.Values;

    public void Dispose() => Misses.Noted -= Note;

    void Note(Miss miss)
    {
        Component? place = miss.Owner ?? SceneObject.FindFirst<SlotMachine>();
        if (meant.Contains(miss.Name) || place is not null && MeantMisses.Covers(place, miss.Name))
            return;
        string owner = miss.Owner is Symbol symbol ? $"symbol {symbol.id}" : $"{miss.Owner}";
        string line = miss.Owner is null ? $"the {miss.Kind} \"{miss.Name}\" is in no bundle" : $"{owner} has no {miss.Kind} \"{miss.Name}\"";
        // Copies in a list or pool get one line together.
        lines.TryAdd((miss.Owner is Symbol or null ? owner : miss.Owner.SceneObject.Name, miss.Name), $"{line}: add it, or declare it with MayLack");
    }
}
