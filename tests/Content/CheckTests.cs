/*
 * Builds a small popup in code, plants a defect in it and asserts that TemplateCheck.Problems
 * names it. AutoWire.Complete runs before that final look, so a defect counts only if the filling
 * leaves it standing. The nested Waiting popup is the subject throughout: the attributes on its
 * fields state what a template owes to the code.
 */
namespace Pelmora.Content.Tests;

using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>The check finds what it is there for, and the kit fills what a template leaves open.</summary>
public sealed class CheckTests
{
    [Fact]
    public void What_is_left_open_is_filled()
    {
        Waiting template = Template.Ui<Waiting>();
        Assert.Contains(TemplateCheck.Problems(template.SceneObject), p => p.Contains("gate is missing"));
        // The label bears the name of the field, and the test expects Complete to put this very
        // object into title.
        Text named = template.Label("Hello").Named("title");
        AutoWire.Complete(template.SceneObject);
        Assert.Same(named, template.title);
        // The array starts empty and is filled up to the Min = 3 of its attribute.
        Assert.Equal(3, template.rows.Length);
        Assert.Empty(TemplateCheck.Problems(template.SceneObject));
    }

    [Theory]
    [InlineData("no \"Open\"", "animator without what code plays")]
    [InlineData("nothing ever calls OnOpened", "animator that calls nobody")]
    [InlineData("no method \"Vanish\"", "binding")]
    [InlineData("calls \"Vanish\"", "event of a clip")]
    [InlineData("needs", "text")]
    [InlineData("would fill the screen", "figure")]
    public void Finds(string problem, string kind)
    {
        Waiting template = Template.Ui<Waiting>();
        // A new row of data needs a branch with exactly the same text, since an unmatched kind
        // plants nothing.
        switch (kind)
        {
            case "animator without what code plays": template.gate = template.Box("gate").Animate(new Clip("Shut")); break;
            case "animator that calls nobody": template.gate = template.Box("gate").Animate(new Clip("Open")); break;
            case "binding": template.Button("OK").clicked.Bind(template, "Vanish"); break;
            case "event of a clip": template.Animate(new Clip("Go").Call(0.1f, "Vanish")); break;
            case "text": template.Label("A long text in a small box", 40).At(0, 0, 60, 30); break;
            case "figure": new Figure("lamp", Template.Ui<CanvasGroup>("lamp").Picture(Art.White(), 100, 100)).PutInto(template); break;
        }
        AutoWire.Complete(template.SceneObject);
        Assert.Contains(TemplateCheck.Problems(template.SceneObject), found => found.Contains(problem));
    }

    public sealed class Waiting : PopupBehaviour
    {
        /// <summary>
        /// Two demands in one: a clip "Open" has to exist, which a lone "Shut" breaks, and it has
        /// to call OnOpened, which a bare "Open" breaks.
        /// </summary>
        [Plays("Open", Calls = [nameof(OnOpened)])] public Animator gate;
        public Text title;
        [Authored(Min = 3)] public SceneObject[] rows = [];

        public void OnOpened()
        {
        }
    }
}
