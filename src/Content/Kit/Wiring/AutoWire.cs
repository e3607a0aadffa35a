namespace Pelmora.Content;

using System.Collections;
using Pelmora.Engine;

/// <summary>
/// Fills every required reference that a template leaves open, so that its code always finds something: first what is called like
/// the field, then the one thing of that type, at last a <see cref="StandIns"/> that does no harm.
/// </summary>
public static class AutoWire
{
    /// <summary>How often stand-ins may need others in turn.</summary>
    const int MostRounds = 8;

    /// <returns>What had to be made up, for authors who want to know what their template still lacks.</returns>
    public static List<string> Complete(SceneObject root)
    {
        StandIns standIns = new(root);
        HashSet<Component> done = new(ReferenceEqualityComparer.Instance);
        for (int round = 0; round < MostRounds; round++)
        {
            List<Component> open = [.. root.GetComponentsInChildren<Component>(true).Where(done.Add)];
            if (open.Count == 0)
                break;
            foreach (Component component in open)
                Complete(component, root, standIns);
        }
        return standIns.Made;
    }

    static void Complete(Component component, SceneObject root, StandIns standIns)
    {
        foreach (AuthoredField field in AuthoredFields.Of(component.GetType()).All)
            if (field.Shape.Kind is ValueKind.Array or ValueKind.List && field.Info.GetValue(component) is null or ICollection { Count: 0 })
                FillList(component, field);
        foreach (FieldRef reference in FieldRef.Of(component, lengthen: true))
        {
            if (!reference.IsEmpty)
                continue;
            object? found = reference.Holder == component ? FindByName(component, reference.Name, reference.Type) : null;
            if (found is null && reference.IsRequired)
                found = FindOnly(component, root, reference.Type) ?? standIns.Make(reference);
            if (found is not null)
                reference.Value = found;
        }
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

    /// <summary>On the same object, or, for the game's own kinds of things, the only one in the template.</summary>
    static object? FindOnly(Component component, SceneObject root, Type type)
    {
        if (!type.IsAssignableTo(typeof(Component)) || type.IsAssignableTo(typeof(Transform)))
            return null;
        if (As(component.SceneObject, type) is { } own && own != component)
            return own;
        if (type.Assembly == typeof(Component).Assembly)
            return null;
        Component[] all = [.. root.GetComponentsInChildren<Component>(true).Where(c => type.IsInstanceOfType(c) && c != component)];
        return all.Length == 1 ? all[0] : null;
    }

    static object? As(SceneObject node, Type type) =>
        type == typeof(SceneObject) ? node : node.Components.FirstOrDefault(type.IsInstanceOfType);
}
