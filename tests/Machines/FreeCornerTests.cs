/*
 * Opens each machine in several screen sizes and looks for texts and buttons that overlap the
 * corner where congratulations appear. ListParts gathers what the machine, the top bar and the
 * quest banner show, and AreaOf brings it into world coordinates, in which the corner is measured
 * too. Overlaps of all sizes are collected first, so that one failure names them all.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using Pelmora.Server.Players;

/// <summary>News, applause and the next mission come up in a corner that every machine leaves free.</summary>
public sealed class FreeCornerTests : GamePlayTest
{
    /// <summary>
    /// Machines made for portrait are tried in the upright sizes only, the others in the flat ones
    /// and in one upright size.
    /// </summary>
    static readonly (int Width, int Height)[] flat = [(1280, 720), (960, 720), (1680, 720), (720, 1280)], upright = [(720, 1280), (960, 1280), (590, 1280)];

    public static TheoryData<int> Machines => [.. MachineSheets.All.Select(sheet => sheet.Id).Where(Checkout.Tests)];

    protected override void Prepare(Player newcomer) => Progress.Raise(newcomer, 100);

    [Theory, MemberData(nameof(Machines))]
    public void Nothing_to_read_or_to_press_lies_there(int id)
    {
        EnterAndWait($"{id}");
        TakeHandsOff();
        List<string> covered = [];
        foreach ((int width, int height) in MachineSheets.Find(id)!.Portrait ? upright : flat)
        {
            Host.SetScreenSize(width, height);
            // The layout needs a moment to follow the new size; measured at once, parts could
            // still lie where they were before.
            Host.Run(0.2);
            // Measured anew for each size, because the corner moves with the screen.
            Rect corner = AreaOf((RectTransform)UI.winBroadcast.winCongratsSpawnPosition.Parent!);
            covered.AddRange(ListParts().Where(part => part.Area.Overlaps(corner)).Select(part => $"{width}x{height}: {part.Name}"));
        }
        Assert.Empty(covered);
    }

    IEnumerable<(string Name, Rect Area)> ListParts()
    {
        SceneObject[] places = [Machine.SceneObject, UI.TopUI.SceneObject, UI.spinQuestBanner.SceneObject];
        foreach (SceneObject place in places)
        {
            // A text counts with the size of its words, not of its box, so an empty margin may
            // reach into the corner.
            foreach (Text text in place.GetComponentsInChildren<Text>())
                yield return (text.Content, AreaOf(text.RectTransform, text.PreferredSize));
            foreach (Button button in place.GetComponentsInChildren<Button>())
                yield return (button.Name, AreaOf(button.RectTransform));
            foreach (WorldText text in place.GetComponentsInChildren<WorldText>())
                yield return (text.Content, Rect.FromEdges(text.Bounds.Min.X, text.Bounds.Min.Y, text.Bounds.Max.X, text.Bounds.Max.Y));
        }
    }

    /// <summary>In the world.</summary>
    static Rect AreaOf(RectTransform part, Vector2? content = null)
    {
        // Takes the smaller of content and box on each axis, around the middle of the box: words
        // of 100 by 20 in a box of 300 by 40 give a half size of 50 by 10. Without content the
        // whole box counts.
        Vector2 half = Vector2.Min(content ?? part.Rect.Size, part.Rect.Size) / 2;
        Vector3 min = part.TransformPoint(new Vector3(part.Rect.Center - half, 0));
        Vector3 max = part.TransformPoint(new Vector3(part.Rect.Center + half, 0));
        return Rect.FromEdges(min.X, min.Y, max.X, max.Y);
    }
}
