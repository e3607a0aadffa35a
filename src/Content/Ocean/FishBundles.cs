namespace Pelmora.Content;

using System.Numerics;
using Keltro;
using Keltro.Ocean;
using Keltro.User;
using Pelmora.Engine;

/// <summary>The models, presets and icons of everything that swims.</summary>
public static class FishBundles
{
    /// <summary>A posed model is about so wide, in units of the interface.</summary>
    const float PosedWidth = 340;

    const int Regions = 12;

    public static readonly ContentBundle Models = new(FishSystem.BundleName, bundle =>
    {
        foreach (FishKind kind in FishKinds.All)
            bundle.Add(Model(kind));
        bundle.Add(nameof(FishPresetTable), new FishPresetTable { items = [.. FishKinds.All.Select(Preset)] });
        bundle.Add(nameof(FishTargetTable), new FishTargetTable { values = [.. Enumerable.Range(0, Regions).Select(Targets)] });
    });

    public static readonly ContentBundle Icons = new(Keltro.Util.AssetBundleName.ICON_FISH, bundle =>
    {
        foreach (FishKind kind in FishKinds.All)
            bundle.Add($"{PrefixOf(kind)}Icon{kind.Id}", Art.FishIcon(kind));
    });

    /// <summary>Makes the body one of this kind, a body length long.</summary>
    public static SwimmingBody Dressed(this SwimmingBody body, FishKind kind, Color water)
    {
        float beat = 7 / MathF.Sqrt(kind.Size / 0.6f);
        body.shape = kind.Shape;
        body.skin = Art.FishSkin(kind);
        body.SharedMaterial = Underwater("fish", water);
        body.SharedMaterial.SetFloat("_MoveSpeed", beat);
        body.SharedMaterial.SetFloat("_TailSpeedRed", beat * 0.8f);
        return body;
    }

    /// <param name="nearness">How much of the water before it is looked through, so that something far off keeps its colours.</param>
    internal static Material Underwater(string shader, Color water, float nearness = 0)
    {
        Material material = new() { Shader = shader };
        material.SetColor("_FogColor", water);
        material.SetFloat("_Nearness", nearness);
        return material;
    }

    static string PrefixOf(FishKind kind) => FishSystem.GetAssetPrefix($"{kind.Type}")!;

    static SwimmingBody Model(FishKind kind)
    {
        SwimmingBody body = Template.World<SwimmingBody>($"{PrefixOf(kind)}{kind.Id}").Dressed(kind, Seas.Reef.Water);
        body.Add<BoxCollider>().size = new Vector3(kind.Shape.halfWidth * 2, kind.Shape.halfHeight * 2, 1);
        return body.OnLayer(kind.Grade == 3 ? DrawingLayers.BigFish : DrawingLayers.Fish);
    }

    static FishPreset Preset(FishKind kind)
    {
        BodyShape shape = kind.Shape;
        string type = $"{kind.Type}";
        float scale = PosedWidth / MathF.Max(shape.Length, shape.Reach * 2.6f);
        return new FishPreset
        {
            id = kind.Id,
            type = type,
            flock = FishHabits.Of(kind),
            ui = new FishUiPreset
            {
                id = kind.Id,
                type = type,
                position = [(SwimmingBody.Shoulder - shape.Length / 2) * scale, 0],
                eulerAngles = [0, -105],
                scale = scale,
                sizeGrade = kind.Grade,
                longHeight = shape.Reach * 2 > shape.Length,
            },
            book = new FishBookPreset { id = kind.Id, type = type, titleName = kind.Name, story = kind.Story },
        };
    }

    /// <summary>Schools cross to the other side, so that they show their flanks; never to the very front or back.</summary>
    static FishTargetPreset Targets(int region)
    {
        int[] right = [3, 2, 4, 5], left = [9, 10, 8, 7];
        int[] to = region % 6 == 0 ? [3, 9, 4, 8] : [.. (region < 6 ? left : right).OrderBy(target => Math.Abs(Regions - region - target))];
        return new FishTargetPreset(region, to[0], 0.4f, 0, to[1], 0.3f, 0, to[2], 0.2f, 0, to[3], 0.1f, 0);
    }
}
