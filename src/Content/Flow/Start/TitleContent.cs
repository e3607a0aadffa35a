namespace Pelmora.Content;

using System.Numerics;
using Keltro.Build;
using Keltro.Scene;
using Keltro.UI;
using Pelmora.Contract;
using Pelmora.Engine;
using SkiaSharp;
using SlotGame;
using SlotGame.AssetBundle;

/// <summary>What the program needs for its very first picture. It leans on nothing else, or that picture would have to wait.</summary>
public static class TitleContent
{
    public static readonly ContentBundle Bundle = new("title", bundle =>
    {
        bundle.Add(Splash());
        bundle.Add(Indicator());
        bundle.Add(nameof(StreamingAssetBundles), new StreamingAssetBundles());
        bundle.Add(nameof(AssetBundleVersion), new AssetBundleVersion { directoryName = "-r1-", version = 1 });
        bundle.Add(nameof(SlotPresetList), Slots());
    })
    { IsBuiltIn = true, Stock = TitleArt.Stock };

    /// <summary>The name comes up out of the deep.</summary>
    static SplashScene Splash()
    {
        SplashScene scene = Template.World<SplashScene>(SceneSystem.SplashScene);
        RectTransform view = scene.Screen();
        RectTransform logo = view.Title();
        view.WaitingSign(2.6f);
        Image dark = view.Picture(Art.Draw(new Picture("title-dark", 8, 8, c => c.Clear(Ink.Rgb("03123c"))) { Density = 1 }), "dark").Filling();
        view.Animate(new Clip("Open", 1.6f)
            .Fade(dark, 1, 0, Ease.InOutSine, 0, 1.1f)
            .Scale(logo, 0.55f, 1, Ease.OutBack, 0.25f, 1.15f)
            .Fade(logo, 0, 1, Ease.OutQuad, 0.25f, 0.6f));
        return scene;
    }

    /// <summary>A ring of pearls that turns.</summary>
    static LoadingIndicator Indicator()
    {
        LoadingIndicator indicator = Template.Ui<LoadingIndicator>();
        indicator.canvasGroup = indicator.Add<CanvasGroup>();
        indicator.Child<TouchCatcher>("catcher").Filling();
        indicator.icon = indicator.Picture(TitleArt.Pearls, "icon").Turning(2.2f);
        return indicator;
    }

    /// <summary>Every machine that there is a sheet for. One without its bundle isn't to be seen yet.</summary>
    static SlotPresetList Slots()
    {
        SlotPresetList list = new();
        list.Items.AddRange(MachineSheets.All.Select(sheet => new SlotPosterItem
        {
            id = sheet.Id,
            name = sheet.Name,
            show = ContentCatalogue.All.Any(bundle => bundle.Name == AssetBundleName.Slot(sheet.Id)),
            buildInDev = true,
            orientation = sheet.Portrait ? SlotOrientationType.Portrait : SlotOrientationType.Landscape,
        }));
        return list;
    }

    /// <summary>A canvas over the whole screen before a camera of its own, for scenes that are all interface.</summary>
    internal static RectTransform Screen(this Component scene)
    {
        Camera camera = scene.Child<Camera>("Main Camera");
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        camera.LeastHalfWidth = 6.4f;
        (camera.Mask, camera.Background) = (1, Color.Hex("03123c"));
        Canvas canvas = Template.Ui<Canvas>("canvas");
        canvas.Transform.SetParent(scene.Transform, false);
        canvas.camera = camera;
        canvas.Add<HitTester>();
        canvas.Add<CanvasScaler>().matchMode = CanvasMatchMode.Expand;
        return canvas.Box("view").Filling();
    }
}
