/*
 * Checks which looks a Symbol shows when SetVisual asks for one, and how a SymbolPool hands
 * symbols out again. Each look is a visual type and an index, and an element can switch an object,
 * restyle a sprite or play a skeleton animation. Symbols are authored on a blueprint, which is
 * then copied, and the tests act on the copy. For looks made of objects, Create names each child
 * after its look, so Shown can tell the state from the names of the active children.
 */
namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame.Machine;

public class SymbolTests : GameTest
{
    [Fact]
    public void ShowsTheLookThatIsAskedFor()
    {
        Symbol symbol = Create((SymbolVisualType.Idle, 1, false), (SymbolVisualType.Hit, 1, false), (SymbolVisualType.Wild, 2, false));
        Assert.Equal("Idle0", Shown(symbol));
        // A group with a single look shows it whatever the index, so 2 gives Hit0. Wild has two
        // looks, and there an index past the end shows nothing.
        symbol.SetVisual(SymbolVisualType.Hit, 2);
        Assert.Equal("Hit0", Shown(symbol));
        // No group has this type, so the request changes nothing. The current visual stays Hit
        // with the index that was asked for, 2, though Hit0 is what shows.
        symbol.SetVisual(SymbolVisualType.Jackpot, 0);
        Assert.Equal("Hit0", Shown(symbol));
        Assert.Equal(new SymbolVisualInfo(SymbolVisualType.Hit, 2), symbol.currentVisual);
        symbol.SetVisual(SymbolVisualType.Wild, 2);
        Assert.Equal("", Shown(symbol));
        symbol.LockVisual();
        symbol.SetVisual(SymbolVisualType.Idle, 0);
        Assert.Equal("", Shown(symbol));
        // Switching the object off drops the lock, so the next request gets through. Shown still
        // works, as it reads the children's own flags and not their parent's.
        symbol.SceneObject.SetActive(false);
        symbol.SetVisual(SymbolVisualType.Wild, 1);
        Assert.Equal("Wild1", Shown(symbol));
    }

    [Fact]
    public void LooksOfAnOverlappingGroupAddUp()
    {
        Symbol symbol = Create((SymbolVisualType.Idle, 1, false), (SymbolVisualType.Hit, 2, true));
        symbol.onVisualActivationChange += (_, type, on) => Story.Add((on ? "+" : "-") + type);
        symbol.SetVisual(SymbolVisualType.Hit, 0);
        symbol.SetVisual(SymbolVisualType.Hit, 1);
        Assert.Equal("Hit0 Hit1", Shown(symbol));
        // Groups are reported as off even when they weren't showing. The second request sends no
        // -Hit, because an overlapping group isn't cleared by its own type, and so Hit0 stays
        // beside Hit1.
        Assert.Equal("-Idle -Hit +Hit -Idle +Hit", Story.Take());
    }

    [Fact]
    public void OwnSubstitutesComeBeforeThoseOfTheId()
    {
        Symbol symbol = Create((SymbolVisualType.Idle, 1, false), (SymbolVisualType.Hit, 1, false), (SymbolVisualType.Disable, 1, false));
        symbol.id = "7";
        symbol.AddSubstituteVisual(SymbolVisualType.Idle, 0, SymbolVisualType.Disable, 0);
        // This table is static and applies by id, so it must be emptied again before the test
        // ends, or other symbols with id 7 would be affected.
        Symbol.AddSubstituteVisualAtGlobal("7", SymbolVisualType.Idle, 0, SymbolVisualType.Hit, 0);
        symbol.SetVisual(SymbolVisualType.Idle, 0);
        Assert.Equal("Disable0", Shown(symbol));
        symbol.RemoveAllSubstituteVisuals();
        symbol.SetVisual(SymbolVisualType.Idle, 0);
        Assert.Equal("Hit0", Shown(symbol));
        Symbol.RemoveAllSubstituteVisualsAtGlobal();
        symbol.SetVisual(SymbolVisualType.Idle, 0);
        Assert.Equal("Idle0", Shown(symbol));
    }

    [Fact]
    public void ADelegateShowsTheLooksOfOthers()
    {
        Symbol head = Create((SymbolVisualType.Idle, 1, false), (SymbolVisualType.Hit, 1, false));
        Symbol cell = Create((SymbolVisualType.Idle, 1, false), (SymbolVisualType.Hit, 1, false));
        cell.SetVisualDelegate(head);
        head.onVisualActivationChange += (_, type, on) => Story.Add((on ? "+" : "-") + type);
        cell.SetVisual(SymbolVisualType.Hit, 0);
        // The repeat asks for what the head already shows, and so raises no second round of
        // events.
        cell.SetVisual(SymbolVisualType.Hit, 0);
        Assert.Equal(("Hit0", "Idle0", "-Idle -Hit +Hit"), (Shown(head), Shown(cell), Story.Take()));
        cell.ClearVisualDelegate();
        cell.SetVisual(SymbolVisualType.Hit, 0);
        Assert.Equal("Hit0", Shown(cell));
    }

    [Fact]
    public void SpritesTakeTheirLooksAndGetTheirOwnBack()
    {
        SceneObject template = SceneObject.Blueprint("Symbol");
        SpriteRenderer sprite = new SceneObject("Picture", template.Transform).AddComponent<SpriteRenderer>();
        (sprite.Color, sprite.SortingOrder, sprite.Transform.LocalPosition) = (Color.Black, 3, new(1, 2, 3));
        template.AddComponent<Symbol>().visualGroups =
        [
            new() { visualType = SymbolVisualType.Idle, elements = [Look(sprite)] },
            new()
            {
                visualType = SymbolVisualType.Hit,
                elements = [Look(sprite, e => (e.changeColor, e.changeSortingOrder, e.sortingOrder, e.changeLocalZ, e.localZ) = (true, true, 9, true, -4))],
            },
        ];
        Symbol symbol = template.Copy().GetComponent<Symbol>()!;
        // The looks of the copy act on the copy's renderer, so the variable must leave the
        // template's behind.
        sprite = symbol.GetComponentInChildren<SpriteRenderer>()!;
        symbol.SetAdditionalSortingOrder(100);
        symbol.SetVisual(SymbolVisualType.Hit, 0);
        // The additional 100 goes on top of the order in force: 9 + 100 under the Hit look, and 3
        // + 100 once Idle, which changes nothing, gives the sprite its own values back.
        Assert.Equal((Color.White, 109, -4f), (sprite.Color, sprite.SortingOrder, sprite.Transform.LocalPosition.Z));
        symbol.SetVisual(SymbolVisualType.Idle, 0);
        Assert.Equal((Color.Black, 103, 3f), (sprite.Color, sprite.SortingOrder, sprite.Transform.LocalPosition.Z));

        static SymbolVisualElement Look(SpriteRenderer sprite, Action<SymbolVisualElement>? change = null)
        {
            SymbolVisualElement element = new() { currentType = SymbolVisualElementType.Sprite, spriteRenderer = sprite };
            change?.Invoke(element);
            return element;
        }
    }

    [Fact]
    public void FiguresPlayTheirAnimations()
    {
        SkeletonData data = new()
        {
            parts = SceneObject.Blueprint("Fish"),
            animations = [new AnimationClip { Name = "swim", length = 2 }, new AnimationClip { Name = "jump", length = 1 }],
        };
        SceneObject template = SceneObject.Blueprint("Symbol");
        SkeletonAnimation figure = new SceneObject("Figure", template.Transform).AddComponent<SkeletonAnimation>();
        figure.data = data;
        template.AddComponent<Symbol>().visualGroups =
        [
            new() { visualType = SymbolVisualType.Idle, elements = [Play("swim", true)] },
            new() { visualType = SymbolVisualType.Hit, elements = [Play("jump", false)] },
        ];
        Symbol symbol = template.Copy().GetComponent<Symbol>()!;
        symbol.SetVisual(SymbolVisualType.Hit, 0);
        SymbolVisualElement shown = symbol.GetVisualElement()!;
        Assert.True(shown.EqualCurrentSkeletonAnimationName("jump", 0));
        // An animation that isn't the current one counts as complete, so a wait for it ends at
        // once.
        Assert.True(shown.IsSkeletonAnimationComplete("swim", 0, 1));
        Host.Run(0.7);
        Assert.True(shown.IsSkeletonAnimationComplete("jump", 0, 0.5f));
        Assert.False(shown.IsSkeletonAnimationComplete("jump", 0, 1));
        Host.Run(0.5);
        // After 1.2 in all, the clip of length 1 is over. It doesn't loop, so it counts as
        // complete even for 3, which it could never reach.
        Assert.True(shown.IsSkeletonAnimationComplete("jump", 0, 3));

        SymbolVisualElement Play(string animation, bool loop) => new()
        {
            currentType = SymbolVisualElementType.Skeleton,
            skeletonAnimation = figure,
            skeletonAnimationName = animation,
            skeletonLoop = loop,
        };
    }

    [Fact]
    public void IdsShareThePoolOfTheirTemplate()
    {
        Symbol template = TestMachine.CreateSymbol("any");
        SceneObject blueprint = SceneObject.Blueprint("Pool");
        // Both ids point to one template, and free symbols are kept by template, so what comes
        // back as 12 can go out as 11.
        blueprint.AddComponent<SymbolPool>().symbolPoolInfoList =
            [new() { id = "11", referenceObject = template }, new() { id = "12", referenceObject = template }];
        SymbolPool pool = blueprint.Copy().GetComponent<SymbolPool>()!;

        Symbol symbol = pool.Get("12");
        symbol.SetVisual(SymbolVisualType.Hit, 0);
        symbol.AddSubstituteVisual(SymbolVisualType.Idle, 0, SymbolVisualType.Disable, 0);
        Assert.True(pool.Return(symbol));
        Symbol again = pool.Get("11");
        Assert.Same(symbol, again);
        // Idle proves that the returned symbol was reset: a leftover Hit would still show, and a
        // leftover substitute would show Disable.
        Assert.Equal(("11", "Idle"), (again.id, Shown(again)));
        Assert.False(pool.Return(null));
        Assert.Throws<ArgumentException>(() => pool.Get("13"));
        Assert.Equal(["11", "12"], pool.GetAllID());
    }

    /// <summary>
    /// The groups must be in place before the copy is made, since the copy is what the test gets. A
    /// group of two looks for Wild yields children Wild0 and Wild1, the names that the expected
    /// strings use.
    /// </summary>
    static Symbol Create(params (SymbolVisualType Type, int Looks, bool Overlap)[] groups)
    {
        SceneObject template = SceneObject.Blueprint("Symbol");
        template.AddComponent<Symbol>().visualGroups = [.. groups.Select(group => new SymbolVisualGroup
        {
            visualType = group.Type,
            overlap = group.Overlap,
            elements = [.. Enumerable.Range(0, group.Looks).Select(i =>
                new SymbolVisualElement { sceneObject = new SceneObject($"{group.Type}{i}", template.Transform) })],
        })];
        return template.Copy().GetComponent<Symbol>()!;
    }

    static string Shown(Symbol symbol) =>
        string.Join(' ', symbol.Transform.Children.Where(child => child.SceneObject.ActiveSelf).Select(child => child.Name));
}
