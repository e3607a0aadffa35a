/*
 * Checks the components that switch scene objects on and off: visible toggles, snapshots, and
 * button, slider and display toggles. Each test wires a toggle to the shared objects a, b and c,
 * or to a slider or sprite, changes its state and compares what is visible with a string. Handlers
 * write their values to Story, so a test can also tell whether a change was reported. Animated
 * changes need Host.Run to pass time, and the spans chosen fall just before or after the moment a
 * change is due.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame;

public class ToggleTests : GameTest
{
    readonly SceneObject a = new("a"), b = new("b"), c = new("c");

    /// <summary>
    /// Joins the names of the active objects in the fixed order a, b, c, so "ac" means that a and c
    /// are on and b is off. An object that no toggle touches, as c in most places here, stays in
    /// the result.
    /// </summary>
    string Shown => string.Concat(new[] { a, b, c }.Where(o => o.ActiveSelf).Select(o => o.Name));

    [Fact]
    public void One_of_two_or_some_of_many_show()
    {
        VisibleToggle toggle = New<VisibleToggle>("b");
        toggle.onTarget = a;
        toggle.offTarget = b;
        toggle.IsOn = true;
        Assert.Equal("ac", Shown);
        toggle.IsOn = false;
        Assert.Equal("bc", Shown);

        // The toggle's own object is the fourth target. Shown doesn't look at it, so its state is
        // checked separately below.
        toggle.targets = [a, b, c, toggle.SceneObject];
        // Index 4 is one past the last target and changes nothing, so b stays from the step
        // before. Index -1 turns all three off. The order of the pairs matters, since (4, "b")
        // relies on (1, "b").
        foreach ((int index, string expected) in new[] { (1, "b"), (4, "b"), (-1, ""), (0, "a") })
        {
            toggle.TurnOnByIndexInMultiple(index);
            Assert.Equal(expected, Shown);
        }
        Assert.Equal((4, a), (toggle.Count, toggle.ActiveObject));
        // Choosing c by name turns a off but leaves the toggle's own object on, unlike an ordinary
        // target.
        toggle.SceneObject.SetActive(true);
        toggle.TurnOnByNameInMultiple("c");
        Assert.Equal(("c", true), (Shown, toggle.SceneObject.ActiveSelf));
        Assert.Same(c.Transform, toggle.GetActiveComponent<Transform>());
        // With c destroyed and a name that matches nothing, the toggle's own object is the one
        // target still active. The destroyed entry stays in the list and must not break the
        // search.
        c.DestroyNow();
        toggle.TurnOnByNameInMultiple("none");
        Assert.Same(toggle.SceneObject, toggle.ActiveObject);
        toggle.TurnOff();
        Assert.Null(toggle.ActiveObject);
        Assert.Null(toggle.GetActiveComponent<Transform>());
    }

    [Fact]
    public void Snapshots_switch_objects_together()
    {
        SceneObject holder = SceneObject.Blueprint("gold", rect: true);
        holder.AddComponent<Toggle>();
        // States that aren't set count as off: on gives a on and b off, off gives the reverse. The
        // last entry has no target and must be passed over.
        holder.AddComponent<ObjectVisibleSnapshot>().snapshots =
            [new() { target = a, targetState = VisibleState.On }, new() { target = b, originState = VisibleState.On }, new()];
        ObjectVisibleSnapshot snapshot = holder.Copy().GetComponent<ObjectVisibleSnapshot>()!;
        // Setting the Toggle on the same object drives the snapshot, while the next change goes to
        // the snapshot directly.
        snapshot.GetComponent<Toggle>()!.IsOn = true;
        Assert.Equal("ac", Shown);
        snapshot.IsOn = false;
        Assert.Equal("bc", Shown);

        ObjectVisibleSnapshotToggle toggle = New<ObjectVisibleSnapshotToggle>();
        toggle.targetSnapshots = [snapshot];
        // No snapshot has this name, so the objects stay as they were. The copy is found under its
        // own name, which ends in "(Clone)".
        toggle.TurnOnByNameInMultiple("silver");
        Assert.Equal("bc", Shown);
        toggle.TurnOnByNameInMultiple("gold(Clone)");
        Assert.Equal("ac", Shown);
        Assert.Equal("value", Assert.Throws<ArgumentOutOfRangeException>(() => VisibleStateUtil.Value((VisibleState)2)).ParamName);
    }

    [Fact]
    public void Buttons_change_places_after_the_press()
    {
        SceneObject template = SceneObject.Blueprint("toggle");
        ButtonToggle original = template.AddComponent<ButtonToggle>();
        original.visibleToggle = template.AddComponent<VisibleToggle>();
        original.visibleToggle.onTarget = a;
        original.visibleToggle.offTarget = b;
        original.onButton = NewItem(0.2f);
        original.offButton = NewItem(0.5f);
        ButtonToggle toggle = original.CopyObject();
        toggle.OnValueChanged.Add(isOn => Story.Add(isOn));

        // Sets the state at once and reports nothing, unlike a press.
        toggle.UpdateValue(false, true);
        Assert.Equal(("bc", ""), (Shown, Story.Take()));
        // The new value is reported at the press, but the objects change when the press animation
        // of 0.5 seconds is over, so "bc" still shows after 0.4.
        toggle.offButton.OnPointerDown(null!);
        Assert.Equal(("bc", "True"), (Shown, Story.Take()));
        Host.Run(0.4);
        Assert.Equal("bc", Shown);
        // A second press finishes the pending change first: a appears at once, and b follows after
        // this button's own 0.2 seconds. At 0.15 the first animation's end has passed too, 0.55
        // seconds after its press, and must not disturb anything.
        toggle.onButton.OnPointerDown(null!);
        Assert.Equal(("ac", "False"), (Shown, Story.Take()));
        Host.Run(0.15);
        Assert.Equal("ac", Shown);
        Host.Run(0.2);
        Assert.Equal("bc", Shown);
        toggle.UpdateValue(true, false);
        Assert.Equal("ac", Shown);
        // A press while the toggle is inactive must not be reported. Taking the story first drops
        // what the update above may have told.
        toggle.SceneObject.SetActive(false);
        Story.Take();
        toggle.onButton.OnPointerDown(null!);
        Assert.Equal("", Story.Take());
    }

    /// <summary>
    /// Makes a button whose press animation lasts the given length, which is how long the toggle
    /// waits before it swaps its objects.
    /// </summary>
    static ButtonToggleItem NewItem(float length)
    {
        AnimatorParser press = New<AnimatorParser>("press");
        press.animator = press.SceneObject.AddComponent<Animator>();
        press.animation = new AnimationClip { length = length };
        ButtonToggleItem item = press.SceneObject.AddComponent<ButtonToggleItem>();
        item.pressAnim = press;
        return item;
    }

    [Fact]
    public void A_slider_slides_to_its_state()
    {
        SceneObject holder = new("slider", null, rect: true);
        Slider slider = holder.AddComponent<Slider>();
        slider.MaxValue = 2;
        SliderToggle toggle = holder.AddComponent<SliderToggle>();
        toggle.OnValueChanged.Add(isOn => Story.Add(isOn));
        // The slider can't be dragged; its toggle moves it between 0 for off and MaxValue for on.
        Assert.False(slider.Interactable);
        toggle.OnPointerDown(null!);
        Host.Run(0.1);
        Assert.InRange(slider.Value, 0.1f, 1.9f);
        Host.Run(0.2);
        Assert.Equal(2, slider.Value);
        // Repeating the state is reported again, but the last call moves the slider to 0 at once
        // without telling False.
        toggle.UpdateValue(true, false, false);
        toggle.UpdateValue(false, false, true);
        Assert.Equal(("True True", 0), (Story.Take(), slider.Value));
    }

    [Fact]
    public void Colours_fade_and_what_has_faded_is_off()
    {
        SpriteRenderer sprite = New<SpriteRenderer>();
        SceneObject template = SceneObject.Blueprint("toggle");
        DisplayToggle original = template.AddComponent<DisplayToggle>();
        original.displayType = DisplayToggle.DisplayType.SpriteColor;
        SpriteColorToggleItem look = original.SpriteColorToggleItem;
        look.targetObject = sprite;
        look.offColor = Color.Clear;
        look.onDelay = 0.1f;
        look.onLocalZ = 5;
        DisplayToggle toggle = original.CopyObject();
        Assert.Equal((false, 0), (sprite.Enabled, sprite.Color.A));

        // The sprite is enabled and moved to its depth at once, although the colour waits for the
        // delay of 0.1 seconds before it fades in.
        toggle.IsOn = true;
        Assert.Equal((true, 5), (sprite.Enabled, sprite.Transform.LocalPosition.Z));
        Host.Run(0.5);
        Assert.Equal(1, sprite.Color.A);
        // The sprite stays enabled while it fades out. Turning back on halfway must also cancel
        // the switch-off at the end of that fade.
        toggle.SetOn(false);
        Host.Run(0.2);
        Assert.True(sprite.Enabled);
        toggle.SetOn(true);
        Host.Run(0.5);
        Assert.Equal((true, 1), (sprite.Enabled, sprite.Color.A));
        toggle.SetOn(false);
        Host.Run(0.4);
        Assert.False(sprite.Enabled);
        // Enabling the sprite by hand shows the difference: SetOn with the state it already has
        // does nothing, whereas assigning IsOn applies the state again.
        sprite.Enabled = true;
        toggle.SetOn(false);
        Host.Run(0.4);
        Assert.True(sprite.Enabled);
        toggle.IsOn = false;
        Host.Run(0.4);
        Assert.False(sprite.Enabled);

        toggle.ActivationToggleItem.targetObject = a;
        toggle.displayType = DisplayToggle.DisplayType.Activation;
        toggle.IsOn = false;
        Assert.Equal("bc", Shown);
        Assert.Null(toggle.GetItem((DisplayToggle.DisplayType)9));
    }
}
