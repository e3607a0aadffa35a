/*
 * Copies an object and everything below it in three walks over the source: MakeShells creates the
 * counterparts, FillFields copies the authored values and ForgetLinks clears up. Between the first
 * walk and the last, each original holds its counterpart in its copy field, by which CopyValue
 * turns links within the tree towards the copy. Copy then names and attaches the result, and
 * refreshes its activity last, when values and place are settled.
 */
namespace Pelmora.Engine;

using System.Collections;

/// <summary>The one way in which templates and live objects are copied.</summary>
static class TreeCopier
{
    public static SceneObject Copy(SceneObject source, Transform? parent, bool keepWorld, string? name = null)
    {
        World? world = parent is null ? World.Current : parent.SceneObject.World;
        SceneObject copy;
        // Counterparts are noted in the source itself, so two copies made at once would mix theirs
        // up. The lock is on the root because parts of one tree can overlap.
        lock (source.Transform.Root)
        {
            copy = MakeShells(source, world);
            FillFields(source);
            ForgetLinks(source);
        }
        copy.Name = name ?? source.Name + "(Clone)";
        // Attached only after the walks, so that with a parent inside the source the copy isn't
        // walked as well.
        if (parent is null)
            world?.AddRoot(copy);
        else
            parent.AdoptShell(copy.Transform);
        if (keepWorld)
        {
            copy.Transform.Rotation = source.Transform.Rotation;
            copy.Transform.LocalScale = source.Transform.LocalScale;
            copy.Transform.Position = source.Transform.Position;
        }
        if (world is not null)
            world.HierarchyVersion++;
        copy.RefreshActivity();
        return copy;
    }

    static SceneObject MakeShells(SceneObject source, World? world)
    {
        SceneObject copy = SceneObject.Shell(source.Name, world, source.Transform is RectTransform);
        copy.Layer = source.Layer;
        copy.SetActiveFlag(source.ActiveSelf);
        source.copy = copy;
        // The shell brings its transform along, so this pair is linked here and the loop starts at
        // 1.
        source.Transform.copy = copy.Transform;
        for (int i = 1; i < source.components.Count; i++)
        {
            Component original = source.components[i];
            Component component = (Component)Activator.CreateInstance(original.GetType())!;
            component.Enabled = original.Enabled;
            copy.AddSleeping(component);
            original.copy = component;
        }
        foreach (Transform child in source.Transform.ChildList)
            copy.Transform.AdoptShell(MakeShells(child.SceneObject, world).Transform);
        return copy;
    }

    static void FillFields(SceneObject source)
    {
        foreach (Component original in source.components)
            CopyFields(original, original.copy!, original.componentType.Fields);
        foreach (Transform child in source.Transform.ChildList)
            FillFields(child.SceneObject);
    }

    static void ForgetLinks(SceneObject source)
    {
        // A counterpart left here would draw links from other trees, copied later, to this copy.
        source.copy = null;
        foreach (Component original in source.components)
            original.copy = null;
        foreach (Transform child in source.Transform.ChildList)
            ForgetLinks(child.SceneObject);
    }

    /// <summary>
    /// Fields that aren't authored keep what the constructor gave them.
    /// </summary>
    static void CopyFields(object from, object to, AuthoredFields fields)
    {
        foreach (AuthoredField field in fields.All)
            field.Info.SetValue(to, CopyValue(field.Info.GetValue(from), field.Shape));
    }

    static object? CopyValue(object? value, ValueShape shape)
    {
        if (value is null || shape.IsFlat)
            return value;
        switch (shape.Kind)
        {
            case ValueKind.Link:
                // Of two links, one into the copied tree and one out of it, the first becomes the
                // counterpart and the second stays as it is. Assets are shared.
                return value switch
                {
                    Component component => component.copy ?? component,
                    SceneObject sceneObject => sceneObject.copy ?? sceneObject,
                    _ => value,
                };
            case ValueKind.Array:
                // Clone takes the elements as they are, which is enough for flat ones; others are
                // replaced one by one.
                Array array = (Array)((Array)value).Clone();
                if (!shape.Element!.IsFlat)
                    for (int i = 0; i < array.Length; i++)
                        array.SetValue(CopyValue(array.GetValue(i), shape.Element), i);
                return array;
            case ValueKind.List:
                IList list = (IList)Activator.CreateInstance(shape.Type)!;
                foreach (object? item in (IList)value)
                    list.Add(CopyValue(item, shape.Element!));
                return list;
            case ValueKind.Record:
                // Goes by the value's own type, so a record of a derived class keeps its class and
                // fields.
                object record = Activator.CreateInstance(value.GetType(), true)!;
                CopyFields(value, record, AuthoredFields.Of(value.GetType()));
                return record;
            default:
                return value;
        }
    }
}
