namespace Pelmora.Content;

using Pelmora.Engine;
using SlotGame.Machine;

static class SplitName
{
    /// <summary>Where a figure takes the logo's place, a name of two words stands on either side of it, and fades with the jackpots.</summary>
    public static void SplitTitle<T>(this Cabinet<T> cabinet, float aside = 172) where T : SlotMachine, new()
    {
        cabinet.Title.Hidden();
        Transform crest = cabinet.JackpotPlates[0].Transform.Parent!;
        foreach ((int i, string word) in cabinet.Sheet.Name.ToUpperInvariant().Split(' ').Index())
            crest.Word(word, cabinet.Theme.Main, 38, 190).At((2 * i - 1) * aside, 50);
    }
}
