/*
 * Stores an object tree or a data asset as one stream of bytes. For a tree, Collect first gives
 * the objects and components their places, WriteShell then stores the skeleton, and WriteFields
 * the values, so that WriteLink can point to any place in the tree. Each call of Write uses a new
 * writer, and its numbers for texts and enclosed assets hold for that stream alone. ContentReader
 * counts along in the same order, so both have to change together.
 */
namespace Pelmora.Engine;

using System.Collections;
using System.Numerics;
using System.Text;

/// <summary>Writes object trees and data assets in the form that <see cref="ContentReader"/> reads. Values that equal a new instance's are left out.</summary>
public sealed class ContentWriter
{
    readonly MemoryStream buffer = new();
    readonly BinaryWriter output;
    readonly Dictionary<string, int> texts = [];
    /// <summary>
    /// The object's index in the tree and the component's slot in the object; slot -1 means the
    /// object itself.
    /// </summary>
    readonly Dictionary<EngineObject, (int Object, int Component)> places = new(ReferenceEqualityComparer.Instance);
    readonly Dictionary<DataAsset, int> enclosed = [];
    readonly Dictionary<Type, object> fresh = [];
    string context = "";
    /// <summary>
    /// True while the fields of a data asset are written, where a blueprint may be stored whole as
    /// a value.
    /// </summary>
    bool isInData;

    ContentWriter() => output = new BinaryWriter(buffer, Encoding.UTF8);

    public static byte[] Write(SceneObject root)
    {
        ContentWriter writer = new();
        List<SceneObject> objects = [];
        writer.Collect(root, objects);
        writer.output.Write7BitEncodedInt(objects.Count);
        foreach (SceneObject node in objects)
            writer.WriteShell(node);
        foreach (SceneObject node in objects)
            foreach (Component component in node.Components)
            {
                writer.context = component.ToString();
                writer.WriteFields(component, AuthoredFields.Of(component.GetType()));
            }
        return writer.buffer.ToArray();
    }

    public static byte[] Write(DataAsset asset)
    {
        ContentWriter writer = new() { context = asset.ToString(), isInData = true };
        writer.WriteText(AuthoredTypes.NameOf(asset.GetType()));
        writer.WriteText(asset.Name);
        writer.WriteFields(asset, AuthoredFields.Of(asset.GetType()));
        return writer.buffer.ToArray();
    }

    /// <summary>
    /// Numbers parents before children, depth first, as the reader meets them. The root is (0, -1),
    /// its transform (0, 0) and its first child (1, -1).
    /// </summary>
    void Collect(SceneObject node, List<SceneObject> objects)
    {
        places[node] = (objects.Count, -1);
        for (int i = 0; i < node.Components.Count; i++)
            places[node.Components[i]] = (objects.Count, i);
        objects.Add(node);
        foreach (Transform child in node.Transform.Children)
            Collect(child.SceneObject, objects);
    }

    void WriteShell(SceneObject node)
    {
        WriteText(node.Name);
        output.Write((byte)node.Layer);
        output.Write((byte)((node.ActiveSelf ? 1 : 0) | (node.Transform is RectTransform ? 2 : 0)));
        output.Write7BitEncodedInt(node.Transform.ChildCount);
        output.Write7BitEncodedInt(node.Components.Count - 1);
        foreach (Component component in node.Components.Skip(1))
        {
            WriteText(AuthoredTypes.NameOf(component.GetType()));
            output.Write(component.Enabled);
        }
    }

    /// <summary>
    /// Stores only what differs from a new instance of the same type. The reader starts from such
    /// an instance too, so what is left out is there already.
    /// </summary>
    void WriteFields(object owner, AuthoredFields fields)
    {
        object? untouched = Fresh(owner.GetType());
        List<(AuthoredField Field, object? Value)> changed = [];
        foreach (AuthoredField field in fields.All)
        {
            object? value = field.Info.GetValue(owner);
            if (untouched is null || !SameValue(value, field.Info.GetValue(untouched), field.Shape))
                changed.Add((field, value));
        }
        output.Write7BitEncodedInt(changed.Count);
        foreach ((AuthoredField field, object? value) in changed)
        {
            WriteText(field.Name);
            WriteValue(value, field.Name);
        }
    }

    object? Fresh(Type type)
    {
        if (!fresh.TryGetValue(type, out object? instance))
            fresh[type] = instance = Activator.CreateInstance(type, true)!;
        return instance;
    }

    /// <summary>
    /// Lists aren't compared item by item: one with items is written unless both sides are the same
    /// instance, and null differs from empty. Structs arrive in separate boxes, so a struct record
    /// is written even when it is equal, then perhaps with a field count of 0.
    /// </summary>
    static bool SameValue(object? a, object? b, ValueShape shape) => shape.Kind switch
    {
        ValueKind.Plain or ValueKind.Link => Equals(a, b),
        ValueKind.Array or ValueKind.List => ReferenceEquals(a, b) || a is ICollection { Count: 0 } && b is ICollection { Count: 0 },
        _ => ReferenceEquals(a, b),
    };

    void WriteValue(object? value, string field)
    {
        switch (value)
        {
            case null: Tag(ValueTag.Null); break;
            case bool b: Tag(b ? ValueTag.True : ValueTag.False); break;
            case float f: Tag(ValueTag.Single); output.Write(f); break;
            case double d: Tag(ValueTag.Double); output.Write(d); break;
            case decimal m: Tag(ValueTag.Decimal); output.Write(m); break;
            case string s: Tag(ValueTag.Text); WriteText(s); break;
            case Vector2 v: Tag(ValueTag.Vector2); Floats(v.X, v.Y); break;
            case Vector3 v: Tag(ValueTag.Vector3); Floats(v.X, v.Y, v.Z); break;
            case Vector4 v: Tag(ValueTag.Vector4); Floats(v.X, v.Y, v.Z, v.W); break;
            case Quaternion q: Tag(ValueTag.Quaternion); Floats(q.X, q.Y, q.Z, q.W); break;
            case Color c: Tag(ValueTag.Color); Floats(c.R, c.G, c.B, c.A); break;
            case Rect r: Tag(ValueTag.Rect); Floats(r.XMin, r.YMin, r.Width, r.Height); break;
            case ContentHash h: Tag(ValueTag.Hash); output.Write(h.High); output.Write(h.Low); break;
            // Convert.ToInt64 throws above long.MaxValue, so ulong is cast instead.
            case ulong u: Tag(ValueTag.Integer); output.Write7BitEncodedInt64((long)u); break;
            // Bool, float, double, decimal and string are convertible too, but the cases above
            // have taken them. The width isn't stored; the reader goes by the field's type.
            case Enum or IConvertible: Tag(ValueTag.Integer); output.Write7BitEncodedInt64(Convert.ToInt64(value)); break;
            case EngineObject link: WriteLink(link, field); break;
            case IList list:
                Tag(ValueTag.List);
                output.Write7BitEncodedInt(list.Count);
                foreach (object? item in list)
                    WriteValue(item, field);
                break;
            default:
                Tag(ValueTag.Record);
                WriteFields(value, AuthoredFields.Of(value.GetType()));
                break;
        }
    }

    /// <summary>
    /// A place in the same tree counts first, then an address in a bundle. A data asset with
    /// neither is stored whole, and so is a blueprint if a data asset holds it. Anything else
    /// throws, since the reader would have no way to find it.
    /// </summary>
    void WriteLink(EngineObject link, string field)
    {
        if (places.TryGetValue(link, out (int Object, int Component) place))
        {
            Tag(place.Component < 0 ? ValueTag.Object : ValueTag.Component);
            output.Write7BitEncodedInt(place.Object);
            if (place.Component >= 0)
                output.Write7BitEncodedInt(place.Component);
        }
        else if (link is Asset { Address.IsEmpty: false } asset)
        {
            Tag(ValueTag.Asset);
            WriteText(asset.Address.Bundle ?? "");
            WriteText(asset.Address.Path);
        }
        else if (link is DataAsset data)
        {
            WriteEnclosed(data);
        }
        else if (link is SceneObject { IsBlueprint: true } tree && isInData)
        {
            // Its own writer gives the tree its own numbering, and the length in front lets the
            // reader cut it out.
            byte[] whole = Write(tree);
            Tag(ValueTag.Tree);
            output.Write(whole.Length);
            output.Write(whole);
        }
        else
        {
            throw new InvalidOperationException($"{context}: \"{field}\" refers to {link}, which lies neither in the same tree nor in a bundle");
        }
    }

    /// <summary>An asset without an address of its own is stored where it is first referred to.</summary>
    void WriteEnclosed(DataAsset data)
    {
        Tag(ValueTag.Enclosed);
        bool isKnown = enclosed.TryGetValue(data, out int index);
        output.Write7BitEncodedInt(isKnown ? index : enclosed.Count);
        if (isKnown)
            return;
        // Entered before the fields are written, so that an asset that leads back to itself ends
        // in its number and not in endless recursion. The count is taken before the entry is
        // added, so the first asset gets 0.
        enclosed[data] = enclosed.Count;
        WriteText(AuthoredTypes.NameOf(data.GetType()));
        WriteText(data.Name);
        bool wasInData = isInData;
        isInData = true;
        WriteFields(data, AuthoredFields.Of(data.GetType()));
        // The asset may have been reached from a component, whose further fields may not hold a
        // blueprint.
        isInData = wasInData;
    }

    void WriteText(string text)
    {
        if (texts.TryGetValue(text, out int index))
        {
            output.Write7BitEncodedInt(index);
            return;
        }
        // The count of known texts doubles as the mark for a new one: the texts a, b, a are stored
        // as 0 a, 1 b, 0.
        output.Write7BitEncodedInt(texts.Count);
        texts[text] = texts.Count;
        output.Write(text);
    }

    void Tag(ValueTag tag) => output.Write((byte)tag);

    void Floats(params ReadOnlySpan<float> values)
    {
        foreach (float value in values)
            output.Write(value);
    }
}
