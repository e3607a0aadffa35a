/*
 * Turns the links inside a component into places that can be read, tested and filled one by one,
 * however deep they lie in lists and records. Of collects them in the order of the fields: Walk
 * makes a place for each field of a holder, and Visit either adds it as a link or goes down into
 * it. Writing to a place passes through the setters of the places around it up to the component.
 * Only a walk with lengthen set makes lists and records that are missing.
 */
namespace Pelmora.Content;

using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Pelmora.Engine;

/// <summary>A place in a template that refers to something: a field, an element of a list, or a field of a record in it.</summary>
sealed class Slot
{
    static readonly ConcurrentDictionary<FieldInfo, (bool Itself, bool Elements)> known = new();

    /// <summary>
    /// Both go to the holder or list at the time of the call, so a place shows what was written to
    /// it since the walk.
    /// </summary>
    readonly Func<object?> get;
    readonly Action<object?> set;

    Slot(Component owner, object holder, string name, FieldInfo field, Type type, bool isRequired, Func<object?> get, Action<object?> set)
    {
        (Owner, Holder, Name, Field, Type, IsRequired, this.get, this.set) = (owner, holder, name, field, type, isRequired, get, set);
    }

    public Component Owner { get; }

    /// <summary>The owner, or the record of it that has the field.</summary>
    public object Holder { get; }

    /// <summary>The way to it, such as "reelInfoList[2].reel".</summary>
    public string Name { get; }

    public FieldInfo Field { get; }

    /// <summary>
    /// For an element this is the element type of the list, not the type of Field.
    /// </summary>
    public Type Type { get; }

    /// <summary>Code uses it without asking whether it is there.</summary>
    public bool IsRequired { get; }

    public object? Value { get => get(); set => set(value); }

    public bool IsEmpty => Value is null or EngineObject { IsDestroyed: true };

    public override string ToString() => $"{Owner}.{Name}";

    /// <summary>All places of a component. Lists that are too short for the code are lengthened on the way if asked for.</summary>
    public static List<Slot> Of(Component owner, bool lengthen = false)
    {
        List<Slot> found = [];
        Walk(owner, owner, "", null, lengthen, found);
        return found;
    }

    static void Walk(Component owner, object holder, string prefix, Action? writeBack, bool lengthen, List<Slot> found)
    {
        // The holder's runtime type decides, so fields that a subclass adds are found too.
        foreach (AuthoredField field in AuthoredFields.Of(holder.GetType()).All)
        {
            (bool isRequired, bool needsElements) = known.GetOrAdd(field.Info, Examine);
            Slot slot = new(owner, holder, prefix + field.Name, field.Info, field.Info.FieldType, isRequired, () => field.Info.GetValue(holder), value =>
            {
                field.Info.SetValue(holder, value);
                writeBack?.Invoke();
            });
            Visit(slot, field.Shape, isRequired, needsElements, lengthen, found);
        }
    }

    static void Visit(Slot slot, ValueShape shape, bool isRequired, bool needsElements, bool lengthen, List<Slot> found)
    {
        if (shape.Kind == ValueKind.Link)
        {
            // Only links end up in the result; lists and records are merely passed through.
            found.Add(slot);
        }
        else if (shape.Kind is ValueKind.Array or ValueKind.List)
        {
            if (lengthen && isRequired)
                Lengthen(slot, shape);
            if (slot.Value is not IList list || shape.Element!.IsFlat)
                return;
            for (int i = 0; i < list.Count; i++)
            {
                int index = i;
                Slot element = new(slot.Owner, slot.Holder, $"{slot.Name}[{i}]", slot.Field, shape.Element.Type, needsElements, () => list[index], value =>
                {
                    list[index] = value;
                    // Storing the list again calls the setter of the place around it, which
                    // carries the change outward through any struct.
                    slot.Value = list;
                });
                // The element is required if the list's annotation says so, but for a list within
                // a list the innermost elements never are.
                Visit(element, shape.Element, needsElements, false, lengthen, found);
            }
        }
        else if (shape.Kind == ValueKind.Record)
        {
            // Without a record there would be no fields to visit, and its required links would go
            // unnoticed. The true lets a non-public constructor serve.
            if (lengthen && isRequired && slot.Value is null)
                slot.Value = Activator.CreateInstance(shape.Type, true);
            // A class record is changed in place and needs no write-back, whereas a struct was
            // boxed by the read and has to be stored again. Bound events are not entered, so what
            // they refer to is not listed.
            if (slot.Value is { } record and not BoundEventBase)
                Walk(slot.Owner, record, slot.Name + ".", record.GetType().IsValueType ? () => slot.Value = record : null, lengthen, found);
        }
    }

    static void Lengthen(Slot slot, ValueShape shape)
    {
        // A list that is already longer than the minimum keeps its length, as wanted is never
        // below count.
        int count = (slot.Value as IList)?.Count ?? 0, wanted = Math.Max(count, MinCount(slot.Field));
        if (count == wanted && slot.Value is not null)
            return;
        Array longer = Array.CreateInstance(shape.Element!.Type, wanted);
        (slot.Value as IList)?.CopyTo(longer, 0);
        slot.Value = shape.Kind == ValueKind.Array ? longer : Activator.CreateInstance(shape.Type, longer);
    }

    public static int MinCount(FieldInfo field) => field.GetCustomAttribute<AuthoredAttribute>()?.Min ?? 0;

    static (bool Itself, bool Elements) Examine(FieldInfo field)
    {
        NullabilityInfo info = new NullabilityInfoContext().Create(field);
        bool isOptional = field.GetCustomAttribute<AuthoredAttribute>()?.Optional ?? false;
        // An array tells its element through ElementType, a List through its first type argument.
        // Other fields have neither, and then the second result is false.
        NullabilityInfo? element = info.ElementType ?? info.GenericTypeArguments.FirstOrDefault();
        return (!isOptional && info.WriteState != NullabilityState.Nullable, !isOptional && element is { WriteState: not NullabilityState.Nullable });
    }
}
