/*
 * Checks what surrounds a popup: the scaling and order of its canvas, the dim background, the
 * handover from one popup to the next and the loading indicator. Each popup needs a Template
 * before it is opened, and Run has to pass before its object exists and the fades have ended. The
 * dim background is shared, so it takes its alpha, layer and camera from the popup on top and must
 * change back when that one closes. Calls that have to work at once are checked without a Run in
 * between.
 */
namespace Pelmora.Tests;

using System.Numerics;
using Keltro.Net;
using Keltro.Net.Client;
using Keltro.Popup;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;

/// <summary>The canvases of popups, and what lies behind them.</summary>
public class PopupLookTests : PopupTest
{
    /// <summary>
    /// Needs a popup that has already been made, so it is called after Run.
    /// </summary>
    Canvas CanvasOf(PopupObject<PopupBehaviour> popup) => popup.GetPopup()!.GetComponentInParent<Canvas>()!;

    [Theory]
    [InlineData(PopupOrientationType.Universal, ScreenMatchMode.Expand, 1280, CanvasMatchMode.Expand, 1)]
    [InlineData(PopupOrientationType.LandscapeOnly, ScreenMatchMode.Width, 1280, CanvasMatchMode.WidthOrHeight, 0)]
    [InlineData(PopupOrientationType.PortraitOnly, ScreenMatchMode.Height, 720, CanvasMatchMode.WidthOrHeight, 1)]
    public void A_popup_fits_the_screen_its_own_way(PopupOrientationType orientation, ScreenMatchMode match, int width, CanvasMatchMode scaling, float weight)
    {
        // An upright popup with other settings is opened and closed first, so anything its canvas
        // leaves behind would show on the next one.
        Template<PopupBehaviour>("Upright").orientation = PopupOrientationType.PortraitOnly;
        Template<PopupBehaviour>("A").orientation = orientation;
        PopupObject<PopupBehaviour> before = Open("Upright").SetScreenMatchMode(ScreenMatchMode.Width);
        Run();
        before.GetPopup()!.Close();

        Vector2 seen = default;
        PopupObject<PopupBehaviour> popup = Open("A").SetScreenMatchMode(match)
            .OnInitialize(p => seen = ((RectTransform)p.Transform.Parent!).Size);
        Run();
        CanvasScaler scaler = CanvasOf(popup).GetComponent<CanvasScaler>()!;
        // The sides of the reference size are 1280 and 720, which add up to 2000, so the height
        // follows from the width: 2000 - 720 = 1280 for an upright popup.
        Assert.Equal((new Vector2(width, 2000 - width), scaling), (scaler.referenceSize, scaler.matchMode));
        Assert.Equal(weight, scaler.matchWidthOrHeight);
        Assert.Equal(((RectTransform)CanvasOf(popup).Transform).Size, seen);
        Assert.Equal((Vector3.Zero, Vector3.One, "A"), (popup.GetPopup()!.Transform.LocalPosition, popup.GetPopup()!.Transform.LocalScale, CanvasOf(popup).Name));
    }

    [Fact]
    public void Popups_can_keep_their_size_in_pixels()
    {
        Template<PopupBehaviour>("A");
        Queue.FixedPopupScaleMode.SetConstantPixelSize(1.5f);
        PopupObject<PopupBehaviour> popup = Open("A");
        Run();
        Assert.Equal((CanvasScaleMode.ConstantPixelSize, 1.5f), (CanvasOf(popup).GetComponent<CanvasScaler>()!.scaleMode, CanvasOf(popup).ScaleFactor));
        popup.GetPopup()!.Close();
        // Clearing brings back the usual scaling for the popup opened next.
        Queue.FixedPopupScaleMode.Clear();
        popup = Open("A");
        Run();
        Assert.Equal(1, CanvasOf(popup).ScaleFactor);
    }

    [Fact]
    public void A_popup_that_hands_over_is_seen_until_the_next_one_covers_the_screen()
    {
        Template<PopupBehaviour>("A");
        Template<PopupBehaviour>("B");
        PopupBehaviour board = HandOver();
        PopupObject<PopupBehaviour> next = Open("B");
        Run();
        Assert.True(board.SceneObject.ActiveInHierarchy);
        // The old popup has to stay below the new one, or it would hide what is taking over.
        Assert.True(board.GetComponentInParent<Canvas>()!.sortingOrder < CanvasOf(next).sortingOrder);
        // The new popup says itself when it covers the screen; the old one then goes without
        // waiting for a frame.
        next.GetPopup()!.EndHandover();
        Assert.False(board.SceneObject.ActiveInHierarchy);
        next.GetPopup()!.Close();

        // Nobody may ever take over.
        HandOver();
        // With no successor, the popup is hidden by itself within this time.
        Run(1.1);
        Assert.False(board.SceneObject.ActiveInHierarchy);

        PopupBehaviour HandOver()
        {
            PopupObject<PopupBehaviour> request = Open("A").Cache();
            Run();
            PopupBehaviour popup = request.GetPopup()!;
            popup.HandOver();
            popup.Close();
            // For the queue the popup is closed at once and its events are told, although it can
            // still be seen. This lets the next one open during the handover.
            Assert.Equal("closing:A close:A", Story.Take());
            Assert.Equal(0, Queue.Count);
            return popup;
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_popup_that_hands_over_can_be_opened_again_at_once(bool isClosedBefore)
    {
        Template<PopupBehaviour>("A");
        PopupObject<PopupBehaviour> request = Open("A").Cache();
        Run();
        PopupBehaviour popup = request.GetPopup()!;
        popup.HandOver();
        if (isClosedBefore)
            popup.Close();
        Open("A").Cache();
        // Longer than the time after which a popup left in handover is hidden, so a timer still
        // running from the first opening would take away the reopened popup.
        Run(1.5);
        Assert.True(popup.SceneObject.ActiveInHierarchy);
        popup.HandOver();
        // Clearing the queue ends a handover too, with no frame in between.
        Queue.Clear(true, false);
        Assert.False(popup.SceneObject.ActiveInHierarchy);
    }

    [Fact]
    public void The_dim_background_goes_with_the_top_popup()
    {
        Layers.Define(9, "Machine");
        Camera machine = New<Camera>("machine");
        machine.Mask = Layers.Mask("Machine");
        Template<PopupBehaviour>("A");
        Template<PopupBehaviour>("B");
        Open("A");
        // The background has to follow this popup into its layer, with its own darkness and
        // without holding touches.
        PopupObject<PopupBehaviour> top = Open("B").SetLayer("Machine").SetBackgroundAlpha(0.8f, false);
        Run();
        Look(0.8f, false, machine, 9);
        Assert.Same(machine, CanvasOf(top).camera);
        top.GetPopup()!.Close();
        Run();
        // Back to the look of the popup below, which was opened with the default settings.
        Look(0.5f, true, Queue.Camera, 5);
        // No layer of this name is defined here, so the popup and the background stay with the
        // queue's camera and layer 5.
        Open("B").SetLayer("Unseen");
        Run();
        Look(0.5f, true, Queue.Camera, 5);

        void Look(float alpha, bool holdsTouches, Camera camera, int layer)
        {
            Canvas canvas = Dim.GetComponentInParent<Canvas>()!;
            Assert.Equal((alpha, holdsTouches, layer), (Dim.Color.A, Dim.HitTarget, canvas.SceneObject.Layer));
            Assert.Same(camera, canvas.camera);
        }
    }

    [Fact]
    public void A_popup_that_uncovers_the_screen_takes_the_dimness_away_before_it_goes()
    {
        Template<PopupBehaviour>("A");
        Template<PopupBehaviour>("B");
        PopupObject<PopupBehaviour> below = Open("A"), top = Open("B");
        Run();
        // This popup isn't on top, so its call changes nothing yet.
        below.GetPopup()!.Undim();
        Run();
        Assert.Equal((0.5f, true), (Dim.Color.A, Dim.HitTarget));
        top.GetPopup()!.Undim();
        Run();
        // The background becomes clear but still holds touches, so nothing below can be pressed
        // while the popup goes.
        Assert.Equal((0, true), (Dim.Color.A, Dim.HitTarget));
        top.GetPopup()!.Close();
        Run();
        // The lower popup gets its dimness back; the Undim it called while covered has no lasting
        // effect.
        Assert.Equal((0.5f, true), (Dim.Color.A, Dim.HitTarget));
    }

    [Fact]
    public void A_fading_background_comes_back_for_the_next_popup()
    {
        Template<PopupBehaviour>("A");
        PopupObject<PopupBehaviour> popup = Open("A");
        Run();
        popup.GetPopup()!.Close();
        // Opened before a frame has passed, so the background is asked to go and to come back in
        // one go. The fade out must not win.
        Open("A");
        Run();
        Assert.Equal((true, 0.5f), (Dim.IsActiveAndEnabled, Dim.Color.A));
        Queue.BackgroundHideImmediate();
        Assert.False(Dim.IsActiveAndEnabled);
    }

    [Fact]
    public void The_indicator_goes_with_the_reply_though_nobody_waits_for_it_any_more()
    {
        FakeRequest<ShopResponse> request = new();
        Routine waiting = Queue.StartRoutine(request.WaitBehindIndicator());
        Run();
        // Stopping the routine that waits must not end the indicator, which belongs to the
        // request: it stays until the reply is in.
        waiting.Stop();
        Assert.True(Queue.IsLoading());
        request.UpdateData();
        Run();
        Assert.False(Queue.IsLoading());
    }

    [Fact]
    public void The_indicator_lies_above_everything()
    {
        Template<PopupBehaviour>("A");
        Template<PopupBehaviour>("B");
        Open("A");
        Open("B");
        Run();
        Assert.False(Queue.IsLoading());
        Queue.ShowLoading(true);
        Assert.True(Queue.IsLoading());
        // The stack ends with the indicator, at an order of 30100, above both open popups.
        Assert.EndsWith("Indicator:30100", Stack());
        Queue.HideLoading();
        Assert.DoesNotContain("Indicator", Stack());
    }
}
