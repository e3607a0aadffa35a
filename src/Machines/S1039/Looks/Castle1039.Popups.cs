/*
 * Adds the link's start card, its result card and the jackpot card, and fills the fields of each
 * popup with the parts of its card. AddBats makes the swarm for the first two, with a shared way
 * of appearing and hovering and one clip for each way of leaving. The jackpot card gets a figure
 * with one pumpkin for each grade instead. Clip names come from the popup classes, which use them
 * to choose what plays.
 */
namespace Pelmora.Content.S1039;

using System.Numerics;
using Pelmora.Contract;
using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Machine.S1039;

/// <summary>The link's cards, around which bats swarm.</summary>
partial class Castle1039
{
    /// <summary>Where the bats hover.</summary>
    static readonly Vector2[] roosts = [new(-540, 250), new(-430, -220), new(-590, -90), new(550, 260), new(440, -230), new(590, -110)];

    /// <summary>Each way of leaving is a clip of that name.</summary>
    static SkeletonGraphic AddBats(Component parent, params (string Name, float Seconds)[] farewells)
    {
        Transform parts = SceneObject.Blueprint("bats").Transform;
        SpriteRenderer[] bats = [.. roosts.Select(roost => parts.Sprite(Art.Icon("bat", 110)).At(roost.X, roost.Y))];
        Clip appear = new(LinkStartPopup1039.SKELETON_APPEAR, 0.7f), loop = new(LinkStartPopup1039.SKELETON_LOOP, 0.8f);
        Clip[] leaving = [.. farewells.Select(farewell => new Clip(farewell.Name, farewell.Seconds))];
        foreach ((int i, SpriteRenderer bat) in bats.Index())
        {
            // Moves are offsets from the bat's own place. The bat at (-540, 250) starts at offset
            // (540, -250), which is the middle of the card, and flies out to its roost.
            appear.Move(bat, -roosts[i], Vector2.Zero).Scale(bat, 0, 1);
            loop.Rocking(bat, i % 2 == 0 ? 12 : -12, 1.12f);
            // Leaving takes each bat across the middle and up: the one at x -540 moves 810 to the
            // right and 1000 up. All the clips share this path and differ in name and length.
            foreach (Clip farewell in leaving)
                farewell.Move(bat, Vector2.Zero, new Vector2(-roosts[i].X * 1.5f, 1000), Ease.InQuad).Scale(bat, 1, 1.8f);
        }

        return (SkeletonGraphic)new Figure("bats", parts).Moves([appear, loop, .. leaving]).PutInto(parent);
    }

    void AddPopups()
    {
        cabinet.AddStartPopup<LinkStartPopup1039>(SlotMachine1039.POPUP_LINK_START, "PUMPKIN LINK", card =>
        {
            LinkStartPopup1039 popup = card.Popup;
            card.IsBeforeWipe = true;
            popup.linkDuration = 0.9f;
            popup.bonanzaDuration = 1.3f;
            popup.start = card.Button;
            popup.countText = card.Number;
            popup.anim = card.Animator;
            // The clips take their lengths from the popup, so both durations have to be set before
            // this line.
            popup.skeleton = AddBats(popup, (LinkStartPopup1039.SKELETON_LINK, popup.linkDuration), (LinkStartPopup1039.SKELETON_BONANZA, popup.bonanzaDuration));
            card.Caption.Content = "SPINS";
            // The stage fades between 0.45 and 0.75, well within the 1.3 seconds that the bats
            // take to leave.
            card.States.Add(new Clip("Bonanza", 0.9f).Blows(card.Show.Flash, card.Show.Wave, card.Show.Stage, 20, 0.01f).Fade(card.Show.Stage, 1, 0, Ease.InQuad, 0.45f, 0.75f)
                .While(LinkStartPopup1039.ANIM_BONANAZA));
        }, Sheet1039.LeastPumpkin + 1);

        cabinet.AddPopup(new Cards(Theme.InFeature, false, Sheet).Result<LinkResultPopup1039>(SlotMachine1039.POPUP_LINK_RESULT, "PUMPKIN WIN", card =>
        {
            card.Popup.countText = card.Number;
            card.Popup.skeleton = AddBats(card.Front, (LinkResultPopup1039.SKELETON_DISAPPEAR, 0.7f));
            card.Button.Click(card.Popup.Close);
            card.AutoCloser.duration = 5;
        }));

        cabinet.AddJackpotPopup<JackpotPopup1039>(SlotMachine1039.POPUP_JACKPOT, card =>
        {
            card.Popup.jackpotDuration = 4.6f;
            card.Popup.coinText = card.Number;
            card.Popup.anim = card.Grades.Switching(JackpotPopup1039.ANIM_GRADE);
            card.Popup.skeleton = AddPlayer(MakeCrownedPumpkins(), card.Front, 0, true).At(0, -250);
        });
    }

    Figure MakeCrownedPumpkins()
    {
        Transform parts = SceneObject.Blueprint("pumpkins").Transform;
        // Jackpot pumpkins must have consecutive ids in the order of gradeTones, and each must be
        // in the sheet, since a missing symbol isn't handled. The heads lie on one spot, and a
        // clip shows one of them.
        SpriteRenderer[] heads = [.. gradeTones.Select((_, grade) => parts.Sprite(Art.Icon(Theme.IconOf(Sheet.FindSymbol(Sheet1039.JackpotPumpkin + grade)!), 150)))];
        // Each clip is named after the popup's entry for its grade, so skeletonJackpotNames needs
        // at least as many names as there are tones.
        return new Figure("pumpkins", parts)
            .Moves([.. heads.Select((head, grade) => new Clip(JackpotPopup1039.skeletonJackpotNames[grade], 0.6f).ShowOnly(heads, head).Rocking(head, 10, 1.12f))]);
    }
}
