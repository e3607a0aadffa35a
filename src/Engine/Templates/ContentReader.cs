/*
 * Rebuilds object trees and data assets from the bytes that ContentWriter produces. ReadTree goes
 * through its stream in two stages: ReadShell creates the objects and components, then ReadFields
 * fills them, so that a link may point to something further on. Texts, objects and enclosed assets
 * are numbered in the order in which they appear, and the lists of one reader serve its whole
 * stream. What can't be used is still read to its end, since that is where the next value starts.
 */
namespace Pelmora.Engine;

using System.Collections;
using System.Numerics;
using System.Text;

/// <summary>Turns stored content into blueprints and data assets. Names it doesn't know are logged and passed over.</summary>
public sealed class ContentReader
{
    readonly BinaryReader input;
    readonly List<string> texts = [];
    readonly List<SceneObject> objects = [];
    /// <summary>
    /// One array per entry of objects, with the transform in slot 0. A slot stays null if its type
    /// isn't known, so that the indices of the others still hold.
    /// </summary>
    readonly List<Component?[]> components = [];
    readonly List<DataAsset?> enclosed = [];
    readonly Func<AssetAddress, Type, EngineObject?> findAsset;
    readonly string source;

    ContentReader(byte[] data, string source, Func<AssetAddress, Type, EngineObject?> findAsset)
    {
        input = new BinaryReader(new MemoryStream(data), Encoding.UTF8);
        this.source = source;
        this.findAsset = findAsset;
    }

    /// <param name="findAsset">Finds what a reference into a bundle means; it answers null for something that isn't there.</param>
    public static SceneObject ReadTree(byte[] data, string source, Func<AssetAddress, Type, EngineObject?> findAsset)
    {
        ContentReader reader = new(data, source, findAsset);
        int count = reader.input.Read7BitEncodedInt();
        SceneObject root = reader.ReadShell();
        // The shells follow their own child counts; the total from the head of the stream checks
        // them before links are looked up by index.
        if (reader.objects.Count != count)
            throw new InvalidDataException($"{source}: the tree holds {reader.objects.Count} objects and not {count}");
        // The writer's order: object by object, slot by slot. Missing components are passed on as
        // null, because their stored fields have to be read past too.
        for (int i = 0; i < count; i++)
            for (int j = 0; j < reader.components[i].Length; j++)
                reader.ReadFields(reader.components[i][j]);
        return root;
    }

    public static DataAsset? ReadData(byte[] data, string source, Func<AssetAddress, Type, EngineObject?> findAsset)
    {
        ContentReader reader = new(data, source, findAsset);
        DataAsset? asset = reader.ReadAssetShell();
        reader.ReadFields(asset);
        return asset;
    }

    /// <summary>
    /// Reads the type and name alone. The fields come next in the stream, so a caller goes on with
    /// ReadFields even when the answer is null.
    /// </summary>
    DataAsset? ReadAssetShell()
    {
        string typeName = ReadText(), name = ReadText();
        if (AuthoredTypes.Find(typeName) is not { } type || !type.IsSubclassOf(typeof(DataAsset)))
        {
            Log.Error($"{source}: there is no data asset type \"{typeName}\"");
            return null;
        }
        DataAsset asset = (DataAsset)Activator.CreateInstance(type, true)!;
        asset.Name = name;
        return asset;
    }

    /// <summary>
    /// An index below the count is an asset met before; otherwise a new one follows. With two
    /// assets known, 1 gives the second and 2 reads a third.
    /// </summary>
    DataAsset? ReadEnclosed()
    {
        int index = input.Read7BitEncodedInt();
        if (index < enclosed.Count)
            return enclosed[index];
        DataAsset? asset = ReadAssetShell();
        // Listed before its fields are read, so that a field leading back to this asset finds it.
        // A null is listed too and keeps later numbers right.
        enclosed.Add(asset);
        ReadFields(asset);
        return asset;
    }

    SceneObject ReadShell()
    {
        string name = ReadText();
        int layer = input.ReadByte(), flags = input.ReadByte();
        // Bit 0 is the object's own active state and bit 1 asks for a RectTransform: 3 means both.
        SceneObject node = SceneObject.Blueprint(name, (flags & 2) != 0);
        node.Layer = layer;
        node.SetActiveFlag((flags & 1) != 0);
        objects.Add(node);
        int childCount = input.Read7BitEncodedInt();
        Component?[] own = new Component?[input.Read7BitEncodedInt() + 1];
        components.Add(own);
        own[0] = node.Transform;
        for (int i = 1; i < own.Length; i++)
        {
            string typeName = ReadText();
            bool enabled = input.ReadBoolean();
            if (AuthoredTypes.Find(typeName) is not { } type || !type.IsSubclassOf(typeof(Component)))
            {
                Log.Error($"{source}: \"{node.Path}\" names the component \"{typeName}\", which does not exist");
                continue;
            }
            Component component = (Component)Activator.CreateInstance(type, true)!;
            component.Enabled = enabled;
            node.AddSleeping(component);
            own[i] = component;
        }
        for (int i = 0; i < childCount; i++)
            node.Transform.AdoptShell(ReadShell().Transform);
        return node;
    }

    /// <summary>
    /// Sets the fields that are stored and leaves the others as the constructor made them, so a new
    /// default in the class shows wherever content doesn't name the field. With a null owner,
    /// everything is read and nothing set.
    /// </summary>
    void ReadFields(object? owner)
    {
        int count = input.Read7BitEncodedInt();
        AuthoredFields? fields = owner is null ? null : AuthoredFields.Of(owner.GetType());
        for (int i = 0; i < count; i++)
        {
            string name = ReadText();
            AuthoredField? field = fields?.Find(name);
            if (field is null)
            {
                if (owner is not null)
                    Log.Warning($"{source}: {owner.GetType().Name} has no field \"{name}\" any more");
                // Reads past the value. Texts and enclosed assets inside it still get their
                // numbers, which later references count on.
                ReadValue(typeof(object), null);
                continue;
            }
            object? value = ReadValue(field.Info.FieldType, field.Shape);
            if (value is null && field.Info.FieldType.IsValueType && Nullable.GetUnderlyingType(field.Info.FieldType) is null)
                continue;
            // The stored kind needn't fit the field. An integer for a string field arrives as a
            // long and is turned down here, while one for a float field was made a float by Narrow
            // and passes.
            if (value is not null && !field.Info.FieldType.IsInstanceOfType(value) && Nullable.GetUnderlyingType(field.Info.FieldType)?.IsInstanceOfType(value) != true)
            {
                Log.Error($"{source}: {owner!.GetType().Name}.{name} can't hold a {value.GetType().Name}");
                continue;
            }
            field.Info.SetValue(owner, value);
        }
    }

    /// <summary>
    /// The mark alone decides how much is read; type and shape decide what is made of it. So
    /// typeof(object) without a shape is enough to read past a value.
    /// </summary>
    object? ReadValue(Type type, ValueShape? shape)
    {
        ValueTag tag = (ValueTag)input.ReadByte();
        switch (tag)
        {
            case ValueTag.Null: return null;
            case ValueTag.False: return false;
            case ValueTag.True: return true;
            case ValueTag.Integer: return Narrow(input.Read7BitEncodedInt64(), Nullable.GetUnderlyingType(type) ?? type);
            case ValueTag.Single: return input.ReadSingle();
            case ValueTag.Double: return input.ReadDouble();
            case ValueTag.Decimal: return input.ReadDecimal();
            case ValueTag.Text: return ReadText();
            case ValueTag.Vector2: return new Vector2(F(), F());
            case ValueTag.Vector3: return new Vector3(F(), F(), F());
            case ValueTag.Vector4: return new Vector4(F(), F(), F(), F());
            case ValueTag.Quaternion: return new Quaternion(F(), F(), F(), F());
            case ValueTag.Color: return new Color(F(), F(), F(), F());
            case ValueTag.Rect: return new Rect(F(), F(), F(), F());
            case ValueTag.Hash: return new ContentHash(input.ReadUInt64(), input.ReadUInt64());
            case ValueTag.Object: return objects[input.Read7BitEncodedInt()];
            case ValueTag.Component: return components[input.Read7BitEncodedInt()][input.Read7BitEncodedInt()];
            case ValueTag.Asset: return ReadAsset(type);
            case ValueTag.Enclosed: return ReadEnclosed();
            // The tree has a numbering of its own, so a new reader takes its bytes.
            case ValueTag.Tree: return ReadTree(input.ReadBytes(input.ReadInt32()), source, findAsset);
            case ValueTag.List: return ReadList(shape);
            case ValueTag.Record:
                // A struct is created as a box, which ReadFields fills in place. Without a fitting
                // shape the record is null and its fields are only read past.
                object? record = shape?.Kind == ValueKind.Record ? Activator.CreateInstance(Nullable.GetUnderlyingType(type) ?? type, true) : null;
                ReadFields(record);
                return record;
            default: throw new InvalidDataException($"{source}: unknown value mark {(byte)tag}");
        }
    }

    object? ReadAsset(Type type)
    {
        AssetAddress address = new(ReadText(), ReadText());
        EngineObject? asset = findAsset(address, type);
        if (asset is null)
            Log.Warning($"{source} refers to {address}, which is not loaded");
        return asset;
    }

    /// <summary>
    /// Without a fitting shape the items are read and dropped, and the answer is null.
    /// </summary>
    object? ReadList(ValueShape? shape)
    {
        int count = input.Read7BitEncodedInt();
        ValueShape? element = shape?.Kind is ValueKind.Array or ValueKind.List ? shape.Element : null;
        IList? list = element is null ? null
            : shape!.Kind == ValueKind.Array ? Array.CreateInstance(element.Type, count)
            : (IList)Activator.CreateInstance(shape.Type)!;
        for (int i = 0; i < count; i++)
        {
            object? item = ReadValue(element?.Type ?? typeof(object), element);
            if (list is Array array)
                array.SetValue(item, i);
            else
                list?.Add(item);
        }
        return list;
    }

    /// <summary>
    /// An index equal to the number of known texts means that a new one follows. The first text is
    /// stored as 0 and its characters, its next use as 0 alone.
    /// </summary>
    string ReadText()
    {
        int index = input.Read7BitEncodedInt();
        if (index == texts.Count)
            texts.Add(input.ReadString());
        return texts[index];
    }

    float F() => input.ReadSingle();

    /// <summary>
    /// Integers are stored without their width, so the target type picks it. A type that isn't
    /// listed, such as object when a value is read past, gets the long itself.
    /// </summary>
    static object Narrow(long value, Type type)
    {
        if (type.IsEnum)
            return Enum.ToObject(type, value);
        return Type.GetTypeCode(type) switch
        {
            TypeCode.Int32 => (object)(int)value,
            TypeCode.UInt32 => (uint)value,
            TypeCode.Int16 => (short)value,
            TypeCode.UInt16 => (ushort)value,
            TypeCode.Byte => (byte)value,
            TypeCode.SByte => (sbyte)value,
            TypeCode.UInt64 => (ulong)value,
            TypeCode.Char => (char)value,
            TypeCode.Single => (float)value,
            TypeCode.Double => (double)value,
            _ => value,
        };
    }
}
