/*
 * Searches the scene for components that a player could touch, so that a feature waiting for a
 * finger can go on. Searches below a root leave out side panels, buying and sharing, which lead
 * away from the feature; the search through all scenes keeps them. An object with several
 * answering components is returned once. The spin button and the quick pick have their own
 * lookups.
 */
namespace Pelmora.DevTools;

using Pelmora.Engine;
using SlotGame.Machine;
using SlotGame.Popup;
using SlotGame.Sound;
using SlotGame.UI;

/// <summary>Finds what a feature may be waiting for.</summary>
static class Touchables
{
    /// <summary>On the cabinet or in its world.</summary>
    public static IEnumerable<Component> Of(SlotMachine machine) => Below(machine).Where(thing => thing.GetComponentInParent<BottomUI>() is null);

    /// <summary>One component of each object that answers a finger.</summary>
    public static IEnumerable<Component> Below(Component root) =>
        root.GetComponentsInChildren<Component>().Where(thing => Answers(thing) && !IsAside(thing)).DistinctBy(thing => thing.SceneObject);

    /// <summary>In all scenes, bars and banners included.</summary>
    public static IEnumerable<Component> Everywhere() => SceneObject.FindAll<Component>().Where(Answers).DistinctBy(thing => thing.SceneObject);

    /// <summary>Some features begin with it.</summary>
    public static IEnumerable<Component> SpinButtonOf(SlotMachine machine) =>
        machine.MachineUI?.GetSpinButton() is { IsInteractable: true } button ? [button] : [];

    /// <summary>By the name of its object or of the field that holds it.</summary>
    public static Button? QuickPickOf(SlotMachine machine)
    {
        const string Quick = "quick";
        Component[] parts = [.. machine.GetComponentsInChildren<Component>(), .. machine.MachineUI?.GetComponentsInChildren<Component>() ?? []];
        // Only public fields are looked through. This finds a button whose object has another
        // name, and it comes after those found by their object's name.
        IEnumerable<Button> inFields = parts.SelectMany(part =>
            part.GetType().GetFields().Where(field => IsQuick(field.Name)).Select(field => field.GetValue(part)).OfType<Button>());
        return parts.OfType<Button>().Where(button => IsQuick(button.SceneObject.Name)).Concat(inFields).FirstOrDefault();

        static bool IsQuick(string name) => name.Contains(Quick, StringComparison.OrdinalIgnoreCase);
    }

    /// <summary>
    /// The component must take clicks or presses and be active. A Control on the same object must
    /// be interactable too, but an object without one still passes.
    /// </summary>
    static bool Answers(Component thing) =>
        thing is IPointerClick or IPointerDown or TapArea && thing is not SoundPlayer && thing.IsActiveAndEnabled
        && thing.GetComponent<Control>() is not { IsInteractable: false };

    /// <summary>
    /// Climbs from the thing itself to the root, so anything nested inside such a panel is left out
    /// as well.
    /// </summary>
    static bool IsAside(Component thing)
    {
        for (Transform? above = thing.Transform; above is not null; above = above.Parent)
            if (above.SceneObject.Components.Any(part => part is SideButton or SpinPanel or TouchEffectPanel or BuyFeatureUI or BenefitJackpotHUD || IsShare(part, thing)))
                return true;
        return false;
    }

    /// <summary>
    /// Looks for the field by name on the popup's own type, so popups other than ResultWinPopup are
    /// covered if they have a public field called share.
    /// </summary>
    static bool IsShare(Component owner, Component thing) =>
        owner is PopupBehaviour && owner.GetType().GetField(nameof(ResultWinPopup.share))?.GetValue(owner) is Component share && share.SceneObject == thing.SceneObject;
}
