/*
 * Checks the effects in which items fly from one point to another: how many fly, how they move and
 * which callbacks are told. The constructor serves the templates from a BundleShelf, loads them as
 * a bundle and only then initializes the EffectSystem. Coin notes each callback in Story, so the
 * tests can compare their order. Effects.Clear cuts flights short, and the tests hold it to the
 * same callbacks being told once.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Keltro.Effect;
using Pelmora.Engine;
using SlotGame;
using SlotGame.AssetBundle;

public sealed class FlyEffectTests : GameTest
{
    static readonly Vector2 start = new(-3, -1), end = new(3, 2);

    readonly BundleShelf shelf = new();

    public FlyEffectTests()
    {
        // PearlEffect is left out, and the test for a missing template depends on that.
        shelf.Add("http://cdn/effect", "effect",
            Template("CoinEffect"), Template("HappyEffect"), Template("BlitzPointEffect"), Template("VipClassEffect"), Template("GoldPickaxEffect"));
        AssetBundleSystem.Instance.Load(AssetBundleLoadType.Load, "http://cdn/effect", "effect", null, null, AssetBundleSystem.VersionManagementType.None);
        Layers.Define(6, "Effect");
        Effects = EffectSystem.Instance;
        Effects.Initialize("Effect", 1280, 720, 60);
        Host.Run(0.2);
    }

    EffectSystem Effects { get; }

    /// <summary>
    /// The base class is torn down while the shelf still answers web requests; only then does the
    /// earlier transport return.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        shelf.Dispose();
    }

    /// <summary>
    /// Builds the least an effect needs. The item is inactive and has a Gold and a Silver look, of
    /// which the badge test picks one by name.
    /// </summary>
    static SceneObject Template(string name)
    {
        SceneObject template = SceneObject.Blueprint(name);
        ItemGainEffect effect = template.AddComponent<ItemGainEffect>();
        effect.beginningEffect = new SceneObject("begin", template.Transform);
        effect.firstArrivedEffect = new SceneObject("arrived", template.Transform);
        effect.firstArrivedEffectDuration = 0.5f;
        effect.refernceObject = new SceneObject("item", template.Transform);
        effect.refernceObject.SetActive(false);
        VisibleToggle looks = effect.refernceObject.AddComponent<VisibleToggle>();
        foreach (string look in (string[])["Gold", "Silver"])
            looks.targets.Add(new SceneObject(look, effect.refernceObject.Transform));
        return template;
    }

    /// <summary>
    /// The third callback gets the way the effect ended, Success or Cancel; "first" is told once
    /// per effect and "arrived" once per item.
    /// </summary>
    ItemGainEffect? Coin(int count) => Effects.Coin(
        count, start, end, null, _ => Story.Add("begin"), type => Story.Add(type), () => Story.Add("first"), () => Story.Add("arrived"));

    /// <summary>
    /// An effect that was not made counts as no items.
    /// </summary>
    static int ItemsOf(ItemGainEffect? effect) => effect?.FollowerList.Count ?? 0;

    /// <summary>
    /// Coins are held between 1 and 15, so 0 gives 1 and 40 gives 15. Happy takes 40 as asked and
    /// makes nothing for 0, and Pickax makes nothing for the name "wooden".
    /// </summary>
    [Fact]
    public void Each_kind_flies_as_many_items_as_it_may()
    {
        Assert.Equal((1, 15, 7), (ItemsOf(Coin(0)), ItemsOf(Coin(40)), ItemsOf(Coin(7))));
        Assert.Equal((15, 40, 0), (ItemsOf(Effects.Coin(start, end)), ItemsOf(Effects.Happy(40, start, end)), ItemsOf(Effects.Happy(0, start, end))));
        Assert.Equal((3, 2, 0), (ItemsOf(Effects.BlitzPoint(3, start, end)), ItemsOf(Effects.Pickax("g_pickaxe", 2, start, end)),
            ItemsOf(Effects.Pickax("wooden", 2, start, end))));
    }

    [Fact]
    public void Items_spring_out_fly_one_after_another_and_land_exactly()
    {
        ItemGainEffect effect = Coin(3)!;
        Assert.Equal("begin", Story.Take());
        Transform last = effect.FollowerList[2]!.Transform;
        Host.Run(0.12);
        // Soon after the start each item has sprung at least 0.5 away from it, though none is on
        // its way to the end yet.
        Assert.All(effect.FollowerList, item => Assert.InRange(Vector2.Distance(start, Place(item!.Transform)), 0.5f, 2));
        Host.Run(0.1);
        Assert.True(effect.FollowerList[0]!.currentTime < effect.FollowerList[2]!.currentTime);

        // The comparison is exact, so the item must be set onto the end point and not merely come
        // near. In that frame two arrivals have been told, and the remaining one follows a frame
        // later.
        Host.RunUntil(() => Place(last) == end);
        Assert.Equal(end, Place(last));
        Assert.Equal("first arrived arrived", Story.Take());
        Assert.True(effect.firstArrivedEffect!.ActiveInHierarchy);
        float first = Clock.Now;
        Host.Step();
        Assert.Equal("arrived", Story.Take());
        Assert.True(Host.RunUntil(() => !effect.SceneObject.ActiveInHierarchy));
        // The effect stays visible for a while after landing, at most the 0.5 seconds given to the
        // arrival effect, and tells Success only afterwards.
        Assert.InRange(Clock.Now - first, 0.3f, 0.5f);
        Assert.Equal("Success", Story.Take());

        static Vector2 Place(Transform item) => new(item.Position.X, item.Position.Y);
    }

    /// <summary>
    /// Clearing tells both coin effects "first" and Cancel, so whatever is booked in those
    /// callbacks is not lost. The Happy callback that throws is logged as one error and does not
    /// keep the other effects from ending.
    /// </summary>
    [Fact]
    public void What_flies_while_the_scene_changes_is_still_booked()
    {
        ItemGainEffect[] effects = [Coin(2)!, Coin(2)!, Effects.Happy(2, start, end, onComplete: _ => throw new InvalidOperationException("trouble"))!];
        Assert.Equal(3, effects.Distinct().Count());
        Story.Take();
        Effects.Clear();
        Assert.Equal("first Cancel first Cancel", Story.Take());
        Assert.Contains("trouble", Assert.Single(TakeErrors()));
        Assert.All(effects, effect => Assert.False(effect.SceneObject.ActiveInHierarchy));
        // Effects that are over must not be told a second time, neither by another Clear nor by
        // time passing.
        Effects.Clear();
        Host.Run(3);
        Assert.Equal("", Story.Take());

        // A finished effect is used again for the next flight, whereas the three that flew
        // together had to be different objects.
        Assert.Contains(Coin(5), effects);
        Host.RunUntil(() => Story.Take().Contains("arrived"));
        Story.Take();
        Effects.Clear();
        // "first" was already told when an item arrived, so clearing adds only Cancel.
        Assert.Equal("Cancel", Story.Take());
    }

    /// <summary>
    /// The caller gets null, but "first" and Cancel are told before the call returns, and the
    /// logged error names the template.
    /// </summary>
    [Fact]
    public void Without_its_template_an_effect_is_over_at_once()
    {
        Assert.Null(Effects.Pearl(5, start, end, null, null, type => Story.Add(type), () => Story.Add("first")));
        Assert.Equal("first Cancel", Story.Take());
        Assert.Contains("PearlEffect", Assert.Single(TakeErrors()));
    }

    /// <summary>
    /// The target is scaled to 0.01 in each row. Only an active interface target gives items of
    /// size 1; an inactive one or a plain object gives 0.01.
    /// </summary>
    [Theory]
    [InlineData(true, true, 1)]
    [InlineData(true, false, 0.01f)]
    [InlineData(false, true, 0.01f)]
    public void Items_take_the_size_of_where_they_go(bool isInterface, bool isActive, float size)
    {
        SceneObject target = new("target", rect: isInterface);
        target.Transform.LocalScale = new Vector3(0.01f);
        target.SetActive(isActive);
        ItemGainEffect effect = Effects.Coin(1, start, end, target.Transform)!;
        Assert.Equal(size, effect.FollowerList[0]!.Transform.LocalScale.X, 4);
    }

    [Fact]
    public void Badges_show_the_class()
    {
        ItemGainEffect effect = Effects.VipClass("Silver", 2, start, end)!;
        Assert.All(effect.FollowerList, item => Assert.Equal("Silver", item!.VisibleToggle!.ActiveObject!.Name));
    }

    [Theory]
    [InlineData(ItemGainEffect.AutoRotationType.None)]
    [InlineData(ItemGainEffect.AutoRotationType.Path)]
    [InlineData(ItemGainEffect.AutoRotationType.Zero)]
    public void Items_turn_as_authored(ItemGainEffect.AutoRotationType rotation)
    {
        ItemGainEffect effect = Coin(1)!;
        // Set before the first frame passes, so the whole flight uses it. The angle is read at 0.9
        // seconds, and only None may leave it as it was.
        effect.autoRatation = rotation;
        Transform item = effect.FollowerList[0]!.Transform;
        Vector3 before = item.LocalEuler;
        Host.Run(0.9);
        float angle = item.LocalEuler.Z;
        Host.RunUntil(() => Story.Take().Contains("arrived"));
        if (rotation == ItemGainEffect.AutoRotationType.None)
            Assert.Equal(before.Z, angle, 2);
        else
            Assert.NotEqual(before.Z, angle, 2);
    }
}
