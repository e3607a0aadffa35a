namespace Pelmora.Content;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Machine;
using SlotGame.Sound;

/// <summary>
/// How features open. Free spins are announced by a popup, and the machine has its second look before that has gone. A link without a
/// popup has its name on a wipe. The way back is a wipe as well.
/// </summary>
partial class Cabinet<T>
{
    /// <summary>Seconds for which a wipe stays shut to have its words read.</summary>
    const float ReadingTime = 1.4f;

    bool hasOwnWipe;

    /// <summary>What the wipe says before a link that has no popup of its own.</summary>
    (string Title, string Caption) linkOpening = ("", "");

    /// <summary>What it says before free spins that have none.</summary>
    public (string Title, string Caption) FreeOpening { get; set; } = ("", "");

    /// <summary>A wipe for the machine's own code to play.</summary>
    /// <param name="leadsToFreeSpins">The one that comes with each change of the reel mode then stays away.</param>
    public Wipe AddWipe(string name = "transition", bool leadsToFreeSpins = true)
    {
        hasOwnWipe |= leadsToFreeSpins;
        return new Wipe(Machine.Child<Transform>(name), Theme, Sheet.Portrait);
    }

    /// <summary>The middle of the window, for a cabinet that moves without its reels. The light of features goes with it.</summary>
    public Transform? WindowPlace { get; set; }

    /// <summary>What of the machine's own scenery is there only outside of features. It changes behind the same wipe.</summary>
    public List<SceneObject> RegularParts { get; } = [];

    /// <summary>The same for features alone.</summary>
    public List<SceneObject> FeatureParts { get; } = [];

    void AddFeatureLook()
    {
        if (Sheet.FreeSpins is null && Sheet.Link is null)
            return;
        FeatureLook look = Machine.Child<FeatureLook>("feature look");
        look.changesBehindPopup = !hasOwnWipe;
        look.regular = [.. RegularParts];
        look.feature = [.. FeatureParts];
        if (Theme.Brings(Unasked.SecondLook))
        {
            Vector2 window = Layout.SizeOf(Sheet.MainSet);
            SpriteRenderer scenery = look.Sprite(Art.Background(Theme.InFeature, Layout.Screen.X, Layout.Screen.Y), SortingOrders.Background, "scenery");
            scenery.Add<Backdrop>();
            Transform light = (WindowPlace ?? Item.Transform).Child<Transform>("feature light");
            light.Halo(SortingOrders.Frame + 1).Sized(window.X + 84, window.Y + 84).Tinted(Theme.Accent).Twinkling(0.45f, 1.4f);
            if (Theme.FeatureTint is null or { A: > 0 })
                AddFeatureGround(light);
            light.Sparkles(window.X + 160, window.Y + 120, 12).SortingOrder = SortingOrders.ReelGround + 3;
            look.regular = [Machine.GetComponentInChildren<Backdrop>(true)!.SceneObject, .. look.regular];
            look.feature = [scenery.Hidden().SceneObject, light.Hidden().SceneObject, .. look.feature];
        }
        AddWipes(look);
    }

    void AddWipes(FeatureLook look)
    {
        if (hasOwnWipe || !Theme.Brings(Unasked.Wipe))
            return;
        Wipe wipe = new(look.Child<Transform>("wipe"), Theme, Sheet.Portrait);
        look.wipe = wipe.Animate(Open(FeatureLook.ToFree, FreeOpening), Open(FeatureLook.ToLink, linkOpening), wipe.Pass(FeatureLook.Back, 0.1f));
        look.coverTime = Wipe.Shut;
        look.onWipe.Bind(look.Sound(Sounds.Transition), nameof(SoundPlayer.Play));

        Clip Open(string clip, (string Title, string Caption) words) => words.Title == "" ? wipe.Pass(clip) : wipe.Pass(clip, ReadingTime, words.Title, words.Caption);
    }
}
