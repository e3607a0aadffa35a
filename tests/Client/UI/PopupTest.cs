namespace Pelmora.Tests;

using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>A popup queue with an indicator, and templates that a test makes as it needs them.</summary>
public abstract class PopupTest : GameTest
{
    protected PopupTest()
    {
        Layers.Define(5, "S_Popup");
        Queue = PopupSystem.Instance;
        Queue.Initialize("S_Popup", 1280, 720, ScreenMatchMode.Expand, 100, 50);
        Indicator = New<TestIndicator>("Indicator");
        Queue.SetIndicator(Indicator);
        Host.Run(0.5);
    }

    protected PopupSystem Queue { get; }

    protected TestIndicator Indicator { get; }

    /// <summary>What dims the screen and holds off touches.</summary>
    protected Image Dim => SceneObject.FindFirst<Image>(true)!;

    protected bool IsInputFree => !Dim.IsActiveAndEnabled && !Indicator.IsActiveAndEnabled;

    protected static T Template<T>(string name) where T : PopupBehaviour, new()
    {
        SceneObject template = SceneObject.Blueprint(name, rect: true);
        BuiltIn.Add(name, template);
        return template.AddComponent<T>();
    }

    /// <summary>Asks for a popup and notes all that is heard of it.</summary>
    protected PopupObject<PopupBehaviour> Open(string name) => Watch(Queue.Open<PopupBehaviour>(name)!, name);

    protected PopupObject<T> Watch<T>(PopupObject<T> popup, string name) where T : PopupBehaviour => popup
        .OnInitialize(_ => Story.Add($"init:{name}"))
        .OnOpen(() => Story.Add($"open:{name}"))
        .OnError(() => Story.Add($"error:{name}"))
        .OnStartClosing(() => Story.Add($"closing:{name}"))
        .OnClose(() => Story.Add($"close:{name}"));

    protected string Run(double seconds = 0.5)
    {
        Host.Run(seconds);
        return Story.Take();
    }

    /// <summary>The popups on the screen with their places in the drawing order, and that of the dim background.</summary>
    protected string Stack()
    {
        List<Canvas> canvases = SceneObject.FindAll<Canvas>().FindAll(c => c.SceneObject.ActiveInHierarchy);
        return string.Join(' ', canvases.OrderBy(c => c.sortingOrder).Select(c => $"{c.Name}:{c.sortingOrder}"));
    }

    public sealed class TestIndicator : BaseLoadingIndicator
    {
        public override BaseLoadingIndicator Show(bool blocksRaycast)
        {
            SceneObject.SetActive(true);
            return this;
        }

        public override void Hide(Action? onComplete = null)
        {
            SceneObject.SetActive(false);
            onComplete?.Invoke();
        }
    }
}
