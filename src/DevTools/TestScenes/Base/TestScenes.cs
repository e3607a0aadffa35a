/*
 * Indexes by name the scenes that the catalogue finds declared in this assembly; a name used twice
 * would make ToDictionary throw.
 */
namespace Pelmora.DevTools;

using Pelmora.Content;

public static class TestScenes
{
    static readonly Dictionary<string, TestScene> all = ContentCatalogue.Declared<TestScene>(typeof(TestScenes).Assembly).ToDictionary(scene => scene.Name);

    public static IEnumerable<string> Names => all.Keys.Order(StringComparer.Ordinal);

    public static TestScene? Find(string name) => all.GetValueOrDefault(name);
}
