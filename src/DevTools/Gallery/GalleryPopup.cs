/*
 * Registers two popups with BuiltIn, each under the name that its root object also carries.
 * Register calls Build once for each popup; Build puts together the panel, the closer, the button
 * and the animator, and State writes the two clips. The clips find the panel by its path, so the
 * names set in Build and State must agree.
 */
namespace Pelmora.DevTools;

using Pelmora.Engine;
using SlotGame.Popup;
using static InterfaceGallery;

/// <summary>Two popups that spring open and close by themselves.</summary>
static class GalleryPopup
{
    public const string Gift = "GalleryGift";
    public const string Level = "GalleryLevel";

    public static void Register()
    {
        BuiltIn.Add(Gift, Build(Gift, "A gift for you", GalleryArt.Gem));
        BuiltIn.Add(Level, Build(Level, "Level 12", GalleryArt.Star));
    }

    static SceneObject Build(string name, string words, Sprite picture)
    {
        SceneObject root = SceneObject.Blueprint(name, rect: true);
        PopupBehaviour popup = root.AddComponent<PopupBehaviour>();
        root.AddComponent<PopupAutoCloser>().duration = 2.2f;
        // Both tracks in State look for the path "panel", so this name must stay as it is.
        // HitTarget has to be switched on because AddImage leaves it off.
        Image panel = AddImage(root.Transform, GalleryArt.Panel, 0, 0, 520, 380, ImageType.Sliced);
        (panel.Name, panel.HitTarget) = ("panel", true);
        // The alpha track needs one value for the panel and all that lies in it.
        panel.SceneObject.AddComponent<CanvasGroup>();
        AddImage(panel.Transform, GalleryArt.Glow, 0, 30, 330, 330).Color = Color.Hex("#8fe8ff90");
        AddImage(panel.Transform, picture, 0, 34, 150, 140).PreserveAspect = true;
        AddTitle(panel.Transform, words, 0, 138, 44);
        AddButton(panel.Transform, "Thanks", 0, -126, 190, GalleryArt.Pill).clicked.Bind(popup, nameof(PopupBehaviour.Close));
        PopupAnimator animations = root.AddComponent<PopupAnimator>();
        animations.animator = root.AddComponent<Animator>();
        // Open overshoots to 1.08 at 0.22 and settles at 1; Close keeps full alpha until 0.1, then
        // fades out by 0.28.
        animations.animator.Controller = new AnimatorController
        {
            parameters = [new AnimatorParameter { name = "Close" }],
            states =
            [
                State("Open", 0.45f, new Curve(new CurveKey(0, 0.5f, 0, 5), new CurveKey(0.22f, 1.08f), new CurveKey(0.45f, 1)), new Curve(new CurveKey(0, 0, 0, 6), new CurveKey(0.16f, 1))),
                State("Close", 0.28f, new Curve(new CurveKey(0, 1), new CurveKey(0.08f, 1.05f), new CurveKey(0.28f, 0.6f, -4, 0)), new Curve(new CurveKey(0.1f, 1), new CurveKey(0.28f, 0))),
            ],
        };
        return root;
    }

    /// <summary>
    /// The length must reach the last key of the curves, as 0.45 and 0.28 do.
    /// </summary>
    static AnimatorState State(string name, float length, Curve size, Curve alpha) => new()
    {
        name = name,
        clip = new AnimationClip
        {
            Name = name,
            length = length,
            tracks = [new AnimationTrack { path = "panel", property = AnimatedProperty.Scale, curve = size }, new AnimationTrack { path = "panel", property = AnimatedProperty.Alpha, curve = alpha }],
        },
    };
}
