namespace Pelmora.DevTools;

using System.Collections;
using System.Reflection;
using Pelmora.Content;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;

/// <summary>Notes which of a machine's own states and popups have been reached, since code that never ran proves nothing.</summary>
public sealed class Coverage(MachineSheet sheet, ContentBundle bundle)
{
    const BindingFlags Declared = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.DeclaredOnly;

    readonly HashSet<string> reached = [];
    Type machineType = typeof(SlotMachine);

    /// <summary>Again for each visit.</summary>
    public void Follow(SlotMachine machine)
    {
        machineType = machine.GetType();
        reached.UnionWith([SlotMachineState.ENTER, machine.CurrentState]);
        machine.OnStateChange.Add(state => reached.Add(state));
        PopupSystem.Instance.onPopupOpen -= NotePopup;
        PopupSystem.Instance.onPopupOpen += NotePopup;
    }

    /// <summary>A line for each state that a scenario promises and the machine has not gone through.</summary>
    public static IEnumerable<string> FindMissed(ScenarioSheet scenario, IReadOnlyCollection<string> states) =>
        scenario.Passes.Length == 0 && scenario.Name != Scenario.NoWin ? [$"the scenario \"{scenario.Name}\" doesn't say where it shows: give it Passes"]
        : from wanted in scenario.Passes
          where !wanted.Split('|').Any(states.Contains)
          select $"the scenario \"{scenario.Name}\" never came to {wanted}; it passed {string.Join(' ', states.Distinct())}";

    /// <summary>A line for each state and popup that nothing has reached so far, and the sheet doesn't excuse.</summary>
    public List<string> FindUnreached()
    {
        IEnumerable<string> popups = ContentCheck.TemplatesOf(bundle)
            .Where(template => template.GetComponent<PopupBehaviour>() is not null && !Omissions.IsUnasked(template)).Select(template => template.Name);
        (string Kind, string Name)[] own = [.. OwnStates().Distinct().Select(name => ("state", name)), .. popups.Select(name => ("popup", name))];
        string[] excused = [.. sheet.Unreachable.Select(excuse => excuse.Name)];
        return
        [
            .. from part in own
               where !reached.Contains(part.Name) && !excused.Contains(part.Name)
               select $"no scenario reaches the {part.Kind} {part.Name}: add one, or name it in the sheet's Unreachable",
            .. excused.Except(own.Select(part => part.Name)).Select(name => $"the sheet calls {name} unreachable, but the machine has no such state or popup"),
        ];
    }

    void NotePopup(PopupBehaviour popup) => reached.Add(NameOf(popup));

    /// <summary>That of its template.</summary>
    internal static string NameOf(PopupBehaviour popup) => popup.SceneObject.Name.Split('(')[0].Trim();

    IEnumerable<string> OwnStates()
    {
        for (Type type = machineType; type != typeof(SlotMachine); type = type.BaseType!)
            foreach (MethodInfo method in type.GetMethods(Declared))
                if (method.Name.EndsWith("State", StringComparison.Ordinal) && method.ReturnType == typeof(IEnumerator) && method.GetParameters().Length == 0)
                    yield return method.Name;
    }
}
