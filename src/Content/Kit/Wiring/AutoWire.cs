namespace Pelmora.Content;

using System.Collections;
using System.Reflection;
using Pelmora.Engine;

/// <summary>
/// Fills every required reference that a template leaves open, so that its code always finds something: first what is called like
/// the field or lies around it, then the one thing of that type, at last a <see cref="StandIns"/> that does no harm. The last two are
/// faults of the template, unless it has declared the field with <see cref="Omissions.LeaveOut"/>.
/// </summary>
public static class AutoWire
{
    /// <summary>How often stand-ins may need others in turn.</summary>
    const int MostRounds = 8;

    /// <returns>A line for each field that was guessed or made up without having been declared.</returns>
    public static List<string> Complete(SceneObject root)
    {
        StandIns standIns = new(root);
        List<string> gaps = [];
        HashSet<Component> done = new(ReferenceEqualityComparer.Instance);
        for (int round = 0; round < MostRounds; round++)
        {
            List<Component> open = [.. root.GetComponentsInChildren<Component>(true).Where(done.Add)];
            if (open.Count == 0)
                break;
            // Later rounds see only stand-ins, and what these lack is no news.
            foreach (Component component in open)
                Complete(component, root, standIns, round == 0 ? gaps : []);
        }
        return gaps;
    }

    static void Complete(Component component, SceneObject root, StandIns standIns, List<string> gaps)
    {
        foreach (AuthoredField field in AuthoredFields.Of(component.GetType()).All)
            if (field.Shape.Kind is ValueKind.Array or ValueKind.List && field.Info.GetValue(component) is null or ICollection { Count: 0 })
                CompleteList(component, field, gaps);
        foreach (FieldRef slot in FieldRef.Of(component, lengthen: true))
            if (slot.IsEmpty && Fill(slot, root, standIns) is { } gap && !Omissions.IsLeftOut(component, slot.Name))
                gaps.Add($"{slot} {gap}");
    }

    /// <returns>What is wrong with the way in which it was filled, if anything.</returns>
    static string? Fill(FieldRef slot, SceneObject root, StandIns standIns)
    {
        const string Open = "is left open: assign it, or declare it with LeaveOut";
        Component owner = slot.Owner;
        object? found = slot.Holder == owner ? FindByName(owner, slot.Name, slot.Type) : null;
        if (found is null && (slot.IsRequired || IsMachinesOwn(slot.Field)))
            found = FindAround(owner, slot.Type);
        if (found is not null)
        {
            slot.Value = found;
            return null;
        }
        if (!slot.IsRequired)
            return IsMachinesOwn(slot.Field) ? Open : null;
        if (!Omissions.IsLeftOut(owner, slot.Name) && FindOnly(owner, root, slot.Type) is { } guess)
        {
            slot.Value = guess;
            return $"was guessed to be {guess}: assign it";
        }
        if (standIns.Make(slot) is { } made)
            slot.Value = made;
        return Open;
    }

    /// <summary>A class of one machine has no use for a field but in that machine, so even what its code can do without is wanted.</summary>
    static bool IsMachinesOwn(FieldInfo field) =>
        field.DeclaringType?.Namespace?.Split('.') is [.., "Machine", ['S', >= '0' and <= '9', ..]];

    static void CompleteList(Component component, AuthoredField field, List<string> gaps)
    {
        FillList(component, field);
        bool isEmpty = field.Info.GetValue(component) is null or ICollection { Count: 0 } && FieldRef.MinCount(field.Info) == 0;
        if (isEmpty && IsMachinesOwn(field.Info) && !Omissions.IsLeftOut(component, field.Name))
            gaps.Add($"{component}.{field.Name} is empty: fill it, or declare it with LeaveOut");
    }

    /// <summary>A child that is called like a list has its elements as children.</summary>
    static void FillList(Component component, AuthoredField field)
    {
        if (field.Shape.Element is not { Kind: ValueKind.Link } element || FindBelow(component.Transform, field.Name) is not { } holder)
            return;
        object[] items = [.. holder.Children.Select(child => As(child.SceneObject, element.Type)).OfType<object>()];
        Array list = Array.CreateInstance(element.Type, items.Length);
        items.CopyTo(list, 0);
        field.Info.SetValue(component, field.Shape.Kind == ValueKind.Array ? list : Activator.CreateInstance(field.Shape.Type, list));
    }

    static object? FindByName(Component component, string name, Type type) =>
        FindBelow(component.Transform, name) is { } child ? As(child.SceneObject, type) : null;

    static Transform? FindBelow(Transform parent, string name)
    {
        foreach (Transform child in parent.Children)
            if (string.Equals(child.SceneObject.Name, name, StringComparison.OrdinalIgnoreCase))
                return child;
        foreach (Transform child in parent.Children)
            if (FindBelow(child, name) is { } found)
                return found;
        return null;
    }

    /// <summary>On the same object, or, for the game's own kinds of things, on one that it lies in.</summary>
    static object? FindAround(Component component, Type type)
    {
        if (!type.IsAssignableTo(typeof(Component)) || type.IsAssignableTo(typeof(Transform)))
            return null;
        for (Transform? place = component.Transform; place is not null; place = IsGamesOwn(type) ? place.Parent : null)
            if (As(place.SceneObject, type) is { } found && found != component)
                return found;
        return null;
    }

    static bool IsGamesOwn(Type type) => type.IsAssignableTo(typeof(Component)) && type.Assembly != typeof(Component).Assembly;

    /// <summary>For the game's own kinds of things, the only one in the template.</summary>
    static object? FindOnly(Component component, SceneObject root, Type type)
    {
        if (!IsGamesOwn(type))
            return null;
        Component[] all = [.. root.GetComponentsInChildren<Component>(true).Where(c => type.IsInstanceOfType(c) && c != component)];
        return all.Length == 1 ? all[0] : null;
    }

    static object? As(SceneObject node, Type type) =>
        type == typeof(SceneObject) ? node : node.Components.FirstOrDefault(type.IsInstanceOfType);
}
