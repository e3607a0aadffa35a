namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;

/// <summary>What a machine's template tells the journey that proves it. The constants are for <see cref="Omissions.MayLack"/> on the machine.</summary>
public static class Proofs
{
    /// <summary>The machine credits coins that the bar doesn't show as a win.</summary>
    public const string BarWin = "win on the bar";

    /// <summary>A feature pays without a total of its own on the screen.</summary>
    public const string Total = "total of a feature";

    /// <summary>Who comes back into a series finds other symbols than he left, such as wilds that haven't spread yet.</summary>
    public const string SamePicture = "same picture on return";

    /// <summary>The last number on this text, a <see cref="Text"/> or <see cref="WorldText"/>, must be a sum that the server has paid.</summary>
    public static T ShowsTotal<T>(this T text) where T : Component
    {
        text.Add<ShownTotal>();
        return text;
    }

    /// <summary>No feature waits for this button, or those below this part: the automatic player leaves them alone.</summary>
    public static T Aside<T>(this T part) where T : Component
    {
        part.Add<SideButton>();
        return part;
    }
}
