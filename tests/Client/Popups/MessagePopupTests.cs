/*
 * Checks the behaviour of message and highlight popups on small templates built in code. Show puts
 * a template together, opens it through the queue and lets it settle; Do then acts as the player,
 * and Run returns what was recorded in Story meanwhile. The order of the words there is what
 * matters: "ok" is the answer, "closing:m" the start of the closing and "close:m" its end.
 */
namespace Pelmora.Tests;

using Keltro.Popup;
using Keltro.UI;
using Pelmora.Content;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>Short messages, and popups that point at what lies behind them.</summary>
public class MessagePopupTests : PopupTest
{
    /// <summary>
    /// The template has to be complete, including the changes made by author, before the queue
    /// opens it by name. Half a second then passes and Story is emptied, so tests see just what
    /// happens afterwards, with that half second already gone from the duration.
    /// </summary>
    T Show<T>(bool hasButton = true, bool isAnimated = false, float duration = 4, Action<T>? author = null) where T : InstantMessagePopup, new()
    {
        T popup = Template<T>(typeof(T).Name);
        popup.duration = duration;
        popup.messageText = new SceneObject("text", popup.Transform, rect: true).AddComponent<Text>();
        if (hasButton)
            popup.okButton = new SceneObject("ok", popup.Transform, rect: true).AddComponent<Button>();
        if (isAnimated)
            popup.Opening(popup.Box("content"));
        author?.Invoke(popup);
        PopupObject<T> request = Watch(Queue.Open<T>(popup.Name)!, "m").OnInitialize(p => p.Open("Hello", () => Story.Add("ok")));
        Host.Run(0.5);
        Story.Take();
        return request.GetPopup()!;
    }

    [Theory]
    [InlineData("press", "ok closing:m close:m")]
    [InlineData("back", "ok closing:m close:m")]
    [InlineData("wait", "closing:m close:m")]
    public void A_message_closes_when_it_is_confirmed_and_in_time(string what, string told)
    {
        InstantMessagePopup popup = Show<InstantMessagePopup>();
        Assert.Equal("Hello", popup.messageText!.Content);
        Do(popup, what);
        // With the half second spent in Show, four more seconds go past the duration of 4, so the
        // untouched popup closes too, but without "ok".
        Assert.Equal(told, Run(4));
    }

    /// <summary>What was confirmed happens when the popup is out of the way.</summary>
    [Fact]
    public void With_an_animation_the_answer_follows_the_closing()
    {
        Do(Show<InstantMessagePopup>(isAnimated: true), "press");
        // After a tenth of a second the closing animation is still running, so the answer must not
        // have come yet.
        Assert.Equal("closing:m", Run(0.1));
        Assert.Equal("ok close:m", Run());
    }

    [Fact]
    public void The_back_key_can_mean_no()
    {
        // On this type the back key closes without the "ok" that InstantMessagePopup gives for the
        // same key.
        Do(Show<InstantClosablePopup>(), "back");
        Assert.Equal("closing:m close:m", Run());
    }

    [Fact]
    public void Without_a_time_or_a_button_a_message_stays()
    {
        // A duration of 0 means no time limit, and without a button the back key has nothing to
        // confirm. Just the call to Close ends it.
        InstantMessagePopup popup = Show<InstantMessagePopup>(hasButton: false, duration: 0);
        Do(popup, "back");
        Assert.Equal("", Run(20));
        popup.Close();
        Assert.Equal("closing:m close:m", Run());
    }

    [Fact]
    public void An_entrance_cannot_be_cut_short()
    {
        InstantOpenAnimationPopup popup = Show<InstantOpenAnimationPopup>(duration: 0, author: template =>
        {
            RectTransform content = template.Box("content");
            template.openAnimation = content.Add<AnimatorParser>();
            template.openAnimation.animator = content.Animate(new Clip("Open", 2).Fade(content, 0, 1));
            // The parser needs the very clip that the animator's first state plays, so it is taken
            // from the controller.
            template.openAnimation.animation = template.openAnimation.animator.Controller!.states[0].clip;
        });
        // Show has run half a second of the two-second entrance, so button and back key are still
        // held back; two more seconds take it past the end.
        Assert.Equal((false, false), (popup.okButton!.Interactable, popup.CanBack()));
        Host.Run(2);
        Assert.Equal((true, true), (popup.okButton.Interactable, popup.CanBack()));
    }

    [Theory]
    [InlineData(HighlightVisibleType.Active)]
    [InlineData(HighlightVisibleType.Alpha)]
    public void What_was_highlighted_is_as_before_when_the_popup_has_closed(HighlightVisibleType type)
    {
        Template<HighlightPopup>("HighlightPopup");
        RectTransform button = (RectTransform)new SceneObject("button", rect: true).Transform;
        PopupObject<HighlightPopup> request = Queue.Open<HighlightPopup>("HighlightPopup")!
            .OnInitialize(popup => popup.Register(new HighlightObjectInfo(button, type, true)));
        Host.Run(0.5);
        // Active switches the original off and gives it no CanvasGroup; Alpha leaves it on and
        // hides it with an alpha of 0.
        Assert.Equal(type == HighlightVisibleType.Alpha, button.SceneObject.ActiveSelf);
        Assert.Equal(type == HighlightVisibleType.Alpha ? 0 : null, button.GetComponent<CanvasGroup>()?.alpha);
        request.GetPopup()!.Close();
        Host.Run(0.5);
        // The pattern after "is" covers both null and the restored group, so the button must be
        // active in either case.
        Assert.True(button.SceneObject.ActiveSelf && button.GetComponent<CanvasGroup>() is null or { alpha: 1, interactable: true });
        Assert.Single(SceneObject.FindAll<RectTransform>(), rect => rect.Name.StartsWith("button"));
    }

    /// <summary>
    /// Any other word, such as "wait", does nothing, so that time alone decides.
    /// </summary>
    void Do(InstantMessagePopup popup, string what)
    {
        if (what == "press")
            popup.okButton!.clicked.Invoke();
        else if (what == "back")
            popup.GoBack();
    }
}
