/*
 * Checks what ImageLoader and ProfileImage show while a download runs, fails or is given up. The
 * profile picture also holds the loading state of PopupSystem, which has to be released in each of
 * these cases.
 */
namespace Pelmora.Tests;

using Keltro;
using Keltro.UI;
using Keltro.User;
using Pelmora.Engine;
using SlotGame;
using SlotGame.Popup;
using SlotGame.UI;

/// <summary>What the player sees until a picture has come from the network.</summary>
public sealed class LatePictureTests : HudTest
{
    readonly PictureServer web = new();

    public override void Dispose()
    {
        base.Dispose();
        web.Dispose();
    }

    /// <summary>The first address fails before the call returns, so the second download must not be taken for the first.</summary>
    [Fact]
    public void An_image_that_tries_another_address_can_still_be_cleared()
    {
        ImageLoader loader = new SceneObject("image", rect: true).AddComponent<ImageLoader>();
        loader.image = loader.SceneObject.AddComponent<Image>();
        string other = web.Add("other");
        // The inner call has already begun its download when the outer one returns, so the outer
        // one must not overwrite what Clear needs to call it off.
        loader.LoadFromRemote("", _ => loader.LoadFromRemote(other));
        loader.Clear();
        Host.Run(0.5);
        Assert.Null(loader.sprite);
    }

    [Fact]
    public void The_player_waits_for_his_picture_only_while_it_can_be_seen()
    {
        DrawingLayers.Define();
        PopupSystem popups = PopupSystem.Instance;
        popups.Initialize(DrawingLayers.Popup, 1280, 720, ScreenMatchMode.Expand, 100, 50);
        popups.SetIndicator(new SceneObject("busy", rect: true).AddComponent<PopupTest.TestIndicator>());
        ProfileImage picture = Make<ProfileImage>();
        picture.ResetOnce();

        Ask(web.Add("me", 20, 10));
        Host.Run(0.5);
        Assert.Equal((false, 1f, 20f), (popups.IsLoading(), picture.image.Color.A, picture.image.Sprite!.Size.X));
        Ask(web.Add("other"));
        // The download is still running here; hiding the picture alone must end the wait.
        picture.SceneObject.SetActive(false);
        Assert.False(popups.IsLoading());
        picture.SceneObject.SetActive(true);
        Ask("https://pictures.test/missing");
        Host.Run(1);
        Assert.Equal((false, 0f), (popups.IsLoading(), picture.image.Color.A));

        // The wait has to begin within UpdateImage, as no time passes before the check.
        void Ask(string url)
        {
            MyInfo.Profile.Update("me", 3, url);
            picture.UpdateImage();
            Assert.True(popups.IsLoading());
        }
    }
}
