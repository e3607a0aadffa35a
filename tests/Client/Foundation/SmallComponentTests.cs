/*
 * Runs small scene components on the test host and checks what they leave behind in the scene.
 * Where time matters, a test moves it with Host.Run or Host.Step, then reads object state or the
 * words gathered in Story. Components that take their settings on activation are built through
 * Make, which fills in a blueprint and returns the component of its copy. The click test listens
 * through Clickable, the small component declared at the end of the class.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Skin;

public class SmallComponentTests : GameTest
{
    /// <summary>
    /// The fields are set on the blueprint before Copy, so the returned component already has them
    /// when it first activates. setUp may also add sibling components, which the copy then carries
    /// too.
    /// </summary>
    static T Make<T>(Action<T> setUp, bool rect = false) where T : Component, new()
    {
        SceneObject template = SceneObject.Blueprint("object", rect);
        setUp(template.AddComponent<T>());
        return template.Copy().GetComponent<T>()!;
    }

    [Fact]
    public void A_range_draws_between_its_ends()
    {
        Assert.Equal(3, new RangeValue(3, 3).Random);
        RangeValue range = new(-1, 1);
        // The lowest and the highest quarter of the range must both be hit. With even draws, the
        // chance that 100 of them miss one quarter is 0.75 to the power of 100, so the test does
        // not fail by luck.
        float[] drawn = [.. Enumerable.Range(0, 100).Select(_ => range.Random)];
        Assert.InRange(drawn.Min(), -1, -0.5f);
        Assert.InRange(drawn.Max(), 0.5f, 1);
    }

    [Fact]
    public void An_object_shows_for_a_time_after_each_activation()
    {
        ObjectDisabler disabler = Make<ObjectDisabler>(d => (d.autoRun, d.duration) = (true, 2));
        // The first round is started by the copy's own activation, the second by SetActive at the
        // end of the first. In both, the object is still on at 1.9 s and off at 2.1 s, around the
        // duration of 2.
        for (int i = 0; i < 2; i++)
        {
            Host.Run(1.9);
            Assert.True(disabler.SceneObject.ActiveSelf);
            Host.Run(0.2);
            Assert.False(disabler.SceneObject.ActiveSelf);
            disabler.SceneObject.SetActive(true);
        }
        Host.Run(1);
        // Run starts the countdown afresh: 1 s before it and 1.5 s after it make 2.5 s, more than
        // the duration, yet the object is still on.
        disabler.Run();
        Host.Run(1.5);
        Assert.True(disabler.IsActiveAndEnabled);
        disabler.duration = 0;
        // With a duration of zero the object goes off inside the call, with no step of the host.
        // The same holds below for an activation with autoRun.
        disabler.Run();
        Assert.False(disabler.SceneObject.ActiveSelf);
        disabler.SceneObject.SetActive(true);
        Assert.False(disabler.SceneObject.ActiveSelf);

        Transform parent = new SceneObject("parent").Transform;
        SceneObject child = New<ObjectDisabler>("child", parent).SceneObject;
        // Toggling the parent counts as an activation of the child, and it is the child's own
        // switch that ends up off.
        parent.SceneObject.SetActive(false);
        parent.SceneObject.SetActive(true);
        Assert.False(child.ActiveSelf);
    }

    [Theory]
    [InlineData(AnimateCookieTexture.AnimMode.backwards, "0 2 1 0 2")]
    [InlineData(AnimateCookieTexture.AnimMode.forwards, "0 1 2 0 1")]
    public void A_light_pattern_moves(AnimateCookieTexture.AnimMode mode, string expected)
    {
        Texture[] textures = [new(1, 1, null), new(1, 1, null), new(1, 1, null)];
        AnimateCookieTexture light = Make<AnimateCookieTexture>(l =>
        {
            (l.textures, l.animMode, l.fps) = (textures, mode, 10);
            l.SceneObject.AddComponent<MeshRenderer>();
        });
        Host.Step();
        // The sample is taken before Host.Run in the loop header, so the first one shows the
        // starting texture. At 10 fps each 0.1 s moves one texture on; backwards goes from index 0
        // round to 2.
        for (int i = 0; i < 5; i++, Host.Run(0.1))
            Story.Add(Array.IndexOf(textures, light.GetComponent<MeshRenderer>()!.texture));
        Assert.Equal(expected, Story.Take());
        // Without textures or a renderer the component switches itself off instead of failing.
        AnimateCookieTexture dark = New<AnimateCookieTexture>();
        Host.Step();
        Assert.False(dark.Enabled);
    }

    [Fact]
    public void Renderers_get_values_and_places_of_their_own()
    {
        MeshRenderer mesh = New<MeshRenderer>();
        // Equal minimum and maximum make the drawn value certain, so it can be compared exactly.
        Make<MeshRendererFloatProperty>(p => (p.name, p.minValue, p.maxValue, p.targetRenderers) = ("_Shift", 2, 2, [mesh]));
        mesh.SceneObject.AddComponent<Lamp>().speed = 7;
        Host.Step();
        MaterialOverrides values = new();
        // Two components write to the same renderer, and both values must be there: neither may
        // wipe out the other's.
        mesh.GetOverrides(values);
        Assert.Equal((2, 7), (values.GetFloat("_Shift"), values.GetFloat("_Speed")));

        MeshRendererSortingLayer sorting = Make<MeshRendererSortingLayer>(s =>
        {
            (s.sortingLayerName, s.sortingOrder) = ("Fish", 3);
            s.SceneObject.AddComponent<MeshRenderer>();
        });
        Assert.Equal(("Fish", 3), (sorting.GetComponent<MeshRenderer>()!.SortingLayer, sorting.GetComponent<MeshRenderer>()!.SortingOrder));
    }

    [Fact]
    public void The_main_camera_shakes_and_comes_to_rest()
    {
        ShakeMainCamera shaker = New<ShakeMainCamera>();
        // No camera exists yet, so this call must pass without an exception. The object created
        // next is recognisable by its name alone.
        shaker.Do();
        Transform camera = new SceneObject("Main Camera").Transform;
        shaker.Do();
        // The shake starts late: nothing moves by 0.2 s, the camera is displaced at 0.35 s, and by
        // 0.85 s it is back exactly where it was.
        Host.Run(0.2);
        Assert.Equal(Vector3.Zero, camera.Position);
        Host.Run(0.15);
        Assert.NotEqual(Vector3.Zero, camera.Position);
        Host.Run(0.5);
        Assert.Equal((Vector3.Zero, Quaternion.Identity), (camera.Position, camera.Rotation));
    }

    [Fact]
    public void A_click_goes_through_overlays_to_what_lies_beneath()
    {
        Camera camera = New<Camera>("camera");
        camera.Transform.Position = new Vector3(0, 0, -100);
        SceneObject screen = new("screen", null, rect: true);
        screen.AddComponent<Canvas>().camera = camera;
        screen.AddComponent<HitTester>();
        SceneObject Add(string name)
        {
            SceneObject holder = new(name, screen.Transform, rect: true);
            holder.AddComponent<Image>();
            return holder;
        }
        // Later siblings lie in front, so the click meets front, overlay, target and below in that
        // order. It passes two overlays and stops at target, so below is not told.
        foreach (string name in new[] { "below", "target" })
            Add(name).AddComponent<Clickable>().clicked = () => Story.Add(name);
        Add("overlay").AddComponent<PassingClickEvent>();
        Add("front").AddComponent<PassingClickEvent>();
        Host.Step();
        // Press and release need a step each, or the host would not see them as two events.
        foreach (bool down in new[] { true, false })
        {
            Host.Input.SetFinger(0, down, Screen.Size / 2);
            Host.Step();
        }
        Assert.Equal("target", Story.Take());
    }

    [Fact]
    public void Objects_dress_for_the_season()
    {
        SceneObject plain = new("plain"), snowy = new("snowy");
        SceneObjectSkin MakeSkin(bool useGlobal) => Make<SceneObjectSkin>(s =>
        {
            s.useGlobalSkin = useGlobal;
            // The last entry has no target and must be tolerated whenever a skin is applied.
            s.skinInfoList = [new() { target = plain.Transform }, new() { skinType = SkinType.Christmas, target = snowy.Transform }, new()];
        });
        SceneObjectSkin skin = MakeSkin(true);
        Assert.Equal((true, false), (plain.ActiveSelf, snowy.ActiveSelf));
        // A global skin must reach the component even while its object is switched off.
        skin.SceneObject.SetActive(false);
        Skin.SetGlobalSkin(SkinType.Christmas);
        Assert.Equal((false, true, snowy.Transform), (plain.ActiveSelf, snowy.ActiveSelf, skin.Current));
        // No entry matches this skin, so the objects stay as they were last dressed.
        Skin.SetGlobalSkin((SkinType)5);
        Assert.Equal((false, true), (plain.ActiveSelf, snowy.ActiveSelf));
        // Without this the first component would go on dressing the same two objects when the
        // global skin changes below.
        skin.SceneObject.DestroyNow();

        SceneObjectSkin own = MakeSkin(false);
        Assert.Equal((true, false), (plain.ActiveSelf, snowy.ActiveSelf));
        Skin.SetGlobalSkin(SkinType.Christmas);
        Assert.True(plain.ActiveSelf);
        own.SetSkin(SkinType.Christmas);
        Assert.Equal((false, SkinType.Christmas), (plain.ActiveSelf, own.GetSkin()));

        // Letter case is ignored. An unknown name gives None, and so does the number "1", which a
        // plain enum parse would accept.
        Assert.Equal(
            [SkinType.Christmas, SkinType.None, SkinType.None, SkinType.None],
            new[] { "CHRISTMAS", "easter", "", "1" }.Select(Skin.ConvertToSkinType));
        Assert.Equal("christmas", Skin.ConvertToSkinName(SkinType.Christmas));
    }

    public class Clickable : Component, IPointerClick
    {
        public Action? clicked;

        public void OnPointerClick(PointerEvent e) => clicked?.Invoke();
    }
}
