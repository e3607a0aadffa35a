/*
 * Supplies fixed English sentences, with numbers written by the invariant culture so that the
 * device's settings don't change them: LevelLock(1500) gives "Unlocked at level 1500."
 */
namespace Keltro.UI;

using System.Globalization;
using Pelmora.Engine;

/// <summary>The messages of the aquarium.</summary>
public class MsgSet : Component
{
    public static string FullOfSea(long max) =>
        string.Create(CultureInfo.InvariantCulture, $"Maximum object capacity of\n{max} is reached for this sea.");

    public static string FullOfUniqueSwimmer() => "Existing in this sea.";

    public static string LevelLock(long level) => string.Create(CultureInfo.InvariantCulture, $"Unlocked at level {level}.");

    public static string ClearOfSea() => "You can only buy fish in the sea\nwhere story is in progress.\nTry using the inventory instead.";
}
