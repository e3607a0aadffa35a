/*
 * Finds the reader for a type and keeps it for later calls. Plain types are registered up front;
 * arrays and records get a generic shape made by reflection on first use. The untyped base lets
 * RecordField read a field whose type is known only at run time, while Shape<T> gives the typed
 * reading.
 */
namespace Pelmora.Contract;

using System.Collections.Concurrent;
using System.Text.Json;

/// <summary>Knows how the values of one type are read.</summary>
internal abstract class Shape
{
    private static readonly ConcurrentDictionary<Type, Shape> known = new()
    {
        [typeof(bool)] = new FlagShape(),
        [typeof(byte)] = new IntegerShape<byte>(),
        [typeof(int)] = new IntegerShape<int>(),
        [typeof(uint)] = new IntegerShape<uint>(),
        [typeof(long)] = new IntegerShape<long>(),
        [typeof(ulong)] = new IntegerShape<ulong>(),
        [typeof(float)] = new FloatShape(),
        [typeof(double)] = new DoubleShape(),
        [typeof(string)] = new TextShape(),
    };

    public static Shape Of(Type type) => known.GetOrAdd(type, Make);

    public abstract object ReadObject(ref Utf8JsonReader reader);

    private static Shape Make(Type type)
    {
        // True for one-dimensional arrays such as int[]; an int[][] works too, as its element is
        // again such an array.
        if (type.IsSZArray)
            return Create(typeof(ArrayShape<>), type.GetElementType()!);
        // Called for its check: an unfit type fails here with a clear message, before the generic
        // constraints of RecordShape are tried.
        RecordField.Of(type);
        return Create(typeof(RecordShape<>), type);
    }

    private static Shape Create(Type shape, Type type) => (Shape)Activator.CreateInstance(shape.MakeGenericType(type))!;
}

/// <inheritdoc/>
internal abstract class Shape<T> : Shape
    where T : notnull
{
    /// <summary>Stands for a null inside an array, so that parallel arrays stay parallel and have no holes.</summary>
    public abstract T Empty { get; }

    public abstract T Read(ref Utf8JsonReader reader);

    public sealed override object ReadObject(ref Utf8JsonReader reader) => Read(ref reader);
}
