namespace Pelmora.DevTools;

using System.Numerics;
using Pelmora.Content;
using Pelmora.Engine;
using SlotGame.Popup;

/// <summary>
/// Shows single templates, for those who make them: <c>--scene BUNDLE/TEMPLATE</c>. What a template leaves open is filled with
/// something that doesn't show; the log names it.
/// </summary>
public static class Showroom
{
    /// <summary>Those of the game, and the galleries.</summary>
    public static IReadOnlyList<ContentBundle> Bundles { get; } = [.. ContentCatalogue.All, .. ContentCatalogue.In(typeof(Showroom).Assembly)];

    public static IEnumerable<string> Names => Bundles.SelectMany(bundle => ContentCheck.TemplatesOf(bundle).Select(template => $"{bundle.Name}/{template.Name}"));

    /// <summary>The scene for a name of that form; null for any other.</summary>
    public static SceneObject? Find(string name)
    {
        if (name.Split('/') is not [var bundle, var template])
            return null;
        new ContentStore(ContentStore.UsualFolder).MountBuiltIns();
        if (Open(bundle)?.Load<SceneObject>(template) is not { } shown)
        {
            Log.Error($"There is no template \"{template}\" in a bundle \"{bundle}\"");
            return null;
        }
        if (shown.Transform.FindChild(StandIns.HolderName) is { } open)
            Log.Info($"The template leaves open: {string.Join(", ", open.Children.Select(child => child.SceneObject.Name))}");
        SceneObject scene = SceneObject.Blueprint(name);
        Camera camera = scene.Transform.Child<Camera>("camera");
        camera.Transform.LocalPosition = new Vector3(0, 0, -100);
        camera.Background = Color.Hex("0a3a6e");
        bool isUpright = shown.GetComponent<PopupBehaviour>() is { orientation: PopupOrientationType.PortraitOnly };
        shown.Copy(shown.Transform is RectTransform ? MakeCanvas(scene, camera, isUpright) : scene.Transform).Name = template;
        return scene;
    }

    /// <summary>Opens a bundle with those that it leans on, built anew from the code as it is.</summary>
    public static BundleFile? Open(string name) => Bundles.FirstOrDefault(b => b.Name == name) is { } bundle ? Open(bundle) : null;

    public static BundleFile? Open(ContentBundle bundle)
    {
        foreach (ContentBundle other in bundle.LeansOn)
            Open(other.Name);
        MaterialCache cache = new(Path.Combine(ContentStore.UsualFolder, "material"));
        return BundleFile.Open(BundleBuild.Run(bundle, ContentHash.Of(System.Text.Encoding.UTF8.GetBytes(bundle.Name)), cache));
    }

    static Transform MakeCanvas(SceneObject scene, Camera camera, bool isUpright)
    {
        Canvas canvas = new SceneObject("canvas", scene.Transform, true).AddComponent<Canvas>();
        canvas.camera = camera;
        canvas.Add<HitTester>();
        CanvasScaler scaler = canvas.Add<CanvasScaler>();
        (scaler.matchMode, scaler.referenceSize) = (CanvasMatchMode.Expand, isUpright ? new Vector2(720, 1280) : new Vector2(1280, 720));
        return canvas.Transform;
    }
}
