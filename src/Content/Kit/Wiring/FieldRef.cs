/*
 * Walks a component's authored fields by reflection and gives back a reference for each link it
 * meets, with delegates that read and write the spot where the link lies. Walk takes the fields of
 * one holder; Visit branches on the shape of a value, calls itself for list elements and goes back
 * to Walk for records. With lengthen set, the walk changes the component, since missing lists,
 * elements and records are made before they are visited.
 */
namespace Pelmora.Content;

using System.Collections;
using System.Collections.Concurrent;
using System.Reflection;
using Pelmora.Engine;

/// <summary>A place in a template that refers to something: a field, an element of a list, or a field of a record in it.</summary>
sealed class FieldRef
{
    /// <summary>
    /// Nullability is read once per field and shared by later walks. Two threads may examine the
    /// same field at once, but they get the same answer.
    /// </summary>
    static readonly ConcurrentDictionary<FieldInfo, (bool Itself, bool Elements)> known = new();

    readonly Func<object?> get;
    readonly Action<object?> set;

    FieldRef(Component owner, object holder, string name, FieldInfo field, Type type, bool isRequired, Func<object?> get, Action<object?> set)
    {
        (Owner, Holder, Name, Field, Type, IsRequired, this.get, this.set) = (owner, holder, name, field, type, isRequired, get, set);
    }

    public Component Owner { get; }

    /// <summary>The owner, or the record of it that has the field.</summary>
    public object Holder { get; }

    /// <summary>The way to it, such as "reelInfoList[2].reel".</summary>
    public string Name { get; }

    /// <summary>
    /// For an element this is still the field of the whole list, so the attributes on that field
    /// count for its elements too.
    /// </summary>
    public FieldInfo Field { get; }

    public Type Type { get; }

    /// <summary>Code uses it without asking whether it is there.</summary>
    public bool IsRequired { get; }

    public object? Value { get => get(); set => set(value); }

    /// <summary>
    /// A destroyed object is still a non-null reference, so null alone wouldn't tell.
    /// </summary>
    public bool IsEmpty => Value is null or EngineObject { IsDestroyed: true };

    public override string ToString() => $"{Owner}.{Name}";

    /// <summary>All places of a component. Lists that are too short for the code are lengthened on the way if asked for.</summary>
    public static List<FieldRef> Of(Component owner, bool lengthen = false)
    {
        List<FieldRef> found = [];
        Walk(owner, owner, "", null, lengthen, found);
        return found;
    }

    static void Walk(Component owner, object holder, string prefix, Action? writeBack, bool lengthen, List<FieldRef> found)
    {
        foreach (AuthoredField field in AuthoredFields.Of(holder.GetType()).All)
        {
            (bool isRequired, bool needsElements) = known.GetOrAdd(field.Info, Examine);
            FieldRef reference = new(owner, holder, prefix + field.Name, field.Info, field.Info.FieldType, isRequired, () => field.Info.GetValue(holder), value =>
            {
                field.Info.SetValue(holder, value);
                // If the holder is a struct, SetValue has changed only its boxed copy; this stores
                // the box where it came from. Setting "list[2].reel" thus writes the box, then
                // list[2], then the field of the list.
                writeBack?.Invoke();
            });
            Visit(reference, field.Shape, isRequired, needsElements, lengthen, found);
        }
    }

    static void Visit(FieldRef reference, ValueShape shape, bool isRequired, bool needsElements, bool lengthen, List<FieldRef> found)
    {
        if (shape.Kind == ValueKind.Link)
        {
            found.Add(reference);
        }
        else if (shape.Kind is ValueKind.Array or ValueKind.List)
        {
            // This comes before the list is read, so that the added elements are visited as well.
            if (lengthen && isRequired)
                Lengthen(reference, shape);
            if (reference.Value is not IList list || shape.Element!.IsFlat)
                return;
            for (int i = 0; i < list.Count; i++)
            {
                // The delegates run after the loop, when the shared i would equal list.Count.
                int index = i;
                FieldRef element = new(reference.Owner, reference.Holder, $"{reference.Name}[{i}]", reference.Field, shape.Element.Type, needsElements, () => list[index], value =>
                {
                    list[index] = value;
                    reference.Value = list;
                });
                Visit(element, shape.Element, needsElements, false, lengthen, found);
            }
        }
        else if (shape.Kind == ValueKind.Record)
        {
            if (lengthen && isRequired && reference.Value is null)
                reference.Value = Activator.CreateInstance(shape.Type, true);
            if (reference.Value is { } record and not BoundEventBase)
                Walk(reference.Owner, record, reference.Name + ".", record.GetType().IsValueType ? () => reference.Value = record : null, lengthen, found);
        }
    }

    static void Lengthen(FieldRef reference, ValueShape shape)
    {
        int count = (reference.Value as IList)?.Count ?? 0, wanted = Math.Max(count, MinCount(reference.Field));
        // A required list that is null with a minimum of 0 still gets past this and becomes an
        // empty list.
        if (count == wanted && reference.Value is not null)
            return;
        // With two elements and a minimum of 5, the first two are kept and the other three hold
        // the default of their type, which is null for links.
        Array longer = Array.CreateInstance(shape.Element!.Type, wanted);
        (reference.Value as IList)?.CopyTo(longer, 0);
        reference.Value = shape.Kind == ValueKind.Array ? longer : Activator.CreateInstance(shape.Type, longer);
    }

    public static int MinCount(FieldInfo field) => field.GetCustomAttribute<AuthoredAttribute>()?.Min ?? 0;

    static (bool Itself, bool Elements) Examine(FieldInfo field)
    {
        NullabilityInfo info = new NullabilityInfoContext().Create(field);
        bool isOptional = field.GetCustomAttribute<AuthoredAttribute>()?.Optional ?? false;
        NullabilityInfo? element = info.ElementType ?? info.GenericTypeArguments.FirstOrDefault();
        // "Reel?[]" gives (true, false) and "Reel[]?" gives (false, true). A type without
        // nullability annotations counts as required, and Optional turns off both.
        return (!isOptional && info.WriteState != NullabilityState.Nullable, !isOptional && element is { WriteState: not NullabilityState.Nullable });
    }
}
