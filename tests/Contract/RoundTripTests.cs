/*
 * Sends each exported reply type through `Wire.Write` and `Wire.Read` and expects the same values
 * back. Fill builds a reply by reflection with a value in each public field, and Lines turns the
 * one sent and the one received into lists of "path = value", so a failure shows the field that
 * went wrong. A new reply type is covered without a change here.
 */
namespace Pelmora.Contract.Tests;

using System.Collections;
using System.Globalization;
using System.Reflection;
using Keltro.Net.Client;

public class RoundTripTests
{
    [Fact]
    public void EveryFieldOfEveryReplySurvives()
    {
        var replies = typeof(ClientResponse).Assembly.GetExportedTypes()
            .Where(type => type.IsAssignableTo(typeof(ClientResponse))).ToList();
        // Without this a search that finds nothing would let the test pass with an empty loop.
        Assert.Contains(typeof(GameSpinResponse), replies);

        foreach (Type type in replies)
        {
            int seed = 0;
            object sent = Fill(type, ref seed);
            object received = Wire.Read(type, Wire.Write(sent));
            Assert.Equal(Lines(type.Name, sent), Lines(type.Name, received));
        }
    }

    /// <summary>Values near the ends of their ranges, all different, so that mixed-up fields show.</summary>
    private static object Fill(Type type, ref int seed)
    {
        // Counts up for each value, array and record, so that neighbouring numbers and strings
        // differ.
        seed++;
        if (type == typeof(string)) return $"Ünï \"{seed}\" \\ 🐠\n";
        if (type == typeof(bool)) return true;
        if (type == typeof(int)) return int.MinValue + seed;
        if (type == typeof(uint)) return uint.MaxValue - (uint)seed;
        if (type == typeof(long)) return long.MaxValue - seed;
        if (type == typeof(ulong)) return ulong.MaxValue - (ulong)seed;
        // Sevenths have no short decimal form, so digits dropped in writing would show.
        if (type == typeof(float)) return seed / 7f;
        if (type == typeof(double)) return seed * 1e300 / 7;
        if (type.IsArray)
        {
            // Two items, so that a changed order or a lost item shows.
            var items = Array.CreateInstance(type.GetElementType()!, 2);
            for (int i = 0; i < items.Length; i++)
                items.SetValue(Fill(type.GetElementType()!, ref seed), i);
            return items;
        }

        // Needs a constructor without parameters. A record that contains its own type would never
        // come to an end here.
        object record = Activator.CreateInstance(type)!;
        foreach (FieldInfo field in type.GetFields(BindingFlags.Public | BindingFlags.Instance))
            field.SetValue(record, Fill(field.FieldType, ref seed));
        return record;
    }

    private static List<string> Lines(string path, object? value)
    {
        // Has to come before the test for IEnumerable, since a string is also a sequence of
        // characters.
        if (value is null or string or ValueType)
            return [string.Create(CultureInfo.InvariantCulture, $"{path} = {value ?? "null"}")];
        if (value is IEnumerable items)
            return items.Cast<object?>().SelectMany((item, i) => Lines($"{path}[{i}]", item)).ToList();
        return value.GetType().GetFields(BindingFlags.Public | BindingFlags.Instance)
            .SelectMany(field => Lines($"{path}.{field.Name}", field.GetValue(value))).ToList();
    }
}
