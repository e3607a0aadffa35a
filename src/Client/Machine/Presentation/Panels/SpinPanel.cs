/*
 * Passes a click on the panel to the bar's spin button, if the bar can take one. Meanwhile a
 * routine that lives as long as the panel is enabled keeps it over its target and switches its
 * touches on and off.
 */
namespace SlotGame.Machine;

using System.Collections;
using System.Numerics;
using Pelmora.Engine;
using SlotGame.UI;

/// <summary>Lets a touch of the reels start a spin, like the bar's button.</summary>
public sealed class SpinPanel : Component
{
    const float MOVE_DELAY = 0.1f;

    /// <summary>What the panel follows. While that is hidden the panel takes no touches.</summary>
    public SceneObject? target;
    public Vector3 offset;

    SlotMachine? slotMachine;
    CanvasGroup? canvasGroup;

    CanvasGroup Group => canvasGroup ??= SceneObject.GetOrAddComponent<CanvasGroup>();

    public void OnSlotMachineAwake()
    {
        slotMachine = GetComponentInParent<SlotMachine>();
        this.SetUpButton(OnSpinButonClick);
    }

    public void OnSpinButonClick()
    {
        if (slotMachine.OrNull()?.MachineUI is { } bar && (bar.GetSpinButtonInteractable() || bar.GetAutoSpinButtonInteractable()))
            bar.OnSpinButtonClick();
    }

    protected override void OnEnable() => StartRoutine(Follow());

    /// <summary>
    /// Follow never ends by itself; without this, enabling the panel again would run a second loop.
    /// </summary>
    protected override void OnDisable() => StopAllRoutines();

    IEnumerator Follow()
    {
        while (true)
        {
            if (target.Exists())
            {
                Transform.Position = target.Transform.Position + offset;
                Transform.LocalPosition = Transform.LocalPosition with { Z = 0 };
            }
            // Without a target the panel takes touches. A change of the target shows up to about
            // 0.1 seconds late.
            Group.interactable = Group.blocksTouches = !target.Exists() || target.ActiveInHierarchy;
            yield return Wait.Seconds(MOVE_DELAY);
        }
    }
}
